namespace ONYR.Battle.Stage;

/// <summary>A box of items.</summary>
public sealed class GrantGimmickData : GimmickDataBase
{
    public List<ConsumableDropItemData> consumableDropItemDataList = [];
    public List<DropItemProbabilityData> dropItemProbabilityData = [];
}

public sealed class GateGimmickData : GimmickDataBase;

public sealed class OneWayGimmickData : GimmickDataBase;

public sealed class BigCannonGimmickData : GimmickDataBase;

/// <summary>The surroundings that change when a boss transforms.</summary>
public sealed class BossRoomGimmickData : GimmickDataBase
{
    /// <summary>Picks the room's materials.</summary>
    public int attribute = 1;

    /// <summary>The number of its crest.</summary>
    public int kamon = 1;
}

/// <summary>A trap that shoots.</summary>
public sealed class ActionGimmickData : GimmickDataBase
{
    public float haltTime;
    public float activationTime;

    /// <summary>Seconds from its activation to the shot.</summary>
    public float occurWaitTime;

    /// <summary>The game doesn't ask: a shot's own clip says how far it flies.</summary>
    public float attackDistance;
    public GimmickState startState;

    /// <summary>Another trap drives it.</summary>
    public bool isSubGimmick;

    /// <summary>The trap that this one drives; an id that names no object stands for none.</summary>
    public int subGimmickUniqueID;
    public Vector3 occurPosition;
    public float occurAngle;
    public string occurObjectName = "";
}

/// <summary>A wall that rises and sinks.</summary>
public sealed class WallGimmickData : GimmickDataBase
{
    /// <summary>How long it is gone before it rises; 0 for good.</summary>
    public float appearanceTime;

    /// <summary>How long it stands before it sinks; 0 for good.</summary>
    public float disappearanceTime;

    /// <summary>The number of <see cref="GimmickState.Halt"/> starts it halted, any other active.</summary>
    public int startStateId;
}

/// <summary>A floor that hurts, protects or carries.</summary>
public sealed class FloorGimmickData : GimmickDataBase
{
    public float travelSpeed;
}

/// <summary>Something that shows a crest.</summary>
public sealed class ChangeMaterialGimmickData : GimmickDataBase
{
    public string crestID = "";
}

/// <summary>A fan that blows along a floor.</summary>
public sealed class FanGimmickData : InstructedGimmickDataBase
{
    public float haltTime;
    public float activationTime;
    public int relationFloorGimmickUniqueID;
    public FanGimmickState startState;

    /// <summary>The level editor gives it to the floor as its travel speed, which is what the game asks for.</summary>
    public float pushSpeed;
}

/// <summary>An area that grants status effects: those of its template. These only serve the level editor.</summary>
public sealed class FieldBuffGimmickData : InstructedGimmickDataBase
{
    public List<StateObject> stateObjectList = [];
}

/// <summary>A breakable wall that events raise.</summary>
public sealed class WallInstructedGimmickData : InstructedGimmickDataBase
{
    public float activeTime;
    public float inactiveTime;
}

/// <summary>A floor that events light.</summary>
public sealed class FloorInstructedGimmickData : InstructedGimmickDataBase
{
    public float activeTime;
    public float activatingTime;
    public float inactiveTime;
}
