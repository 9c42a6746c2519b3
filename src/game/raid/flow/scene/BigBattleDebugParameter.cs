namespace ONYR.UI.Scenes.BigBattle;

/// <summary>Names the stage of a raid scene that is entered without choosing one.</summary>
public sealed class BigBattleDebugParameter : SingletonComponentBase<BigBattleDebugParameter>
{
    [Authored] public string battleStageDataABName { get; set; } = "";
}
