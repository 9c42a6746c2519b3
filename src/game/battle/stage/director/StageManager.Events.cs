/*
 * Passes what happens on the stage, such as a removed gimmick or an entered area, to the event
 * manager and to listeners, and keeps the records that go with it: who reached which spot, which
 * gimmicks an instruction steers, which objects have dropped items. Whether a field has a boss, or
 * its second form, is not stored but looked up in the event data at each read. Until eventManager
 * is set, those lookups find nothing and events are dropped silently. Destroyed, in the same
 * class, clears the two delegates and the list of dropped ids.
 */
namespace ONYR.Battle.Stage;

/// <summary>Who has entered an area of the stage.</summary>
public enum TriggerEnterObjectType { PLAYER = 1 }

public sealed partial class StageManager
{
    /// <summary>
    /// Stands for "no such instruction", which 0 could not: 0 means that the instruction was found
    /// but none of its gimmicks is in the state.
    /// </summary>
    public const int FAILED_NUM_INSTRUCTED_GIMMICK = -1;

    /// <summary>None until the raid has set it.</summary>
    public IEventManager? eventManager;

    /// <summary>Raised with the kind and id of who entered, and the area's unique id.</summary>
    public Action<TriggerEnterObjectType, int, int>? ColliderTriggerEntered { get; set; }
    /// <summary>
    /// Raised by RemoveGimmick after the gimmick's own events have been processed and before
    /// ObjectRemoveEvent.
    /// </summary>
    public Action<GimmickControllerBase>? GimmickDestroyed { get; set; }

    public PlayerReachingSpotInformation PlayerReachingSpotInformation { get; set; } = new();

    /// <summary>The gimmicks that each instruction steers.</summary>
    public OrderedDictionary<GimmickInstructionsEventData, List<InstructedGimmickControllerBase>> InstructedGimmickDictionary
    { get; set; } = [];

    public IDropItemManager? DropItemManager { get; set; }
    public List<int> ItemDroppedObjectUniqueIdList { get; } = [];

    /// <summary>
    /// True as soon as the field's data holds a boss event, whether or not it has occurred;
    /// IsTransformDrenn, by contrast, also needs isOccured.
    /// </summary>
    public bool IsBossField => GetBossAppearEventData(currentBattleFieldIndex) is not null;

    /// <summary>The boss of the current field has taken its second form.</summary>
    public bool IsTransformDrenn => GetTransformDrennEventData(currentBattleFieldIndex) is { isOccured: true };

    public BattleEventData? GetBossAppearEventData(int battleFieldIndex) => FindEvent(battleFieldIndex, StageEventType.BOSS_APPEAR);

    public BattleEventData? GetTransformDrennEventData(int battleFieldIndex) => FindEvent(battleFieldIndex, StageEventType.TRANSFORM_DRENN);

    private BattleEventData? FindEvent(int battleFieldIndex, StageEventType kind)
    {
        // A missing manager, dictionary or field entry falls through to the empty list, so the
        // result is null and not an exception. If a field has two events of one kind, the first is
        // returned.
        foreach (var found in eventManager?.BattleEventDataDic?.GetValueOrDefault(battleFieldIndex) ?? [])
            if (found.originalData.stageEventType == kind) return found;
        return null;
    }

    public void CheckOpenGate(int enemyUniqueId) => eventManager?.ProcessEvent(enemyUniqueId, StageEventType.OPEN_GATE);

    private void SetOff(IReadOnlyList<StageEventType> kinds, int uniqueId)
    {
        foreach (var kind in kinds) eventManager?.ProcessEvent(uniqueId, kind);
    }

    public void RemoveGimmick(GimmickControllerBase gimmick)
    {
        // The gimmick must have its objectBaseData, or this throws before any event is set off.
        var uniqueId = gimmick.objectBaseData!.uniqueId;
        SetOff(EventCallers.Gimmick, uniqueId);
        GimmickDestroyed?.Invoke(gimmick);
        ObjectRemoveEvent?.Invoke(uniqueId);
    }

