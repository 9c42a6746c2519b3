namespace ONYR.Battle.Field;

/// <summary>A wall that events raise and lower, and that players may break.</summary>
public sealed class WallInstructedGimmickController : BreakableGimmick<WallInstructedGimmickData>
{
    /// <summary>It rises again by itself.</summary>
    [Authored] public bool IsAutoActive { get; set; }

    /// <summary>It goes down by itself; one that is a target breaks.</summary>
    [Authored] public bool IsAutoInactive { get; set; }

    protected override InstructedGimmickType Kind => InstructedGimmickType.WALL_INSTRUCTED;

    public override void ReplacementState()
    {
        if (IsTarget && CurrentState == InstructedAnimGimmickState.Activation) SelfHarm(Parameter.MaxHp);
        else base.ReplacementState();
    }

    public override void SelfHarm(int damageValue)
    {
        if (TellsRoom) SendDamage(new DamageData { value = damageValue });
        base.SelfHarm(damageValue);
    }

    protected override float? DurationOf(InstructedAnimGimmickState state) => state switch
    {
        InstructedAnimGimmickState.Activation when IsAutoInactive => Record.activeTime,
        InstructedAnimGimmickState.Halt when IsAutoActive => Record.inactiveTime,
        _ => null,
    };
}
