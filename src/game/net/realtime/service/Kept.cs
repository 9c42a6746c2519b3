/*
 * Adds further requests to the operator, the network and the room classes. The operator's methods
 * wrap a RealtimeRoom request in a task that waits for its notice. The "uid" methods rest on
 * RegistUid: until a member has called it, the others can't find that member by uid.
 */
using static ONYR.Rooms.RealtimeNotice;

namespace ONYR.Network.Realtime;

public partial class RealtimeAsyncOperator
{
    public Task JoinOrCreateRoomAsync(string name, byte maxPlayers, RealtimeTable? properties, RealtimeCompleteDelegate? callback = null) =>
        JoinOrCreateRoomAsync(name, maxPlayers, true, true, true, properties, callback);

    /// <summary>
    /// A refusal or a lost link fails the task, and the callback hears of success alone.
    /// </summary>
    public Task JoinOrCreateRoomAsync(string name, byte maxPlayers, bool isVisible, bool isOpen, bool cleansUpOnLeave,
        RealtimeTable? properties, RealtimeCompleteDelegate? callback = null) => new(Waiting(
        () => RealtimeRoom.JoinOrCreateRoom(name, maxPlayers, isVisible, isOpen, cleansUpOnLeave, properties),
        RealtimeNotice.JoinedRoom, JoinRoomFailed, callback));

    /// <summary>
    /// Unlike JoinOrCreateRoomAsync, this doesn't fail the task: the callback gets
    /// RandomJoinFailed, also when the link was lost.
    /// </summary>
    public Task JoinRandomRoomAsync(
        RealtimeTable? expected, byte maxPlayers, string lobby, string sqlFilter, RealtimeCompleteDelegate? callback = null) =>
        new(WaitingJoinRoom(() => RealtimeRoom.RandomJoinRoom(expected, maxPlayers, lobby, sqlFilter), RandomJoinFailed, callback));

    public RealtimeNotice LastMessage => lastMessage;
    /// <summary>
    /// Null until the first refusal; a later success doesn't clear it.
    /// </summary>
    public RoomRefusal? GetLastErrorResponse() => lastErrorResponses;
    /// <summary>
    /// Also stores what it finds, so a link made before this component listened counts. The
    /// ConnectionLost notice sets it back.
    /// </summary>
    public bool IsConnectServer() => isConnectServer |= RealtimeNetwork.Connected;
}

public static partial class RealtimeNetwork
{
    /// <summary>Ends an own object for all members.</summary>
    public static void Destroy(RealtimeView view)
    {
        // Views are told apart by owner and number together, but Despawn gets only the number, so
        // another member's view must stop here.
        if (view.IsMine) Client.Despawn(view.Number);
    }
}

public static partial class RealtimeRoom
{
    public const int DEFAULT_HOST_UID = -1;
    public const string CUSTOM_PROPERTY_KEY_UID = "uid";

    public static Task Connect(ConnectServerType serverType) => new Task(Wait.For(null)).OnComplete(_ => Connect(""));

    /// <summary>The "uid" of the master.</summary>
    public static int HostUid => Client.MasterClient?.CustomProperties.Get(CUSTOM_PROPERTY_KEY_UID, DEFAULT_HOST_UID) ?? DEFAULT_HOST_UID;

    public static bool JoinOrCreateRoom(
        string name, byte maxPlayers, bool isVisible, bool isOpen, bool cleansUpOnLeave, RealtimeTable? properties) =>
        Client.JoinOrCreateRoom(name, new(defaultLobby, maxPlayers, isOpen, isVisible, properties ?? [], [], ForStrangers));

    public static void RegistUid(int uid) => Client.SetOwnProperties(new() { [CUSTOM_PROPERTY_KEY_UID] = uid });

    /// <summary>
    /// A member without a uid gives null, which equals no number, not even -1.
    /// </summary>
    public static bool SetHostUser(int uid) =>
        Client.Players.FirstOrDefault(player => UidOf(player) == uid) is { } found && Client.SetMasterClient(found);

    public static List<int> GetUidList()
    {
        foreach (var player in Client.Players.Where(player => UidOf(player) is null))
            Debug.LogError("Not Contains uid Key in customProperties. PlayerID is " + player.ID);
        // OfType drops the nulls: uids 5, none and 8 give [5, 8], so positions needn't match
        // Players.
        return [.. Client.Players.Select(UidOf).OfType<int>()];
    }

    private static int? UidOf(RealtimePlayer player) => player.CustomProperties.GetValueOrDefault(CUSTOM_PROPERTY_KEY_UID) as int?;
}
