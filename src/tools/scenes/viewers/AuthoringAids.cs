namespace ONYR.Tools;

/// <summary>Marks a place in a scene that has a note.</summary>
public sealed class Memo : Component;

/// <summary>Tells an editor between which values a pair of numbers lies.</summary>
[AttributeUsage(AttributeTargets.Property | AttributeTargets.Field)]
public sealed class MinMaxRangeAttribute(float minLimit, float maxLimit) : Attribute
{
    public readonly float minLimit = minLimit, maxLimit = maxLimit;
}

/// <summary>Tells an editor to show a value without letting anybody change it.</summary>
[AttributeUsage(AttributeTargets.Property | AttributeTargets.Field)]
public sealed class ReadOnlyAttribute : Attribute;
