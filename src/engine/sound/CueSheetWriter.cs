using System.IO;
using System.Text.Json;

namespace ONYR.Engine;

/// <summary>Collects sounds for the two files of a cue sheet.</summary>
public sealed class CueSheetWriter
{
    private readonly List<Cue> cues = [];
    private readonly MemoryStream wave = new();

    /// <param name="name">The name by which the sound is played.</param>
    /// <param name="packed">Samples packed by the <see cref="SoundCodec"/>.</param>
    /// <param name="channels">1 or 2.</param>
    /// <param name="length">Samples for each channel.</param>
    /// <param name="loop">Where a sound that goes on for ever jumps to and from.</param>
    /// <param name="half">The sample by which half of it was heard.</param>
    public void Add(string name, byte[] packed, int channels, int length, (int Start, int End) loop = default, int half = 0)
    {
        cues.Add(new Cue(name, (int)wave.Length, packed.Length, channels, length)
        {
            LoopStart = loop.Start,
            LoopEnd = loop.End,
            Half = half,
        });
        wave.Write(packed);
    }

    public byte[] CueFile => JsonSerializer.SerializeToUtf8Bytes(cues);
    public byte[] WaveFile => wave.ToArray();
}
