namespace ONYR.UI.DataBackup;

/// <summary>What a player should know before a transfer.</summary>
public sealed class DataBackupCautionsWindow : WindowBase
{
    /// <summary>The hour at which the day changes, unless the server names another.</summary>
    public const int LIMIT_HOUR = 5;

    [Authored] public Label CautionLabel { get; set; } = null!;

    /// <summary>The day on whose morning an account that is locked now can be tried again.</summary>
    public static DateTime UnlockDay =>
        (ServerDateTime.NowAtServer - DayChange).AddDays(DataBackupConst.DATA_BACKUP_WARNING_MESSAGE_ADD_DAY).Date;

    private static TimeSpan DayChange =>
        TimeSpan.TryParse(OnyrConst.App.switching_time?.day, out var time) ? time
            : TimeSpan.FromHours(LIMIT_HOUR);

    protected override Task? OnWindowActive(WindowParameter? parameter)
    {
        var day = UnlockDay;
        CautionLabel.Text = string.Format(DataBackupConst.DATA_BACKUP_CAUTION_TEXT, day.Month, day.Day)
            .Trim();
        return null;
    }

    protected override Task? OnWindowInactive(WindowParameter? parameter) => null;

    [Callable] public void OnClickClose() => NavigationHelper.GoBackWindow();
}
