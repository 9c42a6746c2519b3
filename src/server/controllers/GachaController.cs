/*
 * Lists the gachas, shows their odds and carries out draws. Everything rests on Offered, which
 * picks the settings the player may use now from their periods, limits and predecessors; the list,
 * the ticket odds and the draw all go through it. A draw runs in a fixed order: find the setting,
 * pay, draw the lots, give the goods, roll the bonuses, count the deed, and then report what is
 * left. GachaOdds supplies the lots both for the odds shown and for the draw. Uses of limited
 * settings are stored per player and setting.
 */
using static ONYR.Data.WebAPI.Gacha.Response.ExecuteGachaResponseData;
using static ONYR.Data.WebAPI.Gacha.Response.GetGachaListResponseData;
using static ONYR.Data.WebAPI.Gacha.Response.GetGachaOddsListResponseData;
using static ONYR.UI.Scenes.Myroom.Gacha.Const.GachaConst;

namespace ONYR.Server.Controllers;

/// <summary>The gachas on offer, their odds, and the draw.</summary>
public sealed class GachaController : Controller
{
    private const int TenDraw = 10, ShownDecimals = 3, RarityWorthAReview = 4;

    /// <summary>How often the player has used a limited setting: on one day, if its limit starts anew each day.</summary>
    [Stored("GachaUses")]
    private sealed record Uses(DateTime Period, int Count);

    /// <summary>
    /// In the settings, use_count holds the uses left, not those made. It is 0 both for a used-up
    /// setting and for one without a limit, and use_limit_flag tells the two apart.
    /// </summary>
    public GetGachaListResponseData GetGachaList() => new()
    {
        gacha_list =
        [
            .. MasterData.Gacha.Values.Where(IsOpen).Select(gacha => new GachaData
            {
                gacha_id = gacha.gacha_id,
                push_list =
                [
                    .. GachaTables.Current.Featured.Where(row => row.gacha_id == gacha.gacha_id)
                        .Select(row => new PushData { unit_id = row.unit_id, weapon_id = row.weapon_id }),
                ],
                gacha_setting_list =
                [
                    .. Offered().Where(row => row.gacha_id == gacha.gacha_id).Select(row => new GachaSettingData
                    {
                        gacha_setting_id = row.gacha_setting_id,
                        use_limit_flag = UsesLeft(row) is not null,
                        use_count = UsesLeft(row) ?? 0,
                    }),
                ],
            }),
        ],
    };

    /// <summary>
    /// Only banners that lead to a gacha depend on its being open; the others are listed
    /// regardless.
    /// </summary>
    public GetGachaBannerListResponseData GetGachaBannerList() => new()
    {
        banner_list =
        [
            .. GachaTables.Current.Banners
                .Where(row => row.transition_app != (int)GachaAppealBannerType.GACHA || IsOpen(MasterData.Gacha.Get(row.transition_id)))
                .Select(row => new GetGachaBannerListResponseData.GachaAppealData
                {
                    gacha_banner_id = row.gacha_banner_id,
                    image_id = row.image_id,
                    banner_size_type = row.banner_size_type,
                    transition_app = row.transition_app,
                    transition_id = row.transition_id,
                }),
        ],
    };

    public GetUserGachaTicketListResponseData GetUserGachaTicketList() => new()
    {
        user_gacha_ticket_list =
        [
            .. MasterData.GachaTicket.Keys.Where(id => Owned.Tickets(id) > 0)
                .Select(id =>
                    new GetUserGachaTicketListResponseData.UserGachaTicketData { gacha_ticket_id = id, amount = Owned.Tickets(id) }),
        ],
    };

    public GetGachaOddsListResponseData GetGachaOddsList(GetGachaOddsListRequestData request)
    {
        // Unknown and closed gachas are refused alike. The check also applies when a ticket is
        // named, although the odds then come from the ticket's gacha.
        Refusal.Unless(IsOpen(MasterData.Gacha.Values.FirstOrDefault(row => row.gacha_id == request.gacha_id)), "There is no such gacha.");
        var lots = LotsFor(request);
        return new()
        {
            rarity_odds_list =
            [
                .. lots.GroupBy(lot => lot.Rarity)
                    .Select(same => new RarityOddsData { rarity = same.Key, rate = Shown(same.Sum(lot => lot.Percent)) }),
            ],
            odds_list = [.. lots.Select(lot => new OddsData { unit_id = lot.UnitId, weapon_id = lot.WeaponId, rate = Shown(lot.Percent) })],
        };

        // Rounds only what is shown. Rarities are summed from the exact values first, so the
        // rounded parts needn't add up: three lots of 0.0014 are each shown as 0.001, but their
        // rarity as 0.004.
        static double Shown(double percent) => Math.Round(percent, ShownDecimals, MidpointRounding.AwayFromZero);
    }

