namespace ONYR.UI.Scenes.Myroom.Unit;

public enum UnitDetailPageType { STRENGTH, ABILITY_AND_SKILL, UNIT_DATA, MAX_PAGE_NUM }

public enum SetupOpenWindowType { NONE, EPISODE }

/// <summary>What the detail window of a unit offers. Screens begin with a preset.</summary>
public sealed partial class UnitDetailWindowOption
{
    /// <summary>Show the highest level of a unit that nobody owns yet.</summary>
    public bool isMaxLevelDisplay;
    public bool isEnableLoopScroll;
    public UnitDetailPageType firstViewPageType = UnitDetailPageType.STRENGTH;
    public SetupOpenWindowType setupOpenWindowType = SetupOpenWindowType.NONE;
    public bool isCloseButtonActive = true;
    public bool isBackgroundWindowActive = true;

    /// <summary>The window's panels lie at the sum of both: higher ones in front.</summary>
    public int baseDepth = 90;
    public int depthOffset;

    /// <summary>The awakened form can be looked at only once the dictionary shows it.</summary>
    public bool isUseArousalButtonGrayOutPrecess = true;

    /// <summary>Gets the new state of the lock once the server has taken it, which is asked when the window closes.</summary>
    public Action<bool>? onUpdateFavoriteState;
    public Action? onCloseDetailWindow;
    public bool isEnableUnitBuildup;
    public bool isEnableArousalOnTopPage;
    public bool isEnableUnitDataPage;

    /// <summary>A button for the unit's stories, which are listed over the window.</summary>
    public bool isEnableUnitStory;

    /// <summary>The same button outside of the dictionary. The window closes before the list opens.</summary>
    public bool isEnableWatchStory;
    public bool isEnableArousalOnUnitDataPage;

    public static UnitDetailWindowOption CreateGachaAppealPreset() => new()
    {
        isMaxLevelDisplay = true,
        isEnableArousalOnTopPage = true,
        isEnableLoopScroll = true,
    };

    public static UnitDetailWindowOption CreateDictionaryPreset() => new()
    {
        isEnableUnitDataPage = true,
        isEnableArousalOnUnitDataPage = true,
        isEnableUnitStory = true,
        isCloseButtonActive = false,
        isBackgroundWindowActive = false,
        baseDepth = 60,
    };

    /// <summary>For the way back from a story: opens with the list of stories.</summary>
    public static UnitDetailWindowOption CreateDictionaryCustomize()
    {
        var option = CreateDictionaryPreset();
        option.firstViewPageType = UnitDetailPageType.UNIT_DATA;
        option.setupOpenWindowType = SetupOpenWindowType.EPISODE;
        return option;
    }

    public static UnitDetailWindowOption CreatePlayerUnitPreset(Action<bool>? onUpdateFavoriteState, Action? onCloseDetailWindow) => new()
    {
        isEnableUnitBuildup = true,
        isEnableUnitDataPage = true,
        isEnableArousalOnUnitDataPage = true,
        isEnableWatchStory = true,
        onUpdateFavoriteState = onUpdateFavoriteState,
        onCloseDetailWindow = onCloseDetailWindow,
    };

    public static UnitDetailWindowOption CreateChatPreset() => new() { isEnableUnitDataPage = true, isEnableArousalOnUnitDataPage = true };

    public static UnitDetailWindowOption CreateNotAcquiredUnitPreset(Action? onCloseDetailWindow) => new()
    {
        isEnableUnitDataPage = true,
        onCloseDetailWindow = onCloseDetailWindow,
    };
}
