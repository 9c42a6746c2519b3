/*
 * Plays sounds by cue name through one component that is created on first use. MakeSources gives
 * each kind of sound a SoundChannel with its own sources, and the channels share one
 * OnyrSoundArchive. PlaySound picks the kind from the form of the name, and the methods of that
 * kind pass the work to the channel, with a StopRule where something has to end. Battle voices
 * also note their archives in a list, which UnbindBattleVoiceAsync works off later. Films bypass
 * the channels: they use only the archive and a player on the caller's object.
 */
using static ONYR.Libraries.CustomSound.OnyrCueSource;

namespace ONYR.Libraries.CustomSound;

/// <summary>
/// Plays all of the game's sound by cue name: music, effects, voices, battle voices and jingles.
/// A plain operation starts its routine and returns; the one that ends in Async is that routine.
/// </summary>
public sealed partial class OnyrSound : Component
{
    /// <summary>
    /// Numbering starts at 1 (BGM 1, VOICE 2, SE 3, JINGLE 4), so a default value of 0 is none of
    /// these kinds.
    /// </summary>
    public enum SoundType { BGM = 1, VOICE, SE, JINGLE }

    /// <summary>
    /// MakeSources creates this many sources for the kind, so raising a number adds sources to its
    /// channel.
    /// </summary>
    public const int AUDIO_BGM_MAX = 1, AUDIO_SE_MAX = 5, AUDIO_VOICE_MAX = 1, AUDIO_JINGLE_MAX = 1, AUDIO_BATTLE_VOICE_MAX = 4;
    public const float VOLUME_MIN = 0, VOLUME_MAX = 1;
    public const float DEFAULT_BGM_FADEOUT_TIME = 0.6f, DEFAULT_JINGLE_FADEOUT_TIME = 0.6f;
    public const string PREFIX_BGM_NAME = "drn_", PREFIX_SE_NAME = "se_", PREFIX_JINGLE_NAME = "jingle_", REGEX_VOICE_NAME = @"^\d+.*";

    /// <summary>
    /// Applies only when Instance creates the facade by itself. Init called directly defaults to 1,
    /// so whichever comes first decides the volumes.
    /// </summary>
    private const float FirstVolume = 0.6f;

    /// <summary>
    /// Archives from which battle voices have started, each name once, until UnbindBattleVoiceAsync
    /// releases them and empties the list.
    /// </summary>
    private readonly List<string> battleVoiceCpkNameList = [];
    private OnyrSoundArchive soundArchive = null!;
    private SoundChannel bgm = null!, se = null!, voice = null!, jingle = null!, battleVoice = null!, userCharacterVoice = null!;
    private string saveBgmName = "";

    [PerWorld] private static partial OnyrSound? instance { get; set; }

    /// <summary>True once the application quits: what would touch the facade while it is torn down asks first.</summary>
    [PerWorld] public static partial bool isAppQuit { get; private set; }

    /// <summary>Asks without creating it.</summary>
    internal static bool IsThere => instance.Exists();

    public static OnyrSound Instance
    {
        get
        {
            if (!IsThere) Init(null, FirstVolume, FirstVolume, FirstVolume, FirstVolume);
            return instance!;
        }
    }

    /// <summary>
    /// Goes through Instance, so merely reading it can create the facade. Code that runs during
    /// teardown therefore checks isAppQuit and IsThere first, as MoviePlayerBindCtrl does.
    /// </summary>
    public static OnyrSoundArchive SoundArchive => Instance.soundArchive;

    /// <summary>Creates the facade; later calls change nothing.</summary>
    public static void Init(Transform? parent = null, float bgmVolume = 1, float seVolume = 1, float voiceVolume = 1,
        float jingleVolume = 1)
    {
        if (IsThere) return;
        var sound = instance = new SceneObject("OnyrSound").AddComponent<OnyrSound>();
        sound.SceneObject.Keep();
        // Has to precede the volumes, whose setters write into channels that are null until now.
        sound.MakeSources();
        (sound.BGMVolume, sound.SEVolume, sound.VoiceVolume, sound.JingleVolume) = (bgmVolume, seVolume, voiceVolume, jingleVolume);
        if (parent is not null) sound.SceneObject.SetParent(parent.SceneObject);
    }

