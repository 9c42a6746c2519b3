namespace ONYR.UI.Common.Window;

public sealed class DateChangeWindowParameter : WindowParameterBase
{
    /// <summary>Closes the window and leads on.</summary>
    public Action? OnClickCloseButton { get; set; }
}

/// <summary>A new day has begun. The back key does the same as the button.</summary>
public sealed class DateChangeWindow : UnmanagedWindowBase
{
    private readonly BackKeyInterrupt backKey;
    private Action? onClickCloseButton;

    public DateChangeWindow() => backKey = new(this, OnBackKeyInterrupt);

    public static DateChangeWindow? Instance => ObjectFactory.Window.Single<DateChangeWindow>();

    protected override Task? OnWindowActive(WindowParameter? parameter)
    {
        backKey.Add();
        onClickCloseButton = (parameter as DateChangeWindowParameter)?.OnClickCloseButton;
        return null;
    }

    protected override Task? OnWindowInactive(WindowParameter? parameter)
    {
        backKey.Remove();
        ForceCloseBackgroundWindow();
        onClickCloseButton = null;
        return null;
    }

    [Callable]
    public void OnClickOkButton()
    {
        backKey.Remove();
        // A double click must not lead home twice.
        var next = onClickCloseButton;
        onClickCloseButton = null;
        next?.Invoke();
    }

    private bool OnBackKeyInterrupt()
    {
        OnClickOkButton();
        return false;
    }
}
