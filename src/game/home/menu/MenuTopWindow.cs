/*
 * Leads the player from the menu to other screens, to web pages or back. Opening it notes the
 * screen underneath and refreshes the badges. The handlers that lead to a screen go through
 * TransitScreen, and all but the home button do nothing if their screen is already the current
 * one. The data transfer asks the server first and leaves only after a success.
 */
using ONYR.UI.DataBackup;
using ONYR.UI.Scenes.Myroom.Home;
using Page = ONYR.Config.OnyrSetting.WebViewDisplayTarget;

namespace ONYR.UI.Scenes.Myroom.MenuTop;

/// <summary>The way to everything that has no button of its own at home: the player's things, the settings, help.</summary>
public sealed class MenuTopWindow : WindowBase
{
    /// <summary>
    /// Null when the current screen is no ScreenBase. The checks for an open screen then let the
    /// press through, and no parameter for the way back is prepared.
    /// </summary>
    private ScreenBase? currentScreen;

    [Authored] private MenuTopController MenuTopController { get; set; } = null!;

    protected override Task? OnWindowActive(WindowParameter? parameter)
    {
        currentScreen = NavigationHelper.GetCurrentScreen() as ScreenBase;
        return MenuTopController.SetupBadgeAsync();
    }

    protected override Task? OnWindowInactive(WindowParameter? parameter) => null;

    /// <summary>Leaves for another screen. Whoever comes back from there sees no loading window.</summary>
    private void TransitScreen<T>(ScreenParameterBase parameter) where T : NavigationScreen
    {
        MyroomUI.Footer.CloseFooterBrushMenu();
        NavigationHelper.AllWindowClose();
        if (currentScreen.Exists())
        {
            // This has to happen before GoToScreen, so that the way back is ready when the player
            // leaves. An existing parameter is reused and changed in place, so its other values
            // survive for the return.
            var back = currentScreen.ScreenParameter ?? new();
            (back.isEnableFade, back.isEnableLoading, back.isEnableTips) = (true, false, false);
            currentScreen.GoBackParameter = back;
        }
        NavigationHelper.GoToScreen<T>(parameter);
    }

    /// <summary>
    /// Builds the parameter as the exact type that the screen expects; fields beyond these five
    /// keep their defaults, and the caller fills in what it needs.
    /// </summary>
    private static T Quick<T>() where T : ScreenParameterBase, new() =>
        new()
        {
            isEnableFade = true,
            enableFadeOutTime = 0,
            isEnableLoading = false,
            isEnableTips = false,
            disableBackKey = false,
        };

    [Callable]
    public void OnClickPlayerInfo()
    {
        if (currentScreen is not PlayerInfoScreen) TransitScreen<PlayerInfoScreen>(Quick<PlayerInfoScreenParameter>());
    }

    [Callable]
    public void OnClickDictionary()
    {
        if (currentScreen is DictionaryScreen) return;
        // Takes the mark off the footer's buttons, since the player is leaving for a screen that
        // is reached through this menu.
        MyroomUI.Footer.SetActiveButton(Footer.ButtonType.NONE);
        // It opens on its first tab, not where a story has left off.
        UserData.StoryTransitionParameter = null;
        TransitScreen<DictionaryScreen>(new DictionaryScreenParameter { isEnableFade = true });
    }

    [Callable]
    public void OnClickFriend()
    {
        if (currentScreen is FriendListScreen) return;
        MyroomUI.Footer.SetActiveButton(Footer.ButtonType.NONE);
        // The number is as old as the last badge reply, and 0 if none has come yet.
        TransitScreen<FriendListScreen>(new FriendListScreenParameter
        {
            isEnableFade = true,
            isEnableTips = false,
            AcceptUserNumber = MenuTopController.AcceptUserNumber,
        });
    }

    [Callable]
    public void OnClickItem()
    {
        if (currentScreen is ItemListScreen) return;
        MyroomUI.Footer.SetActiveButton(Footer.ButtonType.NONE);
        TransitScreen<ItemListScreen>(new ItemListScreenParameter { isEnableFade = true });
    }

    [Callable] public void OnClickContact() => Open(Page.CONTACT);
    [Callable] public void OnClickHelp() => Open(Page.HELP);
    [Callable] public void OnClickOfficialSite() => Machine.Current.Open(OnyrSetting.OFFICIAL_SITE_URL);
    [Callable] public void OnClickOfficialTwitter() => Machine.Current.Open(OnyrSetting.OFFICIAL_TWITTER_URL);

    private static void Open(Page page) =>
        CommonUI.Instance.StartRoutine(WebviewWindow.OpenAsync(new() { displayTarget = page, disableBackKey = false }));

    [Callable]
    public void OnClickConfig()
    {
        if (currentScreen is not SettingTopScreen) TransitScreen<SettingTopScreen>(Quick<ScreenParameterBase>());
    }

    [Callable]
    public void OnClickDataBackup()
    {
        if (currentScreen is not DataBackupTopScreen) StartRoutine(GoToDataBackup());
    }

    /// <summary>
    /// The reply fills the controller's properties, so they are read only after the wait.
    /// </summary>
    private IEnumerator GoToDataBackup()
    {
        var menu = MenuTopController.GetTransmigrationMenuRequest();
        // The block covers just the request, so that a second press cannot start another one
        // meanwhile.
        using (CommonUI.BlockInput()) yield return menu;
        // After a failure the menu stays open and no screen changes.
        if (!menu.Succeeded) yield break;
        var parameter = Quick<DataBackupTopScreenParameter>();
        (parameter.isUseBackground, parameter.IsPasswordSetted, parameter.TransmigrationID) =
            (false, MenuTopController.IsPasswordSetted, MenuTopController.TransmigrationID);
        TransitScreen<DataBackupTopScreen>(parameter);
    }

    /// <summary>
    /// There is no check of the current screen here, so a press at home opens the home screen anew.
    /// </summary>
    [Callable]
    public void OnClickHome()
    {
        // Tips show on the way only while the day's login bonus has yet to be fetched.
        TransitScreen<HomeTopScreen>(new() { isEnableFade = true, isEnableTips = DateChangeManager.Instance.IsLoginBonusRequest });
        MyroomUI.Footer.SetActiveButton(Footer.ButtonType.HOME);
    }

    [Callable] public void OnClickCancel() => GoBack();
}
