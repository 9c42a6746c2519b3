namespace ONYR.UI.Utility.Battle;

/// <summary>One reward that an enemy or a box has dropped.</summary>
public sealed class DropItem(
    DropItemProbabilityData dropItemProbabilityData, MasterDropItemData masterDropItemData, bool isRareDrop, Action<DropItem>? callBack)
{
    public MasterDropItemData masterDropItemData { get; } = masterDropItemData;

    /// <summary>Nobody reads it at present.</summary>
    public DropItemProbabilityData dropItemProbabilityData { get; } = dropItemProbabilityData;
    public bool IsRareDrop => isRareDrop;

    /// <summary>Once it is acquired it stays so, and the callback runs no more.</summary>
    public bool IsAcquired
    {
        get;
        set
        {
            if (field) return;
            field = value;
            callBack?.Invoke(this);
        }
    }
}
