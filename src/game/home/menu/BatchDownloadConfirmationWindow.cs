/*
 * Puts the question of a full download to the player and hands the answer back through delegates.
 * On opening, the caller's delegates are copied into the window's own parameter, and
 * WindowActivate passes that one back with WindowClose filled in. A button only calls the caller's
 * delegate; the caller closes the window through WindowClose, and WindowCloseEnd follows when it
 * goes inactive.
 */
namespace ONYR.UI.Scenes.Myroom.MenuTop;

public sealed class BatchDownloadWindowParameter : WindowParameterBase
{
    public Action? OnClickDownLoad { get; set; }
    public Action? OnClickCancel { get; set; }
    /// <summary>Gets the window's own parameter, whose <see cref="WindowClose"/> closes it.</summary>
    public Action<BatchDownloadWindowParameter>? WindowActivate { get; set; }
    public Action? WindowClose { get; set; }
    public Action? WindowCloseEnd { get; set; }
}

/// <summary>Asks before everything is downloaded at once.</summary>
public sealed class BatchDownloadConfirmationWindow : WindowBase
{
    private readonly BatchDownloadWindowParameter own = new();

    protected override Task? OnWindowActive(WindowParameter? parameter)
    {
        var given = (BatchDownloadWindowParameter)parameter!;
        (own.OnClickCancel, own.OnClickDownLoad, own.WindowCloseEnd) = (given.OnClickCancel, given.OnClickDownLoad, given.WindowCloseEnd);
        // Set before WindowActivate runs, so that the caller gets a parameter that can already
        // close the window.
        own.WindowClose = () => GoBack();
        given.WindowActivate?.Invoke(own);
        return null;
    }

    protected override Task? OnWindowInactive(WindowParameter? parameter)
    {
        own.WindowCloseEnd?.Invoke();
        return null;
    }

    protected override bool OnBackKey()
    {
        OnClickCancel();
        return false;
    }

    [Callable] public void OnClickDownLoad() => own.OnClickDownLoad?.Invoke();

    [Callable] public void OnClickCancel() => own.OnClickCancel?.Invoke();
}