    private void MakeSources()
    {
        // Comes first because MakeChannel hands this archive to the channels made below.
        soundArchive = Child("OnyrSoundArchive").AddComponent<OnyrSoundArchive>();
        bgm = MakeChannel(SoundKind.Bgm, "BGM Cue Source ", AUDIO_BGM_MAX);
        bgm.Sources[0].Loops = true;
        se = MakeChannel(SoundKind.Se, "SE Cue Source ", AUDIO_SE_MAX);
        voice = MakeChannel(SoundKind.Voice, "Voice Cue Source ", AUDIO_VOICE_MAX);
        // A null count makes a single source without a number in its name. It shares the kind of
        // the battle voices but has its own channel, so those four cannot take its source.
        userCharacterVoice = MakeChannel(SoundKind.BattleVoice, "User Character Voice Cue Source", count: null);
        battleVoice = MakeChannel(SoundKind.BattleVoice, "Battle Voice Cue Source ", AUDIO_BATTLE_VOICE_MAX);
        jingle = MakeChannel(SoundKind.Jingle, "Jingle Cue Source ", AUDIO_JINGLE_MAX);
    }

    private SceneObject Child(string name) => new(name, SceneObject);

    /// <summary>
    /// With a count of 5, "SE Cue Source " yields children ending in 0 to 4; with null, one child
    /// bears the plain name.
    /// </summary>
    private SoundChannel MakeChannel(SoundKind kind, string name, int? count)
    {
        var channel = new SoundChannel(kind, soundArchive);
        for (var i = 0; i < (count ?? 1); i++)
        {
            var source = Child(count is null ? name : name + i).AddComponent<OnyrCueSource>();
            source.IsSpeech = kind.Type == SoundType.VOICE;
            channel.Sources.Add(source);
        }
        return channel;
    }

    protected override void Quitting() => isAppQuit = true;

    public float BGMVolume { get => bgm.Volume; set => bgm.Volume = value; }
    public float SEVolume { get => se.Volume; set => se.Volume = value; }
    /// <summary>
    /// The setter keeps three channels at one level, which is why the getter can read the voice
    /// channel alone.
    /// </summary>
    public float VoiceVolume { get => voice.Volume; set => voice.Volume = userCharacterVoice.Volume = battleVoice.Volume = value; }
    public float JingleVolume { get => jingle.Volume; set => jingle.Volume = value; }

    /// <summary>
    /// Only a given volume is clamped: 1.5 becomes 1 and -0.2 becomes 0, while null returns the
    /// default as it is.
    /// </summary>
    public static float GetFormatedVolume(float? targetVolume, float defaultVolume) =>
        targetVolume is { } volume ? Math.Clamp(volume, VOLUME_MIN, VOLUME_MAX) : defaultVolume;

    public static bool IsPlayingByCueSource(OnyrCueSource source) => source.Status is SoundStatus.Preparing or SoundStatus.Playing;
    /// <summary>
    /// Not the opposite of IsPlayingByCueSource: a status that neither of them lists makes both
    /// false.
    /// </summary>
    public static bool IsStandbyByCueSource(OnyrCueSource source) => source.Status is SoundStatus.PlayEnded or SoundStatus.Error;

    /// <summary>Plays a cue as the kind of sound that its name says.</summary>
    public void PlaySound(string soundName, float? volume = null)
    {
        // The forms are tried in the order music, effect, jingle, voice, and the first that fits
        // wins. An empty name, or one that fits no form, is logged and plays nothing.
        if (string.IsNullOrEmpty(soundName)) Debug.LogError<LogFormat.System.Sound>("再生するサウンド名が指定されていません");
        else if (SoundKind.Bgm.HasForm(soundName)) PlayBGM(soundName, volume: volume);
        else if (SoundKind.Se.HasForm(soundName)) PlaySE(soundName, volume);
        else if (SoundKind.Jingle.HasForm(soundName)) PlayJingle(soundName, volume: volume);
        else if (SoundKind.Voice.HasForm(soundName)) PlayVoice(soundName, volume);
        else
            Debug.LogError<LogFormat.System.Sound>(
                "指定されたサウンドファイル名は命名がサウンドカテゴリのどれとも一致しないので再生できませんでした soundName: " + soundName);
    }

    // Music: one source that loops. A new piece first fades out and releases the old one.

    public bool IsPlayingBGM() => bgm.Sources.IsPlayingSound();
    public string GetPlayingBGMName() => bgm.Sources.GetPlayingSoundName();
    /// <summary>
    /// Keeps the name alone, not the position or volume. A later save replaces it, and LoadBGM
    /// starts the piece through PlayBGM like any other.
    /// </summary>
    public void SavePlayingBGM() => saveBgmName = GetPlayingBGMName();

    public void LoadBGM(
        float fadeInTime = 0, float fadeOutTime = DEFAULT_BGM_FADEOUT_TIME, bool isRestartSameBGM = false, float? volume = null) =>
        PlayBGM(saveBgmName, fadeInTime, fadeOutTime, isRestartSameBGM, volume);

