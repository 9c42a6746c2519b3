namespace ONYR.UI.Scenes.BigBattleResult;

/// <summary>Which raid's result is shown.</summary>
public sealed class BigBattleResultSceneParameter : SceneParameterBase
{
    /// <summary>0 for a raid without a room.</summary>
    public int bigBattleRoomId { get; set; }
    public int roomIncrementCount { get; set; }
    public bool isLose { get; set; }
}
