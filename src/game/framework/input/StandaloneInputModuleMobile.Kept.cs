using EngineInput = ONYR.Engine.Input;

namespace Plovak.Brova.Client.Input;

/// <summary>
/// Turns the arrow keys, submit and cancel into events for the selected object, and tells pointer targets what fingers and mouse do.
/// The engine's own widgets need no such module in the scene: they hear of both from the engine.
/// </summary>
public sealed class StandaloneInputModuleMobile : Component
{
    public enum InputMode { Mouse = 0, Buttons = 1 }

    private static readonly Dictionary<string, (Key Less, Key More)> Axes = new()
    {
        ["Horizontal"] = (Key.Left, Key.Right),
        ["Vertical"] = (Key.Down, Key.Up),
    };

    private static readonly Dictionary<string, Key> Buttons = new() { ["Submit"] = Key.Enter, ["Cancel"] = Key.Escape };

    private readonly PointerSender pointers = new();
    private double previousMoveTime;
    private Vector2 lastMove, lastPointer, pointer;
    private int movesInARow;
    private bool isModuleActive;

    [Authored] public string horizontalAxis { get; set; } = "Horizontal";
    [Authored] public string verticalAxis { get; set; } = "Vertical";
    [Authored] public string submitButton { get; set; } = "Submit";
    [Authored] public string cancelButton { get; set; } = "Cancel";
    [Authored] public float inputActionsPerSecond { get; set; } = 10;

    /// <summary>Seconds before a held direction repeats for the first time.</summary>
    [Authored] public float repeatDelay { get; set; } = 0.5f;

    /// <summary>It works before the player has done anything.</summary>
    [Authored] public bool forceModuleActive { get; set; }

    /// <summary>Selected when the module begins its work and nothing else is.</summary>
    [Authored] public SceneObject? FirstSelected { get; set; }

    public bool allowActivationOnMobileDevice { get => forceModuleActive; set => forceModuleActive = value; }
    public InputMode inputMode => InputMode.Mouse;

    private Vector2 Move => new(Axis(horizontalAxis), Axis(verticalAxis));

    /// <summary>Whether a finger, or the mouse as pointer 0, is on something touchable, also in the frame in which it comes down.</summary>
    public static bool IsPointerOverSceneObject(int pointerId)
    {
        foreach (var touch in EngineInput.Touches)
            if (touch.Id == pointerId) return TouchTest.At(touch.Position) is not null;
        return pointerId == 0 && TouchTest.At(EngineInput.Pointer) is not null;
    }

    /// <summary>Every window has a pointer.</summary>
    public bool IsModuleSupported() => true;

    public bool ShouldActivateModule() => IsActiveAndEnabled && (forceModuleActive || WasPressed(submitButton) || WasPressed(cancelButton)
        || Move.Length() > 0 || !Maths.Same(pointer, lastPointer) || EngineInput.Touches.Any(touch => !touch.IsOver));

    public void ActivateModule()
    {
        (isModuleActive, pointer, lastPointer) = (true, EngineInput.Pointer, EngineInput.Pointer);
        if (!Selection.Object.Exists()) Selection.Object = FirstSelected;
    }

    public void DeactivateModule() => (isModuleActive, Selection.Object) = (false, null);
    public void UpdateModule() => (lastPointer, pointer) = (pointer, EngineInput.Pointer);

    public void Process()
    {
        if (!Send(target => target.OnUpdateSelected()) && !SendMove())
        {
            if (WasPressed(submitButton)) Send(target => target.OnSubmit());
            if (WasPressed(cancelButton)) Send(target => target.OnCancel());
        }
        pointers.Process();
    }

    protected override void Frame()
    {
        UpdateModule();
        if (!isModuleActive && ShouldActivateModule()) ActivateModule();
        if (isModuleActive) Process();
    }

    protected override void OnDisabled()
    {
        if (isModuleActive) DeactivateModule();
    }

    private bool SendMove()
    {
        var move = Move;
        if (move is { X: 0, Y: 0 })
        {
            movesInARow = 0;
            return false;
        }
        var isSameWay = Vector2.Dot(move, lastMove) > 0;
        var pause = isSameWay && movesInARow == 1 ? repeatDelay : 1 / inputActionsPerSecond;
        if (!WasTurned(horizontalAxis) && !WasTurned(verticalAxis) && Clock.UnscaledTime <= previousMoveTime + pause) return false;
        (movesInARow, previousMoveTime, lastMove) = (isSameWay ? movesInARow + 1 : 1, Clock.UnscaledTime, move);
        return Send(target => target.OnMove(MoveEventArgs.VectorDirection(move.X, move.Y)));
    }

    /// <summary>Tells all components of the selected object, also after one has used the event. True when any has.</summary>
    private static bool Send(Func<INavigationTarget, bool> what) =>
        Selection.Object.Exists() && Selection.Object.GetComponents<INavigationTarget>().Count(what) > 0;

    private static bool WasPressed(string button) => EngineInput.WasPressed(Buttons.GetValueOrDefault(button));

    private static bool WasTurned(string axis) =>
        Axes.TryGetValue(axis, out var keys) && (EngineInput.WasPressed(keys.Less) || EngineInput.WasPressed(keys.More));

    private static float Axis(string axis) => Axes.TryGetValue(axis, out var keys) ? Weight(keys.More) - Weight(keys.Less) : 0;
    private static float Weight(Key key) => EngineInput.IsHeld(key) || EngineInput.WasPressed(key) ? 1 : 0;
}
