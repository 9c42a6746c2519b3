using static ONYR.Data.WebAPI.Present.Response.GetPresentListResponseData;

namespace ONYR.Server.Players;

/// <summary>What waits in players' present boxes.</summary>
public static class Presents
{
    /// <summary>How long rewards wait that come again and again. All other presents wait for ever.</summary>
    public const int DaysOfRewards = 30;

    public static int CountOf(Store store, long player) => Waiting(store, player).Count;

    /// <summary>The newest first, without those that have run out.</summary>
    public static List<UserPresentData> Waiting(Store store, long player) =>
        [.. store.All<UserPresentData>(player).Where(present => !HasRunOut(present)).Reverse()];

    public static bool HasRunOut(UserPresentData present) =>
        DateTime.TryParse(present.receive_limit_time, out var limit) && limit < Clock.Now;

    /// <summary>The text of a row of the table of comments; none for 0.</summary>
    public static string Comment(int presentCommentId) => ServerTables.Current.PresentComments.GetValueOrDefault(presentCommentId, "");

    /// <summary>
    /// Puts goods that come again and again together with the same that still wait. They would fill the box of who can't take them,
    /// or seldom looks. All of them then wait as long as the newest.
    /// </summary>
    public static void Gather(Store store, long player, Goods goods, string comment, int days = 0)
    {
        var (most, amount) = (MostInOne(goods.Kind), (long)goods.Amount);
        foreach (var same in Waiting(store, player).Where(present => (present.goods_type_id, present.goods_id) == (goods.TypeId, goods.Id)
            && present.present_comment == comment && present.receive_limit_time.Length > 0 == days > 0 && present.amount < most))
        {
            amount += same.amount;
            store.Delete<UserPresentData>(player, same.user_present_id);
        }
        for (; amount > 0; amount -= most) Send(store, player, goods with { Amount = (int)Math.Min(amount, most) }, comment, days);
    }

    /// <summary>
    /// With <paramref name="days"/> it runs out; with <paramref name="abilities"/> a weapon gets those instead of its usual ones.
    /// </summary>
    public static void Send(Store store, long player, Goods goods, string comment, int days = 0, WeaponAbilityData[]? abilities = null)
    {
        var id = Ids.Next(store, player, "present");
        var present = new UserPresentData
        {
            user_present_id = id,
            goods_type_id = goods.TypeId,
            goods_id = goods.Id,
            amount = goods.Amount,
            present_comment = comment,
            weapon_ability_list = abilities,
            receive_limit_time = days > 0 ? DateTimeHelper.ToStringFull(Clock.Now.AddDays(days)) : "",
        };
        store.Save(present, player, id);
    }

    /// <summary>
    /// A present is taken whole or not at all. A quarter of what a player can have fits again once some has been used, and a weapon
    /// as soon as there is a place.
    /// </summary>
    public static int MostInOne(GoodsTypeKind? kind) => kind switch
    {
        GoodsTypeKind.WEAPON => 1,
        GoodsTypeKind.MONEY => Possessions.MostMoney / 4,
        GoodsTypeKind.SOUL => Possessions.MostSoul / 4,
        GoodsTypeKind.COIN => Possessions.MostCoins / 4,
        _ => Possessions.MostOfAnItem / 4,
    };
}
