namespace ONYR.Common.UI.Utillity.Window;

/// <summary>The base of the windows over a running raid: set up once for each opening, with an animator of their own.</summary>
public abstract class BattleWindowBase : WindowBase
{
    public const string ACTIVE_STATE_NAME = "Active";
    public const string INACTIVE_STATE_NAME = "Inactive";

    private bool isWindowActive;

    /// <summary>None stands for the one on the object.</summary>
    [Authored] public Animator? WidowAnimator { get; set; }

    /// <summary>Runs when the window opens. Each kind of window sets its own before it calls the base.</summary>
    protected Action<WindowParameter?>? SetupAction { get; set; }

    protected override Task? OnWindowActive(WindowParameter? parameter)
    {
        if (isWindowActive) return null;
        isWindowActive = true;
        return Task.Empty().ContinueWithTask(() =>
        {
            SetupAction?.Invoke(parameter);
            return null;
        });
    }

    protected override Task? OnWindowInactive(WindowParameter? parameter)
    {
        isWindowActive = false;
        return null;
    }

    protected override Task? OnWindowFrameIn(WindowParameter? parameter) => new(PlayAnimatorStateAsync(ACTIVE_STATE_NAME, WidowAnimator));
    protected override Task? OnWindowFrameOut(WindowParameter? parameter) =>
        new(PlayAnimatorStateAsync(INACTIVE_STATE_NAME, WidowAnimator));

    /// <summary>Calls back when the window has closed.</summary>
    public Task WaitClose(Action? callback) => Task.Empty().ContinueWith(WaitClosing).ContinueWithTask(() =>
    {
        callback?.Invoke();
        return null;
    });

    /// <summary>Waits for the close in a routine of its own, for callers that go with the window.</summary>
    public void StartWaitClose(Action? callback) => CommonUI.Instance.StartRoutine(WaitClose(callback));
}
