namespace ONYR.Battle.Stage;

/// <summary>What an enemy or a box of a stage may drop.</summary>
public sealed class DropItemProbabilityData : ILevelDataBase
{
    /// <summary>Names a drop table of the stage.</summary>
    public int dropItemProbabilityId;

    /// <summary>The object that drops, as the server's drops name it.</summary>
    public int dropItemObjectId;
    public int probability;
}

/// <summary>Something in a box that is used up where it is found.</summary>
public sealed class ConsumableDropItemData
{
    public ConsumableDropItemType type;
    public int amount;
}
