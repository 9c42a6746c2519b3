namespace ONYR.UI.Scenes.Myroom.Notice.Const;

/// <summary>What the game and the server's notice pages tell each other.</summary>
public static class NotificationConst
{
    public enum AnnounceType { UPDATE_TAB = 1, DEFECT_TAB = 2 }

    /// <summary>Keys of the query.</summary>
    public const string
        NOTIFICATION_REQUEST_PAGE_NO = "page_number",
        NOTIFICATION_REQUEST_ANNOUNCE_TYPE = "announce_type",
        NOTIFICATION_REQUEST_ANNOUNCE_ID = "announce_id";

    /// <summary>Where a page's link may send the player.</summary>
    public const string
        TRANSITION_GACHA_STRING = "gacha",
        TRANSITION_BIGBATTLE_STRING = "big_battle",
        TRANSITION_SHOP_STRING = "shop";
}
