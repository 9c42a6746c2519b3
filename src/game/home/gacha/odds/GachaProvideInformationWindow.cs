namespace ONYR.UI.Scenes.Myroom.Gacha;

public sealed class GachaProvideInformationWindowParameter : WindowParameterBase
{
    public GachaConst.ProvisionPercentageType ProvisionPercentageType { get; set; }
    public int GachaId { get; set; }
    public int SpecialFarmeId { get; set; }
    public int GachaTicketId { get; set; }

    /// <summary>Leaves the odds of the single units and weapons out.</summary>
    public bool IsRarityOnly { get; set; }
    public int CautionMessageId { get; set; }
}

/// <summary>The odds of a draw, as the server tells them each time that the window opens.</summary>
public sealed class GachaProvideInformationWindow : WindowBase
{
    [Authored] private GachaProvideInformationWindowController WindowCtrl { get; set; } = null!;

    protected override Task? OnWindowActive(WindowParameter? parameter)
    {
        WindowCtrl.Setup(parameter as GachaProvideInformationWindowParameter);
        return null;
    }

    protected override Task? OnWindowInactive(WindowParameter? parameter)
    {
        WindowCtrl.Release();
        return null;
    }
}
