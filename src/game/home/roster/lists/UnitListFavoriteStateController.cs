namespace ONYR.UI.Scenes.Myroom;

public sealed class UnitListFavoriteStateController : ListFavoriteStateController<UserUnitData>
{
    public void UpdateSelectUnit(int userUnitId) => Select(userUnitId);
    public void UpdateSelectUnit(UserUnitData userUnit) => Select(userUnit);
}
