using System.Numerics;
using ONYR.Engine;

namespace ONYR.Content.Skeletons.Puppets;

/// <summary>A direction from which a body is drawn: to the front and the right ("225"), or to the back and the left ("45").</summary>
/// <param name="Id">Ends the names of its motions.</param>
/// <param name="Yaw">Degrees from looking at the viewer towards looking to the right.</param>
public sealed record View(string Id, float Yaw, bool IsLeftHanded)
{
    /// <summary>How much further back means further up.</summary>
    private const float Rise = 0.24f;

    /// <summary>Games mirror both drawings, so the weapon always lies in the hand at the left of the picture.</summary>
    public static readonly View[] All = [new("225", 48, false), new("45", 244, true)];

    /// <summary>From the body to the picture, z towards the viewer.</summary>
    public Vector3 Project(Vector3 point, float turn = 0)
    {
        var (sin, cos) = MathF.SinCos(Maths.Radians(Yaw + (IsLeftHanded ? -turn : turn)));
        var side = IsLeftHanded ? -point.Z : point.Z;
        var (right, near) = (sin * point.X - cos * side, cos * point.X + sin * side);
        return new(right, point.Y - near * Rise, near);
    }
}
