namespace ONYR.UI.Utility.Battle;

/// <summary>
/// An effect of a fight. What it shows is made once, and its clip plays it whenever the effect is switched on; at the end it switches
/// itself off, which gives it back to whoever asks next.
/// </summary>
public sealed partial class BattleEffectController : ComponentBase
{
    /// <summary>Where on a character it belongs.</summary>
    public enum CenterPositionType { CharaBody, CharaFoot }

    /// <summary>How many facings an effect has pictures for, or how it turns with what it follows.</summary>
    public enum DirectionType { NoDirection, Direction4, Direction360World, Direction360Local, Direction8, Direction2, Direction12 }

    private bool isInitCompleted, isSetupCompleted, enableTargetChara;
    private BattleObjectAngleType angleType;
    private SceneObject? targetObject;
    private BattleCharacterController? targetChara;

    /// <summary>Told once, when this use of it has ended.</summary>
    public Action<BattleEffectController>? StopEvent { get; set; }

    /// <summary>The cues that its clip names by their index.</summary>
    [Authored] public List<string> SoundNameList { get; set; } = [];

    /// <summary>Stays with its target while that moves.</summary>
    [Authored] public bool IsTrack { get; set; } = true;
    [Authored] public CenterPositionType centerPositionType { get; set; }
    [Authored] public DirectionType directionType { get; set; }

    /// <summary>An index, with seconds behind a comma or without. The index is -1 when the text is neither.</summary>
    public static void GetEffectFadeStatus(string status, out int index, out float fadeTime)
    {
        var parts = status.Split(',');
        fadeTime = 0;
        if (!int.TryParse(parts[0], out index)) index = -1;
        else if (parts.Length == 2 && !float.TryParse(parts[1], out fadeTime)) index = -1;
    }

    public void Init()
    {
        CreateEffectObjectsAll();
        SetInactiveChildren();
        isInitCompleted = true;
    }

    /// <summary>From here on it may play.</summary>
    public void Setup() => isSetupCompleted = true;

    /// <summary>Plays where something is.</summary>
    public void Setup(SceneObject target, BattleObjectAngleType angleType = BattleObjectAngleType.None)
    {
        (targetObject, targetChara, enableTargetChara, this.angleType) = (target, null, false, angleType);
        Follow();
        Setup();
    }

    /// <summary>Plays on a character, and ends when that is gone.</summary>
    public void Setup(BattleCharacterController target, BattleObjectAngleType angleType)
    {
        (targetObject, targetChara, enableTargetChara, this.angleType) = (null, target, true, angleType);
        Follow();
        Setup();
    }

    /// <summary>Stays where it is from now on: a shot that has died is soon somebody else's, somewhere else.</summary>
    public void LeaveTargetObject() => targetObject = null;

    /// <summary>Shows everything from the beginning.</summary>
    [Callable]
    public void PlayEffectAll()
    {
        if (GetAllViewObj(isChangeInvert: true) is not { } all) return;
        if (isSetupCompleted) all.ForEach(PlayEachAnimations);
        else StopEffect();
    }

    // For clips that play or end single parts. Those at present play and stop everything.

    [Callable]
    public void PlayDirectionViewObj(int index)
    {
        if (GetDirectionViewObj(index, angleType) is not { } view) return;
        ChangeInvert(view);
        PlayEachAnimations(view);
    }

    [Callable] public void PlayViewObj(int index) => PlayEachAnimations(PlainView(index));
    [Callable] public void StopDirectionViewObj(int index) => GetDirectionViewObj(index, angleType)?.Hide();
    [Callable] public void StopViewObj(int index) => PlainView(index)?.Hide();
    [Callable] public void StopEmissionDirectionViewObj(int index) => StopEmission(GetDirectionViewObj(index, angleType));
    [Callable] public void StopEmissionViewObj(int index) => StopEmission(PlainView(index));
    [Callable] public void StopEmissionAll() => GetAllViewObj(isChangeInvert: false)?.ForEach(StopEmission);
    [Callable] public void FadeOutDirectionViewObj(string status) => FadeOutOne(status, isDirectional: true);
    [Callable] public void FadeOutViewObj(string status) => FadeOutOne(status, isDirectional: false);

