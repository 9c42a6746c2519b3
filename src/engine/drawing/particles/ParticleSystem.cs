using System.Runtime.InteropServices;

namespace ONYR.Engine;

public enum EmitterShape
{
    Point,
    /// <summary>Within a circle around the forward axis; particles fly along the axis.</summary>
    Disc,
    /// <summary>On a circle; particles fly outwards.</summary>
    Ring,
    /// <summary>Within a box as large as <see cref="ParticleSystem.ShapeSize"/>.</summary>
    Box,
}

/// <summary>
/// Sends out particles along its object's forward axis: small pictures that face the camera, fly, change and end.
/// Ranges are pairs of the least and the most; a single number stands for both.
/// </summary>
public sealed class ParticleSystem : Renderer
{
    private readonly List<Particle> particles = [];
    private readonly Random random;
    private float delayed;
    private float owed;

    public ParticleSystem() => random = new Random(InstanceId);

    [Authored] public bool PlaysWhenEnabled { get; set; } = true;
    [Authored] public bool Loops { get; set; }

    /// <summary>Goes on while the game's time stands still.</summary>
    [Authored] public bool IsUnscaled { get; set; }

    /// <summary>What has flown off stays where it is when the object moves.</summary>
    [Authored] public bool IsInWorldSpace { get; set; }

    /// <summary>Particles lie across the forward axis, such as on the ground, instead of facing the camera.</summary>
    [Authored] public bool LiesFlat { get; set; }

    /// <summary>Seconds of one run.</summary>
    [Authored] public float Duration { get; set; } = 1;
    [Authored] public float Delay { get; set; }

    /// <summary>Particles for each second.</summary>
    [Authored] public float Rate { get; set; } = 10;
    [Authored] public Burst[] Bursts { get; set; } = [];
    [Authored] public int Most { get; set; } = 500;

    [Authored] public EmitterShape Shape { get; set; }

    /// <summary>From one side to the other, also of a disc or ring.</summary>
    [Authored] public Vector3 ShapeSize { get; set; } = Vector3.One;

    /// <summary>Degrees by which a particle may leave its direction; 180 for all sides.</summary>
    [Authored] public float Spread { get; set; }
    [Authored] public Vector2 Life { get; set; } = Vector2.One;
    [Authored] public Vector2 Speed { get; set; } = Vector2.One;
    [Authored] public Vector2 Size { get; set; } = Vector2.One;
    [Authored] public Vector2 Turn { get; set; }

    /// <summary>How much longer a particle is for each unit of its speed. Those that are point where they fly.</summary>
    [Authored] public float Stretch { get; set; }
    [Authored] public Vector2 Spin { get; set; }

    /// <summary>The colour of what is sent out from now on.</summary>
    [Authored] public Colour StartColour { get; set; } = Colour.White;

    /// <summary>Change of speed for each second.</summary>
    [Authored] public Vector3 Pull { get; set; }

    /// <summary>The part of the speed that is lost in each second.</summary>
    [Authored] public float Drag { get; set; }

    /// <summary>Evenly spread over a particle's life.</summary>
    [Authored] public Colour[] Colours { get; set; } = [];
    [Authored] public Curve? SizeOverLife { get; set; }

    /// <summary>The picture of a particle. Without one, and without a material, it is a soft dot.</summary>
    [Authored] public Atlas? Atlas { get; set; }
    [Authored] public string SpriteName { get; set; } = "";

    /// <summary>Adds light to what is behind. Of no effect when there is a material.</summary>
    [Authored] public bool IsGlowing { get; set; }

    /// <summary>While false, no new particles are emitted.</summary>
    public bool IsEmitting { get; set; } = true;

    /// <summary>True while it emits, also when paused.</summary>
    public bool IsPlaying { get; private set; }
    public bool IsPaused { get; private set; }

    /// <summary>True while it plays or particles still fly, here or below it.</summary>
    public bool IsAlive => IsPlaying || particles.Count > 0 || Below().Any(static system => system.IsPlaying || system.particles.Count > 0);

    /// <summary>Seconds in the present run.</summary>
    public float Time { get; set; }
    public int Count => particles.Count;

    /// <summary>The live particles; changes to them take effect at once.</summary>
    public Span<Particle> Particles => CollectionsMarshal.AsSpan(particles);

    protected internal override void OnEnabled()
    {
        if (PlaysWhenEnabled) Play(withChildren: false);
    }

    protected internal override void OnDisabled() => Stop(clears: true, withChildren: false);

    /// <summary>Starts from the beginning, or goes on after a pause.</summary>
    [Callable]
    public void Play() => Play(withChildren: true);

    public void Play(bool withChildren)
    {
        if (!IsPaused || !IsPlaying) (Time, delayed, owed) = (0, 0, 0);
        (IsPlaying, IsPaused) = (true, false);
        if (withChildren) foreach (var system in Below()) system.Play(withChildren: false);
    }

