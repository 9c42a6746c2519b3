namespace ONYR.Libraries.CustomSound;

/// <summary>Finds a source of a list by what it does.</summary>
internal static class CueSourceQueries
{
    public static OnyrCueSource? GetSourceByStatusPlaying(this List<OnyrCueSource> sources) =>
        sources.Find(OnyrSound.IsPlayingByCueSource);

    public static OnyrCueSource? GetSourceByStatusNotPlaying(this List<OnyrCueSource> sources) =>
        sources.Find(source => !OnyrSound.IsPlayingByCueSource(source) && !source.IsBusy);

    /// <summary>
    /// A source that plays the sound now goes before one that has played it earlier, or a looped sound could never be stopped.
    /// </summary>
    public static OnyrCueSource? GetSourceBySoundName(this List<OnyrCueSource> sources, string soundName)
    {
        if (string.IsNullOrEmpty(soundName)) return null;
        var playing = sources.Find(source => source.CueName == soundName && OnyrSound.IsPlayingByCueSource(source));
        return playing.Exists() ? playing : sources.Find(source => source.CueName == soundName);
    }

    public static bool IsPlayingSound(this List<OnyrCueSource> sources) => sources.Exists(OnyrSound.IsPlayingByCueSource);

    /// <summary>What will still be heard in a moment: a sound that fades out, or is about to, doesn't count.</summary>
    public static string GetStayingSoundName(this List<OnyrCueSource> sources) =>
        sources.GetSourceByStatusPlaying() is OnyrCueSource { IsLeaving: false } staying ? staying.CueName : "";

    public static string GetPlayingSoundName(this List<OnyrCueSource> sources)
    {
        var playing = sources.GetSourceByStatusPlaying();
        return playing.Exists() ? playing.CueName : "";
    }
}
