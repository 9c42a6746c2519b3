namespace ONYR.Battle.Field;

/// <summary>The hit points and strengths of a gimmick.</summary>
public sealed partial class BattleGimmickParameter : BattleObjectParameter;
