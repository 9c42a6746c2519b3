/*
 * Tallies the money, soul and products that drops hand over: the drop manager's callbacks add each
 * acquired item here, and an item's rare flag decides which product list it joins.
 */
namespace ONYR.UI.Utility.Battle;

/// <summary>What the player has picked up in this battle.</summary>
public static partial class Acquisitions
{
    [PerWorld] public static partial int Money { get; private set; }
    [PerWorld] public static partial int Soul { get; private set; }
    [PerWorld] public static partial List<DropItem> NormalProductList { get; private set; }
    [PerWorld] public static partial List<DropItem> RareProductList { get; private set; }

    public static int NormalProductCount => NormalProductList.Count;
    public static int RareProductCount => RareProductList.Count;

    public static void AddMoney(int addedMoney) => Money += addedMoney;
    public static void AddSoul(int addedSoul) => Soul += addedSoul;
    public static void AddNormalProduct(DropItem addedProduct) => NormalProductList.Add(addedProduct);
    public static void AddRareProduct(DropItem addedProduct) => RareProductList.Add(addedProduct);

    /// <summary>
    /// Puts new lists in place rather than emptying the old ones, so a reference taken earlier
    /// keeps its items.
    /// </summary>
    public static void Reset() => (Money, Soul, NormalProductList, RareProductList) = (0, 0, [], []);
}
