namespace ONYR.UI.Scenes.Myroom.Weapon;

public enum WeaponDetailPageType { STRENGTH, WEAPON_DATA, MAX_PAGE_NUM }

/// <summary>What the window about a weapon offers. Screens begin with a preset.</summary>
public sealed class WeaponDetailWindowOption
{
    /// <summary>Shows the highest level of a weapon that nobody owns yet.</summary>
    public bool isMaxLevelDisplay;

    /// <summary>Nobody sets this and the next at present: weapons open on their first page, and the pages end.</summary>
    public bool isEnableLoopScroll;
    public WeaponDetailPageType firstViewPageType;
    public Action? onCloseDetailWindow;
    public bool isCloseButtonActive = true, isBackgroundWindowActive = true;
    public int baseDepth = (int)OnyrPanelDepth.OverlayWindow, depthOffset;

    /// <summary>The awakened form can be looked at only once the dictionary shows it. This holds for all weapons at present.</summary>
    public bool isUseArousalButtonGrayOutPrecess = true;

    /// <summary>Gets the new state of the lock once the server has taken it, which is asked when the window closes.</summary>
    public Action<bool>? onUpdateFavoriteState;
    public bool isShowFavoriteButton = true;
    public bool isEnableWeaponBuildup, isEnableArousalOnTopPage, isEnableWeaponDataPage, isEnableArousalOnWeaponDataPage;

    public static WeaponDetailWindowOption CreateGachaAppealPreset() => new() { isMaxLevelDisplay = true, isEnableArousalOnTopPage = true };

    public static WeaponDetailWindowOption CreateDictionaryPreset() => new()
    {
        isEnableWeaponDataPage = true,
        isEnableArousalOnWeaponDataPage = true,
        isCloseButtonActive = false,
        isBackgroundWindowActive = false,
        baseDepth = (int)OnyrPanelDepth.FrontWindow,
    };

    public static WeaponDetailWindowOption CreatePlayerWeaponPreset(Action<bool>? onUpdateFavoriteState,
        Action? onCloseDetailWindow) => new()
        {
            isEnableWeaponBuildup = true,
            isEnableWeaponDataPage = true,
            isEnableArousalOnWeaponDataPage = true,
            onUpdateFavoriteState = onUpdateFavoriteState,
            onCloseDetailWindow = onCloseDetailWindow,
        };

    public static WeaponDetailWindowOption CreateOtherPlayerInformationPreset() => CreatePlayerInformationPreset(null);

    public static WeaponDetailWindowOption CreatePlayerInformationPreset(Action<bool>? onUpdateFavoriteState) =>
        new() { isEnableArousalOnTopPage = true, onUpdateFavoriteState = onUpdateFavoriteState };

    public static WeaponDetailWindowOption CreateNotAcquiredWeaponPreset(Action? onCloseDetailWindow) =>
        new() { onCloseDetailWindow = onCloseDetailWindow };
    public static WeaponDetailWindowOption CreateTrainingWeaponPreset(Action? onCloseDetailWindow) =>
        CreateNotAcquiredWeaponPreset(onCloseDetailWindow);
}
