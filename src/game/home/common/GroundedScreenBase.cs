namespace ONYR.UI.Scenes.Myroom;

/// <summary>A menu that stands on the usual background, and whose title arrow and back key lead the same way.</summary>
public abstract class GroundedScreenBase : MyroomScreenBase, IReturningScreen
{
    [Authored] private TextureLoader BgTextureLoader { get; set; } = null!;

    /// <summary>What it switches is hidden while the screen comes in.</summary>
    protected virtual InfomationSwitchAnimationController? AnimationCtrl => null;

    [Callable] public virtual void OnClickBackButton() => GoToHomeTopScreen();

    void IReturningScreen.OnClickReturnButton() => OnClickBackButton();

    /// <summary>The screen's own set-up, which runs while the background loads.</summary>
    protected abstract Task SetupAsync(ScreenParameter? parameter);

    protected abstract Task ReleaseAsync(ScreenParameter? parameter);

    protected override Task? OnScreenActive(ScreenParameter? parameter) => WhenAllTask(
        base.OnScreenActive(parameter)!, new Task(BgTextureLoader.LoadAsync(ImageResourceSetting.Other.Deck.GetBgName())),
            SetupAsync(parameter));

    protected override Task? OnScreenFrameIn(ScreenParameter? parameter)
    {
        if (AnimationCtrl.Exists()) AnimationCtrl.ResetAnimation(isObjectInActive: true);
        return base.OnScreenFrameIn(parameter);
    }

    protected override Task? OnScreenFrameInEnd(ScreenParameter? parameter)
    {
        if (AnimationCtrl.Exists()) AnimationCtrl.StartAnimation(isWait: true);
        return base.OnScreenFrameInEnd(parameter);
    }

    protected override Task? OnScreenInactive(ScreenParameter? parameter) =>
        base.OnScreenInactive(parameter)!.ContinueWithTask(() => ReleaseAsync(parameter)).OnEnd(BgTextureLoader.Release);

    protected override bool OnBackKey()
    {
        if (!InputBlockObject.Exists() || !InputBlockObject.ActiveSelf) OnClickBackButton();
        return false;
    }
}
