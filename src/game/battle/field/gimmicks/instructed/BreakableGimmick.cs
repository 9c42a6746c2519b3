namespace ONYR.Battle.Field;

/// <summary>An instructed gimmick that stands or is down. Broken, it is switched off until an event raises it again.</summary>
public abstract class BreakableGimmick<TData> : InstructedGimmick<TData> where TData : InstructedGimmickDataBase
{
    protected abstract InstructedGimmickType Kind { get; }

    /// <summary>The blow that breaks it travels, too.</summary>
    protected override bool IsCountedByAll => true;

    public override void Damage(DamageData damageData, ObjectController? attacker = null)
    {
        // Without the attacker, so that no camera shakes when it breaks.
        base.Damage(damageData);
        if (Parameter.Hp >= 1) return;
        CurrentInstructedGimmickState = InstructedGimmickState.INACTIVE;
        Halt();
    }

    protected override void OnHit(BattleHitSender hitSender)
    {
        if (IsTarget) TakeHit(hitSender);
    }

    protected override void ActivationEvent() => Stand(true);
    protected override void HaltEvent() => Stand(false);

    protected override void SendState(int stateId) =>
        StageSynchroManager.Instance.SendChangeInstructedGimmickStageData(UniqueId, stateId, (int)Kind);

    protected override void SendDamage(DamageData damage) =>
        StageSynchroManager.Instance.SendInstructedGimmickDamageData(UniqueId, damage, (int)Kind);

    private void Stand(bool stands)
    {
        IsDestroyed = !stands;
        SwitchColliders(stands);
    }
}
