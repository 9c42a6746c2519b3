namespace ONYR.Engine;

/// <summary>A tween between two values of a kind.</summary>
public abstract class Tween<T> : Tween
{
    [Authored] public T From { get; set; } = default!;
    [Authored] public T To { get; set; } = default!;

    /// <summary>The current value of the tweened property.</summary>
    public abstract T Value { get; set; }

    /// <summary>Interpolates; must return exactly the two values at the factors 0 and 1.</summary>
    protected abstract T Mix(T from, T to, float factor);

    protected override void Apply(float factor, bool isFinished) => Value = Mix(From, To, factor);

    public void StartFromHere() => From = Value;
    public void EndHere() => To = Value;

    /// <summary>Plays the object's tween of this kind from the value it has now.</summary>
    public static TTween Begin<TTween>(SceneObject target, float duration, T to) where TTween : Tween<T>, new()
    {
        var tween = Begin<TTween>(target, duration);
        tween.From = tween.Value;
        tween.To = to;
        return tween;
    }
}

/// <summary>A tween between two points, sizes or sets of angles.</summary>
public abstract class VectorTween : Tween<Vector3>
{
    protected sealed override Vector3 Mix(Vector3 from, Vector3 to, float factor) => from * (1 - factor) + to * factor;
}

/// <summary>A tween between two numbers.</summary>
public abstract class NumberTween : Tween<float>
{
    protected sealed override float Mix(float from, float to, float factor) => from * (1 - factor) + to * factor;
}

/// <summary>A tween of one authored number on the same object.</summary>
public abstract class PropertyTween(string name) : NumberTween
{
    private AnimatedProperty? property;

    private AnimatedProperty Property => property ??= AnimatedProperty.Find(SceneObject, name)
        ?? throw new InvalidOperationException($"{SceneObject} has no {name} that {GetType().Name} could move.");

    public sealed override float Value
    {
        get => Property.Number;
        set => Property.Number = value;
    }
}
