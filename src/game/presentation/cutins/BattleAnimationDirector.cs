/*
 * Takes the text commands that BattleAnimationEvent raises, splits them at commas and applies them
 * to the listed items, the cameras, the sound and the game's clock. On start, Init adds the
 * handlers first, then initialises the items, loads them if asked, passes on the update mode and
 * may set the clip going. Play, Stop and Pause control the animator from outside and record
 * CurrentState, by which Resume knows whether a time scale has to be put back. Items are addressed
 * by their index in AnimationItemList, so reordering that list changes what a clip's commands
 * reach.
 */
namespace ONYR.Tool.BattleAnimationEditor;

/// <summary>
/// Directs a cut-in: its clip gives text commands, and the director switches items, cameras, sounds, layers and the game's time by them.
/// Commands that name what isn't there, or that can't be read, change nothing.
/// </summary>
public sealed partial class BattleAnimationDirector : ComponentBase
{
    public const string BASE_LAYER_NAME = "Base Layer";

    /// <summary>
    /// The member names are part of the animator's state paths: GetAnimatorStateHash turns PLAY
    /// into "Base Layer.PLAY". Renaming a member here therefore breaks the match with the
    /// animator's states.
    /// </summary>
    public enum BattleAnimationState { STOP, PLAY, PAUSE }

    /// <summary>
    /// Sent to the animator as trigger names through nameof, so these too must match what the
    /// animator defines.
    /// </summary>
    public enum AnimatorTriggerName { STOP, PLAY }

    /// <summary>
    /// Clips write these names in their commands, in any case. NONE doubles as the answer for a
    /// command that ReadSound can't read.
    /// </summary>
    public enum SoundType { NONE, SE, BGM, VOICE, JINGLE }

    private const float FadeOutTime = 0.6f;

    /// <summary>
    /// The time scale that Pause found, kept for Resume. A second Pause in a row doesn't store it
    /// again, since it would then keep the 0 that the first one set.
    /// </summary>
    private float timeScaleBuffer = 1;

    public event Action? AnimationEnd;

    /// <summary>Nobody listens at present.</summary>
    public event Action? AnimationStart;

    [Authored] public AnimatorClock UpdateMode { get; set; }
    [Authored] public bool EnabledAutoLoad { get; set; }
    [Authored] public bool EnabledAutoPlay { get; set; }
    [Authored] public List<Camera?>? ManagedCameraList { get; set; } = [];

    /// <summary>What commands address by its place.</summary>
    [Authored] public List<AnimationItemBase> AnimationItemList { get; set; } = [];

    /// <summary>
    /// Within this class only Play, Stop and Pause change it; PlayAnimator and the end of the clip
    /// leave it as it is.
    /// </summary>
    public BattleAnimationState CurrentState { get; set; }

    /// <summary>Speaks in place of every voice that the clip names. The director's own start forgets it.</summary>
    public string CustomVoiceName { get; set; } = "";

    /// <summary>
    /// Searched for on first use and again once the found one no longer exists. The director needs
    /// at least one below it, inactive ones included, because an empty result makes the index
    /// throw.
    /// </summary>
    public Animator ManagedAnimator => field.Exists() ? field : field = GetComponentsInChildren<Animator>(includeInactive: true)[0];
    public BattleAnimationEvent ManagedAnimationEvent =>
        field.Exists() ? field : field = GetComponentsInChildren<BattleAnimationEvent>(includeInactive: true)[0];

    protected override void Started() => StartRoutine(Init());

    /// <summary>A clip that is broken off never comes to the moment in which it gives the cameras back.</summary>
    protected override void Destroyed() => SetActiveManagedCamera(bool.TrueString);

