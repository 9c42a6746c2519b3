using static ONYR.Libraries.CustomSound.OnyrSoundArchive;

namespace ONYR.Libraries.CustomSound;

/// <summary>One moment of the game's life at which archives are fetched, with the lists that say which.</summary>
internal sealed record ArchiveTiming(DownloadTime? Time, SoundCpkType? Type, string ListArchive, string DownloadList, string PropertyList)
{
    public static readonly ArchiveTiming[] All =
    [
        new(null, SoundCpkType.SYSTEM, "cpklist_system.cpk", "", "CPKPropertyListSytem.txt"),
        new(DownloadTime.STARTUP, SoundCpkType.START_UP,
            "cpklist_startup.cpk", "DownLoadCPKListStartup.txt", "CPKPropertyListStartup.txt"),
        new(DownloadTime.MOVIE_DOWNLOAD, null, "cpklist_movie.cpk", "DownLoadCPKListMovie.txt", ""),
        new(DownloadTime.BEFORE_TUTORIAL_CONTENT_DOWNLOAD, SoundCpkType.BEFORE_TUTORIAL,
            "cpklist_before_tutorial.cpk", "DownLoadCPKListBeforeTutorial.txt", "CPKPropertyListBeforeTutorial.txt"),
        new(DownloadTime.AFTER_TUTORIAL_CONTENT_DOWNLOAD, SoundCpkType.AFTER_TUTORIAL,
            "cpklist_after_tutorial.cpk", "DownLoadCPKListAfterTutorial.txt", "CPKPropertyListAfterTutorial.txt"),
    ];

    public static ArchiveTiming? Of(DownloadTime time) => Array.Find(All, timing => timing.Time == time);
    public static ArchiveTiming Of(SoundCpkType type) => All.First(timing => timing.Type == type);
}
