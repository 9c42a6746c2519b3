using System.Threading;

namespace ONYR.Engine;

/// <summary>A cue's samples. A worker thread unpacks them while the mixer already plays the first.</summary>
internal sealed class Recording(Cue cue, ReadOnlyMemory<byte> data)
{
    private int begun;
    private volatile int ready;
    private short[] samples = [];
    private volatile Exception? damage;

    public Cue Cue => cue;

    /// <summary>What is there so far. The place is made before the first sample, and so has to be looked up after their number.</summary>
    public ReadOnlySpan<short> Samples => ready is > 0 and var count ? samples.AsSpan(0, count) : [];

    /// <summary>Why it can't be unpacked.</summary>
    public Exception? Damage => damage;

    /// <summary>Begins to unpack, unless that was done before.</summary>
    public void Prepare()
    {
        if (Interlocked.Exchange(ref begun, 1) == 1) return;
        samples = new short[cue.Length * cue.Channels];
        ThreadPool.UnsafeQueueUserWorkItem(_ => Unpack(), null);
    }

    private void Unpack()
    {
        try { SoundCodec.Decode(data.Span, cue.Channels, samples, done => ready = done); }
        catch (Exception e) { damage = e; }
    }
}
