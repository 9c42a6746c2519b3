/*
 * Connects to the realtime service, makes or joins a room by name, and takes its members into a
 * raid scene. The buttons mostly send requests; the answers come back through OnRealtimeNotice,
 * which writes the status and decides which panels are shown. The JoinedRoom notice starts
 * JoinRaid, which reports to the server and shows the battle panel only if that succeeds. From
 * then on either the button or a changed room status calls GotoBattle, and hasLeft lets it change
 * the scene only once.
 */
using ONYR.Data.WebAPI.Debug.Room;

namespace ONYR.UI.Scenes.Tools.BattleMatchingSimulate;

/// <summary>Lets developers meet in a room by its name, and go straight into a raid together.</summary>
public sealed class BattleMatchingSimulateScene : NavigationScene, IRealtimeListener
{
    private const RealtimeRoom.RoomIdPrefix Prefix = RealtimeRoom.RoomIdPrefix.BigBattleRoom;

    /// <summary>
    /// GotoBattle alone reads this, and goes on only for BIG_BATTLE. ConnectRealtime does not pass
    /// it to the connection.
    /// </summary>
    private RealtimeRoom.ConnectServerType connectType = RealtimeRoom.ConnectServerType.BIG_BATTLE;
    private bool hasLeft;

    /// <summary>The game server whose rooms are used; empty for the chosen one.</summary>
    [Authored] public string serverAddress { get; set; } = "";

    [Authored] public string gameVersion { get; set; } = "";

    [Authored] private TextInput roomIdInput { get; set; } = null!;
    [Authored] private TextInput maxPlayerInput { get; set; } = null!;
    [Authored] private TextInput stageIdInput { get; set; } = null!;
    [Authored] private TextInput userNameInput { get; set; } = null!;
    [Authored] private PopupList connectTypePopup { get; set; } = null!;
    [Authored] private PopupList deckNumberPopup { get; set; } = null!;
    [Authored] private PopupList firstPositionPopup { get; set; } = null!;
    [Authored] private SceneObject roomSettingObject { get; set; } = null!;
    [Authored] private SceneObject battleSettingObject { get; set; } = null!;

    /// <summary>Shows the last event.</summary>
    [Authored] private Label StatusLabel { get; set; } = null!;

    public override Task LoadSceneAsync(SceneParameter? parameter) => Task.Empty();
    public override Task UnloadSceneAsync(SceneParameter? parameter) => Task.Empty();

    protected override void Created()
    {
        ShowSettings(room: false, battle: false);
        connectTypePopup.Offer(Enum.GetNames<RealtimeRoom.ConnectServerType>());
        roomIdInput.Value = RealtimeRoom.CreateRoomName(BootStrapDebugMenu.GetDummyRoomId(), Prefix);
    }

    [Callable]
    public void ConnectRealtime()
    {
        if (serverAddress.Length > 0) ServerContext.ApiServerUrl = serverAddress;
        // When Connect returns false on a connection that is already up, the room panel is opened
        // here. Otherwise it waits for the Connected or ConnectedToMaster notice.
        if (!RealtimeRoom.Connect(gameVersion) && RealtimeNetwork.Connected) roomSettingObject.SetActive(true);
    }

    [Callable]
    public void CreateRoom()
    {
        // The limit must fit a byte: "300" is logged as an error, and neither the stage is read
        // nor the room made.
        if (maxPlayerInput.TryRead(out byte most) && stageIdInput.TryRead(out int stageId)) StartRoutine(Create(roomIdInput.Value));

        // The room service makes only the rooms that the server has allowed.
        IEnumerator Create(string name)
        {
            // The number is what remains of the name without its prefix: "BigBattleRoom_42" gives
            // 42, while a free name such as "test" gives 0.
            var number = int.TryParse(name.Replace($"{Prefix}_", ""), out var id) ? id : 0;
            var open = RoomApiClient.OpenRoom(new() { room_name = name, big_battle_room_id = number, big_battle_stage_id = stageId });
            yield return open;
            // The name was taken when the button was pressed, so typing during the wait cannot
            // make a room other than the one just opened.
            if (open.Succeeded) RealtimeRoom.CreateRoom(name, most, isVisible: true, isOpen: true, cleansUpOnLeave: true, null, null);
        }
    }

    [Callable] public void JoinRoom() => RealtimeRoom.JoinRoom(roomIdInput.Value);
    [Callable] private void LeaveRoom() => RealtimeRoom.LeaveRoom();
    /// <summary>
    /// Parse throws on an unknown name, so the list must hold the enum's own names, as Created
    /// fills it.
    /// </summary>
    [Callable] public void ChangeConnectType() => connectType = Enum.Parse<RealtimeRoom.ConnectServerType>(connectTypePopup.Value);

    [Callable]
    public void ChangeDeckNumber()
    {
        if (deckNumberPopup.TryRead(out int number)) UserData.CurrentDeckNumber = number;
    }

