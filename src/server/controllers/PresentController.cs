/*
 * Shows the present box in pages, hands presents over and keeps a short history of them.
 * GetPresentList first tidies the box, so reading it also writes to the store. Both ways of
 * receiving go through Take, which gives a present whole or not at all, then removes it and notes
 * it in the history. Its null means that the present didn't fit, and becomes amount_over_flag in
 * the answers.
 */
using static ONYR.Data.WebAPI.Present.Response.GetPresentListResponseData;
using HistoryEntry = ONYR.Data.WebAPI.Present.Response.GetPresentListHistoryResponseData.UserPresentHistoryData;

namespace ONYR.Server.Controllers;

/// <summary>The present box. What the player can't hold stays in it.</summary>
public sealed class PresentController : Controller
{
    private const int PageSize = PresentConst.ITEM_OBJECT_MAX_NUM, LongestHistory = 100;

    /// <summary>The presents that were taken last, the newest first.</summary>
    [Stored("PresentHistory")]
    private sealed record History(HistoryEntry[] Entries);

    /// <summary>
    /// A player without a stored history has an empty one.
    /// </summary>
    private HistoryEntry[] Taken => Store.Find<History>(Player.Id)?.Entries ?? [];

    public GetPresentListResponseData GetPresentList(GetPresentListRequestData request)
    {
        // Expired presents go first, so that the splitting below doesn't give them a new time
        // limit.
        foreach (var old in Store.All<UserPresentData>(Player.Id).Where(Presents.HasRunOut))
            Store.Delete<UserPresentData>(Player.Id, old.user_present_id);
        // Earlier versions have put more into one present than may ever fit.
        foreach (var several in Presents.Waiting(Store, Player.Id)
            .Where(present => present.amount > Presents.MostInOne(GoodsOf(present).Kind)))
        {
            Store.Delete<UserPresentData>(Player.Id, several.user_present_id);
            // A limited present starts again with DaysOfRewards, whatever was left of its time; 0
            // is passed for one without a limit.
            Presents.Gather(Store, Player.Id, GoodsOf(several), several.present_comment, IsLimited(several) ? Presents.DaysOfRewards : 0);
        }
        // The box is read again because the steps above may have changed it. Both counts cover the
        // whole box, whatever page or filter was asked for.
        var waiting = Presents.Waiting(Store, Player.Id);
        return new()
        {
            total_present_count = waiting.Count,
            limited_present_number = waiting.Count(IsLimited),
            present_list = [.. Page(waiting, request.page_number, request.receive_limit_filter_flag).Select(AsItArrives)],
        };
    }

    /// <summary>A present that has run out while its page was open brings nothing.</summary>
    public ReceivePresentResponseData ReceivePresent(ReceivePresentRequestData request)
    {
        var present = Store.Find<UserPresentData>(Player.Id, request.user_present_id)
            ?? throw new Refusal(Refusal.Unknown, "There is no such present.");
        // An empty list means that it has run out, null that it didn't fit; only null sets
        // amount_over_flag.
        var received = Presents.HasRunOut(present) ? [] : Take(present);
        return new() { amount_over_flag = received is null, receive_present_list = received ?? [] };
    }

    public ReceivePresentLumpsumResponseData ReceivePresentLumpsum(ReceivePresentLumpsumRequestData request)
    {
        // The page is fixed before the first present is taken, so removing presents doesn't shift
        // it. One that doesn't fit doesn't stop the rest: if the second of three fails, two are
        // received and the flag is set.
        var received =
            Array.ConvertAll(Page(Presents.Waiting(Store, Player.Id), request.page_number, request.receive_limit_filter_flag), Take);
        return new()
        {
            amount_over_flag = received.Contains(null),
            receive_present_number = received.Count(goods => goods is not null),
            receive_present_list = [.. received.SelectMany(goods => goods ?? [])],
        };
    }

    public GetPresentListHistoryResponseData GetPresentListHistory(GetPresentListHistoryRequestData request) =>
        new() { total_history_count = Taken.Length, receive_present_list = Page(Taken, request.page_number) };

