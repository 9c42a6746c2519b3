/*
 * Keeps a ring under whatever its owner is aiming at. After each frame it reads Target afresh,
 * shows or hides the ring, then scales, moves and turns it, and replays the tween if the target is
 * a new one. Setup must come first: without an owner, Target is null and the ring asks
 * TargetRingManager to remove it.
 */
namespace ONYR.UI.Utility.Battle;

/// <summary>The ring under a character's target: it spins, and pops whenever the target changes.</summary>
public sealed partial class TargetRingController : Component
{
    private ObjectController? prevTarget;
    private TargetRingType targetRingType;

    [Authored] private SceneObject? ringObject { get; set; }
    [Authored] private Tween? changeTargetTweenScale { get; set; }
    public BattleCharacterController? Owner { get; private set; }

    /// <summary>Degrees a second.</summary>
    public float RotationalSpeed { get; set; }

    public ObjectController? Target => !Owner.Exists() ? null : targetRingType switch
    {
        TargetRingType.PLAYER_TO_ENEMY => Owner.TargetChara,
        TargetRingType.PLAYER_TO_PLAYER => Owner.TargetFriend,
        _ => null,
    };

    /// <summary>
    /// False for a null target as well, so callers check separately that the target exists.
    /// </summary>
    public bool IsTargetDead =>
        Target is BattleCharacterController { IsDead: true } or InstructedGimmickControllerBase { IsDestroyed: true };

    public void Setup(BattleCharacterController owner, TargetRingType type) =>
        (Owner, targetRingType, RotationalSpeed) = (owner, type, LevelDefine.TARGET_CIRCLE_ROTATIONAL_SPEED);

    /// <summary>After everything has moved, so that the ring doesn't trail behind.</summary>
    protected override void AfterFrame()
    {
        if (!ringObject.Exists()) return;
        var target = Target;
        SetVisible(target.Exists() && !IsTargetDead);
        // A ring doesn't outlive its owner. Target is null by then, so the next line ends this
        // pass.
        if (!Owner.Exists() && TargetRingManager.Validation()) TargetRingManager.Instance.RemoveRing(this);
        if (!target.Exists() || IsTargetDead) return;
        // A character tells its radius, but a gimmick its whole width.
        SetScale(target is BattleCharacterController ? target.AppearanceSize : target.AppearanceSize / 2);
        SetPosition(target.Transform.Position);
        SetRotation();
        if (target != prevTarget) ChangeTarget();
    }

    public void ChangeTarget()
    {
        prevTarget = Target;
        PlayChangeTargetTweenScale();
    }

    public void SetVisible(bool isVisible)
    {
        // Leaves early when nothing changes; otherwise the tween would start again on every frame.
        if (!ringObject.Exists() || isVisible == ringObject.ActiveInHierarchy) return;
        ringObject.SetActive(isVisible);
        if (isVisible) PlayChangeTargetTweenScale();
    }

    /// <summary>
    /// Only width and depth grow: a character of size 4 gives (4, 1, 4), a gimmick of width 4 gives
    /// (2, 1, 2).
    /// </summary>
    public void SetScale(float size) => ringObject!.Transform.LocalScale = new(size, 1, size);
    public void SetPosition(Vector3 position) => Transform.Position = position;
    /// <summary>
    /// Scaling by the frame time keeps the speed independent of the frame rate: at 90 degrees a
    /// second, a frame of 0.02 seconds turns the ring by -1.8 degrees.
    /// </summary>
    public void SetRotation() => ringObject!.Transform.LocalRotation *= Maths.Euler(0, -RotationalSpeed * Clock.Delta, 0);

    public void PlayChangeTargetTweenScale() => changeTargetTweenScale.PlayAnew();
}
