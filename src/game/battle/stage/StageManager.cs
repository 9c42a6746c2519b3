namespace ONYR.Battle.Stage;

/// <summary>Directs the stage of a raid.</summary>
public sealed class StageManager : SingletonComponentBase<StageManager>
{
    /// <summary>The battle field that is shown and fought.</summary>
    public int currentBattleFieldIndex;
}
