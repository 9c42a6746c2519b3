/*
 * Shows a unit or weapon by opening the matching detail window over a background, and closes that
 * window when the screen frames out. What to show comes from the screen's parameter or, after a
 * story, from what was left in UserData. Going back always runs through ReturnTo, which names the
 * tab in UserData and then either goes back or opens the dictionary anew; the enemy's detail
 * screen uses it too.
 */
using TabState = ONYR.UI.Scenes.Myroom.Menu.Const.Dictionay.TabState;

namespace ONYR.UI.Scenes.Myroom.Menu.Screen;

public sealed class DictionaryDetailScreenParameter : MyroomScreenParameter
{
    /// <summary>
    /// Only defaults: an object initializer runs after the constructor and can still change both.
    /// </summary>
    public DictionaryDetailScreenParameter() => (isEnableFade, isEnableTips) = (true, false);

    public DictionaryDetailType detailType { get; set; }

    /// <summary>The first form of the unit or weapon; 0 for none.</summary>
    public int detailTargetId { get; set; }

    public UnitDetailWindowOption unitWindowOption { get; set; } = UnitDetailWindowOption.CreateDictionaryPreset();
    public WeaponDetailWindowOption weaponWindowOption { get; set; } = WeaponDetailWindowOption.CreateDictionaryPreset();
}

/// <summary>One unit or weapon of the dictionary, in the window that all screens show it in.</summary>
public sealed class DictionaryDetailScreen : MyroomScreenBase
{
    /// <summary>
    /// Holds what is shown from activation until the next one. Its detailType also decides which
    /// window is closed and which tab the player returns to, so it must not change in between.
    /// </summary>
    private DictionaryDetailScreenParameter screenParam = new();

    [Authored] private TextureLoader BackgroundTexture { get; set; } = null!;

    /// <summary>Back to the tab, also when a story has come between and the way there is forgotten.</summary>
    public static void ReturnTo(TabState tab)
    {
        // During a transition nothing is touched, so a second press neither changes the tab nor
        // navigates twice.
        if (NavigationHelper.IsTransition()) return;
        // Set before either move, since the dictionary reads it while it sets up.
        UserData.StoryTransitionParameter = new() { TabState = tab };
        var parameter = new MyroomScreenParameter { isEnableFade = true, isEnableTips = false, isPushHistory = false };
        if (NavigationHelper.CanGoBackScreen()) NavigationHelper.GoBackScreen(parameter);
        else NavigationHelper.GoToScreen<DictionaryScreen>(parameter);
    }

    [Callable]
    public void OnClickBackButton() =>
        ReturnTo(screenParam.detailType == DictionaryDetailType.UNIT ? TabState.ALLY_UNIT : TabState.WEAPON);

    /// <summary>
    /// The unit list may be null when the player hasn't come through the dictionary. It is then
    /// fetched before the window opens, as MarkUnitStoryRead does nothing without it.
    /// </summary>
    public Task OpenUnitWindowAsync() => Task.Empty()
        .ContinueWith(() => UserData.DictionaryUnitList is null ? DictionaryLists.FetchUnits() : null)
        .ContinueWithTask(() => NavigationHelper.GoToWindowAsync<UnitDetailWindow>(new UnitDetailWindowParameter
        {
            masterUnit = MasterData.Unit[screenParam.detailTargetId],
            option = screenParam.unitWindowOption,
            enableOnBackKey = false,
        }));

    /// <summary>
    /// A positive id in the parameter wins. Otherwise the target comes from UserData: with id 0
    /// here and id 12 stored there, 12 is shown. The stored target is cleared in both cases, so it
    /// serves one activation only. The window opens first, then the background loads, and the base
    /// runs last.
    /// </summary>
    protected override Task? OnScreenActive(ScreenParameter? parameter)
    {
        (var afterStory, UserData.DictionaryDetailTransitionParameter) = (UserData.DictionaryDetailTransitionParameter, null);
        screenParam = parameter as DictionaryDetailScreenParameter ?? new();
        if (screenParam.detailTargetId <= 0 && afterStory is null) Debug.LogError("DictionaryDetailScreen : is not parameter");
        else if (screenParam.detailTargetId <= 0)
        {
            (screenParam.detailType, screenParam.detailTargetId) = (afterStory!.detailType, afterStory.detailTargetId);
            screenParam.unitWindowOption = afterStory.unitWindowOption;
            // The music that played before the story comes back.
            OnyrSound.Instance.LoadBGM();
        }
        return OpenWindowAsync()
            .ContinueWith(() => BackgroundTexture.LoadAsync(ImageResourceSetting.DictionaryResource.GetBackgroundImageName()))
            .ContinueWithTask(() => base.OnScreenActive(parameter)!);
    }

    protected override Task? OnScreenFrameOut(ScreenParameter? parameter) => screenParam.detailType == DictionaryDetailType.UNIT
        ? NavigationHelper.CloseWindowAsync<UnitDetailWindow>()
        : NavigationHelper.CloseWindowAsync<WeaponDetailWindow>();

    protected override Task? OnScreenInactive(ScreenParameter? parameter)
    {
        BackgroundTexture.Release();
        return base.OnScreenInactive(parameter);
    }

    /// <summary>
    /// While a unit is in view mode, the first press only leaves that mode and the next one leaves
    /// the screen. A weapon has no such window to find, so its first press goes back.
    /// </summary>
    protected override bool OnBackKey()
    {
        if (NavigationHelper.FindWindow<UnitDetailWindow>() is UnitDetailWindow { WindowCtrl.IsEnableUnitViewMode: true } window)
            window.WindowCtrl.OnClickExpansionButton();
        else OnClickBackButton();
        return false;
    }

    private Task OpenWindowAsync() => screenParam.detailType == DictionaryDetailType.UNIT ? OpenUnitWindowAsync()
        : NavigationHelper.GoToWindowAsync<WeaponDetailWindow>(new WeaponDetailWindowParameter
        {
            masterWeapon = MasterData.Weapon[screenParam.detailTargetId],
            option = screenParam.weaponWindowOption,
            enableOnBackKey = false,
        });
}
