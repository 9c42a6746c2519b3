/*
 * Hooks the death of each player present when SetupEndEvent is raised; the first to fall unhooks
 * them all before the loss is reported, so a second death doesn't report it again.
 */
namespace ONYR.Battle.Events;

/// <summary>Lost as soon as one of the party has fallen.</summary>
public sealed class AnyoneDestructionCondition : BattleEndConditionBase
{
    private BattleCharacterController[] watched = [];

    public AnyoneDestructionCondition(WinOrLoseConditionData data) : base(data) => BigBattleManager.Instance.SetupEndEvent += Watch;

    private void Watch()
    {
        // A repeated setup would otherwise hook the same player twice.
        Release();
        watched = [.. StageManager.Instance.ExistPlayerList];
        foreach (var player in watched) player.DeadEndEvent += OnDeadEnd;
    }

    private void Release()
    {
        foreach (var player in watched) player.DeadEndEvent -= OnDeadEnd;
    }

    private void OnDeadEnd(BattleCharacterController fallen)
    {
        Release();
        HaveLost(BattleFinishType.ANYONE_DESTRUCTION);
    }
}
