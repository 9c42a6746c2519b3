/*
 * Loads the master database through ServerContext and checks that it is read anew, that a damaged
 * one stops the start, and that its rows make sense together in play. The database is built once
 * from the tables and handed over through the static FetchDatabase hook, which the constructor
 * sets again for each test. SetupDatabase must run before MasterData is read, and the tables of a
 * stage come in with Load, stage by stage. On top of that, Deck and Fight reckon how long fights
 * last and how much a player can take, to keep the stages in balance.
 */
using System;
using System.Collections;
using System.IO;
using System.Linq;
using ONYR.Content.Master;
using ONYR.Data.Code;
using ONYR.Data.Const;
using ONYR.Data.DataCache;
using ONYR.Data.Master;
using ONYR.Data.Master.Base;
using ONYR.Engine;
using ONYR.Testing;
using Plovak.Brova.Client.Network.WebAPI.Diagnostics;
using Xunit;

namespace ONYR.Tests;

/// <summary>The game's own database, loaded as at start-up.</summary>
public sealed class MasterLoadTests : IDisposable
{
    /// <summary>
    /// Building takes in all the tables, so the bytes are made on first use and then shared by the
    /// tests of this class.
    /// </summary>
    private static readonly Lazy<byte[]> database = new(() =>
    {
        var file = Path.GetTempFileName();
        MasterDatabaseBuilder.Build(Repository.Path("content/master"), file);
        var bytes = File.ReadAllBytes(file);
        File.Delete(file);
        return bytes;
    });

    private readonly HeadlessWorld world = new();
    private readonly ServerContext context;

    public MasterLoadTests()
    {
        context = world.Make<ServerContext>();
        Ship(database.Value);
    }

    public void Dispose() => world.Dispose();

    /// <summary>
    /// Hands the bytes over at once and returns an empty enumerator, so the routine that fetches
    /// them has nothing to wait for.
    /// </summary>
    private static void Ship(byte[] bytes) => ServerContext.FetchDatabase = received =>
    {
        received(new TextAsset(bytes));
        return Array.Empty<object>().GetEnumerator();
    };

    [Fact]
    public void EachStartReadsTheShippedFileAnew()
    {
        world.Run(context.SetupDatabase());
        var first = MasterData.Unit;
        // There are common tables, and what is made of them; those of a stage come with it.
        Assert.Equal("ほむら", MasterData.Unit[1001001].name);
        Assert.Equal(7, Enumerable.Range(1, 7).Count(id => MasterData.GetGoodsTypeDefine(id) is not null));
        // Null and not empty: no stage has been loaded yet.
        Assert.Null(MasterData.EnemyStatus);
        var copy = Path.Combine(Folders.Current.Data, "master_data.bytes");
        // The loaded tables are let go before the copy on disk is spoilt. The second start must
        // then succeed with as many units as the first, which it can't if it trusts that copy.
        context.ReleaseDatabase();
        File.WriteAllText(copy, "damaged");
        world.Run(context.SetupDatabase());
        Assert.NotSame(first, MasterData.Unit);
        Assert.Equal(first.Count, MasterData.Unit.Count);
        Assert.Empty(world.Errors);
    }

    [Fact]
    public void ADamagedFileFailsTheStart()
    {
        // The error has to be announced before the start that logs it.
        world.Expect("The master database is damaged.");
        Ship([1, 2, 3]);
        Assert.ThrowsAny<Exception>(() => world.Run(context.SetupDatabase()));
    }

    [Fact]
    public void EveryStageHasItsOwnTables()
    {
        world.Run(context.SetupDatabase());
        foreach (var stage in MasterData.BigBattleStage.Keys)
        {
            // Loading a stage changes what EnemyStatus, BigBattleMission and the drop lists hold,
            // so all checks of a stage come before the next Load.
            Load(stage);
            Assert.NotEmpty(MasterData.EnemyStatus!);
            foreach (var status in MasterData.EnemyStatus!.Values) Assert.True(MasterData.Enemy.ContainsKey(status.enemy_id));
            // A mission ends with a grade that no time limits, or the clock would run past its grades.
            foreach (var mission in MasterData.BigBattleMission!.Keys)
                Assert.Equal(0, MasterData.GetMissionClearDetailDic(mission).MaxBy(grade => grade.Key).Value.value);
            for (var probability = 1; probability <= 4; probability++)
                Assert.All(MasterData.GetMasterDropItemGroupList(probability), group => Assert.NotEmpty(group.dropItemDataList));
        }
    }

    [Fact]
    public void EveryAwakeningShowsAScrollThatItUses()
    {
        world.Run(context.SetupDatabase());
        var scrolls = Setting("unit_arousal_scroll_setting");
        foreach (var row in MasterData.UnitArousal.Values)
        {
            var unit = MasterData.Unit[row.before_unit_id];
            // The scroll is chosen by the weapon type and rarity from before the awakening, and
            // must be among the items that the awakening takes.
            Assert.Contains(scrolls.GetArousalScrollData(unit.weapon_type_id, unit.rarity_id)!.itemId,
                MasterData.CreateUnitArousalItems(row.unit_arousal_item_group_id).Select(item => item.material_item_id));
        }
        scrolls = Setting("weapon_arousal_scroll_setting");
        // Rows with 0 name no weapon to turn into, so there is no scroll to show for them.
        foreach (var row in MasterData.WeaponArousal.Values.Where(row => row.after_weapon_id != 0))
        {
            var weapon = MasterData.Weapon[row.before_weapon_id];
            Assert.Contains(scrolls.GetArousalScrollData(weapon.weapon_type_id, weapon.rarity_id)!.itemId,
                MasterData.GetWeaponArousalItemDataFormItemGroupId(row.weapon_arousal_item_group_id).Select(item => item.material_item_id));
        }

        // Single fails if the bundle is missing or if there are two whose names begin alike.
        static ArousalScrollDataSetting Setting(string name) =>
            Package.Open(Directory.GetFiles(Path.Combine(Folders.Current.Shipped, "..", "served", "AssetBundle", "StandAlone", "default"),
                name + "_*").Single())!.Load<ArousalScrollDataSetting>(name)!;
    }

