using static ONYR.UI.Scenes.Myroom.LoginBonus.Const.LoginBonusConst;

namespace ONYR.UI.Scenes.Myroom.LoginBonus;

/// <summary>The sheet of a bonus with seven days.</summary>
public sealed class LoginBonusWindow : LoginBonusWindowBase;

/// <summary>The week's sheet of a longer bonus, with a gauge and the prizes of all weeks.</summary>
public sealed class LongLoginBonusWindow : LoginBonusWindowBase;

/// <summary>Shows one bonus. It comes out of the dark, and goes into it.</summary>
public abstract class LoginBonusWindowBase : WindowBase
{
    private LoginBonusWindowParameter windowParam = new();

    [Authored] private LoginBonusController WindowCtrl { get; set; } = null!;
    [Authored] private LoginBonusAnimation LoginBonusAnimation { get; set; } = null!;

    protected override Task? OnWindowActive(WindowParameter? parameter)
    {
        windowParam = (LoginBonusWindowParameter)parameter!;
        return new(Open());
    }

    private IEnumerator Open()
    {
        using var block = CommonUI.BlockInput();
        yield return NavigationHelper.CloseWindowAsync<LoginBonusBetweenWindow>();
        WindowCtrl.CutInPlayState = CutInState.NOT_PLAY;
        if (windowParam.cutInPlayState == CutInState.NOT_PLAY) yield return WindowCtrl.CutInSetup();
        WindowCtrl.BaseObject.SetActive(true);
        yield return WindowCtrl.Setup(windowParam.dispLoginBonusList, windowParam.onFinish);
        yield return WindowCtrl.WaitIconLoading();
        yield return CommonUI.PlayFadeInAsync(FADE_IN_OPEN_SECONDS);
        if (WindowCtrl.IsShown) yield return WindowCtrl.AnimationPlay();
        if (WindowCtrl.IsShown) WindowCtrl.PlayNavigateCharacterVoice();
    }

    /// <summary>A window that something else closes, such as a maintenance, goes without covering the screen.</summary>
    protected override Task? OnWindowFrameOut(WindowParameter? parameter) =>
        parameter is LoginBonusWindowParameter ? new(CommonUI.PlayFadeOutAsync(FADE_OUT_CLOSE_SECONDS)) : null;

    protected override Task? OnWindowInactive(WindowParameter? parameter) => new(Close(parameter is LoginBonusWindowParameter));

    private IEnumerator Close(bool isByPlayer)
    {
        yield return LoginBonusAnimation.NavigateCharacterReturnPosition();
        WindowCtrl.Stop();
        LoginBonusAnimation.ThumEmpty();
        WindowCtrl.Release();
        WindowCtrl.BaseObject.SetActive(false);
        if (isByPlayer && WindowCtrl.HasNext) yield break;
        windowParam.onFinish?.Invoke();
        if (isByPlayer) yield return CommonUI.PlayFadeInAsync(FADE_IN_CLOSE_SECONDS);
    }

    protected override bool OnBackKey()
    {
        WindowCtrl.OnClickOKButton();
        return false;
    }
}
