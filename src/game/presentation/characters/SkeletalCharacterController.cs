namespace ONYR.UI.Utility.Skeletal;

/// <summary>
/// The visible body of a character. It turns to any direction, and plays animations by the names that all directions share.
/// </summary>
public sealed partial class SkeletalCharacterController : CharacterAnimatorEventController
{
    public enum AroundType { Back = 1, Front = 3 }

    public enum BesideType { Left, Right }

    /// <summary>
    /// The middle of each direction in degrees against the clock from the screen's right, and the side of the body that it shows.
    /// </summary>
    private static readonly (float Angle, AroundType Around, BesideType Beside)[] sides =
    [
        (0, default, default),
        (45, AroundType.Back, BesideType.Right), (315, AroundType.Front, BesideType.Right), (225, AroundType.Front, BesideType.Left),
        (135, AroundType.Back, BesideType.Left),
        (90, AroundType.Back, BesideType.Right), (0, AroundType.Back, BesideType.Right), (270, AroundType.Front, BesideType.Left),
        (180, AroundType.Front, BesideType.Left),
        (30, AroundType.Back, BesideType.Right), (60, AroundType.Back, BesideType.Right), (120, AroundType.Back, BesideType.Left),
        (150, AroundType.Back, BesideType.Left),
        (210, AroundType.Front, BesideType.Left), (240, AroundType.Front, BesideType.Left), (300, AroundType.Front, BesideType.Right),
        (330, AroundType.Front, BesideType.Right),
    ];

    private AroundType aroundType = AroundType.Front;
    private BesideType besideType = BesideType.Left;
    private BattleObjectAngleType angleType = BattleObjectAngleType.FrontLeft;
    private Vector3 localScaleBuffer = Vector3.One;

    /// <summary>The last animation shows the other side of its drawing than the side table says.</summary>
    private bool isTurned;

    /// <summary>The last play that went through.</summary>
    private (string Name, string FullName, float StartTime, bool IsForced) previous = ("", "", 0, false);

    [Authored] public SkeletonFigure SkeletonAnimation { get; set; } = null!;
    [Authored] public SceneObject? ShadowObj { get; set; }

    /// <summary>Names without their direction, which events address by their place.</summary>
    [Authored] public List<string> AnimNameList { get; set; } = [];

    public BattleCharacterKind characterKind;

    /// <summary>Where the character looks: x to the right of the screen, y away from the camera.</summary>
    public Vector2 CurrAngle { get; set; }
    public bool CanDodgeCancel { get; set; }

    public Action? WaitEvent { get; set; }
    public Action? MoveEvent { get; set; }
    public Action? DodgeEndEvent { get; set; }
    public Action? DeadEndEvent { get; set; }

    [PerWorld] private static partial bool IsAdjusted { get; set; }

    /// <summary>All characters look as the battle camera sees them, not as the world has it.</summary>
    public static bool AdjustedByCameraAngle
    {
        get => IsAdjusted;
        set
        {
            if (value && !BattleMainCameraController.Validation()) Debug.Log("バトル用コントローラーが存在していません．");
            IsAdjusted = value && BattleMainCameraController.Validation();
        }
    }

    /// <summary>The degrees by which directions on the screen differ from those of the world.</summary>
    public static float Azimuth => AdjustedByCameraAngle && BattleMainCameraController.Validation()
        ? BattleMainCameraController.Instance.cameraSettings.AzimuthAngle : 0;

    public BattleObjectAngleType CurrAngleType
    {
        get => angleType;
        set
        {
            if (value == angleType) return;
            ShowSide(value);
            PlayAgain();
            Mirror();
            angleType = value;
        }
    }

    public static Vector2 GetAngleFromAroundType(BattleObjectAngleType checkAngleType)
    {
        var angle = (int)checkAngleType < sides.Length ? sides[(int)checkAngleType].Angle : 0;
        var (sin, cos) = MathF.SinCos(Maths.Radians(angle - Azimuth));
        return new(cos, sin);
    }

    public static BattleObjectAngleType GetAngleFromRotate(Vector2 angle) => SkeletalFacing.Four.TypeOf(Degrees(angle));
    public static BattleObjectAngleType GetAngleFromRotate8(Vector2 angle) => SkeletalFacing.Eight.TypeOf(Degrees(angle));
    public static BattleObjectAngleType GetAngleFromRotate2(Vector2 angle) => SkeletalFacing.Two.TypeOf(Degrees(angle));
    public static BattleObjectAngleType GetAngleFromRotate12(Vector2 angle) => SkeletalFacing.Twelve.TypeOf(Degrees(angle));

    /// <summary>
    /// An index into the list of animations, with a start time in seconds behind a comma or without. The index is -1 when the text is
    /// neither.
    /// </summary>
    public static void GetPlayStatus(string playStatus, out int getIndex, out float getPlayStartTime)
    {
        var parts = playStatus.Split(',');
        getPlayStartTime = 0;
        if (!int.TryParse(parts[0], out getIndex)
            || parts.Length == 2 && !float.TryParse(parts[1], out getPlayStartTime)) getIndex = -1;
    }

