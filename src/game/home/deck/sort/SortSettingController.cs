using System.IO;

namespace ONYR.UI.Scenes.Myroom.Sort;

/// <summary>Remembers for each kind of list how the player last sorted and filtered it, in a file of its own.</summary>
public static class SortSettingController
{
    private sealed class Tables : Dictionary<SortPopupType, PlayerPrefsFile>;

    private const string KindKey = "SortKind", ArrangementKey = "ArrangementKind";

    // The spelling of these names is what players already have on their disks.
    private static readonly string[] FileNames =
    [
        "/UnitDefaultTypeSortSetting.txt", "/SubUnitChangeAttackerTypeSortSetting.txt", "/SubUnitChangeSuppoterTypeSortSetting.txt",
        "/UnitDictionaryTypeSortSrtting.txt", "/WeaponDefaultTypeSortSetting.txt", "/MainWeaponChangeTypeSortSetting.txt",
        "/SubWeaponChangeAttackerTypeSortSetting.txt", "/SubWeaponChangeSuppoterTypeSortSetting.txt",
            "/WeaponDictionaryTypeSortSetting.txt",
    ];

    public static string GetFilePath(SortPopupType popupType) => FileNames.ElementAtOrDefault((int)popupType) ?? "";

    /// <summary>What is missing from the file, or makes no sense there, is taken from the defaults.</summary>
    public static UserSortSettingData GetSortSettingData(SortPopupType popupType, UserSortSettingData defaultData)
    {
        var (table, usual) = (TableOf(popupType), defaultData);
        return new()
        {
            fire = Read("Fire", usual.fire),
            water = Read("Water", usual.water),
            wind = Read("Wind", usual.wind),
            light = Read("Light", usual.light),
            dark = Read("Dark", usual.dark),
            none = Read("None", usual.none),
            sword = Read("Sword", usual.sword),
            lance = Read("Lance", usual.lance),
            bow = Read("Bow", usual.bow),
            sortKind = Known((SortKind)Read(KindKey, (int)usual.sortKind), usual.sortKind),
            arrangementKind = Known((ArrangementKind)Read(ArrangementKey, (int)usual.arrangementKind), usual.arrangementKind),
        };

        T Read<T>(string key, T otherwise) where T : struct => table.GetData<object>(key, otherwise) is T stored ? stored : otherwise;

        static T Known<T>(T value, T otherwise) where T : struct, Enum => Enum.IsDefined(value) ? value : otherwise;
    }

    public static void SaveSortSettingData(SortPopupType popupType, UserSortSettingData sortSettingData)
    {
        var (table, data) = (TableOf(popupType), sortSettingData);
        (string Key, object Value)[] entries =
        [
            ("Fire", data.fire), ("Water", data.water), ("Wind", data.wind), ("Light", data.light), ("Dark", data.dark),
                ("None", data.none),
            ("Sword", data.sword), ("Lance", data.lance), ("Bow", data.bow), (KindKey, (int)data.sortKind),
                (ArrangementKey, (int)data.arrangementKind),
        ];
        foreach (var (key, value) in entries) table.SetData(key, value);
        table.Save();
    }

    public static void DeleteAllSettingData()
    {
        World.State<Tables>().Clear();
        foreach (var name in FileNames)
            try { File.Delete(Folders.Current.Data + name); }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException) { Debug.LogError(error.Message); }
    }

    public static SortAttributeFlag GetAttributeFlag(UserSortSettingData sortSetting) =>
        (SortAttributeFlag)Pack(sortSetting.fire, sortSetting.water, sortSetting.wind, sortSetting.light, sortSetting.dark);

    public static SortWeaponTypeFlag GetWeaponTypeFlag(UserSortSettingData sortSetting) =>
        (SortWeaponTypeFlag)Pack(sortSetting.sword, sortSetting.lance, sortSetting.bow);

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

    private static int Pack(params bool[] bits) => bits.Select((isSet, place) => isSet ? 1 << place : 0).Sum();

    private static PlayerPrefsFile TableOf(SortPopupType popupType)
    {
        var tables = World.State<Tables>();
        return tables.GetValueOrDefault(popupType) ?? (tables[popupType] = new(FileNames[(int)popupType], Folders.Current.Data));
    }
}
