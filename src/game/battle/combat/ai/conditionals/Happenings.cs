namespace ONYR.UI.Utility.Battle.AI.Conditionals;

/// <summary>Succeeds once after the owner was hurt, and keeps the last amount.</summary>
public sealed class HasDamage : CharacterTask
{
    private bool isDamage;

    [Authored] public SharedInt memoryDamageAmount { get; set; } = new();

    protected override void Woken()
    {
        if (FindOwner()) Owner.DamageStartEvent += (_, amount) => (isDamage, memoryDamageAmount.Value) = (true, amount);
    }

    protected override TreeStatus Act()
    {
        (var wasHurt, isDamage) = (isDamage, false);
        return StatusOf(wasHurt);
    }
}

/// <summary>Succeeds once after the owner was healed, and keeps the last amount.</summary>
public sealed class HasHeal : CharacterTask
{
    private bool isRecovery;

    [Authored] public SharedInt memoryRecoveryAmount { get; set; } = new();

    protected override void Woken()
    {
        if (FindOwner()) Owner.RecoveryHpEvent += (_, amount) => (isRecovery, memoryRecoveryAmount.Value) = (true, amount);
    }

    protected override TreeStatus Act()
    {
        (var wasHealed, isRecovery) = (isRecovery, false);
        return StatusOf(wasHealed);
    }
}
