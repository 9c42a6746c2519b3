namespace ONYR.UI.Utility.Battle;

/// <summary>What the scripted player knows of the ground: where it can walk, and which places it has been warned of.</summary>
internal sealed class FieldSense
{
    /// <summary>Seconds until it reacts to a warning, as long as an attentive player takes.</summary>
    private const float ReactionTime = 0.3f;

    /// <summary>Seconds for which it keeps away after a warning has gone: that is when the hit comes.</summary>
    private const float HitTime = 0.35f;
    private const float BodyRadius = 0.7f, Margin = 1, Cell = 1;
    private const int MostCells = 1500;

    private const int SolidLayers =
        1 << 0 | 1 << LayerValue.Wall | 1 << LayerValue.StageObstacle | 1 << LayerValue.StaticEnemy | 1 << LayerValue.StaticBoss;

    private static readonly (int X, int Z)[] neighbours = [(0, 1), (1, 0), (-1, 0), (0, -1), (1, 1), (-1, 1), (1, -1), (-1, -1)];

    private readonly List<Warning> warnings = [];
    private readonly List<Collider> shapes = [];

    /// <summary>Looks for warnings that have come, moved or gone.</summary>
    public void Look()
    {
        foreach (var view in World.Current.Scenes.Find<AttackAreaView>())
        {
            if (view is not { viewState: AttackAreaView.ViewState.VIEW, attackAreaStatus: AttackAreaStatus shape }) continue;
            if (view.attackAreaController is not AttackAreaController drawn) continue;
            var known = warnings.Find(warning => warning.View == view && warning.LastFrame == Clock.Frame - 1);
            if (known is null) warnings.Add(known = new(view, shape, Clock.Time));
            Matrix4x4.Invert((drawn.root.Exists() ? drawn.root.Transform : drawn.Transform).ToWorld, out known.ToLocal);
            (known.LastFrame, known.LastTime) = (Clock.Frame, Clock.Time);
        }
        warnings.RemoveAll(warning => Clock.Time - warning.LastTime > HitTime);
    }

    /// <param name="room">Kept from the edge of a warning, beyond what the body needs.</param>
    public bool IsDangerous(Vector3 place, float room = 0) =>
        warnings.Exists(warning => Clock.Time - warning.Since >= ReactionTime && warning.Covers(place, Margin + room));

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

    private bool IsBlocked(Vector3 place)
    {
        Physics.OverlapSphere(place, BodyRadius * 0.8f, shapes, SolidLayers);
        return shapes.Exists(shape => !shape.IsTrigger);
    }

    /// <summary>A warning as it lay when it was last seen.</summary>
    private sealed record Warning(AttackAreaView View, AttackAreaStatus Shape, double Since)
    {
        public Matrix4x4 ToLocal;
        public long LastFrame;
        public double LastTime;

        public bool Covers(Vector3 place, float margin)
        {
            var local = Vector3.Transform(place, ToLocal) with { Y = 0 };
            if (Shape.Radius <= 0)
                return MathF.Abs(local.X) <= Shape.Width / 2 + margin && local.Z >= -margin && local.Z <= Shape.Length + margin;
            var distance = local.Length();
            if (distance > Shape.Radius + margin || distance < Shape.Hole - margin) return false;
            var beyondEdge = MathF.Abs(MathF.Atan2(local.X, local.Z)) - MathF.PI * (1 - (float)Shape.Cut / Math.Max(Shape.Division, 1));
            return distance * MathF.Sin(Math.Clamp(beyondEdge, 0, MathF.PI / 2)) <= margin;
        }
    }
}
