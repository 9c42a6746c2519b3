/*
 * Checks the server's rules for what a player owns: costs, limits, presents, weapons, units,
 * challenges and decks. Most tests work inside OnServer, which hands them the signed-in player's
 * Possessions together with the store. Others send a call through the client's API classes and
 * then look at the store in a further OnServer. Each OnServer makes a new Possessions, so what one
 * step leaves for the next has to be in the store. Periods follow the game's clock, which a test
 * moves forward itself.
 */
using System;
using System.Linq;
using ONYR.Data.Code;
using ONYR.Data.Const;
using ONYR.Data.DataCache;
using ONYR.Data.Master;
using ONYR.Data.Master.Base;
using ONYR.Data.WebAPI;
using ONYR.Data.WebAPI.Deck;
using ONYR.Data.WebAPI.Weapon;
using ONYR.Server.Players;
using ONYR.Server.Protocol;
using ONYR.Server.Storage;
using ONYR.UI.Scenes.BigBattleResult;
using Plovak.Brova.Client.Network.WebAPI;
using Plovak.Brova.Client.Runtime;
using Xunit;

namespace ONYR.Tests;

/// <summary>Goods are taken and given once, within their limits, and deeds are counted.</summary>
public sealed class PossessionsTests : IDisposable
{
    private const int Material = 20001;

    private readonly ClientAndServer game = new(withBuiltContent: true);
    private readonly long player;

