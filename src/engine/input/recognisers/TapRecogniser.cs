namespace ONYR.Engine;

/// <summary>One finger down and up again in place.</summary>
public sealed class TapRecogniser : Recogniser
{
    private Vector2 travel;
    private double since;

    /// <summary>Seconds within which it must be up again.</summary>
    [Authored] public float MostTime { get; set; } = 0.3f;

    /// <summary>Pixels that it may move.</summary>
    [Authored] public float MostMovement { get; set; } = 20;

    protected override void Restart() => (travel, since) = (Vector2.Zero, Clock.UnscaledTime);

    protected override void Watch(IReadOnlyList<Touch> fingers)
    {
        if (State != RecogniserState.Possible) return;
        travel += fingers[0].Movement;
        if (fingers.Count > 1 || travel.Length() > MostMovement || Clock.UnscaledTime - since > MostTime
            || fingers[0].Phase == TouchPhase.Canceled) Become(RecogniserState.Failed);
        else if (fingers[0].Phase == TouchPhase.Ended) Become(RecogniserState.Ended);
    }
}
