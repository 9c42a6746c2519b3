/*
 * Tries to load the assets that master tables name, and asks the server whether the relations
 * between the tables hold. The table checks turn rows into pairs of id and asset name for Check,
 * which loads them one by one in a routine; CheckRelation runs a request instead. Both kinds go
 * through Counted, which keeps IsChecking true, and append their failures to Problems. Nothing
 * here empties that list, so a caller who wants a fresh result clears it before starting.
 */
using ONYR.Data.WebAPI.Debug.Top;

namespace MasterCheck;

/// <summary>Loads the asset that each row of a master table names, and logs the ids that have theirs. It only reads.</summary>
public sealed class MasterCheckManager : Component
{
    private const string Rule = "============================================";

    /// <summary>
    /// A count and not a flag, because CheckAllInstantiate starts several routines and IsChecking
    /// must hold until the last has ended.
    /// </summary>
    private int running;

    /// <summary>The stage whose enemies are checked.</summary>
    [Authored] public int stageId { get; set; }

    /// <summary>Off takes the canned answer for the relations between tables.</summary>
    [Authored] public bool AsksServer { get; set; }

    public bool IsChecking => running > 0;

    /// <summary>The assets that did not load and the relations that don't hold, since it was last cleared.</summary>
    public List<string> Problems { get; } = [];

    [Callable]
    public void CheckUnit() => Check("使用可能ユニットクラスID",
        MasterData.Unit.Values.Select(row => (row.unit_id, ResourceSetting.Skeletal.PlayerModelDataName(row.unit_id))));

    /// <summary>
    /// The asset comes from the controller id but the skill id is reported, so skills that share a
    /// controller are each listed.
    /// </summary>
    [Callable]
    public void CheckSkill() => Check("使用可能武具ID",
        MasterData.Skill.Values.Select(row => (row.skill_id, ResourceSetting.Battle.PlayerSkillName(row.skill_controller_id))));

    /// <summary>
    /// Weapons may share a default attack; Distinct loads each pair of id and asset once.
    /// </summary>
    [Callable]
    public void CheckStandardAttack() => Check("使用可能デフォルト攻撃ID",
        MasterData.Weapon.Values.Select(row =>
            (row.default_attack_id, ResourceSetting.Battle.PlayerStandardAttackName(row.default_attack_id)))
            .Distinct());

    [Callable]
    public void CheckMystery() => Check("使用可能奥義ID",
        MasterData.Mysteries.Values.Select(row => (row.mysteries_id, ResourceSetting.Battle.PlayerMysteryAttackName(row.mysteries_id))));

    [Callable]
    public void CheckEnemy()
    {
        if (stageId == 0)
        {
            Debug.LogError("MasterCheckManagerのstageIdが未設定です.");
            return;
        }
        // The stage's table has to be set up before EnemyStatus is read.
        ServerContext.Instance.SetupEnemyStatusDatabase(ResourceSetting.Text.FormatedStageId(stageId));
        if (MasterData.EnemyStatus is not { } enemies) Problems.Add($"ステージ {stageId} の敵のテーブルがありません。");
        else Check("使用可能敵ID",
            enemies.Values.Select(row => (row.enemy_id, ResourceSetting.Battle.EnemyControllerName(row.enemy_id))));
    }

    /// <summary>
    /// Starts the asset checks without waiting for them, so their lines may mix in Problems.
    /// Relations are not among them.
    /// </summary>
    [Callable]
    public void CheckAllInstantiate()
    {
        CheckUnit();
        CheckSkill();
        CheckStandardAttack();
        CheckMystery();
        CheckEnemy();
    }

    [Callable]
    public void CheckRelation()
    {
        global::DebugHelper.LogColor("接続サーバ: " + ServerContext.ApiServerUrl, global::DebugHelper.DebugColor.YELLOW);
        StartRoutine(Counted(ExecuteCheckRelation()));
    }

    /// <summary>
    /// Run directly, this does not raise the count; CheckRelation wraps it for that.
    /// </summary>
    public IEnumerator ExecuteCheckRelation()
    {
        // Stays in place if no answer comes, so silence is reported as a problem. An answer
        // without a result becomes an empty list and passes.
        string[] found = ["サーバーが応答しませんでした。"];
        yield return TopApiClient.CheckMasterData(answer => found = answer.result ?? [], isMock: !AsksServer);
        if (found is []) Debug.Log("リレーションチェックが正常に終了しました.");
        foreach (var line in found) Debug.LogError(line);
        Problems.AddRange(found);
    }

    private void Check(string header, IEnumerable<(int Id, string Asset)> rows)
    {
        // The rows are copied to an array before the routine starts, so a table that changes
        // during the loading does not disturb it.
        StartRoutine(Counted(LoadAll([.. rows])));

        IEnumerator LoadAll((int Id, string Asset)[] all)
        {
            var enabled = new List<int>();
            foreach (var (id, asset) in all)
                yield return ToolAssets.Load<EngineObject>(asset, loaded =>
                {
                    // With ids 1, 2 and 3 of which 2 does not load, the log gets "1,3" and
                    // Problems gets 2 with its asset name.
                    if (loaded.Exists()) enabled.Add(id);
                    else Problems.Add($"{id}: {asset}");
                });
            Debug.Log(header + Rule);
            Debug.Log(string.Join(",", enabled));
        }
    }

    private IEnumerator Counted(IEnumerator check)
    {
        running++;
        // The finally also lowers the count when the routine is disposed before its end.
        try { yield return check; }
        finally { running--; }
    }
}
