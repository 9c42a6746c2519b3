/*
 * Finds the row of a moment; the SYSTEM row's null time never matches.
 */
using static ONYR.Libraries.CustomSound.OnyrSoundArchive;

namespace ONYR.Libraries.CustomSound;

internal partial record ArchiveTiming
{
    public static ArchiveTiming? Of(DownloadTime time) => Array.Find(All, timing => timing.Time == time);
}
