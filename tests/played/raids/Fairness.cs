using System;
using System.Collections.Concurrent;
using System.Linq;
using Engine.Extensions;
using ONYR.Battle.Events;
using ONYR.Data.Code;
using ONYR.Data.Const;
using ONYR.Data.DataCache;
using ONYR.Server.Raids;
using ONYR.UI.Common.Base;
using ONYR.UI.Utility.Battle;
using static ONYR.Tests.Raids.RaidGame;
using static ONYR.UI.Scenes.BigBattle.BigBattleManager;

namespace ONYR.Tests.Raids;

/// <summary>
/// "./test fairness N [FIRST]": how a lone player fares in each raid with each weapon, from N fights. It fails when an attentive one at
/// the recommended level loses more than one in ten, or needs over a third longer with one weapon than with another.
/// </summary>
public static class Fairness
{
    private const double MostLost = 0.1, SlowestToQuickest = 4.0 / 3;

    private static readonly WeaponType[] weapons = [WeaponType.SWORD, WeaponType.LANCE, WeaponType.BOW];

    /// <summary>Level 0 is the recommended one. The longest fights come first, so that no processor waits for them at the end.</summary>
    private static readonly Player[] players =
    [
        new(LastNight, PlayStyle.Attentive, 0), new(Gatekeeper, PlayStyle.Attentive, 0), new(Procession, PlayStyle.Attentive, 0),
        new(BurningStreet, PlayStyle.Attentive, 0), new(BurningStreet, PlayStyle.Blunt, 0), new(BurningStreet, PlayStyle.Attentive, 15),
    ];

    private sealed record Player(int Stage, PlayStyle Style, int Level);

    private sealed record Fight(bool IsWon, double Seconds, double Health, GradeRankType Grade);

    public static int Survey(int count, int first)
    {
        var all = from player in players from weapon in weapons from seed in Enumerable.Range(first, count) select (player, weapon, seed);
        var fights = new ConcurrentBag<(Player Player, WeaponType Weapon, Fight Fight)>();
        LongRuns.SideBySide(all, one => fights.Add((one.player, one.weapon, Play(one.player, one.weapon, one.seed))));

        Console.WriteLine("raid     player    level weapon   won seconds health left, grades");
        var isFair = true;
        foreach (var player in players)
        {
            var times = weapons.Select(weapon => Tell(player, weapon,
                [.. fights.Where(one => one.Player == player && one.Weapon == weapon).Select(one => one.Fight)])).ToList();
            if (player is { Style: PlayStyle.Attentive, Level: 0 }) isFair &= times.Max() <= times.Min() * SlowestToQuickest;
        }
        Console.WriteLine(isFair ? "The weapons are equals." : "A weapon loses too often, or takes too long.");
        return isFair ? 0 : 1;
    }

    /// <summary>Prints a line of the table, and gives the mean time of a win: without end when too many are lost.</summary>
    private static double Tell(Player player, WeaponType weapon, Fight[] fights)
    {
        var won = fights.Where(fight => fight.IsWon).ToList();
        var seconds = won.Select(fight => fight.Seconds).DefaultIfEmpty().Average();
        var health = won.Select(fight => fight.Health).DefaultIfEmpty().Average();
        var grades = won.CountBy(fight => fight.Grade).OrderBy(same => same.Key).Select(same => $"{same.Value} {same.Key}");
        Console.WriteLine($"{player.Stage} {player.Style,-9} {player.Level,5} {weapon,-5} {won.Count,3}/{fights.Length,-2} {seconds,5:0} "
            + $"{health,5:0%} {string.Join(", ", grades)}");
        return fights.Length - won.Count > fights.Length * MostLost ? double.PositiveInfinity : seconds;
    }

    private static Fight Play(Player player, WeaponType weapon, int seed)
    {
        using var raid = new RaidGame(null, seed: seed);
        raid.EnterAlone(player.Stage, weapon, player.Level);
        ScriptedPlayer.Start(player.Style);
        raid.World.Until(() => Director.IsDecided, $"the end of the fight with seed {seed}", seconds: 800);
        var fight = new Fight(Director.bigBattleStatus == BigBattleStatus.WIN, BattleTimeManager.Instance.ElapsedTime,
            (double)Own.Parameter.Hp / Own.Parameter.MaxHp, default);
        if (!fight.IsWon) return fight;
        raid.World.Until(() => NavigationHelper.CompareScene(SceneType.BIG_BATTLE_RESULT_SCENE), "the result", seconds: 30);
        var id = UserData.Player.Status!.user_id;
        return fight with { Grade = (GradeRankType)raid.Server.With(store => StageProgress.Of(store, id, player.Stage)).BestGrade };
    }
}
