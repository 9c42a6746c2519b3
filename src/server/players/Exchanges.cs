/*
 * Lists the open exchange shops and their articles for one player, and carries out purchases.
 * Listing and buying both start from the shops and articles whose time is now, and set them
 * against the player's stored Taken records, from which stock and first-time discount are worked
 * out. Exchange checks the request, takes the price, saves the new count, sends the goods and
 * reports the deed to the challenges. The price has to be worked out before the count is saved,
 * since an article's first record ends its discount.
 */
using static ONYR.Data.WebAPI.Present.Response.GetPresentListResponseData;

namespace ONYR.Server.Players;

/// <summary>The exchange shops as one player finds them: what is in stock, and what is still cheaper for the first time.</summary>
public sealed class Exchanges(Store store, long player)
{
    /// <summary>How often an article was taken: in that month, if its stock comes back each month.</summary>
    [Stored("ExchangeCount")]
    private sealed record Taken(DateTime Month, int Count);

    private readonly Possessions owned = new(store, player);

    /// <summary>Somewhere a praised article can be had now.</summary>
    public bool HasOffer => OpenShops.Any(shop => ArticlesOf(shop).Any(IsOffered));

    /// <summary>
    /// No table of exchanges means no shops. Shops without an event have event_id 0, so the
    /// descending order puts them last.
    /// </summary>
    private static IEnumerable<MasterExchangeData> OpenShops => (MasterData.Exchange?.Values ?? Enumerable.Empty<MasterExchangeData>())
        .Where(shop => new Period(shop.start_time, shop.end_time).IsNow).OrderByDescending(shop => shop.event_id);

    /// <summary>
    /// The first day of the current month: on the 17th, 1 - 17 takes 16 days off.
    /// </summary>
    private static DateTime ThisMonth => ServiceState.Today.AddDays(1 - ServiceState.Today.Day);

    /// <summary>Those of events come first.</summary>
    public UserExchangeData[] Shops() => [.. OpenShops.Select(shop => new UserExchangeData
    {
        exchange_id = shop.exchange_id,
        // Marks what only runs with an event.
        open_flag = shop.event_id != 0,
        push_flag = ArticlesOf(shop).Any(IsOffered),
        limited_item_flag = ArticlesOf(shop).Any(article => article.limit_flag && Stock(article) > 0),
    })];

    /// <summary>What is sold out comes last.</summary>
    public GetExchangeGoodsListResponseData Articles(int exchangeId) => new()
    {
        exchange_goods_list =
            [.. ArticlesOf(Shop(exchangeId)).OrderBy(article => article.limit_flag && Stock(article) == 0).Select(Describe)],
        random_weapon_ability_list = AbilitiesIn(exchangeId).ToList() is { Count: > 0 } abilities
            ? [.. abilities.Select(row => new UserExchangeRandomWeaponAbilityListData
            {
                weapon_type_id = row.weapon_type_id, main_flag = row.main_flag, ability_id = row.ability_id,
            })]
            : null,
    };

    /// <summary>Takes the price, and sends the goods to the present box.</summary>
    public ExecuteExchangeGoodsResponseData Exchange(int articleId, int count)
    {
        // The request brings only an id, so the article must exist, its shop must be open and its
        // own time must be running. Shop itself refuses a closed shop.
        if (!MasterData.ExchangeGoodsSetting.TryGetValue(articleId, out var article)
            || !ArticlesOf(Shop(article.exchange_id)).Contains(article)
            || MasterData.GetExchangeGoodsDataFromSettingId(articleId) is not { } gives)
            throw new Refusal(Refusal.Unknown, "The article is not on offer.");
        // Stock is 0 for an article without a limit, so it may only be compared when limit_flag is
        // set; otherwise such articles could never be bought.
        if (count is < ExchangeConst.MIN_EXCHANGE_NUM or > ExchangeConst.MAX_EXCHANGE_NUM || (article.limit_flag && count > Stock(article)))
            throw new Refusal(Refusal.BadRequest, "The shop hasn't so many.");
        owned.Take(Price(article, count));
        // CountOf is already 0 when a monthly stock has come back, so the sum starts afresh and
        // overwrites the old month's record.
        store.Save(new Taken(ThisMonth, CountOf(article) + count), player, articleId);
        var (goods, comment) =
            (new Goods(gives.goods_type_id, gives.goods_id, gives.amount * count), Presents.Comment(article.present_comment_id));
        // Weapons go out one to a present, because each draws its own abilities: three weapons
        // make three presents with three draws. Other goods travel as one amount.
        if (goods.Kind != GoodsTypeKind.WEAPON) Presents.Send(store, player, goods, comment);
        else
            for (var i = 0; i < goods.Amount; i++)
                Presents.Send(store, player, goods with { Amount = 1 }, comment, abilities: DrawAbilities(article.exchange_id, goods.Id));
        // Counts articles, not requests: buying 3 at once passes 3.
        new Challenges(store, player).Count(Deed.Exchange, amount: count);
        // Both values are read after the save, so the stock is what remains and the discount is
        // already gone.
        return new() { enable_exchange_amount = Stock(article), first_discount_flag = IsDiscounted(article) };
    }

    private static MasterExchangeData Shop(int id) =>
        OpenShops.FirstOrDefault(shop => shop.exchange_id == id) ?? throw new Refusal(Refusal.Unknown, "The shop is not open.");

