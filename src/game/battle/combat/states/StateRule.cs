namespace ONYR.Battle.Combat;

/// <summary>When a status effect takes hold. Those that compare do so with the one that is running.</summary>
[Flags]
public enum StateRule
{
    Always = 0,
    Never = 1,

    /// <summary>By the application's chance.</summary>
    Roll = 2,
    NotWhileActive = 4,
    PercentageNotWeaker = 8,
    ValueNotWeaker = 16,
    ValueStronger = 32,

    /// <summary>When the application breaks the endurance.</summary>
    Endurance = 64,

    /// <summary>The rule of most kinds.</summary>
    Usual = PercentageNotWeaker | Roll,
}
