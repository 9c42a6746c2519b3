namespace ONYR.Battle.Stage;

/// <summary>Something on a battle field that acts or can be acted on.</summary>
public abstract class GimmickDataBase() : BattleFieldElementDataBase(StageObjectType.GIMMICK)
{
    /// <summary>Its template.</summary>
    public string resourceName = "";
    public GimmickStatus gimmickStatus;
}

/// <summary>The values with which a gimmick fights.</summary>
public struct GimmickStatus
{
    public int gimmickHp;
    public int gimmickOffense;
    public int gimmickDefense;

    /// <summary>In percent.</summary>
    public int gimmickPower;
}

/// <summary>A gimmick that events switch on and off.</summary>
public abstract class InstructedGimmickDataBase : GimmickDataBase
{
    /// <summary>A mark of the level editor: some event instructs it. The game doesn't ask.</summary>
    public bool isInstructionsObject;

    /// <summary>Whether it is switched on at the start.</summary>
    public InstructedGimmickState startInstructedGimmickState;

    /// <summary>The phase in which it starts while it is switched on.</summary>
    public InstructedAnimGimmickState instructedStartState;
}
