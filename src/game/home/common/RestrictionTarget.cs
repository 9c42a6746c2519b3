namespace ONYR.UI.Scenes.Myroom;

/// <summary>What players may still do whom the operator has restricted.</summary>
public static class RestrictionTarget
{
    public enum RestrictionType { NONE = 0, ALL = 1, CHAT = 2 }

    /// <summary>
    /// Whoever may not chat may still read. A group's members are listed where the group is changed, so that their list is stopped, too.
    /// </summary>
    private static readonly Type[] RestrictionChatApiResponceArray =
    [
        typeof(CreateGroupChatRoomResponseData), typeof(ExitGroupChatRoomResponseData), typeof(GetGroupChatMemberListResponseData),
        typeof(InviteGroupChatRoomResponseData), typeof(SendChatMessageResponseData), typeof(SetChatBlockUserResponseData),
        typeof(SetGroupChatRoomNameResponseData),
    ];

    /// <summary>
    /// These go on even when no menu is open to the player: chats can be read, and the notice learns whether the restriction still holds.
    /// </summary>
    private static readonly Type[] PermissionApiResponceArray =
    [
        typeof(GetChatBlockUserListResponseData), typeof(GetChatMessageListResponseData), typeof(GetChatNoticeFlagResponseData),
        typeof(GetChatRoomListResponseData), typeof(GetConstDataResponseData),
    ];

    private static readonly Type[] RestrictionBigBattleResurtApiResponceArray = [typeof(EntryRoomResponseData)];

    /// <summary>No menu is open to the player.</summary>
    public static bool IsShutOut => UserData.RestrictionType == (int)RestrictionType.ALL;

    public static Task TellAsync() => RestrictionWindow.Instance!.OpenAsync(RestrictionWindow.DisplayType.MYROOM);

    /// <summary>Whether an answer that came with a restriction stops the player, and what he is told then.</summary>
    public static bool TryGetRestrictionDsiplayType(Type responseType, out RestrictionWindow.DisplayType displayType)
    {
        displayType = RestrictionWindow.DisplayType.CHAT;
        if (NavigationHelper.CompareScene(SceneType.BIG_BATTLE_SCENE) || UserData.RestrictionType == (int)RestrictionType.NONE)
            return false;
        if (RestrictionChatApiResponceArray.Contains(responseType)) return true;
        if (!IsShutOut || NavigationHelper.CompareScene(SceneType.BIG_BATTLE_ROOM_SCENE)) return false;
        // Who is in a raid already may finish it, but not enter the next room.
        if (NavigationHelper.CompareScene(SceneType.BIG_BATTLE_RESULT_SCENE)
            && !RestrictionBigBattleResurtApiResponceArray.Contains(responseType)) return false;
        displayType = RestrictionWindow.DisplayType.MYROOM;
        return !PermissionApiResponceArray.Contains(responseType);
    }
}