    protected override void Created()
    {
        if (!Animator.Exists()) Animator = GetComponent<Animator>();
        localScaleBuffer = SkeletonAnimation.Transform.LocalScale;
        CurrAngle = GetAngleFromAroundType(angleType);
    }

    protected override void Destroyed()
    {
        // Players have a copy of their model, whose animations are theirs alone.
        if (characterKind == BattleCharacterKind.PLAYER && !AssetBundleSetting.IsAssetBundleDirectAccess)
            SkeletonAnimation.Data.DestroyNow();
    }

    /// <summary>Plays an animation as the direction of the character wants it. None when it runs already and isn't forced.</summary>
    public SkeletonTrack? PlayWithAngleTypeFromName(string animName, float playStartTime = 0, bool force = false)
    {
        var facing = SkeletalFacing.Of(animName);
        angleType = facing.TypeOf(Degrees(CurrAngle));
        ShowSide(angleType);
        isTurned = facing.IsTurned(angleType);
        Mirror();
        var fullName = animName + facing.EndingFor(angleType);
        if (!force && fullName == previous.FullName) return null;
        var track = SkeletonAnimation.Play(fullName);
        track.Time = playStartTime;
        previous = (animName, fullName, playStartTime, force);
        SkeletonAnimation.Advance(0);
        return track;
    }

    public void PlayFromPlayStatus(string playStatus, bool force)
    {
        CanDodgeCancel = false;
        GetPlayStatus(playStatus, out var index, out var startTime);
        if (index < 0 || index >= AnimNameList.Count) Debug.LogError("アニメーション名一覧の個数以上のインデックスは使用できません。");
        else PlayWithAngleTypeFromName(AnimNameList[index], startTime, force);
    }

    /// <summary>Takes the animations that all players of a motion type have.</summary>
    public void SetupAnimationNameForPlayer(int motionTypeId)
    {
        var setting = BattlePlayerSettingManager.Instance.PlayerCommonSetting;
        if (setting.Exists() && setting.commonAnimationSettingList.Find(common => common.motionTypeId == motionTypeId) is { } found)
            AnimNameList = found.commonAnimationDataList.ConvertAll(data => data.animName);
        else Debug.LogError("該当する共通アニメーション設定が見つかりません。 モーション種類ID: " + motionTypeId);
    }

    public void ChangeParts(SkeletonFigure partAnim) => OnyrSkeletalUtility.ChangeParts(SkeletonAnimation, partAnim);

    public void ChangeCharacterActive(bool isActive)
    {
        foreach (var part in new[] { SkeletonAnimation.SceneObject, ShadowObj })
            if (part.Exists() && part.ActiveSelf != isActive) part.SetActive(isActive);
    }

    // What the clips of the animator call.
    [Callable] public void PlaySkeletalAnim(string playStatus) => PlayFromPlayStatus(playStatus, force: false);
    [Callable] public void PlayForceSkeletalAnim(string playStatus) => PlayFromPlayStatus(playStatus, force: true);
    [Callable] public void Wait() => WaitEvent?.Invoke();
    [Callable] public void Move() => MoveEvent?.Invoke();
    [Callable] public void DodgeEnd() => DodgeEndEvent?.Invoke();
    [Callable] public void DeadEnd() => DeadEndEvent?.Invoke();
    [Callable] public void MoveStop() => SetAnimatorBool("Move", false);
    [Callable] public void SkeletalAnimationLoopOn() => SkeletonAnimation.Loop = true;
    [Callable] public void SkeletalAnimationLoopOff() => SkeletonAnimation.Loop = false;
    [Callable] public void ChangeSkeletalAnimationTimeScale(float timeScale) => SkeletonAnimation.TimeScale = timeScale;
    [Callable] public void DodgeCancelOn() => CanDodgeCancel = true;
    [Callable] public void DodgeCancelOff() => CanDodgeCancel = false;
    [Callable] public void CharacterActiveOn() => ChangeCharacterActive(true);
    [Callable] public void CharacterActiveOff() => ChangeCharacterActive(false);

    private static float Degrees(Vector2 angle) => Maths.Turn(Maths.Degrees(MathF.Atan2(angle.Y, angle.X)) + Azimuth);

    private void PlayAgain()
    {
        if (previous.Name.Length > 0) PlayWithAngleTypeFromName(previous.Name, previous.StartTime, previous.IsForced);
    }

    private void ShowSide(BattleObjectAngleType type)
    {
        if (type != BattleObjectAngleType.None) (_, aroundType, besideType) = sides[(int)type];
    }

    /// <summary>Drawings of the front look to the right, those of the back to the left.</summary>
    private void Mirror()
    {
        var isMirrored = besideType == BesideType.Right == (aroundType == AroundType.Back) != isTurned;
        SkeletonAnimation.Transform.LocalScale = isMirrored ? localScaleBuffer with { X = -localScaleBuffer.X } : localScaleBuffer;
    }
}