    public void ColliderTriggerEnter(TriggerEnterObjectType type, int enterObjectId, int colliderId)
    {
        // Registered before the event is raised, so listeners already find the player in
        // PlayerReachingSpotInformation. Register takes the area first, the event the player
        // first.
        if (type == TriggerEnterObjectType.PLAYER) PlayerReachingSpotInformation.Register(colliderId, enterObjectId);
        ColliderTriggerEntered?.Invoke(type, enterObjectId, colliderId);
    }

    /// <summary>Announces the field's boss. Without one, neither action runs.</summary>
    public Task BossAppearDirection(int battleFieldIndex, Action? bossAppearStartAction, Action? bossAppearFinishAction)
    {
        if (GetBossAppearEventData(battleFieldIndex) is not { } appearance) return Task.Empty();
        // The finish action hangs on the task's completion, so it comes after the start action,
        // the event and the wait for BossAppearManager.
        return new Task(Direct()).OnComplete(_ => bossAppearFinishAction?.Invoke());

        IEnumerator Direct()
        {
            bossAppearStartAction?.Invoke();
            eventManager?.ProcessEventDirectly(appearance);
            yield return BossAppearManager.Instance.WaitFinish();
        }
    }

    /// <summary>
    /// Takes a snapshot: objects that join a group later are not added. A gimmick that is in two of
    /// the groups is listed once, members without an instructed controller are left out, and an
    /// unknown group id throws. Adding the same instruction again replaces its list.
    /// </summary>
    public void AddInstructedGimmickDictionary(GimmickInstructionsEventData eventData) => InstructedGimmickDictionary[eventData] =
    [
        .. eventData.gimmickGroupIds.SelectMany(GetGroupObjectList)
            .Select(member => member.ObjectController).OfType<InstructedGimmickControllerBase>().Distinct(),
    ];

    /// <summary>None for event 0, and for one that steers no gimmicks on that field.</summary>
    public List<InstructedGimmickControllerBase>? GetInstructedGimmickControllerList(int eventId, int fieldIndex)
    {
        if (eventId == 0) return null;
        // Both ids must match, because the key is the event data itself and callers know only its
        // numbers.
        foreach (var (instruction, gimmicks) in InstructedGimmickDictionary)
            if (instruction.eventId == eventId && instruction.battleFieldIndex == fieldIndex) return gimmicks;
        return null;
    }

    /// <summary>How many of an instruction's gimmicks are in a state.</summary>
    public int GetNumActiveInstructedGimmick(int eventId, int state, int fieldIndex)
    {
        if (GetInstructedGimmickControllerList(eventId, fieldIndex) is not { } gimmicks) return FAILED_NUM_INSTRUCTED_GIMMICK;
        var count = 0;
        foreach (var gimmick in gimmicks)
            if ((int)gimmick.CurrentInstructedGimmickState == state) count++;
        return count;
    }

    public void SetupDropItemManager(IDropItemManager manager)
    {
        // Stored before Setup runs, so that code called from there can already reach it through
        // DropItemManager.
        DropItemManager = manager;
        manager.Setup();
    }

    /// <summary>False when the object has dropped its items before.</summary>
    public bool AddDropItemObjectUniqueId(int uniqueId)
    {
        // For id 7 the first call adds it and returns true; a second call finds it, logs a warning
        // and returns false, so the list holds no id twice through here.
        if (ItemDroppedObjectUniqueIdList.Contains(uniqueId))
        {
            Debug.LogWarning($"対象のIDは、既にドロップ済みリストに登録されています：{uniqueId}");
            return false;
        }
        ItemDroppedObjectUniqueIdList.Add(uniqueId);
        return true;
    }

    /// <summary>Opens a box that another player has opened.</summary>
    public void SetDropItemObjectUniqueId(int uniqueId)
    {
        if (ItemDroppedObjectUniqueIdList.Contains(uniqueId)) return;
        // An id that the stage does not know, or an object without a controller, gives null, which
        // the pattern below rejects. A box that is already open is rejected too, so it is not
        // opened twice.
        var controller = stageInformation.objectInformationDictionary.GetValueOrDefault(uniqueId)?.ObjectController;
        if (controller is GrantGimmickController { IsOpened: false } box) box.OnHitFromMultiSync();
    }
}
