namespace ONYR.Presentation;

/// <summary>
/// Shows an object with its animation "Active", and hides it after its animation "Inactive". At present only a gallery shows it.
/// </summary>
public sealed class ActiveAnimationController : ComponentBase
{
    [Callable] public void Active() => StartRoutine(ActiveAsync());
    [Callable] public void InActive() => StartRoutine(InActiveAsync());

    public Task ActiveAsync()
    {
        IsActive = true;
        return new Task(PlayAnimatorStateAsync("Active"));
    }

    public Task InActiveAsync() => new Task(PlayAnimatorStateAsync("Inactive")).OnComplete(_ => IsActive = false);
}
