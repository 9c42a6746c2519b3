namespace ONYR.Engine;

/// <summary>Two fingers that move apart or together; the mouse wheel does the same.</summary>
public sealed class PinchRecogniser : Recogniser
{
    private const float WheelStep = 1.1f;

    private float distance;

    /// <summary>How much further apart they are than when it began.</summary>
    public float Scale { get; private set; } = 1;

    /// <summary>The change in this frame, as a factor.</summary>
    public float Change { get; private set; } = 1;

    protected override void Restart() => (Scale, Change) = (1, 1);

    protected override void Watch(IReadOnlyList<Touch> fingers)
    {
        var isOn = fingers.Count > 1 && !fingers[0].IsOver && !fingers[1].IsOver;
        var isGoing = State is RecogniserState.Began or RecogniserState.Changed;
        if (!isOn)
        {
            if (isGoing) Become(RecogniserState.Ended);
            return;
        }
        var now = Math.Max(1, Vector2.Distance(fingers[0].Position, fingers[1].Position));
        if (isGoing) Grow(now / distance);
        else
        {
            Restart();
            Become(RecogniserState.Began);
        }
        distance = now;
    }

    protected internal override void Turn(Vector2 pointer, float steps)
    {
        if (Fingers.Count > 0) return;
        PlaceAt(pointer);
        Restart();
        Become(RecogniserState.Began);
        Grow(MathF.Pow(WheelStep, steps));
        Become(RecogniserState.Ended);
    }

    private void Grow(float change)
    {
        Change = change;
        Scale *= change;
        if (change != 1) Become(RecogniserState.Changed);
    }
}
