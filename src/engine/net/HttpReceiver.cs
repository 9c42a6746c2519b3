namespace ONYR.Engine;

/// <summary>
/// Takes a response's body in chunks, on the game's thread, one after the other. Several requests may share one buffer:
/// a chunk is only in it until <see cref="ReceiveData"/> returns.
/// </summary>
public abstract class HttpReceiver(byte[] buffer)
{
    protected HttpReceiver() : this(new byte[128 * 1024]) { }

    internal byte[] Buffer => buffer;

    /// <summary>The first <paramref name="dataLength"/> bytes are new. False refuses them and ends the request.</summary>
    protected internal abstract bool ReceiveData(byte[] data, int dataLength);

    /// <summary>The whole body has been received.</summary>
    protected internal virtual void CompleteContent() { }
}
