/*
 * Closes the payback request: the OK button and the back key both lead to ServiceEndTopScreen with
 * a clean cache, instead of back to the form already sent.
 */
namespace ONYR.UI.Common.ServiceEnd;

/// <summary>The request has arrived.</summary>
public sealed class ServiceEndPaybackResultScreen : ScreenBase
{
    protected override Task? OnScreenActive(ScreenParameter? parameter) => null;
    protected override Task? OnScreenInactive(ScreenParameter? parameter) => null;

    protected override bool OnBackKey()
    {
        OnClickOKButton();
        return false;
    }

    [Callable]
    public void OnClickOKButton() =>
        NavigationHelper.GoToScreenWithCleanCache<ServiceEndTopScreen>(new ScreenParameterBase { isEnableLoading = false });
}
