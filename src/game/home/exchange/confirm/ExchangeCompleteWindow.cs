/*
 * Defines what the opener of the report passes in, and ties the window to its controller.
 * Activation hands the parameter to Setup, and deactivation calls Release.
 */
namespace ONYR.UI.Scenes.Myroom.Exchange;

public sealed class ExchangeCompleteWindowParameter : WindowParameter
{
    /// <summary>What was exchanged, and how often. The window shows neither.</summary>
    public int exchangeGoodsId { get; init; }
    public int getNum { get; init; }

    /// <summary>The stock that is left.</summary>
    public int amount { get; init; }
    public string goodsName { get; init; } = "";
    public string insideGoodsName { get; init; } = "";
    public string textureName { get; init; } = "";
    public Action? onExchangedCallback { get; init; }
}

/// <summary>Tells that an exchange is done.</summary>
public sealed class ExchangeCompleteWindow : WindowBase
{
    [Authored] private ExchangeCompleteController Controller { get; set; } = null!;

    protected override Task? OnWindowActive(WindowParameter? parameter)
    {
        // The window has to be opened with an ExchangeCompleteWindowParameter; one of another type
        // fails at this cast.
        Controller.Setup((ExchangeCompleteWindowParameter)parameter!);
        return Task.Empty();
    }

    protected override Task? OnWindowInactive(WindowParameter? parameter)
    {
        Controller.Release();
        return Task.Empty();
    }

    protected override bool OnBackKey()
    {
        // The back key counts as OK, so the opener's callback runs this way too.
        Controller.OnClickOkButton();
        return false;
    }
}
