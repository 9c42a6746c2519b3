namespace ONYR.UI.Scenes.Matching;

/// <summary>
/// A room that doesn't fill becomes less choosy: twice, one more place opens for each role that its host has left open. That goes on
/// while the stage's details cover the waiting room.
/// </summary>
public sealed class RecruitRoleExtentionManager : ComponentBase
{
    public enum Status { NONE = 0, EXECUTING = 1, FINISHED = 2 }

    public const int EXTENTION_MAX = 2;

    /// <summary>In seconds.</summary>
    public const float EXTENTION_INTERVAL = 10;

    private Action? onUpdateExtentions;
    private Routine? processRoutine;

    /// <summary>Nobody reads it at present.</summary>
    public Status State { get; private set; }

    /// <summary>The places that have been added so far.</summary>
    public RoleCount RoleExtentionData { get; private set; }

    public void Initialize(Action? onUpdate) => (State, RoleExtentionData, onUpdateExtentions) = (Status.NONE, default, onUpdate);

    public void StartProcess(RoomMatchingCondition? matchingCondition)
    {
        processRoutine?.Stop();
        (State, RoleExtentionData) = (Status.EXECUTING, default);
        Debug.Log("[RecruitRoleExtentionManager]開始");
        processRoutine = BigBattleRoomUI.Instance.StartRoutine(Widen(matchingCondition ?? new()));
    }

    private IEnumerator Widen(RoomMatchingCondition condition)
    {
        for (var count = 1; count <= EXTENTION_MAX; count++)
        {
            yield return Wait.Seconds(EXTENTION_INTERVAL);
            RoleExtentionData += new RoleCount(condition.attacker < 0 ? 1 : 0, condition.tanker < 0 ? 1 : 0, condition.healer < 0 ? 1 : 0);
            onUpdateExtentions?.Invoke();
            Debug.Log("[RecruitRoleExtentionManager]募集条件を拡張:" + count);
        }
        State = Status.FINISHED;
        Debug.Log("[RecruitRoleExtentionManager]終了");
    }
}
