/*
 * Acts on characters when their FloorGimmickRay calls it. HitEvent gives the status effect or
 * moves the body, and Damage deals slip damage for magma and poison alone. Movement uses a
 * velocity that Settings works out each time the floor is enabled.
 */
namespace ONYR.Battle.Field;

/// <summary>A patch of ground that poisons, burns, protects or carries along.</summary>
public sealed class FloorGimmickController : GimmickControllerBase<FloorGimmickData>, IFloorGimmick
{
    private Vector3 moveVec;

    [Authored] public FloorGimmickType GimmickType { get; set; }
    [Authored] public InfluenceRange InfluenceRange { get; set; }
    [Authored] public StateObject StateObject { get; set; } = new();

    /// <summary>What a fan switches. The collider lies directly below the floor, on the floors' layer.</summary>
    [Authored] public SceneObject BodyRoot { get; set; } = null!;

    public void HitEvent(BattleCharacterController characterController)
    {
        if (!this.IsStakeholderCheck(characterController)) return;
        var body = characterController.CharaRigidbody;
        if (GimmickType is FloorGimmickType.POISON or FloorGimmickType.MAGMA or FloorGimmickType.SAFETY)
            characterController.CharacterState.AddState(StateObject, isSyncData: true);
        else if (GimmickType == FloorGimmickType.MOVEMENT) body.MovePosition(body.Position + moveVec * Clock.Delta);
    }

    public void Damage(BattleCharacterController characterController)
    {
        // The side is not checked here, because SlipDamage does it before it takes any hit points.
        var share = StateObject.PotencyPercentage;
        if (GimmickType == FloorGimmickType.MAGMA)
            this.SlipDamage(characterController, BattleParameterCalculate.GetBurnSlipDamage(characterController, share),
                ColorType.CustomRed);
        else if (GimmickType == FloorGimmickType.POISON)
            this.SlipDamage(characterController, BattleParameterCalculate.GetPoisonSlipDamage(characterController, share),
                ColorType.CustomPurple);
    }

    public void SetActiveFloor(bool isActive) => BodyRoot.SetActive(isActive);

    /// <summary>A moving floor runs towards its own left.</summary>
    public void Settings()
    {
        // Y is cleared before normalising, so a tilted floor still carries level and at full
        // speed: Right (0.6, 0.8, 0) and speed 2 give (-2, 0, 0). Without a record the vector
        // keeps its last value, at first zero.
        if (gimmickData is not null) moveVec = Maths.Normalized(-Transform.Right with { Y = 0 }) * gimmickData.travelSpeed;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        // A floor turned while enabled keeps its old direction until Settings runs again.
        Settings();
    }
}
