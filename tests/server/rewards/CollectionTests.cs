/*
 * Checks that the dictionary keeps what a player once had, and that all its enemies can be met.
 * The first test gives and sells a weapon and compares the entry before and after. The second
 * needs no play: it compares the master data of the dictionary with the enemies that fight in each
 * stage.
 */
using System;
using System.Linq;
using ONYR.Data.Code;
using ONYR.Data.Master.Base;
using ONYR.Server.Controllers;
using ONYR.Server.Players;
using ONYR.Server.Raids;
using Xunit;

namespace ONYR.Tests.Rewards;

/// <summary>The dictionary forgets nothing, and has no place that can't be filled.</summary>
public sealed class CollectionTests : IDisposable
{
    private const int Sword = 110104;

    private readonly Adventurer player = new();

    /// <summary>
    /// Each reading asks the server again, so a value to compare with later has to be kept in a
    /// variable. Single fails if the weapon is missing or listed twice.
    /// </summary>
    private (bool IsKnown, string Time) Entry => player.Call((DictionaryController book) => book.GetWeaponList()).base_weapon_list!
        .Where(line => line.base_weapon_id == Sword).Select(line => (line.display_flag, line.register_time)).Single();

    public void Dispose() => player.Dispose();

    [Fact]
    public void ASoldWeaponStays_WithTheTimeOfItsFirstComing()
    {
        Assert.Equal((false, ""), Entry);
        Give();
        var first = Entry;
        player.SleepUntil(_ => true);
        // A second sword on a later day must not overwrite the time of the first.
        Give();
        var swords = player.Look(owned => owned.Weapons.Where(sword => sword.weapon_id == Sword).Select(sword => sword.user_weapon_id));
        player.Call((WeaponController smith) => smith.ExecuteWeaponSale(new() { sale_user_weapon_id_list = [.. swords] }));
        Assert.DoesNotContain(player.Look(owned => owned.Weapons), weapon => weapon.weapon_id == Sword);
        Assert.Equal((true, first.Time), Entry);

        void Give() => player.Look(owned => owned.Give(Goods.Of(GoodsTypeKind.WEAPON, 1, Sword)));
    }

    [Fact]
    public void EveryListedEnemyIsMetInEachStageInWhichItFights()
    {
        var listed = player.Call((DictionaryController book) => book.GetEnemyList()).enemy_list!.Select(enemy => enemy.enemy_id).ToList();
        var met = player.Game.Server.With(_ => MasterData.BigBattleStage.Keys.SelectMany(id =>
        {
            var known = MasterData.GetDictionaryEnemyIds(id);
            var fighting = StageFacts.Of(id).Enemies.Intersect(listed).ToHashSet();
            // Both directions count: an enemy that fights but isn't known could not be entered
            // from this stage, and a known one that doesn't fight there would be entered wrongly.
            // Order and duplicates don't matter.
            Assert.True(fighting.SetEquals(known), $"dictionary_enemy needs {string.Join(", ", fighting)} for the stage {id}.");
            return known;
        }).ToList());
        // With an empty list the next check would pass without saying anything.
        Assert.NotEmpty(listed);
        Assert.Empty(listed.Except(met));
    }
}
