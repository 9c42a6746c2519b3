namespace ONYR.UI.Scenes.Myroom.Sort;

public class WeaponSortWindowController : SortWindowController
{
    public void OnClickWeaponSortKindButton(SortKind kind) => Choose(kind);
    public void OnClickWeaponArrangementKindButton(ArrangementKind kind) => Choose(kind);

    /// <summary>The order by reading has one direction only, but leaves the choice free for the next order.</summary>
    protected override bool IgnoresArrangement(SortKind kind) => kind is SortKind.FAVORITE;
    protected override void Bind() => Bind(OnClickWeaponSortKindButton, OnClickWeaponArrangementKindButton, OnClickWeaponTypeToggle);
}
