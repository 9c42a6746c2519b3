/*
 * Makes sound data for tests: archives on disk, silent cue sheets and plain tones. The files from
 * Sheet can be passed to Archive, which writes them below a temporary folder of this object.
 * Dispose deletes that folder with all its archives, so they must be closed by then.
 */
using System;
using System.Collections.Generic;
using System.IO;
using System.IO.Compression;
using System.Linq;
using ONYR.Engine;

namespace ONYR.Testing;

/// <summary>Writes small archives into a folder that goes with it.</summary>
public sealed class SoundFiles : IDisposable
{
    public string Folder { get; } = Directory.CreateTempSubdirectory("onyr-sound-").FullName;

    public string Archive(string name, params (string Name, byte[] Bytes)[] files)
    {
        var path = Path.Combine(Folder, name);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        // Leaving the method closes the archive, which writes its directory, so the caller gets
        // the path of a complete file.
        using var archive = new ZipArchive(File.Create(path), ZipArchiveMode.Create);
        foreach (var (file, bytes) in files)
        {
            // An archive that is being created allows one open entry at a time, so each is closed
            // before the next.
            using var stream = archive.CreateEntry(file).Open();
            stream.Write(bytes);
        }
        return path;
    }

    /// <summary>The two files of a sheet whose cues have lengths but no sound: enough where nothing is heard.</summary>
    public static (string, byte[])[] Sheet(string name, params (string Cue, float Seconds)[] cues)
    {
        var writer = new CueSheetWriter();
        foreach (var (cue, seconds) in cues)
            writer.Add(cue, new byte[4], 1, (int)(seconds * Cue.Rate), half: (int)(seconds * Cue.Rate / 2));
        return [(name + ".cue", writer.CueFile), (name + ".wave", writer.WaveFile)];
    }

    /// <summary>
    /// The phase is counted in whole turns until the last factor: after one second i equals the
    /// rate, which gives 440 turns.
    /// </summary>
    public static float[] Tone(float seconds, float frequency = 440) =>
        [.. Enumerable.Range(0, (int)(seconds * Cue.Rate)).Select(i => 0.5f * MathF.Sin(i * frequency / Cue.Rate * MathF.Tau))];

    public void Dispose() => Directory.Delete(Folder, recursive: true);
}
