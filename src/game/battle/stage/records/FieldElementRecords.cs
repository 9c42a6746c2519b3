namespace ONYR.Battle.Stage;

/// <summary>A piece of scenery.</summary>
public sealed class BattleFieldObjectData() : BattleFieldElementDataBase(StageObjectType.BATTLE_FIELD_OBJECT)
{
    public string resourceName = "";

    public BattleFieldObjectData(string resourceName) : this() => this.resourceName = resourceName;
}

/// <summary>A piece of ground.</summary>
public sealed class TerrainObjectData() : BattleFieldElementDataBase(StageObjectType.TERRAIN)
{
    public string resourceName = "";

    public TerrainObjectData(string resourceName) : this() => this.resourceName = resourceName;
}

/// <summary>An invisible box: a wall, or an area that notices the player.</summary>
public sealed class ColliderData() : BattleFieldElementDataBase(StageObjectType.COLLIDER)
{
    public Vector3 center;
    public Vector3 size;
    public bool isTrigger;
    public int layer;
}

/// <summary>A place on which a player starts.</summary>
public sealed class PlayerSetPositionData() : BattleFieldElementDataBase(StageObjectType.PLAYER_SET_POSITION)
{
    /// <summary>All start points of a field have the same. A change of field says by it where to go.</summary>
    public int groupIndex;
    public PlayerStartAngleType angleType;
}

/// <summary>A place on which attacks can put their shots.</summary>
public sealed class OccurSetPositionData() : BattleFieldElementDataBase(StageObjectType.OCCUR_SET_POSITION)
{
    /// <summary>An attack asks for all places that have the same.</summary>
    public int groupIndex;
}
