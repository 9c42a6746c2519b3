/*
 * Holds the list of shops as a screen and decides where its back button leads. SetupAsync keeps
 * the parameter for that button and leaves the fetching and filling to the controller.
 */
namespace ONYR.UI.Scenes.Myroom.Exchange;

public sealed class ExchangeTopScreenParameter : MyroomScreenParameter
{
    /// <summary>Where the way back leads; without it, to the home top.</summary>
    public Type? backScreenType { get; set; }
    public ScreenParameterBase? backScreenParam { get; set; }
    public bool isClearScreenHistory { get; set; }
}

/// <summary>The exchange's shops, a banner each.</summary>
public sealed class ExchangeTopScreen : GroundedScreenBase
{
    private ExchangeTopScreenParameter screenParam = new();

    [Authored] private ExchangeTopScreenController ScreenCtrl { get; set; } = null!;

    [Callable]
    public override void OnClickBackButton()
    {
        if (screenParam.backScreenType is not { } back)
        {
            GoToHomeTopScreen();
            return;
        }
        // Only reached with a backScreenType, so the flag has no effect on the way to the home
        // top.
        if (screenParam.isClearScreenHistory) NavigationHelper.ClearScreenHistory();
        NavigationHelper.GoToScreen(back, screenParam.backScreenParam);
    }

    protected override Task SetupAsync(ScreenParameter? parameter)
    {
        // No parameter, or one of another type, gives a new one without a backScreenType, so the
        // back button then leads to the home top.
        screenParam = parameter as ExchangeTopScreenParameter ?? new() { isEnableFade = true, isEnableTips = false };
        if (screenParam is { backScreenType: not null, backScreenParam: { } back })
            (back.isEnableFade, back.isEnableTips, back.isEnableLoading) =
                (screenParam.isEnableFade, screenParam.isEnableTips, screenParam.isEnableLoading);
        return ScreenCtrl.Setup(screenParam);
    }

    protected override Task ReleaseAsync(ScreenParameter? parameter) => ScreenCtrl.Release();
}
