/*
 * Shows whether its attribute is in the filter and reports clicks, leaving the filter itself to
 * its owner.
 */
namespace ONYR.UI.Scenes.Myroom.Sort;

/// <summary>At present only a gallery shows it.</summary>
public sealed class AttributeFilterButton : FilterButton<SortAttributeFlag>
{
    public AttributeFilterButton() => Flag = SortAttributeFlag.ALL;

    /// <summary>
    /// The sprite names differ from the enum in places: LIGHT uses "holy", so a filter with LIGHT
    /// gives "btn_on_holy".
    /// </summary>
    public void UpdateAttributeFilter(SortAttributeFlag flag) => Show(flag, Flag switch
    {
        SortAttributeFlag.FIRE => "fire",
        SortAttributeFlag.WATER => "water",
        SortAttributeFlag.WIND => "wind",
        SortAttributeFlag.LIGHT => "holy",
        SortAttributeFlag.DARK => "dark",
        _ => "",
    });

    [Callable] public void OnClickAttributeButton() => OnClickButton?.Invoke(Flag);
}
