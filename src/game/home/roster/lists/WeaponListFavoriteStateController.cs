/*
 * Lets a list lock weapons, each chosen by its user id.
 */
namespace ONYR.UI.Scenes.Myroom;

public sealed partial class WeaponListFavoriteStateController : ListFavoriteStateController<UserWeaponData>
{
    public void UpdateSelectWeapon(int userWeaponId) => Select(userWeaponId);
}
