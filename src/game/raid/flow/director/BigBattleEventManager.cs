namespace ONYR.UI.Scenes.BigBattle;

/// <summary>Runs the events of a raid's stage.</summary>
public sealed class BigBattleEventManager : EventManagerBase<BigBattleEventManager>
{
    public override IBattleManager BattleManager => BigBattleManager.Instance;
}
