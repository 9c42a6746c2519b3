namespace ONYR.UI.Scenes.Myroom.Exchange;

public sealed class ExchangeSelectScreenParameter : MyroomScreenParameter
{
    public ExchangeSelectScreenParameter() => isEnableFade = true;

    public required MasterExchangeData exchangeData { get; init; }

    /// <summary>The parameter of the list of shops behind this screen, which knows from it where its own way back leads.</summary>
    public MyroomScreenParameter? backScreenParameter { get; set; }
}

/// <summary>One shop: what it takes, and its articles.</summary>
public sealed class ExchangeSelectScreen : GroundedScreenBase
{
    [Authored] private ExchangeSelectScreenController ScreenCtrl { get; set; } = null!;

    [Callable] public override void OnClickBackButton() => ScreenCtrl.OnClickBackButton();

    protected override Task SetupAsync(ScreenParameter? parameter) => ScreenCtrl.SetupAsync((ExchangeSelectScreenParameter)parameter!);

    protected override Task ReleaseAsync(ScreenParameter? parameter)
    {
        ScreenCtrl.Release();
        return Task.Empty();
    }
}
