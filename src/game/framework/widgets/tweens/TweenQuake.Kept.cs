namespace Widget.Extensions;

/// <summary>Shakes its object around a place, stronger towards the end, and leaves it there.</summary>
public sealed class TweenQuake : Tween
{
    private float jumps;

    /// <summary>The place at the end. Until then it counts by the factor, as the power does.</summary>
    [Authored] public Vector3 Center { get; set; }
    [Authored] public Vector3 Power { get; set; }
    /// <summary>Jumps in each frame, over the factor: 0.25 is one in every fourth frame.</summary>
    [Authored] public Curve UpdateFrameAdd { get; set; } = new((0, 1), (1, 1));
    /// <summary>The least part of the power that a jump has, over the factor.</summary>
    [Authored] public Curve RandomLowerLimit { get; set; } = new((0, 0), (1, 0));
    [Authored] public bool WorldSpace { get; set; }

    public Vector3 Value
    {
        get => WorldSpace ? Transform.Position : Transform.LocalPosition;
        set
        {
            if (WorldSpace) Transform.Position = value;
            else Transform.LocalPosition = value;
        }
    }

    protected override void Apply(float factor, bool isFinished)
    {
        if (isFinished)
        {
            Value = Center;
            jumps = 0;
            return;
        }
        jumps += Maths.Clamp01(UpdateFrameAdd.At(Factor));
        if (jumps < 1) return;
        jumps -= 1;
        var least = Maths.Clamp01(RandomLowerLimit.At(Factor));
        Value = (Center + new Vector3(Random(least), Random(least), Random(least)) * Power) * factor;
    }

    private static float Random(float least) => RandomRange.Float(least, 1) * (RandomRange.Int(0, 2) == 0 ? 1 : -1);
}
