/*
 * Pages units with the inherited code and gives the list its red unit cursor.
 */
namespace ONYR.UI.Scenes.Myroom;

public sealed partial class UnitListPagerController : ListPagerController<UserUnitData, UnitIconExtension>
{
    protected override MyroomIconSelectCursor? CreateCursor() => ObjectFactory.Myroom.CreateUnitIconRedCursor(SceneObject);
}
