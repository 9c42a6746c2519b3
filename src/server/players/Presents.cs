using static ONYR.Data.WebAPI.Present.Response.GetPresentListResponseData;

namespace ONYR.Server.Players;

/// <summary>What waits in players' present boxes.</summary>
internal static class Presents
{
    public static int CountOf(Store store, long player) => store.All<UserPresentData>(player).Count;

    public static void Send(Store store, long player, int goodsTypeId, int goodsId, int amount, string comment)
    {
        var id = store.All<UserPresentData>(player).Select(present => present.user_present_id).DefaultIfEmpty(0).Max() + 1;
        store.Save(new UserPresentData { user_present_id = id, goods_type_id = goodsTypeId, goods_id = goodsId, amount = amount, present_comment = comment }, player, id);
    }
}
