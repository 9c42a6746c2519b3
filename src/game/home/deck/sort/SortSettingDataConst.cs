/*
 * Names the files that SortSettingController opens, one for each kind of list, and the keys it
 * reads and writes in every one of them. The constants may be renamed freely, but a changed string
 * would leave a player's saved setting unfound, and the defaults would take its place.
 */
namespace ONYR.UI.Scenes.Myroom.Sort;

/// <summary>The files and keys of the stored sort settings. Their spelling is what players already have on their disks.</summary>
public static class SortSettingDataConst
{
    /// <summary>
    /// Each name starts with a slash because it is appended directly to the data folder's path.
    /// </summary>
    public const string UNIT_DEFAULT_TYPE_FILE_PATH = "/UnitDefaultTypeSortSetting.txt";
    public const string SUB_UNIT_CHANGE_ATTACKER_TYPE_FILE_PATH = "/SubUnitChangeAttackerTypeSortSetting.txt";
    public const string SUB_UNIT_CHANGE_SUPPORTER_TYPE_FILE_PATH = "/SubUnitChangeSuppoterTypeSortSetting.txt";
    public const string UNIT_DICTIONARY_TYPE_FILE_PATH = "/UnitDictionaryTypeSortSrtting.txt";
    public const string WEAPON_DEFAULT_TYPE_FILE_PATH = "/WeaponDefaultTypeSortSetting.txt";
    public const string MAIN_WEAPON_CHANGE_TYPE_FILE_PATH = "/MainWeaponChangeTypeSortSetting.txt";
    public const string SUB_WEAPON_CHANGE_ATTACKER_TYPE_FILE_PATH = "/SubWeaponChangeAttackerTypeSortSetting.txt";
    public const string SUB_WEAPON_CHANGE_SUPPORTER_TYPE_FILE_PATH = "/SubWeaponChangeSuppoterTypeSortSetting.txt";
    public const string WEAPON_DICTIONARY_TYPE_FILE_PATH = "/WeaponDictionaryTypeSortSetting.txt";

    /// <summary>
    /// The attribute and weapon type keys each hold a bool.
    /// </summary>
    public const string SETTING_ITEM_ATTRIBUTE_FIRE = "Fire";
    public const string SETTING_ITEM_ATTRIBUTE_WATER = "Water";
    public const string SETTING_ITEM_ATTRIBUTE_WIND = "Wind";
    public const string SETTING_ITEM_ATTRIBUTE_LIGHT = "Light";
    public const string SETTING_ITEM_ATTRIBUTE_DARK = "Dark";
    public const string SETTING_ITEM_ATTRIBUTE_NONE = "None";
    public const string SETTING_ITEM_WEAPON_TYPE_SWORD = "Sword";
    public const string SETTING_ITEM_WEAPON_TYPE_LANCE = "Lance";
    public const string SETTING_ITEM_WEAPON_TYPE_BOW = "Bow";
    /// <summary>
    /// These two hold the number of an enum member, so renumbering SortKind or ArrangementKind
    /// changes what stored files mean.
    /// </summary>
    public const string SETTING_ITEM_SORT_KIND = "SortKind", SETTING_ITEM_ARRANGEMENT_KIND = "ArrangementKind";
}
