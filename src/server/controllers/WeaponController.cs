using ONYR.Server.Players;

namespace ONYR.Server.Controllers;

/// <summary>The player's weapons.</summary>
public sealed class WeaponController : Controller
{
    public GetUserWeaponListResponseData GetUserWeaponList() => new() { user_weapon_list = [.. new Possessions(Store, Player.Id).Weapons] };

    public SetUserWeaponFavoriteStateResponseData SetUserWeaponFavoriteState(SetUserWeaponFavoriteStateRequestData request)
    {
        foreach (var entry in request.user_weapon_list)
        {
            if (new Possessions(Store, Player.Id).Weapon(entry.user_weapon_id) is not { } weapon) continue;
            weapon.favorite_flag = entry.favorite_flag;
            Store.Save(weapon, Player.Id, weapon.user_weapon_id);
        }
        return new();
    }
}
