namespace ONYR.Tool.LevelEditor;

/// <summary>The model of a whole stage. It gathers the fields' and its own events' records, and makes the asset.</summary>
public sealed class StageModel : ObjectModelBase
{
    public StageData data = new();
    public readonly ObjectModelRoot root = new();

    public override ObjectDataBase ObjectDataBase { get => data; set => data = (StageData)value; }

    /// <summary>A base stage was merged into it. Only tests ask at present.</summary>
    public bool IsLoadedBaseData => root.CurrentType is ObjectModelRoot.RootType.OVERRIDE_BRANCH or ObjectModelRoot.RootType.BASE_BRANCH;

    public List<BattleFieldModel> Fields => GetComponentsInChildren<BattleFieldModel>();

    public override void SetData(ObjectDataBase record)
    {
        base.SetData(record);
        SetStageName();
        Guard(() => GetComponent<WinOrLoseConditionModel>()!.baseData = data.winOrLoseConditionData,
            "勝利・敗北条件コンポーネントがオブジェクトに付与されているか確かめてください．");
    }

    public void SetStageName() => Name = ResourceSetting.Text.GetStageName(data.id);

    public override void UpdateData()
    {
        base.UpdateData();
        SetStageName();
        UpdateStageData();
    }

    public void UpdateStageData()
    {
        CheckRoot();
        UpdateEventGroupData();
        data.battleFieldDataList.Clear();
        data.battleFieldDataList.AddRange(Fields.Select(field => field.data).OrderBy(record => record.index));
    }

    public void UpdateEventGroupData()
    {
        StageDataUtility.ClearEventDataGroup(data.eventDataGroup);
        foreach (var model in GetRoot(StageObjectType.EVENT)!.GetComponentsInChildren<EventModelBase>())
        {
            var record = model.GetEventData()!;
            var label = (LevelEditorDefine.EVENT_SELECTION)record.stageEventType;
            if (StageDataUtility.IsContainedInArray(record.stageEventType, EventDataDefine.EVENTS_BELONGING_TO_BATTLEFIELD))
                PassLog.Error($"イベント「{label}」はステージではなくバトルフィールドに設定してください", model);
            StageDataUtility.AddEventDataToGroup(record, data.eventDataGroup);
        }
    }

    public void CheckRoot()
    {
        if (!root.EventR.Exists()) root.InitWithCurrentType(Transform);
    }

    /// <summary>A stage has only the container of events.</summary>
    public SceneObject? GetRoot(StageObjectType kind)
    {
        CheckRoot();
        if (kind == StageObjectType.EVENT) return root.EventR;
        PassLog.Info("ステージは対象のルートを所持していません：" + kind, this);
        return null;
    }

    /// <summary>
    /// All that the save writes. A field without a counterpart in the base has no branches, so each goes by its own layout.
    /// </summary>
    public ObjectModelBase[] CollectObjectModels()
    {
        CheckRoot();
        return
        [
            .. root.CollectComponents<ObjectModelBase>(root.CurrentType), this,
            .. Fields.SelectMany(field => field.CollectObjectModels(field.root.CurrentType)),
        ];
    }

    /// <summary>Takes the base's models over into the base branches. What is left of the base is destroyed.</summary>
    public void AddBaseStageModel(StageModel baseStage)
    {
        baseStage.CheckRoot();
        root.InitWithOverrideSystem(Transform);
        root.TransferObjectWithOverride<ObjectModelBase>(StageObjectType.EVENT, baseStage.root);
        foreach (var field in Fields)
            if (baseStage.Fields.SingleOrDefault(other => other.data.index == field.data.index) is BattleFieldModel baseField)
                field.AddBaseBattleFieldModel(baseField);
        baseStage.SceneObject.DestroyNow();
    }

    /// <summary>The asset shares its lists and records with the models.</summary>
    public ScriptableStageData ConvertToStageAsset() => new()
    {
        id = data.id,
        stageType = data.stageType,
        firstSetPositionGroup = data.firstSetPositionGroup,
        baseDataName = data.baseDataName,
        introDataName = data.introDataName,
        winOrLoseConditionData = data.winOrLoseConditionData,
        battleFieldDataList = data.battleFieldDataList,
        eventDataGroup = data.eventDataGroup,
        uniqueId = data.uniqueId,
        position = data.position,
        rotation = data.rotation,
        scale = data.scale,
    };
}
