/*
 * Waits for the stage's change of field, on which the inherited CallChangeField looks up the shown
 * field's wave-start record and hands it to ExecuteEvent. A field without such a record changes
 * nobody's hit points.
 */
namespace ONYR.Battle.Events;

/// <summary>Revives and heals the whole party as it enters a field.</summary>
public sealed class FriendsAllRecoveryEventProcessor : WaveStartEventProcessor<FriendsAllRecoveryEventData>
{
    public override void Init(EventManagerBase eventManager)
    {
        base.Init(eventManager);
        Stage.ChangeBattleField += () =>
        {
            // Or cutting one's own line would heal.
            if (!eventManager.BattleManager.IsReturning) CallChangeField();
        };
    }

    public override void ProcessDirectly(BattleEventData battleEventData, EventTable? table) => ExecuteEvent(battleEventData, table);

    public override void ExecuteEvent(BattleEventData battleEventData, EventTable? table)
    {
        battleEventData.isOccured = true;
        // The loop runs over a copy, so a revival that alters the stage's list can't break it.
        foreach (var player in Stage.ExistPlayerList.ToArray())
        {
            // A revived player gets no extra healing here; only the living receive their maximum
            // as recovery.
            if (player.IsDead) player.Revival(isSynchro: false, null, RevivalType.AUTO);
            else player.RecoveryHp(player.Parameter.MaxHp);
        }
        OnEventOccured(battleEventData, table);
    }

    protected override bool IsAtWaveStart(FriendsAllRecoveryEventData record) =>
        record.recoveryTimingValue == (int)FriendsAllRecoveryEventDefine.FriendsAllRecoveryTimingType.WAVE_START;
}
