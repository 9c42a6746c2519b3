namespace ONYR.UI.Title;

/// <summary>Tells how an account moves to another device.</summary>
public sealed class StartUpTransferWindow : WindowBase
{
    protected override Task? OnWindowActive(WindowParameter? parameter) => null;
    protected override Task? OnWindowInactive(WindowParameter? parameter) => null;

    [Callable] public void OnClickClose() => GoBack();
}
