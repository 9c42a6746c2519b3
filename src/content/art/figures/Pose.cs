namespace ONYR.Content.Art.Figures;

/// <summary>
/// How a figure stands, in angles, so that it fits every build. A limb has one for each of its two bones: 0 hangs down,
/// 90 points forwards (to the right), -90 backwards and 180 up. The near side is the picture's left.
/// </summary>
public sealed record Pose(string Name)
{
    /// <summary>Clockwise turns of the trunk, the hips and the head.</summary>
    public (float Trunk, float Hips, float Head) Spine { get; init; }

    public (float Upper, float Lower) Near { get; init; } = (-12, -6);
    public (float Upper, float Lower) Far { get; init; } = (12, 8);
    public (float Upper, float Lower) NearLeg { get; init; } = (-3, -4);
    public (float Upper, float Lower) FarLeg { get; init; } = (5, 1);

    /// <summary>
    /// Where the hands meet before the trunk, which then decides about the arms: how far each lies past the middle, as a share of the
    /// shoulders, and how high above the hip.
    /// </summary>
    public (float Past, float Up)? Meeting { get; init; }

    /// <summary>What a hand does that holds nothing.</summary>
    public Gesture Hand { get; init; }

    /// <summary>How high above the ground the lower foot is.</summary>
    public float Lift { get; init; }

    /// <summary>How hard cloth is blown backwards, from 0 to 1.</summary>
    public float Wind { get; init; } = .3f;

    public bool LooksBack { get; init; }

    /// <summary>Where the weapon points: 0 up, 90 forwards. None for empty hands.</summary>
    public float? Weapon { get; init; }

    public bool InFarHand { get; init; }

    /// <summary>The weapon lies behind the body, for instance on a shoulder.</summary>
    public bool Behind { get; init; }

    /// <summary>How far the weapon slides through the hand towards its lower end.</summary>
    public float Slide { get; init; }

    /// <summary>The lance stands on the ground.</summary>
    public bool IsPlanted { get; init; }

    /// <summary>How far towards the tip the second hand takes the weapon, if it does.</summary>
    public float? Grip { get; init; }

    /// <summary>The near hand draws the bow that the far one holds.</summary>
    public bool Aims { get; init; }
}

public enum Gesture { Fist, Open, Point, Soft }
