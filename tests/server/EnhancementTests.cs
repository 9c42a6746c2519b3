/*
 * Takes unit and weapon enhancements through the client's own rule classes, sends their requests
 * to the server and compares preview, price and records on both sides. The constructor prepares
 * one player whose records suit the operations, and the constants name those records by id.
 * OnServer changes the server's records, and Load copies them to the client, so a change made
 * without Load is unknown to the client. Rules are tested by requests made by hand, which go past
 * the checks of the screens.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using ONYR.Data.Code;
using ONYR.Data.Const;
using ONYR.Data.DataCache;
using ONYR.Data.Master.Base;
using ONYR.Data.WebAPI;
using ONYR.Data.WebAPI.Unit;
using ONYR.Data.WebAPI.Weapon;
using ONYR.Server.Players;
using ONYR.UI.Scenes.Myroom;
using ONYR.UI.Scenes.Myroom.Unit;
using ONYR.UI.Scenes.Myroom.Weapon;
using ONYR.UI.Scenes.Myroom.Weapon.LimitBreak;
using Plovak.Brova.Client.Network.WebAPI;
using Plovak.Brova.Client.Runtime;
using Xunit;

namespace ONYR.Tests;

/// <summary>The nine operations of enhancement, set up as their screens do it, against the real server.</summary>
public sealed class EnhancementTests : IDisposable
{
    /// <summary>Kinds of weapons: one that can awaken, one with a price table of its own, and one that is made to be sold.</summary>
    private const int Awakens = 110102, OwnPrices = 140105, ForSale = 140191;

    // The player's records. His first three weapons came with the account, and are in his decks.
    private const int Veteran = 1, Novice = 2, Initial = 1, Grown = 4, Copy = 5, Rare = 6, Locked = 7, Trinket = 8, Equipped = 9;

    /// <summary>
    /// These are factories because an operation reads the client's records when it is made. After a
    /// change of purse it has to be made again, and a test may call the same entry several times.
    /// Their names serve as the cases of the theory.
    /// </summary>
    private static readonly Dictionary<string, Func<IEnhancement>> Operations = new()
    {
        ["unit level"] = () => new UnitLevelUp(Own.GetUnitData(Novice)!) { Level = 25 },
        ["unit limit break"] = () => new UnitLimitBreak(Own.GetUnitData(Novice)!),
        ["unit arousal"] = () => new UnitArousal(Own.GetUnitData(Veteran)!),
        ["weapon level"] = () => On<ClientWeaponBuildupData>(Copy, rule => rule.SetBuildUpLevel(12)),
        ["weapon limit break"] = () => On<ClientWeaponLimitBreakData>(Grown, rule => rule.SetMaterialWeapon(Copy)),
        ["weapon inheritance"] = () => On<ClientWeaponInheritanceData>(Rare, rule =>
        {
            // The material has to be chosen before its ability, which is looked up in the
            // material's data two lines below.
            rule.SetMaterialWeapon(Copy);
            rule.BaseAbilityData = new ClientWeaponAbilityData(rule.BaseUserWeaponData!).AbilityArray.Last(slot => slot.main_flag);
            rule.MaterialAbilityData = rule.MaterialWeaponData!.ability_list!.First(slot => slot.main_flag);
        }),
        ["weapon arousal"] = () => On<ClientWeaponArousalData>(Grown, _ => { }),
        ["weapon forging"] = () => On<ClientWeaponForgingData>(Grown, rule => rule.SetAfterForgingLevel(12)),
        ["weapon sale"] = () =>
            On<ClientWeaponSaleData>(0, rule => Assert.True(rule.AddWeapon(Copy, true) && rule.AddWeapon(Trinket, true))),
    };

    private readonly ClientAndServer game = new(withBuiltContent: true);
    private readonly long player;

    public EnhancementTests()
    {
        game.SignIn();
        game.LoadMaster();
        // There is an id only after signing in, and the helpers below use it as the key of the
        // player's records.
        player = UserContext.UserId;
        game.World.Run(OtherApiClient.GetConstData(OnyrConst.Setup));
        OnServer(owned =>
        {
            // At this rank forging is open as well, so one rank serves for the whole table of
            // operations.
            owned.Status.rank = EnhancementRules.InheritanceRank;
            // The order matters. The account brought weapons 1 to 3, so these six become 4 to 9:
            // Grown, Copy, Rare, Locked, Trinket and Equipped. Another gift in between would shift
            // the constants above.
            foreach (var kind in new[] { Awakens, Awakens, OwnPrices, Awakens, ForSale, Awakens })
                owned.Give(Goods.Of(GoodsTypeKind.WEAPON, 1, kind));
            // Arousal asks for a unit at its highest level. The novice stays as he came and serves
            // for the case that is too young.
            var veteran = owned.Unit(Veteran)!;
            veteran.level = EnhancementRules.MaxLevelOf(veteran);
            owned.Save(veteran);
        });
        // The right side is worked out before either field is set, so the highest level is that of
        // the weapon before its limit break becomes 8.
        Change(Grown, weapon => (weapon.level, weapon.limit_break_level) = (EnhancementRules.MaxLevelOf(weapon), 8));
        // Together with the 8 of the grown weapon this goes past the highest limit break, which
        // the test of the summed levels needs.
        Change(Copy, weapon => weapon.limit_break_level = 3);
        Change(Locked, weapon => weapon.favorite_flag = true);
        game.Server.With(store =>
        {
            // A place in a deck is what makes this weapon one in use, so that melting and selling
            // it must be refused.
            var deck = store.Find<UserDeckData>(player, 1)!;
            deck.main_user_weapon_id = Equipped;
            store.Save(deck, player, 1);
            return true;
        });
        // Comes last, so that the client sees the finished set of records.
        Load();
    }

    /// <summary>
    /// The names are listed before any game runs, when no operation could be made yet. The test
    /// looks the operation up by name later.
    /// </summary>
    public static TheoryData<string> Names => [.. Operations.Keys];

    /// <summary>
    /// Looked up at each use, so the static table above works with the game of the current test.
    /// </summary>
    private static Player Own => UserData.Player;

    public void Dispose() => game.Dispose();

    [Theory, MemberData(nameof(Names))]
    public void ItDoesWhatItsPreviewSays_ForExactlyItsPrice_Once(string name)
    {
        var price = Operations[name]().Cost;
        game.World.Allow("execute_");
        // With one coin, one soul or one piece of a material too few, the client must say no, and
        // the server too when it is asked all the same.
        foreach (var shortOfOne in OneShortOf(price))
        {
            SetPurse(shortOfOne);
            Assert.False(Operations[name]().CanStart());
            Assert.False(Send(Operations[name]().CreateRequest()));
        }

        SetPurse(price);
        var operation = Operations[name]();
        // Only a sale brings money in. For the other operations the income is 0 and the purse has
        // to end up empty.
        var (before, income) = (Describe(Own), (operation as ClientWeaponSaleData)?.SaleMoney ?? 0);
        // Written down as text before the request, because the records change with the answer. A
        // sale has no weapon that remains, so both sides of its comparison are empty.
        var preview = operation switch
        {
            UnitEnhancement unit => Describe(unit.After),
            WeaponEnhancement weapon => Describe(weapon.After),
            _ => "",
        };
        // The sum makes sure that the case deals with money or souls at all. With a price of
        // nothing the checks of the purse would prove little.
        Assert.True(operation.CanStart() && price.Money + price.Soul + income > 0);
        var call = operation.CreateRequest();
        // The server has done the work when the answer gets lost, and sees the request again.
        // Doing it twice would show in the records, or fail for want of money.
        game.RunWithLostAnswer(call);
        Assert.True(call.Succeeded, call.Error?.Message);

        Assert.Equal(preview,
            operation switch
            {
                UnitEnhancement unit => Describe(unit.Unit),
                WeaponEnhancement weapon => Describe(weapon.BaseUserWeaponData!),
                _ => "",
            });
        // Guards against an operation that does nothing, whose preview would match just as well.
        Assert.NotEqual(before.Records, Describe(Own).Records);
        // The purse held exactly the price, so what remains is the income, no souls and no entry
        // for any material. The space at the end belongs to the format of Describe.
        Assert.Equal($"{income} 0 ", Describe(Own).Purse);
        // The client took its new state from the answer, and this compares it with what the server
        // has stored.
        Assert.Equal(Describe(OnServer()), Describe(Own));
    }

    [Fact]
    public void AMaterialBringsAllItsLevels_AndOnlyThoseUpToTheHighestArePaid()
    {
        var rule = (ClientWeaponLimitBreakData)Operations["weapon limit break"]();
        var rarity = MasterData.Weapon[Awakens].rarity_id;
        // The grown weapon stands at 8 and the material has 3 of its own, but 10 is the highest.
        // So the steps to 9 and 10 are paid, and the surplus costs nothing.
        var price = MasterData.GetWeaponLimitBreakMoneyData(rarity, 9)!.money + MasterData.GetWeaponLimitBreakMoneyData(rarity, 10)!.money;
        Assert.Equal((10, price), (rule.After.limit_break_level, rule.LimitBreakMoney));
        // This kind has its own table, and going from 1 to 2 costs what the table says for level
        // 2.
        Assert.Equal(MasterData.GetWeaponLimitBreakSpecialMoneyData(OwnPrices, 2)!.money, Prices.WeaponLimitBreak(OwnPrices, 1, 2).Money);
    }

    [Fact]
    public void TheMostThatCanBeForgedIsBoundedByMoneyAndBySummedMaterials()
    {
        var rule = On<ClientWeaponForgingData>(Copy, _ => { });
        var (two, three) = (Prices.WeaponForging(0, 2), Prices.WeaponForging(0, 3));
        // In turn: enough for three levels, materials for two with money for three, money for two
        // with materials for three, and nothing. The scarcer of the two decides, which gives 3, 2,
        // 2 and 0.
        Cost[] purses = [three, two with { Money = three.Money }, three with { Money = two.Money }, new()];
        foreach (var (purse, most) in purses.Zip([3, 2, 2, 0]))
        {
            SetPurse(purse);
            Assert.Equal(most, WeaponForgingMaterialConfirmationWindow.GetWeaponForgingMaxLevel(rule));
        }
    }

    [Fact]
    public void WhatTheRulesForbidIsRefused_HoweverRichThePlayerIs()
    {
        // Nothing is lacking, so a refusal below can only come from a rule and not from the price.
        SetPurse(new Cost(9_000_000, 9_000_000).With(MasterData.MaterialItem.Keys.Select(id => (id, 5000))));
        game.World.Allow("execute_");
        (string What, ApiCall Call)[] table =
        [
            ("a level that it has", UnitApiClient.ExecuteUnitBuildup(new() { base_user_unit_id = Novice, level = 1 }, null)),
            ("two limit breaks", UnitApiClient.ExecuteUnitLimitBreak(new() { base_user_unit_id = Novice, limit_break_level = 3 }, null)),
            ("a young unit", UnitApiClient.ExecuteUnitArousal(new() { base_user_unit_id = Novice }, null)),
            ("beyond the highest level",
                WeaponApiClient.ExecuteWeaponBuildup(new() { base_user_weapon_id = Copy, buildup_level = 41 }, null)),
            ("a young weapon", WeaponApiClient.ExecuteWeaponArousal(new() { base_user_weapon_id = Copy }, null)),
            ("beyond the last forging",
                WeaponApiClient.ExecuteWeaponForging(new() { base_user_weapon_id = Copy, forging_level = 100 }, null)),
            ("melted into itself", Melt(Copy, Copy)), ("another family", Melt(Rare, Copy)),
            ("a locked material", Melt(Copy, Locked)), ("a material in use", Melt(Copy, Equipped)),
            ("a locked giver", Inherit(Rare, Locked)), ("its own giver", Inherit(Copy, Copy)), ("an initial heir", Inherit(Initial, Copy)),
            ("a slot that it hasn't", Inherit(Grown, Copy, slot: 2)), ("an ability that it hasn't", Inherit(Rare, Copy, ability: 1)),
            ("sold while locked", Sell(Copy, Locked)), ("sold while in use", Sell(Equipped)), ("an initial weapon", Sell(Initial)),
            ("sold twice", Sell(Copy, Copy)),
        ];
        // Collects the names of the calls that got through, so that a failure says which rule was
        // not kept.
        Assert.Empty(table.Where(row => Send(row.Call)).Select(row => row.What).ToList());

        // The rank changes on the server alone. The client isn't told, so it is the server's own
        // record that refuses.
        OnServer(owned => owned.Status.rank = EnhancementRules.ForgingRank - 1);
        Assert.False(Send(Inherit(Rare, Copy)) || Send(Operations["weapon forging"]().CreateRequest()));
        // None of the refused calls may have left a trace, such as a price taken or a weapon gone.
        Assert.Equal(Describe(Own), Describe(OnServer()));
        OnServer(owned => owned.Status.rank = EnhancementRules.InheritanceRank);
        // The same request succeeds once the rank is back. This shows that the helper builds valid
        // requests, and that the refusals above were due to what each row got wrong.
        Assert.True(Send(Inherit(Rare, Copy)));

        static ApiCall Melt(int weapon, int material) =>
            WeaponApiClient.ExecuteWeaponLimitBreak(new() { base_user_weapon_id = weapon, material_user_weapon_id = material }, null);

        static ApiCall Sell(params int[] weapons) => WeaponApiClient.ExecuteWeaponSale(new() { sale_user_weapon_id_list = weapons }, null);

        // The slot is that of the receiving weapon; the giver's is always 1. Without an ability
        // the giver's real one is named, so a row can go wrong in one point at a time.
        static ApiCall Inherit(int weapon, int material, int slot = 1, int? ability = null) =>
            WeaponApiClient.ExecuteWeaponInheritance(new()
            {
                base_user_weapon_id = weapon,
                base_ability = new() { main_flag = true, slot_number = slot, ability_id = MainAbility(weapon, slot) },
                material_user_weapon_id = material,
                material_ability = new() { main_flag = true, slot_number = 1, ability_id = ability ?? MainAbility(material, 1) },
            }, null);

        // Gives 0 when the weapon has no main ability in that slot, so a request can still be
        // built for the row that asks for such a slot.
        static int MainAbility(int weapon, int slot) =>
            Own.GetWeaponData(weapon)!.ability_list?.FirstOrDefault(own => own.main_flag && own.slot_number == slot)?.ability_id ?? 0;
    }

    /// <summary>
    /// The base weapon is set before the choices, which build on it. A sale has none and passes 0.
    /// </summary>
    private static T On<T>(int weapon, Action<T> choose) where T : ClientWeaponDataBase, new()
    {
        var rule = new T();
        rule.SetBaseWeapon(weapon);
        choose(rule);
        return rule;
    }

    /// <summary>
    /// Gives one purse for each part of the price that isn't zero, with the rest in full. Materials
    /// of 2 and 5 give 1 and 5, then 2 and 4. A price of nothing gives no purse, and the loop over
    /// it does nothing.
    /// </summary>
    private static IEnumerable<Cost> OneShortOf(Cost price)
    {
        if (price.Money > 0) yield return price with { Money = price.Money - 1 };
        if (price.Soul > 0) yield return price with { Soul = price.Soul - 1 };
        foreach (var lacking in price.Materials.Keys)
            yield return price.With(price.Materials.Select(item => (item.Key, item.Value - (item.Key == lacking ? 1 : 0))));
    }

    private static string Describe(UserUnitData unit) => $"{unit.unit_id} {unit.level} {unit.limit_break_level}";

    /// <summary>
    /// The abilities are part of the text because inheritance is about them, and levels alone
    /// wouldn't show it.
    /// </summary>
    private static string Describe(UserWeaponData weapon) =>
        $"{weapon.user_weapon_id}: {weapon.weapon_id} {weapon.level} {weapon.limit_break_level} {weapon.forging_level} "
        + string.Join(',', weapon.ability_list!.Select(slot => (slot.main_flag, slot.slot_number, slot.ability_id)));

    /// <summary>
    /// Records and purse are kept apart, so that a test can ask for changed records and an exact
    /// purse separately. The order of the lists counts: client and server have to agree on that
    /// too.
    /// </summary>
    private static (string Records, string Purse) Describe(Player own) =>
    (
        string.Join('\n', own.UnitDataList!.Select(Describe).Concat(own.WeaponDataList!.Select(Describe))),
        $"{own.Status!.money} {own.Status.soul} " + string.Join(',',
            own.MaterialItemData!.other_item_list!.Concat(own.MaterialItemData.drenn_item_list!)
                .Select(item => (item.material_item_id, item.amount)))
    );

    /// <summary>
    /// A refusal is a result here and not an exception, so tests can expect either.
    /// </summary>
    private bool Send(ApiCall call)
    {
        game.World.Run(call);
        return call.Succeeded;
    }

    /// <summary>The player has this and no more.</summary>
    private void SetPurse(Cost purse)
    {
        OnServer(owned =>
        {
            // What the player owns is taken as if it were a price, which leaves nothing. Then
            // exactly the purse is given.
            owned.Take(new Cost(owned.Status.money, owned.Status.soul)
                .With(MasterData.MaterialItem.Keys.Select(id => (id, owned.Material(id)))));
            owned.Give(Goods.Of(GoodsTypeKind.MONEY, purse.Money));
            owned.Give(Goods.Of(GoodsTypeKind.SOUL, purse.Soul));
            foreach (var (id, amount) in purse.Materials) owned.Give(Goods.Of(GoodsTypeKind.MATERIAL_ITEM, amount, id));
        });
        // The client works out from its own copy what can be paid, so it has to learn of the new
        // purse.
        Load();
    }

    private void Load()
    {
        // Replaces the client's lists with the copies from the server. Operations made earlier may
        // still hold the old records and should be made again.
        var kept = OnServer();
        (Own.Status, Own.UnitDataList, Own.WeaponDataList) = (kept.Status, kept.UnitDataList, kept.WeaponDataList);
        (Own.MaterialItemData, Own.DeckDataList) = (kept.MaterialItemData, kept.DeckDataList);
    }

    /// <summary>
    /// Changes a weapon on the server alone; the client learns of it with the next Load. The weapon
    /// must exist.
    /// </summary>
    private void Change(int weaponId, Action<UserWeaponData> change) => OnServer(owned =>
    {
        var weapon = owned.Weapon(weaponId)!;
        change(weapon);
        owned.Save(weapon);
    });

    /// <summary>Does some work on the server's records, and gives copies of them.</summary>
    private Player OnServer(Action<Possessions>? work = null) => game.Server.With(store =>
    {
        var owned = new Possessions(store, player);
        work?.Invoke(owned);
        // Some work sets the rank directly on the status, which nothing else here writes back.
        // Without work the status is stored as it was.
        store.Save(owned.Status, player);
        // The status gets a new object with rank, money and souls and nothing more. A test that
        // needs another of its fields on the client has to have it copied here.
        return new Player
        {
            Status = new() { rank = owned.Status.rank, money = owned.Status.money, soul = owned.Status.soul },
            UnitDataList = owned.Units,
            WeaponDataList = owned.Weapons,
            DeckDataList = store.All<UserDeckData>(player),
            MaterialItemData = owned.Materials(),
        };
    });
}
