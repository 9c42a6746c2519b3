namespace ONYR.Common;

/// <summary>Tells why the device is about to ask for a permission.</summary>
public sealed class AndroidPermissionScreen : ScreenBase
{
    protected override Task? OnScreenActive(ScreenParameter? parameter) => null;
    protected override Task? OnScreenInactive(ScreenParameter? parameter) => null;

    [Callable]
    public void OnClickOkButton()
    {
        Debug.Log("OnClickOkButton");
        StartRoutine(AndroidPermissionPlugIn.CallAndroidPermissionSetDialog());
    }
}
