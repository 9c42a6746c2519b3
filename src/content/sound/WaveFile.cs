/*
 * Stores a recording as an uncompressed 16-bit WAV file: a fixed header, then all samples in the
 * order they come.
 */
using System.IO;

namespace ONYR.Content.Sound;

/// <summary>Writes samples as a file that any player opens, for whoever writes recipes.</summary>
internal static class WaveFile
{
    public static void Write(string path, Recorded sound)
    {
        using var writer = new BinaryWriter(File.Create(path));
        var size = sound.Samples.Length * 2;
        writer.Write("RIFF"u8);
        // This size leaves out the eight bytes written up to here, so 36 header bytes remain.
        writer.Write(36 + size);
        writer.Write("WAVEfmt "u8);
        writer.Write(16);
        writer.Write((short)1);
        writer.Write((short)sound.Channels);
        writer.Write(Instrument.Rate);
        writer.Write(Instrument.Rate * sound.Channels * 2);
        writer.Write((short)(sound.Channels * 2));
        writer.Write((short)16);
        writer.Write("data"u8);
        writer.Write(size);
        // Clamping comes before the cast, so samples beyond full scale flatten.
        foreach (var sample in sound.Samples) writer.Write((short)Math.Clamp(sample * 32767, -32768, 32767));
    }
}