    public void PlayBGM(
        string bgmName, float fadeInTime = 0, float fadeOutTime = DEFAULT_BGM_FADEOUT_TIME, bool isRestartSameBGM = false,
        float? volume = null) =>
        StartRoutine(bgm.Change(StopRule.Bgm, bgmName, volume, fadeInTime, fadeOutTime, isRestartSameBGM));

    public void StopBGM(float fadeTime = DEFAULT_BGM_FADEOUT_TIME) => StartRoutine(StopBGMAsync(fadeTime));

    public IEnumerator StopBGMAsync(float fadeTime = DEFAULT_BGM_FADEOUT_TIME) => bgm.StopPlaying(StopRule.Bgm, fadeTime);
    /// <summary>
    /// Releases nothing directly here; the work is left to the channel, which stops its sources
    /// under StopRule.AllOfKind.
    /// </summary>
    public IEnumerator UnbindAllBGM() => bgm.StopAll(StopRule.AllOfKind);

    // Jingles: one source beside the music. Their archives stay bound.

    public void PlayJingle(
        string soundName, float fadeInTime = 0, float fadeOutTime = DEFAULT_JINGLE_FADEOUT_TIME, bool isRestartSameJingle = false,
        float? volume = null)
    {
        // A request during a running play or stop is dropped, not queued. A jingle that is already
        // sounding has PLAY_WORK_FINISH, which is not busy, so Change may still replace it.
        // Looking at source 0 is enough because AUDIO_JINGLE_MAX is 1.
        if (!jingle.Sources[0].IsBusy)
            StartRoutine(jingle.Change(StopRule.Jingle, soundName, volume, fadeInTime, fadeOutTime, isRestartSameJingle));
    }

    public void StopJingle(float fadeOutTime = DEFAULT_JINGLE_FADEOUT_TIME) => StartRoutine(StopJingleAsync(fadeOutTime));
    public IEnumerator StopJingleAsync(float fadeOutTime = DEFAULT_JINGLE_FADEOUT_TIME) => jingle.StopPlaying(StopRule.Jingle, fadeOutTime);

    // Effects: five at once; a sixth takes the place of one of which half was heard, but never of a warning.

    /// <summary>How many were wanted, and which were not heard, or less than half, because five others were.</summary>
    public (int Asked, IReadOnlyList<string> Lost) EffectTally => (se.Asked, se.Lost);

    public void PlaySE(OutGameSEKind sound) => PlaySE(SoundResourceSetting.SE.OutGame.GetResourceName(sound));
    /// <summary>
    /// The volume is settled at the time of the call: 1.5 is passed on as 1, and null as the
    /// current SEVolume. PlaySEAsync called directly hands its value to the channel unclamped, null
    /// included.
    /// </summary>
    public void PlaySE(string seName, float? volume = null) => StartRoutine(PlaySEAsync(seName, GetFormatedVolume(volume, SEVolume)));
    public IEnumerator PlaySEAsync(string seName, float? volume = null) => se.Play(seName, volume);
    public void StopSE(string seName) => StartRoutine(StopSEAsync(seName));
    public IEnumerator StopSEAsync(string seName) => se.StopNamed(seName, StopRule.Se);
    public void StopAllSE() => StartRoutine(StopAllSEAsync());
    public IEnumerator StopAllSEAsync() => se.StopAll(StopRule.Se);

    // Voices: one at a time.

    public void PlayVoice(string voiceName, float? volume = null) =>
        StartRoutine(PlayVoiceAsync(voiceName, volume: GetFormatedVolume(volume, VoiceVolume)));

    /// <param name="voiceName">The cue.</param>
    /// <param name="onComplete">Takes the source when the voice starts; a voice that doesn't start never calls it.</param>
    /// <param name="volume">None for the volume of all voices.</param>
    public IEnumerator PlayVoiceAsync(string voiceName, Action<OnyrCueSource>? onComplete = null, float? volume = null) =>
        voice.Play(voiceName, volume, onStarted: onComplete);

    public void StopVoice(string voiceName) => StartRoutine(StopVoiceAsync(voiceName));
    public IEnumerator StopVoiceAsync(string voiceName) => voice.StopNamed(voiceName, StopRule.Voice);
    public void StopAllVoice() => StartRoutine(StopAllVoiceAsync());
    public IEnumerator StopAllVoiceAsync() => voice.StopAll(StopRule.AllOfKind);

    public void UnbindVoiceSE(string dataName)
    {
        if (string.IsNullOrEmpty(dataName)) return;
        // Silences the voice and effect channels as a whole, not just the sounds of dataName.
        StopAllVoice();
        StopAllSE();
        // Checks the same dictionary that UnbindFromDataNameAsync reads, so an unknown name is
        // passed over without the error it would log.
        if (soundArchive.CpkPropertyDict.ContainsKey(dataName)) StartRoutine(soundArchive.UnbindFromDataNameAsync(dataName));
    }

