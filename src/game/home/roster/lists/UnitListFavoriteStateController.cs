namespace ONYR.UI.Scenes.Myroom;

public sealed partial class UnitListFavoriteStateController : ListFavoriteStateController<UserUnitData>
{
    public void UpdateSelectUnit(int userUnitId) => Select(userUnitId);
}
