namespace ONYR.UI.Utility.Battle;

/// <summary>The lighter effects that stand in for those of other players when the battle's graphics are set to simple.</summary>
public sealed partial class BattleEffectCommonSetting : Asset
{
    [Authored] public List<OtherPlayerLightweightData> otherPlayerLightweightDataList { get; set; } = [];
}

public sealed class OtherPlayerLightweightData
{
    [Authored] public string effectName { get; set; } = "";
    [Authored] public string simpleEffectName { get; set; } = "";
}
