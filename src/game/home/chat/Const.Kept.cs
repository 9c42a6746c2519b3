/*
 * Holds the chat's notices about dissolved groups, its ellipsis and its layout numbers.
 */
namespace ONYR.UI.Scenes.Myroom.Chat.Const;

public static partial class ChatConst
{
    public const string DISSOLUTION_ROOM_TEXT = "このグループは、すでに解散されました";
    /// <summary>
    /// Begins with a Japanese subject particle, so it only reads as a sentence with a name in
    /// front.
    /// </summary>
    public const string DISSOLUTION_ROOM_ERROR_TEXT = "が解散しました";
    public const string ABBREVIATION_STRING = "...";
    public const float STRING_LIMIT = 400, BOXCOLLIDER_SIZE_X = 700, BOXCOLLIDER_CENTER_X = -500, TOPMESSAGE_POSITION_OFFSET = 1;
    public const int GROUP_DETAIL_ICON_DEPTH = 6, GROUP_EXPULSION_RESULT_ICON_DEPTH = 4, COMMON_WINDOW_DEPTH_OFFSET = 5;
    public const int MEMBERS_INVITE_USE_SCROLL_BAR_LIST_COUNT = 4, GROUP_DETAIL_USE_SCROLL_BAR_LIST_COUNT = 4;
}