    /// <summary>Sends out nothing more; what flies lives on.</summary>
    [Callable]
    public void Stop() => Stop(clears: false);

    public void Stop(bool clears, bool withChildren = true)
    {
        (IsPlaying, IsPaused) = (false, false);
        if (clears) particles.Clear();
        if (withChildren) foreach (var system in Below()) system.Stop(clears, withChildren: false);
    }

    /// <summary>Removes its own live particles.</summary>
    public void Clear() => particles.Clear();

    /// <summary>Simulates the given time, without child systems, and leaves the system paused.</summary>
    public void Advance(float seconds)
    {
        IsPlaying = true;
        for (; seconds > 0; seconds -= Clock.Step) Move(Math.Min(seconds, Clock.Step));
        IsPaused = true;
    }

    protected internal override void Animate()
    {
        if (!IsPaused && (IsPlaying || particles.Count > 0)) Move(IsUnscaled ? Clock.UnscaledDelta : Clock.Delta);
    }

    private void Move(float seconds)
    {
        var drag = Math.Max(0, 1 - Drag * seconds);
        var kept = 0;
        var living = Particles;
        for (var i = 0; i < living.Length; i++)
        {
            ref var particle = ref living[i];
            particle.Age += seconds;
            if (particle.Age >= particle.Life) continue;
            particle.Velocity = (particle.Velocity + Pull * seconds) * drag;
            particle.Position += particle.Velocity * seconds;
            particle.Turn += particle.Spin * seconds;
            living[kept++] = particle;
        }
        particles.RemoveRange(kept, particles.Count - kept);
        if (!IsPlaying) return;
        if (delayed < Delay) delayed += seconds;
        else Run(seconds);
    }

    private void Run(float seconds)
    {
        var before = Time;
        Time += seconds;
        if (IsEmitting) Emit(before, seconds);
        if (Time < Duration) return;
        if (Loops) Time -= Math.Max(Duration, Clock.Step);
        else IsPlaying = false;
    }

    private void Emit(float from, float seconds)
    {
        owed += Rate * seconds;
        for (; owed >= 1; owed--) Emit();
        foreach (var burst in Bursts)
            if (burst.Time >= from && burst.Time < Time)
                for (var i = 0; i < burst.Count; i++) Emit();
    }

    /// <summary>Emits one particle now.</summary>
    public void Emit()
    {
        if (particles.Count >= Most) return;
        var (position, direction) = Start();
        var particle = new Particle
        {
            Position = position,
            Velocity = direction * Pick(Speed),
            Colour = StartColour.Packed,
            Size = Pick(Size),
            Turn = Pick(Turn),
            Spin = Pick(Spin),
            Life = Pick(Life),
        };
        if (IsInWorldSpace)
        {
            particle.Velocity = Vector3.TransformNormal(particle.Velocity, Transform.ToWorld);
            particle.Position = Transform.FromLocal(particle.Position);
        }
        particles.Add(particle);
    }

    private (Vector3 Position, Vector3 Direction) Start()
    {
        var (sin, cos) = MathF.SinCos(random.NextSingle() * MathF.Tau);
        var outward = new Vector3(cos, sin, 0);
        var (position, direction) = Shape switch
        {
            EmitterShape.Disc => (outward * MathF.Sqrt(random.NextSingle()) * ShapeSize / 2, Vector3.UnitZ),
            EmitterShape.Ring => (outward * ShapeSize / 2, outward),
            EmitterShape.Box => (new Vector3(random.NextSingle() - 0.5f, random.NextSingle() - 0.5f, random.NextSingle() - 0.5f)
                * ShapeSize, Vector3.UnitZ),
            _ => (Vector3.Zero, Vector3.UnitZ),
        };
        return (position, Spread > 0 ? Scatter(direction) : direction);
    }

    private Vector3 Scatter(Vector3 direction)
    {
        // Even over the cap of the sphere around the direction.
        var height = 1 - random.NextSingle() * (1 - MathF.Cos(Maths.Radians(Math.Min(Spread, 180))));
        var (sin, cos) = MathF.SinCos(random.NextSingle() * MathF.Tau);
        var across = MathF.Sqrt(Math.Max(0, 1 - height * height));
        return Vector3.Transform(new Vector3(cos * across, sin * across, height), Maths.LookRotation(direction));
    }

    internal override bool IsInWorld => true;

    protected internal override void Prepare(Camera camera) => new ParticleShape(this, camera).Build(Geometry);

    private float Pick(Vector2 range) => range.X + (range.Y - range.X) * random.NextSingle();

    private List<ParticleSystem> Below()
    {
        var found = SceneObject.GetComponentsInChildren<ParticleSystem>(includeInactive: false);
        found.Remove(this);
        return found;
    }
}
