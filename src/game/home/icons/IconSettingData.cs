namespace ONYR.UI.Scenes.Myroom;

/// <summary>What a list wants of its unit or weapon icons.</summary>
public sealed class IconSettingData
{
    [Authored] public int iconSize { get; set; }
    [Authored] public int iconDepth { get; set; }
    [Authored] public bool isClick { get; set; } = true;
    [Authored] public bool isHoldPress { get; set; }
    [Authored] public bool isFavoriteIcon { get; set; }

    /// <summary>Marks and greys what one of the owner's decks holds.</summary>
    [Authored] public bool isEquipIcon { get; set; }

    /// <summary>Shows one of the unit's or weapon's values over the picture.</summary>
    [Authored] public bool isStatus { get; set; }

    /// <summary>The value has the look for the main equipment; else the one for the sub equipment.</summary>
    [Authored] public bool isMainEquipStatus { get; set; } = true;
    [Authored] public StatusKind statusKind { get; set; } = StatusKind.LEVEL;
    [Authored] public bool isLimitBreakLevel { get; set; }
    [Authored] public bool isDisplayLoadingIcon { get; set; } = true;

    /// <summary>Tints what a deck holds.</summary>
    [Authored] public Colour equipmentStateColor { get; set; } = new(0.5f, 0.5f, 0.5f);
}
