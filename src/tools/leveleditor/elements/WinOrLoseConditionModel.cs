/*
 * Ties a stage's win and lose conditions to the models they name. After loading, FindObject turns
 * the record's three id arrays into model references that can be edited. On saving,
 * UpdateDependentData turns the references back into ids and hands the record to the StageModel on
 * the same scene object.
 */
namespace ONYR.Tool.LevelEditor;

/// <summary>How the stage beside it is won and lost, and the elements that decide it.</summary>
public sealed class WinOrLoseConditionModel : LevelComponentModelBase
{
    public WinOrLoseConditionData? data = new();

    [Inspected(nameof(WinOrLoseConditionData.targetEnemyUniqueIds))] public BattleFieldElementModelBase?[] targetEnemyModels = [];
    [Inspected(nameof(WinOrLoseConditionData.targetObjectUniqueIds))] public BattleFieldElementModelBase?[] targetObjectModels = [];
    [Inspected(nameof(WinOrLoseConditionData.targetAreaUniqueIds))] public BattleFieldElementModelBase?[] targetAreaModels = [];

    public override ILevelDataBase? baseData { get => data; set => data = value as WinOrLoseConditionData; }

    public override void FindObject(ObjectModelBase[]? objects)
    {
        if (objects is null || data is null) return;
        targetEnemyModels = Targets(data.targetEnemyUniqueIds);
        targetObjectModels = Targets(data.targetObjectUniqueIds);
        targetAreaModels = Targets(data.targetAreaUniqueIds);

        BattleFieldElementModelBase?[] Targets(int[] ids)
        {
            // An id must belong to exactly one model: none or two are both logged, and the lookup
            // still goes on.
            foreach (var id in ids.Where(id => objects.Count(model => model.UniqueId == id) != 1))
                PassLog.Error($"勝利・敗北条件の対象（ID {id}）が一つに決まりません．", this);
            return objects.Named<BattleFieldElementModelBase>(ids);
        }
    }

    public override void UpdateDependentData()
    {
        var owner = GetComponent<ObjectModelBase>();
        if (!owner.Exists() || data is null) return;
        // On any other kind of model the record is neither updated nor handed over.
        if (owner is not StageModel stage)
        {
            PassLog.Info("勝利・敗北条件コンポーネントはステージモデルコンポーネントが付与されているオブジェクトに付与してください．", this);
            return;
        }
        data.targetEnemyUniqueIds = LevelEditorUtility.GetUniqueId(targetEnemyModels);
        data.targetObjectUniqueIds = LevelEditorUtility.GetUniqueId(targetObjectModels);
        data.targetAreaUniqueIds = LevelEditorUtility.GetUniqueId(targetAreaModels);
        // This only logs; the stage below still gets the record with its empty target list.
        if (data is { winCondition: WinConditionType.DEFEAT_SPECIFIC_ENEMIES, targetEnemyUniqueIds: [] })
            PassLog.Error("勝利条件：特定の敵がセットされていません．", this);
        // The stage gets this same record object, not a copy, so later changes to data reach it
        // too.
        stage.data.winOrLoseConditionData = data;
    }
}
