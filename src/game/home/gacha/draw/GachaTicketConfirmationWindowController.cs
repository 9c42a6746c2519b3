/*
 * Lets the player choose how many tickets to spend, in steps of one draw's cost, and draws with
 * them. Setup takes the step and the upper bound from the window's parameter and selects the
 * lowest number. From then on the plus and minus buttons change the number through Select, which
 * also refreshes the label and both buttons.
 */
using static ONYR.UI.Scenes.Myroom.Gacha.Const.GachaConst;

namespace ONYR.UI.Scenes.Myroom.Gacha;

/// <summary>Counts tickets from one draw's up to ten, or to as many as the player has.</summary>
public sealed class GachaTicketConfirmationWindowController : GachaDrawController
{
    private int gachaSettingId, step = 1, selectNumber = TICKET_SELECT_MIN_NUMBER, selectNumberMax = TICKET_SELECT_MAX_NUMBER;
    private bool isUseLimit;

    [Authored] private Label UserTicketCountLabel { get; set; } = null!;
    [Authored] private Label NumberLabel { get; set; } = null!;
    [Authored] private Label TicketNameLabel { get; set; } = null!;
    [Authored] private Button MinusButton { get; set; } = null!;
    [Authored] private Button PlusButton { get; set; } = null!;
    [Authored] private TextureLoader TicketIconLoader { get; set; } = null!;

    public void Setup(GachaTicketConfirmationWindowParameter? parameter)
    {
        if (parameter is null) return;
        (gachaSettingId, isUseLimit) = (parameter.GachaSettingId, parameter.IsUseLimit);
        (UserTicketCountLabel.Text, TicketNameLabel.Text) =
            ($"{parameter.UserTicketCount}", MasterData.GachaTicket[parameter.GachaTicketId].name);
        (step, selectNumberMax) = (parameter.TicketsPerDraw, parameter.MostTickets);
        // The step and the maximum must be set before this, since Select clamps against both.
        Select(step);
        TicketIconLoader.ShowTicket(parameter.GachaTicketId);
    }

    public void UpdateNumberStatus()
    {
        NumberLabel.Text = $"{selectNumber}";
        MinusButton.SetEnableEx(selectNumber != step);
        PlusButton.SetEnableEx(selectNumber != selectNumberMax);
    }

    [Callable] public void OnClickPlusButton() => Select(selectNumber + step);
    [Callable] public void OnClickMinusButton() => Select(selectNumber - step);

    private void Select(int number)
    {
        // Clamp throws when its minimum exceeds its maximum, so the upper bound is never taken
        // below one step. With a step of 3 and a maximum of 9, 9 + 3 stays 9 and 3 - 3 stays 3.
        selectNumber = Math.Clamp(number, step, Math.Max(step, selectNumberMax));
        UpdateNumberStatus();
    }

    /// <summary>
    /// The amount sent counts tickets, not draws.
    /// </summary>
    public override Task CreateGachaExecuteTask() =>
        Draw(new() { gacha_setting_id = gachaSettingId, use_amount = selectNumber }, isUseLimit, mayAskForReview: false);
}
