namespace ONYR.Battle.Events;

/// <summary>
/// The battle's clock, in whole seconds without the times in which the fight stood still.
/// In a room everybody works it out from the start and the lost time that the host has written down.
/// </summary>
public sealed partial class BattleTimeManager : SingletonComponentBase<BattleTimeManager>, IRealtimeListener
{
    private const float SERVER_SYNCHRO_TIME = 1;
    private const int MILLISECOND_CORRECT_VALUE = 1000;

    /// <summary>A frame that takes longer was no part of the fight.</summary>
    private const float STANDSTILL_TIME = 2;

    private readonly Signal<int> ticked = new();
    private int offlineBattleStartTime;
    private float updateManageTime;
    private double startTimeOfStoppingTime, lastFrame;
    private int localLossTime;
    private int debugElapsedTimeOffset;
    private bool isSoloBattle;

    /// <summary>
    /// When this client last stood still as a guest, until it is known that the server was awake or the host is still there. Else nobody
    /// has fought since, and it takes the server a while to find out that the host is lost: the clock stands.
    /// </summary>
    private (double From, double To)? standstill;

    /// <summary>
    /// At which second it stood, and when that ended. A host that is lost right then was not there any more: only its last words came late.
    /// </summary>
    private (int Second, double EndedAt) stood = (0, double.NegativeInfinity);

    /// <summary>The host has ended a stop that this client has yet to begin. Who is away never will.</summary>
    private bool isHostAhead;

    /// <summary>The host's clock stands between two missions. A guest thinks so until it hears that this is over.</summary>
    private bool isPausing;

    /// <summary>A guest has no stop of its own between two missions: it only keeps showing the last time.</summary>
    private bool isHolding;

    /// <summary>Raised whenever the elapsed seconds change. A listener that fails doesn't keep the others from their turn.</summary>
    public event Action<int> OnElapsedTime
    {
        add => ticked.Add(value);
        remove => ticked.Remove(value);
    }

    /// <summary>The clock runs only while this is set.</summary>
    public bool IsValid { get; set; }
    public bool IsStoppingTime { get; private set; }
    public int ElapsedTime { get; private set; }

    /// <summary>Not in a raid that has lost its room: what happens there is decided by those who are in it.</summary>
    public static bool IsOffline => !StageManager.IsMulti && !IsAway;
    public static bool IsMaster => StageManager.IsMulti && StageManager.IsAIManageOwner;

    /// <summary>Without its room, a raid's clock stands: only the room knows how long the fight has stood still.</summary>
    private static bool IsAway => BigBattleDataSynchroManager.IsAway;

    private bool IsCounting => IsValid && !IsStoppingTime && !isHolding && standstill is null && !IsAway;

    protected override void Created()
    {
        offlineBattleStartTime = (int)Clock.SinceStart;
        isSoloBattle = RoomPropertiesData.GetIsSoloBattle();
        RealtimeNetwork.Session.Listening += LeaveStandstillOut;
    }

    protected override void Started()
    {
        // The developers' scenes have none.
        if (RpcManager.Validation()) RpcManager.Instance.Received += (_, info) => EndStandstill(info);
    }

    private void EndStandstill(RpcMessageInfo info)
    {
        if (standstill is not var (from, to) || !info.Sender.IsMasterClient) return;
        var passedOn = Clock.SinceStart - (double)(RealtimeNetwork.ServerTimestamp - info.Timestamp) / MILLISECOND_CORRECT_VALUE;
        // A server that slept, too, passes on all at once what the host has sent meanwhile. That doesn't prove that it is still there.
        if (passedOn > from + 1 && Math.Abs(passedOn - to) > 1) (standstill, stood) = (null, (ElapsedTime, Clock.SinceStart));
    }

    protected override void Frame()
    {
        if (!IsCounting) return;
        if (updateManageTime is 0 or >= SERVER_SYNCHRO_TIME) WorkOutTime();
        updateManageTime += Clock.Delta;
    }

