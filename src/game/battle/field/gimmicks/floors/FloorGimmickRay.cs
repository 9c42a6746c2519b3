namespace ONYR.Battle.Field;

/// <summary>Looks ten times a second for the floor under a character, and lets that floor act on it.</summary>
public sealed class FloorGimmickRay : ComponentBase
{
    private const float RAY_THROWS_TIME = 0.1f;
    private const float DAMAGE_TIME = 3;
    private const float RAY_MAX_DISTANCE = 20;
    private const float RayHeight = 10;

    /// <summary>Seconds until each type of floor hurts again; two floors of one type share them.</summary>
    private readonly float[] coolDowns = new float[(int)FloorGimmickType.FIRE + 1];
    private BattleCharacterController character = null!;
    private IFloorGimmick? movingFloor;
    private float rayThrowsUpdateTime;

    /// <summary>Floors act on this character on this client.</summary>
    public bool IsFloorStakeholder { get; private set; }
    public bool OnMoveFloorFlag => movingFloor is not null;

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
        movingFloor = null;
        var ray = new Ray(Transform.Position + Vector3.UnitY * RayHeight, -Vector3.UnitY);
        if (!Physics.Raycast(ray, out var hit, RAY_MAX_DISTANCE, 1 << LayerValue.FloorGimmickBody)) return;
        var floor = hit.SceneObject.Parent.Exists() ? hit.SceneObject.Parent.GetComponent<FloorGimmickController>() : null;
        if (floor.Exists())
        {
            if (floor.GimmickType is FloorGimmickType.POISON or FloorGimmickType.MAGMA) DamageFloorProcess(floor);
            else if (floor.GimmickType == FloorGimmickType.MOVEMENT) movingFloor = floor;
            else if (floor.GimmickType == FloorGimmickType.SAFETY) floor.HitEvent(character);
        }
        else if (hit.SceneObject.GetComponent<GimmickHitReceiver>() is
            { ObjectController: FloorInstructedGimmickController { GimmickType: FloorGimmickType.FIRE } fire })
        {
            DamageFloorProcess(fire);
        }
    }

    protected override void Frame()
    {
        if (!IsFloorStakeholder) return;
        if ((rayThrowsUpdateTime -= Clock.Delta) <= 0)
        {
            rayThrowsUpdateTime = RAY_THROWS_TIME;
            ThrowsRay();
        }
        foreach (ref var left in coolDowns.AsSpan()) left = Math.Max(0, left - Clock.Delta);
    }

    protected override void Step()
    {
        if (movingFloor is null) return;
        if (character.IsDead || character.CharacterState.IsPlayStateAnim) movingFloor = null;
        else movingFloor.HitEvent(character);
    }

    private void DamageFloorProcess(IFloorGimmick floor)
    {
        if (character.IsInvincible) return;
        floor.HitEvent(character);
        if (character.IsHitThrough || coolDowns[(int)floor.GimmickType] > 0) return;
        coolDowns[(int)floor.GimmickType] = DAMAGE_TIME;
        floor.Damage(character);
    }
}
