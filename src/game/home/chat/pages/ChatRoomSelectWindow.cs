namespace ONYR.UI.Scenes.Myroom.Chat;

public abstract class ChatRoomSelectWindowParameter : ChatDisplayObjectParameterBase
{
    /// <summary>Is told when a room has been chosen.</summary>
    public Action<ChatWindowState>? ChangeState { get; set; }
    /// <summary>Is told when the player closes the list instead.</summary>
    public Action? CloseSelectWindow { get; set; }
    public ChatNewWindowController? chatNewWindowController { get; set; }
}

/// <summary>A page below one of the chat's tabs: the rooms of one kind, the one with the latest message first.</summary>
public abstract class ChatRoomSelectWindow<TParameter> : ChatDisplayObjectBase where TParameter : ChatRoomSelectWindowParameter, new()
{
    private bool isChatWindowOpen;

    protected TParameter WindowParam { get; private set; } = new();

    protected List<UserChatRoomData> Rooms => RoomType == ChatRoomType.GROUP ? UserData.ChatRoomDataList : UserData.ChatFriendDataList;

    protected abstract ChatRoomType RoomType { get; }
    protected abstract int MostRooms { get; }
    /// <summary>The cached rooms are not to be trusted.</summary>
    protected abstract bool IsUpdateList { get; }

    public override Task InitializeAsync(ChatDisplayObjectParameterBase? parameter)
    {
        WindowParam = parameter as TParameter ?? new();
        return new(Load(IsUpdateList));
    }

    public override Task OnInactiveAsync(ChatDisplayObjectParameterBase? parameter)
    {
        Hide();
        if (isChatWindowOpen) WindowParam.ChangeState?.Invoke(ChatWindowState.OPEN);
        isChatWindowOpen = false;
        return Task.Empty();
    }

    /// <summary>Shows the rooms and the page's own button.</summary>
    protected abstract void Show();

    protected abstract void Hide();

    protected IEnumerator Load(bool isUpdate)
    {
        if (isUpdate || Rooms is []) yield return Header.FetchRooms(RoomType);
        Rooms.Sort((a, b) => (ChatStaticFunction.TimeOf(b.last_modified_datetime), b.chat_room_id)
            .CompareTo((ChatStaticFunction.TimeOf(a.last_modified_datetime), a.chat_room_id)));
        Header.SetHeaderButtonActive(true);
        Header.SwitchNumberSprite(RoomType == ChatRoomType.GROUP);
        (Header.ListNumberLabel.Text, Header.ListMaxLabel.Text) = ($"{Rooms.Count}", $"{MostRooms}");
        Header.ViewBaseSpriteGO.SetActive(Rooms.Count > 0);
        Header.EnableEmptyGroupNavi(Rooms is [] && RoomType == ChatRoomType.GROUP);
        Header.EnableEmptyFriendNavi(Rooms is [] && RoomType == ChatRoomType.FRIEND);
        Show();
    }

    protected void OnSelectRoom(UserChatRoomData room)
    {
        if (State != ObjectState.ACTIVE) return;
        (UserData.SelectChatRoomData, isChatWindowOpen) = (room, true);
        ChatDisplayObjectController.InactiveCurrentObject(WindowParam);
    }
}
