/*
 * Supplies the unit handlers that the base binds to its buttons; each leads back into the base,
 * which changes the choice and redraws.
 */
namespace ONYR.UI.Scenes.Myroom.Sort;

public class UnitSortWindowController : SortWindowController
{
    public void OnClickUnitSortKindButton(SortKind kind) => Choose(kind);
    public void OnClickUnitArrangementKindButton(ArrangementKind kind) => Choose(kind);
    public void OnClickUnitTypeToggle(SortWeaponTypeFlag flag) => OnClickWeaponTypeToggle(flag);

    /// <summary>
    /// Both kinds disable the arrangement buttons.
    /// </summary>
    protected override bool IgnoresArrangement(SortKind kind) => kind is SortKind.FAVORITE or SortKind.SYLLABARY_ORDER;
    protected override void Bind() => Bind(OnClickUnitSortKindButton, OnClickUnitArrangementKindButton, OnClickUnitTypeToggle);
}
