namespace ONYR.Battle.Events;

/// <summary>
/// The battle's clock, in whole seconds. Everybody reads it off the room: the time since the start, less the lost time, in which nobody has
/// fought. Whoever needs it to stand holds a stop ("using var stop = clock.StartStopTime()"), and while one is held on a client, the clock
/// stands there. Only the host, or who plays without a room, adds to the lost time: what passes while its clock stands or its game sleeps.
/// So nobody has to know why another's clock stands, and a new host just goes on from the second that it shows.
/// </summary>
public sealed partial class BattleTimeManager : SingletonComponentBase<BattleTimeManager>, IRealtimeListener
{
    /// <summary>The lost time grows by whole seconds.</summary>
    private const float SERVER_SYNCHRO_TIME = 1;
    private const int MILLISECOND_CORRECT_VALUE = 1000;

    /// <summary>A frame that takes longer was no part of the fight.</summary>
    private const float STANDSTILL_TIME = 2;

    private sealed class Stop(BattleTimeManager clock) : IDisposable
    {
        public void Dispose() => clock.End(this);
    }

    private readonly Signal<int> ticked = new();
    private readonly HashSet<Stop> stops = [];
    private int offlineBattleStartTime, localLossTime, debugElapsedTimeOffset;
    private bool isSoloBattle;

    /// <summary>What <see cref="ElapsedTime"/> shows, with its fraction.</summary>
    private double exactTime;
    private double lastLook;

    /// <summary>
    /// When this guest awoke from a long sleep. It is still in the room, so the service has slept, too, and nobody has fought: the clock
    /// stands until the host is heard again, or this guest becomes the host. What was said before comes within a second.
    /// </summary>
    private long? sleptUntil;

    /// <summary>Raised whenever the elapsed seconds change. A listener that fails doesn't keep the others from their turn.</summary>
    public event Action<int> OnElapsedTime
    {
        add => ticked.Add(value);
        remove => ticked.Remove(value);
    }

    /// <summary>The clock runs only while this is set.</summary>
    public bool IsValid { get; set; }
    public bool IsStoppingTime => stops.Count > 0;
    public int ElapsedTime { get; private set; }

    /// <summary>Not in a raid that has lost its room: what happens there is decided by those who are in it.</summary>
    public static bool IsOffline => !StageManager.IsMulti && !BigBattleDataSynchroManager.IsAway;
    public static bool IsMaster => StageManager.IsMulti && StageManager.IsAIManageOwner;

    /// <summary>What the clock would show if it ran here.</summary>
    private double Reading =>
        (IsOffline ? Clock.SinceStart : RealtimeNetwork.Time) - GetBattleStartTime() - GetLossTime() + debugElapsedTimeOffset;

    protected override void Created()
    {
        offlineBattleStartTime = (int)Clock.SinceStart;
        isSoloBattle = RoomPropertiesData.GetIsSoloBattle();
        // A host that has slept books that before it hears what has happened meanwhile, or its answers would reach the others first.
        RealtimeNetwork.Session.Listening += Look;
    }

    protected override void Destroyed()
    {
        ticked.Clear();
        RealtimeNetwork.Session.Listening -= Look;
    }

    /// <summary>The host's word of a sleep counts for what is heard next.</summary>
    public void OnRealtimeCustomRoomPropertiesChanged(RealtimeTable changes) => Look();

    private void Look()
    {
        var frame = Clock.SinceStart - lastLook;
        lastLook = Clock.SinceStart;
        // Who is out of the room can't know how the others fight on.
        if (!IsValid || BigBattleDataSynchroManager.IsAway) return;
        if (IsOffline || IsMaster)
        {
            if (IsStoppingTime || frame > STANDSTILL_TIME || sleptUntil is not null) Book((int)(Reading - exactTime));
            else Show(Reading);
            sleptUntil = null;
        }
        else
        {
            var line = RealtimeNetwork.Client;
            if (line.Silence > line.Limits.SilenceSeconds) sleptUntil = line.Timestamp;
            else if (RpcManager.Instance.HostTimestamp - sleptUntil > MILLISECOND_CORRECT_VALUE) sleptUntil = null;
            Show(IsStoppingTime || sleptUntil is not null ? Math.Min(exactTime, Reading) : Reading);
        }
    }

    /// <summary>Adds to the lost time. A room has the sum at once on this client, and a moment later on all others.</summary>
    private void Book(int seconds)
    {
        if (seconds < SERVER_SYNCHRO_TIME) return;
        if (IsOffline)
        {
            localLossTime += seconds;
            return;
        }
        RoomPropertiesData.SetLossTime(seconds);
        Debug.Log($"マスター：オンラインでロスタイム（{seconds}秒）をセット．");
    }

    private void Show(double time)
    {
        exactTime = time;
        SetTime((int)time);
    }

    public void SetTime(int newTime)
    {
        if (ElapsedTime == newTime) return;
        ElapsedTime = newTime;
        ticked.Raise(newTime);
    }

    /// <summary>The clock stands on this client until the result is disposed.</summary>
    public IDisposable StartStopTime()
    {
        var stop = new Stop(this);
        stops.Add(stop);
        Debug.Log("時間停止開始．");
        return stop;
    }

    private void End(Stop stop)
    {
        if (stops.Remove(stop) && !IsStoppingTime) SendEndStopTimeData();
    }

    /// <summary>The host says that its clock goes on. Nobody waits for that: a stop ends where it is held.</summary>
    public void SendEndStopTimeData()
    {
        if (IsOffline) SetEndStopTimeData();
        else if (IsMaster)
        {
            Debug.Log("マスター：時間停止解除送信．");
            RpcManager.Send(new GetEndStopTimeData());
        }
    }

    /// <summary>Nothing is left to do: here every stop is ended by who holds it, and each clock follows the lost time.</summary>
    public void SetEndStopTimeData() => Debug.Log("全クライアント：時間停止解除受信．");

    /// <summary>Somebody is back, and shows the time that the room had at that moment.</summary>
    public void ReturnTo(double moment) => Show(Reading - (RealtimeNetwork.Time - moment));

    /// <summary>The host says at which second the fight has ended.</summary>
    public void EndAt(int second) => Show(second);

    /// <summary>Negative once the stage's limit has passed.</summary>
    public int GetBattleRemainingTime()
    {
        var stage = MasterData.BigBattleStage[StageManager.Instance.stageInformation.stageData.id];
        return (isSoloBattle ? stage.solo_battle_time : stage.battle_time) - ElapsedTime;
    }

    public int GetLossTime() => IsOffline ? localLossTime : RoomPropertiesData.GetLossTime();

    public int GetBattleStartTime() => IsOffline ? offlineBattleStartTime : RoomPropertiesData.GetBattleStartTime();

    public void SetBattleStartTime()
    {
        if (!IsOffline) RoomPropertiesData.SetBattleStartTime();
        Debug.Log(IsOffline ? "オフラインでバトル開始時間をセットしました．" : "オンラインでバトル開始時間をセットしました．");
        offlineBattleStartTime = (int)Clock.SinceStart;
    }

    /// <summary>Lets the clock jump, and go on from there.</summary>
    public void SetDebugTime(int totalElapsedTime)
    {
        var jump = totalElapsedTime - ElapsedTime;
        debugElapsedTimeOffset += jump;
        exactTime += jump;
        SetTime(totalElapsedTime);
    }
}
