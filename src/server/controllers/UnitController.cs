using ONYR.Server.Players;

namespace ONYR.Server.Controllers;

/// <summary>The player's units.</summary>
public sealed class UnitController : Controller
{
    public GetUserUnitListResponseData GetUserUnitList() => new() { user_unit_list = [.. new Possessions(Store, Player.Id).Units] };

    public SetUserUnitFavoriteStateResponseData SetUserUnitFavoriteState(SetUserUnitFavoriteStateRequestData request)
    {
        foreach (var entry in request.user_unit_list)
        {
            if (new Possessions(Store, Player.Id).Unit(entry.user_unit_id) is not { } unit) continue;
            unit.favorite_flag = entry.favorite_flag;
            Store.Save(unit, Player.Id, unit.user_unit_id);
        }
        return new();
    }
}
