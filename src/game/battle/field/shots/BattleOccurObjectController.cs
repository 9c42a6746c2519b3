using ONYR.Presentation;

namespace ONYR.UI.Utility.Battle;

/// <summary>
/// Something that an attack or a gimmick sets into the world: a shot, a trap, a falling rock or a blast. Its own clip starts and
/// steers it. It moves with the physics steps, so that it hits the same at any frame rate, and dies by hiding itself for the next use.
/// </summary>
public partial class BattleOccurObjectController : AnimatorEventController
{
    /// <summary>A shot flies, a put object stays, a meteor falls; an explosion stays and outlasts what it touches.</summary>
    public enum ObjectType { Shot = 0, Put = 1, Meteor = 3, Explosion = 4 }

    public enum ShotType { STRAIGHT, HOMING }

    public enum DirectionType { NoDirection, Direction360 }

    /// <summary>What becomes of its effects when it dies.</summary>
    public enum DeathType { STOP, FADE_OUT }

    public enum VanishPositionType { DEFAULT, EFFECT_TARGET_ROOT }

    private Vector3 angle;
    private float currMoveSpeed, currCurveAmount;
    private bool setupFl, moveOK, isDeath;
    private BattleHitSender? hitSender;
    private OccurObjectAdditionSetting? additionSetting;

    [Authored] public DirectionType directionType { get; set; }
    [Authored] public ObjectType objectType { get; set; }
    [Authored] public ShotType shotType { get; set; }
    [Authored] public DeathType deathType { get; set; }
    [Authored] public float moveSpeed { get; set; }

    /// <summary>Speed gained in a second.</summary>
    [Authored] public float changeMoveSpeed { get; set; }

    /// <summary>The share of the angle to its target that it turns in a second.</summary>
    [Authored] public float homingAccuracy { get; set; } = 1;

    /// <summary>It follows its target only within these degrees of where it points.</summary>
    [Authored] public float homingAngleLimit { get; set; } = 60;

    /// <summary>Stays with the character that made it.</summary>
    [Authored] public bool homingOriginFlag { get; set; }

    /// <summary>Degrees that it turns in a second.</summary>
    [Authored] public float curveAmount { get; set; }

    /// <summary>By how much that grows in a second. What doesn't curve at the start never does.</summary>
    [Authored] public float changeCurveAmount { get; set; }

    /// <summary>The part of a meteor that falls.</summary>
    [Authored] public SceneObject? fallRootObj { get; set; }
    [Authored] public float fallStartHeight { get; set; } = 20;

    /// <summary>Only a perfect counter answers it.</summary>
    [Authored] public bool invalidCounter { get; set; } = true;

    /// <summary>Dies when its character is interrupted.</summary>
    [Authored] public bool immobileCancelFlag { get; set; }

    /// <summary>The follow-ups, which events name by their index.</summary>
    [Authored] public OccurObjectOption?[] OtherOccurObjects { get; set; } = [];

    public BattleCharacterController? CharaController { get => characterController; set => characterController = value; }
    public GimmickControllerBase? GimmickController { get; set; }

    /// <summary>Whom it homes in on.</summary>
    public ObjectController? TargetChara { get; private set; }
    public Action<BattleOccurObjectController>? DeathEvent { get; set; }
    public float BackgroundHeight => 0;

    private bool IsTrigger => hitSender.Exists() && hitSender.attackParameter.hitType == HitType.TRIGGER;
    private bool IsPenetrating => hitSender.Exists() && hitSender.attackParameter.penetration;

    public void Setup(BattleCharacterController? charaController, OccurAttackStatus? occurAttackStatus, ObjectController? target,
        OccurObjectAdditionSetting? additionSetting)
    {
        Begin(charaController, null);
        (TargetChara, this.additionSetting) = (target, additionSetting);
        SetupAttackStatus(occurAttackStatus);
    }

    /// <summary>A gimmick's object hits as its template says.</summary>
    public void SetupGimmick(GimmickControllerBase gimmickController) => Begin(null, gimmickController);

