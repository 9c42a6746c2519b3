namespace ONYR.Engine;

/// <summary>A motion that a figure plays.</summary>
public sealed class SkeletonTrack(SkeletonMotion motion, bool isLooping)
{
    public SkeletonMotion Motion => motion;
    public string Name => motion.Name;
    public float Length => motion.Length;
    public bool IsLooping => isLooping;

    /// <summary>Seconds since the motion began; grows past its length while it loops.</summary>
    public double Time { get; set; }

    /// <summary>The time within the motion.</summary>
    public float Position => (float)(IsLooping && Length > 0 ? Time % Length : Math.Min(Time, Length));

    /// <summary>Raised each time that the motion comes to its end.</summary>
    public Signal Completed { get; } = new();

    internal MotionBinding? Binding { get; set; }
}

/// <summary>Shows a skeleton and plays its motions. Several tracks may run at once, higher ones on top of lower ones.</summary>
public sealed class SkeletonFigure : Renderer
{
    private readonly List<SkeletonTrack?> tracks = [];
    private SkeletonPose? pose;
    private bool isStale = true;
    private float drawnAlpha = 1;

    /// <summary>Setting another one starts the figure anew.</summary>
    [Authored]
    public SkeletonData? Data
    {
        get;
        set
        {
            field = value;
            Initialise();
        }
    }

    /// <summary>What it plays from the start.</summary>
    [Authored] public string? Motion { get; set; }

    /// <summary>Whether the motions that are played from now on repeat.</summary>
    [Authored] public bool Loop { get; set; } = true;
    [Authored] public float TimeScale { get; set; } = 1;

    /// <summary>The tint that leaves the colours of all parts as they were drawn.</summary>
    public static readonly Colour Neutral = new(0.5f, 0.5f, 0.5f);

    /// <summary>Multiplies the colour of every part; brighter than neutral lets the figure shine.</summary>
    [Authored]
    public Colour Tint
    {
        get;
        set
        {
            field = value;
            isStale = true;
        }
    } = Neutral;

    /// <summary>Draws it in front of the panel's widgets, fades and clips it with them.</summary>
    [Authored] public Panel? Panel { get; set; }

    public override int Queue => QueueBetweenPanels == 0 && Panel.Exists() ? Panel.Queue : base.Queue;

    internal override Rect? Clip => Panel.Exists() ? Panel.Clip : null;

    /// <summary>Draws nothing; its motions go on.</summary>
    public bool IsHidden
    {
        get;
        set
        {
            field = value;
            isStale = true;
        }
    }

    /// <summary>Remembers where others cover it, so that a <see cref="SeenThrough"/> can show it there.</summary>
    internal bool IsSought
    {
        get;
        set
        {
            field = value;
            isStale = true;
        }
    }

    /// <summary>Raised with the text of each event that a motion passes.</summary>
    public Signal<string> MotionEvent { get; } = new();

    public SkeletonTrack? Track(int index = 0) => index < tracks.Count ? tracks[index] : null;

    /// <summary>Where the bones are now; null without data.</summary>
    public SkeletonPose? Pose
    {
        get
        {
            Settle();
            return pose;
        }
    }

    /// <summary>Forgets what was played and rebuilds the figure from its data.</summary>
    public void Initialise()
    {
        tracks.Clear();
        pose = Data.Exists() ? new SkeletonPose(Data) : null;
        isStale = true;
    }

    public bool Has(string motion) => Data?.FindMotion(motion) is not null;

    /// <summary>Plays a motion from its start; the new pose shows in this frame. A motion that the skeleton lacks is an error.</summary>
    public SkeletonTrack Play(string name, int track = 0, bool? loop = null)
    {
        var motion = Data?.FindMotion(name) ?? throw new ArgumentException($"{this} has no motion \"{name}\".");
        while (tracks.Count <= track) tracks.Add(null);
        isStale = true;
        return tracks[track] = new SkeletonTrack(motion, loop ?? Loop);
    }

    public void StopTrack(int track)
    {
        if (track < tracks.Count) tracks[track] = null;
        isStale = true;
    }

    protected internal override void OnEnabled()
    {
        if (Motion is { Length: > 0 } && Track() is null && Data.Exists()) Play(Motion);
    }

    protected internal override void Frame() => Advance(Clock.Delta * TimeScale);

    /// <summary>Lets time pass for all tracks.</summary>
    public void Advance(float seconds)
    {
        isStale = true;
        for (var i = 0; i < tracks.Count; i++)
            if (tracks[i] is { } track) Advance(track, seconds);
    }

    private void Advance(SkeletonTrack track, float seconds)
    {
        if (seconds <= 0) return;
        var (before, length) = (track.Time, track.Length);
        track.Time += seconds;
        TellEvents(track, before, track.Time);
        var ended = length <= 0 ? before <= 0 : track.IsLooping ? Math.Floor(track.Time / length) > Math.Floor(before / length)
            : before < length && track.Time >= length;
        if (ended) track.Completed.Raise();
    }

    private void TellEvents(SkeletonTrack track, double from, double to)
    {
        foreach (var line in track.Motion.Timelines)
        {
            if (line.Kind != TimelineKind.Event) continue;
            for (var i = 0; i < line.Times.Length; i++)
            {
                double at = line.Times[i];
                if (track.IsLooping && track.Length > 0) at += Math.Ceiling((from - at) / track.Length) * track.Length;
                if (at >= from && at < to) MotionEvent.Raise(line.Names[i] ?? "");
            }
        }
    }

    private void Settle()
    {
        if (!isStale || pose is null) return;
        isStale = false;
        pose.Rest();
        foreach (var track in tracks)
        {
            if (track is null) continue;
            if (track.Binding?.Version != Data!.Version) track.Binding = Data.Bind(track.Motion);
            pose.Apply(track.Binding, track.Position);
        }
        pose.PlaceBones();
        Geometry.Clear();
        if (!IsHidden) pose.Draw(Geometry, Tint.WithAlpha(Tint.A * drawnAlpha), IsSought ? Shader.Sought : null);
    }

    /// <summary>Adds the figure as it is now, drawn in another way and with its front parts first.</summary>
    internal void DrawAs(string shader, Geometry geometry, Colour colour)
    {
        Settle();
        if (!IsHidden) pose?.Draw(geometry, colour.WithAlpha(colour.A * Tint.A), shader, isFrontFirst: true);
    }

    protected internal override void Prepare(Camera camera)
    {
        var alpha = Panel.Exists() ? Panel.WholeAlpha : 1;
        isStale |= alpha != drawnAlpha;
        drawnAlpha = alpha;
        Settle();
    }
}