    private void Load(int stage)
    {
        // Nine digits with leading zeros: 10010110 becomes 010010110.
        var id = $"{stage:D9}";
        context.SetupEnemyStatusDatabase(id);
        context.SetupDropItemDatabase(id);
        context.SetupBigBattleMissionDatabase(id);
        context.SetupBattleInsertDatabase(id);
    }

    /// <summary>
    /// How long a party needs for a stage, and how many usual hits of its strongest enemy a player takes: plain attacks, one and a half a
    /// second. A wave is reckoned to have two of each small enemy.
    /// </summary>
    private (double Seconds, double Hits) Fight(int stage, int players, ClientDeckData.BasicStatus deck)
    {
        Load(stage);
        var enemies = MasterData.EnemyStatus!.Values.ToList();
        var waves = MasterData.BigBattleMission!.Count;
        var row = MasterData.BigBattleStage[stage];
        // An enemy with 600 hit points and 30 defence, against 130 offence, takes 6 hits, or 4
        // seconds for one player and 1 for four. A small enemy in a stage with three waves counts
        // six times.
        var seconds = enemies.Sum(enemy =>
        {
            var isBoss = MasterData.Enemy[enemy.enemy_id].enemy_type == 3;
            // The correction is a percentage of the hit points and holds for a lone player only:
            // 50 halves them.
            var alone = players > 1 ? 1
                : (isBoss ? row.solo_boss_enemy_hit_point_correction_factor : row.solo_enemy_hit_point_correction_factor) / 100.0;
            var count = MasterData.Enemy[enemy.enemy_id].enemy_type == 1 ? 2 * waves : 1;
            // At least 1 damage a hit, or an enemy with more defence than the party's offence
            // would give a zero or negative time.
            return count * enemy.hit_point * alone / Math.Max(1, deck.Offense - enemy.defense) / 1.5 / players;
        });
        // An enemy 100 above the player's defence whose usual move has power 80 does 80 damage, so
        // 800 hit points last 10 hits. The enemy that hurts most decides.
        return (seconds, deck.Hp / Math.Max(1.0,
            enemies.Max(enemy => (enemy.offense - deck.Defense) * UsualPower(enemy.enemy_id) / 100.0)));

        // The move in the lowest action group counts as the usual one; an enemy without moves does
        // no damage.
        static int UsualPower(int enemyId) =>
            MasterData.EnemySkillParameter.Values.Where(move => move.enemy_id == enemyId)
                .MinBy(move => move.ai_action_group_id)?.power ?? 0;
    }

    private static ClientDeckData.BasicStatus Deck(int unit, int unitLevel, int weapon, int weaponLevel)
    {
        var player = new Player
        {
            DeckDataList = [new() { deck_number = 1, main_user_unit_id = 1, main_user_weapon_id = 1 }],
            UnitDataList = [UserUnitData.Create(1, unit, unitLevel, 1)],
            WeaponDataList = [UserWeaponData.Create(1, weapon, weaponLevel, 0, 0,
                UserWeaponData.CreateTemporaryWithAbility(weapon, 1, 0, 0).ability_list)],
        };
        // The status is read from the cache, so it has to be filled first. The deck's ids of 1 are
        // those given to the unit and the weapon above.
        player.CacheClientDeckData(true);
        return player.GetClientDeckData(1).DeckStatus;
    }

    [Fact]
    public void EarlyFightsAreEasyAndLateOnesNeedStrength()
    {
        world.Run(context.SetupDatabase());
        // The constants are set before the first deck is worked out.
        OnyrConst.Setup(OtherApiClientDebug.GetConstData());
        var starter = Deck(3001001, 1, 110106, 1);
        var middle = Deck(2003002, 30, 120103, 30);
        var strong = Deck(2004001, 50, 120104, 50);

        var (seconds, hits) = Fight(10010110, 1, starter);
        // At most 60 per cent of the time limit, since the reckoning has the player attack without
        // a break.
        Assert.InRange(seconds, 20, MasterData.BigBattleStage[10010110].solo_battle_time * 0.6);
        Assert.InRange(hits, 8, 40);

        (seconds, hits) = Fight(10010130, 4, middle);
        Assert.InRange(seconds, 60, MasterData.BigBattleStage[10010130].battle_time * 0.8);
        Assert.InRange(hits, 5, 20);
        // The other way round: a party of beginners must need at least the whole time limit here.
        Assert.InRange(Fight(10010130, 4, starter).Seconds, MasterData.BigBattleStage[10010130].battle_time, double.MaxValue);

        (seconds, hits) = Fight(10010140, 4, strong);
        Assert.InRange(seconds, 60, MasterData.BigBattleStage[10010140].battle_time * 0.8);
        Assert.InRange(hits, 5, 20);
        // The middle party, strong enough for the stage before, can stand 7 usual hits at most in
        // this one.
        Assert.InRange(Fight(10010140, 4, middle).Hits, 0, 7);
    }
}