    /// <summary>
    /// While the host's computer sleeps, or its program is held, its enemies stand still for everybody. That time is booked before the host
    /// hears what has happened meanwhile, or its answer to a last blow would reach the others first.
    /// </summary>
    private void LeaveStandstillOut()
    {
        var (before, now) = (lastFrame, Clock.SinceStart);
        lastFrame = now;
        var hasStood = IsValid && now - before > STANDSTILL_TIME;
        if (IsMaster || IsOffline)
        {
            standstill = null;
            if (hasStood && !IsStoppingTime) Book((int)(now - before));
        }
        else if (hasStood) standstill = (before, now);
        // The server sleeps on.
        else if (standstill is var (from, _) && RealtimeNetwork.Client.Silence > STANDSTILL_TIME) standstill = (from, now);
    }

    /// <summary>The room has the time. Who is out of it keeps what was last read.</summary>
    private void WorkOutTime()
    {
        updateManageTime = 0;
        if (IsOffline || RealtimeNetwork.InRoom) SetTime(ReadTime());
    }

    private int ReadTime() => GetElapsedTimeWithoutLossTime() - GetLossTime() + debugElapsedTimeOffset;

    protected override void Destroyed()
    {
        ticked.Clear();
        RealtimeNetwork.Session.Listening -= LeaveStandstillOut;
    }

    public void SetTime(int newTime)
    {
        if (ElapsedTime == newTime) return;
        ElapsedTime = newTime;
        ticked.Raise(newTime);
    }

    /// <summary>Negative once the stage's limit has passed.</summary>
    public int GetBattleRemainingTime()
    {
        var stage = MasterData.BigBattleStage[StageManager.Instance.stageInformation.stageData.id];
        return (isSoloBattle ? stage.solo_battle_time : stage.battle_time) - ElapsedTime;
    }

    public int GetLossTime() => IsOffline ? localLossTime : RoomPropertiesData.GetLossTime();

    public int GetElapsedTimeWithoutLossTime() =>
        IsOffline ? (int)Clock.SinceStart - offlineBattleStartTime : RoomPropertiesData.GetElapsedTime();

    public void SetBattleStartTime()
    {
        if (!IsOffline) RoomPropertiesData.SetBattleStartTime();
        Debug.Log(IsOffline ? "オフラインでバトル開始時間をセットしました．" : "オンラインでバトル開始時間をセットしました．");
        offlineBattleStartTime = (int)Clock.SinceStart;
    }

    /// <summary>
    /// A stop during a stop lengthens the first. The time is only worked out once a second, so it is brought up to date here.
    /// </summary>
    public void StartStopTime()
    {
        if (!IsStoppingTime)
        {
            startTimeOfStoppingTime = Clock.SinceStart;
            if (IsCounting) WorkOutTime();
        }
        IsStoppingTime = true;
        Debug.Log("時間停止開始．");
    }

    /// <summary>
    /// The host ends the stop for everybody. A guest ends only its own, when the host was through before it began.
    /// Between two missions the clock stands on: only the next one ends that pause.
    /// </summary>
    public void SendEndStopTimeData()
    {
        if (isPausing) return;
        if (IsOffline) SetEndStopTimeData();
        else if (IsMaster)
        {
            // The lost time travels first, or the guests' clocks would count the whole stop for a second.
            BookLossTime();
            Debug.Log("マスター：時間停止解除送信．");
            RpcManager.Send(new GetEndStopTimeData());
        }
        else if (isHostAhead) ReceiveEndStopTimeData();
    }

    /// <summary>The host's word that a stop is over. This clock may have run on meanwhile, so it is worked out anew at once.</summary>
    public void ReceiveEndStopTimeData()
    {
        if (!IsCounting) stood = (ElapsedTime, Clock.SinceStart);
        (isHostAhead, isPausing, isHolding) = (!IsStoppingTime && !isPausing && !IsAway, false, false);
        SetEndStopTimeData();
        if (IsCounting) WorkOutTime();
    }

    /// <summary>A mission is complete. A guest only notes it, or it would take the end of this pause for that of its next stop.</summary>
    public void StartPause()
    {
        if (StageManager.IsAIManageOwner)
        {
            isPausing = true;
            StartStopTime();
            return;
        }
        // A game that slept reads the host's word late. The clock has stood since it was sent. In a flood of messages stamps run ahead.
        var late = (RealtimeNetwork.ServerTimestamp - RpcManager.Instance.LastTimestamp) / MILLISECOND_CORRECT_VALUE;
        // For who has just come back, the clock may not run yet.
        if (IsCounting || !IsValid) SetTime(ReadTime() - Math.Max(late, 0));
        (isHostAhead, isPausing, isHolding) = (false, true, true);
    }

