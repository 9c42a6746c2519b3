namespace ONYR.Battle.Field;

/// <summary>A fire floor that events switch on. It warns (Activation), burns (Activating) and rests (Halt) in turn.</summary>
public sealed class FloorInstructedGimmickController : InstructedGimmick<FloorInstructedGimmickData>, IFloorGimmick
{
    /// <summary>The phases follow the record's times.</summary>
    [Authored] public bool IsTimeControl { get; set; }

    /// <summary>Only a floor of fire acts on anybody.</summary>
    [Authored] public FloorGimmickType GimmickType { get; set; }
    [Authored] public InfluenceRange InfluenceRange { get; set; }
    [Authored] public bool IsAddState { get; set; }
    [Authored] public StateObject StateObject { get; set; } = new();

    public void HitEvent(BattleCharacterController characterController)
    {
        if (IsAddState && this.IsStakeholderCheck(characterController))
            characterController.CharacterState.AddState(StateObject, isSyncData: true);
    }

    /// <summary>Burns and poison take the same share; they differ in colour.</summary>
    public void Damage(BattleCharacterController characterController)
    {
        var damage = BattleParameterCalculate.GetPoisonSlipDamage(characterController, StateObject.PotencyPercentage);
        this.SlipDamage(characterController, damage, StateObject.StateType switch
        {
            StateConsts.CharacterState.POISON => ColorType.CustomPurple,
            StateConsts.CharacterState.BURN => ColorType.CustomRed,
            _ => ColorType.White,
        });
    }

    public override void Activating() => Decide(InstructedAnimGimmickState.Activating);

    public override void ReplacementState()
    {
        if (CurrentState == InstructedAnimGimmickState.Halt) Activation();
        else if (CurrentState == InstructedAnimGimmickState.Activation) Activating();
        // Without hit points it then burns on until an event switches it off. No floor is a target at present.
        else if (CurrentState == InstructedAnimGimmickState.Activating && IsTarget) SelfHarm(Parameter.MaxHp);
        else if (CurrentState == InstructedAnimGimmickState.Activating) Halt();
    }

    protected override void InitIndividual()
    {
        // The rays find the floor through its hit receiver.
        if (HitReceiver.Exists()) HitReceiver.SetObjectController(this);
        base.InitIndividual();
    }

    protected override float? DurationOf(InstructedAnimGimmickState state) => !IsTimeControl ? null : state switch
    {
        InstructedAnimGimmickState.Activation => Record.activeTime,
        InstructedAnimGimmickState.Activating => Record.activatingTime,
        _ => Record.inactiveTime,
    };

    protected override void Enter(InstructedAnimGimmickState state) => SwitchColliders(state == InstructedAnimGimmickState.Activating);

    protected override bool IsCountedByAll => true;

    protected override void SendState(int stateId) =>
        StageSynchroManager.Instance.SendChangeInstructedGimmickStageData(UniqueId, stateId, (int)InstructedGimmickType.FLOOR_INSTRUCTED);
}
