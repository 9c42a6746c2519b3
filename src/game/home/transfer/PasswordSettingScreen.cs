namespace ONYR.UI.DataBackup;

/// <summary>Sets the account's first transfer password.</summary>
public class PasswordSettingScreen : DataBackupScreenBase
{
    [Authored] public PasswordSettingScreenController Controller { get; set; } = null!;

    protected override Task? OnScreenActive(ScreenParameter? parameter)
    {
        Controller.Setup(parameter as DataBackupTopScreenParameter ?? new());
        return base.OnScreenActive(parameter);
    }

    /// <summary>Shows the account's transfer id without setting a password.</summary>
    [Callable] public void OnClickPasswordSetupButton() => Controller.OnCompleteUpdatePasswordApi("");
}

/// <summary>Changes the transfer password.</summary>
public sealed class PasswordChangeSettingScreen : PasswordSettingScreen
{
    [Callable]
    public override void OnClickBackButton()
    {
        Entrance.isEnableLoading = false;
        base.OnClickBackButton();
    }
}
