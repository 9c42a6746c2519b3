using System.Collections.Concurrent;
using System.Collections.Generic;
using System.Linq;
using System;
using ONYR.Battle.Events;
using ONYR.Battle.Stage;
using ONYR.Data.Code;
using ONYR.Data.Const;
using ONYR.Data.DataCache;
using ONYR.Data.Master.Base;
using ONYR.Engine;
using ONYR.Server.Raids;
using ONYR.Tools;
using ONYR.UI.Scenes.BigBattle;
using static ONYR.Data.Code.WeaponType;
using static ONYR.Tests.Raids.RaidGame;
using static ONYR.UI.Scenes.BigBattle.BigBattleManager;

namespace ONYR.Tests.Rooms;

/// <summary>
/// "./test parties N [FIRST]": how one to four scripted players at the recommended level fare in each raid, from N fights of four.
/// Fewer players fight more often, since chance tells more there: alone, one fight may take half as long again as the next.
/// It fails when a party loses, when friends need longer for a win than the quickest of them alone or get a lower grade, when somebody
/// whose friend leaves has it harder than alone, and when sounds are missed.
/// </summary>
public static class Parties
{
    /// <summary>Who is left alone meets the same as who came alone, so that only chance sets their times apart.</summary>
    private const double LeftToAlone = 1.5;

    private static readonly Party[] parties =
    [
        new(SWORD, LANCE, BOW, SWORD), new(SWORD, LANCE, BOW), new(SWORD, LANCE), new(LANCE, SWORD) { IsLeft = true },
        new(SWORD), new(LANCE), new(BOW),
    ];

    private sealed record Party(params WeaponType[] Weapons)
    {
        /// <summary>The first is left alone as soon as the fight has begun.</summary>
        public bool IsLeft { get; init; }

        public override string ToString() => string.Join(' ', Weapons) + (IsLeft ? " leaves" : "");
    }

    private sealed record Fight(int Stage, Party Party, bool IsWon, int Seconds, int Falls, double Health, string? Unheard,
        GradeRankType Grade);

    /// <param name="Seconds">What a win takes, with the fights that were lost before it.</param>
    /// <param name="Grade">The mean; the best is 1.</param>
    private sealed record Score(int Lost, double Seconds, double Grade);

    public static int Survey(int count, int first)
    {
        var all = from stage in new[] { LastNight, Gatekeeper, Procession, BurningStreet }
                  from party in parties
                  from seed in Enumerable.Range(first, count * 4 / party.Weapons.Length)
                  select (stage, party, seed);
        var fights = new ConcurrentBag<Fight>();
        LongRuns.SideBySide(all, one => fights.Add(Play(one.stage, one.party, one.seed)));

        Console.WriteLine("raid     party                 won seconds falls health left, grades");
        var helps = true;
        foreach (var raid in fights.GroupBy(fight => fight.Stage).OrderBy(raid => raid.Key))
        {
            var alone = new Dictionary<WeaponType, Score>();
            foreach (var party in parties.Reverse())
            {
                var score = Tell(raid.Key, party, [.. raid.Where(fight => fight.Party == party)]);
                if (party.Weapons is [var own]) alone[own] = score;
                else if (party.IsLeft) helps &= score.Seconds <= alone[party.Weapons[0]].Seconds * LeftToAlone;
                else helps &= score.Lost == 0 && score.Seconds <= party.Weapons.Min(one => alone[one].Seconds)
                    && score.Grade <= party.Weapons.Min(one => alone[one].Grade);
            }
        }
        Console.WriteLine(helps ? "Friends help." : "Somebody is better off alone, or a party has lost.");
        foreach (var fight in fights) if (fight.Unheard is { } unheard) Console.WriteLine($"{fight.Stage} {fight.Party}: {unheard}");
        return helps && fights.All(fight => fight.Unheard is null) ? 0 : 1;
    }

    /// <summary>Prints a line of the table.</summary>
    private static Score Tell(int stage, Party party, Fight[] fights)
    {
        var won = fights.Where(fight => fight.IsWon).ToList();
        var score = new Score(fights.Length - won.Count, fights.Sum(fight => (double)fight.Seconds) / won.Count,
            won.Select(fight => (double)fight.Grade).DefaultIfEmpty(double.PositiveInfinity).Average());
        var grades = won.CountBy(fight => fight.Grade).OrderBy(same => same.Key).Select(same => $"{same.Value} {same.Key}");
        Console.WriteLine($"{stage} {party,-21} {won.Count,2}/{fights.Length,-2} {score.Seconds,5:0} "
            + $"{fights.Average(fight => fight.Falls),5:0.0} {fights.Average(fight => fight.Health),5:0%} {string.Join(", ", grades)}");
        return score;
    }

    private static Fight Play(int stage, Party who, int seed)
    {
        using var all = new Gathering(who.Weapons.Length, seed, frameRate: 15);
        Member[] party = [.. all.All];
        foreach (var member in party) member.World.With(() => OpenAllStages(all.Server));
        all.Meet(party.Length, stage);
        foreach (var (member, weapon) in party.Zip(who.Weapons))
            member.World.With(() => member.World.Run(RaidRehearsal.Prepare(stage, weapon, level: 0)));
        all.SetOut(party);
        if (who.IsLeft) party[^1].World.With(() => BigBattleContinueManager.Instance.StartRoutine(
            BigBattleContinueManager.Instance.ConnectStageRetireApiRoutine()));
        all.Fight(party);

        var (falls, down) = (0, new bool[party.Length]);
        all.Until(() =>
        {
            for (var i = 0; i < party.Length; i++)
            {
                var isDown = party[i].Ask(() => RaidRehearsal.IsFighting && Own.IsDead);
                if (isDown && !down[i]) falls++;
                down[i] = isDown;
            }
            return party.All(member => member.Status is null or BigBattleStatus.WIN or BigBattleStatus.LOSE);
        }, "the end of the fight", seconds: 900);

        var (isWon, seconds) = (party.Any(member => member.Status == BigBattleStatus.WIN), party.Max(member => member.Ask(Seconds)));
        var health = party.Average(member => member.Ask(Health)) ?? 0;
        var unheard = Hearing.Complaint(party);
        if (!isWon) return new(stage, who, false, seconds, falls, health, unheard, default);
        all.Until(() => party.Any(member => GradeOf(member) != 0), "the grade", seconds: 30);
        var best = party.Select(GradeOf).Where(grade => grade != 0).Min();
        return new(stage, who, true, seconds, falls, health, unheard, (GradeRankType)best);

        int GradeOf(Member member) => all.Server.With(store => StageProgress.Of(store, member.UserId, stage)).BestGrade;
    }

    private static int Seconds() => BattleTimeManager.Validation() ? BattleTimeManager.Instance.ElapsedTime : 0;

    /// <summary>None for who has left.</summary>
    private static double? Health() =>
        StageManager.Validation() && Stage.UserPlayerChara.Exists() ? (double)Own.Parameter.Hp / Own.Parameter.MaxHp : null;
}
