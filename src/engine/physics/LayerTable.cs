using System.Reflection;

namespace ONYR.Engine;

/// <summary>
/// On a named layer: its shapes meet those of the listed layers and no others. Layers without the mark meet all that let them.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class MeetsOnlyAttribute(params object[] layers) : Attribute
{
    public Layers Layers { get; } = layers.Aggregate(0, (bits, layer) => bits | 1 << Convert.ToInt32(layer));
}

/// <summary>Which layers meet: their solid shapes block each other, and their triggers report contacts.</summary>
public sealed class LayerTable
{
    private readonly int[] met = [.. Enumerable.Repeat(-1, 32)];

    public LayerTable()
    {
        foreach (var field in TypeNames.Marked<LayerNamesAttribute>().SelectMany(names => names.GetFields()))
        {
            if (field.GetCustomAttribute<MeetsOnlyAttribute>() is not { } only) continue;
            var layer = Convert.ToInt32(field.GetValue(null));
            for (var other = 0; other < met.Length; other++)
                if (!only.Layers.Contains(other)) Part(layer, other);
        }
    }

    public Layers MetBy(int layer) => met[layer];

    /// <summary>From now on the two layers pass through each other unnoticed.</summary>
    public void Part(int one, int other)
    {
        met[one] &= ~(1 << other);
        met[other] &= ~(1 << one);
    }
}
