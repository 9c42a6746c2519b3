namespace ONYR.UI.Utility.Battle;

/// <summary>The animations that every player character has, by its motion type.</summary>
public sealed class PlayerSkeletalCommonSetting : Asset
{
    [Authored] public List<MotionTypeSetting> motionTypeSettingList { get; set; } = [];

    /// <summary>The actions that a character may have an animation for. Nobody reads it at present.</summary>
    [Authored] public List<string> divisionNameList { get; set; } = [];

    [Authored] public List<CommonAnimationSetting> commonAnimationSettingList { get; set; } = [];

    public sealed class MotionTypeSetting
    {
        [Authored, MotionTypeId] public int motionTypeId { get; set; }
        [Authored] public string motionTypeName { get; set; } = "";
    }

    public sealed class CommonAnimationSetting
    {
        [Authored, MotionTypeId] public int motionTypeId { get; set; }
        [Authored] public List<CommonAnimationData> commonAnimationDataList { get; set; } = [];
    }

    /// <summary>What a character does, for those who edit the table, and the animation that shows it.</summary>
    public sealed class CommonAnimationData
    {
        [Authored] public string divisionName { get; set; } = "";
        [Authored] public string animName { get; set; } = "";
    }
}
