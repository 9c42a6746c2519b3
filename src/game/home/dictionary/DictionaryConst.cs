namespace ONYR.UI.Scenes.Myroom.Menu.Const.Dictionay;

/// <summary>What opens an episode of a unit: having it, its level, its arousal.</summary>
public enum StoryTypeUnit { GET = 1, BUILD_UP = 2, AROUSAL = 3 }

public static partial class DictionaryConst
{
    /// <summary>The loader group of the dictionary's templates, and their names.</summary>
    public const string LOADER_NAME = "Dictionary";

    public const string LOADER_DICTIONARY_STORY_BATTLE_ITEM_NAME = "DictionaryStoryBattleItem";
    public const string LOADER_DICTIONARY_STORY_LIST_ITEM_NAME = "DictionaryStoryListItem";
    public const string LOADER_DICTIONARY_UNIT_ITEM_NAME = "DictionaryUnitItem", LOADER_DICTIONARY_UNIT_ICON_NAME = "DictionaryUnitIcon";
    public const string LOADER_DICTIONARY_ENEMY_ITEM_NAME = "DictionaryEnemyItem";
    public const string LOADER_DICTIONARY_ENEMY_ICON_NAME = "DictionaryEnemyIcon";
    public const string LOADER_DICTIONARY_WEAPON_ITEM_NAME = "DictionaryWeaponItem";
    public const string LOADER_DICTIONARY_WEAPON_ICON_NAME = "DictionaryWeaponIcon";

    public const string SORT_NAME_UNREAD = "未読", SORT_NAME_RARITY = "レアリティ", SORT_NAME_SYLLABARY_ORDER = "50音順";
    public const string SORT_NAME_NEW = "入手順", SORT_NAME_ATTRIBUTE = "属性順";
    public const string CV = "CV:";

    public const int HORIZONTAL_ICON_NUM = 5, VERTICAL_ITEM_NUM = 4;
    public const int ITEM_OBJECT_MAX_NUM_ALLY_UNIT = HORIZONTAL_ICON_NUM * VERTICAL_ITEM_NUM;
    public const int UNIT_ICON_DEPTH = 20;

    /// <summary>Measures for a list of banners that unfold in place. The present list opens a window instead, and reads none.</summary>
    public const int ITEM_OBJECT_MAX_NUM = 7, STORY_BANNER_HEIGHT = 128, CORNER_RIGHT_BOTTOM = 2;

    internal static T Create<T>(string template, SceneObject parent) where T : Component =>
        ObjectLoader.Instantiate<T>(LOADER_NAME, template, parent)!;
}
