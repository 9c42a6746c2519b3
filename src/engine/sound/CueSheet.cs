using System.Text.Json;

namespace ONYR.Engine;

/// <summary>
/// A list of cues by name. It stays when its archive is unbound, but sounds only while the archive is bound;
/// an archive bound anew, perhaps in another version, is read anew.
/// </summary>
public sealed class CueSheet
{
    private readonly ArchiveBinder binder;
    private readonly string cueFile;
    private readonly string waveFile;
    private readonly Dictionary<string, Cue> cues = [];
    private readonly Dictionary<string, WeakReference<Recording>> recordings = [];
    private byte[]? read;

    internal CueSheet(string name, ArchiveBinder binder, string cueFile, string waveFile)
    {
        Name = name;
        this.binder = binder;
        this.cueFile = cueFile;
        this.waveFile = waveFile;
    }

    public string Name { get; }

    /// <summary>False while the list of cues was never found, is damaged or is empty. The wave file is only asked for by a cue.</summary>
    public bool IsReadable => Refresh().Count > 0;

    public IReadOnlyCollection<Cue> Cues => Refresh().Values;

    public Cue? Find(string cueName) => Refresh().GetValueOrDefault(cueName);

    private Dictionary<string, Cue> Refresh()
    {
        if (binder.Load(cueFile) is not { } list || list == read) return cues;
        read = list;
        cues.Clear();
        recordings.Clear();
        try { foreach (var cue in JsonSerializer.Deserialize<Cue[]>(list) ?? []) cues[cue.Name] = cue; }
        catch (Exception e) { Log.Warning($"The cue sheet \"{cueFile}\" is damaged: {e.Message}"); }
        return cues;
    }

    /// <summary>The cue's sound, or none when its archive is not bound or too short. Sounds that are still in memory are shared.</summary>
    internal Recording? Open(string cueName)
    {
        if (Find(cueName) is not { } cue) return null;
        if (recordings.TryGetValue(cueName, out var kept) && kept.TryGetTarget(out var recording)) return recording;
        if (binder.Load(waveFile) is not { } wave || !cue.FitsInto(wave.Length)) return null;
        recording = new Recording(cue, wave.AsMemory(cue.From, cue.Size));
        recordings[cueName] = new(recording);
        return recording;
    }
}
