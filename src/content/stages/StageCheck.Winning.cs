/*
 * Works out what a party can come to see, and from that whether missions and stage can be won.
 * CheckWayToWin marks the first field as reached, and PlayThrough then runs events and shows
 * objects until nothing new turns up. IsSetOff decides whether an event can happen, Play notes
 * what it brings. Both share reachedFields and met, which only grow. Being met is taken as being
 * beatable; no fight is reckoned. Only after this are the targets judged, since CheckTarget reads
 * the finished sets.
 */
using ONYR.Battle.Stage;

namespace ONYR.Content.Stages;

// Plays the stage through on paper: which fields the party reaches, and which enemies it gets to beat.
public sealed partial class StageCheck
{
    /// <summary>
    /// Holds the fields' index values, not their places in the list.
    /// </summary>
    private readonly HashSet<int> reachedFields = [];

    /// <summary>The unique ids of the objects that get shown and of the events that get run.</summary>
    private readonly HashSet<int> met = [];

    /// <summary>
    /// The order matters: the first field has to be marked before PlayThrough, and the targets can
    /// be checked only after it.
    /// </summary>
    private void CheckWayToWin()
    {
        // Exits find a field by its first start, so a field without one can't be entered.
        foreach (var field in Fields.Where(field => field.playerSetPositionDataList.Count == 0)) Tell(field, "The field has no start.");
        if (FieldOfGroup(sheet.Stage.firstSetPositionGroup) is { } first) reachedFields.Add(first.index);
        PlayThrough();
        foreach (var field in Fields)
        {
            if (!reachedFields.Contains(field.index)) Tell(field, "No open way leads to this field.");
            foreach (var condition in field.missionData.completeConditions)
            {
                var targets = InGroups(condition.groupIds).ToList();
                if (targets.Count == 0) Tell(field, "The mission has no target.");
                foreach (var target in targets) CheckTarget(field, target);
            }
        }
        var conditions = sheet.Stage.winOrLoseConditionData;
        if (conditions.winCondition != WinConditionType.DEFEAT_SPECIFIC_ENEMIES || conditions.targetEnemyUniqueIds.Length == 0)
            Tell(null, "A stage is won by beating the enemies that \"win\" names.");
        // These enemies may stand on any field, so no mission is given to CheckTarget.
        foreach (var id in conditions.targetEnemyUniqueIds)
        {
            if (Find<EnemyData>(id) is { } enemy) CheckTarget(null, enemy);
            else Tell(null, $"\"{NameOf(id)}\" is no enemy.");
        }
    }

    /// <summary>
    /// Tells the first fault that fits. A target on a field that isn't reached isn't called hidden,
    /// because that field has been told about already.
    /// </summary>
    private void CheckTarget(BattleFieldData? mission, BattleFieldElementDataBase target)
    {
        var fault = target is not (EnemyData or GimmickDataBase) ? "can't be beaten"
            : mission is not null && target.battleFieldIndex != mission.index ? "stands on another field"
            : elements.OfType<RetreatEventData>().Any(retreat => retreat.enemyGroupIds.Contains(target.groupId))
                ? "retreats, and is then never beaten"
            : elements.OfType<TransformDrennEventData>().Any(change => change.uniqueIdOfEnemy == target.uniqueId)
                ? "transforms: name its second form"
            : reachedFields.Contains(target.battleFieldIndex) && !met.Contains(target.uniqueId) ? "is hidden, and nothing brings it out"
            : null;
        if (fault is not null) Tell(mission, $"\"{NameOf(target.uniqueId)}\" {fault}.");
    }

    /// <summary>
    /// Repeats until a whole pass adds nothing. If an event stands before the enemy that calls it,
    /// the first pass meets the enemy, the second runs the event, and the third finds no change and
    /// ends. As the sets only grow and the stage has an end, so has the loop.
    /// </summary>
    private void PlayThrough()
    {
        for (var known = -1; known != met.Count + reachedFields.Count;)
        {
            known = met.Count + reachedFields.Count;
            // A negative field index belongs to no field and counts from the start. The test is
            // made element by element, so a field reached during a pass is open for the rest of
            // it.
            foreach (var element in elements.Where(element =>
                element.battleFieldIndex < 0 || reachedFields.Contains(element.battleFieldIndex)))
            {
                // An object that waits for its appearance isn't met here; an event has to bring it
                // out through Play.
                if (element is EventDataBase record && IsSetOff(record)) Play(record);
                else if (element is not EventDataBase && !element.isAppearanceObject) met.Add(element.uniqueId);
            }
        }
    }

