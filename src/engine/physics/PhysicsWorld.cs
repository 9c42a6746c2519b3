namespace ONYR.Engine;

/// <summary>The shapes and bodies of one world, and what a physics step does with them.</summary>
internal sealed class PhysicsWorld
{
    /// <summary>A fast body goes in strides no longer than this, so that it can't jump a thin wall.</summary>
    private const float LongestStride = 0.3f;
    private const int MostStrides = 32;

    /// <summary>How far a crowd may push a body in one step and still be noticed by what it is pushed against.</summary>
    private const float PushMargin = 0.25f;

    private readonly List<Rigidbody> bodies = [];
    private readonly Contacts contacts = new();
    private readonly Bumps bumps = new();
    private int lastTicket;

    public PhysicsWorld()
    {
        Sweep = new(Layers);
        World.Current.On(FramePhase.Movement, Move);
        World.Current.On(FramePhase.Contacts, () => contacts.Tell(Sweep));
    }

    public LayerTable Layers { get; } = new();
    public Sweep Sweep { get; }

    public int Add(Collider collider)
    {
        Sweep.Add(collider, ++lastTicket);
        return lastTicket;
    }

    public void Add(Rigidbody body)
    {
        if (!body.IsListed) bodies.Add(body);
        body.IsListed = true;
    }

    private void Move()
    {
        bodies.RemoveAll(static body => !(body.IsListed = body.IsLive));
        if (bodies.Count == 0) return;
        var longest = 0f;
        foreach (var body in bodies)
        {
            body.BeginStep();
            longest = Math.Max(longest, body.Wanted.Length());
        }
        var pairs = Sweep.SolidPairs(longest + PushMargin);
        var strides = Math.Clamp((int)MathF.Ceiling(longest / LongestStride), 1, MostStrides);
        for (var stride = 0; stride < strides; stride++)
        {
            foreach (var body in bodies) body.Travelled += body.Wanted / strides;
            // Walls have the last word, and say it twice for corners.
            Separate(pairs, fromFirm: false);
            Separate(pairs, fromFirm: true);
            Separate(pairs, fromFirm: true);
        }
        foreach (var body in bodies)
            if (body.Travelled.LengthSquared() > 1e-12f) body.Transform.Position += body.Travelled;
        bumps.Tell();
    }

    private void Separate(ReadOnlySpan<(int, int)> pairs, bool fromFirm)
    {
        var entries = Sweep.Entries;
        foreach (var (first, second) in pairs)
        {
            ref var a = ref entries[first];
            ref var b = ref entries[second];
            if ((a.Body is { } && b.Body is { }) == fromFirm || a.Body == b.Body) continue;
            var depth = Footprint.Depth(Moved(a), Moved(b), out var way);
            if (depth <= 0) continue;
            var push = new Vector3(way.X, 0, way.Y) * depth;
            var share = a.Body is not { } one ? 0 : b.Body is not { } other ? 1 : other.Mass / Math.Max(one.Mass + other.Mass, 1e-6f);
            if (a.Body is { } pushed) pushed.Travelled += push * share;
            if (b.Body is { } pushedBack) pushedBack.Travelled -= push * (1 - share);
            bumps.Note(a.Body, new(a.Collider, b.Collider));
            bumps.Note(b.Body, new(b.Collider, a.Collider));
        }
    }

    private static Footprint Moved(in Sweep.Entry entry) =>
        entry.Body is { } body
            ? entry.Shape with { Centre = entry.Shape.Centre + new Vector2(body.Travelled.X, body.Travelled.Z) }
            : entry.Shape;
}
