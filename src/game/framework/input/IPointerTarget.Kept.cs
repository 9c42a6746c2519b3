namespace Plovak.Brova.Client.Input;

[Flags]
public enum PointerEvents
{
    None = 0,
    Enter = 1, Exit = 2,
    Down = 4, Up = 8, Click = 16,
    InitializePotentialDrag = 32, BeginDrag = 64, Drag = 128, EndDrag = 256,
    Drop = 512,
    Scroll = 1024,
}

/// <summary>
/// A component that hears of pointers through the input module. Other than the engine's own calls, which only the touched object
/// gets, an event goes on to the objects above until one of them handles it.
/// </summary>
public interface IPointerTarget
{
    PointerEvents Handled { get; }

    /// <summary>Called for one event at a time.</summary>
    void OnPointer(PointerEvents happened, PointerRecord pointer);
}
