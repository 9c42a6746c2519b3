/*
 * Fills a list row with a player's rank, level, comment, last login and unit icon, on top of what
 * ChatScrollItem shows. Show can run again on the same row for another player, and a hold then
 * opens the profile of whoever the row stands for at that moment.
 */
namespace ONYR.UI.Scenes.Myroom.Chat;

/// <summary>A row that stands for a player. Holding it shows the profile.</summary>
public abstract class ChatPlayerScrollItem : ChatScrollItem
{
    private const int UNIT_ICON_DEPTH = 4;

    [Authored] private Label RankLabel { get; set; } = null!;
    [Authored] private UnitIcon UnitIcon { get; set; } = null!;
    [Authored] private Label UnitLevelLabel { get; set; } = null!;
    [Authored] private LastLoginTimeDisplay LastLoginTimeDisplay { get; set; } = null!;
    [Authored] private Label CommentLabel { get; set; } = null!;
    [Authored] private OnyrHoldButton HoldButton { get; set; } = null!;

    public FriendStatusChange? OnUpdateFriendStatus { get; set; }

    /// <summary>Stands for a player who has written no comment.</summary>
    protected virtual string DefaultComment => "";

    public override void Release() => UnitIcon.Release();

    public void OnHoldPress() => ChatProfiles.Open(RoomData.user_id, RoomData.unit_id, OnUpdateFriendStatus);

    protected override void Show(UserChatRoomData room)
    {
        // Stores the room in RoomData, which OnHoldPress reads when the row is held.
        base.Show(room);
        (HoldButton.OnHoldPress, HoldButton.IsDragEnable) = (OnHoldPress, true);
        (RankLabel.Text, UnitLevelLabel.Text) = ($"{room.rank}", $"{room.unit_level}");
        CommentLabel.PlainText = MyroomConst.ShortComment(string.IsNullOrEmpty(room.comment) ? DefaultComment : room.comment);
        LastLoginTimeDisplay.Setup(ChatStaticFunction.TimeOf(room.last_login_time));
        // A row that gets a player with the same unit keeps its icon. An id that the master data
        // lacks reaches Setup as null.
        if (UnitIcon.UnitId != room.unit_id)
            UnitIcon.Setup(MasterData.Unit.GetValueOrDefault(room.unit_id), ThumbnailIcon.TEMPLATE_SIZE, UNIT_ICON_DEPTH);
    }
}
