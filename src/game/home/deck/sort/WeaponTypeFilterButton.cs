/*
 * A filter button for one weapon type, which reports its own flag when pressed.
 */
namespace ONYR.UI.Scenes.Myroom.Sort;

/// <summary>At present only a gallery shows it.</summary>
public sealed class WeaponTypeFilterButton : FilterButton<SortWeaponTypeFlag>
{
    public WeaponTypeFilterButton() => Flag = SortWeaponTypeFlag.ALL;

    /// <summary>
    /// The names follow the sprites, so LANCE is "spear" and BOW is "arrow".
    /// </summary>
    public void UpdateWeaponTypeFilter(SortWeaponTypeFlag flag) => Show(flag, Flag switch
    {
        SortWeaponTypeFlag.SWORD => "sword",
        SortWeaponTypeFlag.LANCE => "spear",
        SortWeaponTypeFlag.BOW => "arrow",
        _ => "",
    });

    [Callable] public void OnClickTypeButton() => OnClickButton?.Invoke(Flag);
}
