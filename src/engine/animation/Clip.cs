namespace ONYR.Engine;

/// <summary>A call at a moment of a clip: a callable method of any component beside the animator, with at most one argument.</summary>
public sealed record ClipEvent(float Time, string Method, object? Argument = null)
{
    /// <summary>Why an object can't take the call; null when it can.</summary>
    internal string? MissingOn(SceneObject root) =>
        root.Components.Select(component => Callables.Find(component.GetType(), Method)).OfType<Callable>().FirstOrDefault() is { } callable
            ? callable.Complaint(Argument)
            : $"Nothing on \"{root.Name}\" has a callable method \"{Method}\".";
}

/// <summary>A keyframe: a value at a time, and the easing from the previous key.</summary>
public readonly record struct ClipKey(float Time, Vector4 Value, Curve? Ease = null);

/// <summary>The keyframes of one property. A value with fewer components than the property leaves the rest unchanged.</summary>
public sealed record ClipTrack(string Path, string Property, int Size, ClipKey[] Keys)
{
    public Vector4 At(float time, bool isSwitch)
    {
        var next = 0;
        while (next < Keys.Length && Keys[next].Time <= time) next++;
        if (next == 0) return Keys[0].Value;
        var from = Keys[next - 1];
        if (next == Keys.Length || isSwitch) return from.Value;
        var to = Keys[next];
        var way = (to.Ease ?? Curve.InOut).At((time - from.Time) / (to.Time - from.Time));
        return from.Value + (to.Value - from.Value) * way;
    }
}

/// <summary>An authored movement: properties over time, and calls at moments.</summary>
public sealed class Clip : Asset, IWritten<Clip>
{
    private readonly ClipEvent[] events = [];

    /// <summary>Seconds.</summary>
    public float Length { get; init; }
    public bool IsLooping { get; init; }
    public ClipTrack[] Tracks { get; init; } = [];

    /// <summary>In the order of their times.</summary>
    public ClipEvent[] Events
    {
        get => events;
        init => events = [.. value.OrderBy(e => e.Time)];
    }

    /// <summary>What of it an object does not have: properties to move, and methods to call.</summary>
    internal IEnumerable<string> MissingOn(SceneObject root)
    {
        foreach (var track in Tracks)
            if (root.Find(track.Path) is not { } target) yield return $"There is no object \"{track.Path}\" below \"{root.Name}\".";
            else if (AnimatedProperty.Find(target, track.Property) is null)
                yield return $"\"{target.Name}\" has no \"{track.Property}\" to move.";
        foreach (var call in events)
            if (call.MissingOn(root) is { } missing) yield return missing;
    }

    static Clip IWritten<Clip>.Read(Node node, ValueReader reader, string field) => new ClipReader(reader, field).Read(node);
}
