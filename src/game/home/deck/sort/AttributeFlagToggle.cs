/*
 * Ticks a box when its attribute is in the filter; the base decides the case of all attributes.
 */
namespace ONYR.UI.Scenes.Myroom.Sort;

public sealed class AttributeFlagToggle : FlagToggle<SortAttributeFlag>
{
    public void UpdateAttributeFilter(SortAttributeFlag flag) => Show(flag, SortAttributeFlag.ALL);
}
