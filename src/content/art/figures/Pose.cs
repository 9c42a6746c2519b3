using SkiaSharp;

namespace ONYR.Content.Art.Figures;

/// <summary>How a figure stands: where its hands and feet are, in units of the rig.</summary>
public sealed record Pose(string Name)
{
    public SKPoint Hip { get; init; } = new(0, -258);
    public float Lean { get; init; }
    public float Nod { get; init; }
    public SKPoint NearHand { get; init; } = new(-78, -250);
    public SKPoint FarHand { get; init; } = new(72, -252);

    /// <summary>The side to which an elbow points: 1 left, -1 right.</summary>
    public float NearElbow { get; init; } = 1;
    public float FarElbow { get; init; } = -1;
    public float NearGrip { get; init; }
    public float FarGrip { get; init; }
    public SKPoint NearFoot { get; init; } = new(-34, -8);
    public SKPoint FarFoot { get; init; } = new(34, -14);
    public bool WeaponInFarHand { get; init; }

    public bool EmptyHanded { get; init; }

    /// <summary>0 points up, 90 right.</summary>
    public float WeaponAngle { get; init; }

    /// <summary>How far the weapon slides through the hand towards its lower end.</summary>
    public float Slide { get; init; }

    /// <summary>An arrow lies on the string.</summary>
    public bool Aims { get; init; }

    /// <summary>The weapon lies behind the body, for instance on a shoulder.</summary>
    public bool WeaponBehind { get; init; }
}
