using static ONYR.UI.Scenes.Myroom.Gacha.Const.GachaConst;

namespace ONYR.UI.Scenes.Myroom.Gacha;

public sealed class GachaTicketConfirmationWindowParameter : WindowParameterBase
{
    public int GachaTicketId { get; set; }
    public int GachaSettingId { get; set; }
    public int UserTicketCount { get; set; }
    public bool IsUseLimit { get; set; }

    /// <summary>How often the draw may still be made, when there is a limit.</summary>
    public int UseCount { get; set; }

    public int TicketsPerDraw => MasterData.GachaSetting[GachaSettingId].use_amount;

    /// <summary>What whole draws can take of the player's tickets at once.</summary>
    public int MostTickets
    {
        get
        {
            var draws = Math.Min(UserTicketCount, TICKET_SELECT_MAX_NUMBER) / TicketsPerDraw;
            return (IsUseLimit ? Math.Min(draws, UseCount) : draws) * TicketsPerDraw;
        }
    }
}

/// <summary>Asks how many tickets to spend.</summary>
public sealed class GachaTicketConfirmationWindow : WindowBase
{
    [Authored] private GachaTicketConfirmationWindowController WindowCtrl { get; set; } = null!;

    protected override Task? OnWindowActive(WindowParameter? parameter)
    {
        WindowCtrl.Setup(parameter as GachaTicketConfirmationWindowParameter);
        return null;
    }

    protected override Task? OnWindowInactive(WindowParameter? parameter) => null;
}
