namespace ONYR.Engine;

/// <summary>
/// Vector operations with the rules that game code relies on: zero stays zero, factors are clamped, nearly equal is equal.
/// </summary>
public static class Maths
{
    private const float SameDistance = 1e-10f;

    public static Vector2 Normalized(Vector2 v) => v.LengthSquared() < SameDistance ? Vector2.Zero : v / v.Length();
    public static Vector3 Normalized(Vector3 v) => v.LengthSquared() < SameDistance ? Vector3.Zero : v / v.Length();

    public static bool Same(Vector2 a, Vector2 b) => Vector2.DistanceSquared(a, b) < SameDistance;
    public static bool Same(Vector3 a, Vector3 b) => Vector3.DistanceSquared(a, b) < SameDistance;

    public static float Clamp01(float value) => Math.Clamp(value, 0, 1);
    public static float Lerp(float a, float b, float t) => a + (b - a) * Clamp01(t);
    public static Vector2 Lerp(Vector2 a, Vector2 b, float t) => a + (b - a) * Clamp01(t);
    public static Vector3 Lerp(Vector3 a, Vector3 b, float t) => a + (b - a) * Clamp01(t);
#pragma warning disable RS0030 // the one place that may call it: the factor is clamped here
    public static Quaternion Slerp(Quaternion a, Quaternion b, float t) => Quaternion.Slerp(a, b, Clamp01(t));
#pragma warning restore RS0030

    public static float MoveTowards(float from, float to, float mostStep) =>
        Math.Abs(to - from) <= mostStep ? to : from + Math.Sign(to - from) * mostStep;

    public static Vector3 MoveTowards(Vector3 from, Vector3 to, float mostStep)
    {
        var way = to - from;
        return way.Length() <= mostStep ? to : from + Normalized(way) * mostStep;
    }

    /// <summary>
    /// A step towards a goal like that of a damped spring. Keep the speed for the next step. It takes about the smooth time to get there.
    /// </summary>
    public static float SmoothDamp(float from, float to, ref float speed, float smoothTime, float mostSpeed, float seconds)
    {
        smoothTime = Math.Max(0.0001f, smoothTime);
        var (pull, way) = (2 / smoothTime, Math.Clamp(from - to, -mostSpeed * smoothTime, mostSpeed * smoothTime));
        var x = pull * seconds;
        // Nearly e to the power of -x.
        var left = 1 / (1 + x + 0.48f * x * x + 0.235f * x * x * x);
        var push = (speed + pull * way) * seconds;
        var next = from - way + (way + push) * left;
        speed = (speed - pull * push) * left;
        if (to > from != next > to) return next;
        speed = 0;
        return to;
    }

    public static float Radians(float degrees) => degrees * (MathF.PI / 180);
    public static float Degrees(float radians) => radians * (180 / MathF.PI);

    /// <summary>Wraps an angle into [0, 360).</summary>
    public static float Turn(float degrees)
    {
        var rest = degrees % 360;
        return rest < 0 ? rest + 360 : rest;
    }

    /// <summary>Turns about z, then x, then y. Positive pitch looks down, positive yaw turns forward towards right.</summary>
    public static Quaternion Euler(Vector3 degrees) =>
        Quaternion.CreateFromAxisAngle(Vector3.UnitY, Radians(degrees.Y))
        * Quaternion.CreateFromAxisAngle(Vector3.UnitX, Radians(degrees.X))
        * Quaternion.CreateFromAxisAngle(Vector3.UnitZ, Radians(degrees.Z));

    public static Quaternion Euler(float x, float y, float z) => Euler(new Vector3(x, y, z));

    /// <summary>The angles of <see cref="Euler(Vector3)"/>, each in [0, 360).</summary>
    public static Vector3 ToEuler(Quaternion q)
    {
        var m = Matrix4x4.CreateFromQuaternion(q);
        var sinPitch = Math.Clamp(-m.M32, -1, 1);
        var pitch = MathF.Asin(sinPitch);
        var (yaw, roll) = MathF.Abs(sinPitch) > 0.99999f
            ? (MathF.Atan2(-m.M13, m.M11), 0f)
            : (MathF.Atan2(m.M31, m.M33), MathF.Atan2(m.M12, m.M22));
        return new(Turn(Degrees(pitch)), Turn(Degrees(yaw)), Turn(Degrees(roll)));
    }

    /// <summary>The rotation that turns +z to <paramref name="forward"/> and keeps +y as near to <paramref name="up"/> as it can.</summary>
    public static Quaternion LookRotation(Vector3 forward, Vector3 up)
    {
        var z = Normalized(forward);
        if (Same(z, Vector3.Zero)) return Quaternion.Identity;
        var x = Normalized(Vector3.Cross(up, z));
        if (Same(x, Vector3.Zero)) x = Normalized(Vector3.Cross(MathF.Abs(z.Y) > 0.9f ? Vector3.UnitZ : Vector3.UnitY, z));
        var y = Vector3.Cross(z, x);
        return Quaternion.CreateFromRotationMatrix(new Matrix4x4(
            x.X, x.Y, x.Z, 0,
            y.X, y.Y, y.Z, 0,
            z.X, z.Y, z.Z, 0,
            0, 0, 0, 1));
    }

    public static Quaternion LookRotation(Vector3 forward) => LookRotation(forward, Vector3.UnitY);
}
