using System.Threading;

namespace ONYR.Engine;

/// <summary>A cue's samples. A worker thread unpacks them while the mixer already plays the first.</summary>
internal sealed class Recording(Cue cue, ReadOnlyMemory<byte> data)
{
    private int begun;
    private volatile int ready;
    private volatile Exception? damage;

    public Cue Cue => cue;
    public short[] Samples { get; private set; } = [];

    /// <summary>How many of the samples are there.</summary>
    public int Ready => ready;

    /// <summary>Why it can't be unpacked.</summary>
    public Exception? Damage => damage;

    /// <summary>Begins to unpack, unless that was done before.</summary>
    public void Prepare()
    {
        if (Interlocked.Exchange(ref begun, 1) == 1) return;
        Samples = new short[cue.Length * cue.Channels];
        ThreadPool.UnsafeQueueUserWorkItem(_ => Unpack(), null);
    }

    private void Unpack()
    {
        try { SoundCodec.Decode(data.Span, cue.Channels, Samples, done => ready = done); }
        catch (Exception e) { damage = e; }
    }
}