    /// <summary>Lets what flies fade, then ends it.</summary>
    [Callable]
    public void FadeOutAll(float fadeTime)
    {
        if (SceneObject.ActiveInHierarchy && GetAllViewObj(isChangeInvert: false) is { } all)
            StartRoutine(FadeOut(all, fadeTime, isStopEffect: true));
        else StopEffect();
    }

    /// <summary>Ends it and gives it back.</summary>
    [Callable]
    public void StopEffect()
    {
        Finish();
        IsActive = false;
    }

    [Callable]
    public void PlaySound(int index)
    {
        if (isSetupCompleted && index >= 0 && index < SoundNameList.Count && IsHeard()) FightSounds.Play(SoundNameList[index]);
    }

    /// <summary>Marks the last frame of a clip.</summary>
    [Callable] public void EndFrame() { }

    public static void PlayEachAnimations(EffectObject? effect) => effect?.Play();
    public static void StopEmission(EffectObject? effect) => effect?.StopEmission();

    public IEnumerator FadeOut(List<EffectObject> effects, float fadeTime, bool isStopEffect)
    {
        effects.ForEach(StopEmission);
        while (true)
        {
            var isSeen = false;
            foreach (var effect in effects) isSeen |= effect.Fade(fadeTime > 0 ? Clock.Delta / fadeTime : 1);
            if (!isSeen) break;
            yield return null;
        }
        if (isStopEffect) StopEffect();
    }

    protected override void Created()
    {
        if (!isInitCompleted) Init();
    }

    /// <summary>Switched off from outside it is free for the next use too, which must find no holder and no target of this one.</summary>
    protected override void OnDisabled()
    {
        if (!SceneObject.ActiveSelf) Finish();
    }

    protected override void AfterFrame()
    {
        if (IsTrack) Follow();
        if (enableTargetChara && !targetChara.Exists()) StopEffect();
    }

    private void Finish()
    {
        SetInactiveChildren();
        var listeners = StopEvent;
        (isSetupCompleted, enableTargetChara, targetObject, targetChara, StopEvent) = (false, false, null, null, null);
        listeners?.Invoke(this);
    }

    private void Follow()
    {
        if (targetObject.Exists())
        {
            Transform.Position = targetObject.Transform.Position;
            if (directionType == DirectionType.Direction360Local)
                Transform.LocalEuler = Transform.LocalEuler with { Z = -targetObject.Transform.Euler.Y };
            else if (directionType == DirectionType.Direction360World) Transform.Rotation = targetObject.Transform.Rotation;
        }
        else if (targetChara.Exists())
        {
            var facing = targetChara.CurrAngle;
            var centre = centerPositionType == CenterPositionType.CharaBody ? targetChara.BodyTransform : targetChara.Transform;
            Transform.Position = centre.Position;
            if (directionType == DirectionType.Direction360Local)
                Transform.LocalEuler = Transform.LocalEuler with { Z = MathHelper.GetRotateFromAngle(facing) + 270 };
            else if (directionType == DirectionType.Direction360World)
                Transform.Rotation = Maths.LookRotation(new Vector3(facing.X, 0, facing.Y));
        }
    }

    private void FadeOutOne(string status, bool isDirectional)
    {
        GetEffectFadeStatus(status, out var index, out var fadeTime);
        if ((isDirectional ? GetDirectionViewObj(index, angleType) : PlainView(index)) is { } view)
            StartRoutine(FadeOut([view], fadeTime, isStopEffect: false));
    }

    /// <summary>In a raid only the effects of characters on the battle field before the player's eyes are heard.</summary>
    private bool IsHeard() =>
        !NavigationHelper.CompareScene(SceneType.BIG_BATTLE_SCENE) || ONYR.Presentation.AnimatorEventController.IsOnShownField(targetChara);
}