    private IEnumerator Init()
    {
        var events = ManagedAnimationEvent;
        events.CalledAnimationStart.AddOnce(OnAnimationStart);
        events.CalledAnimationEnd.AddOnce(OnAnimationEnd);
        events.CalledPlayAnimationItem.AddOnce(PlayAnimationItem);
        events.CalledStopAnimationItem.AddOnce(StopAnimationItem);
        events.CalledSetActiveCameraByName.AddOnce(SetActiveCameraByName);
        events.CalledSetActiveManagedCamera.AddOnce(SetActiveManagedCamera);
        events.CalledPlaySound.AddOnce(PlaySound);
        events.CalledStopSound.AddOnce(StopSound);
        events.CalledSetTimeScale.AddOnce(SetTimeScale);
        events.CalledSetLayer.AddOnce(SetLayer);
        InitAnimationItem();
        if (EnabledAutoLoad) yield return LoadAnimationItemResources();
        // Comes after loading because an item with nothing loaded ignores the mode.
        ReflectUpdateMode();
        if (EnabledAutoPlay) PlayAnimator();
        CustomVoiceName = "";
    }

    public void InitAnimationItem()
    {
        foreach (var item in AnimationItemList) item.Init(this);
    }

    public IEnumerator LoadAnimationItemResources()
    {
        // Items load one after another: the next Load is only called when the routine is resumed
        // after the previous one.
        foreach (var item in AnimationItemList) yield return item.Load();
    }

    // States

    public void Play()
    {
        // Has to run before CurrentState is overwritten, since it only acts on PAUSE. The next
        // step undoes the Normal mode that Pause forced on the animator and the items.
        Resume();
        ReflectUpdateMode();
        PlayAnimator();
        CurrentState = BattleAnimationState.PLAY;
    }

    public void Stop()
    {
        Resume();
        ReflectUpdateMode();
        StopAnimator();
        // The empty command carries no further detail; by default an item answers it with
        // ResetItem.
        foreach (var item in AnimationItemList) item.Stop("");
        CurrentState = BattleAnimationState.STOP;
    }

    public void Restart()
    {
        Stop();
        Play();
    }

    private void Resume()
    {
        // Outside a pause the buffer is stale, and writing it would wipe out a scale that the clip
        // set by SetTimeScale. Paused at 0.5, the clock goes to 0 and comes back to 0.5 here.
        if (CurrentState == BattleAnimationState.PAUSE) Clock.Scale = timeScaleBuffer;
    }

    public void ReflectUpdateMode() => ReflectUpdateMode(UpdateMode);

    public void ReflectUpdateMode(AnimatorClock mode)
    {
        ManagedAnimator.Clock = mode;
        foreach (var item in AnimationItemList) item.SetUpdateMode(mode);
    }

    /// <summary>Our animators know a state by its path itself.</summary>
    public static string GetAnimatorStateHash(BattleAnimationState state) => $"{BASE_LAYER_NAME}.{state}";

    public void PlayAnimator()
    {
        // A clip that is already in its PLAY state gets no second trigger, so Play after Pause
        // carries on with it.
        if (!ManagedAnimator.Current().Is(GetAnimatorStateHash(BattleAnimationState.PLAY)))
            ManagedAnimator.SetTrigger(nameof(AnimatorTriggerName.PLAY));
    }

    public void StopAnimator() => ManagedAnimator.SetTrigger(nameof(AnimatorTriggerName.STOP));

    public void OnAnimationStart() => AnimationStart?.Invoke();
    public void OnAnimationEnd() => AnimationEnd?.Invoke();

    // Commands

    public void PlayAnimationItem(string command) => ForItem(command, (item, rest) => item.Play(rest));
    public void StopAnimationItem(string command) => ForItem(command, (item, rest) => item.Stop(rest));

    private void ForItem(string command, Action<AnimationItemBase, string> act)
    {
        // Only the first comma splits, so the item receives the rest untouched: "2,1" calls item 2
        // with "1", "0,a,b" calls item 0 with "a,b", and "2" alone passes an empty string.
        var parts = command.Split(',', 2);
        if (TryIndex(parts[0], AnimationItemList.Count, out var index)) act(AnimationItemList[index], parts.ElementAtOrDefault(1) ?? "");
    }

    /// <param name="command">Whether they are to film, and the places of the cameras; without any it means all.</param>
    public void SetActiveManagedCamera(string command)
    {
        var parts = command.Split(',');
        if (ManagedCameraList is not { } cameras || !TryFlag(parts[0], out var isOn)) return;
        // With the flag alone the managed list itself is used, which stays unchanged because there
        // are then no further parts to add. Otherwise a new list is filled: "false,0,2" switches
        // off cameras 0 and 2.
        var chosen = parts.Length == 1 ? cameras : [];
        foreach (var part in parts[1..])
        {
            // One unreadable or missing index drops the whole command. No camera has been touched
            // yet, as switching waits until all indices are read.
            if (!TryIndex(part, cameras.Count, out var index)) return;
            chosen.Add(cameras[index]);
        }
        foreach (var camera in chosen)
            if (camera.Exists()) camera.Enabled = isOn;
    }

