using static ONYR.Rooms.RealtimeNotice;

namespace ONYR.Network.Realtime;

/// <summary>Is told the notice that has ended a wait.</summary>
public delegate void RealtimeCompleteDelegate(RealtimeNotice message);

/// <summary>Turns the room service's requests into tasks that end with the notice that answers them.</summary>
public sealed partial class RealtimeAsyncOperator : ComponentBase, IRealtimeListener
{
    private readonly HashSet<RealtimeNotice> received = [];
    private RealtimeNotice lastMessage = ConnectionLost;
    private RoomRefusal? lastErrorResponses;
    private bool isConnectServer;

    /// <summary>Always ends by calling back; a failure also fails the task. There is one type of server.</summary>
    public Task ConnectAsync(RealtimeRoom.ConnectServerType serverType, RealtimeCompleteDelegate? callback = null)
    {
        if (RealtimeNetwork.Connected)
        {
            callback?.Invoke(ConnectedToMaster);
            return Task.Empty();
        }
        return new Task(Waiting(() => RealtimeRoom.Connect(""), ConnectedToMaster, ConnectFailed, callback))
            .OnError<RealtimeException>(error =>
        {
            Debug.LogError(error.RealtimeMessage);
            callback?.Invoke(error.RealtimeMessage);
        });
    }

    public Task CreateRoomAsync(
        string name, byte maxPlayers, RealtimeTable? properties, string[]? lobbyKeys, RealtimeCompleteDelegate? callback = null) =>
        CreateRoomAsync(name, maxPlayers, true, true, cleansUpOnLeave: true, properties, lobbyKeys, callback);

    /// <summary>Calls back only on success; otherwise the task fails.</summary>
    public Task CreateRoomAsync(string name, byte maxPlayers, bool isVisible, bool isOpen, bool cleansUpOnLeave,
        RealtimeTable? properties, string[]? lobbyKeys, RealtimeCompleteDelegate? callback = null) => new(Waiting(
        () => RealtimeRoom.CreateRoom(name, maxPlayers, isVisible, isOpen, cleansUpOnLeave, properties, lobbyKeys),
        RealtimeNotice.JoinedRoom, CreateRoomFailed, callback));

    /// <summary>A failure is told to the callback alone.</summary>
    public Task JoinRoomAsync(string name, RealtimeCompleteDelegate? callback = null) =>
        new(WaitingJoinRoom(() => RealtimeRoom.JoinRoom(name), JoinRoomFailed, callback));

    private IEnumerator Waiting(Func<bool> request, RealtimeNotice success, RealtimeNotice failure, RealtimeCompleteDelegate? callback)
    {
        RealtimeNotice[] ends = [failure, ConnectionLost, Disconnected];
        yield return Answer(request, [success, .. ends]);
        if (IsReceivedMessage(ends)) throw new RealtimeException(ends.First(IsReceivedMessage));
        callback?.Invoke(success);
    }

    private IEnumerator WaitingJoinRoom(Func<bool> request, RealtimeNotice failure, RealtimeCompleteDelegate? callback)
    {
        yield return Answer(request, [RealtimeNotice.JoinedRoom, failure, ConnectionLost, Disconnected]);
        callback?.Invoke(IsReceivedMessage(RealtimeNotice.JoinedRoom) ? RealtimeNotice.JoinedRoom : failure);
    }

    /// <summary>What an earlier try has left is forgotten first, or it would answer this one.</summary>
    private IEnumerator Answer(Func<bool> request, RealtimeNotice[] answers)
    {
        MessageOff(answers);
        request();
        while (!IsReceivedMessage(answers)) yield return null;
    }

    public void MessageOn(RealtimeNotice message) => received.Add(message);

    public void MessageOff(params RealtimeNotice[] messages) => received.ExceptWith(messages);

    public bool IsReceivedMessage(RealtimeNotice message) => received.Contains(message);

    public bool IsReceivedMessage(RealtimeNotice[] messages) => received.Overlaps(messages);

    public void SetLastMessage(RealtimeNotice message) => MessageOn(lastMessage = message);

    public void OnRealtimeNotice(RealtimeNotice notice, object? argument)
    {
        if (notice is PlayerConnected or PlayerDisconnected or RoomPropertiesChanged or PlayerPropertiesChanged) return;
        SetLastMessage(notice);
        if (notice is Connected or ConnectionLost) isConnectServer = notice == Connected;
        if (argument is RoomRefusal refusal) lastErrorResponses = refusal;
        // Matching asks four times a second, and "no room yet" is its usual answer.
        if (argument is RoomRefusal.NoMatch) Debug.Log($"{notice} {argument}");
        else if (argument is RoomRefusal || notice is ConnectionLost or ConnectFailed) Debug.LogError($"{notice} {argument}");
        else Debug.Log(notice == RealtimeNotice.JoinedRoom ? $"{notice} {RealtimeNetwork.Room?.Name}" : notice);
    }
}
