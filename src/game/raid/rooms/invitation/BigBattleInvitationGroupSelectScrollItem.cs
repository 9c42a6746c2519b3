namespace ONYR.UI.Scenes.Matching.Logic;

/// <summary>A chat group in the invitation list.</summary>
public sealed class BigBattleInvitationGroupSelectScrollItem : BigBattleInvitationSelectScrollItemBase
{
    [Authored] private Label MemberNumLabel { get; set; } = null!;

    protected override void Fill(UserChatRoomData roomData) =>
        MemberNumLabel.Text = $"{roomData.member_count} / {OnyrConst.Chat?.chat_status?.room_max_join_value}";
}
