/*
 * Finds how far along a ray a footprint is entered, as a multiple of the ray's direction. Distance
 * turns the ray into the shape's own axes, with the shape's centre as origin, then asks Ball or
 * Box, or meets the flat plane of an arc itself. A negative result from any of them becomes Miss
 * in one place, at the end.
 */
namespace ONYR.Engine;

/// <summary>Where a ray enters a shape. One that starts inside a shape does not hit it.</summary>
internal static class RayTest
{
    public const float Miss = float.PositiveInfinity;

    public static float Distance(in Ray ray, in Footprint shape)
    {
        var place = shape.Along(new Vector2(ray.Origin.X, ray.Origin.Z) - shape.Centre);
        var way = shape.Along(new(ray.Direction.X, ray.Direction.Z));
        var local = new Ray(new(place.X, ray.Origin.Y - shape.Height, place.Y), new(way.X, ray.Direction.Y, way.Y));
        float distance;
        if (shape.IsArc)
        {
            // Arcs are flat: only what comes from above or below meets them.
            if (local.Direction.Y == 0) return Miss;
            distance = -local.Origin.Y / local.Direction.Y;
            var point = ray.At(distance);
            if (shape.DistanceTo(new(point.X, point.Z)) > 0) return Miss;
        }
        else distance = shape.Radius > 0 ? Ball(local, shape.Radius) : Box(local, new(shape.Half.X, shape.HalfHeight, shape.Half.Y));
        return distance >= 0 ? distance : Miss;
    }

    // Both answer less than 0 for a ray that starts inside.
    private static float Ball(in Ray ray, float radius)
    {
        // The direction must have length 1. From (0, 0, -5) along +z with radius 1, nearest is 5
        // and squared is 1, so the answer is 4.
        var nearest = -Vector3.Dot(ray.Origin, ray.Direction);
        var squared = radius * radius - (ray.Origin.LengthSquared() - nearest * nearest);
        return squared < 0 || nearest + MathF.Sqrt(squared) < 0 ? Miss : nearest - MathF.Sqrt(squared);
    }

    private static float Box(in Ray ray, Vector3 half)
    {
        var (enter, leave) = (float.MinValue, float.MaxValue);
        for (var axis = 0; axis < 3; axis++)
        {
            var (from, way) = (ray.Origin[axis], ray.Direction[axis]);
            if (Math.Abs(way) < 1e-8f)
            {
                if (Math.Abs(from) > half[axis]) return Miss;
                continue;
            }
            var (one, other) = ((-half[axis] - from) / way, (half[axis] - from) / way);
            // The ray is in the box while it is between all three pairs of faces: from the last
            // entry to the first exit.
            enter = Math.Max(enter, Math.Min(one, other));
            leave = Math.Min(leave, Math.Max(one, other));
        }
        return enter <= leave && leave >= 0 ? enter : Miss;
    }
}
