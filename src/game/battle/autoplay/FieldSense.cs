namespace ONYR.UI.Utility.Battle;

/// <summary>What the scripted player knows of the ground: where it can walk, and which places it has been warned of.</summary>
internal sealed class FieldSense
{
    /// <summary>Seconds until it reacts to a warning, as long as an attentive player takes.</summary>
    private const float ReactionTime = 0.3f;
    private const float BodyRadius = 0.7f, Margin = 1, Cell = 1;
    private const int MostCells = 1500, SolidLayers = 1 << 0 | 1 << LayerValue.Wall | 1 << LayerValue.StageObstacle;

    private static readonly (int X, int Z)[] neighbours = [(0, 1), (1, 0), (-1, 0), (0, -1), (1, 1), (-1, 1), (1, -1), (-1, -1)];

    private readonly Dictionary<AttackAreaView, double> seenSince = [];
    private readonly List<AttackAreaView> warnings = [];
    private readonly List<Collider> shapes = [];

    /// <summary>Looks for warnings that have come or gone.</summary>
    public void Look()
    {
        var shown = World.Current.Scenes.Find<AttackAreaView>().FindAll(view => view.viewState == AttackAreaView.ViewState.VIEW);
        foreach (var gone in seenSince.Keys.Except(shown).ToList()) seenSince.Remove(gone);
        foreach (var view in shown) seenSince.TryAdd(view, Clock.Time);
        warnings.Clear();
        warnings.AddRange(shown.Where(view => Clock.Time - seenSince[view] >= ReactionTime));
    }

    /// <param name="room">Kept from the edge of a warning, beyond what the body needs.</param>
    public bool IsDangerous(Vector3 place, float room = 0) => warnings.Exists(warning => Covers(warning, place, Margin + room));

    /// <summary>The next point on the shortest way to a place that is wanted, around whatever blocks. None when there is no way.</summary>
    /// <param name="towards">Where such places are likely; none searches all round.</param>
    public Vector3? NextStep(Vector3 from, Func<Vector3, bool> isWanted, Vector3? towards)
    {
        var (open, cameFrom) =
            (new PriorityQueue<((int X, int Z) At, float Cost), float>(), new Dictionary<(int X, int Z), (int X, int Z)>());
        open.Enqueue((default, 0), 0);
        cameFrom[default] = default;
        while (cameFrom.Count < MostCells && open.TryDequeue(out var next, out _))
        {
            if (next.At != default && isWanted(PlaceOf(next.At))) return FurthestInSight(next.At);
            foreach (var (x, z) in neighbours)
            {
                var cell = (next.At.X + x, next.At.Z + z);
                if (!cameFrom.TryAdd(cell, next.At) || IsBlocked(PlaceOf(cell))) continue;
                var cost = next.Cost + Cell * MathF.Sqrt(x * x + z * z);
                open.Enqueue((cell, cost), cost + (towards is { } goal ? Vector3.Distance(PlaceOf(cell), goal) : 0));
            }
        }
        return null;

        Vector3 PlaceOf((int X, int Z) cell) => from + new Vector3(cell.X, 0, cell.Z) * Cell;

        Vector3 FurthestInSight((int X, int Z) cell)
        {
            while (cameFrom[cell] != default && !IsClear(from, PlaceOf(cell))) cell = cameFrom[cell];
            return PlaceOf(cell);
        }
    }

    /// <summary>Whether a body can go straight there.</summary>
    public bool IsClear(Vector3 from, Vector3 to)
    {
        var length = Vector3.Distance(from, to);
        for (var way = BodyRadius; way < length; way += BodyRadius)
            if (IsBlocked(Maths.Lerp(from, to, way / length))) return false;
        return true;
    }

    private static bool Covers(AttackAreaView warning, Vector3 place, float margin)
    {
        if (!warning.Exists() || warning.attackAreaStatus is not AttackAreaStatus shape
            || warning.attackAreaController is not AttackAreaController drawn)
            return false;
        var local = (drawn.root.Exists() ? drawn.root.Transform : drawn.Transform).ToLocal(place) with { Y = 0 };
        if (shape.Radius <= 0)
            return MathF.Abs(local.X) <= shape.Width / 2 + margin && local.Z >= -margin && local.Z <= shape.Length + margin;
        var distance = local.Length();
        if (distance > shape.Radius + margin || distance < shape.Hole - margin) return false;
        var beyondEdge = MathF.Abs(MathF.Atan2(local.X, local.Z)) - MathF.PI * (1 - (float)shape.Cut / Math.Max(shape.Division, 1));
        return distance * MathF.Sin(Math.Clamp(beyondEdge, 0, MathF.PI / 2)) <= margin;
    }

    private bool IsBlocked(Vector3 place)
    {
        Physics.OverlapSphere(place, BodyRadius * 0.8f, shapes, SolidLayers);
        return shapes.Exists(shape => !shape.IsTrigger);
    }
}
