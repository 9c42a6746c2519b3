/*
 * Keeps the visible side of a character's status effects. PlayStateEffect and StopStateEffect edit
 * a list of wanted effects, and ShowEffects brings the screen in line with it, also when the
 * character is shown again. Announce feeds a separate queue of brief effects that one routine
 * plays in turn. The state movement goes through start, loop and end: the Play methods enter a
 * part, and UpdateStateAnim must be called regularly to freeze, rewind or finish it.
 */
using static ONYR.Battle.Combat.StateConsts;

namespace ONYR.Battle.Combat;

// What status effects show on the character for as long as they last: an effect, and a movement that holds it.
public sealed partial class BattleCharacterState
{
    private sealed class StateEffectData(CharacterState type, string name, BattleCharacterController on)
    {
        public readonly CharacterState stateType = type;
        public readonly string effectName = name;
        public readonly BattleCharacterController character = on;

        /// <summary>None while it loads, and while the character is hidden.</summary>
        public BattleEffectController? effect;
    }

    private const float AnnouncementTime = 0.8f;

    /// <summary>
    /// At most one entry for a state type, oldest first; IsSeen relies on that order to find the
    /// newest change.
    /// </summary>
    private readonly List<StateEffectData> stateEffectDataList = [];
    private readonly List<string> announced = [];
    private CharaStateAnimData? currStateAnimData;
    private SkeletonTrack? currTrackEntry;
    /// <summary>
    /// Time spent in the current part and the time at which it is over; the loop ignores the
    /// latter.
    /// </summary>
    private float animPlayTime, animPlayEndTime;

    public AnimPlayStatus AnimPlayStatus { get; private set; }
    public bool IsPlayStateAnim => AnimPlayStatus != AnimPlayStatus.NONE;

    private SkeletonFigure Figure => charaController!.SkeletalController.SkeletonAnimation;

    /// <summary>One that is fading out doesn't count, so a state that comes back at once is seen again.</summary>
    public bool CheckStateEffectPlaying(CharacterState stateType) => stateEffectDataList.Exists(data => data.stateType == stateType);

    /// <summary>
    /// Shows an effect that tells of a change. Those that come together show one after the other, and each look once: five at a time
    /// would hide the character.
    /// </summary>
    internal void Announce(string effectName)
    {
        // The name being shown is still in the list, so repeating it during its 0.8 seconds is
        // dropped as well.
        if (!IsActiveAndEnabled || announced.Contains(effectName)) return;
        announced.Add(effectName);
        // A count of 1 means that no routine is running; a running one picks up later names
        // itself.
        if (announced.Count == 1) StartRoutine(ShowAnnounced());
    }

    private IEnumerator ShowAnnounced()
    {
        // Names left behind by a routine that fails or is disposed of would keep the count from
        // being 1 again, and nothing would be announced any more.
        try
        {
            // The name is removed only after its wait. Three names that come together show at 0,
            // 0.8 and 1.6 seconds.
            for (; announced.Count > 0; announced.RemoveAt(0))
            {
                if (EffectGenerator.Validation()) EffectGenerator.Instance.GetEffectToCharacter(announced[0], charaController!);
                yield return Wait.Seconds(AnnouncementTime);
            }
        }
        finally { announced.Clear(); }
    }

    public void PlayStateEffect(CharacterState stateType, string effectName, BattleCharacterController character)
    {
        if (CheckStateEffectPlaying(stateType))
        {
            Debug.LogWarning("既にエフェクトが表示されている状態異常です。 " + stateType);
            return;
        }
        // Added before the refresh, because IsSeen looks for the newest change in the list; the
        // refresh also stops the change shown until now.
        stateEffectDataList.Add(new(stateType, effectName, character));
        ShowEffects();
    }