    /// <summary>
    /// Looks at the article's own time only; whether the shop is open is for the caller to settle,
    /// through OpenShops or Shop.
    /// </summary>
    private static IEnumerable<MasterExchangeGoodsSettingData> ArticlesOf(MasterExchangeData shop) => MasterData.ExchangeGoodsSetting.Values
        .Where(article => article.exchange_id == shop.exchange_id && new Period(article.start_time, article.end_time).IsNow);

    /// <summary>
    /// When a shop has no rows here, Articles sends null instead of an empty list, and
    /// DrawAbilities leaves the usual abilities as they are.
    /// </summary>
    private static IEnumerable<MasterExchangeWeaponAbilityData> AbilitiesIn(int exchangeId) =>
        ServerTables.Current.ExchangeAbilities.Where(row => row.exchange_id == exchangeId);

    /// <summary>
    /// Each of the weapon's usual abilities gives way to one of the shop's, as long as there is one that it hasn't got yet.
    /// </summary>
    private static WeaponAbilityData[] DrawAbilities(int exchangeId, int weaponId)
    {
        // A list of its own for each draw, so the removals below don't touch the server's table.
        var lots = AbilitiesIn(exchangeId).Where(row => row.weapon_type_id == MasterData.Weapon[weaponId].weapon_type_id).ToList();
        var abilities = Array.ConvertAll(Possessions.AbilitiesOf(weaponId), WeaponAbilityData.Of);
        foreach (var ability in abilities)
        {
            // Main abilities are only replaced by main ones, and others by others. With none left
            // to fit, the weapon keeps its usual ability.
            if (lots.FindAll(row => row.main_flag == ability.main_flag) is not { Count: > 0 } fitting) continue;
            ability.ability_id = fitting[RandomRange.Int(0, fitting.Count)].ability_id;
            // With lots 7 and 9 for two slots of the same sort, a first draw of 7 leaves only 9
            // for the second.
            lots.RemoveAll(row => row.ability_id == ability.ability_id);
        }
        return abilities;
    }

    /// <summary>
    /// The count that still matters. With 4 taken in March, April starts from 0 if the article
    /// resets monthly, and from 4 if it doesn't.
    /// </summary>
    private int CountOf(MasterExchangeGoodsSettingData article) =>
        store.Find<Taken>(player, article.exchange_goods_setting_id) is { } taken
            && (!article.monthly_reset_flag || taken.Month == ThisMonth)
            ? taken.Count : 0;

    /// <summary>0 also for articles without a limit, whose stock is not shown.</summary>
    private int Stock(MasterExchangeGoodsSettingData article) =>
        article.limit_flag ? Math.Max(0, article.limit_amout - CountOf(article)) : 0;

    /// <summary>A new month brings the stock back, but not the discount.</summary>
    private bool IsDiscounted(MasterExchangeGoodsSettingData article) =>
        article.first_discount_flag && store.Find<Taken>(player, article.exchange_goods_setting_id) is null;

    /// <summary>
    /// Affordable means the price of a single one, with the first-time discount if it still
    /// applies. The flags are tested first, so prices are only worked out for praised articles that
    /// can be had.
    /// </summary>
    private bool IsOffered(MasterExchangeGoodsSettingData article) =>
        article.push_flag && (!article.limit_flag || Stock(article) > 0) && owned.CanPay(Price(article, 1));

    /// <summary>
    /// Depends on what is stored at the time of the call, through IsDiscounted. Shop lists come
    /// here too, by way of IsOffered.
    /// </summary>
    private Cost Price(MasterExchangeGoodsSettingData article, int count)
    {
        var parts = MasterData.GetExchangeMaterialList(article.exchange_goods_setting_id)
            .Select(row =>
                new Goods(row.goods_type_id, row.goods_id, ClientExchangeGoodsData.PriceOf(article, row, count, IsDiscounted(article))))
            .ToLookup(part => part.Kind);
        // A price in any other kind, or of a type without a known kind, stems from the tables and
        // not from the player, hence no Refusal. Without this check such a part would be dropped
        // and the article sold for less.
        if (parts.Any(same => same.Key is not (GoodsTypeKind.MONEY or GoodsTypeKind.SOUL or GoodsTypeKind.MATERIAL_ITEM)))
            throw new InvalidOperationException($"Article {article.exchange_goods_setting_id} costs what no shop can take.");
        // A lookup gives an empty sequence for a kind that is missing, so a price without money or
        // souls sums to 0 there.
        return new Cost(parts[GoodsTypeKind.MONEY].Sum(part => part.Amount), parts[GoodsTypeKind.SOUL].Sum(part => part.Amount))
            .With(parts[GoodsTypeKind.MATERIAL_ITEM].Select(part => (part.Id, part.Amount)));
    }

    private UserExchangeGoodsSettingData Describe(MasterExchangeGoodsSettingData article)
    {
        var shop = MasterData.Exchange[article.exchange_id];
        // An article can't be had once its shop has closed, so the shop's time bounds its own.
        var time = new Period(article.start_time, article.end_time).Within(new(shop.start_time, shop.end_time));
        // For a monthly article the first of next month is a further bound, as its stock comes
        // back then. Without an end the client gets an empty text.
        return new()
        {
            exchange_goods_setting_id = article.exchange_goods_setting_id,
            enable_exchange_amount = Stock(article),
            first_discount_flag = IsDiscounted(article),
            end_time = (article.monthly_reset_flag ? time.Before(ThisMonth.AddMonths(1)) : time).NearEnd is { } end
                ? DateTimeHelper.ToStringFull(end) : "",
        };
    }
}
