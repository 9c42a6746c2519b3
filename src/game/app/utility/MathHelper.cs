/// <summary>
/// Rounding, and directions on the ground. In these names a "rotate" is in degrees, counter-clockwise from the right, and an "angle" is
/// a vector that points there.
/// </summary>
public static partial class MathHelper
{
    public static Vector2 GetAngleFromRotate(float rotate)
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(rotate));
        return new(cos, sin);
    }

    /// <summary>From 0 up to 360.</summary>
    public static float GetRotateFromAngle(Vector2 vector)
    {
        var degrees = float.RadiansToDegrees(MathF.Atan2(vector.Y, vector.X));
        return degrees < 0 ? degrees + 360 : degrees;
    }

    /// <summary>The direction turned, of length 1.</summary>
    public static Vector2 RotateAngle(Vector2 vector, float rotate)
    {
        var turn = GetAngleFromRotate(rotate);
        return Maths.Normalized(new Vector2(vector.X * turn.X - vector.Y * turn.Y, vector.X * turn.Y + vector.Y * turn.X));
    }

    /// <summary>About the vertical axis, between -90 and 90 degrees: it doesn't tell front from back.</summary>
    public static Quaternion GetRotateFromVectors(Vector3 from, Vector3 to) =>
        Maths.Euler(0, float.RadiansToDegrees(MathF.Atan((to.X - from.X) / (to.Z - from.Z))), 0);
}
