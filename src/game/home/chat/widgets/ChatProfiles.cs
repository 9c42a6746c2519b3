namespace ONYR.UI.Scenes.Myroom.Chat;

/// <summary>Shows who somebody in a chat is, when the player holds a message or a row.</summary>
internal static class ChatProfiles
{
    public static bool IsOwn(int userId) => userId == UserData.Player.Status!.user_id;

    /// <summary>Another player's profile, or for the player's own id the details of the unit.</summary>
    public static void Open(int userId, int unitId, FriendStatusChange? onUpdateFriendStatus, Action<bool>? onWindowActive = null)
    {
        OnyrSound.Instance.PlaySE(OutGameSEKind.ICON_HOLD_PRESS);
        if (NavigationHelper.IsTransition()) return;
        if (!IsOwn(userId))
            OtherPlayerInformationWindow.Open(
                new() { UserId = userId, OnUpdateFriendStatus = onUpdateFriendStatus, OnWindowActive = onWindowActive });
        else if (UserData.Player.UnitDataList?.Find(unit => unit.unit_id == unitId) is { } own)
            NavigationHelper.GoToWindow<UnitDetailWindow>(new UnitDetailWindowParameter
            {
                userUnit = own,
                ownerPlayer = UserData.Player,
                option = UnitDetailWindowOption.CreateChatPreset(),
                disableBackKey = false,
            });
    }

    /// <summary>A friend was won or lost: the cached rooms are out of date, and so is the friend list behind the chat.</summary>
    public static void ForgetFriends()
    {
        UserData.ChatFriendDataList.Clear();
        UserData.Player.IsFriendStatusUpdateInChat = true;
    }

    /// <summary>Lists show the members of a group as they show the rooms of friends.</summary>
    public static UserChatRoomData RowOf(UserChatMemberData member) => new()
    {
        user_id = member.user_id,
        chat_room_name = member.name,
        rank = member.rank,
        unit_id = member.unit_id,
        unit_level = member.unit_level,
        last_login_time = member.last_login_time,
        last_modified_datetime = member.last_modified_datetime,
        comment = member.comment,
        IsFriend = UserData.ChatFriendDataList.Exists(room => room.user_id == member.user_id),
    };
}