    /// <summary>For a guest that comes back, perhaps before its clock runs. It may still know a pause that is long over.</summary>
    public void ReturnTo(bool pause)
    {
        if (pause) WorkOutTime();
        else if (isPausing) IsStoppingTime = false;
        isPausing = isHolding = pause;
    }

    /// <summary>
    /// The old host has left in a pause, and what it had measured went with it: the time since the last that was shown.
    /// Or this guest's computer has slept together with the server on it, which has cost the old host its room: nobody has fought since.
    /// </summary>
    public void OnMasterClientSwitched(RealtimePlayer newMaster)
    {
        if (!newMaster.IsLocal) return;
        // A clock that is held no more knows of the next mission, and nobody is left to say that the pause is over.
        isPausing &= isHolding;
        if (isHolding && !IsAway) StandSince(ElapsedTime);
        if (standstill is not null) stood = (ElapsedTime, Clock.SinceStart);
        if (!IsStoppingTime && Clock.SinceStart - stood.EndedAt < 1) Book(Math.Max(0, ReadTime() - stood.Second));
    }

    /// <summary>
    /// The host's computer may have slept before the word that made this clock stand had left it. How long it did is heard of after that.
    /// </summary>
    public void OnRealtimeCustomRoomPropertiesChanged(RealtimeTable changes)
    {
        if (IsValid && !IsCounting) SetTime(Math.Min(ElapsedTime, ReadTime()));
    }

    /// <summary>
    /// The room was empty until this client came back. Unless that was among the last in the fight, only the room knows since when.
    /// </summary>
    public void StandSinceAbsence(bool wasAmongLast)
    {
        var emptySince = RealtimeNetwork.Room?.EmptySince ?? 0;
        StandSince(wasAmongLast ? ElapsedTime : ReadTime() - (emptySince > 0 ? (int)(RealtimeNetwork.Time - emptySince) : 0));
    }

    /// <summary>The clock has stood at that second until now, and stands on. What nobody has booked of that is lost time.</summary>
    private void StandSince(int second)
    {
        startTimeOfStoppingTime = Clock.SinceStart - (ReadTime() - second);
        (IsStoppingTime, isHolding) = (true, false);
        SetTime(second);
    }

    /// <summary>The next mission has begun, so the host's clock runs, and a guest need not wait to hear it.</summary>
    public void EndPause()
    {
        // How long the pause was follows from the host in a moment. Looked at before, the time would jump ahead.
        if (isHolding) (updateManageTime, stood) = (float.Epsilon, (ElapsedTime, Clock.SinceStart));
        isHolding = false;
        var decides = IsOffline || IsMaster;
        isPausing &= !decides;
        if (!IsStoppingTime) return;
        if (decides) SendEndStopTimeData();
        else SetEndStopTimeData();
    }

    /// <summary>Ends the stop on this client; its whole seconds don't count as battle time.</summary>
    public void SetEndStopTimeData()
    {
        BookLossTime();
        // The end of a cut-in may be heard of after the last blow.
        IsStoppingTime &= Hud.IsDecided;
        Debug.Log("全クライアント：時間停止解除受信．");
    }

    /// <summary>Books the whole seconds of a running stop that aren't booked yet.</summary>
    public void BookLossTime()
    {
        if (!IsStoppingTime) return;
        var seconds = (int)(Clock.SinceStart - startTimeOfStoppingTime);
        startTimeOfStoppingTime += seconds;
        Book(seconds);
    }

    private void Book(int seconds)
    {
        localLossTime += seconds;
        if (!IsMaster || seconds == 0) return;
        RoomPropertiesData.SetLossTime(seconds);
        Debug.Log($"マスター：オンラインでロスタイム（{seconds}秒）をセット．");
    }

    /// <summary>Lets the clock jump, and go on from there.</summary>
    public void SetDebugTime(int totalElapsedTime)
    {
        debugElapsedTimeOffset += totalElapsedTime - ElapsedTime;
        SetTime(totalElapsedTime);
    }
}
