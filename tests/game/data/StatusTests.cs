/*
 * Checks how the strength of units, weapons and whole decks is worked out from user records and
 * master data. xUnit builds a new instance for each case, so a case starts with its own
 * `HeadlessWorld`, loads the master data into it and releases the world in `Dispose`. `Unit` and
 * `Owner` build the records, `CalculateParameter` or the player's cache calls turn them into
 * client views, and the assertions read those views. A view must be calculated before its status
 * is read. The expected numbers hold only for the data that `MasterFixture` loads.
 */
using System;
using System.Linq;
using ONYR.Data.Const;
using ONYR.Data.DataCache;
using ONYR.Testing;
using Xunit;
using BasicStatus = ONYR.Data.DataCache.ClientDeckData.BasicStatus;

namespace ONYR.Tests;

public sealed class StatusTests : IDisposable
{
    private readonly HeadlessWorld world = new();

    /// <summary>
    /// Field initialisers run before this body, so the new world is already in place when the
    /// master data is loaded.
    /// </summary>
    public StatusTests() => MasterFixture.Load();

    public void Dispose() => world.Dispose();

    private static (int, int, int, int, int) Values(BasicStatus status) =>
        (status.Hp, status.Offense, status.Defense, status.Special, status.Total);

    private static ClientUnitData Unit(int level, int limitBreak = 1)
    {
        var view = new ClientUnitData(UserUnitData.Create(1, 1, level, limitBreak), new Player());
        view.CalculateParameter(true);
        return view;
    }

    /// <summary>
    /// The figures fit a straight line from 100 at level 1 to 1000 at level 60: level 30 gives 100
    /// + 900 x 29 / 59 = 542.4, rounded up to 543. Level 61 shows the cap.
    /// </summary>
    [Theory]
    [InlineData(1, 100)]
    [InlineData(30, 543)]
    [InlineData(60, 1000)]
    [InlineData(61, 1000)]
    public void HitPointsGrowWithTheLevelAndRoundUp(int level, int hp) => Assert.Equal(hp, Unit(level).BaseStatus.Hp);

    /// <summary>
    /// Limit break 1 means no bonus and the next steps add 3 % each, so three steps turn 100 into
    /// 109. Ten gives 30 % in all, and 99 is held to that.
    /// </summary>
    [Theory]
    [InlineData(60, 1, 1000)]
    [InlineData(60, 2, 1030)]
    [InlineData(1, 4, 109)]
    [InlineData(60, 10, 1300)]
    [InlineData(60, 99, 1300)]
    public void LimitBreaksOfUnitsAddSteps(int level, int limitBreak, int hp) => Assert.Equal(hp, Unit(level, limitBreak).Status.Hp);

    [Theory]
    [InlineData(0, 0, 500)]
    [InlineData(10, 0, 651)]      // the sum of whole percents rounds differently from the units' steps
    [InlineData(0, 7, 545)]       // 5 x 10 + 2 x 20 thousandths
    [InlineData(99, 0, 651)]
    public void WeaponsAddLimitBreakAndForging(int limitBreak, int forging, int hp)
    {
        // Weapons count limit breaks from 0, where units start at 1. With a base of 500, the 90
        // thousandths of seven forgings add 45.
        var view = new ClientWeaponData(UserWeaponData.Create(1, 1, 60, forging, limitBreak, null), null);
        view.CalculateParameter(true);
        Assert.Equal(hp, view.Status.Hp);
        Assert.Equal(view.Status.Total, view.TotalParameter);
    }

    [Fact]
    public void PercentagesRoundAsTheServerDoes()
    {
        // As a float, 0.05 is slightly more than 0.05, so rounding the bonus up gives 6 instead of
        // 5.
        Assert.Equal(106, ClientUnitData.CalculateLimitBreakStatus(100, 0.05f));
        // The results fit a tenth of the hit points plus the other three figures, rounded up:
        // 100.1 + 450 becomes 551.
        Assert.Equal((550, 551), (ClientUnitData.CalculateRecommendedStatus(new(1000, 200, 150, 100)),
            ClientUnitData.CalculateRecommendedStatus(new(1001, 200, 150, 100))));
        // Of 1234, 90 thousandths are 111.06, which rounds up to 112.
        Assert.Equal((90, 112), (ClientWeaponData.CalculateForgingStatus(new(1000, 0, 0, 0), 7).Hp,
            ClientWeaponData.CalculateForgingStatus(new(1234, 0, 0, 0), 7).Hp));
        // Step ten counts double: nine yields 8 x 3 = 24, ten yields 30. Numbers outside 1 to 10
        // are held to the nearer end.
        var table = OnyrConst.Unit.LimitBreak;
        Assert.Equal([0, 0, 3, 24, 30, 30], new[] { -5, 1, 2, 9, 10, 11 }.Select(table.CalculateStatusBonus));
    }

