/*
 * Shows one member's name, rank, unit, points and friend status, and passes taps on to its owner.
 * Setup fills the row and stores the callbacks; each tap changes the row's own look first and then
 * hands over the member's user id. The row sends no request itself.
 */
using FriendStatus = ONYR.UI.Scenes.Myroom.OtherPlayerInformationWindow.FriendStatus;

namespace ONYR.UI.Scenes.BigBattleResult;

/// <summary>One member of a raid that is over.</summary>
public sealed class BigBattleMemberDataDisplay : ComponentBase
{
    public const string AGGREGATING_TEXT = "集計中";

    private int userId;
    /// <summary>
    /// Null until Setup, so that a tap before it reaches nobody.
    /// </summary>
    private Action<int>? onClickPraiseButton, onClickRequestButton;

    [Authored] private SceneObject MySelfDisplayObj { get; set; } = null!;
    [Authored] private SceneObject FriendIconObj { get; set; } = null!;
    [Authored] private Label UserNameLabel { get; set; } = null!;
    [Authored] private Label UserRankLabel { get; set; } = null!;
    [Authored] private Label AssessmentPointLabel { get; set; } = null!;
    [Authored] private UnitTextureMask UnitTextureMask { get; set; } = null!;
    [Authored] private Button RequestButton { get; set; } = null!;

    /// <summary>Praise is switched off: no row shows this button, nor the frame of those who were praised.</summary>
    [Authored] private Button PraiseButton { get; set; } = null!;
    [Authored] private SceneObject PraiseFrameObj { get; set; } = null!;

    public void Setup(BigBattleResultRoomMemberData member, Action<int> onPraise, Action<int> onRequest, bool isCounting, bool isLose)
    {
        (userId, onClickPraiseButton, onClickRequestButton) = (member.user_id, onPraise, onRequest);
        // The player's own row is found by comparing user ids; friend_status is read as the enum
        // of the player information window.
        var (isOwn, status) = (userId == UserData.Player.Status?.user_id, (FriendStatus)member.friend_status);
        MySelfDisplayObj.SetActive(isOwn);
        FriendIconObj.SetActive(status == FriendStatus.FRIEND);
        (UserNameLabel.PlainText, UserRankLabel.Text) = (member.user_name ?? "", $"{member.rank}");
        // A lost raid shows dashes even while points are being counted; the counting text comes
        // next, and the points only if neither applies.
        AssessmentPointLabel.Text = isLose ? "------" : isCounting ? AGGREGATING_TEXT : $"{member.assessment_point}";
        PraiseButton.SceneObject.SetActive(false);
        PraiseFrameObj.SetActive(false);
        UnitTextureMask.Setup(ScreenType.BATTLE_RESULT_MEMBER_LIST, member.unit_id);
        // Hidden on the player's own row and for friends, where a request makes no sense.
        RequestButton.SceneObject.SetActive(!isOwn && status != FriendStatus.FRIEND);
        // A member who was already asked keeps the button, but it can't be pressed.
        RequestButton.SetEnableEx(status != FriendStatus.REQUESTED);
    }

    public void SetEnablePraiseButton(bool isEnable) => PraiseButton.SetEnableEx(isEnable);

    public void Release() => UnitTextureMask.Release();

    [Callable]
    public void OnClickPraiseButton()
    {
        PraiseFrameObj.SetActive(true);
        onClickPraiseButton?.Invoke(userId);
    }

    [Callable]
    public void OnClickRequestButton()
    {
        OnyrSound.Instance.PlaySE(OutGameSEKind.FRIEND_REQUEST_BUTTON);
        // Disabled before the callback runs, so a second tap doesn't send another request.
        RequestButton.SetEnableEx(false);
        onClickRequestButton?.Invoke(userId);
    }
}
