/*
 * Ties each download moment to a sound type and to the names of its list archive, download list
 * and property list. ArchiveDownloads makes a DownloadLists for each row with a time and takes the
 * names from it; the Of lookups find a row by type or by time.
 */
using static ONYR.Libraries.CustomSound.OnyrSoundArchive;

namespace ONYR.Libraries.CustomSound;

/// <summary>One moment of the game's life at which archives are fetched, with the lists that say which.</summary>
internal sealed partial record ArchiveTiming(DownloadTime? Time, SoundCpkType? Type, string ListArchive, string DownloadList,
    string PropertyList)
{
    /// <summary>
    /// SYSTEM has no time, so no DownloadLists is made for it. The movie row has no type, so
    /// Refresh updates no properties after its list.
    /// </summary>
    public static readonly ArchiveTiming[] All =
    [
        new(null, SoundCpkType.SYSTEM, CPK_LIST_SYSTEM_FILE_NAME, "", CPK_PROPERTY_SYSTEM_FILE_NAME),
        new(DownloadTime.STARTUP, SoundCpkType.START_UP,
            CPK_LIST_STARTUP_FILE_NAME, STARTUP_CPK_DOWNLOAD_LIST_NAME, CPK_PROPERTY_STARTUP_FILE_NAME),
        new(DownloadTime.MOVIE_DOWNLOAD, null, CPK_LIST_MOVIE_FILE_NAME, MOVIE_CPK_DOWNLOAD_LIST_NAME, ""),
        new(DownloadTime.BEFORE_TUTORIAL_CONTENT_DOWNLOAD, SoundCpkType.BEFORE_TUTORIAL,
            CPK_LIST_BEFORE_TUTORIAL_FILE_NAME, BEFORE_TUTORIAL_CPK_DOWNLOAD_LIST_FILE_NAME, CPK_PROPERTY_BEFORE_TUTORIAL_FILE_NAME),
        new(DownloadTime.AFTER_TUTORIAL_CONTENT_DOWNLOAD, SoundCpkType.AFTER_TUTORIAL,
            CPK_LIST_AFTER_TUTORIAL_FILE_NAME, AFTER_TUTORIAL_CPK_DOWNLOAD_LIST_FILE_NAME, CPK_PROPERTY_AFTER_TUTORIAL_FILE_NAME),
    ];

    public bool IsTutorial => Type is SoundCpkType.BEFORE_TUTORIAL or SoundCpkType.AFTER_TUTORIAL;

    /// <summary>
    /// Throws when no row has the type, while the lookup by time gives null.
    /// </summary>
    public static ArchiveTiming Of(SoundCpkType type) => All.First(timing => timing.Type == type);
}
