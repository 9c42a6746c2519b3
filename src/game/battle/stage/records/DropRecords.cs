namespace ONYR.Battle.Stage;

/// <summary>What an enemy or a box of a stage may drop.</summary>
public sealed class DropItemProbabilityData : ILevelDataBase
{
    /// <summary>Names a drop table of the stage.</summary>
    public int dropItemProbabilityId;

    /// <summary>The unique id of the enemy or box that drops, by which the server's drops name it too.</summary>
    public int dropItemObjectId;

    /// <summary>In percent.</summary>
    public int probability;
}

/// <summary>Something in a box that is used up where it is found.</summary>
public sealed class ConsumableDropItemData
{
    public ConsumableDropItemType type;
    public int amount;
}
