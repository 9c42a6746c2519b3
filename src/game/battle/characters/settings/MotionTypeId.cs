namespace ONYR.UI.Utility.Battle;

/// <summary>Marks a number as the id of a motion type, so that an editor can offer their names.</summary>
[AttributeUsage(AttributeTargets.Property | AttributeTargets.Field)]
public sealed class MotionTypeId : Attribute;
