/*
 * Finds the scroll for a weapon type and a rarity in an authored list, which is searched in full
 * on each call.
 */
namespace ONYR.Data.Code;

/// <summary>Which scroll an awakening shows being used up.</summary>
public sealed partial class ArousalScrollDataSetting : Asset
{
    [Authored] public ArousalScrollData[] arousalScrollDatas { get; set; } = [];

    /// <summary>
    /// The first entry that matches both wins, so a later duplicate is never returned; null when
    /// none matches.
    /// </summary>
    public ArousalScrollData? GetArousalScrollData(int weaponType, int rarityId) =>
        Array.Find(arousalScrollDatas, scroll => scroll.weaponType == weaponType && scroll.beforeRarityId == rarityId);
}

public sealed class ArousalScrollData
{
    [Authored] public int weaponType { get; set; }
    [Authored] public int beforeRarityId { get; set; }

    /// <summary>The material item.</summary>
    [Authored] public int itemId { get; set; }
}
