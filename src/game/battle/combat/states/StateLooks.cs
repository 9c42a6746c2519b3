namespace ONYR.Battle.Combat;

/// <summary>How often a status effect acts while it lasts.</summary>
public sealed class CharaStateCommonData
{
    [Authored] public StateConsts.CharacterState state { get; set; }
    [Authored] public float intervalTime { get; set; }
}

/// <summary>The tint and the effects of a status effect.</summary>
public sealed class CharaStateEffectData
{
    [Authored] public StateConsts.CharacterState state { get; set; }

    /// <summary>White for no tint.</summary>
    [Authored] public Colour color { get; set; } = Colour.White;
    [Authored] public List<CharaStateEffectNameSetting> effectNameSettingList { get; set; } = [];
    [Authored] public float loopEffectFadeTime { get; set; }
}

/// <summary>The effects for characters of one size: at the start, throughout, each time it acts, and at the end.</summary>
public sealed class CharaStateEffectNameSetting
{
    [Authored, StateEffectSizeType] public int effectSizeType { get; set; }
    [Authored] public string startEffectName { get; set; } = "";
    [Authored] public string loopEffectName { get; set; } = "";
    [Authored] public string cycleEffectName { get; set; } = "";
    [Authored] public string endEffectName { get; set; } = "";
}

/// <summary>How a character moves while a status effect holds it. Frame times are seconds within a movement; 0 sets no limit.</summary>
public sealed class CharaStateAnimData
{
    [Authored] public StateConsts.CharacterState state { get; set; }
    [Authored] public StateAnimSetting startStateAnimSetting { get; set; } = new();
    [Authored] public StateAnimSetting loopStateAnimSetting { get; set; } = new();
    [Authored] public StateAnimSetting endStateAnimSetting { get; set; } = new();
    [Authored] public float startAnimPlayTime { get; set; }
    [Authored] public float startAnimStartFrameTime { get; set; }
    [Authored] public float startAnimEndFrameTime { get; set; }

    /// <summary>When it equals the end's, the pose of that moment is held.</summary>
    [Authored] public float loopAnimStartFrameTime { get; set; }
    [Authored] public float loopAnimEndFrameTime { get; set; }
    [Authored] public float endAnimPlayTime { get; set; }
    [Authored] public float endAnimStartFrameTime { get; set; }
    [Authored] public float endAnimEndFrameTime { get; set; }
}

/// <summary>One movement, by its name for each sort of body.</summary>
public sealed class StateAnimSetting
{
    [Authored] public List<PlayerStateAnimSetting> playerStateAnimSettingList { get; set; } = [];
    [Authored] public string enemyStateAnimName { get; set; } = "";

    /// <summary>The animation of enemies that bosses turn into.</summary>
    [Authored] public string enemySingularStateAnimName { get; set; } = "";
}

public sealed class PlayerStateAnimSetting
{
    [Authored] public int motionTypeId { get; set; }
    [Authored] public string animName { get; set; } = "";
}
