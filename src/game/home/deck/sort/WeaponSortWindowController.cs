namespace ONYR.UI.Scenes.Myroom.Sort;

public class WeaponSortWindowController : SortWindowController
{
    public void OnClickWeaponSortKindButton(SortKind kind) => Choose(kind);
    public void OnClickWeaponArrangementKindButton(ArrangementKind kind) => Choose(kind);

    protected override bool IgnoresArrangement(SortKind kind) => kind is SortKind.FAVORITE;
    protected override void Bind() => Bind(OnClickWeaponSortKindButton, OnClickWeaponArrangementKindButton, OnClickWeaponTypeToggle);
}
