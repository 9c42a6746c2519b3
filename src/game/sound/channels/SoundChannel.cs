using Core.Extensions;
using static ONYR.Libraries.CustomSound.OnyrCueSource.WorkStatusType;

namespace ONYR.Libraries.CustomSound;

/// <summary>
/// The sources of one kind of sound, and the two routines that all kinds share: play and stop.
/// The source's work status keeps them apart: a play waits for a running stop, a stop for a running play.
/// </summary>
internal sealed class SoundChannel(SoundKind kind, OnyrSoundArchive archive)
{
    /// <summary>Sounds that vary take turns with these. They stand less than a half tone apart, and no two neighbours are alike.</summary>
    private static readonly float[] pitches = [1, 1.05f, 0.96f, 1.02f, 0.93f];

    private float volume;

    /// <summary>The sounds that wait for a source, in the order in which they were asked for. A stop takes them out.</summary>
    private readonly LinkedList<string> queue = [];

    public List<OnyrCueSource> Sources { get; } = [];

    /// <summary>How many sounds were wanted, and how often each found no source or was cut off before it came to its point.</summary>
    public int Asked { get; private set; }
    public Dictionary<string, int> Lost { get; } = [];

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
    /// <param name="on">The source; none chooses one.</param>
    /// <param name="onStarted">Takes the source in the moment in which the cue starts.</param>
    public IEnumerator Play(
        string name, float? wantedVolume = null, float fadeIn = 0, bool isRestart = true, OnyrCueSource? on = null,
        Action<OnyrCueSource>? onStarted = null)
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
            for (var waited = 0f; MustWait(place, source = on.Exists() ? on : Choose(), waited); waited += Clock.UnscaledDelta)
            {
                yield return null;
                if (place.List is null) yield break;
            }
        }
        finally { if (place.List is not null) queue.Remove(place); }
        var unheard = !source.Exists() ? name : source.BuildUp > 0 ? source.CueName : null;
        if (unheard is not null) Lost[unheard] = Lost.GetValueOrDefault(unheard) + 1;
        if (!source.Exists()) yield break;
        source.WorkStatus = PLAY_WORKING;
        try
        {
            // Music that the lists don't know any more plays on: its archive could not be released.
            if (kind == SoundKind.Bgm && OnyrSound.IsPlayingByCueSource(source) && !archive.CpkSoundDataDict.ContainsKey(source.CueName))
            {
                LogUnknown(source.CueName);
                yield break;
            }
            yield return Replace(source, cue);
            var isThere = false;
            yield return Prepare(name, cue, found => isThere = found);
            if (!isThere) yield break;
            if (kind == SoundKind.Se) Sources.MoveToLast(source);
            source.CueSheet = cue.CueSheetName;
            source.CueName = name;
            var volume = OnyrSound.GetFormatedVolume(wantedVolume, Volume);
            source.Volume = fadeIn > 0 ? 0 : volume;
            if (kind.Priority > 0) source.SetVoicePriority(kind.Priority);
            source.Pitch = kind.Varies?.Invoke(name) == true ? pitches[Asked % pitches.Length] : 1;
            source.Play();
            if (Debug.IsEnabled) Debug.Log<LogFormat.System.Sound>(Text("再生しました", name));
            onStarted?.Invoke(source);
            if (fadeIn > 0) yield return FadeIn(source, volume, fadeIn);
            // Busy for the rest of the frame, so that the requests of one frame never take each other's source.
            else yield return null;
            if (kind.Replaced != ReplacedArchive.StaysBound) yield return ClearFinished();
            source.WorkStatus = PLAY_WORK_FINISH;
        }
        finally
        {
            if (source.WorkStatus == PLAY_WORKING) source.WorkStatus = INIT;
        }
    }

    /// <summary>
    /// The first in the queue takes a source as soon as one is free or has come to its point. Who is vital or out of patience takes any:
    /// later it would no longer fit what is seen. The sounds of one frame never take each other's source, so a sixth is left out at once.
    /// </summary>
    private bool MustWait(LinkedListNode<string> place, OnyrCueSource? source, float waited)
    {
        var isVital = place.Value == kind.Vital;
        var isPatient = !isVital && waited < kind.Patience;
        if (!source.Exists()) return isVital || isPatient && waited > 0;
        if (source.WorkStatus == (kind.CutsIn ? PLAY_WORKING : STOP_WORKING)) return true;
        return isPatient && (place != queue.First || source.BuildUp > 0);
    }

    /// <summary>
    /// A free source, or the one whose sound began first of those that have come to their point; before that, what builds up longest
    /// is left alone longest. None when all are just being started or play what is vital.
    /// </summary>
    private OnyrCueSource? Choose()
    {
        var free = Sources.GetSourceByStatusNotPlaying();
        if (free.Exists()) return free;
        if (kind.CutsIn) return Sources[0];
        return Sources.Where(source => source.WorkStatus != PLAY_WORKING && source.CueName != kind.Vital)
            .OrderBy(source => source.BuildUp).FirstOrDefault();
    }

    /// <summary>Stops and releases what has played there. Where archives stay bound the next start does that, and loses no frame.</summary>
    private IEnumerator Replace(OnyrCueSource source, CPKProperty next)
    {
        if (kind.Replaced == ReplacedArchive.StaysBound || source.CueName.Length == 0 || source.Status == SoundStatus.Stopped) yield break;
        source.Stop();
        while (source.Status != SoundStatus.Stopped) yield return null;
        var isDone = kind.Replaced == ReplacedArchive.IsUnbound
            || (kind.Replaced == ReplacedArchive.IsUnboundForAnotherSheet && source.CueSheet != next.CueSheetName);
        if (isDone && archive.CpkSoundDataDict.TryGetValue(source.CueName, out var old))
            yield return archive.UnbindFromDataNameAsync(old.DataName);
    }

    private IEnumerator Prepare(string name, CPKProperty cue, Action<bool> onReady)
    {
        yield return archive.CheckBindCPKFromDataName(name);
        if (archive.IsBindCPK(cue.CpkName)) yield return archive.CheckRegisteredCue(name, kind.Type, onReady);
        else Debug.LogError<LogFormat.System.Sound>(Text("サウンドの対象CPKのbindができていないです", name) + " cpkName: " + cue.CpkName);
    }

    private static IEnumerator FadeIn(OnyrCueSource source, float volume, float seconds)
    {
        while (source.Volume < volume)
        {
            source.Volume += volume * Clock.UnscaledDelta / seconds;
            yield return null;
        }
        source.Volume = volume;
    }

    public IEnumerator Stop(OnyrCueSource? source, StopRule rule, float fadeOut = 0)
    {
        if (!source.Exists() || source.WorkStatus == STOP_WORKING) yield break;
        while (source.WorkStatus == PLAY_WORKING) yield return null;
        var (isIdle, before) = (source.Status == SoundStatus.Stopped, source.WorkStatus);
        source.WorkStatus = STOP_WORKING;
        try
        {
            if (!isIdle) yield return Silence(source, rule, fadeOut);
            // A battle voice may have taken the source over; it is no longer this stop's.
            if (source.WorkStatus != STOP_WORKING) yield break;
            var after = isIdle ? rule.WhenIdle ?? before : STOP_WORK_FINISH;
            if (rule.Unbinds) yield return Unbind(source, isKnown => after = isKnown ? after : rule.WhenUnknown);
            source.WorkStatus = after;
        }
        finally
        {
            if (source.WorkStatus == STOP_WORKING) source.WorkStatus = INIT;
        }
    }

    public IEnumerator StopPlaying(StopRule rule, float fadeOut)
    {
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
        foreach (var source in Sources.ToArray()) yield return Stop(source, rule);
    }

    private IEnumerator Silence(OnyrCueSource source, StopRule rule, float fadeOut)
    {
        var volume = source.Volume;
        while (fadeOut > 0 && source.Volume > 0)
        {
            source.Volume -= volume * Clock.UnscaledDelta / fadeOut;
            yield return null;
        }
        source.Stop();
        while (source.Status != SoundStatus.Stopped && source.WorkStatus == STOP_WORKING) yield return null;
        if (rule.IsLogged) LogStopped(source);
        if (fadeOut > 0) source.Volume = volume;
    }

    /// <summary>Unbinds the archive of the source's cue and says whether the lists know the cue.</summary>
    private IEnumerator Unbind(OnyrCueSource source, Action<bool> onDone)
    {
        var isKnown = archive.CpkSoundDataDict.TryGetValue(source.CueName, out var cue);
        if (isKnown) yield return archive.UnbindFromDataNameAsync(cue!.DataName);
        else if (source.CueName.Length > 0) LogUnknown(source.CueName);
        onDone(isKnown);
    }

    /// <summary>Stops and unbinds what has ended by itself; the work status stays.</summary>
    public IEnumerator ClearFinished()
    {
        foreach (var source in Sources.FindAll(OnyrSound.IsStandbyByCueSource))
        {
            source.Stop();
            while (source.Status != SoundStatus.Stopped) yield return null;
            LogStopped(source);
            yield return Unbind(source, _ => { });
        }
    }

    private void LogStopped(OnyrCueSource source) =>
        Debug.Log<LogFormat.System.Sound>($"[{kind.Label}]停止しました {kind.StoppedNameLabel ?? kind.NameLabel}: {source.CueName}");

    private void LogUnknown(string name) =>
        Debug.LogError<LogFormat.System.Sound>(Text("指定されたサウンドがサウンドデータ一覧から見つかりませんでした", name));

    private string Text(string what, string name) => $"[{kind.Label}]{what} {kind.NameLabel}: {name}";
}
