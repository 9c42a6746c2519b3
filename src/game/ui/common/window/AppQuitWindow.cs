namespace ONYR.UI.Common.Window;

/// <summary>Asks whether the player wants to leave the game.</summary>
public sealed class AppQuitWindow : WindowBase
{
    public enum InputResult
    {
        OK = 0,
        /// <summary>The game goes on.</summary>
        QUIT = 1,
    }

    /// <summary>Told the answer while the window closes.</summary>
    public event Func<InputResult, Task?>? InputResultCallback;

    /// <summary>None while there is no common UI to make it in.</summary>
    public static AppQuitWindow? Instance => ObjectFactory.Window.Single<AppQuitWindow>();

    [Callable] public void OnClickOKButton() => CommonUI.Instance.StartRoutine(CloseAsync(InputResult.OK));
    [Callable] public void OnClickQuitButton() => CommonUI.Instance.StartRoutine(CloseAsync(InputResult.QUIT));

    public Task CloseAsync(InputResult inputResult) =>
        CommonUI.Instance.WhenAllTask(GoBackAsync(), InputResultCallback?.Invoke(inputResult) ?? Task.Empty());

    protected override Task? OnWindowActive(WindowParameter? parameter) => null;
    protected override Task? OnWindowInactive(WindowParameter? parameter) => null;
}
