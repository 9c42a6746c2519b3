namespace ONYR.Engine;

/// <summary>A recording being heard. The game's thread sets its volume and drops it; the mixer moves it on.</summary>
internal sealed class Voice(Recording recording, bool repeats, int priority)
{
    private readonly Cue cue = recording.Cue;
    private int position;
    private float between;
    private float heard = -1;
    private volatile float volume = 1;
    private volatile bool isDropped;
    private volatile bool isOver;

    public int Priority => priority;

    /// <summary>Other sounds give way to it.</summary>
    public bool IsSpeech { get; init; }

    /// <summary>How much faster than recorded it plays, and so how much higher.</summary>
    public float Pitch { get; init; } = 1;

    public float Volume { get => volume; set => volume = value; }

    /// <summary>The last sample was played, or the dropped voice has faded.</summary>
    public bool IsOver => isOver;

    public Exception? Damage => recording.Damage;
    public int Samples => cue.Length * cue.Channels;
    public bool IsUnpacked => recording.Samples.Length == Samples;

    /// <summary>Where it is in its recording, in samples; 0 until it is heard.</summary>
    public int Position => System.Threading.Volatile.Read(ref position);

    public int LossIfCut => Position < cue.Half ? cue.Half : 0;

    public void Prepare() => recording.Prepare();

    /// <summary>Lets it fade out within the next block of samples, without a click.</summary>
    public void Drop() => isDropped = true;

    /// <summary>Where the sound goes on after its end, or -1 when it doesn't.</summary>
    private int Next => cue.LoopEnd > 0 ? cue.LoopStart : repeats ? 0 : -1;

    private int End => cue.LoopEnd > 0 ? cue.LoopEnd : cue.Length;

    /// <summary>Adds its next samples to a stereo block. Changes of volume are spread over the block.</summary>
    public void Mix(Span<float> stereo, float gain)
    {
        var target = isDropped ? 0 : volume * gain;
        if (heard < 0) heard = target;
        var step = (target - heard) / (stereo.Length / 2);
        var at = position;
        var samples = recording.Samples;
        // While it is being unpacked, it waits for all of a block: what breaks off in the middle crackles.
        if (samples.Length < Math.Min(End, at + (int)(stereo.Length / 2 * Pitch) + 2) * cue.Channels) samples = [];
        for (var i = 0; i < stereo.Length && !isOver; i += 2)
        {
            if (at == End && !GoOn(ref at)) break;
            var sample = at * cue.Channels;
            var next = between > 0 && at + 1 < End ? sample + cue.Channels : sample;
            if (next + cue.Channels > samples.Length) break;
            heard += step;
            stereo[i] += Between(samples[sample], samples[next]);
            stereo[i + 1] += Between(samples[sample + cue.Channels - 1], samples[next + cue.Channels - 1]);
            between += Pitch;
            var whole = (int)between;
            between -= whole;
            at = Math.Min(at + whole, End);
        }
        heard = target;
        System.Threading.Volatile.Write(ref position, at);
        if (isDropped) isOver = true;

        float Between(short first, short second) => float.Lerp(first, second, between) * heard * (1 / 32768f);
    }

    /// <summary>Moves on in silence, with the length that the sound would have.</summary>
    public void Skip(int count)
    {
        var at = position;
        count = (int)(count * Pitch);
        while (count > 0 && !isOver)
        {
            var part = Math.Min(count, End - at);
            at += part;
            count -= part;
            if (at == End) GoOn(ref at);
        }
        position = at;
        if (isDropped) isOver = true;
    }

    private bool GoOn(ref int at)
    {
        if (Next < 0) isOver = true;
        else at = Next;
        return Next >= 0;
    }
}
