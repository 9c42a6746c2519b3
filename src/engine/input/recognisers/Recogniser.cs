namespace ONYR.Engine;

public enum RecogniserState
{
    /// <summary>Fingers are down, or none is, and it is open what becomes of it.</summary>
    Possible,
    Began,
    Changed,
    /// <summary>Recognised and over.</summary>
    Ended,
    Failed,
}

/// <summary>
/// Recognises a movement of the fingers that came down on its object or below it. Several may watch the same fingers.
/// </summary>
public abstract class Recogniser : Component
{
    private readonly List<Touch> fingers = [];

    /// <summary>Raised whenever the state changes, and with each movement while one goes on.</summary>
    public event Action<Recogniser>? StateChanged;

    public RecogniserState State { get; private set; }

    /// <summary>The fingers that it watches, as they are in this frame.</summary>
    public IReadOnlyList<Touch> Fingers => fingers;

    /// <summary>The centre of the fingers, in pixels of the game's screen.</summary>
    public Vector2 Position { get; private set; }

    /// <summary>Cancels the gesture; fingers count again once they are put down anew.</summary>
    public void Cancel()
    {
        fingers.Clear();
        if (State is RecogniserState.Began or RecogniserState.Changed) Become(RecogniserState.Failed);
        State = RecogniserState.Possible;
        Restart();
    }

    protected internal override void OnDisabled() => Cancel();

    /// <summary>Looks at the fingers: once in each frame while there are some, the last time when all are up.</summary>
    protected abstract void Watch(IReadOnlyList<Touch> fingers);

    /// <summary>Forgets what it has seen, before new fingers come down.</summary>
    protected virtual void Restart() { }

    /// <summary>The mouse wheel turned over the object.</summary>
    protected internal virtual void Turn(Vector2 pointer, float steps) { }

    protected void Become(RecogniserState state)
    {
        State = state;
        if (StateChanged is { } changed) World.Guard(() => changed(this));
    }

    protected void PlaceAt(Vector2 position) => Position = position;

    internal void Begin(Touch touch)
    {
        if (fingers.Count == 0)
        {
            State = RecogniserState.Possible;
            Restart();
        }
        fingers.Add(touch);
    }

    /// <summary>False once no finger is left.</summary>
    internal bool Advance(IReadOnlyList<Touch> touches)
    {
        if (fingers.Count == 0) return false;
        for (var i = 0; i < fingers.Count; i++)
            for (var k = 0; k < touches.Count; k++)
                if (touches[k].Id == fingers[i].Id) fingers[i] = touches[k];
        var sum = Vector2.Zero;
        for (var i = 0; i < fingers.Count; i++) sum += fingers[i].Position;
        Position = sum / fingers.Count;
        Watch(fingers);
        fingers.RemoveAll(static finger => finger.IsOver);
        return fingers.Count > 0;
    }
}
