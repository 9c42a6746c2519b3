/*
 * Keeps an amount of soul and writes it to a label, if there is one.
 */
namespace ONYR.UI.Scenes.Myroom;

/// <summary>How much soul there is.</summary>
public sealed partial class SoulDisplay : ComponentBase
{
    [Authored] private Label? SoulLabel { get; set; }
    [Authored] private SceneObject? SoulDisplayObj { get; set; }

    /// <summary>Nobody reads it at present.</summary>
    public int Soul { get; private set; }

    /// <summary>
    /// The player's Status must be there already.
    /// </summary>
    public void Setup(Player ownerPlayer) => Setup(ownerPlayer.Status!.soul);

    public void Setup(int soul)
    {
        Soul = soul;
        // Soul is stored even when no label can show it.
        if (SoulLabel.Exists()) SoulLabel.SetSoulAmount(soul);
    }

    public void SetDisplayState(bool isActive) => SoulDisplayObj.SetShown(isActive);

    public void SetLabelColor(Colour color)
    {
        if (SoulLabel.Exists()) SoulLabel.Colour = color;
    }
}
