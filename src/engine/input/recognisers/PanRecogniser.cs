namespace ONYR.Engine;

/// <summary>A finger that moves while it is down.</summary>
public sealed class PanRecogniser : Recogniser
{
    /// <summary>Pixels until it counts.</summary>
    [Authored] public float LeastMovement { get; set; } = 14;

    /// <summary>All movement since the finger came down, in pixels of the game's screen.</summary>
    public Vector2 Travel { get; private set; }

    /// <summary>The movement in this frame.</summary>
    public Vector2 Movement { get; private set; }

    protected override void Restart() => Travel = Movement = Vector2.Zero;

    protected override void Watch(IReadOnlyList<Touch> fingers)
    {
        var finger = fingers[0];
        Movement = finger.Movement;
        Travel += Movement;
        if (State == RecogniserState.Possible)
        {
            if (Travel.Length() >= LeastMovement) Become(RecogniserState.Began);
            else if (finger.IsOver) Become(RecogniserState.Failed);
        }
        else if (State is RecogniserState.Began or RecogniserState.Changed)
        {
            if (Movement.LengthSquared() > 0) Become(RecogniserState.Changed);
            if (finger.IsOver) Become(RecogniserState.Ended);
        }
    }
}
