namespace ONYR.Battle.Stage;

/// <summary>How a sheet spells records, for the reader and the writer alike. Every value may also stand under its own name.</summary>
public static class Spelling
{
    public const string UniqueId = nameof(ObjectDataBase.uniqueId), GroupId = nameof(ObjectDataBase.groupId);
    public const string Position = nameof(ObjectDataBase.position), Caller = nameof(AppearEventData.uniqueIdOfCaller);

    /// <summary>Fields lie this far apart, so that nothing left on one touches the next.</summary>
    private const float FieldDistance = 80;

    /// <summary>Events that nobody has numbered count from here, far from those that attacks call.</summary>
    public const int FreeEventIds = 10000;

    public enum Reference { None, Object, Group }

    /// <summary>A list of sets in a field. Without a record class, the kind is named in each set.</summary>
    public sealed record Section(string Name, Func<BattleFieldElementDataBase>? Make = null);

    public static readonly Section Terrain = new("terrain", () => new TerrainObjectData());
    public static readonly Section Objects = new("objects", () => new BattleFieldObjectData());
    public static readonly Section Starts = new("starts", () => new PlayerSetPositionData { angleType = PlayerStartAngleType.BACK_RIGHT });
    public static readonly Section Walls = new("walls", () => Box(isTrigger: false, LayerValue.Wall));
    public static readonly Section Areas = new("areas", () => Box(isTrigger: true, 0));
    public static readonly Section Spots = new("spots", () => new OccurSetPositionData());
    public static readonly Section Enemies = new("enemies", () => new EnemyData());
    public static readonly Section Gimmicks = new("gimmicks"), Events = new("events");

    /// <summary>In the order in which their records are numbered.</summary>
    public static IEnumerable<Section> Sections => [Terrain, Objects, Starts, Walls, Areas, Spots, Enemies, Gimmicks, Events];

    private static ColliderData Box(bool isTrigger, int layer) =>
        new() { center = new(0, 2, 0), size = new(1, 4, 1), isTrigger = isTrigger, layer = layer };

    /// <summary>The word that a sheet uses for a value.</summary>
    public static string WordFor(Type record, string field) => field switch
    {
        Position => "at",
        nameof(ObjectDataBase.rotation) => "turn",
        nameof(EnemyData.isAppearanceObject) => "hidden",
        nameof(EnemyData.resourceName) => record == typeof(EnemyData) ? "status" : "template",
        nameof(InstructedGimmickDataBase.isInstructionsObject) => "instructed",
        nameof(EnemyData.enemyClass) => "class",
        nameof(EnemyData.customAIId) => "ai",
        nameof(BattleFieldData.battleFieldName) => "name",
        nameof(BattleFieldData.waveNumber) => "wave",
        nameof(BattleFieldData.bgmName) => "music",
        nameof(BattleFieldData.lightingType) => "light",
        nameof(BattleFieldData.environmentTypeArray) => "weather",
        nameof(MissionData.missionId) => "id",
        nameof(MissionData.completeEventId) => "then",
        nameof(StageData.introDataName) => "intro",
        nameof(StageData.baseDataName) => "base",
        nameof(StageData.winOrLoseConditionData) => "conditions",
        nameof(WinOrLoseConditionData.targetEnemyUniqueIds) => "win",
        nameof(WinOrLoseConditionData.loseConditions) => "lose",
        _ => field,
    };

    /// <summary>"drops: [table, percent]" gives each enemy or box of a set one chance, under its own id.</summary>
    public const string Drops = "drops";

    /// <summary>None for records that drop nothing.</summary>
    public static List<DropItemProbabilityData>? DropsOf(object record) =>
        Find(record, nameof(EnemyData.dropItemProbabilityData))?.Get(record) as List<DropItemProbabilityData>;

    /// <summary>The one chance of a record whose drops the short word can spell.</summary>
    public static DropItemProbabilityData? OwnDropOf(ObjectDataBase record) =>
        DropsOf(record) is [var only] && only.dropItemObjectId == record.uniqueId ? only : null;

    public static Reference ReferenceOf(string field) =>
        field == UniqueId ? Reference.None
        : field.Contains(UniqueId, StringComparison.OrdinalIgnoreCase) || field == nameof(MissionData.completeEventId) ? Reference.Object
        : field.Contains(GroupId, StringComparison.OrdinalIgnoreCase) ? Reference.Group
        : Reference.None;

    /// <summary>Places in the world, which a sheet gives from the middle of their field.</summary>
    public static bool IsPlace(string field) =>
        field is Position or nameof(ActionGimmickData.occurPosition) or nameof(BigCannonEventData.targetPointVecArray);

