namespace ONYR.Data.DataCache;

/// <summary>How one roster list is sorted, and what its filters let through.</summary>
public sealed class UserSortSettingData
{
    public bool fire, water, wind, light, dark, none;
    public bool sword, lance, bow;
    public SortKind sortKind;
    public ArrangementKind arrangementKind;
}
