/*
 * Fills a friend's row with unit, rank, level, comment and last login. The base class sets up the
 * shared parts and then calls Fill, which also remembers whose row it is, so that a long press can
 * open that friend's profile.
 */
namespace ONYR.UI.Scenes.Matching.Logic;

/// <summary>A friend in the invitation list.</summary>
public sealed class BigBattleInvitationFriendSelectScrollItem : BigBattleInvitationSelectScrollItemBase
{
    /// <summary>
    /// Set by Fill and read on a long press, so the press follows the friend shown last in this
    /// row.
    /// </summary>
    private int userId;

    [Authored] private UnitIcon UnitIcon { get; set; } = null!;
    [Authored] private int IconDepth { get; set; }
    [Authored] private Label RankLabel { get; set; } = null!;
    [Authored] private Label UnitLevelLabel { get; set; } = null!;
    [Authored] private Label CommentLabel { get; set; } = null!;
    [Authored] private LastLoginTimeDisplay LastLoginDisplay { get; set; } = null!;
    /// <summary>The row's own, and that of the box, which covers the row while it can be ticked.</summary>
    [Authored] private OnyrHoldButton[] HoldButtons { get; set; } = [];

    public FriendStatusChange? OnUpdateFriendStatus { get; set; }

    public void OnHoldPress()
    {
        // A long press on the player's own entry does nothing.
        if (!ChatProfiles.IsOwn(userId)) ChatProfiles.Open(userId, 0, OnUpdateFriendStatus);
    }

    protected override void Fill(UserChatRoomData roomData)
    {
        userId = roomData.user_id;
        // Assigned anew at each filling, on both buttons, so the press works wherever the row is
        // held.
        foreach (var button in HoldButtons) (button.OnHoldPress, button.IsDragEnable) = (OnHoldPress, true);
        UnitIcon.Setup(MasterData.Unit[roomData.unit_id], ThumbnailIcon.TEMPLATE_SIZE, IconDepth);
        (RankLabel.Text, UnitLevelLabel.Text) = ($"{roomData.rank}", $"{roomData.unit_level}");
        // A null or empty comment is replaced by the standard text, which then goes through the
        // same shortening.
        CommentLabel.PlainText =
            MyroomConst.ShortComment(string.IsNullOrEmpty(roomData.comment) ? MyroomConst.NO_COMMENT : roomData.comment);
        LastLoginDisplay.Setup(ChatStaticFunction.TimeOf(roomData.last_login_time));
    }
}
