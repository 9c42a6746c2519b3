namespace ONYR.Battle.Events;

/// <summary>Stands for a stage that is not lost by falling.</summary>
public sealed class NoneCondition(WinOrLoseConditionData data) : BattleEndConditionBase(data);