    [Callable]
    public void Play()
    {
        SetupStatus();
        PlayEffectAll();
        ChangeActiveChildren(true);
        moveOK = true;
    }

    /// <summary>Starts without effects and without moving.</summary>
    [Callable]
    public void PlaySetup()
    {
        SetupStatus();
        ChangeActiveChildren(true);
    }

    [Callable] public void PlayMove() => moveOK = true;
    [Callable] public void StopMove() => moveOK = false;
    [Callable] public void ImmobileCancelOn() => immobileCancelFlag = true;
    [Callable] public void ImmobileCancelOff() => immobileCancelFlag = false;

    [Callable]
    public void PlayOccurObject(int index)
    {
        if (index < 0 || index >= OtherOccurObjects.Length)
        {
            Debug.LogError("発生オブジェクト一覧の個数以上のインデックスは使用できません。");
            return;
        }
        if (OtherOccurObjects[index] is not OccurObjectOption option) return;
        option.AdditionSetting = additionSetting;
        var generator = OccurObjectGenerator.Instance;
        if (GimmickController.Exists()) generator.ShotFromOccurOption(option, GimmickController, Transform.Position, Transform.Rotation);
        else generator.ShotFromOccurOption(option, CharaController, occurAttackStatus, Transform.Position, Transform.Rotation, TargetChara);
    }

    [Callable]
    public void PlayOccurObjectAll()
    {
        for (var i = 0; i < OtherOccurObjects.Length; i++) PlayOccurObject(i);
    }

    [Callable]
    public void Death()
    {
        if (isDeath) return;
        isDeath = true;
        if (!OccurObjectGenerator.Validation()) return;
        if (SceneObject.ActiveSelf && effectsOnTheirWay == 0) Vanish();
        else OccurObjectGenerator.Instance.StartRoutine(Die());
    }

    [Callable]
    public void DeathWithVanishEffect()
    {
        PlayVanishEffect();
        Death();
    }

    public void ChangeActiveChildren(bool active)
    {
        for (var i = 0; i < SceneObject.Children.Count; i++) SceneObject.Children[i].SetActive(active);
    }

    public virtual void HitEnter(BattleHitReceiver hitReceiver)
    {
        if (objectType == ObjectType.Explosion) return;
        if (IsTrigger) PlayOccurObjectAll();
        if (IsPenetrating) return;
        if (!hitReceiver.CharaController.Exists()) DeathWithVanishEffect();
        else if (!hitReceiver.CharaController.IsHitThrough) Death();
    }

    public virtual void HitEnterToGimmick(GimmickHitReceiver hitReceiver)
    {
        if (objectType == ObjectType.Explosion || IsTrigger && objectType == ObjectType.Put) return;
        if (IsTrigger) PlayOccurObjectAll();
        PlayVanishEffect();
        if (!IsPenetrating) Death();
    }

    public virtual void HitEnterToWall()
    {
        if (objectType == ObjectType.Explosion) return;
        if (IsTrigger) PlayOccurObjectAll();
        DeathWithVanishEffect();
    }

    protected override void Created() => ChangeActiveChildren(false);

    protected override void Step()
    {
        if (!setupFl) return;
        if (moveOK && objectType == ObjectType.Shot) Fly(Clock.Delta);
        else if (moveOK && objectType == ObjectType.Meteor) Fall(Clock.Delta);
        if (homingOriginFlag && CharaController.Exists()) Transform.Position = CharaController.Transform.Position;
        if (!isDeath) DieWithOwner();
    }

    /// <summary>Gimmicks fire only on the battle field before the player's eyes.</summary>
    protected override bool IsHeard() => GimmickController.Exists() || base.IsHeard();

