namespace ONYR.Battle.Field;

/// <summary>While it stands, it gives its status effects to a side every few seconds, wherever they are on the field.</summary>
public sealed class FieldBuffGimmickController : BreakableGimmick<FieldBuffGimmickData>
{
    private float buffCountTime;

    [Authored] public float BuffIntervalTime { get; set; }
    [Authored] public BattleCharacterController.CharacterControllerType[] TargetCharacterControllerTypeList { get; set; } = [];

    /// <summary>These count in a fight. Those of the record only serve the level editor.</summary>
    [Authored] public StateObject[] StateObjectList { get; set; } = [];

    protected override InstructedGimmickType Kind => InstructedGimmickType.FIELD_BUFF;

    public void UpdateBuffInterval()
    {
        if (CurrentState != InstructedAnimGimmickState.Activation || (buffCountTime -= Clock.Delta) > 0) return;
        buffCountTime = BuffIntervalTime;
        AddBuffFieldCharacter();
    }

    /// <summary>Each client serves its own user and its copies of the allies; the host serves the enemies.</summary>
    public void AddBuffFieldCharacter()
    {
        if (!StageManager.Validation()) return;
        var stage = StageManager.Instance;
        if (Serves(BattleCharacterController.CharacterControllerType.PLAYER) && IsPresent(stage.UserPlayerChara))
            AddStateBuff(stage.UserPlayerChara, isSyncData: true);
        if (Serves(BattleCharacterController.CharacterControllerType.NPC))
            foreach (var ally in stage.ExistPlayerList)
                if (IsPresent(ally) && ally.AIController.Exists()) AddStateBuff(ally, isSyncData: false);
        if (Serves(BattleCharacterController.CharacterControllerType.ENEMY) && StageManager.IsAIManageOwner)
            foreach (var enemy in stage.LivingCurrentFieldEnemyList) AddStateBuff(enemy.CurrentForm, isSyncData: true);
    }

    public void AddStateBuff(BattleCharacterController? characterController, bool isSyncData)
    {
        if (!characterController.Exists()) return;
        foreach (var state in StateObjectList) characterController.CharacterState.AddState(state, isSyncData);
    }

    protected override void ActivationEvent()
    {
        base.ActivationEvent();
        buffCountTime = BuffIntervalTime;
    }

    protected override void Frame() => UpdateBuffInterval();

    private bool Serves(BattleCharacterController.CharacterControllerType side) =>
        Array.IndexOf(TargetCharacterControllerTypeList, side) >= 0;

    private static bool IsPresent([NotNullWhen(true)] BattleCharacterController? character) =>
        character.Exists() && character.IsActiveAndEnabled && !character.IsDead;
}
