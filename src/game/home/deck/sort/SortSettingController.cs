/*
 * Loads, saves and deletes the sort settings of each kind of list, and converts between their
 * stored form, one bool per attribute and weapon type, and the flags of a SortChoice. Loading and
 * saving both go through TableOf, which opens a list's file on first use and keeps it in the
 * world's state for later calls. ChoiceOf turns a setting into a choice for the windows, and Write
 * puts a choice back into a setting. Write alone stores nothing on disk; that takes
 * SaveSortSettingData.
 */
using System.IO;
using static ONYR.UI.Scenes.Myroom.Sort.SortSettingDataConst;

namespace ONYR.UI.Scenes.Myroom.Sort;

/// <summary>Remembers for each kind of list how the player last sorted and filtered it, in a file of its own.</summary>
public static class SortSettingController
{
    /// <summary>
    /// World.State is asked by type alone, so the cache has a type of its own.
    /// </summary>
    private sealed class Tables : Dictionary<SortPopupType, PlayerPrefsFile>;

    /// <summary>
    /// Indexed by SortPopupType, so the order must be that of the enum: UNIT_DEFAULT_TYPE is 0 and
    /// WEAPON_DICTIONARY_TYPE is 8.
    /// </summary>
    private static readonly string[] FileNames =
    [
        UNIT_DEFAULT_TYPE_FILE_PATH, SUB_UNIT_CHANGE_ATTACKER_TYPE_FILE_PATH, SUB_UNIT_CHANGE_SUPPORTER_TYPE_FILE_PATH,
        UNIT_DICTIONARY_TYPE_FILE_PATH, WEAPON_DEFAULT_TYPE_FILE_PATH, MAIN_WEAPON_CHANGE_TYPE_FILE_PATH,
        SUB_WEAPON_CHANGE_ATTACKER_TYPE_FILE_PATH, SUB_WEAPON_CHANGE_SUPPORTER_TYPE_FILE_PATH, WEAPON_DICTIONARY_TYPE_FILE_PATH,
    ];

    /// <summary>
    /// Gives the bare name with its leading slash, without the folder, and an empty string for
    /// INVALID or TOTAL.
    /// </summary>
    public static string GetFilePath(SortPopupType popupType) => FileNames.ElementAtOrDefault((int)popupType) ?? "";

    /// <summary>What is missing from the file, or makes no sense there, is taken from the defaults.</summary>
    public static UserSortSettingData GetSortSettingData(SortPopupType popupType, UserSortSettingData defaultData)
    {
        var (table, usual) = (TableOf(popupType), defaultData);
        // Builds a new object, so defaultData is left as it was.
        return new()
        {
            fire = Read(SETTING_ITEM_ATTRIBUTE_FIRE, usual.fire),
            water = Read(SETTING_ITEM_ATTRIBUTE_WATER, usual.water),
            wind = Read(SETTING_ITEM_ATTRIBUTE_WIND, usual.wind),
            light = Read(SETTING_ITEM_ATTRIBUTE_LIGHT, usual.light),
            dark = Read(SETTING_ITEM_ATTRIBUTE_DARK, usual.dark),
            none = Read(SETTING_ITEM_ATTRIBUTE_NONE, usual.none),
            sword = Read(SETTING_ITEM_WEAPON_TYPE_SWORD, usual.sword),
            lance = Read(SETTING_ITEM_WEAPON_TYPE_LANCE, usual.lance),
            bow = Read(SETTING_ITEM_WEAPON_TYPE_BOW, usual.bow),
            sortKind = Known((SortKind)Read(SETTING_ITEM_SORT_KIND, (int)usual.sortKind), usual.sortKind),
            arrangementKind =
                Known((ArrangementKind)Read(SETTING_ITEM_ARRANGEMENT_KIND, (int)usual.arrangementKind), usual.arrangementKind),
        };

        // Asks for an object and tests its type, so that a value stored under the key with another
        // type, such as a text where a bool belongs, also falls back to the default.
        T Read<T>(string key, T otherwise) where T : struct => table.GetData<object>(key, otherwise) is T stored ? stored : otherwise;

        // A number read from the file can be cast to an enum without having a member there; such a
        // value is replaced by the default.
        static T Known<T>(T value, T otherwise) where T : struct, Enum => Enum.IsDefined(value) ? value : otherwise;
    }