    /// <summary>Whatever an earlier use has left is forgotten here, also when it was hidden without dying.</summary>
    private void Begin(BattleCharacterController? character, GimmickControllerBase? gimmick)
    {
        (CharaController, GimmickController, TargetChara, additionSetting) = (character, gimmick, null, null);
        (isDeath, setupFl, moveOK) = (false, false, false);
        ChangeActiveChildren(false);
        if (!hitSender.Exists()) FindHitSender();
        if (hitSender.Exists())
        {
            hitSender.SetupCharaController(character);
            hitSender.SetupGimmickController(gimmick);
            RestoreOwnAttack(hitSender);
        }
        SetupAttackAreaView(isForce: false);
        foreach (var warning in AttackAreaViewDataList) warning.StopViews();
    }

    private void FindHitSender()
    {
        hitSender = GetComponentInChildren<BattleHitSender>(includeInactive: true);
        if (!hitSender.Exists()) return;
        hitSender.SetupOccurObject(this);
        hitSender.HitEnterEvent += HitEnter;
        hitSender.HitEnterToGimmickEvent += HitEnterToGimmick;
        hitSender.HitEnterToWallEvent += HitEnterToWall;
    }

    private void SetupStatus()
    {
        if (directionType == DirectionType.NoDirection) Transform.Rotation = Quaternion.Identity;
        angle = Transform.Forward;
        (currMoveSpeed, currCurveAmount) = (moveSpeed + (additionSetting?.additionMoveSpeed ?? 0), curveAmount);
        if (objectType == ObjectType.Meteor && fallRootObj.Exists())
            fallRootObj.Transform.Position = Transform.Position with { Y = fallStartHeight };
        (isDeath, setupFl) = (false, true);
    }

    private void Fly(float seconds)
    {
        if (shotType == ShotType.HOMING && TargetChara.Exists())
        {
            var way = Maths.Normalized((TargetChara.Transform.Position - Transform.Position) with { Y = 0 });
            if (Maths.Degrees(MathF.Acos(Math.Clamp(Vector3.Dot(way, angle), -1, 1))) < homingAngleLimit)
                Turn(Maths.Slerp(Transform.Rotation, Maths.LookRotation(way), seconds * homingAccuracy));
        }
        if (curveAmount != 0)
        {
            Turn(Transform.Rotation * Maths.Euler(0, currCurveAmount * seconds, 0));
            currCurveAmount += changeCurveAmount * seconds;
        }
        Transform.Position += angle * currMoveSpeed * seconds;
        currMoveSpeed += changeMoveSpeed * seconds;
    }

    private void Turn(Quaternion rotation)
    {
        Transform.Rotation = rotation;
        angle = Transform.Forward;
    }

    private void Fall(float seconds)
    {
        if (!fallRootObj.Exists()) return;
        fallRootObj.Transform.Position -= Vector3.UnitY * currMoveSpeed * seconds;
        currMoveSpeed += changeMoveSpeed * seconds;
        if (fallRootObj.Transform.Position.Y <= BackgroundHeight) DeathWithVanishEffect();
    }

    private void DieWithOwner()
    {
        if (CharaController is BattleCharacterController owner && owner.Exists())
        {
            if (immobileCancelFlag && owner.IsCancelOccurObject || !owner.SceneObject.ActiveSelf || owner.IsCancelOccurObjectForDeath)
                DeathWithVanishEffect();
        }
        else if (!GimmickController.Exists() && (!OccurObjectGenerator.Validation() || OccurObjectGenerator.Instance.NeedsOwners)) Death();
    }

    /// <summary>
    /// Runs on the generator, as this object switches itself off. Its hit keeps the owner: the one who is hit has yet to read it.
    /// </summary>
    private IEnumerator Die()
    {
        if (!SceneObject.ActiveSelf) yield return null;
        if (!this.Exists() || !isDeath) yield break;
        ChangeActiveChildren(false);
        moveOK = false;
        while (SceneObject.ActiveInHierarchy && effectsOnTheirWay > 0) yield return null;
        Vanish();
    }

    private void Vanish()
    {
        ChangeActiveChildren(false);
        EndEffects();
        (CharaController, GimmickController, setupFl, moveOK) = (null, null, false, false);
        SceneObject.SetActive(false);
        DeathEvent?.Invoke(this);
    }
}
