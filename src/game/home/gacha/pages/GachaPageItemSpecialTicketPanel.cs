/*
 * Prepares two parameters in Setup, one for the ticket window and one for the odds window, and
 * each click handler opens its window with its own. Whether the draw button works follows from
 * offer.MostTickets, the same figure that the ticket window takes as its maximum.
 */
using static ONYR.UI.Scenes.Myroom.Gacha.Const.GachaConst;

namespace ONYR.UI.Scenes.Myroom.Gacha;

/// <summary>A ticket with its own gacha: what it is, how many the player has, and buttons for the draw and the odds.</summary>
public sealed class GachaPageItemSpecialTicketPanel : ComponentBase
{
    private GachaTicketConfirmationWindowParameter offer = new();
    private GachaProvideInformationWindowParameter odds = new();

    [Authored] private Label TicketNameLabel { get; set; } = null!;
    [Authored] private Label UserTicketCountLabel { get; set; } = null!;
    [Authored] private Label ExplanationLabel { get; set; } = null!;
    [Authored] private TextureLoader TicketIconLoader { get; set; } = null!;
    [Authored] private PagerButtonDragScrollView ProvisionPercentageButtonDragView { get; set; } = null!;
    [Authored] private PagerButtonDragScrollView UseTicketButtonDragView { get; set; } = null!;
    [Authored] private Button Button { get; set; } = null!;

    public void Setup(MasterGachaTicketData ticket, MasterGachaSettingData setting, int cautionMessageId, int userTicketCount,
        PagerDragScrollView? dragView)
    {
        ProvisionPercentageButtonDragView.PagerDragView = UseTicketButtonDragView.PagerDragView = dragView;
        // IsUseLimit stays false, so MostTickets ignores UseCount, and only the tickets held and
        // the selection maximum bound the draw.
        offer = new()
        {
            GachaTicketId = ticket.gacha_ticket_id,
            GachaSettingId = setting.gacha_setting_id,
            UserTicketCount = userTicketCount,
        };
        // IsRarityOnly makes the odds window leave out the unit and weapon panels, while the
        // rarity panel and the caution remain.
        odds = new() { GachaId = setting.gacha_id, CautionMessageId = cautionMessageId, IsRarityOnly = true };
        (TicketNameLabel.Text, UserTicketCountLabel.Text, ExplanationLabel.Text) = (ticket.name, $"{userTicketCount}", ticket.explanation);
        // Needs the new offer from above. 4 tickets at 5 per draw give 4 / 5 = 0 draws, so the
        // button turns inactive.
        Button.NormalSprite =
            offer.MostTickets > 0 ? COIN_GACHA_SPECIAL_TICKET_BUTTON_ACTIVE_SPRITE_NAME
                : COIN_GACHA_SPECIAL_TICKET_BUTTON_INACTIVE_SPRITE_NAME;
        // Switches off the draw button alone; the odds button isn't touched.
        Button.Enabled = offer.MostTickets > 0;
        TicketIconLoader.ShowTicket(ticket.gacha_ticket_id);
    }

    [Callable] public void OnClickUseTicketButton() => StartRoutine(Dialogs.OpenAsync<GachaTicketConfirmationWindow>(offer));
    [Callable] public void OnClickProvisionPercentageButton() => StartRoutine(Dialogs.OpenAsync<GachaProvideInformationWindow>(odds));
}
