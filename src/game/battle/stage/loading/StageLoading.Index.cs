/*
 * Fills the StageInformation index from the stage's data and has the generator make the roots and
 * colliders. SetupStageInformation comes first: it makes the stage root, the field roots below it,
 * the groups of start and shot points and the exits. SetAllStageColliders then walks the fields
 * made by it, adds their colliders and builds the exits anew. Roots and colliders pass through
 * Register, which keeps one record for each unique id and also files it by group id.
 */
namespace ONYR.Battle.Stage;

public sealed partial class StageLoading
{
    private List<BattleFieldData> Fields => StageInformation.stageData.battleFieldDataList;

    /// <summary>Makes the roots of the stage and its fields, all hidden, and fills the index.</summary>
    public void SetupStageInformation()
    {
        // The order matters: fields hang below the stage's controller, and exits look up their
        // target field in the start point groups, so both must be there first.
        SetStageBase();
        SetAllBattleFieldBase();
        SetPlayerSetPositionList();
        SetOccurSetPositionList();
        SetTransitionDataGroupList();
        SetStageSetting();
    }

    public void SetAllStageColliders()
    {
        foreach (var (index, field) in StageInformation.battleFieldDictionary)
            foreach (var collider in field.data.colliderDataList)
                Generate(Register(collider, index), field.controller.Parents);
        // Only now can the exits know their areas.
        SetTransitionDataGroupList();
    }

    /// <summary>The entry of the record's id: a new one, or the one that had the id first.</summary>
    private ObjectInformation Register(ObjectDataBase data, int battleFieldIndex)
    {
        // For a known id the data and field index passed in are dropped, and the record is not
        // filed in its group a second time.
        if (StageInformation.objectInformationDictionary.TryGetValue(data.uniqueId, out var info)) return info;
        info = StageInformation.objectInformationDictionary[data.uniqueId] = new ObjectInformation(data, battleFieldIndex);
        AddObjectInformationGroupDic(info);
        return info;
    }

    /// <summary>
    /// Appends without looking for repeats; Register calls it only for a new record.
    /// </summary>
    public void AddObjectInformationGroupDic(ObjectInformation info)
    {
        var groups = StageInformation.objectInformationGroupDictionary;
        groups.TryAdd(info.objectDataBase.groupId, []);
        groups[info.objectDataBase.groupId].Add(info);
    }

    private void SetStageBase() => Generator.GenerateStageBase(
        Register(StageInformation.stageData, StageDataDefine.NOT_BELONGS_TO_BATTLE_FIELD_INDEX), null,
        (_, controller) => StageInformation.stageController = controller);

    private void SetAllBattleFieldBase()
    {
        foreach (var field in Fields)
        {
            SetBattleFieldBase(field);
            // Needs the entry that SetBattleFieldBase adds, which it can do only when the stage
            // has its controller.
            StageInformation.battleFieldDictionary[field.index].controller.IsActive = false;
        }
    }

    private void SetBattleFieldBase(BattleFieldData field)
    {
        if (!StageInformation.stageController.Exists())
        {
            Debug.Log("ステージのベースが生成されていません");
            return;
        }
        // TryAdd keeps the first field under an index.
        Generator.AddBattleFieldBasesToStage(Register(field, field.index), StageInformation.stageController.SceneObject,
            (data, controller) => StageInformation.battleFieldDictionary.TryAdd(field.index, new BattleFieldInformation(data, controller)));
    }

    private void SetPlayerSetPositionList()
    {
        var groups = StageInformation.playerSetPositionDictionary;
        groups.Clear();
        // A field forms one group here, whose index and field are read from its first point, so
        // the list must not be empty. When two fields name the same group, the first stays.
        foreach (var points in Fields.Select(field => field.playerSetPositionDataList))
            groups.TryAdd(points[0].groupIndex, new PlayerSetPositionGroup(points[0].battleFieldIndex, [.. points]));
        foreach (var (index, group) in groups)
            foreach (var point in group.playerSetPositionData)
                Debug.Log($"groupIndex：{index}番の位置データを追加しました。位置情報：{point.position} 方向タイプ：{point.angleType}");
    }

    private void SetOccurSetPositionList()
    {
        var groups = StageInformation.occurSetPositionDictionary;
        groups.Clear();
        // Unlike start points, one field may hold several groups: points with group indices 1, 1
        // and 2 give group 1 with two points and group 2 with one. An empty list adds nothing, and
        // points[0] is then not touched.
        foreach (var points in Fields.Select(field => field.occurSetPositionDataList))
            foreach (var group in points.GroupBy(point => point.groupIndex))
                groups.TryAdd(group.Key, new OccurSetPositionGroup(points[0].battleFieldIndex, [.. group]));
        foreach (var (index, group) in groups)
            foreach (var point in group.occurSetPositionData)
                Debug.Log($"groupIndex：{index}番の位置データを追加しました。位置情報：{point.position}");
    }

    private void SetTransitionDataGroupList()
    {
        // Runs once before the colliders exist and again after, so the old exits are cleared
        // rather than doubled.
        StageInformation.transitionDataGroupList.Clear();
        StageInformation.transitionDataGroupList.AddRange(
            Fields.Select(field => CreateTransitionDataGroup(field.index, field.eventDataGroup.moveBattleFieldEventDataList)));
    }

    public TransitionDataGroup CreateTransitionDataGroup(int battleFieldIndex, List<MoveBattleFieldEventData> moves) =>
        new(battleFieldIndex, [.. moves.Select(move => CreateTransitionData(battleFieldIndex, move))]);

    public TransitionData CreateTransitionData(int battleFieldIndex, MoveBattleFieldEventData move)
    {
        // Before the colliders are registered this finds nothing: the exit is still made, with its
        // target but without an area, and the later pass replaces it. The target group must exist,
        // as GetBattleFieldIndex throws for an unknown one.
        var caller = StageInformation.objectInformationDictionary.GetValueOrDefault(move.uniqueIdOfCaller);
        if (caller is null) Debug.Log($"コライダが登録されていません．battleFieldIndex: {battleFieldIndex}, callerId: {move.uniqueIdOfCaller}");
        return new TransitionData
        {
            ColliderObject = caller?.sceneObject,
            BattleFieldIndex = move.battleFieldIndex,
            ToBattleFieldIndex = StageInformation.GetBattleFieldIndex(move.groupIndexOfTarget),
            ToPlayerSetPositionGroupIndex = move.groupIndexOfTarget,
        };
    }

    /// <summary>The nominal bounds are the same for every stage, and nobody reads them at present: fields have walls.</summary>
    private static void SetStageSetting()
    {
        (BattleData.fieldXMin, BattleData.fieldXMax) = (0, 40);
        (BattleData.fieldYMin, BattleData.fieldYMax) = (-100, 100);
        (BattleData.fieldZMin, BattleData.fieldZMax) = (-2, 0);
        // The line z = slope * y + intercept maps the y range onto the z range. Here slope is 2 /
        // 200 = 0.01 and intercept is 0 - 0.01 * 100 = -1, so y = -100 gives -2 and y = 100 gives
        // 0. The bounds must be set before this.
        BattleData.slope = (BattleData.fieldZMax - BattleData.fieldZMin) / (BattleData.fieldYMax - BattleData.fieldYMin);
        BattleData.intercept = BattleData.fieldZMax - BattleData.slope * BattleData.fieldYMax;
    }
}
