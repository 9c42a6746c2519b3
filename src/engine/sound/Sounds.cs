namespace ONYR.Engine;

/// <summary>The sound of one world: cue sheets by name, what plays, and the device that is heard, if there is one.</summary>
public sealed class Sounds : IDisposable
{
    private readonly Dictionary<string, CueSheet> sheets = [];
    private readonly Mixer mixer = new();
    private readonly List<SoundSource> watched = [];
    private AudioDevice? device;
    private bool isHeard;
    private bool wantsDevice;

    public Sounds() => World.Current.On(FramePhase.Animation, Frame);

    /// <summary>Opens the audio device, unless one is open. Without one, sounds play silently and take their real time.</summary>
    public void OpenDevice()
    {
        wantsDevice = true;
        device ??= AudioDevice.Open(mixer);
        if (device is not null) BeHeard();
    }

    /// <summary>Looks whether a sound server that was missing, or that has ended, is back: nothing tells of that.</summary>
    public void FindDeviceAgain()
    {
        if (!wantsDevice || device is not null && AudioDevice.HasOutput) return;
        device?.Dispose();
        (device, isHeard) = (null, false);
        AudioDevice.Disconnect();
        OpenDevice();
    }

    /// <summary>
    /// Takes the device's place and fills a stereo block with what is heard next, once all of it is unpacked.
    /// From the first call on, sounds move on with these calls and not with the frames.
    /// </summary>
    public void Hear(Span<float> stereo)
    {
        if (!isHeard) BeHeard();
        mixer.WaitForSamples();
        mixer.Mix(stereo);
    }

    /// <summary>From now on samples are needed, also of what began in silence.</summary>
    private void BeHeard()
    {
        isHeard = true;
        mixer.Prepare();
    }

    public CueSheet? FindSheet(string name) => sheets.GetValueOrDefault(name);

    /// <summary>What plays goes on.</summary>
    public void RemoveAllSheets() => sheets.Clear();

    /// <summary>Adds the cue sheet that the two files of the binder describe; null when the list of cues can't be read.</summary>
    public CueSheet? AddSheet(string name, ArchiveBinder binder, string cueFile, string waveFile)
    {
        var sheet = new CueSheet(name, binder, cueFile, waveFile);
        if (!sheet.IsReadable) return null;
        sheets[name] = sheet;
        return sheet;
    }

    internal Voice? Start(string sheet, string cue, bool repeats, int priority, float volume, bool isSpeech = false, float pitch = 1)
    {
        if (FindSheet(sheet)?.Open(cue) is not { } recording) return null;
        var voice = new Voice(recording, repeats, priority) { Volume = volume, IsSpeech = isSpeech, Pitch = pitch };
        if (isHeard) recording.Prepare();
        mixer.Add(voice);
        return voice;
    }

    internal void Watch(SoundSource source)
    {
        if (!watched.Contains(source)) watched.Add(source);
    }

    private void Frame()
    {
        if (!isHeard) mixer.Skip(Clock.UnscaledDelta);
        for (var i = watched.Count - 1; i >= 0; i--)
            if (!watched[i].Follow()) watched.RemoveAt(i);
        mixer.Tidy();
    }

    public void Dispose()
    {
        if (device is not null) mixer.FadeOut();
        device?.Dispose();
        if (wantsDevice) AudioDevice.Disconnect();
    }
}