    /// <summary>
    /// User unit 1 is of unit 2 and user unit 2 is of unit 1, so the id of a record differs from
    /// the id of its unit.
    /// </summary>
    private static Player Owner(UserDeckData deck) => new()
    {
        Status = new() { user_id = 7, current_deck_number = 1 },
        DeckDataList = [deck],
        UnitDataList = [UserUnitData.Create(1, 2, 60, 1), UserUnitData.Create(2, 1, 60, 1)],
        WeaponDataList = [UserWeaponData.Create(5, 1, 60, 0, 0, [])],
    };

    [Fact]
    public void ADeckAddsUnitWeaponAndSubSlots()
    {
        var player = Owner(new()
        {
            deck_number = 1,
            main_user_unit_id = 1,
            main_user_weapon_id = 5,
            sub_unit_list = [new() { user_unit_id = 0, slot_number = 1 }, new() { user_unit_id = 2, slot_number = 2 }],
        });
        player.CacheClientDeckData(true);
        var deck = player.GetClientDeckData(1);
        // The parts keep a total of 0, while the deck sums further down carry one.
        Assert.Equal((1000, 200, 150, 100, 0), Values(deck.UnitStatus));
        Assert.Equal((500, 300, 100, 50, 0), Values(deck.WeaponStatus));
        // A sub unit lends 5 % of its figures, rounded up, so a defence of 150 gives 7.5 and then
        // 8. Slot 1 names user unit 0, which stands for an empty slot and adds nothing.
        Assert.Equal((50, 10, 8, 5, 0), Values(deck.SubEquipStatus));
        Assert.Equal((1550, 510, 258, 155, 2473), Values(deck.DeckStatusWithoutAbility));
        // The sub unit's ability raises the offence of a weapon of its attribute by 10 %, which is a little more in 32 bits.
        Assert.Equal((1550, 541, 258, 155, 2504), Values(deck.DeckStatus));

        // Removing the weapon clears the deck's reference to it and renews the view already in
        // hand, with no further cache call. The ability's 31 points vanish too, as they were taken
        // from the weapon's offence of 300.
        player.RemoveWeaponData([5]);
        Assert.Equal((1050, 210, 158, 105, 1523), Values(deck.DeckStatus));
        Assert.Equal(0, player.DeckDataList![0].main_user_weapon_id);
    }

    [Theory]
    [InlineData(1, 101, 0)]
    [InlineData(2, 0, 0)]       // another attribute than the weapon's
    [InlineData(3, 0, 99)]
    [InlineData(4, 0, 51)]
    public void AbilitiesAddToTheDeck(int ability, int offense, int hp)
    {
        // One set holds only hit points and the other only offence, so a percentage taken from the
        // wrong set would come out as 0.
        var added = ClientDeckData.GetAbilityAddStatus(3, new(1000, 0, 0, 0), new(0, 1000, 0, 0),
            ONYR.Data.Master.Base.MasterData.Ability[ability]);
        Assert.Equal((offense, hp), (added.Offense, added.Hp));
    }

    [Fact]
    public void ADeckOfFixedStrengthNeedsNoPlayer()
    {
        var deck = new ClientDeckData(1);
        Assert.Equal((4000, 300, 200, 100, 0), Values(deck.DeckStatus));
        // `Assert.Empty` fails on null, so the list has to exist even without a player.
        Assert.Empty(deck.AbilityDataList!);
    }

    [Fact]
    public void OnlyNewRecordsAreComputedAgain()
    {
        var player = Owner(new() { deck_number = 1, main_user_unit_id = 1, main_user_weapon_id = 5 });
        player.CacheClientUnitData(true);
        var view = player.GetClientUnitData(2);
        // The record is changed in place. With `true` the cache sees the same record and keeps the
        // old figures; `false` forces the calculation.
        player.GetUnitData(2)!.level = 1;
        player.CacheClientUnitData(true);
        Assert.Equal(1000, view.BaseStatus.Hp);
        player.CacheClientUnitData(false);
        Assert.Equal(100, view.BaseStatus.Hp);
        // A new record under the same id is calculated even with `true`, but the view object
        // stays, so references held elsewhere see the new figures.
        player.UnitDataList = [UserUnitData.Create(2, 1, 60, 1)];
        player.CacheClientUnitData(true);
        Assert.Same(view, player.GetClientUnitData(2));
        Assert.Equal(1000, view.BaseStatus.Hp);
    }

    [Fact]
    public void AbilitySlotsShowEmptyOnesToo()
    {
        // The weapon fills only main slot 2. Main slot 1 and the one slot that is not main still
        // appear, with ability id 0.
        var slots = new ClientWeaponAbilityData(
            UserWeaponData.Create(9, 1, 1, 0, 0, [new() { ability_id = 4, main_flag = true, slot_number = 2 }])).AbilityArray;
        Assert.Equal([(true, 1, 0), (true, 2, 4), (false, 1, 0)],
            slots.Select(slot => (slot.main_flag, slot.slot_number, slot.ability_id)));
    }
}
