using ONYR.UI.Common.Maintenance;
using ONYR.UI.Scenes.Myroom.Home;

namespace ONYR.UI.Common.Window;

/// <summary>The bar at the bottom of the home's menus: it leads from one to the other.</summary>
public sealed partial class Footer : SlidingBar
{
    public enum ButtonType { HOME = 0, FORMATION = 1, DEPARTURE = 2, BUILDUP = 3, GACHA = 4, NONE = 5 }

    private readonly Dictionary<FooterBrushMenuType, FooterBrushMenuBase> brushMenuDict = [];
    private ButtonInfo? activeButtonInfo, prevActiveButtonInfo;

    /// <summary>In the order of their types.</summary>
    [Authored] private ButtonInfo[] ButtonArray { get; set; } = [];
    [Authored("footerFirstProduction")] private FooterFirstProduction Production { get; set; } = null!;
    [Authored] private MaintenanceAnnounceController MaintenanceAnnounceCtrl { get; set; } = null!;

    public FirstProductionBase FirstProduction => Production;
    public bool IsBrushMenuOpen => brushMenuDict.Values.Any(menu => menu.IsOpen || menu.IsPlaying);

    public override bool IsActive
    {
        get => base.IsActive;
        set
        {
            base.IsActive = value;
            if (!value) return;
            UpdateEnabled();
            UpdateMaintenanceState();
        }
    }

    public void PlayFirstProduction(float wait, Action? onFinished)
    {
        UpdateEnabled();
        Production.PlayFirstProduction(wait, onFinished);
    }

    /// <summary>The button of the menu on show can't be pressed again, but for those that open a small menu.</summary>
    private void UpdateEnabled()
    {
        foreach (var info in ButtonArray)
            if (info.IsShownActive) info.Button.SetEnableEx(CanClickButton(info.ButtonType));
    }

    public static bool CanClickButton(ButtonType type) => type is ButtonType.DEPARTURE or ButtonType.BUILDUP;

    // Which button is lit

    public void SetActiveButton(ButtonType type)
    {
        activeButtonInfo = null;
        foreach (var info in ButtonArray)
        {
            info.Button.SetEnableEx(true);
            info.Show(info.ButtonType == type ? info.ImageNameActive : info.ImageNameNormal);
            if (info.ButtonType == type) activeButtonInfo = info;
        }
    }

    public void UpdateActiveButtonHistory() => prevActiveButtonInfo = activeButtonInfo;

    /// <summary>Lights the button again that was lit before a small menu opened. Where none was open, the light stays as it is.</summary>
    public void PrevButtonActive()
    {
        if (activeButtonInfo is not { } lit || !CanClickButton(lit.ButtonType)) return;
        var type = prevActiveButtonInfo?.ButtonType ?? ButtonType.NONE;
        SetActiveButton(type);
        if (prevActiveButtonInfo is not { } info) return;
        info.Button.SetEnableEx(CanClickButton(type));
        // These two also light up for the screens to which a small menu leads. The next call takes such a light for an open menu's, and
        // must find it again.
        if (!CanClickButton(type)) prevActiveButtonInfo = null;
    }

    // What the buttons do

    [Callable]
    public void OnClickHome()
    {
        CloseFooterBrushMenu();
        if (TransitScreen<HomeTopScreen>(new MyroomScreenParameter { isEnableFade = true, isEnableTips = false }))
            SetActiveButton(ButtonType.HOME);
    }

    [Callable]
    public void OnClickFormation()
    {
        CloseFooterBrushMenu();
        if (TransitScreen<DeckFormationTopScreen>(new DeckFormationTopScreenParameter { isEnableFade = true, isEnableTips = false }))
            SetActiveButton(ButtonType.FORMATION);
    }

    [Callable] public void OnClickGacha() => GoToGacha(GachaConst.DEFAULT_PAGE_TOP);

    [Callable]
    public void OnClickBuildup() => StartRoutine(
        PlayBrushMenuAnimationAsync(FooterBrushMenuType.BUILDUP, FooterBrushMenuType.BIG_BATTLE, ButtonType.BUILDUP));
    [Callable]
    public void OnClickDeparture() => StartRoutine(
        PlayBrushMenuAnimationAsync(FooterBrushMenuType.BIG_BATTLE, FooterBrushMenuType.BUILDUP, ButtonType.DEPARTURE));

    public void GoToGacha(int gachaId)
    {
        CloseFooterBrushMenu();
        if (TransitScreen<GachaTopScreen>(GachaTopScreen.At(gachaId))) SetActiveButton(ButtonType.GACHA);
    }

    /// <summary>The raid menu without the small menu in between. No button of the footer is lit there.</summary>
    [Callable]
    public void OnClickBigBattle()
    {
        SetActiveButton(ButtonType.NONE);
        TransitScreen<BigBattleMenuTopScreen>(BigBattleMenuTopScreenParameter.Enter());
    }

    /// <summary>Asks for the number of a raid room.</summary>
    public Routine OnClickPassword(string initPassword) => CommonUI.Instance.StartRoutine(
        Dialogs.OpenAsync<PasswordInputWindow>(new PasswordInputWindowParameter
        {
            titleText = HomeConst.PASSWORD_WINDOW_TITLE_TEXT,
            headlineText = HomeConst.PASSWORD_WINDOW_HEADLINE_TEXT,
            initInputText = initPassword,
            decideActionType = PasswordInputWindow.DecideActionType.CLOSE_BY_CONDITIONS,
            decideButtonType = PasswordInputWindow.DecideButtonType.JOIN,
            decideCallback = OnRoomIdDecide,
        }));