    /// <summary>The odds of a ticket are those of the gacha that is drawn with it.</summary>
    private List<Lot> LotsFor(GetGachaOddsListRequestData request)
    {
        if (request.gacha_ticket_id != 0)
        {
            // Only settings on offer count, so a ticket whose gacha has closed is refused. The
            // first match decides.
            var use = Offered().FirstOrDefault(row => row.Is(ExecuteType.PLAY_TICKET) && row.gacha_ticket_id == request.gacha_ticket_id);
            return GachaOdds.Of(use?.gacha_id ?? throw new Refusal(Refusal.BadRequest, "No gacha takes this ticket."));
        }

        if (request.gacha_special_frame_id == 0) return GachaOdds.Of(request.gacha_id);
        var slot = MasterData.GachaSpecialFrame.Values.FirstOrDefault(row => row.gacha_special_frame_id == request.gacha_special_frame_id);
        // A slot names only its setting, so the gacha is reached through that. Otherwise a slot of
        // one gacha could be asked for under another.
        Refusal.Unless(slot is not null
            && MasterData.GachaSetting[slot.gacha_setting_id].gacha_id == request.gacha_id, "There is no such slot.");
        return GachaOdds.Of(request.gacha_id, slot);
    }

    public ExecuteGachaResponseData ExecuteGacha(ExecuteGachaRequestData request)
    {
        var setting = Offered().FirstOrDefault(row => row.gacha_setting_id == request.gacha_setting_id)
            ?? throw new Refusal(Refusal.BadRequest, "This draw isn't on offer.");
        // Paying comes before drawing, so that a refused payment yields no goods.
        var times = Pay(setting, request.use_amount);
        // A ten-draw is one use with ten lots. With tickets, lots and uses are the same number: at
        // 2 tickets per use, 6 tickets give 3 of each.
        var count = setting.Is(ExecuteType.PLAY_10) || setting.Is(ExecuteType.PLAY_10_PAY) ? TenDraw : times;

        // The guaranteed draws are the last.
        var slots = MasterData.GachaSpecialFrame.Values.Where(row => row.gacha_setting_id == setting.gacha_setting_id)
            .OrderBy(row => row.sort_order).Take(count).Select(slot => GachaOdds.Of(setting.gacha_id, slot)).ToList();
        // With a count of 10 and one slot, nine ordinary lots come before the guaranteed one.
        // Take(count) above keeps the difference from going below zero, which Repeat would reject.
        // ToList fixes the result, since the lots are read again for the review flag and would
        // otherwise be drawn anew.
        var lots = Enumerable.Repeat(GachaOdds.Of(setting.gacha_id), count - slots.Count).Concat(slots).Select(GachaOdds.Draw).ToList();
        ReceiveData[] received = [.. lots.Select(Give)];
        // Bonuses are rolled once per use, not per lot, so a ten-draw rolls once. Filling the
        // array is what makes the lazy GiveBonuses run.
        ReceiveBonusData[] bonuses = [.. Enumerable.Repeat(setting, times).SelectMany(GiveBonuses)];
        Challenges.Count(Deed.Gacha, setting.gacha_id, count);
        // Coins, tickets and uses are read after payment and gifts, so they show the new state. A
        // review is suggested only if no review result is stored and one of the lots is a new unit
        // of sufficient rarity; Zip works because both lists are in drawing order.
        return new()
        {
            receive_list = received,
            receive_bonus_list = bonuses,
            review_flag = Store.Find<SendReviewResultRequestData>(Player.Id) is null
                && lots.Zip(received).Any(each => each is ({ UnitId: not 0, Rarity: >= RarityWorthAReview }, { new_flag: true })),
            user_coin = new() { payment = Status.coin_data!.payment, free = Status.coin_data.free },
            ticket_amount = Owned.Tickets(setting.gacha_ticket_id),
            use_count = UsesLeft(setting) ?? 0,
        };
    }

