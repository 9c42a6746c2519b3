namespace ONYR.Battle.Field;

/// <summary>Looks ten times a second for the floor under a character, and lets that floor act on it.</summary>
public sealed class FloorGimmickRay : ComponentBase
{
    private const float RAY_THROWS_TIME = 0.1f;
    private const float DAMAGE_TIME = 3;
    private const float RAY_MAX_DISTANCE = 20;

    private static readonly Vector3 RayStartLocalPosition = new(0, 10, 0);

    /// <summary>Seconds until each type of floor hurts again; two floors of one type share them.</summary>
    private readonly float[] coolDowns = new float[(int)FloorGimmickType.FIRE + 1];
    private BattleCharacterController character = null!;

    /// <summary>What the last ray that hit something has found.</summary>
    private IFloorGimmick? floor;
    private float rayThrowsUpdateTime;

    /// <summary>Floors act on this character on this client.</summary>
    public bool IsFloorStakeholder { get; private set; }
    public bool OnMoveFloorFlag { get; private set; }

    /// <summary>In a raid the floors wait for the start of the battle.</summary>
    public void Setup(BattleCharacterController controller)
    {
        character = controller;
        rayThrowsUpdateTime = RAY_THROWS_TIME;
        if (!BigBattleManager.Validation()) SetupIsStakeholder();
        else
        {
            BigBattleManager.Instance.BattleStartEvent -= SetupIsStakeholder;
            BigBattleManager.Instance.BattleStartEvent += SetupIsStakeholder;
        }
    }

    public void SetupIsStakeholder() => IsFloorStakeholder = character.Exists() && character.ControllerType switch
    {
        BattleCharacterController.CharacterControllerType.PLAYER =>
            !StageManager.IsMulti || character is BattlePlayerController { IsUser: true },
        BattleCharacterController.CharacterControllerType.NPC or BattleCharacterController.CharacterControllerType.ENEMY => true,
        _ => false,
    };

    public void ThrowsRay()
    {
        if (character.IsDead) return;
        OnMoveFloorFlag = false;
        var ray = new Ray(Transform.Position + RayStartLocalPosition, -Vector3.UnitY);
        if (!Physics.Raycast(ray, out var hit, RAY_MAX_DISTANCE, 1 << LayerValue.FloorGimmickBody)) return;
        floor = FloorOf(hit.SceneObject);
        switch (floor)
        {
            case FloorInstructedGimmickController { GimmickType: FloorGimmickType.FIRE }:
            case FloorGimmickController { GimmickType: FloorGimmickType.POISON or FloorGimmickType.MAGMA }: DamageFloorProcess(); break;
            case FloorGimmickController { GimmickType: FloorGimmickType.MOVEMENT }: MoveFloorProcess(); break;
            case FloorGimmickController { GimmickType: FloorGimmickType.SAFETY }: SafetyFloorProcess(); break;
        }
    }

    /// <summary>Gives the floor's status effect at each ray, and its damage when that type of floor has cooled down.</summary>
    public void DamageFloorProcess()
    {
        if (floor is null || !IsFloorStakeholder || character.IsInvincible) return;
        floor.HitEvent(character);
        if (character.IsHitThrough || coolDowns[(int)floor.GimmickType] > 0) return;
        coolDowns[(int)floor.GimmickType] = DAMAGE_TIME;
        floor.Damage(character);
    }

    public void SafetyFloorProcess()
    {
        if (IsFloorStakeholder) floor?.HitEvent(character);
    }

    public void MoveFloorProcess() => OnMoveFloorFlag = IsFloorStakeholder;

    public void UpdateRayTimer()
    {
        if ((rayThrowsUpdateTime -= Clock.Delta) > 0) return;
        rayThrowsUpdateTime = RAY_THROWS_TIME;
        ThrowsRay();
    }

    public void UpdateDamageTimer()
    {
        foreach (ref var left in coolDowns.AsSpan()) left = Math.Max(0, left - Clock.Delta);
    }

    public void FixedUpdateMoveProcess()
    {
        if (!OnMoveFloorFlag) return;
        if (character.IsDead || character.CharacterState.IsPlayStateAnim) OnMoveFloorFlag = false;
        else floor?.HitEvent(character);
    }

    protected override void Frame()
    {
        if (!IsFloorStakeholder) return;
        UpdateRayTimer();
        UpdateDamageTimer();
    }

    protected override void Step() => FixedUpdateMoveProcess();

    /// <summary>A plain floor is the parent of its collider; an instructed one owns the hit receiver beside it.</summary>
    private static IFloorGimmick? FloorOf(SceneObject collider) =>
        collider.Parent.Exists() && collider.Parent.GetComponent<FloorGimmickController>() is FloorGimmickController plain
            ? plain
            : collider.GetComponent<GimmickHitReceiver>() is { ObjectController: FloorInstructedGimmickController fire } ? fire : null;
}
