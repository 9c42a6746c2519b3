using ONYR.UI.Scenes.Myroom.Menu.Const.Dictionay;

namespace ONYR.Data.DataCache;

/// <summary>What the story screen is to open with.</summary>
public sealed class StoryTransitionParameter
{
    public TabState TabState { get; set; }
    public long StoryID { get; set; }
    public int BaseUnitID { get; set; }

    /// <summary>What a story has brought that was read for the first time.</summary>
    public MasterStoryRewardData? StoryRewardData { get; set; }
}

public enum DictionaryDetailType { UNIT, WEAPON }

/// <summary>What the dictionary's detail screen is to show.</summary>
public sealed class DictionaryDetailTransitionParameter
{
    public DictionaryDetailType detailType { get; set; }
    public int detailTargetId { get; set; }
    public UnitDetailWindowOption unitWindowOption { get; set; } = UnitDetailWindowOption.CreateDictionaryPreset();
}
