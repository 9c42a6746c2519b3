using System.IO;
using System.Text.Json;

namespace ONYR.Server.Reports;

/// <summary>
/// What the log service remembers of an installation: who played last, how often it started, and when. Only tests read it.
/// </summary>
[Stored("StartReport")]
public sealed class StartReport
{
    private const int LongestId = 64, DaysKept = 90;

    public long UserId { get; set; }
    public string AdvertisingId { get; set; } = "";
    public int Starts { get; set; }
    public DateTime LastStart { get; set; }

    /// <summary>
    /// Takes in what a client tells of a start: once before it has signed in, as user 0, and once after. False when it isn't such a report.
    /// </summary>
    internal static bool Take(Store store, byte[] body)
    {
        if (Read(body) is not { } told) return false;
        var report = store.Find<StartReport>(0, told.Installation) ?? new();
        if (told.UserId == 0) report.Starts++;
        else report.UserId = told.UserId;
        (report.AdvertisingId, report.LastStart) = (told.AdvertisingId, Clock.Now);
        store.Save(report, 0, told.Installation);
        store.DeleteBelow<StartReport>(0, nameof(LastStart), Clock.Now.AddDays(-DaysKept).ToString("s"));
        return true;
    }

    private static (long UserId, string Installation, string AdvertisingId)? Read(byte[] body)
    {
        try
        {
            var told = JsonSerializer.Deserialize<Dictionary<string, string>>(body)!;
            var (installation, advertisingId) = (told["udId"], told["adId"]);
            return long.TryParse(told["userId"], out var userId) && installation.Length is > 0 and <= LongestId
                && advertisingId.Length <= LongestId
                ? (userId, installation, advertisingId) : null;
        }
        catch (Exception e) when (e is JsonException or KeyNotFoundException or NullReferenceException) { return null; }
    }
}
