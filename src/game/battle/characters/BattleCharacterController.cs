namespace ONYR.UI.Utility.Battle;

/// <summary>A character that fights.</summary>
public abstract class BattleCharacterController : ComponentBase
{
    /// <summary>Unique among the characters of its class.</summary>
    public virtual int TypeUniqueId => 0;
}
