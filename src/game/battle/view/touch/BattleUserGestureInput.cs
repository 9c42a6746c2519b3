namespace ONYR.UI.Utility.Battle;

/// <summary>Steers the user's character by the finger: a pan runs, letting go stops, a tap attacks, and holding keeps attacking.</summary>
public sealed partial class BattleUserGestureInput : ComponentBase
{
    private BattleCharacterController? userChara;
    private GestureController? boundGesture;
    private float longPressTimeCount;

    /// <summary>Raised before the gesture acts.</summary>
    [PerWorld] public static partial Action<GestureController>? Panned { get; set; }
    [PerWorld] public static partial Action<GestureController>? Tapped { get; set; }
    [PerWorld] private static partial bool adjustedByCameraAngle { get; set; }

    /// <summary>Up on the screen is away from the camera, however that is turned.</summary>
    public static bool AdjustedByCameraAngle
    {
        get => adjustedByCameraAngle;
        set
        {
            if (value && !BattleMainCameraController.Validation()) Debug.Log("バトル用コントローラーが存在していません．");
            adjustedByCameraAngle = value && BattleMainCameraController.Validation();
        }
    }

    /// <summary>The acceleration of a run that keeps its direction.</summary>
    [Authored] public float ForwardAcceleration { get; set; } = 200;

    /// <summary>A run to the right always has this one; with much less it would take seconds to get going.</summary>
    [Authored] public float ForwardAccelerationMin { get; set; } = 60;

    /// <summary>The pixels of taut leash that give full speed.</summary>
    [Authored] public float PanDistanceLimit { get; set; } = 70;
    [Authored] public float PanDistanceRateMin { get; set; } = 0.4f;
    [Authored] public float MoveAnimSpeedMin { get; set; } = 0.5f;
    [Authored] public float RepeatedlyLongPressInterval { get; set; } = 0.1f;

    /// <summary>How far a finger that keeps attacking goes before it pans.</summary>
    [Authored] public float StandardAttackPanThreshold { get; set; } = 0.04f;

    public bool Blocked { get; private set; }

    /// <summary>The next tap does nothing.</summary>
    public bool IsTemporaryTapBlock { get; set; }

    private static float Azimuth =>
        AdjustedByCameraAngle && BattleMainCameraController.Validation()
            ? BattleMainCameraController.Instance.cameraSettings.AzimuthAngle : 0;

    [MemberNotNullWhen(true, nameof(userChara))]
    private bool IsReady => !Blocked && userChara.Exists() && userChara.SceneObject.ActiveInHierarchy;

    [MemberNotNullWhen(true, nameof(userChara))]
    private bool CanAct =>
        IsReady && !userChara.IsDead && !userChara.IsDamage && !userChara.IsDodge && !userChara.CharacterState.IsPlayStateAnim;

    /// <summary>Flicks are left unbound: there is no dodge, and every warning can be outrun.</summary>
    public void Setup(GestureController gesture, bool isInputBlock)
    {
        Unbind();
        boundGesture = gesture;
        gesture.Panned += OnPanned;
        gesture.Tapped += OnTapped;
        gesture.Pressed += OnPressed;
        gesture.Released += OnReleased;
        gesture.LongPressed += OnLongPressed;
        Blocked = isInputBlock;
    }

    public void Block(bool blocked) => Blocked = blocked;

    public void OnPanned(GestureController gesture)
    {
        if (!CanAct || userChara.IsHelpless || userChara.IsMysteryAttack || userChara.IsRevival) return;
        if (userChara.IsAttack)
        {
            if (userChara is BattlePlayerController { IsStandardAttack: true } player) player.LeaveCombo();
            return;
        }
        Panned?.Invoke(gesture);
        var leash = gesture.currentScreenPos - gesture.prevPanScreenPos;
        var before = MathHelper.GetRotateFromAngle(userChara.CurrAngle);
        userChara.CurrAngle = MathHelper.RotateAngle(leash, -Azimuth);
        var now = MathHelper.GetRotateFromAngle(userChara.CurrAngle);
        // By the ratio of the angles, which count from the right: there, at 0, nothing is alike.
        var likeness = Math.Max(before, now) > 0 ? Math.Min(before, now) / Math.Max(before, now) : 0;
        var rate = Math.Max(Math.Min(leash.Length() / PanDistanceLimit, 1), PanDistanceRateMin);
        userChara.ChangeAnimationSpeed(Math.Max(rate, MoveAnimSpeedMin));
        userChara.MoveForward(rate * userChara.Parameter.MoveSpeed, Math.Max(ForwardAcceleration * likeness, ForwardAccelerationMin));
    }

    public void OnReleased(GestureController gesture)
    {
        if (IsReady && !userChara.IsDodge && userChara.IsMoving) userChara.MoveStop();
    }

    public void OnTapped(GestureController gesture)
    {
        if (!CanAct) return;
        Tapped?.Invoke(gesture);
        if (IsTemporaryTapBlock) IsTemporaryTapBlock = false;
        else if (userChara is BattlePlayerController player)
        {
            player.StandardAttack();
            gesture.SetCustomPanThreshold(StandardAttackPanThreshold);
        }
        // Tools let an enemy be steered too.
        else if (userChara is BattleEnemyController { AttackDataList: [var first, ..] }) userChara.Attack(first.AttackId);
    }

    public void OnLongPressed(GestureController gesture)
    {
        if (!IsReady) return;
        if (longPressTimeCount > 0)
        {
            longPressTimeCount -= Clock.Delta;
            return;
        }
        OnTapped(gesture);
        longPressTimeCount = RepeatedlyLongPressInterval;
    }

    public void OnPressed(GestureController gesture)
    {
        if (!IsReady) return;
        longPressTimeCount = 0;
        gesture.ResetPanThreshold();
    }

    protected override void Created()
    {
        userChara = GetComponent<BattleCharacterController>();
        if (!userChara.Exists()) Debug.LogError("BattleUserGestureInput はバトルキャラ（BattleCharacterController）にアタッチしてください。");
    }

    protected override void Destroyed() => Unbind();

    private void Unbind()
    {
        if (!boundGesture.Exists()) return;
        boundGesture.Panned -= OnPanned;
        boundGesture.Tapped -= OnTapped;
        boundGesture.Pressed -= OnPressed;
        boundGesture.Released -= OnReleased;
        boundGesture.LongPressed -= OnLongPressed;
    }
}
