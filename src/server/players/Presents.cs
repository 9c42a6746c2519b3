using static ONYR.Data.WebAPI.Present.Response.GetPresentListResponseData;

namespace ONYR.Server.Players;

/// <summary>What waits in players' present boxes.</summary>
internal static class Presents
{
    public static int CountOf(Store store, long player) => store.All<UserPresentData>(player).Count;

    public static void Send(Store store, long player, Goods goods, string comment)
    {
        var id = Ids.Next(store, player, "present", store.All<UserPresentData>(player).Select(present => present.user_present_id));
        var present = new UserPresentData
        {
            user_present_id = id,
            goods_type_id = goods.TypeId,
            goods_id = goods.Id,
            amount = goods.Amount,
            present_comment = comment,
        };
        store.Save(present, player, id);
    }
}