    public void StopStateEffect(CharacterState stateType, float fadeTime)
    {
        if (stateEffectDataList.Find(data => data.stateType == stateType) is not { } stopped) return;
        // Must leave the list first, so that a load still under way finds its entry gone and stops
        // its effect.
        stateEffectDataList.Remove(stopped);
        if (stopped.effect.Exists() && fadeTime > 0) stopped.effect.FadeOutAll(fadeTime);
        else if (stopped.effect.Exists()) stopped.effect.StopEffect();
        // If the newest change has ended, the one before it becomes visible again.
        ShowEffects();
    }

    private void ShowEffects()
    {
        if (!IsActiveAndEnabled) return;
        foreach (var data in stateEffectDataList)
        {
            // A hidden entry stays in the list and is loaded anew once it is seen again.
            if (!data.effect.Exists() && IsSeen(data)) Show(data);
            else if (data.effect.Exists() && !IsSeen(data)) data.effect.StopEffect();
        }
    }

    /// <summary>Of all that has risen or fallen only the newest shows: arrows of several colours would hide the character.</summary>
    private bool IsSeen(StateEffectData data) => !IsChange(data) || stateEffectDataList.FindLast(IsChange) == data;

    /// <summary>
    /// A state missing from the dictionary doesn't count as a change, so its effect isn't hidden by
    /// others.
    /// </summary>
    private bool IsChange(StateEffectData data) => StateObjectDict.TryGetValue(data.stateType, out var state) && state.IsUpDownTypeState;

    public string GetStateAnimName(CharaStateAnimData animData, AnimPlayStatus status)
    {
        var setting = status switch
        {
            AnimPlayStatus.START => animData.startStateAnimSetting,
            AnimPlayStatus.LOOP => animData.loopStateAnimSetting,
            _ => animData.endStateAnimSetting,
        };
        // A player's movement depends on its motion type; without a matching row the name is
        // empty, and PlayStateAnim reports false.
        return charaController switch
        {
            BattlePlayerController player =>
                setting.playerStateAnimSettingList.Find(row => row.motionTypeId == player.PlayerParameter.MotionTypeId)?.animName ?? "",
            BattleEnemyController enemy =>
                MasterData.Enemy[enemy.EnemyParameter.EnemyId].drenn_flag ? setting.enemySingularStateAnimName : setting.enemyStateAnimName,
            _ => "",
        };
    }

    public void PlayStartStateAnim(CharacterState state)
    {
        if (!charaController.Exists() || charaController.IsDead) return;
        // Set before the lookup, so it also holds for states that have no movement data.
        charaController.IsCancelOccurObject = true;
        if (BattleCharacterStateSetting.Instance.GetCharaStateAnimData(state) is not { } data) return;
        currStateAnimData = data;
        charaController.CancelActionFromDamage();
        charaController.SkeletalController.SetAnimatorBool("CharaState", true);
        // Without a start movement the loop begins at once, and without a loop the whole movement
        // is stopped.
        if (!PlayStateAnim(data, AnimPlayStatus.START, data.startAnimStartFrameTime, data.startAnimPlayTime)) PlayLoopStateAnim();
    }

    public void PlayLoopStateAnim()
    {
        if (currStateAnimData is not { } data) return;
        // Equal start and end frames above 0 mean a held pose, so the figure is frozen. This must
        // follow PlayStateAnim, which sets the time scale to 1.
        if (!PlayStateAnim(data, AnimPlayStatus.LOOP, data.loopAnimStartFrameTime)) StopStateAnim();
        else if (data.loopAnimStartFrameTime > 0 && data.loopAnimStartFrameTime == data.loopAnimEndFrameTime) Figure.TimeScale = 0;
    }

    public void PlayEndStateAnim()
    {
        // Without an end movement the state's movement is stopped right away.
        if (currStateAnimData is { } data && !PlayStateAnim(data, AnimPlayStatus.END, data.endAnimStartFrameTime, data.endAnimPlayTime))
            StopStateAnim();
    }

    public void StopStateAnim()
    {
        if (!charaController.Exists()) return;
        // A held pose must not hold what the body plays next.
        if (IsPlayStateAnim) Figure.TimeScale = 1;
        charaController.SkeletalController.SetAnimatorBool("CharaState", false);
        (currStateAnimData, currTrackEntry, animPlayTime, animPlayEndTime, AnimPlayStatus) = (null, null, 0, 0, AnimPlayStatus.NONE);
    }

