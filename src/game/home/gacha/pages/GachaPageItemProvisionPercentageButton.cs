/*
 * Keeps the odds window's parameter ready and opens the window with it on a click. The three
 * setups differ in the title and in the type and id that tell which odds to ask for, and all end
 * in Show. One of them must run before a click, or the window gets a parameter without ids.
 */
using static ONYR.UI.Scenes.Myroom.Gacha.Const.GachaConst;

namespace ONYR.UI.Scenes.Myroom.Gacha;

/// <summary>Opens the odds of a gacha, of its guaranteed slot, or of a ticket that comes with a draw.</summary>
public sealed class GachaPageItemProvisionPercentageButton : ComponentBase
{
    private GachaProvideInformationWindowParameter odds = new();

    [Authored] private Label TitleLabel { get; set; } = null!;
    [Authored] private PagerButtonDragScrollView PagerButtonDragView { get; set; } = null!;

    public void Setup(MasterGachaData gacha, PagerDragScrollView? dragView) =>
        Show(PROVISION_PERCENTAGE_BUTTON_TITLE, new(), gacha.gacha_id, gacha.gacha_caution_message_id, dragView);

    /// <summary>
    /// The frame id counts only together with its type: the window's controller sends it just for
    /// SPECIAL_FRAME, as it sends the ticket id just for BONUS_TICKET.
    /// </summary>
    public void SetupSpecialFrame(MasterGachaSpecialFrameData frame, int gachaId, int cautionMessageId, PagerDragScrollView? dragView) =>
        Show(SPECIAL_FRAME_PROVISION_PERCENTAGE_BUTTON_TITLE,
            new() { ProvisionPercentageType = ProvisionPercentageType.SPECIAL_FRAME, SpecialFarmeId = frame.gacha_special_frame_id },
            gachaId, cautionMessageId, dragView);

    public void SetupBonusTicket(MasterGachaTicketData ticket, int gachaId, int cautionMessageId, PagerDragScrollView? dragView) =>
        Show(PROVISION_PERCENTAGE_TICKET_BUTTON_TITLE,
            new() { ProvisionPercentageType = ProvisionPercentageType.BONUS_TICKET, GachaTicketId = ticket.gacha_ticket_id },
            gachaId, cautionMessageId, dragView);

    /// <summary>
    /// Writes into asked and keeps it for later clicks, so each caller passes a new object.
    /// </summary>
    private void Show(string title, GachaProvideInformationWindowParameter asked, int gachaId, int caution, PagerDragScrollView? dragView)
    {
        (asked.GachaId, asked.CautionMessageId) = (gachaId, caution);
        (odds, TitleLabel.Text, PagerButtonDragView.PagerDragView) = (asked, title, dragView);
    }

    [Callable] public void OnClickButton() => StartRoutine(Dialogs.OpenAsync<GachaProvideInformationWindow>(odds));
}
