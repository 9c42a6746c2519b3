namespace ONYR.Battle.Stage;

/// <summary>The flow of a battle, as its stage and the stage's events know it.</summary>
public interface IBattleManager
{
    event Action? SetupEndEvent;
    event Action? BattleStartEvent;
    event Action? BattleWinEvent;

    Task ChangeBattleField(int nextPlayerSetPositionGroupIndex);
}
