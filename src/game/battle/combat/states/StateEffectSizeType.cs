namespace ONYR.Battle.Combat;

/// <summary>Marks a number that is a size class of the effects that show status effects.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class StateEffectSizeType : Attribute;
