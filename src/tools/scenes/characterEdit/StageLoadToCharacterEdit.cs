/*
 * Loads a stage's data by the id in the input and has the StageManager build it, with or without
 * colliders and gimmicks as the toggles say. CreateStageAsync leads: it copies the controls into
 * the fields, unloads the former stage, loads the data and any base it names, builds, and then
 * shows battle fields. Init copies the other way, from the fields to the controls. The position
 * and index queries read the StageManager's information rather than StageData, so they answer for
 * what was built.
 */
namespace ONYR.UI.Scenes.Tools.BattleCharacterEdit;

/// <summary>Builds a stage under the characters of the edit scene, without its enemies and events.</summary>
public sealed class StageLoadToCharacterEdit : Component
{
    public sealed class StageLoadUISetting
    {
        [Authored] public TextInput stageIdInput { get; set; } = null!;
        [Authored] public CheckBox enableLoadColliderToggle { get; set; } = null!;
        [Authored] public CheckBox enableLoadGimmickToggle { get; set; } = null!;
    }

    [Authored] public int StageId { get; private set; }
    [Authored] private bool enableLoadCollider { get; set; } = true;
    [Authored] private bool enableLoadGimmick { get; set; } = true;
    [Authored] private StageLoadUISetting stageLoadUISetting { get; set; } = null!;

    /// <summary>From the start of a creation until the stage is unloaded.</summary>
    public bool EnableLoadStage { get; set; }

    public ScriptableStageData? StageData { get; private set; }
    public ScriptableStageData? BaseStageData { get; private set; }

    private static StageManager Stage => StageManager.Instance;
    /// <summary>
    /// Read anew at each use, so it follows a rebuild. Without stage information it is an empty
    /// list, which spares the queries a null check.
    /// </summary>
    private static List<BattleFieldData> Fields => Stage.stageInformation?.stageData?.battleFieldDataList ?? [];

    public void Init()
    {
        var controls = stageLoadUISetting;
        controls.stageIdInput.Value = $"{StageId}";
        (controls.enableLoadColliderToggle.IsChecked, controls.enableLoadGimmickToggle.IsChecked) = (enableLoadCollider, enableLoadGimmick);
    }

    /// <summary>Holds the stage as if it had been loaded.</summary>
    public void Take(ScriptableStageData stage)
    {
        (StageId, StageData, BaseStageData) = (stage.id, stage, null);
        // The id has to reach the input as well, because CreateStageAsync reads it back from there
        // and would otherwise load a different stage.
        Init();
    }

    /// <summary>False when the id is no number.</summary>
    public bool ReflectStageLoadUISettingToLocal()
    {
        var controls = stageLoadUISetting;
        if (!controls.stageIdInput.TryRead(out int id)) return false;
        (StageId, enableLoadCollider, enableLoadGimmick) =
            (id, controls.enableLoadColliderToggle.IsChecked, controls.enableLoadGimmickToggle.IsChecked);
        return true;
    }

    public IEnumerator LoadStageDataAsync()
    {
        // Data already held for this id is used again together with its base, so building the same
        // stage twice, or one given to Take, loads nothing.
        if (StageData.Exists() && StageData.id == StageId) yield break;
        yield return ToolAssets.Load<ScriptableStageData>(ResourceSetting.Text.GetStageName(StageId), loaded => StageData = loaded);
        // Drops the base of the former stage, which would otherwise be built under a stage that
        // names none.
        BaseStageData = null;
        if (StageData.Exists() && StageData.baseDataName.Length > 0)
            yield return ToolAssets.Load<ScriptableStageData>(StageData.baseDataName, loaded => BaseStageData = loaded);
    }

    public IEnumerator CreateStageAsync()
    {
        // Comes before the unloading, so an unreadable id leaves the present stage standing.
        if (!ReflectStageLoadUISettingToLocal()) yield break;
        UnloadStage();
        yield return LoadStageDataAsync();
        if (!StageData.Exists()) yield break;
        EnableLoadStage = true;
        // Lists what the director leaves out, so a toggle that is off adds its type. With only the
        // gimmicks off, the list is ENEMY, EVENT and GIMMICK.
        List<StageObjectType> ignored = [StageObjectType.ENEMY, StageObjectType.EVENT];
        if (!enableLoadCollider) ignored.Add(StageObjectType.COLLIDER);
        if (!enableLoadGimmick) ignored.Add(StageObjectType.GIMMICK);
        // The director works on copies of its own.
        yield return BaseStageData.Exists()
            ? Stage.DebugLoadAllStage(BaseStageData, StageData, [.. ignored]).OrFail()
            : Stage.DebugLoadAllStage(StageData, null, [.. ignored]).OrFail();
        foreach (var placed in Stage.stageInformation.objectInformationDictionary.Values)
            if (placed.sceneObject.Exists() && placed.sceneObject.GetComponent<GimmickControllerBase>() is GimmickControllerBase gimmick)
                gimmick.DebugSetActive();
        // The director builds every field hidden. With a base all of its fields are shown, else the first until another is chosen.
        foreach (var field in BaseStageData.Exists() ? BaseStageData.battleFieldDataList : Fields.Take(1))
            Stage.DebugShowBattleField(field.index);
    }

    public void UnloadStage()
    {
        // Destroys just the built objects. StageData stays, so the same id can be built again
        // without loading.
        if (Stage.stageInformation?.stageController is not StageController built || !built.Exists()) return;
        built.SceneObject.Destroy();
        EnableLoadStage = false;
    }

    /// <summary>
    /// The first player position of the field with this index, which is the field's own number and
    /// not its place in the list. An unknown field, or one without positions, gives the default
    /// vector.
    /// </summary>
    public Vector3 GetPlayerPosition(int fieldIndex) =>
        FieldOf(fieldIndex)?.playerSetPositionDataList.FirstOrDefault()?.position ?? default;

    /// <summary>Nobody calls it at present.</summary>
    public Vector3 GetOccurPosition(int fieldIndex) => FieldOf(fieldIndex)?.occurSetPositionDataList.FirstOrDefault()?.position ?? default;

    public List<int> GetBattleFieldIndexList() => Fields.ConvertAll(each => each.index);

    private static BattleFieldData? FieldOf(int index) => Fields.Find(each => each.index == index);
}
