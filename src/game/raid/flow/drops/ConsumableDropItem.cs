namespace ONYR.UI.Utility.Battle;

/// <summary>A dropped thing that is used up on the spot.</summary>
public sealed class ConsumableDropItem(int amount, Action<ConsumableDropItem>? callBack)
{
    /// <summary>How strong it is: for a remedy, the hit points that it restores.</summary>
    public int amount { get; } = amount;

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
