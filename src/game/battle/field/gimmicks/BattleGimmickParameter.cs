namespace ONYR.Battle.Field;

/// <summary>The hit points and strengths of a gimmick.</summary>
public sealed class BattleGimmickParameter : BattleObjectParameter
{
    public GimmickStatus gimmickStatus = new();

    [Authored] public int GimmickId { get; set; }
    [Authored] public int GimmickStatusId { get => ObjectID; set => ObjectID = value; }
}
