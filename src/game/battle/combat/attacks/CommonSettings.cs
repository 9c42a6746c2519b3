namespace ONYR.UI.Utility.Battle;

/// <summary>The effects with which skills start, by id; the first is never used.</summary>
public sealed class SkillCommonSetting : Asset
{
    [Authored] public List<string> commonEffectNameList { get; set; } = [];
}

/// <summary>The effects that start and accompany special moves, by id; the first of each list is never used.</summary>
public sealed class MysteryCommonSetting : Asset
{
    [Authored] public List<string> startEffectNameList { get; set; } = [];
    [Authored] public List<string> loopEffectNameList { get; set; } = [];
}

/// <summary>Marks a number that is a place among the common effects of skills.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class SkillCommonEffectId : Attribute;

/// <summary>Marks a number that is a place among the start effects of special moves.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class MysteryStartEffectId : Attribute;

/// <summary>Marks a number that is a place among the loop effects of special moves.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class MysteryLoopEffectId : Attribute;