    public IEnumerator OnRoomIdDecide(string password)
    {
        var entry = new RoomEntryParameter
        {
            EntryStatus = RoomEntryStatus.PASSWORD,
            RoomId = int.TryParse(password, out var number) ? number : 0,
            OnErrorEntryRoom = OnEntryErrorCallback,
            OnNotFoundError = OnSearchedRoomIdNotFoundErrorCallback,
        };
        yield return MaintenanceAnnounceCtrl.ConfirmMaintenanceAnnounceAsync(Task.Empty()
            .ContinueWithTask(() => NavigationHelper.CloseWindowAsync<PasswordInputWindow>())
            .ContinueWithTask(() => RoomEntryTask.Create(entry, MyroomUI.Instance.SceneObject)));
        // Who wasn't let in is still where he was.
        PrevButtonActive();
        // Whoever went on has left the window already; for others it stays.
        yield return new PasswordInputWindow.PostDecideType(PasswordInputWindow.PostDecideType.Value.NONE);
    }

    public void OnEntryErrorCallback(long errorCode)
    {
        if (errorCode == BattleEntryCheckWindow.ENTRY_ROOM_ERROR)
            BattleEntryCheckWindow.Instance.Open(BattleEntryCheckWindow.TransitionDestination.NONE);
    }

    public void OnSearchedRoomIdNotFoundErrorCallback() => PrevButtonActive();

    /// <summary>Leaves for another menu; false when it is on show already.</summary>
    public bool TransitScreen<T>(ScreenParameter? screenParam) where T : NavigationScreen => Leave<T>(screenParam, staysUp: false);

    /// <summary>Leaves for another menu. A footer that stays up is left to that menu, which may hide it.</summary>
    internal bool Leave<T>(ScreenParameter? screenParam, bool staysUp) where T : NavigationScreen
    {
        var current = NavigationHelper.GetCurrentScreen();
        if (screenParam is null && current is MyroomScreenBase screen && screen.IsFadeOutFooterInactive())
            screenParam = ScreenParameterBase.FadeOnlyParam;
        if (NavigationHelper.CompareScreen<T>()) return false;
        if (!staysUp) IsActive = false;
        MyroomUI.Chat.SetActive(false, isAnimation: true);
        if (current is HomeTopScreen home) home.FrameOut();
        NavigationHelper.GoToScreen<T>(screenParam);
        return true;
    }

    // The small menus

    private IEnumerator PlayBrushMenuAnimationAsync(
        FooterBrushMenuType menuType, FooterBrushMenuType otherType, ButtonType activeButtonType)
    {
        using var block = CommonUI.BlockInput();
        if (!brushMenuDict.TryGetValue(menuType, out var menu))
        {
            var load = BuiltIn.LoadAsync<SceneObject>("Home/" + ResourceSetting.Template.Outgame.GetFooterBrushMenuName(menuType));
            yield return load;
            menu = brushMenuDict[menuType] = Util.Instantiate<FooterBrushMenuBase>(load.Asset!, SceneObject);
        }
        if (!menu.IsReady)
            yield return menu.SetupAsync(menuType, _ => CloseFooterBrushMenu(menuType, isPrevButtonActive: false, isWaitPlaying: false));
        var replacesOther = false;
        if (brushMenuDict.TryGetValue(otherType, out var other))
        {
            replacesOther = other.IsOpen;
            other.PlayFrameOut();
            yield return other.WaitPlaying();
        }
        if (menu.IsOpen)
        {
            menu.PlayFrameOut();
            PrevButtonActive();
        }
        else
        {
            menu.PlayFrameIn();
            // A button that the other small menu has lit is none to come back to.
            if (!replacesOther) UpdateActiveButtonHistory();
            SetActiveButton(activeButtonType);
            // The second click of a double click would close it again.
            StartRoutine(CommonUI.OutlastDoubleClick());
        }
        yield return menu.WaitPlaying();
    }

    public void CloseFooterBrushMenu()
    {
        CloseFooterBrushMenu(FooterBrushMenuType.BUILDUP, isPrevButtonActive: true, isWaitPlaying: true);
        CloseFooterBrushMenu(FooterBrushMenuType.BIG_BATTLE, isPrevButtonActive: true, isWaitPlaying: true);
    }

    public void CloseFooterBrushMenu(FooterBrushMenuType menuType, bool isPrevButtonActive, bool isWaitPlaying)
    {
        if (!brushMenuDict.TryGetValue(menuType, out var menu)) return;
        if (menu.IsOpen && isPrevButtonActive) PrevButtonActive();
        menu.PlayFrameOut();
        if (isWaitPlaying && SceneObject.ActiveInHierarchy) StartRoutine(menu.WaitPlayingInputBlock());
    }

    /// <summary>A small menu goes with the screen on which it was opened.</summary>
    public void HideBrushMenus()
    {
        foreach (var menu in brushMenuDict.Values) menu.Hide();
    }

    protected override void Destroyed()
    {
        foreach (var menu in brushMenuDict.Values) if (menu.Exists()) menu.SceneObject.Destroy();
        brushMenuDict.Clear();
    }
}
