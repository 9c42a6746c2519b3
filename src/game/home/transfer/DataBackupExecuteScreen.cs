/*
 * Opens the takeover form, having its controller empty the fields and date the warning before the
 * base class sets up header and background.
 */
namespace ONYR.UI.DataBackup;

public sealed class DataBackupExecuteScreenParameter : DataBackupScreenParameter;

/// <summary>Here the new device takes an account over.</summary>
public sealed class DataBackupExecuteScreen : DataBackupScreenBase
{
    [Authored] public DataBackupExecuteScreenController Controller { get; set; } = null!;

    protected override Task? OnScreenActive(ScreenParameter? parameter)
    {
        Controller.Setup();
        return base.OnScreenActive(parameter);
    }
}
