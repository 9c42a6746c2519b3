/*
 * Gathers the fixed values of the chat: texts for results and errors, the polling interval, and
 * the measures of the message list and the operator's line. The longer error texts are joined from
 * two private pieces, so a change to a piece reaches each text built on it. Texts with numbered
 * placeholders are formats, and their arguments must keep to that order.
 */
namespace ONYR.UI.Scenes.Myroom.Chat.Const;

/// <summary>The chat's texts, times and measures.</summary>
public static partial class ChatConst
{
    /// <summary>
    /// Starts with two line breaks, which set it apart from the sentence it is added to.
    /// </summary>
    private const string Reasons = "\n\n※フレンドの所属グループが最大、\n　フレンドが機能制限中などが考えられます";
    /// <summary>
    /// Shared by creating a group and inviting to one, when only some friends could join; each adds
    /// its own ending.
    /// </summary>
    private const string SomeRefused = "一部のフレンドが加入条件を満たさなかったため、\nグループに招待できませんでした。" + Reasons;

    public const string CREATE_GROUP_TEXT = "{0}\n\nを作成しました";
    public const string MEMBER_INVITE_RESULT_TEXT = "グループに招待しました";
    public const string SECESSION_GROUP_RESULT_TEXT = "グループを脱退しました";
    public const string SECESSION_GROUP_CONFIRMATION_TEXT = "このグループを脱退します\nよろしいですか？";
    public const string INVITE_MEMBER_SELECT_ZERO_TEXT = "フレンドが選択されていません\n1人以上選択してください";
    public const string INVITE_MEMBER_LIMIT_OVER_TEXT = "招待したフレンドが上限を超えたため\n招待できません";
    public const string GROUP_LIMIT_OVER_TEXT = "所属グループが最大のため、\nグループを作成できません";
    public const string FRIEND_ZERO_TEXT = "フレンドがいないので\nグループを作成できません";
    public const string CREATE_GROUP_SOME_INVITE_TEXT = SomeRefused + "\n\nグループチャットの詳細から参加プレイヤーを\n確認してください。\n\n\n\n";
    public const string CREATE_GROUP_ERROR = "全てのフレンドが加入条件を満たさなかったため、\nグループを作成できませんでした。" + Reasons;
    public const string INVITE_MEMBER_SOME_INVITE_TEXT = SomeRefused + "\n";
    public const string INVITE_MEMBER_FAILED_ERROR = "全てのフレンドが加入条件を満たさなかったため、\n招待できません。" + Reasons;
    public const string INPUT_NAME_VALUE_ZERO_TEXT = "文字が入力されていません";
    public const string USE_NG_WORD = "使用できないワードが含まれています";
    public const string CHAT_MESSAGE_ERROR_TEXT = "チャットルームがなくなった為、\nグループ一覧に戻ります";
    public const string ROOM_CHAT_BATTLE_REQUEST_ERROR_TEXT = "合戦参加中のため、協力要請を受けれません";
    public const string CLOSED_INVITE_MESSAGE = "この要請は終了しています";
    public const string DEFAULT_STRING = "ここをタップして文字を入力";
    /// <summary>
    /// Pads nothing: the numbers 4, 7, 9 and 5 give "4/7 9:5", so leading zeros must already be in
    /// the arguments.
    /// </summary>
    public const string DATE_FORMAT = "{0}/{1} {2}:{3}";

    /// <summary>Seconds between two questions for new messages.</summary>
    public const float POLLING_TIME = 10;

    // The list of messages, in seconds and layout units. MESSAGE_LINE_MAX counts characters.
    public const int INFINITE_SCROLL_CONTENT_NUM = 12, MESSAGE_LINE_MAX = 24, INVALID_MESSAGE_INDEX = -1;
    public const float DISPLAY_RESERVE_RANGE = 230, AUTO_SCROLL_DURATION = 0.3f, AUTO_SCROLL_ENABLE_PIXEL_THRESHOLD = 2;
    public const float SCROLL_BAR_MAX_VALUE = 1;

    /// <summary>Where the progress of a scroll ends.</summary>
    public const float AUTO_SCROLL_TIME = 1;

    // The operator's line, which moves by POSITION_SPEED in each frame
    public const float TOPMESSAGE_POSITION_SPEED = 1, TOPMESSAGE_MOVE_RESUME_TIME = 1;
    /// <summary>
    /// The speed above counts frames, not seconds: at 30 frames a second the line covers 30 units
    /// in a second, at 60 twice as many.
    /// </summary>
    public const float TOPMESSAGE_SWITCH_NEXT_TIME = 3, TOPMESSAGE_TWEEN_TO_OFFSET = 90;
}