    /// <summary>An event that only an attack calls doesn't count: the attacker may fall before it has used it.</summary>
    private bool IsSetOff(EventDataBase record) => EndsAMission(record) || record switch
    {
        AppearEventData { appearEventType: AppearEventType.ELAPSED_TIME } => true,
        AppearEventData { appearEventType: AppearEventType.WHOLE_GROUP_HP_PERCENTAGE } appear => CanWear(appear),
        AppearEventData appear => met.Contains(appear.uniqueIdOfCaller),
        OpenGateEventData gate => met.Contains(gate.uniqueIdOfCaller),
        TransformDrennEventData change => met.Contains(change.uniqueIdOfEnemy),
        BattleFieldSuppressionEventData rout => rout.weakEnemyUniqueIdArray.Length > 0 && rout.weakEnemyUniqueIdArray.All(met.Contains),
        MoveBattleFieldEventData move => met.Contains(move.uniqueIdOfCaller) && GatesOf(move.battleFieldIndex).All(IsOpened),
        _ => false,
    };

    /// <summary>
    /// May run again for the same event in a later pass, which changes nothing, since sets ignore
    /// what they already hold.
    /// </summary>
    private void Play(EventDataBase record)
    {
        met.Add(record.uniqueId);
        if (record is AppearEventData appear) met.UnionWith(InGroups(appear.appearanceGroupIds).Select(shown => shown.uniqueId));
        // The second form has an id of its own and can be a target only once it is met.
        if (record is TransformDrennEventData change) met.Add(change.uniqueIdOfDrenn);
        if (record is BattleFieldSuppressionEventData rout) met.Add(rout.commandingOfficerUniqueId);
        if (record is MoveBattleFieldEventData move && FieldBehind(move) is { } next) reachedFields.Add(next.index);
    }

    /// <summary>
    /// True when all targets of the mission that names this event are met. A condition without
    /// targets counts as fulfilled here; CheckWayToWin tells of it by itself.
    /// </summary>
    private bool EndsAMission(EventDataBase record) => Fields.Any(field => field.missionData.completeEventId == record.uniqueId
        && field.missionData.completeConditions.All(condition =>
            InGroups(condition.groupIds).All(target => met.Contains(target.uniqueId))));

    /// <summary>Whether the watched groups can lose enough: the hit points of those who are still hidden can't be taken.</summary>
    private bool CanWear(AppearEventData appear)
    {
        var watched = InGroups(appear.callerGroupIds).ToList();
        var all = watched.Sum(HitPointsOf);
        // The hidden members' share is the lowest that the group can be brought to. With 300 of
        // 1000 hit points hidden it is 30, so an event at 30 percent comes and one at 20 doesn't.
        // A total of 0 is ruled out first, as it would divide by zero.
        return all > 0 && watched.Where(one => !met.Contains(one.uniqueId)).Sum(HitPointsOf) * 100 / all <= appear.hpPercentage;
    }

    /// <summary>
    /// An enemy without a status row counts as 1, so that its group still has something to lose.
    /// </summary>
    private long HitPointsOf(BattleFieldElementDataBase element) => element switch
    {
        EnemyData enemy => StageRows("enemy_status")
            .FirstOrDefault(row => row.Text("enemy_status_id") == enemy.resourceName)?.Number("hit_point") ?? 1,
        GimmickDataBase gimmick => gimmick.gimmickStatus.gimmickHp,
        _ => 0,
    };

    /// <summary>
    /// An exit asks that all gates on its field be opened; with no gates it is free at once.
    /// </summary>
    private IEnumerable<GateGimmickData> GatesOf(int fieldIndex) =>
        elements.OfType<GateGimmickData>().Where(gate => gate.battleFieldIndex == fieldIndex);

    /// <summary>
    /// It isn't enough that an event for the gate exists: PlayThrough must have run it.
    /// </summary>
    private bool IsOpened(GateGimmickData gate) =>
        elements.OfType<OpenGateEventData>().Any(open => open.uniqueIdOfReceiver == gate.uniqueId && met.Contains(open.uniqueId));

    /// <summary>
    /// Null when no field starts with that group, which CheckEvent tells as a fault.
    /// </summary>
    private BattleFieldData? FieldBehind(MoveBattleFieldEventData move) => FieldOfGroup(move.groupIndexOfTarget);

    /// <summary>
    /// Only the first start of a field counts; an exit that aims at a later one finds nothing.
    /// </summary>
    private BattleFieldData? FieldOfGroup(int groupIndex) =>
        Fields.Find(field => field.playerSetPositionDataList is [var start, ..] && start.groupIndex == groupIndex);
}
