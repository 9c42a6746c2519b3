namespace ONYR.UI.Utility.Battle;

/// <summary>The attack that a shot carries.</summary>
public sealed class OccurAttackStatus
{
    public IAttackData? attackData { get; set; }
    public AttackParameter? attackParameter { get; set; }
    public StateObject? stateObject { get; set; }
}
