/*
 * Holds the records that make up the JSON text of a snapshot, with BattleData at the root and one
 * field in it for each member. The processors fill and read these fields, and JsonHelper turns the
 * whole into text and back. It serializes public fields by their names and swaps those names for
 * numbers where BigBattleSyncDataKey has one. The names are therefore part of the format: a field
 * renamed on one side is no longer found by the other.
 */
using System.Text.Json.Serialization;

namespace ONYR.Data.BigBattle.Sync;

/// <summary>A snapshot: all that a player needs to join a running raid again.</summary>
public sealed class BattleData
{
    /// <summary>
    /// A null list is accepted when a snapshot is read, but in this and the next four lists a null
    /// element makes DeployJson refuse the whole text.
    /// </summary>
    public UserData[]? userData;
    public EnemyData[]? enemyData;
    public GimmickData[]? gimmickData;
    public MissionData[]? missionData;
    public EventData[]? eventData;

    /// <summary>The objects that have dropped their items.</summary>
    public int[]? dropUniqueIds;
    /// <summary>
    /// Declared last but put back first: the order of restoring is that of the processor list in
    /// BigBattleSyncData, not that of these fields.
    /// </summary>
    public StageData? stageData;
}

/// <summary>One member of the raid.</summary>
public sealed class UserData(
    int userId, int hp, int totalDamagePoint, int totalReceiveDamagePoint, int totalRecoveryPoint, int totalHatePoint,
    int rescueContinueCount, StatusData[]? statusData)
{
    /// <summary>
    /// On the right stands the constructor's parameter, which hides the field of the same name in
    /// an initializer; in ToString the same name means the field.
    /// </summary>
    public int userId = userId;
    public int hp = hp;
    public int totalDamagePoint = totalDamagePoint;
    public int totalReceiveDamagePoint = totalReceiveDamagePoint;
    public int totalRecoveryPoint = totalRecoveryPoint;
    public int totalHatePoint = totalHatePoint;
    public int rescueContinueCount = rescueContinueCount;
    /// <summary>
    /// May be null, but a null element inside it makes DeployJson refuse the snapshot.
    /// </summary>
    public StatusData[]? statusData = statusData;

    /// <summary>
    /// The serializer picks the constructor without parameters and then sets the fields it finds,
    /// so a field missing from the text keeps the value given here: "{}" reads as a user with 0 hit
    /// points and null statusData.
    /// </summary>
    public UserData() : this(0, 0, 0, 0, 0, 0, 0, null) { }

    /// <summary>
    /// Shows three of the eight fields, so two users that differ only in their totals look alike in
    /// the log.
    /// </summary>
    public override string ToString() =>
        $"[userId:{userId}, hp:{hp}, statusData:{string.Concat<StatusData>(statusData ?? [])}]";
}

/// <summary>One enemy; its hit points are those of the form that it has.</summary>
public sealed class EnemyData(int uniqueId, int hp, bool isDead, StatusData[]? statusData, int transformationEnemyID)
{
    public int uniqueId = uniqueId;
    public int hp = hp;
    public bool isDead = isDead;
    public StatusData[]? statusData = statusData;
    public int transformationEnemyID = transformationEnemyID;

    /// <summary>The status effects of its other forms, each of which has its own. Few enemies have any.</summary>
    [JsonIgnore(Condition = JsonIgnoreCondition.WhenWritingNull)]
    public StatusData[][]? formStatusData;

    /// <summary>
    /// Neither constructor sets formStatusData. Unless it is assigned afterwards it stays null, is
    /// left out of the text, and is null again on the reading side.
    /// </summary>
    public EnemyData() : this(0, 0, false, null, 0) { }

    public override string ToString() =>
        $"[uniqueId:{uniqueId}, hp:{hp}, isDead:{isDead}, statusData:{string.Concat<StatusData>(statusData ?? [])}, "
        + $"transformationEnemyID:{transformationEnemyID}]";
}

