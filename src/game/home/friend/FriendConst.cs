/*
 * Names the lists and holds the texts, number formats and heading sprites that the friend screens
 * look up. The TextOf overloads turn the status of a call into its message. They return null for
 * an undefined value, and Tell then opens no dialog, so the step that would follow it doesn't run
 * either.
 */
namespace ONYR.UI.Scenes.Myroom.Menu.Friend;

/// <summary>The three tabs of the friend list, in their order, and the list of the search.</summary>
public enum UserListType { FRIEND = 0, ACCEPT = 1, REQUEST = 2, SEARCH = 3 }

/// <summary>What the friend screens and the profile window say.</summary>
public static class FriendConst
{
    /// <summary>
    /// Takes its number from the shared limits, so a change there carries over when the code is
    /// compiled.
    /// </summary>
    public const int SEARCH_ID_INPUT_CHAR_NUM = (int)ONYR.UI.Common.Const.CharLimitType.FRIEND_ID;
    /// <summary>
    /// The count comes first, the limit second. The full form colours only the count red: 30 of 30
    /// becomes [ff0000]30[-]/30.
    /// </summary>
    public const string COUNT_FORMAT = "{0}/{1}", COUNT_FULL_FORMAT = "[ff0000]{0}[-]/{1}";
    public const string RELEASE_TITLE = "フレンド解除", RELEASE_QUESTION = "選択されたフレンドを解除しますか？", RELEASED = "フレンドを解除しました";
    public const string REJECT_ALL_TITLE = "一括申請拒否", REJECT_ALL_QUESTION = "申請を一括で拒否しますか？", REJECTED = "拒否しました";
    public const string SEARCH_ID_TITLE = "IDで検索", SEARCH_ID_HEADLINE = "あなたのプレイヤーID : {0}", OWN_ID = "自分のユーザーIDです";
    public const string ID_NOT_FOUND = "入力したIDはみつかりませんでした\n\nお確かめのうえ再度入力して下さい";
    /// <summary>
    /// Shared by two cases in which the request no longer exists: the sender withdrew it before the
    /// accept, or the receiver rejected it before the cancel.
    /// </summary>
    private const string RequestGone = "既に申請はキャンセルされています";

    /// <summary>None for a code that this version doesn't know; here and below.</summary>
    public static string? TextOf(RequestFriendApiResponseStatus answer) => answer switch
    {
        RequestFriendApiResponseStatus.OK => "申請しました",
        RequestFriendApiResponseStatus.OWN_REQUEST_MAX => "申請数が最大です\n\nこれ以上申請することはできません",
        RequestFriendApiResponseStatus.OPPONENT_REQUEST_MAX => "相手の受付数が最大です\n\n申請することはできません",
        RequestFriendApiResponseStatus.ALREADY_FRIEND_OR_OPPONENT_REQUESTED => "既にフレンドとなっています",
        RequestFriendApiResponseStatus.BECAME_FRIEND => "フレンドになりました",
        RequestFriendApiResponseStatus.OPPONENT_FRIEND_MAX => "相手のフレンド数が最大です\n\n申請することはできません",
        RequestFriendApiResponseStatus.OWN_FRIEND_MAX => "自分のフレンド数が最大です\n\n申請することはできません",
        _ => null,
    };

    public static string? TextOf(AcceptFriendRequestApiResponseStatus answer) => answer switch
    {
        AcceptFriendRequestApiResponseStatus.OK => "申請を承認しました",
        AcceptFriendRequestApiResponseStatus.OPPONENT_CANCEL => RequestGone,
        AcceptFriendRequestApiResponseStatus.OPPONENT_FRIEND_MAX => "相手のフレンド数が最大です\n\nフレンドになる事はできません",
        AcceptFriendRequestApiResponseStatus.OWN_FRIEND_MAX => "自分のフレンド数が最大です\n\nフレンドになる事はできません",
        _ => null,
    };

    public static string? TextOf(CancelFriendRequestApiResponseStatus answer) => answer switch
    {
        CancelFriendRequestApiResponseStatus.OK => "申請を取り消しました",
        CancelFriendRequestApiResponseStatus.OPPONENT_ACCEPT => "既にフレンドとなっています\n\n一度フレンド状態を確認してください",
        CancelFriendRequestApiResponseStatus.OPPONENT_REJECT => RequestGone,
        _ => null,
    };

    /// <summary>
    /// The search has no heading of its own and gets null, on which SetListInfo leaves the sprite
    /// as it is.
    /// </summary>
    public static string? HeaderSpriteOf(UserListType list) => list switch
    {
        UserListType.FRIEND => "txt_friend",
        UserListType.ACCEPT => "txt_approvalpend",
        UserListType.REQUEST => "txt_requesting",
        _ => null,
    };
}
