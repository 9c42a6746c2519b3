/*
 * Puts a warning between the player and the next task when the server reports a maintenance of an
 * announced kind. The steps are chained tasks: ask the server, make the window once, show it with
 * the schedule, and go on only if the player agreed. The window helper is kept between warnings
 * until Release drops it.
 */
using Kind = ONYR.UI.Common.Base.CommonWindowButtonSetting.Kind;

namespace ONYR.UI.Common.Maintenance;

/// <summary>Warns players who are about to enter a raid when a maintenance is near.</summary>
public sealed class MaintenanceAnnounceController : ComponentBase
{
    /// <summary>
    /// Goes through string.Format with the schedule as {0}, so a literal brace in this text would
    /// have to be doubled.
    /// </summary>
    public const string MAINTENANCE_ANNOUNCE_TEXT =
        "[271a0a]メンテナンスの実施のお知らせ\n\n\n下記の時間でメンテナンスが行われます。[-]\n\n[ff0000]{0}[-]\n\n\n"
        + "[271a0a]※合戦中にメンテナンスに入ると、\nタイミングによって報酬がもらえない\n場合がございます。[-]";
    public const string MAINTENANCE_TIME_SCHEDULE_NORMAL_TEXT = "{0} ~ {1}";
    public const string MAINTENANCE_TIME_NOT_SET_TEXT = "〜　終了予定時刻未定";
    public const string DATE_DISPLAY_FORMAT_TEXT = "yyyy/MM/dd";
    public const string TIME_DISPLAY_FORMAT_TEXT = "HH:mm";

    /// <summary>
    /// A maintenance of another type gives no warning, and the next task follows directly.
    /// </summary>
    private static readonly MaintenanceType[] announceMaintenanceTypes =
        [MaintenanceType.NORMAL, MaintenanceType.EMERGENCY, MaintenanceType.BIG_BATTLE];

    private CommonWindowHelper? commonWindowHelper;

    private sealed record MaintenanceDateTimeDisplayData(string DateText = "", string TimeText = "")
    {
        /// <summary>
        /// Without a day or a time this is a single space, not an empty text.
        /// </summary>
        public string DateTimeText => $"{DateText} {TimeText}";
    }

    /// <summary>Goes on with the next task, unless a maintenance is near and the player thinks better of it.</summary>
    public Task ConfirmMaintenanceAnnounceAsync(Task nextTask)
    {
        // Filled by the answer's callback; the second step reads it only when it runs, after the
        // request. It stays null if no maintenance data comes.
        MaintenanceData? near = null;
        return Task.Empty()
            .ContinueWith(() => MaintenanceApiClient.GetJustBeforeMaintenance(answer => near = answer.maintenance_data))
            .ContinueWithTask(() => near is not null && announceMaintenanceTypes.Contains((MaintenanceType)near.maintenance_type)
                ? ExecuteMaintenanceAnnounceAsync(near, nextTask)
                : nextTask);
    }

    /// <summary>
    /// The returned task also ends normally when the player declines; the next task is then left
    /// out, and the caller gets no sign of it.
    /// </summary>
    public Task ExecuteMaintenanceAnnounceAsync(MaintenanceData maintenanceData, Task nextTask)
    {
        var isConfirmed = false;
        return Task.Empty()
            .ContinueWith(CreateWindow)
            .ContinueWithTask(() =>
            {
                // The step before has made the helper, or found the one kept from an earlier
                // warning.
                var window = commonWindowHelper!;
                window.CommonWindow!.ContentColor = Colour.White;
                window.OnActionOutFrameCenter = () => isConfirmed = true;
                window.SetButtonsOutFrame(Kind.OK, Kind.QUIT);
                var schedule = GetMaintenanceScheduleText(maintenanceData.start_time, maintenanceData.end_time);
                return window.OpenWindowAsync("", string.Format(MAINTENANCE_ANNOUNCE_TEXT, schedule), isAddContextSpace: true);
            })
            .ContinueWithTask(() =>
            {
                if (!isConfirmed) return Task.Empty();
                // Input stays blocked while the next task runs; the end of the chain lifts the
                // block.
                CommonUI.EnableInputBlock();
                return nextTask;
            })
            .OnEnd(CommonUI.DisableInputBlock);
    }

    /// <summary>
    /// When it begins and ends. The day stands there once when both are on the same. One unknown time stays blank, a phrase replaces two.
    /// </summary>
    public static string GetMaintenanceScheduleText(string? start, string? end)
    {
        if (string.IsNullOrEmpty(start) && string.IsNullOrEmpty(end)) return MAINTENANCE_TIME_NOT_SET_TEXT;
        var (from, to) = (Read(start), Read(end));
        // From 10:00 to 12:30 on 2030/01/05 reads "2030/01/05 10:00 ~  12:30"; the blank day
        // leaves its space behind. If one time is missing, the days differ and the other keeps its
        // day.
        if (from.DateText == to.DateText) to = to with { DateText = "" };
        return string.Format(MAINTENANCE_TIME_SCHEDULE_NORMAL_TEXT, from.DateTimeText, to.DateTimeText);
    }

    /// <summary>
    /// Can be called repeatedly. Clearing the field makes the next warning create a new window.
    /// </summary>
    public void Release()
    {
        commonWindowHelper?.Release();
        commonWindowHelper = null;
    }

    protected override void Destroyed() => Release();

    private IEnumerator? CreateWindow()
    {
        // Null means there is nothing to wait for: the existing window is used again.
        if (commonWindowHelper is not null) return null;
        commonWindowHelper = new();
        return commonWindowHelper.CreateSystemWindow(CommonUI.WindowRootTransform);
    }

    private static MaintenanceDateTimeDisplayData Read(string? text)
    {
        // Blank parts keep a missing time away from the parser.
        if (string.IsNullOrEmpty(text)) return new();
        var time = DateTimeHelper.Parse(text);
        return new(time.ToString(DATE_DISPLAY_FORMAT_TEXT), time.ToString(TIME_DISPLAY_FORMAT_TEXT));
    }
}
