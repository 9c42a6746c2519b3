/*
 * Shows whether its weapon type is in the current filter.
 */
namespace ONYR.UI.Scenes.Myroom.Sort;

public sealed class WeaponTypeFlagToggle : FlagToggle<SortWeaponTypeFlag>
{
    public void UpdateWeaponTypeFilter(SortWeaponTypeFlag flag) => Show(flag, SortWeaponTypeFlag.ALL);
}