/// <summary>One status effect on a character.</summary>
public sealed class StatusData(
    int statusId, float stateTime, int potencyValue, float potencyPercentage, float reduceEnduranceValue, float maxEndurance,
    float enduranceRatio, bool isUsedState)
{
    public int statusId = statusId;
    /// <summary>
    /// JsonHelper's options let this and the other floats be NaN or infinite: such a value is
    /// written as a quoted word, where the default options would throw.
    /// </summary>
    public float stateTime = stateTime;
    public int potencyValue = potencyValue;
    public float potencyPercentage = potencyPercentage;
    public float reduceEnduranceValue = reduceEnduranceValue;
    public float maxEndurance = maxEndurance;
    public float enduranceRatio = enduranceRatio;
    public bool isUsedState = isUsedState;

    public StatusData() : this(0, 0, 0, 0, 0, 0, 0, false) { }

    public override string ToString() =>
        $"[statusId:{statusId}, stateTime:{stateTime}, potencyValue:{potencyValue}, potencyPercentage:{potencyPercentage}, "
        + $"reduceEnduranceValue:{reduceEnduranceValue}] ,maxEndurance:{maxEndurance},enduranceRatio{enduranceRatio}, "
        + $"isUsedState:{isUsedState}";
}

/// <summary>One gimmick; each kind fills what it has.</summary>
public sealed class GimmickData(int uniqueId, int gimmickStatus, int instructedStatus, int hp)
{
    public int uniqueId = uniqueId;
    public int gimmickStatus = gimmickStatus;
    public int instructedStatus = instructedStatus;
    public int hp = hp;

    /// <summary>
    /// Needed for reading, as in the other records: a number missing from the text becomes 0 and
    /// cannot be told from a real 0.
    /// </summary>
    public GimmickData() : this(0, 0, 0, 0) { }

    public override string ToString() =>
        $"[uniqueId:{uniqueId}, gimmickStatus:{gimmickStatus}, hp:{hp}, instructedStatus:{instructedStatus}]";
}

/// <summary>The mission of one wave.</summary>
public sealed class MissionData(
    int waveNumber, int missionClearGrade, int startTime, int completeConditionIndex,
    int bigBattleMissionChangeMissionInBattleId, bool isComplete)
{
    public int waveNumber = waveNumber;
    public int missionClearGrade = missionClearGrade;
    public int startTime = startTime;
    public int completeConditionIndex = completeConditionIndex;
    public int bigBattleMissionChangeMissionInBattleId = bigBattleMissionChangeMissionInBattleId;
    public bool isComplete = isComplete;

    public MissionData() : this(0, 0, 0, 0, 0, false) { }

    public override string ToString() =>
        $"[waveNumber:{waveNumber}, missionClearGrade:{missionClearGrade}, startTime:{startTime}, "
        + $"completeConditionIndex:{completeConditionIndex}, "
        + $"bigBattleMissionChangeMissionInBattleId:{bigBattleMissionChangeMissionInBattleId}, isComplete:{isComplete}]";
}

/// <summary>Whether an event of the stage has happened.</summary>
public sealed class EventData(int eventId, bool isOccured)
{
    public int eventId = eventId;
    /// <summary>
    /// The spelling goes into the serialized name, so correcting it on one side alone would make
    /// every event read there as not having happened.
    /// </summary>
    public bool isOccured = isOccured;

    /// <summary>
    /// An event whose flag is missing from the text counts as not having happened.
    /// </summary>
    public EventData() : this(0, false) { }

    public override string ToString() =>
        $"[eventId:{eventId}, isOccured:{isOccured}]";
}

/// <summary>The field that the host is on, and the battle clock.</summary>
public sealed class StageData(int currentBattleFieldIndex, int battleStartTime, int lossTime)
{
    public int currentBattleFieldIndex = currentBattleFieldIndex;
    public int battleStartTime = battleStartTime;
    public int lossTime = lossTime;

    /// <summary>
    /// Zeros stand only for single fields missing from a stage record; if the whole record is
    /// missing, BattleData.stageData stays null.
    /// </summary>
    public StageData() : this(0, 0, 0) { }

    public override string ToString() =>
        $"[currentBattleFieldIndex:{currentBattleFieldIndex}, battleStartTime:{battleStartTime}, lossTime:{lossTime}]";
}
