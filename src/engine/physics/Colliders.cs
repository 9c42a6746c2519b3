namespace ONYR.Engine;

/// <summary>A circle; a ball for rays.</summary>
public sealed class SphereCollider : Collider
{
    [Authored] public float Radius { get; set; } = 0.5f;

    private protected override Footprint Shape(Footprint placed, Vector3 scale) =>
        placed with { Radius = Radius * Math.Max(scale.X, scale.Z) };
}

/// <summary>An upright box, turned as its object is.</summary>
public sealed class BoxCollider : Collider
{
    [Authored] public Vector3 Size { get; set; } = Vector3.One;

    private protected override Footprint Shape(Footprint placed, Vector3 scale)
    {
        var half = Vector3.Abs(Size) * scale / 2;
        return placed with { Half = new(half.X, half.Z), HalfHeight = half.Y };
    }
}

/// <summary>A sector or a ring that opens forward. It is always a trigger.</summary>
public sealed class ArcCollider : Collider
{
    public override bool IsTrigger { get => true; set { } }

    [Authored] public float Radius { get; set; } = 1;

    /// <summary>The radius of the empty middle.</summary>
    [Authored] public float Hole { get; set; }

    /// <summary>The whole opening in degrees.</summary>
    [Authored] public float Angle { get; set; } = 360;

    private protected override Footprint Shape(Footprint placed, Vector3 scale)
    {
        var factor = Math.Max(scale.X, scale.Z);
        var opening = Maths.Radians(Math.Clamp(Angle, 0.01f, 360));
        return placed with { Radius = Radius * factor, Hole = Hole * factor, HalfOpening = opening / 2 };
    }
}
