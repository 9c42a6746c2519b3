namespace ONYR.UI.Scenes.Myroom;

/// <summary>A material's picture, with how many are needed and how many the player holds.</summary>
public abstract class MaterialCell : ComponentBase
{
    [Authored] protected MaterialItemIcon Icon { get; private set; } = null!;
    [Authored] private Label? NameLabel { get; set; }
    [Authored] private Label NeedLabel { get; set; } = null!;
    [Authored] private Label PossessionLabel { get; set; } = null!;

    /// <summary>True when the player holds enough.</summary>
    protected bool Show(int itemId, int needed, int iconSize, int iconDepth)
    {
        var (row, held) = (MasterData.MaterialItem.Get(itemId), Enhancement.Held(itemId));
        if (Icon.MaterialItemId != itemId) Icon.Setup(row, iconSize, iconDepth);
        NameLabel.Write(row.name);
        (NeedLabel.Text, PossessionLabel.Text) = ($"{needed}", $"{held}");
        NeedLabel.Colour = held < needed ? MyRoomWeaponConst.COLOR_RED : MyRoomWeaponConst.COLOR_BLACK;
        return held >= needed;
    }
}
