namespace ONYR.Tools;

// For whoever writes scenes and tools. None of those here uses them at present.

/// <summary>Marks a place in a scene.</summary>
public sealed class Memo : Component;

/// <summary>Says between which values a pair of numbers lies. This program has no editor that asks.</summary>
[AttributeUsage(AttributeTargets.Property | AttributeTargets.Field)]
public sealed class MinMaxRangeAttribute(float minLimit, float maxLimit) : Attribute
{
    public readonly float minLimit = minLimit, maxLimit = maxLimit;
}

/// <summary>Says that a value may be seen, but not changed. This program has no editor that asks.</summary>
[AttributeUsage(AttributeTargets.Property | AttributeTargets.Field)]
public sealed class ReadOnlyAttribute : Attribute;
