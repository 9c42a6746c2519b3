namespace ONYR.Engine;

/// <summary>Moves its object in each physics step. The solid shapes on and below it slide along what blocks them.</summary>
public sealed class Rigidbody : Component
{
    private Vector3 asked;

    /// <summary>When two bodies press on each other, the heavier gives way less.</summary>
    [Authored] public float Mass { get; set; } = 1;

    /// <summary>Units a second. It stays as it is set: there is no drag, and a wall does not change it.</summary>
    public Vector3 Velocity { get; set; }

    public Vector3 Position => Transform.Position;

    /// <summary>The way it wants to go in this step, and the way that it has gone so far.</summary>
    internal Vector3 Wanted, Travelled;
    internal bool IsListed;

    /// <summary>Goes there in the next step, as far as nothing is in the way. Several moves and the velocity add up.</summary>
    public void MovePosition(Vector3 position) => asked += position - Position;

    internal void BeginStep() => (Wanted, Travelled, asked) = (asked + Velocity * Clock.Step, default, default);

    protected internal override void OnEnabled() => World.State<PhysicsWorld>().Add(this);
    protected internal override void OnDisabled() => asked = default;
}
