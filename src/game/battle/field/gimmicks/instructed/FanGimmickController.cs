namespace ONYR.Battle.Field;

/// <summary>A fan that blows and rests in turn. While it blows, the moving floor that is paired with it carries everybody along.</summary>
public sealed partial class FanGimmickController : InstructedGimmick<FanGimmickData>
{
    private FloorGimmickController? relationFloor;

    /// <summary>Where the level editor puts the fan's floor.</summary>
    [Authored] public SceneObject? FloorAttackSetting { get; set; }

    public FanGimmickState CurrentGimmickState => (FanGimmickState)CurrentState;

    public void ChangeState(FanGimmickState state) => ChangeState((InstructedAnimGimmickState)state);

    public void SetActiveRelationFloorGimmick(bool active)
    {
        if (relationFloor.Exists()) relationFloor.SetActiveFloor(active);
    }

    /// <summary>Switches the floor as the fan stands.</summary>
    public void InitState()
    {
        if (CurrentGimmickState != FanGimmickState.Setup) SetActiveRelationFloorGimmick(CurrentGimmickState == FanGimmickState.Activation);
    }

    public override void InstructedAllHpRecovery(Action? callback = null) { }
    public override void InstructedRestoration(Action? callback = null) { }

    /// <summary>Tells nobody: the others' fans are ahead of the snapshot. A fan that the party hasn't met yet keeps its start.</summary>
    public override void Restore(SyncGimmickData gimmickData)
    {
        ChangeState((FanGimmickState)gimmickData.gimmickStatus);
        Instruct((InstructedGimmickState)gimmickData.instructedStatus);
    }

    /// <summary>A fan starts when it is first seen.</summary>
    protected override void InitIndividual() { }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (CurrentGimmickState != FanGimmickState.Setup || gimmickData is null) return;
        InitSetupInstructedGimmick(Record);
        ChangeState(Record.startState);
    }

    protected override void ExitSetup()
    {
        relationFloor = StageObjects.Find<FloorGimmickController>(Record.relationFloorGimmickUniqueID);
        InitState();
    }

    protected override bool Allows(InstructedAnimGimmickState state) =>
        state is InstructedAnimGimmickState.Activation or InstructedAnimGimmickState.Halt && base.Allows(state);

    protected override bool RunsTimer => StageManager.IsAIManageOwner;

    protected override float? DurationOf(InstructedAnimGimmickState state) =>
        UnlessZero(state == InstructedAnimGimmickState.Halt ? Record.haltTime : Record.activationTime);

    protected override void Enter(InstructedAnimGimmickState state) => InitState();

    protected override void SendState(int stateId) => StageSynchroManager.Instance.SendChangeFanGimmickStageData(UniqueId, stateId);
}
