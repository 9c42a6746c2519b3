namespace ONYR.Battle.Stage;

/// <summary>Marks the records that the level editor can hold.</summary>
public interface ILevelDataBase;

/// <summary>What an enemy or a box of a stage may drop.</summary>
public sealed class DropItemProbabilityData : ILevelDataBase
{
    /// <summary>Names a drop table of the stage.</summary>
    public int dropItemProbabilityId;

    /// <summary>The object that drops, as the server's drops name it.</summary>
    public int dropItemObjectId;
    public int probability;
}

/// <summary>A preset for the status of gimmicks.</summary>
public sealed class GimmickParameterPatternData : ILevelDataBase
{
    public int gimmickParameterPatternId;
    public string gimmickName = "";
    public int GimmickHp, GimmickAtk, GimmickDef, GimmickPower;
    public string GimmickRankName = "";
}
