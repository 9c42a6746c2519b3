using Core.Extensions;
using static ONYR.Libraries.CustomSound.OnyrCueSource.WorkStatusType;

namespace ONYR.Libraries.CustomSound;

/// <summary>
/// The sources of one kind of sound, and the two routines that all kinds share: play and stop.
/// Only one of them works on a source at a time, and the source's work status says which.
/// </summary>
internal sealed class SoundChannel(SoundKind kind, OnyrSoundArchive archive)
{
    /// <summary>Sounds that vary take turns with these. They stand less than a half tone apart, and no two neighbours are alike.</summary>
    private static readonly float[] pitches = [1, 1.05f, 0.96f, 1.02f, 0.93f];

    private float volume;

    /// <summary>The sounds that wait for a source, in the order in which they were asked for. A stop takes them out.</summary>
    private readonly LinkedList<string> queue = [];

    public List<OnyrCueSource> Sources { get; } = [];

    /// <summary>How many sounds were wanted, and which of them found no source or were cut off too early.</summary>
    public int Asked { get; private set; }
    public List<string> Lost { get; } = [];

    /// <summary>What a sound without a volume of its own gets. A change reaches the sources at once.</summary>
    public float Volume
    {
        get => volume;
        set
        {
            volume = value;
            foreach (var source in Sources) source.Volume = value;
        }
    }

    /// <summary>Fades out what plays, and then plays the next piece, unless a stop or another change comes before that.</summary>
    public IEnumerator Change(StopRule rule, string name, float? wantedVolume, float fadeIn, float fadeOut, bool isRestart)
    {
        queue.Clear();
        if (!isRestart && Sources.GetStayingSoundName() == name) yield break;
        var place = queue.AddLast(name);
        while (place.List is not null && Sources.GetSourceByStatusPlaying() is OnyrCueSource playing)
            yield return playing.IsBusy ? null : Stop(playing, rule, fadeOut);
        if (place.List is null) yield break;
        queue.Remove(place);
        yield return Play(name, wantedVolume, fadeIn, isRestart);
    }

    private bool IsNamed(string name)
    {
        var isNamed = !string.IsNullOrEmpty(name);
        if (!isNamed) Debug.LogError<LogFormat.System.Sound>($"[{kind.Label}]再生するサウンド名が指定されていません");
        return isNamed;
    }

    /// <param name="name">The cue.</param>
    /// <param name="wantedVolume">None for the volume of the channel.</param>
    /// <param name="fadeIn">Seconds from silence to the volume.</param>
    /// <param name="isRestart">Plays also what plays already.</param>
    /// <param name="onStarted">Takes the source in the moment in which the cue starts.</param>
    public IEnumerator Play(
        string name, float? wantedVolume = null, float fadeIn = 0, bool isRestart = true, Action<OnyrCueSource>? onStarted = null)
    {
        if (!IsNamed(name)) yield break;
        if (!kind.HasForm(name)) Debug.LogWarning<LogFormat.System.Sound>(Text(kind.WrongForm, name));
        if (!archive.CpkSoundDataDict.TryGetValue(name, out var cue))
        {
            LogUnknown(name);
            yield break;
        }
        if (!isRestart && Sources.GetStayingSoundName() == name) yield break;
        Asked++;
        OnyrCueSource? source;
        var place = queue.AddLast(name);
        try
        {
            for (var waited = 0f; MustWait(place, source = Choose(), waited); waited += Clock.UnscaledDelta)
            {
                yield return null;
                if (place.List is null) yield break;
            }
        }
        finally { if (place.List is not null) queue.Remove(place); }
        if (!source.Exists())
        {
            Lost.Add(name);
            yield break;
        }
        if (source.LossIfCut > 0) Lost.Add(source.CueName);
        (source.WorkStatus, source.IsLeaving) = (PLAY_WORKING, false);
        var after = INIT;
        try
        {
            // Music that the lists don't know any more can't be released. It plays on, and the new piece is left out.
            if (kind == SoundKind.Bgm && OnyrSound.IsPlayingByCueSource(source) && !archive.CpkSoundDataDict.ContainsKey(source.CueName))
            {
                LogUnknown(source.CueName);
                yield break;
            }
            yield return Replace(source, name, cue);
            var isThere = false;
            yield return Prepare(name, cue, found => isThere = found);
            if (!isThere) yield break;
            if (!kind.CutsOnlyFirst) Sources.MoveToLast(source);
            source.CueSheet = cue.CueSheetName;
            source.CueName = name;
            var volume = OnyrSound.GetFormatedVolume(wantedVolume, Volume);
            source.Volume = fadeIn > 0 ? 0 : volume;
            if (kind.Priority > 0) source.SetVoicePriority(kind.Priority);
            source.Pitch = kind.Varies?.Invoke(name) == true ? pitches[Asked % pitches.Length] : 1;
            source.Play();
            if (Debug.IsEnabled) Debug.Log<LogFormat.System.Sound>(Text("再生しました", name));
            onStarted?.Invoke(source);
            if (fadeIn > 0) yield return FadeIn(source, wantedVolume, fadeIn);
            // Busy for the rest of the frame, so that the requests of one frame never take each other's source.
            else yield return null;
            if (kind.ReleasesArchives) yield return ClearFinished();
            after = PLAY_WORK_FINISH;
        }
        finally { source.WorkStatus = after; }
    }

    /// <summary>
    /// As long as its kind has patience, a sound waits for its turn and for a source without loss; then it cuts another one off.
    /// If none can be taken, it is left out, as none would be ready in time. What is vital waits until one can, and takes it at once.
    /// </summary>
    private bool MustWait(LinkedListNode<string> place, OnyrCueSource? source, float waited)
    {
        var isVital = place.Value == kind.Vital;
        if (!source.Exists()) return isVital;
        if (source.IsBusy) return true;
        return !isVital && waited < kind.Patience && (place != queue.First || source.LossIfCut > 0);
    }

