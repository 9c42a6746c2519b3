namespace ONYR.Network.Realtime;

/// <summary>
/// Joins a world to the room service: runs the client once a frame and hands what it tells to listeners, hub and objects.
/// </summary>
public sealed class RealtimeSession : IRoomEvents, IDisposable
{
    private const string ObjectFolder = "Realtime/";

    /// <summary>
    /// How often a member may make the host answer at once, and the seconds until once more. An answer can be longer than its request:
    /// unchecked, a member could stay within the service's limits itself and drive the host beyond them.
    /// </summary>
    private const double Answers = 60, AnswerPause = 0.1;

    private readonly List<RealtimeView> views = [];
    private readonly Allowance<RealtimePlayer> answers = new(Answers, AnswerPause);
    private readonly HashSet<RealtimePlayer> putOut = [];
    private RealtimePlayer? host, formerHost;
    private double lastStream;

    public RealtimeSession()
    {
        var world = World.Current;
        Client = new(this, () => world.Clock.SinceStart);
        world.On(FramePhase.Input, Frame);
        Dial = DialSocket;
    }

    public RoomClient Client { get; }

    /// <summary>Opens a line to the service.</summary>
    public Func<IRoomLink> Dial { get; set; }

    /// <summary>Which application of the service the game belongs to.</summary>
    public string AppId { get; set; } = "";

    /// <summary>The service listens beside the web API.</summary>
    private static Uri Address => new("ws" + ServerContext.ApiServerUrl.TrimEnd('/')["http".Length..] + "/rooms");

    public IRoomLink DialSocket()
    {
        // A stepped clock says nothing about how long another process has taken.
        if (World.Current.IsStepped)
            Client.Limits = new() { SilenceSeconds = double.PositiveInfinity, ConnectSeconds = double.PositiveInfinity };
        return new WebSocketLink(Address, SignedHeaders(), HttpRequest.InvokerFor(Address));
    }

    /// <summary>A link is opened with the same proof of who calls as any call of the web API.</summary>
    public Dictionary<string, string> SignedHeaders() => new()
    {
        ["X-APPLICATION-HEADER"] = BigBattleMatchingApiClient.GetHttpRequestHeader()["X-APPLICATION-HEADER"],
        ["X-REALTIME-APP"] = AppId,
    };

    /// <summary>Raised each frame before anything is heard of the room.</summary>
    public event Action? Listening;

    /// <summary>How often a second the own objects send their state.</summary>
    public int StreamRate { get; set; } = 10;

    private void Frame()
    {
        Listening?.Invoke();
        // A frame's length is rarely exact: a little early keeps the rate.
        if (Client.InRoom && Clock.SinceStart - lastStream >= 0.95 / StreamRate) WriteStreams();
        Client.Dispatch();
    }

    private void WriteStreams()
    {
        lastStream = Clock.SinceStart;
        foreach (var view in views)
            if (view.Exists() && view.IsMine && view.Observed?.WriteStream() is { } value) Client.Stream(view.Number, value);
    }

    void IRoomEvents.Notice(RealtimeNotice notice, object? argument)
    {
        if (notice == RealtimeNotice.JoinedRoom) (host, formerHost) = (Client.MasterClient, null);
        if (notice == RealtimeNotice.MasterClientSwitched) (host, formerHost) = (Client.MasterClient, host);
        if (argument is PlayerChange change && IsFlooding(change.Player)) return;
        foreach (var listener in World.Current.Scenes.Find<IRealtimeListener>())
        {
            try
            {
                if (((Component)listener).Exists()) listener.OnRealtimeNotice(notice, argument);
            }
            catch (Exception e) { Log.Exception(e); }
        }
    }

    void IRoomEvents.Message(RealtimePlayer sender, long timestamp, string name, RealtimeTable payload)
    {
        var isRequest = RpcCodec.Find(name)?.Rules.Target == RpcTarget.MASTER_CLIENT;
        if (putOut.Contains(sender) || isRequest && IsFlooding(sender)) return;
        var written = Client.Written;
        RpcManager.Receive(name, payload, new(sender, timestamp), isFromHost: sender == host || sender == formerHost);
        // A blow or a step can have this client say something, too.
        if (!isRequest && Client.Written > written) IsFlooding(sender);
    }

    /// <summary>The host counts what it has to answer, and puts out who asks too often.</summary>
    private bool IsFlooding(RealtimePlayer member)
    {
        if (member.IsLocal || !Client.LocalPlayer.IsMasterClient || answers.Take(member, Clock.SinceStart)) return false;
        if (putOut.Add(member))
        {
            Debug.LogWarning($"{member} is put out: it asks too often.");
            Client.PutOut(member);
        }
        return true;
    }

    void IRoomEvents.Spawned(RealtimePlayer owner, int number, object? description)
    {
        if (description as object?[] is not [string name, Vector3 position, var data] || !name.All(char.IsAsciiLetterOrDigit)
            || !RpcCodec.IsFinite(position) || BuiltIn.Load<SceneObject>(ObjectFolder + name) is var template && !template.Exists())
        {
            Debug.LogWarning($"An object of {owner} is dropped: no such template.");
            return;
        }
        var view = template.Instantiate(position, Quaternion.Identity).GetComponent<RealtimeView>()!;
        (view.Owner, view.OwnerId, view.IsMine, view.Number) = (owner, owner.ID, owner.IsLocal, number);
        (view.InstantiationData, view.Observed) = (data as object?[], view.GetComponent<IRealtimeObject>());
        views.Add(view);
        view.Observed?.OnRealtimeInstantiate(view);
    }

    void IRoomEvents.Streamed(RealtimePlayer owner, int number, object? value)
    {
        if (value is null || !RpcCodec.IsFinite(value)) return;
        foreach (var view in views)
            if (view.Owner == owner && view.Number == number && view.Exists()) view.Observed?.ReadStream(value);
    }

    void IRoomEvents.Despawned(RealtimePlayer owner, int number) => Remove(view => view.Owner == owner && view.Number == number);

    void IRoomEvents.OwnerGone(RealtimePlayer owner)
    {
        answers.Forget(owner);
        putOut.Remove(owner);
        Remove(view => view.Owner == owner);
    }

    private void Remove(Predicate<RealtimeView> isGone)
    {
        foreach (var view in views.FindAll(isGone))
        {
            views.Remove(view);
            view.Owner = null;
            if (view.Exists()) view.SceneObject.Destroy();
        }
    }

    void IRoomEvents.Unreadable(RealtimePlayer sender, string what) =>
        Debug.LogWarning($"{what} from {sender} is dropped: it can't be read.");

    void IRoomEvents.Fault(Exception exception) => Log.Exception(exception);

    public void Dispose() => Client.Dispose();
}
