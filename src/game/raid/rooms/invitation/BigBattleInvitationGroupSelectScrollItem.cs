/*
 * Fills a group's row when the base class calls Fill: the icon, and the members against the limit,
 * so 12 of 30 reads "12 / 30".
 */
namespace ONYR.UI.Scenes.Matching.Logic;

/// <summary>A chat group in the invitation list.</summary>
public sealed class BigBattleInvitationGroupSelectScrollItem : BigBattleInvitationSelectScrollItemBase
{
    [Authored] private ChatIcon ChatIcon { get; set; } = null!;
    [Authored] private Label MemberNumLabel { get; set; } = null!;

    protected override void Fill(UserChatRoomData roomData)
    {
        ChatIcon.Setup(roomData.group_icon_id);
        MemberNumLabel.Text = $"{roomData.member_count} / {ChatLimits.Status.room_max_join_value}";
    }
}
