/*
 * Keeps one parameter object, offer, which both decides whether the button works and goes to the
 * confirmation window on a click, so the two agree on tickets and limit.
 */
using static ONYR.UI.Scenes.Myroom.Gacha.Const.GachaConst;

namespace ONYR.UI.Scenes.Myroom.Gacha;

/// <summary>Draws from a coin gacha for tickets.</summary>
public sealed class GachaPageItemNormalTicketButton : ComponentBase
{
    private GachaTicketConfirmationWindowParameter offer = new();

    [Authored] private Button Button { get; set; } = null!;
    [Authored] private TouchArea ButtonCollider { get; set; } = null!;
    [Authored] private Label UserTicketCountLabel { get; set; } = null!;
    [Authored] private PagerButtonDragScrollView PagerButtonDragView { get; set; } = null!;

    public void Setup(MasterGachaTicketData ticket, int gachaSettingId, int userTicketCount, int useCount, PagerDragScrollView? dragView)
    {
        offer = new()
        {
            GachaTicketId = ticket.gacha_ticket_id,
            GachaSettingId = gachaSettingId,
            UserTicketCount = userTicketCount,
            IsUseLimit = useCount != GACHA_USE_NO_LIMIT,
            UseCount = useCount,
        };
        (PagerButtonDragView.PagerDragView, UserTicketCountLabel.Text) = (dragView, $"{userTicketCount}");
        // MostTickets rounds down to whole draws, so 0 means that not even one is possible. With 7
        // tickets, 3 per draw, 1 use left and a selection maximum of at least 7, it is min(2, 1) *
        // 3 = 3; with no use left it is 0.
        var isActive = offer.MostTickets > 0;
        Button.NormalSprite = isActive ? COIN_GACHA_NORMAL_TICKET_BUTTON_ACTIVE_SPRITE_NAME : COIN_GACHA_BUTTON_INACTIVE_SPRITE_NAME;
        Button.SetEnableEx(ButtonCollider.Enabled = isActive);
    }

    [Callable] public void OnClickButton() => StartRoutine(Dialogs.OpenAsync<GachaTicketConfirmationWindow>(offer));
}
