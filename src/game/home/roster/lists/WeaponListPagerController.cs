namespace ONYR.UI.Scenes.Myroom;

public sealed class WeaponListPagerController : ListPagerController<UserWeaponData, WeaponIconExtension>
{
    [Authored] private bool IsShowForgingLevel { get; set; }

    public int WeaponDataAmount => Count;

    public Action<WeaponIconExtension>? OnClickWeaponIcon { get => OnClickIcon; set => OnClickIcon = value; }
    public WeaponSortProcess? WeaponSort { get => SortProcess as WeaponSortProcess; set => SortProcess = value; }

    protected override MyroomIconSelectCursor? CreateCursor() => ObjectFactory.Myroom.CreateWeaponIconRedCursor(SceneObject);

    protected override WeaponIconExtension CreateIcon()
    {
        var icon = base.CreateIcon();
        icon.IsShowForgingLevel = IsShowForgingLevel;
        return icon;
    }
}