    public PossessionsTests()
    {
        game.SignIn();
        // Known only after the sign-in, which is why it is set here.
        player = UserContext.UserId;
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void ACostIsTakenWholeOrNotAtAll_FreeCoinsFirst() => OnServer((owned, _) =>
    {
        owned.AddCoins(paid: 100, free: 30);
        owned.Give(Goods.Of(GoodsTypeKind.MATERIAL_ITEM, 2, Material));
        var money = owned.Status.money;
        // Each cost fails for a reason of its own: 131 coins where 130 are held, a negative
        // amount, and 2 + 1 of an item of which there are 2. In the last one each entry would fit
        // alone, so entries for the same item must be added up before the check.
        foreach (var cost in new[] { new(Coins: 131), new(Money: -1), new Cost(Money: 1).With([(Material, 2), (Material, 1)]) })
            Assert.Throws<Refusal>(() => owned.Take(cost));
        owned.Take(new Cost(Money: 10, Coins: 50).With([(Material, 2)]));
        // The 50 coins use up the 30 free ones and then 20 of the 100 paid ones. The exact amounts
        // also prove that the refused costs took nothing, not even the one money of the third.
        Assert.Equal((money - 10, 0, 80, 0),
            (owned.Status.money, owned.Status.coin_data!.free, owned.Status.coin_data.payment, owned.Material(Material)));
    });

    /// <summary>A new player has 5000 in money and three weapons, and room for 102.</summary>
    [Theory]
    [InlineData(GoodsTypeKind.MONEY, 0, int.MaxValue, int.MaxValue - (Possessions.MostMoney - 5000))]
    [InlineData(GoodsTypeKind.COIN, 0, Possessions.MostCoins + 7, 7)]
    [InlineData(GoodsTypeKind.MATERIAL_ITEM, Material, Possessions.MostOfAnItem + 1, 1)]
    [InlineData(GoodsTypeKind.WEAPON, 110106, 102, 3)]
    public void WhatDoesNotFitWaitsInThePresentBox(GoodsTypeKind kind, int id, int amount, int overflow) => OnServer((owned, store) =>
    {
        var goods = Goods.Of(kind, amount, id);
        // The player may have presents already. The newest stand first, so skipping this many at
        // the end leaves those made here.
        var before = Presents.CountOf(store, player);
        Assert.Equal(amount - overflow, owned.Fitting(goods).Amount);
        Assert.Equal(amount - overflow, owned.Give(goods).Arrived.Single().Amount);
        var waiting = Presents.Waiting(store, player).SkipLast(before).ToList();
        Assert.All(waiting, present => Assert.Equal((goods.TypeId, id), (present.goods_type_id, present.goods_id)));
        // Summed, because the overflow may be spread over several presents: weapons lie there one
        // by one.
        Assert.Equal(overflow, waiting.Sum(present => present.amount));
    });

    [Fact]
    public void AWeaponWhoseAbilityIsGoneHasTheOneOfItsKind() => OnServer((owned, store) =>
    {
        const int gone = 1000460;
        var weapon = owned.AddWeapon(250103);
        var usual = weapon.ability_list!.Select(ability => ability.ability_id).ToList();
        // The first slot gets an ability that doesn't exist and must get its usual one back on
        // reading. The added slot 9 has no usual ability, so its id becomes 0.
        weapon.ability_list![0].ability_id = gone;
        weapon.ability_list = [.. weapon.ability_list, new() { ability_id = gone, slot_number = 9 }];
        owned.Save(weapon);
        // Reading one weapon and reading the whole list must both repair it.
        foreach (var read in new[] { owned.Weapon(weapon.user_weapon_id)!, owned.Weapons.Last() })
            Assert.Equal([.. usual, 0], read.ability_list!.Select(ability => ability.ability_id));
    });

    [Theory]
    [InlineData(GoodsTypeKind.MATERIAL_ITEM, Material, Possessions.MostOfAnItem, 1000, new[] { 501, 2499 })]
    [InlineData(GoodsTypeKind.WEAPON, 120102, 99, 2, new[] { 1, 1, 1, 1, 1, 1 })]
    [InlineData(GoodsTypeKind.MONEY, 0, Possessions.MostMoney - 5000, 200_000_000, new[] { 100_000_002, 249_999_999, 249_999_999 })]
    public void WhatNeverFitsGathersInFewPresents_ThatFitOnceSomeIsUsed(GoodsTypeKind kind, int id, int room, int amount, int[] waiting) =>
        OnServer((owned, store) =>
    {
        var before = Presents.CountOf(store, player);
        // Uses up all the room, so that the three gifts below go entirely to the present box.
        owned.Give(Goods.Of(kind, room, id));
        for (var i = 0; i < 3; i++) owned.Give(Goods.Of(kind, amount, id));
        // Newest first: 3 times 1000 items make a full present of 2499 and one of 501, and 3 times
        // 200,000,000 in money make two of 249,999,999 and one of 100,000,002. Weapons don't
        // gather, so 3 times 2 make six presents.
        Assert.Equal(waiting, Presents.Waiting(store, player).SkipLast(before).Select(present => present.amount));
    });

    [Theory]
    [InlineData(Material)]
    [InlineData(20501)] // left behind by a beast
    public void ARaidsResultTellsOfItemsThatDoNotFit(int item)
    {
        // The check at the end is the client's own and needs its master data and constants, which
        // OnServer doesn't supply.
        game.LoadMaster();
        game.World.Run(OtherApiClient.GetConstData(OnyrConst.Setup));
        var one = Goods.Of(GoodsTypeKind.MATERIAL_ITEM, 1, item);
        UserMaterialItemListData? held = null;
        OnServer((owned, _) =>
        {
            owned.Give(one with { Amount = Possessions.MostOfAnItem - 1 });
            held = owned.Materials();
        });
        // The client judges by its own copy of the items, so the server's state is handed over.
        // One below the limit, 1 more fits (false) and 2 don't (true).
        UserData.Player.MaterialItemData = held;
        Assert.Equal([false, true], new[] { 1, 2 }.Select(amount => BattleResultDetailEndProduction.CheckItemPossessionData(
            [new() { goods_type_id = one.TypeId, goods_id = item, amount = amount }])));
    }

    [Fact]
    public void ASecondUnitOfALineBecomesAnItem() => OnServer((owned, _) =>
    {
        // The first of the three becomes the unit and the other two become items. The unit given
        // afterwards belongs to a line that the player has from the start, so it isn't new and the
        // count stays at 3 + 1.
        var given = owned.Give(Goods.Of(GoodsTypeKind.UNIT, 3, 1002001));
        Assert.True(given.IsNew);
        Assert.Equal([(GoodsTypeKind.UNIT, 1), (GoodsTypeKind.MATERIAL_ITEM, 2)],
            given.Arrived.Select(goods => (goods.Kind!.Value, goods.Amount)));
        Assert.False(owned.Give(Goods.Of(GoodsTypeKind.UNIT, 1, 1001002)).IsNew);
        Assert.Equal(4, owned.Units.Count);
    });

    [Fact]
    public void ASaleWhoseAnswerIsLostHappensOnce_AndItsIdIsNeverUsedAgain()
    {
        var (sold, money) = (0, 0);
        OnServer((owned, _) => (sold, money) = (GiveWeapon(owned).user_weapon_id, owned.Status.money));
        var sale = WeaponApiClient.ExecuteWeaponSale(new() { sale_user_weapon_id_list = [sold] }, null);
        // The answer to the sale is lost on the way, so the call has to be repeated. The money
        // must match the one answer, which it wouldn't if the weapon were paid for twice.
        game.RunWithLostAnswer(sale);
        Assert.True(sale.Succeeded, sale.Error?.Message);
        OnServer((owned, store) =>
        {
            Assert.Equal(sale.Response.money, owned.Status.money);
            Assert.True(owned.Status.money > money);
            var next = GiveWeapon(owned);
            // The sold weapon had the highest id, and still the next one gets the number after it,
            // with fresh levels and nothing of the sold one.
            Assert.Equal((sold + 1, 1, 0), (next.user_weapon_id, next.limit_break_level, next.forging_level));
        });
    }

    [Fact]
    public void DeedsCountWithinTheirPeriod()
    {
        // Ids of rows in MasterData.Achievement. The clock is then moved by 9 less the number of
        // the weekday: 9 days from a Sunday (0), 7 from a Tuesday (2), 3 from a Saturday (6).
        const int FirstWin = 1, Rank5 = 4, GradeOrBetter = 10, ThreeWinsToday = 19, AllOfToday = 22, WinsThisWeek = 23;
        // To a Tuesday, whose next day is in the same week.
        game.Time.Advance(TimeSpan.FromDays(9 - (int)ServiceState.Today.DayOfWeek));
        OnServer((_, store) =>
        {
            var challenges = new Challenges(store, player);
            challenges.Count(Deed.Win, amount: 4);
            challenges.Count(Deed.Grade, id: 3);
            foreach (var rank in (int[])[3, 3, 2]) challenges.Count(Deed.Rank, amount: rank);
        });
        // Four wins count as 1 and 3 where the goal is no higher, and as 4 for the week. Ranks 3,
        // 3 and 2 give the best one, 3, and not their sum. Grade 3 isn't good enough for the grade
        // challenge.
        Assert.Equal([1, 3, 0, 3, 2, 4], Counts(FirstWin, Rank5, GradeOrBetter, ThreeWinsToday, AllOfToday, WinsThisWeek));
        OnServer((_, store) => new Challenges(store, player).Count(Deed.Grade, id: 1));
        game.Time.Advance(TimeSpan.FromDays(1));
        // On Wednesday the daily counts are back at 0 while the week keeps its 4 wins. Six days
        // later a new week has begun, and only the challenge without a period keeps its count.
        Assert.Equal([1, 1, 0, 0, 4], Counts(FirstWin, GradeOrBetter, ThreeWinsToday, AllOfToday, WinsThisWeek));
        game.Time.Advance(TimeSpan.FromDays(6));
        Assert.Equal([1, 0], Counts(FirstWin, WinsThisWeek));
    }

    [Fact]
    public void ADeckTakesOnlyWhatItsScreensOffer()
    {
        game.World.Allow(Wire.FailedCall);
        var (sword, swordsman, ware) = (0, 0, 0);
        OnServer((owned, store) =>
        {
            sword = owned.Weapons.Find(weapon => MasterData.Weapon[weapon.weapon_id].weapon_type_id == 1)!.user_weapon_id;
            swordsman = store.All<UserDeckData>(player).Find(deck => deck.main_user_weapon_id == sword)!.deck_number;
            ware = owned.AddWeapon(140191).user_weapon_id;
            // The server must give a weapon as many abilities as the client's own master data
            // derives for it.
            Assert.All(owned.Weapons, weapon =>
                Assert.Equal(MasterData.CreateWeaponAbilityListFromWeaponId(weapon.weapon_id).Count, weapon.ability_list!.Length));
        });
        // Each call asks for something that the deck screens don't offer. They run one after the
        // other, and every one must be refused with the same code.
        foreach (var call in new ApiCall[]
        {
            DeckApiClient.SetDeckWeapon(new() { deck_number = 1, main_flag = true, user_weapon_id = sword }),
            DeckApiClient.SetDeckUnit(new() { deck_number = 1, slot_number = 2, user_unit_id = 0 }),
            DeckApiClient.SetDeckWeapon(new() { deck_number = swordsman, main_flag = true, user_weapon_id = ware }),
        })
        {
            game.World.Run(call);
            Assert.Equal(Refusal.BadRequest, Assert.IsType<WebApiException>(call.Error).ErrorCode);
        }
        var neighbours = DeckApiClient.GetOtherUserMainDeck(new() { user_id = 100_000_001 }, null);
        game.World.Run(neighbours);
        Assert.Equal(neighbours.Response.deck_data!.main_user_unit_id, neighbours.Response.user_unit_list!.Single().user_unit_id);
    }

    [Fact]
    public void AnAccountThatWasMadeWithoutTablesIsFurnishedAtItsNextSignIn()
    {
        OnServer((_, store) =>
        {
            store.DeleteAllBut<Account, Device>(player);
            store.Save(new UserPlayerStatus { user_id = (int)player, rank = 1, name = "早起き" }, player);
        });
        game.SignIn();
        // The second sign-in must not furnish the account again: units and decks stay at three,
        // the money at 5000, and the name is kept.
        game.SignIn();
        OnServer((owned, store) => Assert.Equal((3, 3, 5000, "早起き"),
            (owned.Units.Count, store.All<UserDeckData>(player).Count, owned.Status.money, owned.Status.name)));
    }

    /// <summary>
    /// Picks a weapon that may be sold. The result is the last in the list, which is the new weapon
    /// only while there is room for it; otherwise it would wait in the present box.
    /// </summary>
    private static UserWeaponData GiveWeapon(Possessions owned)
    {
        owned.Give(Goods.Of(GoodsTypeKind.WEAPON, 1, MasterData.Weapon.Values.First(row => row.enable_delete_flag).weapon_id));
        return owned.Weapons[^1];
    }

    /// <summary>
    /// Returns the counts in the order of the ids, as they stand at the current time of the game's
    /// clock.
    /// </summary>
    private int[] Counts(params int[] challenges) =>
        game.Server.With(store => Array.ConvertAll(challenges, id => new Challenges(store, player).CountOf(MasterData.Achievement[id])));

    /// <summary>
    /// Server.With wants a result, so a fixed true is returned for work that has none. Values leave
    /// through variables that the work captures.
    /// </summary>
    private void OnServer(Action<Possessions, Store> work) => game.Server.With(store =>
    {
        work(new Possessions(store, player), store);
        return true;
    });
}
