namespace Engine.Extensions;

/// <summary>A full page of a scene, of which one is current. Each step returns the work that the navigator waits for.</summary>
public abstract class NavigationScreen : NavigationObject, INavigationView
{
    /// <summary>The parameter used when the player goes back to this screen.</summary>
    [field: MaybeNull]
    public ScreenParameter GoBackParameter
    {
        get => field ??= new ScreenParameter();
        set;
    }

    public abstract Task LoadScreenAsync(ScreenParameter? parameter);
    public abstract Task UnloadScreenAsync(ScreenParameter? parameter);
    public virtual Task FrameInScreenAsync(ScreenParameter? parameter) => Task.Empty();
    public virtual Task FrameOutScreenAsync(ScreenParameter? parameter) => Task.Empty();
    public virtual Task EndOfFrameInScreen(ScreenParameter? parameter) => Task.Empty();
    public virtual Task EndOfFrameOutScreen(ScreenParameter? parameter) => Task.Empty();

    Task INavigationView.LoadAsync() => LoadScreenAsync(null);
    Task INavigationView.UnloadAsync() => UnloadScreenAsync(null);
    Task INavigationView.FrameInAsync() => FrameInScreenAsync(null);
    Task INavigationView.EndOfFrameInAsync() => EndOfFrameInScreen(null);
}