    /// <summary>Takes the price, and says how often the setting is used for it. One draw may cost several tickets.</summary>
    private int Pay(MasterGachaSettingData setting, int tickets)
    {
        // Only ticket draws carry an amount, which must be a whole multiple of the price: at 5 per
        // use, 12 is refused. Any other draw must send 0 and counts as one use.
        var isTicket = setting.Is(ExecuteType.PLAY_TICKET);
        Refusal.Unless(isTicket
            ? tickets is >= TICKET_SELECT_MIN_NUMBER and <= TICKET_SELECT_MAX_NUMBER && tickets % setting.use_amount == 0
            : tickets == 0, "That is no amount.");
        var times = isTicket ? tickets / setting.use_amount : 1;
        // A setting without a limit gives null here, so no uses are stored for it.
        if (UsesLeft(setting) is { } left)
        {
            Refusal.Unless(times <= left, "The draw is used up.");
            // UsesOf is 0 if the stored count belongs to another day, so this also starts the new
            // day: with a daily limit of 3 and 3 uses yesterday, 2 uses now store 2 and leave 1.
            Store.Save(new Uses(PeriodOf(setting), UsesOf(setting) + times), Player.Id, setting.gacha_setting_id);
        }

        // The ticket price is the amount sent, already covering all uses. A coin price is that of
        // the whole setting, so a ten-draw isn't multiplied by ten.
        Owned.Take(isTicket ? new Cost { Tickets = new Dictionary<int, int> { [setting.gacha_ticket_id] = tickets } }
            : setting.TakesPaidCoins() ? new Cost { PaidCoins = setting.use_amount }
            : new Cost(Coins: setting.use_amount));
        return times;
    }

    private ReceiveData Give(Lot lot)
    {
        // Whether the goods were new or ran over the limit is known only from the giving itself,
        // so the response is built afterwards. An overflow is reported for weapons only.
        var given = Owned.Give(lot.Goods);
        return new()
        {
            unit_id = lot.UnitId,
            weapon_id = lot.WeaponId,
            new_flag = given.IsNew,
            amount_limit_over_flag = lot.WeaponId != 0 && given.Overflow.Count > 0,
            weapon_ability_list =
            [
                .. Possessions.AbilitiesOf(lot.WeaponId)
                    .Select(each => new ExecuteGachaResponseData.AbilityData
                    {
                        ability_id = each.ability_id, slot_number = each.slot_number, main_flag = each.main_flag,
                    }),
            ],
        };
    }

    /// <summary>A group's rate is the percentage of draws that bring it.</summary>
    private IEnumerable<ReceiveBonusData> GiveBonuses(MasterGachaSettingData setting)
    {
        foreach (var group in MasterData.GachaBonusGroup.Values.Where(row => row.gacha_setting_id == setting.gacha_setting_id))
        {
            // Each group rolls on its own, so one use may bring several groups or none. At a rate
            // of 30 a roll of 29 wins and 30 doesn't.
            if (RandomRange.Int(0, 100) >= group.rate) continue;
            // A group that wins brings all of its rows.
            foreach (var row in MasterData.GachaBonus.Values.Where(row => row.gacha_bonus_group_id == group.gacha_bonus_group_id))
            {
                // The gift happens while the sequence is being read, so the caller must read it
                // exactly once; a second pass would roll and give again.
                Owned.Give(new(row.goods_type_id, (int)row.goods_id, row.amount));
                yield return new() { goods_type_id = row.goods_type_id, goods_id = (int)row.goods_id, amount = row.amount };
            }
        }
    }

    /// <summary>
    /// Null counts as closed, so callers can pass in the result of a failed lookup.
    /// </summary>
    private static bool IsOpen(MasterGachaData? gacha) => gacha is not null && new Period(gacha.start_time, gacha.end_time).IsNow;

    /// <summary>A setting that follows another takes its place when that one is used up.</summary>
    private IEnumerable<MasterGachaSettingData> Offered()
    {
        // A follower opens only when its predecessor has exactly 0 uses left. A predecessor
        // without a limit gives null, which isn't 0, so it never makes way.
        var open = MasterData.GachaSetting.Values.Where(row =>
            IsOpen(MasterData.Gacha.Get(row.gacha_id)) && new Period(row.period_limit_start_time, row.period_limit_end_time).IsNow
            && (row.before_gacha_setting_id == 0 || UsesLeft(MasterData.GachaSetting[row.before_gacha_setting_id]) == 0)).ToList();
        // If B follows A and A has a limit of 1, only A is offered at first; once A is used, B
        // opens and hides it. Without an open follower a used-up setting stays in the list, and
        // Pay refuses it.
        return open.Where(row => !open.Exists(next => next.before_gacha_setting_id == row.gacha_setting_id));
    }

    /// <summary>
    /// Without a daily reset the period is one constant, so the stored count stays valid for good.
    /// </summary>
    private static DateTime PeriodOf(MasterGachaSettingData setting) => setting.daily_reset_flag ? ServiceState.Today : default;

    /// <summary>
    /// A count from another period is read as 0 and left in the store until the next use overwrites
    /// it.
    /// </summary>
    private int UsesOf(MasterGachaSettingData setting) =>
        Store.Find<Uses>(Player.Id, setting.gacha_setting_id) is { } uses && uses.Period == PeriodOf(setting) ? uses.Count : 0;

    /// <summary>None without a limit.</summary>
    private int? UsesLeft(MasterGachaSettingData setting) =>
        setting.period_limit_number > 0 ? Math.Max(0, setting.period_limit_number - UsesOf(setting)) : null;
}
