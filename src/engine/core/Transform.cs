/*
 * Keeps position, rotation and scale relative to the parent and derives world values by walking up
 * the parents. Only the world matrix is cached: a setter marks it stale here and in the objects
 * below, and the next read of ToWorld rebuilds it, parents first. World setters convert their
 * value into the parent's space and store it through the local setters, so that these do the
 * marking. Rotation and WorldScale are multiplied anew at each read and leave the stale mark as it
 * is.
 */
namespace ONYR.Engine;

/// <summary>Where an object is, relative to its parent; world values are worked out when asked for.</summary>
public sealed class Transform(SceneObject owner)
{
    private Vector3 localPosition;
    private Quaternion localRotation = Quaternion.Identity;
    private Vector3 localScale = Vector3.One;
    private Matrix4x4 toWorld = Matrix4x4.Identity;
    private bool isStale = true;

    public SceneObject SceneObject => owner;

    private Transform? Above => owner.Parent?.Transform;

    /// <summary>
    /// Grows when the world place may have changed since it was last read: read that, and keep this to know whether something moved.
    /// </summary>
    public int Version { get; private set; }

    public Vector3 LocalPosition
    {
        get => localPosition;
        set
        {
            localPosition = value;
            Invalidate();
        }
    }

    public Quaternion LocalRotation
    {
        get => localRotation;
        set
        {
            localRotation = value;
            Invalidate();
        }
    }

    public Vector3 LocalScale
    {
        get => localScale;
        set
        {
            localScale = value;
            Invalidate();
        }
    }

    public Vector3 LocalEuler
    {
        get => Maths.ToEuler(localRotation);
        set => LocalRotation = Maths.Euler(value);
    }

    public Matrix4x4 ToWorld
    {
        get
        {
            if (!isStale) return toWorld;
            toWorld = Matrix4x4.CreateScale(localScale);
            if (!localRotation.IsIdentity) toWorld *= Matrix4x4.CreateFromQuaternion(localRotation);
            // Scale and rotation leave the translation row at zero, so setting it equals
            // multiplying by a translation last: the position is neither scaled nor turned by its
            // own object, only by those above.
            toWorld.Translation = localPosition;
            if (Above is { } above) toWorld *= above.ToWorld;
            isStale = false;
            return toWorld;
        }
    }

    public Vector3 Position
    {
        get => ToWorld.Translation;
        set => LocalPosition = Above is { } above ? above.ToLocal(value) : value;
    }

    public Quaternion Rotation
    {
        get => Above is { } above ? above.Rotation * localRotation : localRotation;
        // Undoes the getter's product: the parent's inverse has to stand on the left.
        set => LocalRotation = Above is { } above ? Quaternion.Inverse(above.Rotation) * value : value;
    }

    public Vector3 Euler
    {
        get => Maths.ToEuler(Rotation);
        set => Rotation = Maths.Euler(value);
    }

    /// <summary>The product of all scales from here up; exact while nothing above is turned and stretched at once.</summary>
    public Vector3 WorldScale
    {
        get => Above is { } above ? above.WorldScale * localScale : localScale;
        set => LocalScale = Above is { } above ? Divide(value, above.WorldScale) : value;
    }

    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);
    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);
    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);

    public Vector3 FromLocal(Vector3 point) => Vector3.Transform(point, ToWorld);

    /// <summary>
    /// A scale of 0 on any axis leaves no inverse; the result is then the local origin, and so is
    /// what setting a child's Position stores.
    /// </summary>
    public Vector3 ToLocal(Vector3 worldPoint) =>
        Matrix4x4.Invert(ToWorld, out var inverse) ? Vector3.Transform(worldPoint, inverse) : Vector3.Zero;

    internal void Invalidate()
    {
        // Relies on everything below a stale transform being stale too, since reading a child's
        // ToWorld refreshes its parents. Ten moves without a read between them thus raise Version
        // once and walk the children once.
        if (isStale) return;
        isStale = true;
        Version++;
        var children = owner.Children;
        for (var i = 0; i < children.Count; i++) children[i].Transform.Invalidate();
    }

    /// <summary>
    /// An axis whose divisor is 0 gives 0 instead of infinity: (6, 6, 6) by (2, 0, 3) is (3, 0, 2).
    /// </summary>
    private static Vector3 Divide(Vector3 a, Vector3 b) =>
        new(b.X == 0 ? 0 : a.X / b.X, b.Y == 0 ? 0 : a.Y / b.Y, b.Z == 0 ? 0 : a.Z / b.Z);
}
