namespace ONYR.UI.Utility.Battle;

/// <summary>How hits meet a character.</summary>
public enum InvincibleKind
{
    None,

    /// <summary>They do no damage, but count and show their effects.</summary>
    PermitHit,

    /// <summary>They pass through.</summary>
    EscapeHit,
}
