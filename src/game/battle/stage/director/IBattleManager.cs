namespace ONYR.Battle.Stage;

/// <summary>The flow of a battle, as its stage and the stage's events know it.</summary>
public interface IBattleManager
{
    event Action? SetupEndEvent;
    event Action? BattleStartEvent;
    event Action? BattleWinEvent;

    /// <summary>The party is on the field already, and only a member who was away is taken there.</summary>
    bool IsReturning { get; }

    Task ChangeBattleField(int nextPlayerSetPositionGroupIndex);
}
