namespace ONYR.Server.Storage;

/// <summary>The state of the whole service, which every answer tells the client.</summary>
[Stored("ServiceState")]
public sealed class ServiceState
{
    /// <summary>The lists of packages and sound archives that clients should have.</summary>
    public string AssetListVersion { get; set; } = "1";
    public string CpkListVersion { get; set; } = "1";

    /// <summary>The application's current version, and the lowest that may still play.</summary>
    public string AppVersion { get; set; } = "1.0.0";
    public string RequiredAppVersion { get; set; } = "1.0.0";

    /// <summary>All planned maintenance. It is in force between its two times.</summary>
    public List<MaintenanceData> Maintenance { get; set; } = [];

    /// <summary>The operator's lines, which run across the top of the home.</summary>
    public List<string> Announcements { get; set; } = [];

    /// <summary>There is the status file that closes every game at its start.</summary>
    public bool HasEmergency { get; set; }

    /// <summary>The store is reviewing this version.</summary>
    public string? ReviewedVersion { get; set; }

    /// <summary>Whoever signed in before must fetch the lists of content again; whoever starts the game does so anyway.</summary>
    public DateTime PublishedAt { get; set; }

    /// <summary>When the service ended, and until when paid coins are paid back.</summary>
    public DateTime? EndedAt { get; set; }
    public DateTime? PaybackUntil { get; set; }

    /// <summary>The hour at which the game's day begins. Clients are told, and some of their texts name it.</summary>
    public const int DayBegins = 5;

    public static DateTime LastSecondOf(DateTime day) => day.AddDays(1).AddHours(DayBegins).AddSeconds(-1);

    /// <summary>It belongs to no time zone, so that it is still the same day when the save has travelled into another one.</summary>
    public static DateTime Today => DateTime.SpecifyKind(Clock.Now.AddHours(-DayBegins).Date, DateTimeKind.Unspecified);

    public bool HasEnded => EndedAt <= Clock.Now;

    /// <summary>A client of this version must be updated first.</summary>
    public bool Requires(string? appVersion) =>
        Version.TryParse(appVersion, out var version) && version < Version.Parse(RequiredAppVersion);
}
