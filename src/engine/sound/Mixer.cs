namespace ONYR.Engine;

/// <summary>
/// Adds up all voices. The game's thread replaces the list of voices, the thread that mixes only reads it, so neither waits.
/// </summary>
internal sealed class Mixer
{
    private const int MostVoices = 32;

    /// <summary>
    /// How loud the rest is while somebody speaks, and how many seconds it takes to become so quiet and to come back.
    /// In a fight one cry follows another, and what came back between them would swing up and down.
    /// </summary>
    private const float BesideSpeech = 0.6f, SecondsToGiveWay = 0.15f, SecondsToComeBack = 1.5f;

    private volatile Voice[] voices = [];
    private double skipped;
    private float rest = 1;

    private bool IsSpoken => Array.Exists(voices, static voice => voice is { IsSpeech: true, IsOver: false, Volume: > 0 });

    public void Add(Voice voice)
    {
        if (voices.Length >= MostVoices) voices.MinBy(v => v.Priority)!.Drop();
        voices = [.. voices, voice];
    }

    /// <summary>Forgets the voices that are over.</summary>
    public void Tidy()
    {
        foreach (var voice in voices)
        {
            if (!voice.IsOver) continue;
            voices = [.. voices.Where(v => !v.IsOver)];
            return;
        }
    }

    public void Prepare()
    {
        foreach (var voice in voices) voice.Prepare();
    }

    /// <summary>Fills a stereo block.</summary>
    public void Mix(Span<float> stereo)
    {
        stereo.Clear();
        var change = (1 - BesideSpeech) * (stereo.Length / 2) / Cue.Rate / (IsSpoken ? -SecondsToGiveWay : SecondsToComeBack);
        rest = Math.Clamp(rest + change, BesideSpeech, 1);
        foreach (var voice in voices) voice.Mix(stereo, voice.IsSpeech ? 1 : rest);
        foreach (ref var sample in stereo) sample = Limit(sample);
    }

    public void WaitForSamples() =>
        System.Threading.SpinWait.SpinUntil(() => voices.All(voice => voice.IsOver || voice.Damage is not null || voice.IsUnpacked));

    /// <summary>Lets all sounds end without a click. A device that stands still isn't waited for.</summary>
    public void FadeOut()
    {
        foreach (var voice in voices) voice.Drop();
        System.Threading.SpinWait.SpinUntil(() => voices.All(voice => voice.IsOver), 100);
    }

    /// <summary>Plays so many seconds without a sound.</summary>
    public void Skip(double seconds)
    {
        skipped += seconds * Cue.Rate;
        var count = (int)skipped;
        skipped -= count;
        foreach (var voice in voices) voice.Skip(count);
    }

    /// <summary>Leaves quiet sound as it is and bends loud peaks, so that many sounds at once never clip.</summary>
    private static float Limit(float sample)
    {
        const float knee = 0.7f;
        var over = MathF.Abs(sample) - knee;
        return over <= 0 ? sample : MathF.CopySign(knee + over / (1 + over / (1 - knee)), sample);
    }
}
