using ONYR.Battle.Stage;

namespace ONYR.UI.Utility.Battle;

/// <summary>An enemy in a fight.</summary>
public sealed class BattleEnemyController : BattleCharacterController
{
    /// <summary>What the stage says about it.</summary>
    public EnemyData? enemyData;
}
