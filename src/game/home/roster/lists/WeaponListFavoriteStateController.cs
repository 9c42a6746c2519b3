namespace ONYR.UI.Scenes.Myroom;

public sealed class WeaponListFavoriteStateController : ListFavoriteStateController<UserWeaponData>
{
    public void UpdateSelectWeapon(int userWeaponId) => Select(userWeaponId);
    public void UpdateSelectWeapon(UserWeaponData userWeapon) => Select(userWeapon);
}
