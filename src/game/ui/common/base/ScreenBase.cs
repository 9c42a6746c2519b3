namespace ONYR.UI.Common.Base;

/// <summary>
/// The base of the game's screens. A screen writes its hooks; what they return runs beside or after the common work:
/// loading, the animations of its animator, the back key.
/// </summary>
public abstract partial class ScreenBase : NavigationScreen, IClickGate
{
    private readonly BackKeyInterrupt backKey;

    protected ScreenBase() => backKey = new(this, () => !IsMoving && OnBackKey(), () => BackKeyCollisionTargetObj);

    /// <summary>A change of screens is bringing it or taking it away. A click or the back key would begin a second change.</summary>
    private bool IsMoving => State is not (NavigationState.ACTIVE or NavigationState.INACTIVE);

    bool IClickGate.LetsClicksThrough => !IsMoving;

    [Authored] public bool IsAutoUnloadAssetBundles { get; set; } = true;

    /// <summary>If set, the back key works only while a touch would reach this object.</summary>
    [Authored] public SceneObject? BackKeyCollisionTargetObj { get; set; }

    /// <summary>The object that blocks touches on this screen only.</summary>
    [Authored] public SceneObject? InputBlockObject { get; set; }

    /// <summary>The parameter with which the screen was last opened.</summary>
    public ScreenParameterBase? ScreenParameter { get; set; }

    protected virtual Task? OnScreenActivePrevious() => null;
    protected abstract Task? OnScreenActive(ScreenParameter? parameter);
    protected abstract Task? OnScreenInactive(ScreenParameter? parameter);

    /// <summary>Called when the animation starts; the returned task runs in parallel with it.</summary>
    protected virtual Task? OnScreenFrameIn(ScreenParameter? parameter) => null;
    protected virtual Task? OnScreenFrameOut(ScreenParameter? parameter) => null;
    protected virtual Task? OnScreenFrameInEnd(ScreenParameter? parameter) => null;
    protected virtual Task? OnScreenFrameOutEnd(ScreenParameter? parameter) => null;

    /// <summary>Return false to keep the back key from navigating back.</summary>
    protected virtual bool OnBackKey() => true;

    public virtual void EnableInputBlock() => Block(true);
    public virtual void DisableInputBlock() => Block(false);

    private void Block(bool isOn) => InputBlockObject.SetShown(isOn);

    public override Task LoadScreenAsync(ScreenParameter? parameter)
    {
        ScreenParameter = parameter as ScreenParameterBase;
        backKey.Add();
        var (previous, active) = (OnScreenActivePrevious(), OnScreenActive(parameter));
        return Lifecycle.Chain(previous, active, Lifecycle.WaitForLoaders());
    }

    /// <summary>Called with the parameter of the screen that comes next.</summary>
    public override Task UnloadScreenAsync(ScreenParameter? parameter)
    {
        DisableInputBlock();
        backKey.Remove();
        return Lifecycle.Chain(OnScreenInactive(parameter)).OnEnd(() =>
        {
            if (IsAutoUnloadAssetBundles) AssetBundleManager.UnloadAllAssetBundles();
            AssetBundleManager.StopAllRequest();
            if (parameter is ScreenParameterBase { isClearErrorStatus: true }) Lifecycle.ResetErrorStatus();
        });
    }

    public override Task FrameInScreenAsync(ScreenParameter? parameter) =>
        Animate(ScreenParameterBase.FRAME_IN_TRANSITION_TABLE, parameter, OnScreenFrameIn(parameter));

    public override Task FrameOutScreenAsync(ScreenParameter? parameter) =>
        Animate(ScreenParameterBase.FRAME_OUT_TRANSITION_TABLE, parameter, OnScreenFrameOut(parameter));

    public override Task EndOfFrameInScreen(ScreenParameter? parameter) => OnScreenFrameInEnd(parameter) ?? Task.Empty();
    public override Task EndOfFrameOutScreen(ScreenParameter? parameter) => OnScreenFrameOutEnd(parameter) ?? Task.Empty();

    private Task Animate(IReadOnlyList<string> states, ScreenParameter? parameter, Task? work)
    {
        var animation = Task.Empty()
            .Then(() => PlayAnimatorStateAsync(states[(int)((parameter as ScreenParameterBase)?.transitionType ?? 0)]));
        return work is null || !IsActive ? animation : WhenAllTask(work, animation);
    }

    public static Task CreateRetryTask(Func<Task?> taskFactory) => Lifecycle.Retry(taskFactory);
}
