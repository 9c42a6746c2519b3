/*
 * Forwards stream calls to an inner stream, so that a subclass need override only what it changes.
 * The inner stream is held until disposal, which disposes it too and clears the reference; the
 * cleared reference is what marks this wrapper as closed. After that, reads, writes and seeks
 * throw, while the capability queries answer false.
 */
using System.IO;

namespace Plovak.Brova.Client.Util.IO;

/// <summary>Passes everything on to another stream, which it owns.</summary>
public class WrappingStream(Stream streamBase) : Stream
{
    /// <summary>
    /// Null here means disposed, which is why a null argument is refused at construction.
    /// </summary>
    private Stream? m_streamBase = streamBase ?? throw new ArgumentNullException(nameof(streamBase));

    protected Stream WrappedStream => m_streamBase ?? throw new ObjectDisposedException(nameof(WrappingStream));

    /// <summary>
    /// Stream expects these to return false once closed, so they bypass WrappedStream, which would
    /// throw.
    /// </summary>
    public override bool CanRead => m_streamBase?.CanRead ?? false;
    public override bool CanSeek => m_streamBase?.CanSeek ?? false;
    public override bool CanWrite => m_streamBase?.CanWrite ?? false;
    public override long Length => WrappedStream.Length;
    public override long Position { get => WrappedStream.Position; set => WrappedStream.Position = value; }

    public override IAsyncResult BeginRead(byte[] buffer, int offset, int count, AsyncCallback? callback, object? state) =>
        WrappedStream.BeginRead(buffer, offset, count, callback, state);
    public override IAsyncResult BeginWrite(byte[] buffer, int offset, int count, AsyncCallback? callback, object? state) =>
        WrappedStream.BeginWrite(buffer, offset, count, callback, state);
    /// <summary>
    /// Takes the result that the inner stream's BeginRead returned, passed through unwrapped.
    /// </summary>
    public override int EndRead(IAsyncResult asyncResult) => WrappedStream.EndRead(asyncResult);
    public override void EndWrite(IAsyncResult asyncResult) => WrappedStream.EndWrite(asyncResult);
    public override void Flush() => WrappedStream.Flush();
    public override int Read(byte[] buffer, int offset, int count) => WrappedStream.Read(buffer, offset, count);
    public override int ReadByte() => WrappedStream.ReadByte();
    public override long Seek(long offset, SeekOrigin origin) => WrappedStream.Seek(offset, origin);
    public override void SetLength(long value) => WrappedStream.SetLength(value);
    public override void Write(byte[] buffer, int offset, int count) => WrappedStream.Write(buffer, offset, count);
    public override void WriteByte(byte value) => WrappedStream.WriteByte(value);

    protected override void Dispose(bool disposing)
    {
        if (disposing)
        {
            m_streamBase?.Dispose();
            // Makes a second Dispose skip the inner stream.
            m_streamBase = null;
        }
        base.Dispose(disposing);
    }
}
