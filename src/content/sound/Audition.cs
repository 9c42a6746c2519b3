using ONYR.Content.Build;

namespace ONYR.Content.Sound;

/// <summary>Plays one cue into a file that any player opens, for whoever writes recipes.</summary>
internal static class Audition
{
    /// <summary>How long and how loud the cue is, or why there is none.</summary>
    public static string Record(string content, string cue, string file)
    {
        var plan = new ContentPlan(content, new MadeFiles(MadeFiles.SharedFolder));
        var archives = new Archives(plan).All(SoundStep.Lists).Select(archive => archive is FilmArchive film ? film.Sound : archive)
            .OfType<SoundArchive>();
        var sound = archives.SelectMany(archive => archive.Sounds).FirstOrDefault(sound => sound.Cue == cue);
        if (plan.Problems.Count > 0) return plan.Problems.ToString();
        if (sound is null) return $"There is no cue \"{cue}\".";
        var recorded = sound.Play();
        Loudness.Bring(recorded.Samples, recorded.Channels, sound.Kind.Loudness, sound.Kind.IsMusic);
        WaveFile.Write(file, recorded);
        var seconds = recorded.Samples.Length / recorded.Channels / (float)Instrument.Rate;
        return $"{cue}: {seconds:0.0} s, {Loudness.Measure(recorded.Samples, recorded.Channels, sound.Kind.IsMusic):0.0} dB";
    }
}
