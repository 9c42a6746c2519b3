namespace ONYR.UI.Utility.Battle;

/// <summary>The lighter effects that stand in for those of other players when the battle's graphics are set to simple.</summary>
public sealed class BattleEffectCommonSetting : Asset
{
    [Authored] public List<OtherPlayerLightweightData> otherPlayerLightweightDataList { get; set; } = [];

    /// <summary>The names of the size classes of status effects.</summary>
    [Authored] public List<string> stateEffectSizeTypeList { get; set; } = [];
}

public sealed class OtherPlayerLightweightData
{
    [Authored] public string effectName { get; set; } = "";
    [Authored] public string simpleEffectName { get; set; } = "";
}
