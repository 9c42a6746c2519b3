using EnemyKey = ONYR.Network.Realtime.CreateEnemyRealtimeViewKey;

namespace ONYR.UI.Utility.Battle;

public partial class BattleCharacterGenerator
{
    public void Init() => StartRoutine(InitAsync());
}

public partial class BattleCharacterGenerator
{
    public static object?[] GetEnemyDataToRealtime(int enemyId, int enemyStatusId, int uniqueId) => [new RealtimeTable
    {
        [RealtimeViewKeyData.CREATE_CHARA_TYPE_KEY] = EnemyRecord,
        [Key(EnemyKey.ENEMY_ID)] = enemyId,
        [Key(EnemyKey.ENEMY_STATUS_ID)] = enemyStatusId,
        [Key(EnemyKey.UNIQUE_ID)] = uniqueId,
    }];
}