    /// <summary>The others in the room follow, since a raid waits for all of them.</summary>
    [Callable]
    public void GotoBattle()
    {
        RealtimeNetwork.LocalPlayer.NickName = userNameInput.Value;
        // An unreadable position returns before hasLeft is set, so the button can be tried again.
        // Testing hasLeft first keeps repeated calls from logging input errors.
        if (hasLeft || connectType != RealtimeRoom.ConnectServerType.BIG_BATTLE || !firstPositionPopup.TryRead(out int group)) return;
        // Must be set before the status changes: that change can come back as
        // RoomPropertiesChanged, which calls this method again and would start a second change of
        // scenes.
        hasLeft = true;
        RoomPropertiesData.ChangeRoomBattleStatus(RoomPropertiesData.RoomBattleStatus.BATTLE_STARTED);
        NavigationHelper.GoToScene(SceneType.BIG_BATTLE_SCENE,
            new BigBattleSceneParameter { firstPositionGroup = group });
    }

    public void OnRealtimeNotice(RealtimeNotice notice, object? argument)
    {
        switch (notice)
        {
            // The condition covers both notices. Whichever comes first shows the panel, and the
            // other then matches no case, so it cannot hide the battle panel again.
            case RealtimeNotice.Connected or RealtimeNotice.ConnectedToMaster when !roomSettingObject.ActiveSelf:
                ShowSettings(room: true, battle: false);
                Tell("RealtimeServer接続成功");
                break;
            case RealtimeNotice.JoinedRoom:
                Tell("ルーム参加成功: " + RealtimeNetwork.Room!.Name);
                StartRoutine(JoinRaid());
                break;
            // Hiding the room panel also re-arms the connection case above, so the next Connected
            // or ConnectedToMaster brings it back.
            case RealtimeNotice.LeftRoom or RealtimeNotice.Disconnected:
                ShowSettings(room: false, battle: false);
                Tell(notice == RealtimeNotice.LeftRoom ? "ルーム退室" : "RealtimeServer接続解除");
                break;
            case RealtimeNotice.ConnectionLost: Tell("RealtimeServer切断", isError: true); break;
            case RealtimeNotice.ConnectFailed: Tell("RealtimeServer接続失敗", isError: true); break;
            case RealtimeNotice.CreatedRoom: Tell("ルーム作成成功"); break;
            case RealtimeNotice.CreateRoomFailed: Tell("ルーム作成失敗", isError: true); break;
            case RealtimeNotice.JoinRoomFailed: Tell("ルーム参加失敗", isError: true); break;
            case RealtimeNotice.JoinedLobby: Tell("ロビー入室"); break;
            case RealtimeNotice.LeftLobby: Tell("ロビー退室"); break;
            case RealtimeNotice.MasterClientSwitched: Tell("ホストユーザ切り替え"); break;
            case RealtimeNotice.RoomListUpdated: Tell("ルーム内メンバーリスト更新"); break;
            case RealtimeNotice.PlayerConnected or RealtimeNotice.PlayerDisconnected:
                Tell($"ルームの人数: {RealtimeNetwork.PlayerList.Count}");
                break;
            // The battle panel serves as the sign that JoinRaid is through. Earlier property
            // changes are ignored, so a member does not follow into battle before the join has
            // succeeded.
            case RealtimeNotice.RoomPropertiesChanged when battleSettingObject.ActiveSelf:
                if (RoomPropertiesData.GetRoomBattleStatus() == RoomPropertiesData.RoomBattleStatus.BATTLE_STARTED) GotoBattle();
                break;
        }
    }

    /// <summary>Does what a waiting room would: the server and the others learn who has come.</summary>
    private IEnumerator JoinRaid()
    {
        var join = RoomApiClient.JoinRaid(RealtimeRoom.GetRoomId(Prefix), raid =>
        {
            UserData.SelectBigBattleStageId = raid.big_battle_stage_id;
            // The count belongs to the room as a whole, so only the master client writes it, while
            // each member keeps the stage for itself.
            if (RealtimeNetwork.IsMasterClient) RoomPropertiesData.SetRoomIncrementCount(raid.room_increment_count);
        });
        yield return join;
        // The room may have been left while the server answered. Going on would show the battle
        // panel again after LeftRoom had hidden it.
        if (!join.Succeeded || !RealtimeNetwork.InRoom) yield break;
        MatchingPlayerProperty.SetPlayerProperties();
        ShowSettings(room: true, battle: true);
    }

    private void ShowSettings(bool room, bool battle)
    {
        roomSettingObject.SetActive(room);
        battleSettingObject.SetActive(battle);
    }

    private void Tell(string text, bool isError = false)
    {
        StatusLabel.Text = text;
        if (isError) Debug.LogError(text);
        else Debug.Log(text);
    }
}