    /// <summary>The enumeration whose names may stand for a value's numbers.</summary>
    public static Type? NamesOfNumbers(string field) => field switch
    {
        nameof(ColliderData.layer) => typeof(LayerName),
        nameof(WallGimmickData.startStateId) => typeof(GimmickState),
        nameof(FriendsAllRecoveryEventData.recoveryTimingValue) => typeof(FriendsAllRecoveryEventDefine.FriendsAllRecoveryTimingType),
        nameof(NoChargeEventData.noChargeTimingValue) => typeof(NoChargeEventDefine.NoChargeTimingType),
        nameof(NoChargeEventData.noChargeStateValueArray) => typeof(NoChargeEventDefine.NoChargeStateType),
        nameof(NoDisplayUiEventData.noDisplayUITimingValue) => typeof(NoDisplayUiEventDefine.NoDisplayUITimingType),
        nameof(NoDisplayUiEventData.noDisplayUIStateValueArray) => typeof(NoDisplayUiEventDefine.NoDisplayUIStateType),
        nameof(DisplayGuidePopUpEventData.displayTimingValue) => typeof(DisplayGuidePopUpDefine.DisplayTimingType),
        _ => null,
    };

    public static IEnumerable<Type> KindsIn(Section section) =>
        section == Events ? StageDataUtility.RecordTypesOf<EventDataGroup>() : StageDataUtility.RecordTypesOf<GimmickDataGroup>();

    /// <summary>"Gate" for the record of a gate.</summary>
    public static string KindOf(Type record) =>
        record.Name.Replace(StageDataDefine.EVENT_DATA_NAME_SUFFIX, "").Replace(StageDataDefine.GIMMICK_DATA_NAME_SUFFIX, "");

    /// <summary>The value that stands behind the kind of a gimmick or event.</summary>
    public static RecordField MainValueOf(object record) => Find(record, record switch
    {
        GimmickDataBase => nameof(GimmickDataBase.resourceName),
        OneWayEventData => nameof(OneWayEventData.oneWayUniqueIdArray),
        NoChargeEventData => nameof(NoChargeEventData.noChargeStateValueArray),
        NoDisplayUiEventData => nameof(NoDisplayUiEventData.noDisplayUIStateValueArray),
        DisplayGuidePopUpEventData => nameof(DisplayGuidePopUpEventData.popupArray),
        _ => RecordFields.Of(record.GetType())[RecordFields.Of(typeof(EventDataBase)).Length].Name,
    })!;

    /// <summary>The value that says what sets an event off; none for kinds that have no choice.</summary>
    public static RecordField? TriggerOf(object record) => Array.Find(RecordFields.Of(record.GetType()),
        field => field.Type.IsEnum && Enum.IsDefined(field.Type, nameof(AppearEventType.DIRECT)));

    public static RecordField? Find(object record, string word) => Array.Find(RecordFields.Of(record.GetType()),
        field => field.Name.Equals(word, StringComparison.OrdinalIgnoreCase) || WordFor(record.GetType(), field.Name) == word);

    /// <summary>A stage of which the sheet says nothing.</summary>
    public static ScriptableStageData NewStage(string name) => new()
    {
        id = int.TryParse(name[(name.LastIndexOf('_') + 1)..], out var id) ? id : 0,
        stageType = StageType.BIG_BATTLE,
        uniqueId = 1,
        rotation = Quaternion.Identity,
        scale = Vector3.One,
        winOrLoseConditionData = { winCondition = WinConditionType.DEFEAT_SPECIFIC_ENEMIES },
    };

    /// <summary>A field of which the sheet says nothing but its place in the list.</summary>
    public static BattleFieldData NewField(int place) => new(place, $"field{place + 1}")
    {
        waveNumber = place + 1,
        uniqueId = 1000 * (place + 1),
        position = new(FieldDistance * place, 0, 0),
        rotation = Quaternion.Identity,
        scale = Vector3.One,
    };

    /// <summary>Gives a record all that a sheet need not say.</summary>
    public static T Prepare<T>(T record, BattleFieldData? field, int uniqueId, int groupId) where T : BattleFieldElementDataBase
    {
        (record.uniqueId, record.groupId) = (uniqueId, groupId);
        (record.position, record.rotation, record.scale) = (field?.position ?? Vector3.Zero, Quaternion.Identity, Vector3.One);
        record.battleFieldIndex = field?.index ?? StageDataDefine.NOT_BELONGS_TO_BATTLE_FIELD_INDEX;
        if (record is EventDataBase numbered) numbered.eventId = FreeEventIds + uniqueId;
        if (record is PlayerSetPositionData start) start.groupIndex = record.battleFieldIndex;
        if (record is AppearEventData appear) appear.appearEffectType = AppearEffectType.ZAKO_EFFECT;
        if (record is OpenGateEventData gate && field is not null) gate.uniqueIdOfMoveBattleFieldEvent = FieldLayout.MoveIn(field);
        if (TriggerOf(record) is { } trigger) trigger.Set(record, Enum.Parse(trigger.Type, nameof(AppearEventType.DIRECT)));
        return record;
    }

    /// <summary>Appends a record to the list of its kind.</summary>
    public static void Add(BattleFieldElementDataBase record, BattleFieldData field) => ListFor(record, field).Add(record);

    public static IList ListFor(BattleFieldElementDataBase record, BattleFieldData field)
    {
        object holder = record switch { GimmickDataBase => field.gimmickDataGroup, EventDataBase => field.eventDataGroup, _ => field };
        return (IList)RecordFields.Of(holder.GetType()).First(list => RecordFields.ItemType(list.Type) == record.GetType()).Get(holder)!;
    }
}
