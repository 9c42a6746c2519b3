/*
 * Small members of several widgets, which mostly pass straight through to the label, list or
 * loader that holds the value.
 */
namespace ONYR.UI.Scenes.Myroom;

public partial class Marquee
{
    public string Text
    {
        get => MarqueeTextLabel.Text;
        set
        {
            MarqueeTextLabel.Text = value;
            // The scroll uses the width measured at its start, so new text has to be measured
            // again.
            RestartScroll();
        }
    }
}

public partial class RowList
{
    /// <summary>Fills the rows again where they are.</summary>
    public void Refresh() => Rows.Refresh();
}

public partial class SoulDisplay
{
    public Colour LabelColor => SoulLabel.Exists() ? SoulLabel.Colour : Colour.White;
}

public partial class UnitTextureMask
{
    public bool IsAutoDeleteTexture { get => UnitTextureLoader.IsAutoDeleteTexture; set => UnitTextureLoader.IsAutoDeleteTexture = value; }
}

public partial class LimitBreakLevelDisplay
{
    public const int MAX_LIMIT_BREAK_LEVEL = 10;
}
