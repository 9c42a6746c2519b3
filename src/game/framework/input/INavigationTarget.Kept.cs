namespace Plovak.Brova.Client.Input;

/// <summary>A component that is worked by keys while its object is selected. Each call returns whether it has used the event.</summary>
public interface INavigationTarget
{
    /// <summary>In every frame, before the others: a text field keeps the arrow keys for itself this way.</summary>
    bool OnUpdateSelected() => false;
    bool OnMove(MoveDirection direction) => false;
    bool OnSubmit() => false;
    bool OnCancel() => false;
}
