namespace ONYR.UI.Scenes.Myroom;

/// <summary>What a list wants of its unit or weapon icons.</summary>
public sealed class IconSettingData
{
    public int iconSize;
    public int iconDepth;
    public bool isClick = true;
    public bool isHoldPress;
    public bool isFavoriteIcon;
    public bool isEquipIcon;

    /// <summary>Shows one of the unit's or weapon's values over the picture.</summary>
    public bool isStatus;
    public bool isMainEquipStatus = true;
    public StatusKind statusKind = StatusKind.LEVEL;
    public bool isLimitBreakLevel;
    public bool isDisplayLoadingIcon = true;
    public Colour equipmentStateColor = new(0.5f, 0.5f, 0.5f);
}
