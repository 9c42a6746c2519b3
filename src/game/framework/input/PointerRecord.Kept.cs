namespace Plovak.Brova.Client.Input;

/// <summary>What the input module knows of a finger or a mouse button.</summary>
public sealed class PointerRecord(int pointerId)
{
    /// <summary>The id of the touch. The mouse has 0 with its left button, -2 with its right one, -3 with its middle one.</summary>
    public int PointerId => pointerId;

    public Vector2 Position { get; internal set; }
    public Vector2 PressPosition { get; internal set; }

    /// <summary>The movement in this frame.</summary>
    public Vector2 Delta { get; internal set; }
    public float ScrollDelta { get; internal set; }

    /// <summary>The object that it touches now.</summary>
    public SceneObject? Under { get; internal set; }

    /// <summary>The object that was told last that the pointer entered it.</summary>
    public SceneObject? Entered { get; internal set; }
    public SceneObject? Pressed { get; internal set; }

    /// <summary>The object that a drag would move, from the press on.</summary>
    public SceneObject? Dragged { get; internal set; }
    public bool IsDragging { get; internal set; }

    /// <summary>Presses in quick succession on the same object.</summary>
    public int ClickCount { get; internal set; }

    internal SceneObject? LastPressed { get; set; }
    internal double ClickTime { get; set; }
    internal bool MayClick { get; set; }
}