    /// <param name="command">The camera's name, and whether it is to film; a bare name switches it off.</param>
    public void SetActiveCameraByName(string command)
    {
        var parts = command.Split(',');
        var isOn = false;
        // A second part that is no flag ends the command here, so a misspelt one doesn't switch
        // the camera off like a bare name would.
        if (parts.Length == 2 && !TryFlag(parts[1], out isOn)) return;
        var camera = FindObjects<Camera>().Find(camera => camera.SceneObject.Name == parts[0].Trim());
        if (camera.Exists()) camera.Enabled = isOn;
        else Debug.Log("指定のカメラが見つかりません．");
    }

    public void PlaySound(string command)
    {
        var sound = OnyrSound.Instance;
        switch (ReadSound(command, out var cue))
        {
            case SoundType.SE: sound.PlaySE(cue); break;
            case SoundType.BGM: sound.PlayBGM(cue, 0, FadeOutTime); break;
            case SoundType.VOICE: sound.PlayBattleVoice(cue); break;
            case SoundType.JINGLE: sound.PlayJingle(cue, 0, FadeOutTime); break;
            default: Debug.Log("サウンドタイプを指定してください．"); break;
        }
    }

    public void StopSound(string command)
    {
        var sound = OnyrSound.Instance;
        switch (ReadSound(command, out var cue))
        {
            case SoundType.SE: sound.StopSE(cue); break;
            // Music and jingles stop whatever the cue says, but the command still needs both
            // parts, or ReadSound answers NONE.
            case SoundType.BGM: sound.StopBGM(FadeOutTime); break;
            case SoundType.VOICE: sound.StopBattleVoice(cue); break;
            case SoundType.JINGLE: sound.StopJingle(FadeOutTime); break;
            default: Debug.Log("サウンドタイプを指定してください．"); break;
        }
    }

    public void SetTimeScale(string command)
    {
        if (float.TryParse(command, out var scale)) Clock.Scale = scale;
    }

    public void SetLayer(string command)
    {
        var parts = command.Split(',');
        // "1,8" moves item 1 to layer 8. Layers run from 0 to 31, and parts after the second are
        // ignored.
        if (parts.Length < 2) Debug.Log("レイヤー番号を指定してください．");
        else if (TryIndex(parts[0], AnimationItemList.Count, out var index) && TryIndex(parts[1], 32, out var layer))
            AnimationItemList[index].SetLayer(layer);
    }

    /// <param name="command">A cue and its <see cref="SoundType"/>.</param>
    /// <param name="cue">The cue to play.</param>
    private SoundType ReadSound(string command, out string cue)
    {
        var parts = command.Split(',');
        cue = parts[0].Trim();
        // Needs exactly one comma: "name,se" gives SE with the cue "name", while "name" alone
        // gives NONE.
        if (parts.Length != 2 || !Enum.TryParse<SoundType>(parts[1].Trim(), ignoreCase: true, out var type)) return SoundType.NONE;
        // Applies to stopping as well as playing, so StopSound names the same replaced voice that
        // PlaySound started, as long as CustomVoiceName hasn't changed in between.
        if (type == SoundType.VOICE && CustomVoiceName.Length > 0) cue = CustomVoiceName;
        return type;
    }

    /// <summary>
    /// With a count of 3, "0" to "2" pass. Negative numbers, other text and numbers too big for an
    /// int give false, as does any index into an empty list.
    /// </summary>
    private static bool TryIndex(string text, int count, out int index) =>
        int.TryParse(text, out index) && index >= 0 && index < count;
    /// <summary>
    /// Accepts "true" and "false" in any case; "1" and "0" don't count as flags.
    /// </summary>
    private static bool TryFlag(string text, out bool isOn) => bool.TryParse(text.Trim(), out isOn);
}
