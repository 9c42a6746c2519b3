using Plovak.Brova.Client.Purchase;
using static ONYR.Data.WebAPI.Tutorial.Response.GetTutorialListResponseData;

namespace ONYR.Data.DataCache;

/// <summary>
/// What the client keeps of the signed-in player between calls of the server, and what one screen leaves for the next.
/// Lists are missing until they were loaded.
/// </summary>
public static partial class UserData
{
    // Players

    [PerWorld] public static partial Player Player { get; private set; }
    [PerWorld] private static partial Dictionary<int, Player> otherPlayers { get; set; }
    [PerWorld(-1)] private static partial int NextTemporaryUserId { get; set; }

    public static int CurrentDeckNumber
    {
        get => Player.Status?.current_deck_number ?? 0;
        set
        {
            if (Player.Status is { } status) status.current_deck_number = value;
        }
    }

    // Answers of the server

    [PerWorld] public static partial List<ProductData>? ProductDataList { get; set; }

    /// <summary>Nothing fills it at present.</summary>
    [PerWorld] public static partial List<GetFriendListLiteResponseData.UserFriendLiteData>? FriendListLite { get; set; }
    [PerWorld] public static partial GetHomeDataResponseData? GetHomeDataResponseData { get; set; }
    [PerWorld] public static partial GetCommonDataResponseData? MyroomCommonDataResponseData { get; set; }
    [PerWorld] public static partial string[]? NGWords { get; set; }

    /// <summary>A <see cref="ONYR.UI.Scenes.Myroom.RestrictionTarget.RestrictionType"/>.</summary>
    [PerWorld] public static partial int RestrictionType { get; set; }
    [PerWorld] public static partial List<UserTutorialData>? TutorialList { get; set; }

    /// <summary>What the raid menu lists. Raids and stories change it: these are emptied then, and fetched anew.</summary>
    [PerWorld] public static partial List<TopResponseData.UserBigBattleAreaData> BigBattleAreaList { get; set; }
    [PerWorld]
    public static partial Dictionary<int, GetBigBattleStageListResponseData.UserBigBattleStageData[]> BigBattleStageDict { get; set; }
    [PerWorld] public static partial List<BigBattleStoryAreaListData>? BigBattleStoryAreaList { get; set; }
    [PerWorld] public static partial List<BaseUnitListData>? DictionaryUnitList { get; set; }
    [PerWorld] public static partial List<BaseWeaponListData>? DictionaryWeaponList { get; set; }
    [PerWorld] public static partial List<EnemyListData>? DictionaryEnemyList { get; set; }

    /// <summary>The banners that the gacha's list showed last; it opens by itself only for others.</summary>
    [PerWorld] public static partial List<int> LatestGachaBannerIdList { get; set; }

    // Chat

    [PerWorld] public static partial List<UserChatRoomData> ChatRoomDataList { get; set; }
    [PerWorld] public static partial List<UserChatRoomData> ChatFriendDataList { get; set; }
    [PerWorld] public static partial List<RealtimeChatBlockMessageData> RealtimeChatBlockMessageData { get; set; }
    [PerWorld] public static partial UserChatRoomData? SelectChatRoomData { get; set; }

    /// <summary>Groups and friends that were asked for help from the current raid room. Nothing fills them at present.</summary>
    [PerWorld] public static partial List<int>? RequestChatGroupIdList { get; set; }
    [PerWorld] public static partial List<int>? RequestFriendIdList { get; set; }

    // Left by one screen for the next

    /// <summary>Whose deck the raid's room shows. Nobody reads it at present.</summary>
    [PerWorld] public static partial int SelectUserId { get; set; }
    [PerWorld] public static partial int SelectBigBattleStageId { get; set; }

    /// <summary>The same stage's row. Nobody reads it at present.</summary>
    [PerWorld] public static partial MasterBigBattleStageData? SelectMasterBigBattleStageData { get; set; }
    [PerWorld] public static partial MasterBigBattleAreaData? SelectMasterBigBattleAreaData { get; set; }
    [PerWorld] public static partial BigBattleStartData? BigBattleStartData { get; set; }
    [PerWorld] public static partial StoryTransitionParameter? StoryTransitionParameter { get; set; }
    [PerWorld] public static partial DictionaryDetailTransitionParameter? DictionaryDetailTransitionParameter { get; set; }
    [PerWorld] public static partial ScreenParameter? CacheScreenParam { get; set; }

    /// <summary>Nobody reads it at present.</summary>
    [PerWorld] public static partial string? HomeCurrentBackgroundName { get; set; }

    /// <summary>When the raids' areas were fetched: the minutes that they tell count from then.</summary>
    [PerWorld] public static partial DateTime GetBigBattleAreaListApiRequestTime { get; set; }

    /// <summary>The raid menu opens the chosen area's stages by itself, since a story has just led there.</summary>
    [PerWorld] public static partial bool isAutoPlayBigBattleSelectAnimation { get; set; }

    /// <summary>A tutorial's story is played, and the menu behind it opens the guide next.</summary>
    [PerWorld] public static partial bool IsOpenTutorialMyroomGuide { get; set; }

    // What has been shown in this run: the opening film, and how the home comes into place for the first time
    [PerWorld] public static partial bool IsMoviePlayed { get; set; }
    [PerWorld] public static partial bool IsFirstProduction { get; set; }

    /// <summary>The dictionary's lists are older than the player's units and weapons.</summary>
    [PerWorld] public static partial bool isUpdateUserUnit { get; set; }
    [PerWorld] public static partial bool isUpdateUserWeapon { get; set; }

    /// <summary>The device has another account now: drops what is fetched only when it is missing, and the chats that were read.</summary>
    public static void ForgetAccount()
    {
        (BigBattleStoryAreaList, DictionaryUnitList, DictionaryWeaponList, DictionaryEnemyList) = (null, null, null, null);
        (GetHomeDataResponseData, MyroomCommonDataResponseData, StoryTransitionParameter, CacheScreenParam) = (null, null, null, null);
        (BigBattleAreaList, BigBattleStageDict, ChatRoomDataList, ChatFriendDataList, SelectChatRoomData) = ([], [], [], [], null);
        ChatLocalMessageManager.DeleteAll();
    }

    /// <summary>A negative id for a record that the server never gave out; each is used once.</summary>
    public static int IssueTemporaryUserId() => NextTemporaryUserId--;

    public static Player? GetPlayer(int userId) => otherPlayers.GetValueOrDefault(userId);
    public static void AddPlayer(Player player) => otherPlayers[player.Status!.user_id] = player;
    public static void RemovePlayer(Player player) => RemovePlayer(player.Status!.user_id);
    public static void RemovePlayer(int userId) => otherPlayers.Remove(userId);

    public static bool IsContainsNGWord(string text) => Array.Exists(NGWords ?? [], text.Contains);

    /// <summary>The parameter, or for a screen that is opened without one the last it had.</summary>
    public static ScreenParameter? GetUseScreenParameter(ScreenParameter? useScreenParam, bool isUpdateCache)
    {
        var used = useScreenParam ?? CacheScreenParam;
        if (isUpdateCache) CacheScreenParam = used;
        return used;
    }
}