    /// <summary>
    /// An empty text means no limit. Page sorts by this same text, so its format must sort in the
    /// order of time.
    /// </summary>
    private static bool IsLimited(UserPresentData present) => present.receive_limit_time.Length > 0;

    private static Goods GoodsOf(UserPresentData present) => new(present.goods_type_id, present.goods_id, present.amount);

    /// <summary>Of those that run out, the next to do so come first.</summary>
    private static UserPresentData[] Page(List<UserPresentData> presents, int number, bool onlyLimited) =>
        Page<UserPresentData>(onlyLimited ? presents.Where(IsLimited).OrderBy(present => present.receive_limit_time) : presents, number);

    /// <summary>
    /// With 25 entries and pages of 10, page 3 would have 5 entries and page 4 none; page 0 is
    /// refused.
    /// </summary>
    private static T[] Page<T>(IEnumerable<T> entries, int number) =>
        number >= 1
            ? entries.Chunk(PageSize).ElementAtOrDefault(number - 1) ?? [] : throw new Refusal(Refusal.BadRequest, "Pages count from 1.");

    /// <summary>
    /// Completes the present for the answer without saving it. Abilities that are already set stay.
    /// </summary>
    private static UserPresentData AsItArrives(UserPresentData present)
    {
        var kind = GoodsOf(present).Kind;
        if (kind is GoodsTypeKind.UNIT or GoodsTypeKind.WEAPON) present.level = present.limit_break_level = 1;
        if (kind is GoodsTypeKind.WEAPON)
            present.weapon_ability_list ??= Array.ConvertAll(Possessions.AbilitiesOf(present.goods_id), WeaponAbilityData.Of);
        return present;
    }

    /// <summary>What has arrived; none when the present doesn't fit.</summary>
    private UserPresentReceiveData[]? Take(UserPresentData present)
    {
        var goods = GoodsOf(present);
        // A part that fits isn't enough: with room for 3 of 5, all 5 stay in the box. This must
        // come before Give, which changes what the player owns.
        if (Owned.Fitting(goods) != goods) return null;
        var given = Owned.Give(goods);
        // The present's own abilities replace those the new weapons came with. This relies on Give
        // adding the weapons at the end of Owned.Weapons.
        if (present.weapon_ability_list is { } abilities)
            foreach (var weapon in Owned.Weapons.TakeLast(present.amount))
            {
                // Converted anew for each weapon, so that no two share an array.
                weapon.ability_list = Array.ConvertAll(abilities, ability => ability.ToOwned());
                Owned.Save(weapon);
            }
        Store.Delete<UserPresentData>(Player.Id, present.user_present_id);
        var entry = new HistoryEntry
        {
            goods_type_id = present.goods_type_id,
            goods_id = present.goods_id,
            amount = present.amount,
            present_comment = present.present_comment,
            receive_time = DateTimeHelper.NowToStringFull(),
        };
        // The new entry and at most 99 older ones make up the 100; the oldest drops out.
        Store.Save(new History([entry, .. Taken.Take(LongestHistory - 1)]), Player.Id);
        return [.. given.Arrived.Select(goods => Describe(goods, given.IsNew))];
    }

    /// <summary>
    /// For money, soul and coins the amount is the new balance, not what was received: 200 money on
    /// top of 1000 gives 1200. It must therefore run after Give.
    /// </summary>
    private UserPresentReceiveData Describe(Goods goods, bool isNew)
    {
        var level = goods.Kind is GoodsTypeKind.UNIT or GoodsTypeKind.WEAPON ? 1 : 0;
        return new()
        {
            goods_type_id = goods.TypeId,
            goods_id = goods.Id,
            amount = goods.Kind switch
            {
                GoodsTypeKind.MONEY => Status.money,
                GoodsTypeKind.SOUL => Status.soul,
                GoodsTypeKind.COIN => Status.coin_data!.free,
                _ => goods.Amount,
            },
            level = level,
            limit_break_level = level,
            new_flag = isNew,
        };
    }
}