    public void UpdateStateAnim()
    {
        if (!IsPlayStateAnim) return;
        if (charaController!.IsDead || currStateAnimData is not { } data || currTrackEntry is not { } track) StopStateAnim();
        else if (AnimPlayStatus == AnimPlayStatus.START) UpdateStartStateAnim(data, track);
        else if (AnimPlayStatus == AnimPlayStatus.LOOP) UpdateLoopStateAnim(data, track);
        else UpdateEndStateAnim(data, track);
        // Counts clock time rather than track time, so a part still runs out while its figure is
        // frozen.
        animPlayTime += Clock.Delta;
    }

    protected override void OnEnabled() => ShowEffects();

    /// <summary>The effects are not below the character, so they would stay on the field without it.</summary>
    protected override void OnDisabled()
    {
        // The entries stay in the list, from which OnEnabled shows them again.
        foreach (var data in stateEffectDataList)
            if (data.effect.Exists()) data.effect.StopEffect();
    }

    /// <summary>
    /// Loads on the generator, so that a load which outlasts the state, or the character's being shown, still ends in a stop.
    /// </summary>
    private void Show(StateEffectData data)
    {
        var generator = EffectGenerator.Instance;
        if (!generator.Exists()) return;
        generator.StartRoutine(generator.GetEffectToCharacterAsync(data.effectName, data.character, null, effect =>
        {
            // Everything is checked again because the load takes time: the state may have ended,
            // the character may be hidden, or a second load may have finished first. Once
            // accepted, the effect clears its reference when it stops, so that ShowEffects can
            // load it again.
            if (data.effect.Exists() || !IsActiveAndEnabled || !stateEffectDataList.Contains(data) || !IsSeen(data))
                effect.StopEffect();
            else (data.effect, effect.StopEvent) = (effect, _ => data.effect = null);
        }));
    }

    private void UpdateStartStateAnim(CharaStateAnimData data, SkeletonTrack track)
    {
        // With an end frame at 0.5 and a play time of 2, the pose freezes at 0.5 and is held until
        // 2 seconds have passed.
        if (HasReached(track, data.startAnimEndFrameTime)) Figure.TimeScale = 0;
        if (animPlayTime >= animPlayEndTime) PlayLoopStateAnim();
    }

    private static void UpdateLoopStateAnim(CharaStateAnimData data, SkeletonTrack track)
    {
        // Repeats just the section between the two frames; with an end frame of 0 the track is
        // left to loop by itself.
        if (HasReached(track, data.loopAnimEndFrameTime)) track.Time = data.loopAnimStartFrameTime;
    }

    private void UpdateEndStateAnim(CharaStateAnimData data, SkeletonTrack track)
    {
        if (HasReached(track, data.endAnimEndFrameTime)) Figure.TimeScale = 0;
        if (animPlayTime >= animPlayEndTime) StopStateAnim();
    }

    /// <summary>
    /// A time of 0 means that no frame is set, so it is never reached.
    /// </summary>
    private static bool HasReached(SkeletonTrack track, float time) => time > 0 && track.Time >= time;

    /// <summary>False when this character has no movement for that part.</summary>
    private bool PlayStateAnim(CharaStateAnimData data, AnimPlayStatus status, float from, float playTime = 0)
    {
        animPlayTime = 0;
        if (GetStateAnimName(data, status) is not { Length: > 0 } name) return false;
        Figure.Loop = status == AnimPlayStatus.LOOP;
        currTrackEntry = charaController!.SkeletalController.PlayWithAngleTypeFromName(name, from, force: true)!;
        (Figure.TimeScale, AnimPlayStatus) = (1, status);
        // Without a play time the part lasts for the rest of the track: a length of 1.2 at time
        // 0.2 gives 1 second.
        animPlayEndTime = playTime > 0 ? playTime : (float)(currTrackEntry.Length - currTrackEntry.Time);
        return true;
    }
}
