namespace ONYR.Battle.Stage;

/// <summary>A preset for the status of gimmicks.</summary>
public sealed class GimmickParameterPatternData : ILevelDataBase
{
    public int gimmickParameterPatternId;
    public string gimmickName = "";
    public int GimmickHp, GimmickAtk, GimmickDef, GimmickPower;
    public string GimmickRankName = "";
}
