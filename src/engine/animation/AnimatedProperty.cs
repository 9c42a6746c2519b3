namespace ONYR.Engine;

/// <summary>
/// Something of a live object that clips and tweens move, as numbers: "position", "rotation", "scale" and "active" of the object,
/// "alpha" and any other authored property of its components ("fill", "Label.colour"), each also in part ("position.x", "colour.a").
/// </summary>
public sealed class AnimatedProperty
{
    private static readonly Dictionary<string, NumberAccess> ofObjects = new(StringComparer.OrdinalIgnoreCase)
    {
        ["position"] = OfObject(3, o => new(o.Transform.LocalPosition, 0), (o, v) => o.Transform.LocalPosition = v.AsVector3()),
        ["rotation"] = OfObject(3, o => new(o.Transform.LocalEuler, 0), (o, v) => o.Transform.LocalEuler = v.AsVector3()),
        ["scale"] = OfObject(3, o => new(o.Transform.LocalScale, 0), (o, v) => o.Transform.LocalScale = v.AsVector3()),
        ["active"] = OfObject(1, o => new(o.ActiveSelf ? 1 : 0, 0, 0, 0), (o, v) => o.SetActive(v.X > 0.5f)) with { IsSwitch = true },
    };

    private readonly EngineObject owner;
    private readonly NumberAccess access;
    private readonly int part;

    private AnimatedProperty(EngineObject owner, NumberAccess access, int part)
    {
        this.owner = owner;
        this.access = access;
        this.part = part;
    }

    /// <summary>The number of components: 1 for a float, up to 4 for a colour.</summary>
    public int Size => part < 0 ? access.Size : 1;

    /// <summary>True for a boolean property, which is never interpolated.</summary>
    public bool IsSwitch => access.IsSwitch;

    public bool Exists => owner.Exists();

    /// <summary>The current value. A single component such as "position.x" is in X.</summary>
    public Vector4 Value
    {
        get
        {
            var value = access.Get(owner);
            return part < 0 ? value : new(value[part], 0, 0, 0);
        }
        set
        {
            if (part >= 0)
            {
                var whole = access.Get(owner);
                whole[part] = value.X;
                value = whole;
            }
            access.Set(owner, value);
        }
    }

    /// <summary>Sets the first <paramref name="count"/> components and leaves the others unchanged.</summary>
    public void Set(Vector4 value, int count)
    {
        if (count < Size)
        {
            var whole = Value;
            for (var i = 0; i < count; i++) whole[i] = value[i];
            value = whole;
        }
        Value = value;
    }

    public float Number
    {
        get => Value.X;
        set => Value = new(value, 0, 0, 0);
    }

    /// <summary>Looks a property up by name; null when the object has no such property.</summary>
    public static AnimatedProperty? Find(SceneObject target, string name)
    {
        var words = name.Split('.');
        var part = words.Length > 1 && words[^1].Length == 1 ? PartOf(words[^1][0]) : -1;
        if (part >= 0) words = words[..^1];
        var found = words switch
        {
            [var own] when ofObjects.TryGetValue(own, out var access) => new(target, access, part),
            [var property] => OnComponents(target, null, property, part),
            [var component, var property] => OnComponents(target, component, property, part),
            _ => null,
        };
        return found ?? (name.Equals("alpha", StringComparison.OrdinalIgnoreCase) ? OnComponents(target, null, "colour", 3) : null);
    }

    private static AnimatedProperty? OnComponents(SceneObject target, string? component, string property, int part)
    {
        foreach (var candidate in target.Components)
            if ((component is null || Is(candidate.GetType(), component)) && NumberAccess.Find(candidate.GetType(), property) is { } access)
                return new(candidate, access, part);
        return null;
    }

    private static bool Is(Type? type, string name)
    {
        for (; type is not null; type = type.BaseType)
            if (type.Name.Equals(name, StringComparison.OrdinalIgnoreCase)) return true;
        return false;
    }

    private static int PartOf(char letter) => char.ToLowerInvariant(letter) switch
    {
        'x' or 'r' => 0,
        'y' or 'g' => 1,
        'z' or 'b' => 2,
        'w' or 'a' => 3,
        _ => -1,
    };

    private static NumberAccess OfObject(int size, Func<SceneObject, Vector4> get, Action<SceneObject, Vector4> set) =>
        new(size, o => get((SceneObject)o), (o, value) => set((SceneObject)o, value));
}
