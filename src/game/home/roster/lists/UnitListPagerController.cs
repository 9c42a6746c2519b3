namespace ONYR.UI.Scenes.Myroom;

public sealed class UnitListPagerController : ListPagerController<UserUnitData, UnitIconExtension>
{
    public Action<UnitIconExtension>? OnClickUnitIcon { get => OnClickIcon; set => OnClickIcon = value; }
    public UnitSortProcess? UnitSort { get => SortProcess as UnitSortProcess; set => SortProcess = value; }

    protected override MyroomIconSelectCursor? CreateCursor() => ObjectFactory.Myroom.CreateUnitIconRedCursor(SceneObject);
}
