namespace ONYR.Engine;

/// <summary>One finger held in place. It begins while the finger is down, and ends when it leaves.</summary>
public sealed class LongPressRecogniser : Recogniser
{
    private Vector2 travel;
    private double since;

    /// <summary>Seconds until it counts.</summary>
    [Authored] public float Time { get; set; } = 0.5f;

    /// <summary>Pixels that the finger may move until then.</summary>
    [Authored] public float MostMovement { get; set; } = 20;

    protected override void Restart() => (travel, since) = (Vector2.Zero, Clock.UnscaledTime);

    protected override void Watch(IReadOnlyList<Touch> fingers)
    {
        var finger = fingers[0];
        travel += finger.Movement;
        if (State == RecogniserState.Possible)
        {
            if (fingers.Count > 1 || finger.IsOver || travel.Length() > MostMovement) Become(RecogniserState.Failed);
            else if (Clock.UnscaledTime - since >= Time - Clock.Grace) Become(RecogniserState.Began);
        }
        else if (State is RecogniserState.Began or RecogniserState.Changed)
            Become(finger.IsOver ? RecogniserState.Ended : RecogniserState.Changed);
    }
}
