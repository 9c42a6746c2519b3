namespace ONYR.Engine;

/// <summary>Where a ray met a shape.</summary>
public readonly record struct RaycastHit(Collider Collider, Vector3 Point, float Distance)
{
    public SceneObject SceneObject => Collider.SceneObject;
}

/// <summary>Questions about the shapes that are switched on, triggers included, as they lie at this moment.</summary>
public static class Physics
{
    public static LayerTable Layers => World.State<PhysicsWorld>().Layers;

    private static Span<Sweep.Entry> Entries => World.State<PhysicsWorld>().Sweep.Entries;

    /// <summary>Fills the list with the shapes that reach into a circle, oldest first.</summary>
    public static void OverlapSphere(Vector3 centre, float radius, List<Collider> found, int mask = -1)
    {
        found.Clear();
        foreach (ref var entry in Entries)
            if (Counts(entry, mask) && entry.Collider.Footprint.DistanceTo(new(centre.X, centre.Z)) <= radius) found.Add(entry.Collider);
    }

    /// <summary>Finds the nearest shape that a ray enters.</summary>
    public static bool Raycast(Ray ray, out RaycastHit hit, float length = float.MaxValue, int mask = -1)
    {
        ray = ray with { Direction = Maths.Normalized(ray.Direction) };
        hit = default;
        var isHit = false;
        foreach (ref var entry in Entries)
        {
            if (!Hits(ray, entry, length, mask, out var nearer)) continue;
            (hit, length, isHit) = (nearer, nearer.Distance, true);
        }
        return isHit;
    }

    /// <summary>Fills the list with all shapes that a ray enters, nearest first.</summary>
    public static void RaycastAll(Ray ray, List<RaycastHit> hits)
    {
        ray = ray with { Direction = Maths.Normalized(ray.Direction) };
        hits.Clear();
        foreach (ref var entry in Entries)
            if (Hits(ray, entry, float.MaxValue, mask: -1, out var hit)) hits.Add(hit);
        hits.Sort(static (a, b) => a.Distance.CompareTo(b.Distance));
    }

    private static bool Hits(in Ray ray, in Sweep.Entry entry, float length, int mask, out RaycastHit hit)
    {
        hit = default;
        if (!Counts(entry, mask) || ray.Direction.LengthSquared() == 0) return false;
        var distance = RayTest.Distance(ray, entry.Collider.Footprint);
        if (distance > length || distance == RayTest.Miss) return false;
        hit = new(entry.Collider, ray.At(distance), distance);
        return true;
    }

    private static bool Counts(in Sweep.Entry entry, int mask) =>
        (mask >> entry.Collider.SceneObject.Layer & 1) != 0 && entry.Ticket == entry.Collider.Ticket;
}
