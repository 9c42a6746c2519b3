namespace ONYR.UI.Scenes.Myroom.Gacha;

public sealed class GachaTicketConfirmationWindowParameter : WindowParameterBase
{
    public int GachaTicketId { get; set; }
    public int GachaSettingId { get; set; }
    public int UserTicketCount { get; set; }
    public bool IsUseLimit { get; set; }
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
