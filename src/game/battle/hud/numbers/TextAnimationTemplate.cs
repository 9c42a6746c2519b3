namespace ONYR.UI.Utility.Battle;

/// <summary>One place in the ring of damage numbers, with a number for each look.</summary>
public sealed class TextAnimationTemplate : ComponentBase
{
    [Authored] public DamageTextController GiveDamageTextController { get; set; } = null!;
    [Authored] public DamageTextController ReceiveDamageTextController { get; set; } = null!;
    [Authored] public DamageTextController CriticalTextController { get; set; } = null!;
    [Authored] public DamageTextController WeakTextController { get; set; } = null!;
    [Authored] public DamageTextController HealTextController { get; set; } = null!;

    public DamageTextController? ActiveTextController { get; set; }
}
