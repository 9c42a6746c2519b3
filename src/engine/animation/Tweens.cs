/*
 * Binds the tween machinery to concrete targets: the transform, authored properties found by name,
 * or a number held by the tween itself. Each frame the base class mixes From and To and assigns
 * Value, whose setter here does the actual move; Begin reads Value to learn where to start.
 */
namespace ONYR.Engine;

public sealed class TweenPosition : VectorTween
{
    public override Vector3 Value { get => Transform.LocalPosition; set => Transform.LocalPosition = value; }
}

public sealed class TweenScale : VectorTween
{
    /// <summary>
    /// Zero, the default of a Vector3, would shrink the object to nothing at an end that was left
    /// unset.
    /// </summary>
    public TweenScale() => From = To = Vector3.One;
    public override Vector3 Value { get => Transform.LocalScale; set => Transform.LocalScale = value; }
}

/// <summary>Tweens Euler angles without taking the shortest way, so that 0 to 360 is a full turn.</summary>
public sealed class TweenRotation : VectorTween
{
    public override Vector3 Value { get => Transform.LocalEuler; set => Transform.LocalEuler = value; }
}

public sealed class TweenAlpha() : PropertyTween("alpha");
public sealed class TweenWidth() : PropertyTween("width");
public sealed class TweenHeight() : PropertyTween("height");
public sealed class TweenFill() : PropertyTween("fillAmount");

/// <summary>Moves a number that code reads, each frame or through its signal.</summary>
public class TweenNumber : NumberTween
{
    private float value;

    [Authored("onChange")] public Signal<float> Changed { get; set; } = new();

    public override float Value
    {
        get => value;
        // Stored before raising, so handlers that read Value see the new number; they are also
        // called when it has not changed.
        set
        {
            this.value = value;
            if (Changed.HasHandlers) Changed.Raise(value);
        }
    }
}

public sealed class TweenColour : Tween<Colour>
{
    private AnimatedProperty? property;

    /// <summary>
    /// Searched for on first use and then kept; a failed search is repeated at the next access.
    /// </summary>
    private AnimatedProperty Property => property ??= AnimatedProperty.Find(SceneObject, "colour")
        ?? throw new InvalidOperationException($"{SceneObject} has no colour to move.");

    public override Colour Value
    {
        get
        {
            var value = Property.Value;
            return new(value.X, value.Y, value.Z, value.W);
        }
        set => Property.Value = new(value.R, value.G, value.B, value.A);
    }

    protected override Colour Mix(Colour from, Colour to, float factor) => Colour.Lerp(from, to, factor);
}
