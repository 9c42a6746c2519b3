/*
 * Passes the device's calls on to the actions set here, skipping unset ones; a denial runs
 * OnDenied before OnCheckedNeverShow.
 */
namespace ONYR.Common;

/// <summary>Hears the player's answer from the device.</summary>
public sealed class AndroidPermissionMessenger : Component
{
    public Action? OnPermitted { get; set; }
    public Action? OnDenied { get; set; }
    public Action? OnCheckedNeverShow { get; set; }

    [Callable] public void CallOnPermitted() => OnPermitted?.Invoke();

    [Callable]
    public void CallOnDenied()
    {
        OnDenied?.Invoke();
        OnCheckedNeverShow?.Invoke();
    }
}
