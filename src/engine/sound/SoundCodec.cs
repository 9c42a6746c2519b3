using System.Buffers.Binary;
using Concentus;
using Concentus.Enums;

namespace ONYR.Engine;

/// <summary>
/// Packs samples as Opus packets of 20 ms, each behind its length in two bytes.
/// The first two bytes of all say how many samples at the beginning are the coder's own.
/// </summary>
public static class SoundCodec
{
    private const int Packet = Cue.Rate / 50;

    /// <summary>Bytes; the coder makes none that is longer.</summary>
    private const int LongestPacket = 4000;

    static SoundCodec() => OpusCodecFactory.AttemptToUseNativeLibrary = false;

    /// <param name="samples">The channels' samples in turn, -1 to 1.</param>
    /// <param name="channels">1 or 2.</param>
    /// <param name="bitsPerSecond">What the result may need on average.</param>
    public static byte[] Encode(ReadOnlySpan<float> samples, int channels, int bitsPerSecond)
    {
        var encoder = OpusCodecFactory.CreateEncoder(Cue.Rate, channels, OpusApplication.OPUS_APPLICATION_AUDIO);
        encoder.Bitrate = bitsPerSecond;
        encoder.UseVBR = true;
        encoder.Complexity = 10;
        var skip = encoder.Lookahead;
        var result = new System.IO.MemoryStream();
        Span<byte> head = stackalloc byte[2];
        Write(head, skip);
        var input = new float[Packet * channels];
        var packet = new byte[LongestPacket];
        for (var at = 0; at < samples.Length + skip * channels; at += input.Length)
        {
            Array.Clear(input);
            if (at < samples.Length) samples.Slice(at, Math.Min(input.Length, samples.Length - at)).CopyTo(input);
            var size = encoder.Encode(input, Packet, packet, packet.Length);
            Write(head, size);
            result.Write(packet, 0, size);
        }
        return result.ToArray();

        void Write(Span<byte> head, int value)
        {
            BinaryPrimitives.WriteUInt16LittleEndian(head, (ushort)value);
            result.Write(head);
        }
    }

    /// <summary>Fills the result from its beginning and tells after each packet how many samples are there.</summary>
    public static void Decode(ReadOnlySpan<byte> data, int channels, short[] result, Action<int>? progress = null)
    {
        var decoder = OpusCodecFactory.CreateDecoder(Cue.Rate, channels);
        var output = new short[Packet * channels];
        var skip = BinaryPrimitives.ReadUInt16LittleEndian(data) * channels;
        data = data[2..];
        for (var done = 0; done < result.Length;)
        {
            var size = BinaryPrimitives.ReadUInt16LittleEndian(data);
            decoder.Decode(data.Slice(2, size), output, Packet, false);
            data = data[(2 + size)..];
            var skipped = Math.Min(skip, output.Length);
            skip -= skipped;
            var count = Math.Min(output.Length - skipped, result.Length - done);
            output.AsSpan(skipped, count).CopyTo(result.AsSpan(done));
            done += count;
            progress?.Invoke(done);
        }
    }
}
