namespace ONYR.UI.Scenes.Matching;

/// <summary>A window of the waiting room, whose back key does what its close button does.</summary>
public abstract class RoomWindow : WindowBase
{
    [Callable] public virtual void OnClickCloseButton() => GoBack();

    protected override Task? OnWindowInactive(WindowParameter? parameter) => null;

    protected override bool OnBackKey()
    {
        OnClickCloseButton();
        return false;
    }
}
