/*
 * Links the windows of a login bonus run. OnWindowActive keeps the run's parameter and starts
 * CloseDisplayWindowAsync, which waits for transitions and fades, closes the window shown before,
 * and then opens the window for the first bonus in the list, or closes this one when the list is
 * empty.
 */
using static ONYR.UI.Scenes.Myroom.LoginBonus.Const.LoginBonusConst;

namespace ONYR.UI.Scenes.Myroom.LoginBonus;

/// <summary>Covers the home before the first bonus and between two, and ends the run after the last.</summary>
public sealed class LoginBonusBetweenWindow : WindowBase
{
    private LoginBonusWindowParameter windowParam = new();

    [Authored] private SceneObject Cover { get; set; } = null!;

    public static LoginBonusEffectType GetLoginBonusEffectType(MasterLoginBonusData row) =>
        (LoginBonusEffectType)MasterData.LoginBonusEffectSetting[row.login_bonus_effect_setting_id].login_bonus_effect_type;

    protected override Task? OnWindowActive(WindowParameter? parameter)
    {
        windowParam = (LoginBonusWindowParameter)parameter!;
        // With nothing left to show, the home stays visible.
        Cover.SetActive(windowParam.dispLoginBonusList.Count > 0);

        // Not as part of this window's opening: the next window closes this one, and would wait for it.
        CommonUI.Instance.StartRoutine(CloseDisplayWindowAsync());
        return null;
    }

    public IEnumerator CloseDisplayWindowAsync()
    {
        using var block = CommonUI.BlockInput();
        do yield return null;
        while (NavigationHelper.IsTransition() || CommonUI.IsPlayingFadeProcess);
        // The window can be closed or destroyed during the wait. Leaving here also gives the input
        // back.
        if (!this.Exists() || !IsActive) yield break;

        var run = windowParam;
        yield return NavigationHelper.CloseWindowAsync(run.dispWindow, run);
        run.dispWindow = null;
        // The bonus is only looked at here. It leaves the list when LoginBonusController.Setup
        // shows it.
        if (run.dispLoginBonusList is not [var next, ..])
        {
            NavigationHelper.CloseWindow(this);
            yield break;
        }

        yield return CommonUI.PlayFadeOutAsync(BETWEEN_FADE_OUT_OPEN_SECONDS);
        yield return GetLoginBonusEffectType(next) == LoginBonusEffectType.MULTI_PAGE_WITH_PROGRESS
            ? Dialogs.OpenAsync<LongLoginBonusWindow>(run) : Dialogs.OpenAsync<LoginBonusWindow>(run);
    }

    protected override Task? OnWindowInactive(WindowParameter? parameter) => null;
}
