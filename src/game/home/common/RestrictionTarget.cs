namespace ONYR.UI.Scenes.Myroom;

/// <summary>What players may still do whom the operator has restricted.</summary>
public static class RestrictionTarget
{
    public enum RestrictionType { NONE = 0, ALL = 1, CHAT = 2 }

    /// <summary>Where the player is told.</summary>
    public enum DisplayType { TITLE = 0, CHAT = 1, MYROOM = 2 }

    /// <summary>Answers by the names of their records.</summary>
    private static readonly string[] RestrictionChatApiResponceArray =
    [
        "CreateGroupChatRoomResponseData", "ExitGroupChatRoomResponseData", "GetGroupChatMemberListResponseData", "InviteGroupChatRoomResponseData",
        "SendChatMessageResponseData", "SetChatBlockUserResponseData", "SetGroupChatRoomNameResponseData",
    ];

    private static readonly string[] PermissionApiResponceArray =
    [
        "GetChatBlockUserListResponseData", "GetChatMessageListResponseData", "GetChatNoticeFlagResponseData", "GetChatRoomListResponseData", "GetConstDataResponseData",
    ];

    private static readonly string[] RestrictionBigBattleResurtApiResponceArray = ["EntryRoomResponseData"];

    /// <summary>No menu is open to the player.</summary>
    public static bool IsShutOut => UserData.RestrictionType == (int)RestrictionType.ALL;

    /// <summary>Ends at the title.</summary>
    public static IEnumerator TellAsync() => Dialogs.TellAsync("ご利用のアカウントは現在制限されています。\nタイトルに戻ります。",
        () => CommonManager.IntrruptGoToScene(SceneType.TITLE_SCENE));

    /// <summary>Whether an answer that came with a restriction stops the player, and what he is told then.</summary>
    public static bool TryGetRestrictionDsiplayType(Type responseType, out DisplayType displayType)
    {
        displayType = DisplayType.CHAT;
        if (NavigationHelper.CompareScene(SceneType.BIG_BATTLE_SCENE) || UserData.RestrictionType == (int)RestrictionType.NONE) return false;
        if (RestrictionChatApiResponceArray.Contains(responseType.Name)) return true;
        if (!IsShutOut || NavigationHelper.CompareScene(SceneType.BIG_BATTLE_ROOM_SCENE)) return false;
        if (NavigationHelper.CompareScene(SceneType.BIG_BATTLE_RESULT_SCENE) && !RestrictionBigBattleResurtApiResponceArray.Contains(responseType.Name)) return false;
        displayType = DisplayType.MYROOM;
        return !PermissionApiResponceArray.Contains(responseType.Name);
    }
}