    /// <summary>
    /// A free source, or the one on which the least is lost, and of equals the one that began first.
    /// None while each is just being started or plays what is vital.
    /// </summary>
    private OnyrCueSource? Choose()
    {
        var free = Sources.GetSourceByStatusNotPlaying();
        if (free.Exists()) return free;
        if (kind.CutsOnlyFirst) return Sources[0];
        return Sources.Where(source => (source.WorkStatus != PLAY_WORKING || source.IsLeaving) && source.CueName != kind.Vital)
            .MinBy(source => source.LossIfCut);
    }

    /// <summary>Stops what plays there and releases its archive. Where archives are kept, the new sound cuts it off and loses no frame.</summary>
    private IEnumerator Replace(OnyrCueSource source, string name, CPKProperty next)
    {
        if (!kind.ReleasesArchives || source.Status == SoundStatus.Stopped) yield break;
        var old = archive.CpkSoundDataDict.GetValueOrDefault(source.CueName);
        // A stop by name already means the new sound.
        source.CueName = name;
        yield return Silence(source, isLogged: false);
        if (old is not null && old.CueSheetName != next.CueSheetName) yield return archive.UnbindFromDataNameAsync(old.DataName);
    }

    private IEnumerator Prepare(string name, CPKProperty cue, Action<bool> onReady)
    {
        yield return archive.CheckBindCPKFromDataName(name);
        if (archive.IsBindCPK(cue.CpkName)) yield return archive.CheckRegisteredCue(name, kind.Type, onReady);
        else Debug.LogError<LogFormat.System.Sound>(Text("サウンドの対象CPKのbindができていないです", name) + " cpkName: " + cue.CpkName);
    }

    /// <summary>What the player sets meanwhile holds, and is heard at once.</summary>
    private IEnumerator FadeIn(OnyrCueSource source, float? wantedVolume, float seconds)
    {
        float volume;
        while (source.Volume < (volume = OnyrSound.GetFormatedVolume(wantedVolume, Volume)))
        {
            source.Volume += volume * Clock.UnscaledDelta / seconds;
            yield return null;
        }
        source.Volume = volume;
    }

    public IEnumerator Stop(OnyrCueSource? source, StopRule rule, float fadeOut = 0)
    {
        if (!source.Exists()) yield break;
        source.IsLeaving = true;
        while (source.IsLeaving && source.WorkStatus == PLAY_WORKING) yield return null;
        // Another sound has taken the place, or another stop is under way.
        if (!source.IsLeaving || source.WorkStatus == STOP_WORKING) yield break;
        var after = source.Status == SoundStatus.Stopped ? rule.WhenIdle ?? source.WorkStatus : STOP_WORK_FINISH;
        source.WorkStatus = STOP_WORKING;
        try
        {
            if (source.Status != SoundStatus.Stopped) yield return Silence(source, rule.IsLogged, fadeOut);
            if (!rule.Unbinds) yield break;
            if (!archive.CpkSoundDataDict.ContainsKey(source.CueName)) after = rule.WhenUnknown;
            yield return Unbind(source);
        }
        finally { source.WorkStatus = after; }
    }

    public IEnumerator StopPlaying(StopRule rule, float fadeOut)
    {
        queue.Clear();
        yield return Stop(Sources.GetSourceByStatusPlaying(), rule, fadeOut);
    }

    public IEnumerator StopNamed(string name, StopRule rule)
    {
        if (!IsNamed(name)) yield break;
        while (queue.Remove(name)) { }
        yield return Stop(Sources.GetSourceBySoundName(name), rule);
    }

    public IEnumerator StopAll(StopRule rule)
    {
        queue.Clear();
        // They are silenced one after the other. What takes a place before its turn was asked for after the stop, and stays.
        foreach (var source in Sources) source.IsLeaving = true;
        foreach (var source in Sources.ToArray())
            if (source.IsLeaving) yield return Stop(source, rule);
    }

    private IEnumerator Silence(OnyrCueSource source, bool isLogged, float fadeOut = 0)
    {
        var volume = source.Volume;
        while (fadeOut > 0 && source.Volume > 0)
        {
            source.Volume -= volume * Clock.UnscaledDelta / fadeOut;
            yield return null;
        }
        source.Stop();
        while (source.Status != SoundStatus.Stopped) yield return null;
        if (isLogged)
            Debug.Log<LogFormat.System.Sound>($"[{kind.Label}]停止しました {kind.StoppedNameLabel ?? kind.NameLabel}: {source.CueName}");
        if (fadeOut > 0) source.Volume = volume;
    }

    private IEnumerator Unbind(OnyrCueSource source)
    {
        if (archive.CpkSoundDataDict.TryGetValue(source.CueName, out var cue)) yield return archive.UnbindFromDataNameAsync(cue.DataName);
        else if (source.CueName.Length > 0) LogUnknown(source.CueName);
    }

    /// <summary>Stops and unbinds what has ended by itself; the work status stays.</summary>
    public IEnumerator ClearFinished()
    {
        foreach (var source in Sources.FindAll(OnyrSound.IsStandbyByCueSource))
        {
            yield return Silence(source, isLogged: true);
            yield return Unbind(source);
        }
    }

    private void LogUnknown(string name) =>
        Debug.LogError<LogFormat.System.Sound>(Text("指定されたサウンドがサウンドデータ一覧から見つかりませんでした", name));

    private string Text(string what, string name) => $"[{kind.Label}]{what} {kind.NameLabel}: {name}";
}
