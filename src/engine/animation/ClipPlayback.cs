namespace ONYR.Engine;

/// <summary>Where a clip stands on an object, and how it goes on.</summary>
internal sealed class ClipPlayback(SceneObject root, ClipBindings bindings)
{
    private ClipBinding? binding;
    private int starts;

    /// <summary>The clip's calls up to this moment have been made.</summary>
    private double told;

    public Clip? Clip { get; private set; }

    /// <summary>Seconds since the start of the first pass.</summary>
    public double Time { get; private set; }

    public float Length => Clip?.Length ?? 0;

    /// <summary>The number of loops played, with its fraction. A clip without length counts as finished.</summary>
    public double NormalisedTime => Length > 0 ? Time / Length : 1;

    public bool IsOver => Clip is not { IsLooping: true } && Time >= Length;

    /// <summary>Without a clip the object keeps its pose.</summary>
    public void Start(Clip? clip, float normalisedTime)
    {
        var before = binding;
        Clip = clip;
        starts++;
        Time = normalisedTime * Length;
        // What the clip calls at this very moment is still to come.
        told = Time - 1e-6;
        if (clip is null) return;
        binding = bindings.Bind(clip);
        if (before is not null && before != binding) bindings.Restore(before, binding);
    }

    /// <summary>Gives the object the pose of this moment.</summary>
    public void Show() => binding?.Pose(Clip is { IsLooping: true } && Length > 0 ? (float)(Time % Length) : (float)Time);

    public void Advance(float seconds)
    {
        if (Clip is null) return;
        Time += seconds;
        var upTo = Time;
        Show();
        if (!Clip.IsLooping && Time >= Length - Clock.Grace) (Time, upTo) = (Math.Max(Time, Length), double.MaxValue);
        var after = told;
        told = upTo;
        if (Clip.Events.Length > 0) Tell(Clip, after, upTo);
    }

    /// <summary>Makes the calls that lie after one moment and up to another, until one of them stops or restarts the clip.</summary>
    private void Tell(Clip clip, double after, double upTo)
    {
        var playing = starts;
        var repeats = clip.IsLooping && clip.Length > 0;
        var first = repeats ? Math.Max(0, Math.Floor(after / clip.Length)) : 0;
        for (var pass = first; pass == 0 || repeats && pass * clip.Length <= upTo; pass++)
            foreach (var call in clip.Events)
            {
                var time = pass * clip.Length + call.Time;
                if (time <= after || time > upTo) continue;
                root.Send(call.Method, call.Argument);
                if (playing != starts || !root.ActiveInHierarchy) return;
            }
    }
}
