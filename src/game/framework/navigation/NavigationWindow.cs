namespace Engine.Extensions;

/// <summary>A dialog over the current screen; several stack up. Each step returns the work that the navigator waits for.</summary>
public abstract partial class NavigationWindow : NavigationObject, INavigationView, IClickGate
{
    /// <summary>On its way in or out. Its buttons rest meanwhile: they would act on a navigator that is busy with it.</summary>
    internal bool IsMoving { get; set; }

    bool IClickGate.LetsClicksThrough => !IsMoving;

    /// <summary>Whether it was opened without the back key.</summary>
    internal bool IsBackKeyDisabled { get; set; }

    /// <summary>Of a window that a screen asked for: how many screens had been left then.</summary>
    internal int? Departures { get; set; }

    /// <summary>Used when the window is closed by going back.</summary>
    [field: MaybeNull]
    public WindowParameter GoBackParameter
    {
        get => field ??= new WindowParameter();
        set;
    }

    public abstract Task LoadWindowAsync(WindowParameter? parameter);
    public abstract Task UnloadWindowAsync(WindowParameter? parameter);
    public virtual Task FrameInWindowAsync(WindowParameter? parameter) => Task.Empty();
    public virtual Task FrameOutWindowAsync(WindowParameter? parameter) => Task.Empty();
    public virtual Task EndOfFrameInWindow(WindowParameter? parameter) => Task.Empty();
    public virtual Task EndOfFrameOutWindow(WindowParameter? parameter) => Task.Empty();

    public Task GoToAsync(WindowParameter? parameter = null) => IsActive ? Task.Empty() : NavigationHelper.GoToWindowAsync(this, parameter);

    /// <summary>Closes the window and all that are stacked above it.</summary>
    public void GoBack(WindowParameter? parameter = null)
    {
        if (IsActive && !IsClosing()) NavigationHelper.GoBackMultiWindow(this, parameter);
    }

    public Task GoBackAsync(WindowParameter? parameter = null) =>
        IsActive && !IsClosing() ? NavigationHelper.GoBackMultiWindowAsync(this, parameter) : Task.Empty();

    Task INavigationView.LoadAsync() => LoadWindowAsync(null);
    Task INavigationView.UnloadAsync() => UnloadWindowAsync(null);
    Task INavigationView.FrameInAsync() => FrameInWindowAsync(null);
    Task INavigationView.EndOfFrameInAsync() => EndOfFrameInWindow(null);
}
