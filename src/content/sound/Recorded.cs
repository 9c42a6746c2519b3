namespace ONYR.Content.Sound;

/// <summary>A finished sound: the samples of its channels in turn, and where it loops.</summary>
internal sealed record Recorded(float[] Samples, int Channels, (int Start, int End) Loop = default)
{
    /// <summary>The sample of each channel by which half of the sound's energy was heard. A loop has no such point.</summary>
    public int Half
    {
        get
        {
            if (Loop.End > 0) return 0;
            var (left, at) = (Samples.Sum(Energy) / 2, 0);
            while (left > 0) left -= Energy(Samples[at++]);
            return at / Channels;
        }
    }

    private static double Energy(float sample) => (double)sample * sample;

    /// <summary>Drops what nobody hears at the end, with a short fade. Other sounds wait for a tail, or are quiet beside it.</summary>
    /// <param name="fadeSeconds">How long the rest takes to fade.</param>
    public Recorded WithoutTail(float fadeSeconds)
    {
        var loudest = Samples.Max(MathF.Abs);
        var end = (Array.FindLastIndex(Samples, sample => MathF.Abs(sample) > loudest * 0.02f) / Channels + 1) * Channels;
        var fade = (int)(fadeSeconds * Instrument.Rate) * Channels;
        var heard = Samples[..end];
        for (var i = Math.Max(0, end - fade); i < end; i++) heard[i] *= (end - i) / (float)fade;
        return this with { Samples = heard };
    }
}
