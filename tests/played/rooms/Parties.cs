using System;
using System.Collections.Concurrent;
using System.Linq;
using ONYR.Battle.Events;
using ONYR.Data.Code;
using ONYR.Data.Const;
using ONYR.Data.DataCache;
using ONYR.Data.Master.Base;
using ONYR.Server.Raids;
using ONYR.Tools;
using static ONYR.Tests.Raids.RaidGame;
using static ONYR.UI.Scenes.BigBattle.BigBattleManager;

namespace ONYR.Tests.Rooms;

/// <summary>
/// "./test parties N [FIRST]": how four scripted players at the recommended level fare together in each raid, from N fights.
/// It fails when a party loses.
/// </summary>
public static class Parties
{
    private const int Size = 4;

    private sealed record Fight(int Stage, bool IsWon, int Seconds, int Falls, GradeRankType Grade);

    public static int Survey(int count, int first)
    {
        var all = from stage in new[] { LastNight, Gatekeeper, Procession, BurningStreet }
                  from seed in Enumerable.Range(first, count)
                  select (stage, seed);
        var fights = new ConcurrentBag<Fight>();
        LongRuns.SideBySide(all, one => fights.Add(Play(one.stage, one.seed)));

        Console.WriteLine("raid      won seconds falls grades");
        foreach (var raid in fights.GroupBy(fight => fight.Stage).OrderBy(raid => raid.Key))
        {
            var grades = raid.Where(fight => fight.IsWon).CountBy(fight => fight.Grade).OrderBy(same => same.Key)
                .Select(same => $"{same.Value} {same.Key}");
            Console.WriteLine($"{raid.Key} {raid.Count(fight => fight.IsWon),2}/{count,-2} {raid.Average(fight => fight.Seconds),5:0} "
                + $"{raid.Average(fight => fight.Falls),5:0.0} {string.Join(", ", grades)}");
        }
        return fights.All(fight => fight.IsWon) ? 0 : 1;
    }

    private static Fight Play(int stage, int seed)
    {
        using var all = new Gathering(Size, seed, frameRate: 15);
        Member[] party = [.. all.All];
        foreach (var member in party) member.World.With(() => OpenAllStages(all.Server));
        all.Meet(Size, stage);
        foreach (var member in party) member.World.With(() => member.World.Run(RaidRehearsal.Prepare(stage, OwnWeapon, level: 0)));
        all.SetOut(party);
        all.Fight(party);

        var (falls, down) = (0, new bool[Size]);
        all.Until(() =>
        {
            for (var i = 0; i < Size; i++)
            {
                var isDown = party[i].Ask(() => RaidRehearsal.IsFighting && Own.IsDead);
                if (isDown && !down[i]) falls++;
                down[i] = isDown;
            }
            return party.All(member => member.Status is null or BigBattleStatus.WIN or BigBattleStatus.LOSE);
        }, "the end of the fight", seconds: 900);

        var (isWon, seconds) = (party.Any(member => member.Status == BigBattleStatus.WIN), party.Max(member => member.Ask(Seconds)));
        if (!isWon) return new(stage, false, seconds, falls, default);
        all.Until(() => party.Any(member => GradeOf(member) != 0), "the grade", seconds: 30);
        var best = party.Select(GradeOf).Where(grade => grade != 0).Min();
        return new(stage, true, seconds, falls, (GradeRankType)best);

        int GradeOf(Member member) => all.Server.With(store => StageProgress.Of(store, member.UserId, stage)).BestGrade;
    }

    /// <summary>Of the deck with which the member has come.</summary>
    private static WeaponType OwnWeapon
    {
        get
        {
            var own = UserData.Player;
            var deck = own.DeckDataList!.Find(each => each.deck_number == UserData.CurrentDeckNumber)!;
            return (WeaponType)MasterData.Unit[own.GetUnitData(deck.main_user_unit_id)!.unit_id].weapon_type_id;
        }
    }

    private static int Seconds() => BattleTimeManager.Validation() ? BattleTimeManager.Instance.ElapsedTime : 0;
}
