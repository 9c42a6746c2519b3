namespace ONYR.Engine;

/// <summary>Moves the camera on its object by drags and the wheel. No template has one at present.</summary>
public sealed class DraggableCamera : Component
{
    /// <summary>World units for each step of the wheel.</summary>
    private const float WheelStep = 0.2f;

    /// <summary>How fast its momentum fades: after a second a twentieth is left.</summary>
    private const float Dampening = 3;

    private readonly DragSpeed dragSpeed = new();
    private Vector2 momentum;
    private bool isPressed;

    private Camera Camera => GetComponent<Camera>() ?? throw new InvalidOperationException($"{SceneObject} has no camera to move.");

    public void Press(bool isDown)
    {
        if (isPressed && !isDown) momentum = dragSpeed.End(Clock.UnscaledDelta, Camera.Size / 50);
        isPressed = isDown;
        if (!isDown) return;
        momentum = Vector2.Zero;
        dragSpeed.Start();
    }

    /// <summary>The finger moved, in pixels of the game's screen.</summary>
    public void Drag(Vector2 movement)
    {
        var by = -movement * (2 * Camera.Size / (GameScreen.Height * Camera.Viewport.Height));
        dragSpeed.Add(by);
        Move(by);
    }

    public void Scroll(float steps) => Move(new(0, steps * WheelStep));

    protected internal override void OnDisabled() => (isPressed, momentum) = (false, Vector2.Zero);

    protected internal override void Animate()
    {
        var seconds = Clock.UnscaledDelta;
        if (isPressed) dragSpeed.Advance(seconds);
        else if (momentum.LengthSquared() > 0)
        {
            Move(momentum * seconds);
            momentum *= MathF.Exp(-Dampening * seconds);
            if (momentum.Length() < 0.01f) momentum = Vector2.Zero;
        }
    }

    private void Move(Vector2 by) => Transform.Position += Transform.Right * by.X + Transform.Up * by.Y;
}
