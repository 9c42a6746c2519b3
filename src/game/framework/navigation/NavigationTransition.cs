namespace Engine.Extensions;

/// <summary>
/// What the player sees while a scene, screen or window changes. The start-up code binds its steps to the navigator's hooks.
/// </summary>
public abstract class NavigationTransition<TParameter> : ComponentBase where TParameter : class
{
    public abstract Task ActivatingAsync(TParameter? parameter);
    public abstract Task LoadingAsync(TParameter? parameter);
    public abstract Task LoadedAsync(TParameter? parameter);
    public abstract Task ActivatedAsync(TParameter? parameter);
}
