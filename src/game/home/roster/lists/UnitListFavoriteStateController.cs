namespace ONYR.UI.Scenes.Myroom;

/// <summary>At present only a gallery shows it.</summary>
public sealed partial class UnitListFavoriteStateController : ListFavoriteStateController<UserUnitData>
{
    public void UpdateSelectUnit(int userUnitId) => Select(userUnitId);
}
