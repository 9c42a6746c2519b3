/*
 * Builds a board for an id from the template that suits its owner, and keeps it in controllerStock
 * until it is removed or replaced. The set-up methods for players, enemies and gimmicks go through
 * Create and then call the board's own Setup, which hooks it to the owner's events and head.
 * SetupAsync prepares the loader for the target icon's impact effect; until it has run, asking for
 * that effect does nothing.
 */
namespace ONYR.UI.Utility.Battle;

/// <summary>Makes and keeps the info boards that float over characters and gimmicks.</summary>
public sealed partial class ObjectInfoBoardManager : SingletonComponentBase<ObjectInfoBoardManager>
{
    private readonly Dictionary<int, ObjectInfoBoardController> controllerStock = [];
    private EnemyTargetIconEffectLoder? enemyTargetIconEffectLoder;

    [Authored] private SceneObject Root { get; set; } = null!;
    [Authored] private SceneObject PlayerHpBarTemplate { get; set; } = null!;
    [Authored] private SceneObject EnemyHpBarTemplate { get; set; } = null!;
    [Authored] private SceneObject EnemyMidBossHpBarTemplate { get; set; } = null!;
    [Authored] private SceneObject EnemyBossHpBarTemplate { get; set; } = null!;
    [Authored] private SceneObject GimmickHpBarTemplate { get; set; } = null!;

    public IEnumerator SetupAsync()
    {
        // Takes a loader that is already on the object, so a second set-up doesn't add another.
        enemyTargetIconEffectLoder = GetComponent<EnemyTargetIconEffectLoder>();
        if (!enemyTargetIconEffectLoder.Exists()) enemyTargetIconEffectLoder = AddComponent<EnemyTargetIconEffectLoder>();
        yield return enemyTargetIconEffectLoder.LoadEffectResource();
    }

    public ObjectInfoBoardController PlayerCharaListSetup(int id, BattleCharacterController playerChara)
    {
        var board = Create(id, PlayerHpBarTemplate, playerChara.Name);
        board.Setup(playerChara, playerChara.HeadTransform);
        return board;
    }

    public ObjectInfoBoardController? EnemyListSetup(int id, BattleCharacterController enemy)
    {
        // Only enemies get a board here; for another character the caller must be ready for null.
        if (enemy is not BattleEnemyController owner)
        {
            Debug.LogWarning("BattleEnemyControllerが取得できませんでした。");
            return null;
        }
        var template = owner.enemyData.enemyClass switch
        {
            EnemyClass.MID_BOSS => EnemyMidBossHpBarTemplate,
            EnemyClass.BOSS => EnemyBossHpBarTemplate,
            _ => EnemyHpBarTemplate,
        };
        var board = Create(id, template, owner.Name);
        board.SetAttributeIcon(owner);
        // The label's text comes from the master data, while owner.Name above only names the board
        // object.
        board.SetNameLabel(GetCharacterName(owner));
        // Setup may switch the board off when the enemy's display type has no overhead gauge. The
        // board still stays in the stock and is returned.
        board.Setup(owner, owner.HeadTransform);
        owner.TransformationInstanceID = id;
        return board;
    }

    /// <summary>
    /// The id must be the gimmick's InstanceId, because the board uses that to remove itself when
    /// the gimmick is destroyed.
    /// </summary>
    public ObjectInfoBoardController GimmickListSetup(int id, GimmickControllerBase gimmick)
    {
        var board = Create(id, GimmickHpBarTemplate, GimmickHpBarTemplate.Name);
        board.Setup(gimmick, gimmick.HeadTransform);
        return board;
    }

    /// <summary>A second board for an id takes the first one's place.</summary>
    private ObjectInfoBoardController Create(int id, SceneObject template, string name)
    {
        // Without this, the old board would stay in the scene with no key left to remove it by.
        RemoveInfoBoard(id);
        var board = controllerStock[id] = Instantiate<ObjectInfoBoardController>(template, Root);
        board.Name = name;
        return board;
    }

    public ObjectInfoBoardController? GetController(int id) => controllerStock.GetValueOrDefault(id);

    public void RemoveInfoBoard(int uniqueId)
    {
        // An id without a board is ignored.
        if (controllerStock.Remove(uniqueId, out var board)) board.SceneObject.Destroy();
    }

    /// <summary>Hides all boards for the rest of the raid.</summary>
    public IEnumerator DeleteAllHpGauge()
    {
        // Boards are made under Root, so this hides them together; they stay in the stock and can
        // still be looked up.
        Root.SetActive(false);
        yield return null;
    }

    public void ResetPlayerTargetIcon()
    {
        // Only puts the icons out; an enemy's next watcher update can light its icon again.
        foreach (var board in controllerStock.Values) board.PlayerTargetIcon.SetShown(false);
    }

    public void PlayEnemyTargetIconImpactEffect(Transform root, Vector3 position)
    {
        if (enemyTargetIconEffectLoder.Exists()) StartRoutine(enemyTargetIconEffectLoder.PlayImpactEffectAsync(root, position));
    }

    public string GetCharacterName(BattleEnemyController enemy)
    {
        // The resource name has to be a number, the status id: its row gives the enemy_id, and
        // that row the name. Text that is no number logs an error and gives an empty name.
        if (int.TryParse(enemy.enemyData.resourceName, out var statusId))
            return MasterData.Enemy[MasterData.EnemyStatus![statusId].enemy_id].name;
        Debug.LogError("エネミーIDが正常に取得できませんでした。");
        return "";
    }

    /// <summary>
    /// A player without a realtime view, or an owner id without a name, gives an empty string, so
    /// callers needn't check for null.
    /// </summary>
    public static string PlayerControllerToPlayerName(BattlePlayerController player) =>
        player.RealtimeView.Exists() ? PlayerPropertiesData.IdToPlayerName(player.RealtimeView.OwnerId) ?? "" : "";
}