    // Battle voices: four at once and one of the player's own character. Their archives stay bound until the raid is over.

    public static bool IsPlayingUserCharacterVoice => Instance.userCharacterVoice.Sources.IsPlayingSound();

    public void PlayBattleVoice(string voiceName) => StartRoutine(PlayBattleVoiceAsync(voiceName));
    public IEnumerator PlayBattleVoiceAsync(string voiceName) => PlayForBattle(battleVoice, voiceName);
    public void PlayUserCharacterVoice(string voiceName) => StartRoutine(PlayUserCharacterVoiceAsync(voiceName));
    public IEnumerator PlayUserCharacterVoiceAsync(string voiceName) => PlayForBattle(userCharacterVoice, voiceName);

    /// <summary>
    /// Shared by both battle channels, so one list covers the archives of either. The callback runs
    /// when the voice starts; a voice that never starts leaves no entry.
    /// </summary>
    private IEnumerator PlayForBattle(SoundChannel channel, string voiceName) =>
        channel.Play(voiceName, onStarted: _ =>
        {
            // The indexer throws for a missing key, so this relies on a started voice being listed
            // in CpkSoundDataDict.
            var cpkName = soundArchive.CpkSoundDataDict[voiceName].CpkName;
            // Three voices from one archive leave one entry, and so lead to one unbind.
            if (!battleVoiceCpkNameList.Contains(cpkName)) battleVoiceCpkNameList.Add(cpkName);
        });

    public void StopBattleVoice(string voiceName) => StartRoutine(StopBattleVoiceAsync(voiceName));

    public IEnumerator StopBattleVoiceAsync(string voiceName)
    {
        // An empty name ends the routine without touching any source; null is not accepted.
        if (voiceName.Length > 0) yield return battleVoice.StopNamed(voiceName, StopRule.BattleVoice);
    }

    public IEnumerator StopUserCharacterVoiceAsync() => userCharacterVoice.StopAll(StopRule.BattleVoice);
    public void StopAllBattleVoice() => StartRoutine(StopAllBattleVoiceAsync());

    public IEnumerator StopAllBattleVoiceAsync()
    {
        // The two stops run one after the other, so the battle channel's begins only when the
        // player's own character is done.
        yield return StopUserCharacterVoiceAsync();
        yield return battleVoice.StopAll(StopRule.BattleVoice);
    }

    public IEnumerator UnbindBattleVoiceAsync()
    {
        // Stopping comes first so that no voice of these channels is still playing from an archive
        // when it is unbound.
        yield return StopAllBattleVoiceAsync();
        // The finally empties the list even when an unbind throws, so the next raid starts with no
        // old names.
        try { foreach (var cpkName in battleVoiceCpkNameList) yield return soundArchive.UnbindAsync(cpkName); }
        finally { battleVoiceCpkNameList.Clear(); }
    }

    // Films

    /// <summary>
    /// Binds the archives of one or more films, parted by commas, and queues them on the object's player, which the caller starts.
    /// </summary>
    public IEnumerator CreateMoviePlayer(SceneObject moviePlayerObj, string movieFileName, Action<FilmPlayer>? callBack = null)
    {
        var player = Own<FilmPlayer>(moviePlayerObj);
        // "a,b" gives the archives a.cpk and b.cpk and the films a.film and b.film, queued in that
        // order. Names are not trimmed, so a space after the comma would become part of the file
        // name.
        var names = movieFileName.Split(',');
        // The archives are bound before any film is queued, because Append looks the films up
        // through the same binder. Those already bound are skipped.
        foreach (var name in names) yield return soundArchive.CheckBindCPK(name + ".cpk", isSystem: false);
        foreach (var name in names) player.Append(soundArchive.Binder, name + ".film");
        // Films follow the music volume as it is now; a later change of BGMVolume is not passed on
        // from here.
        player.Volume = BGMVolume;
        // Leaves the names with the object, whose MoviePlayerBindCtrl unbinds the archives later.
        // The callback comes last, so it receives a player with its films queued and its volume
        // set.
        Own<MoviePlayerBindCtrl>(moviePlayerObj).SetupArray(names);
        callBack?.Invoke(player);

        // Reuses a component that the object already has, so repeated calls on one object don't
        // pile up players.
        static T Own<T>(SceneObject thing) where T : Component, new()
        {
            var own = thing.GetComponent<T>();
            return own.Exists() ? own : thing.AddComponent<T>();
        }
    }
}
