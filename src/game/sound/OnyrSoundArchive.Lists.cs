namespace ONYR.Libraries.CustomSound;

// The lists that say which archives each moment of the game needs, and which sounds they hold.
public sealed partial class OnyrSoundArchive
{
    public const string
        CPK_LIST_SYSTEM_FILE_NAME = "cpklist_system.cpk",
        CPK_PROPERTY_SYSTEM_FILE_NAME = "CPKPropertyListSytem.txt",
        CPK_LIST_STARTUP_FILE_NAME = "cpklist_startup.cpk",
        STARTUP_CPK_DOWNLOAD_LIST_NAME = "DownLoadCPKListStartup.txt",
        CPK_PROPERTY_STARTUP_FILE_NAME = "CPKPropertyListStartup.txt",
        CPK_LIST_MOVIE_FILE_NAME = "cpklist_movie.cpk",
        MOVIE_CPK_DOWNLOAD_LIST_NAME = "DownLoadCPKListMovie.txt",
        CPK_LIST_BEFORE_TUTORIAL_FILE_NAME = "cpklist_before_tutorial.cpk",
        BEFORE_TUTORIAL_CPK_DOWNLOAD_LIST_FILE_NAME = "DownLoadCPKListBeforeTutorial.txt",
        CPK_PROPERTY_BEFORE_TUTORIAL_FILE_NAME = "CPKPropertyListBeforeTutorial.txt",
        CPK_LIST_AFTER_TUTORIAL_FILE_NAME = "cpklist_after_tutorial.cpk",
        AFTER_TUTORIAL_CPK_DOWNLOAD_LIST_FILE_NAME = "DownLoadCPKListAfterTutorial.txt",
        CPK_PROPERTY_AFTER_TUTORIAL_FILE_NAME = "CPKPropertyListAfterTutorial.txt";

    /// <summary>How many archives of a list are not on the device.</summary>
    public static int NeedTutorialDirectDownloadCount(OrderedDictionary<string, CPKVersionData>? targetTutorialDlListDict) =>
        targetTutorialDlListDict?.Keys.Count(archive => !HasCachedCpkFile(archive)) ?? 0;
}
