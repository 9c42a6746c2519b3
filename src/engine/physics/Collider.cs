namespace ONYR.Engine;

/// <summary>
/// A shape on the ground plane that moves, turns and grows with its object. A solid one stops bodies; a trigger lets them
/// through and reports contacts. Heights count for rays only.
/// </summary>
public abstract class Collider : Component
{
    private Rigidbody? body;
    private int bodyFoundAt = -1;

    [Authored] public virtual bool IsTrigger { get; set; }
    [Authored] public Vector3 Center { get; set; }

    /// <summary>The body that carries the shape: the nearest on its object or above. Without one a solid shape stands firm.</summary>
    public Rigidbody? AttachedBody
    {
        get
        {
            // Once it was read, the next change counts.
            _ = Transform.ToWorld;
            if (bodyFoundAt != Transform.Version) (body, bodyFoundAt) = (GetComponentInParent<Rigidbody>(), Transform.Version);
            return body.Exists() ? body : null;
        }
    }

    /// <summary>New each time the shape is switched on and 0 while it is off, so that contacts from before are forgotten.</summary>
    internal int Ticket { get; private set; }

    /// <summary>Where the shape lies now.</summary>
    internal Footprint Footprint
    {
        get
        {
            var toWorld = Transform.ToWorld;
            var scale = new Vector3(
                new Vector3(toWorld.M11, toWorld.M12, toWorld.M13).Length(),
                new Vector3(toWorld.M21, toWorld.M22, toWorld.M23).Length(),
                new Vector3(toWorld.M31, toWorld.M32, toWorld.M33).Length());
            var forward = Maths.Normalized(new Vector2(toWorld.M31, toWorld.M33));
            var centre = Vector3.Transform(Center, toWorld);
            if (forward.LengthSquared() == 0) forward = Vector2.UnitY;
            var placed = new Footprint(new(centre.X, centre.Z), forward) { Height = centre.Y };
            return Shape(placed, scale);
        }
    }

    /// <summary>Gives a footprint that has only its place and direction the shape's measures.</summary>
    private protected abstract Footprint Shape(Footprint placed, Vector3 scale);

    protected internal override void OnEnabled()
    {
        bodyFoundAt = -1;
        Ticket = World.State<PhysicsWorld>().Add(this);
    }

    protected internal override void OnDisabled() => Ticket = 0;
}
