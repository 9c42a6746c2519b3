namespace ONYR.UI.Scenes.BigBattleResult.Common;

/// <summary>How far a production has come that opens one window for each entry.</summary>
public sealed class ItemGetProductData(int itemDataNum)
{
    public int itemDataNum { get; } = itemDataNum;

    /// <summary>The entry that is next, from 0.</summary>
    public int playDataIndex { get; set; }
    public bool IsDone => playDataIndex >= itemDataNum;
}
