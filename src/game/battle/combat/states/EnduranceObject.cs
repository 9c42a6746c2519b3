namespace ONYR.Battle.Combat;

/// <summary>How much of each status effect an enemy stands before it takes hold; all 0 for players.</summary>
public sealed class EnduranceObject
{
    public int EnduranceParalysis { get; set; }
    public int EndurancePoison { get; set; }
    public int EnduranceBurn { get; set; }
    public int EnduranceFreeze { get; set; }
    public int EnduranceCoercion { get; set; }
    public int EnduranceStun { get; set; }

    /// <summary>Nobody sets it at present: changes of speed meet no endurance.</summary>
    public int EnduranceMoveState { get; set; }
}
