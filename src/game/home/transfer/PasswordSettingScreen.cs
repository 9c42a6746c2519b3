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
}

/// <summary>Changes the transfer password.</summary>
public sealed class PasswordChangeSettingScreen : PasswordSettingScreen;
