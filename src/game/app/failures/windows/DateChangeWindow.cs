namespace ONYR.UI.Common.Window;

public sealed class DateChangeWindowParameter : WindowParameterBase
{
    /// <summary>Closes the window and leads on.</summary>
    public Action? OnClickCloseButton { get; set; }
}

/// <summary>A new day has begun.</summary>
public sealed class DateChangeWindow : BlockingWindow
{
    private Action? onClickCloseButton;

    public static DateChangeWindow? Instance => ObjectFactory.Window.Single<DateChangeWindow>();

    protected override Task? OnWindowActive(WindowParameter? parameter)
    {
        onClickCloseButton = (parameter as DateChangeWindowParameter)?.OnClickCloseButton;
        return null;
    }

    protected override Task? OnWindowInactive(WindowParameter? parameter)
    {
        ForceCloseBackgroundWindow();
        onClickCloseButton = null;
        return null;
    }

    [Callable]
    public void OnClickOkButton()
    {
        // A double click must not lead home twice.
        var next = onClickCloseButton;
        onClickCloseButton = null;
        next?.Invoke();
    }
}
