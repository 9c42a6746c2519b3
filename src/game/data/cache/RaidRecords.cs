namespace ONYR.Data.DataCache;

/// <summary>The raid that is about to begin.</summary>
public sealed class BigBattleStartData
{
    /// <summary>The drops that the server decided on.</summary>
    public StartBigBattleResponseData.BigBattleStartDropData[]? dropData { get; set; }

    /// <summary>The last snapshot of a raid that is entered again.</summary>
    public string? battleData { get; set; }

    /// <summary>The player comes back after an interruption.</summary>
    public bool isReturn { get; set; }
}

/// <summary>A bonus that runs on a raid stage or area.</summary>
public sealed class UserBigBattleStageConditionData
{
    public int big_battle_condition_id;

    /// <summary>Percent on top.</summary>
    public int value;

    /// <summary>Minutes.</summary>
    public int remaining_time;
}

/// <summary>How an attack's attribute does against that of its target.</summary>
public enum AttributeCompatibility { NONE, ADVANTAGES, DISADVANTAGES }

/// <summary>How a damage number is shown.</summary>
public enum DamagePointType { NONE, GIVE, RECEIVE, HEAL }

/// <summary>One hit or heal of a battle.</summary>
public sealed record DamageData
{
    public int value;

    /// <summary>The weapon kind of a unit's skill; -1 for what no attack has done. Nobody reads it.</summary>
    public int attackType;
    public bool isCritical;
    public bool isGuard;
    public AttributeCompatibility attributeCompatibility;
    public Colour color;
    public DamagePointType damagePointType;
}
