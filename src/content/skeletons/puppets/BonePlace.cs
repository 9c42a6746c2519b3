using System.Numerics;
using ONYR.Engine;

namespace ONYR.Content.Skeletons.Puppets;

/// <summary>Where a bone is drawn: around the ground below the figure, with degrees against the clock.</summary>
public readonly record struct BonePlace(Vector2 At, float Turn, Vector2 Scale)
{
    /// <summary>A drawing that hangs from one joint to another.</summary>
    public static BonePlace Hanging(Vector3 from, Vector3 to, float length, float flip)
    {
        var way = new Vector2(to.X - from.X, to.Y - from.Y);
        return new(new(from.X, from.Y), Maths.Degrees(MathF.Atan2(way.X, -way.Y)),
            new(flip, Math.Clamp(way.Length() / length, 0.55f, 1.12f)));
    }

    /// <summary>A drawing that stands on a joint and points along a way.</summary>
    public static BonePlace Standing(Vector2 at, Vector3 way, float least, float flip) =>
        new(at, Maths.Degrees(MathF.Atan2(-way.X, way.Y)), new(flip, Math.Clamp(new Vector2(way.X, way.Y).Length(), least, 1.08f)));

    public Vector2 FromHere(Vector2 point)
    {
        var (sin, cos) = MathF.SinCos(Maths.Radians(Turn));
        point *= Scale;
        return At + new Vector2(cos * point.X - sin * point.Y, sin * point.X + cos * point.Y);
    }
}