    /// <summary>
    /// The two enums are stored as int, because Read looks for an int and a boxed enum would not
    /// match it. A key added here needs its counterpart in GetSortSettingData.
    /// </summary>
    public static void SaveSortSettingData(SortPopupType popupType, UserSortSettingData sortSettingData)
    {
        var (table, data) = (TableOf(popupType), sortSettingData);
        (string Key, object Value)[] entries =
        [
            (SETTING_ITEM_ATTRIBUTE_FIRE, data.fire), (SETTING_ITEM_ATTRIBUTE_WATER, data.water), (SETTING_ITEM_ATTRIBUTE_WIND, data.wind),
            (SETTING_ITEM_ATTRIBUTE_LIGHT, data.light), (SETTING_ITEM_ATTRIBUTE_DARK, data.dark), (SETTING_ITEM_ATTRIBUTE_NONE, data.none),
            (SETTING_ITEM_WEAPON_TYPE_SWORD, data.sword), (SETTING_ITEM_WEAPON_TYPE_LANCE, data.lance),
            (SETTING_ITEM_WEAPON_TYPE_BOW, data.bow), (SETTING_ITEM_SORT_KIND, (int)data.sortKind),
            (SETTING_ITEM_ARRANGEMENT_KIND, (int)data.arrangementKind),
        ];
        // Save comes once, after all entries are set.
        foreach (var (key, value) in entries) table.SetData(key, value);
        table.Save();
    }

    public static void DeleteAllSettingData()
    {
        // The cached tables go too, or TableOf would keep handing out the old values after their
        // files are gone. Each file has its own try, so one that can't be deleted is logged and
        // the rest are still tried.
        World.State<Tables>().Clear();
        foreach (var name in FileNames)
            try { File.Delete(Folders.Current.Data + name); }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException) { Debug.LogError(error.Message); }
    }

    /// <summary>
    /// The order of the arguments gives the bits: fire and wind alone make 1 + 4 = 5, which is FIRE
    /// | WIND. The none field has no bit and is left out.
    /// </summary>
    public static SortAttributeFlag GetAttributeFlag(UserSortSettingData sortSetting) =>
        (SortAttributeFlag)Pack(sortSetting.fire, sortSetting.water, sortSetting.wind, sortSetting.light, sortSetting.dark);

    public static SortWeaponTypeFlag GetWeaponTypeFlag(UserSortSettingData sortSetting) =>
        (SortWeaponTypeFlag)Pack(sortSetting.sword, sortSetting.lance, sortSetting.bow);

    /// <summary>
    /// Spreads the flags over the bools by id, the reverse of GetAttributeFlag: WATER | DARK is 18,
    /// so ids 2 and 5 become true and the others false. The none field keeps its value.
    /// </summary>
    public static UserSortSettingData SetAttributeFilter(UserSortSettingData sortSetting, SortAttributeFlag flag)
    {
        (sortSetting.fire, sortSetting.water, sortSetting.wind, sortSetting.light, sortSetting.dark) =
            (Has(1), Has(2), Has(3), Has(4), Has(5));
        return sortSetting;

        bool Has(int id) => SortChoice.Has((int)flag, id);
    }

    public static UserSortSettingData SetWeaponTypeFilter(UserSortSettingData sortSetting, SortWeaponTypeFlag flag)
    {
        (sortSetting.sword, sortSetting.lance, sortSetting.bow) = (Has(1), Has(2), Has(3));
        return sortSetting;

        bool Has(int id) => SortChoice.Has((int)flag, id);
    }

    public static SortChoice ChoiceOf(UserSortSettingData setting) =>
        new(GetWeaponTypeFlag(setting), GetAttributeFlag(setting), setting.sortKind, setting.arrangementKind);

    /// <summary>
    /// Returns nothing, so callers such as Unfiltered count on the passed object itself being
    /// changed.
    /// </summary>
    public static void Write(UserSortSettingData setting, SortChoice choice)
    {
        (setting.sortKind, setting.arrangementKind) = (choice.Kind, choice.Arrangement);
        SetAttributeFilter(SetWeaponTypeFilter(setting, choice.Types), choice.Attributes);
    }

    /// <summary>A setting that lets everything through.</summary>
    public static UserSortSettingData Unfiltered(SortKind kind, ArrangementKind arrangement)
    {
        // Files have a place for "no attribute", but no filter asks for it.
        var setting = new UserSortSettingData { none = true };
        Write(setting, new(SortWeaponTypeFlag.ALL, SortAttributeFlag.ALL, kind, arrangement));
        return setting;
    }

    /// <summary>
    /// The first bool is bit 0. Each place has a bit of its own, so the sum equals an OR of them.
    /// </summary>
    private static int Pack(params bool[] bits) => bits.Select((isSet, place) => isSet ? 1 << place : 0).Sum();

    /// <summary>
    /// Unlike GetFilePath, this throws for INVALID or TOTAL when it has to open the file, as they
    /// lie outside FileNames.
    /// </summary>
    private static PlayerPrefsFile TableOf(SortPopupType popupType)
    {
        var tables = World.State<Tables>();
        return tables.GetValueOrDefault(popupType) ?? (tables[popupType] = new(FileNames[(int)popupType], Folders.Current.Data));
    }
}
