/*
 * Prepares the making of enemies: EnemyResourceLoad fetches controller, AI, body and effects one
 * after the other, and GetEnemyDataToRealtime packs an enemy's ids into a one-entry array that
 * holds their table.
 */
using EnemyKey = ONYR.Network.Realtime.CreateEnemyRealtimeViewKey;

namespace ONYR.UI.Utility.Battle;

public partial class BattleCharacterGenerator
{
    public void Init() => StartRoutine(InitAsync());

    /// <summary>Loads ahead without making anybody. With isEffectCacheOnly no template stays in the pool.</summary>
    public static IEnumerator EnemyResourceLoad(int enemyId, bool isEffectCacheOnly, int customAIId)
    {
        var (effects, shots, template) = (new List<string>(), new List<string>(), (BattleEnemyController?)null);
        yield return EnemyControllerResourceLoad(enemyId, !isEffectCacheOnly, loaded => template = loaded, effects, shots);
        if (!isEffectCacheOnly) yield return EnemyAIResourceLoad(template, customAIId);
        yield return Bodies.EnemyResourceLoad(enemyId, !isEffectCacheOnly, null, effects);
        // Has to come last: the controller load gets both lists and the body load gets effects
        // again, so waiting earlier could miss names that they still add.
        yield return WaitResourceCacheEffectAndOccurObject(effects, shots);
    }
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
