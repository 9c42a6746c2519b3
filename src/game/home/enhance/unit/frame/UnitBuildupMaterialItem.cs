namespace ONYR.UI.Scenes.Myroom.Unit;

/// <summary>A material of a unit's enhancement. It is grey while the player holds too few.</summary>
public sealed partial class UnitBuildupMaterialItem : MaterialCell
{
    [Authored] private int MaterialItemIconSize { get; set; } = ThumbnailIcon.TEMPLATE_SIZE;
    [Authored] private int MaterialItemIconDepth { get; set; }

    /// <summary>The player has enough of it. Nobody reads it at present.</summary>
    public bool IsSufficientNum { get; private set; }

    public void Setup(int materialItemId, int needNum) =>
        Icon.IsEnable = IsSufficientNum = Show(materialItemId, needNum, MaterialItemIconSize, MaterialItemIconDepth);
}
