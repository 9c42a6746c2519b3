/*
 * Asks for agreement to the terms and reports the choice through the parameter's callback. A
 * button only stores its result and closes the window; the callback runs in OnWindowInactive, so
 * the receiver can open the next window from there.
 */
namespace ONYR.UI.FirstLoading;

public sealed class AgreementTopWindowParameter : WindowParameterBase
{
    /// <summary>Hears the player's answer when the window has closed.</summary>
    public Action<AgreementTopWindow.ButtonActionResult>? ButtonAction { get; set; }
}

/// <summary>Asks new players whether they agree to the terms of use.</summary>
public sealed class AgreementTopWindow : WindowBase
{
    public enum ButtonActionResult { NONE = 0, AGREE = 1, DISAGREE = 2, DETAIL = 3 }

    private AgreementTopWindowParameter? param;
    private ButtonActionResult buttonActionResult;

    /// <summary>
    /// The result is reset at each opening, so an earlier choice isn't reported again. A window
    /// that closes without a button reports NONE.
    /// </summary>
    protected override Task? OnWindowActive(WindowParameter? parameter)
    {
        (param, buttonActionResult) = (parameter as AgreementTopWindowParameter, ButtonActionResult.NONE);
        return null;
    }

    protected override Task? OnWindowInactive(WindowParameter? parameter)
    {
        param?.ButtonAction?.Invoke(buttonActionResult);
        return null;
    }

    [Callable] public void OnClickAgree() => Close(ButtonActionResult.AGREE);
    [Callable] public void OnClickDisAgree() => Close(ButtonActionResult.DISAGREE);
    [Callable] public void OnClickAgreementDetail() => Close(ButtonActionResult.DETAIL);

    private void Close(ButtonActionResult result)
    {
        // Must be set before the window goes back, since OnWindowInactive passes this field on.
        buttonActionResult = result;
        NavigationHelper.GoBackWindow();
    }
}
