namespace ONYR.UI.Utility.Battle;

/// <summary>The geometry of aiming: who is around a character, in its view, within reach, or behind an obstacle.</summary>
public static class BattleTargetingUtility
{
    private sealed class Scratch
    {
        public readonly List<Collider> Shapes = [];
        public readonly List<float> Keys = [];
    }

    /// <summary>Fills the list with what can be aimed at within the radius, once for each of its hit receivers.</summary>
    public static void ScanCandidates(BattleCharacterController finder, float radius, List<ITargetable> list)
    {
        list.Clear();
        var shapes = World.State<Scratch>().Shapes;
        Physics.OverlapSphere(finder.Transform.Position, radius, shapes);
        foreach (var shape in shapes)
            if (shape.GetComponent<IHitReceiver>()?.ObjectController is ITargetable found && !ReferenceEquals(found, finder))
                list.Add(found);
        shapes.Clear();
    }

    /// <summary>0 degrees straight ahead, 180 straight behind.</summary>
    public static float CalcAngleToTarget(BattleCharacterController finder, SceneObject obj)
    {
        var (facing, way) = (finder.CurrAngle, GroundDirection(finder.Transform.Position, obj.Transform.Position));
        return Maths.Degrees(MathF.Atan2(Math.Abs(facing.X * way.Y - facing.Y * way.X), Vector2.Dot(facing, way)));
    }

    /// <summary>The edge counts as inside, whichever way the last digit was rounded.</summary>
    public static bool IsObjectInViewAngle(BattleCharacterController finder, SceneObject obj, float viewAngle) =>
        CalcAngleToTarget(finder, obj) <= viewAngle * 0.5f + 1e-4f;

    public static bool IsObjectInCircle(BattleCharacterController finder, SceneObject obj, float radius) => Distance(finder, obj) <= radius;

    public static bool ExistsInterception(BattleCharacterController finder, SceneObject obj, int layerMask)
    {
        var way = obj.Transform.Position - finder.Transform.Position;
        return Physics.Raycast(new Ray(finder.BodyTransform.Position, way), out _, way.Length(), layerMask);
    }

    public static float Distance(Component from, SceneObject to) => Vector3.Distance(from.Transform.Position, to.Transform.Position);

    /// <summary>The facing that looks from one point to another; zero when one lies above the other.</summary>
    public static Vector2 GroundDirection(Vector3 from, Vector3 to) => Maths.Normalized(new Vector2(to.X - from.X, to.Z - from.Z));

    /// <summary>Sorts by a key that is worked out once for each candidate, the largest first.</summary>
    public static void SortDescending<T>(List<ITargetable> list, T state, Func<T, ITargetable, float> keyOf)
    {
        var keys = World.State<Scratch>().Keys;
        keys.Clear();
        for (var i = 0; i < list.Count; i++)
        {
            keys.Add(keyOf(state, list[i]));
            for (var at = i; at > 0 && keys[at - 1] < keys[at]; at--)
                (keys[at - 1], keys[at], list[at - 1], list[at]) = (keys[at], keys[at - 1], list[at], list[at - 1]);
        }
    }
}
