using System.Threading;

namespace ONYR.Engine;

/// <summary>A cue's samples. A worker thread unpacks them while the mixer already plays the first.</summary>
internal sealed class Recording(Cue cue, ReadOnlyMemory<byte> data)
{
    private int begun;
    private volatile int ready;
    private volatile bool isDamaged;

    public Cue Cue => cue;
    public short[] Samples { get; private set; } = [];

    /// <summary>How many of the samples are there.</summary>
    public int Ready => ready;

    public bool IsDamaged => isDamaged;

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
        catch (Exception) { isDamaged = true; }
    }
}
