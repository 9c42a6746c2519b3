namespace ONYR.Engine;

/// <summary>Moves a camera over its content by drags, wheel and code, and keeps the content in sight.</summary>
public sealed class DraggableCamera : Component
{
    private Vector2 momentum;
    private Vector2 dragged;
    private bool isPressed;

    /// <summary>What the camera must not leave; null for no limit.</summary>
    [Authored] public SceneObject? Content { get; set; }

    /// <summary>How far it moves for each part of a drag, along and across; 0 holds it.</summary>
    [Authored] public Vector2 DragScale { get; set; } = Vector2.One;

    /// <summary>World units for each step of the wheel.</summary>
    [Authored] public float WheelStep { get; set; } = 0.2f;

    /// <summary>How soon it comes to rest after a drag: at 9 in about a second, at 18 in half of one. 0 stops it with the finger.</summary>
    [Authored] public float Dampening { get; set; } = 9;

    private Camera Camera => GetComponent<Camera>() ?? throw new InvalidOperationException($"{SceneObject} has no camera to move.");

    public void Press(bool isDown)
    {
        isPressed = isDown;
        if (isDown || Dampening <= 0) momentum = Vector2.Zero;
    }

    /// <summary>The finger moved, in pixels of the game's screen.</summary>
    public void Drag(Vector2 movement)
    {
        var by = -movement * (2 * Camera.Size / (GameScreen.Height * Camera.Viewport.Height)) * DragScale;
        dragged += by;
        Move(by);
    }

    public void Scroll(float steps) => Move(new Vector2(0, steps * WheelStep) * DragScale);

    /// <summary>Brings the camera back over its content. True when it had to move.</summary>
    public bool KeepOverContent()
    {
        if (!Content.Exists() || WidgetBounds.Of(Content, Transform) is not { } bounds) return false;
        var camera = Camera;
        var half = new Vector2(camera.Size * camera.Aspect, camera.Size) / Transform.WorldScale.Y;
        var way = new Vector2(Back(bounds.X, bounds.Right, half.X), Back(bounds.Y, bounds.Top, half.Y));
        Transform.Position += Vector3.TransformNormal(new(way, 0), Transform.ToWorld);
        return way.Length() > 0.0001f;

        static float Back(float from, float to, float half) =>
            to - from <= 2 * half ? (from + to) / 2 : from > -half ? from + half : to < half ? to - half : 0;
    }

    protected internal override void OnDisabled() => (isPressed, momentum) = (false, Vector2.Zero);

    protected internal override void Animate()
    {
        var seconds = Clock.UnscaledDelta;
        if (isPressed) (momentum, dragged) = (momentum * 0.4f + dragged / seconds * 0.6f, Vector2.Zero);
        else if (momentum.LengthSquared() > 0)
        {
            Move(momentum * seconds);
            momentum *= MathF.Exp(-Dampening / 3 * seconds);
            if (momentum.Length() < 0.01f) momentum = Vector2.Zero;
        }
    }

    private void Move(Vector2 by)
    {
        Transform.Position += Transform.Right * by.X + Transform.Up * by.Y;
        KeepOverContent();
    }
}
