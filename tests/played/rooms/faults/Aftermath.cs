using System.Collections.Generic;
using System.Linq;
using ONYR.Data.WebAPI;
using ONYR.Data.WebAPI.BigBattleMenu.Response;
using ONYR.Server.Raids;
using Xunit;

namespace ONYR.Tests.Rooms.Faults;

/// <summary>What must hold after every raid, whatever has gone wrong in it.</summary>
public static class Aftermath
{
    private const int ContinuePrice = 50;

    /// <summary>Clocks show whole seconds and are up to a second behind. The links' delays add the rest.</summary>
    public const double ClockTolerance = 2.3;

    public static GetBigBattleResultResponseData? ResultOf(FaultyRaid raid, Partner one) =>
        raid.All.Server.With(store => store.Find<GetBigBattleResultResponseData>(one.Before.User, $"{raid.Number} 1"));

    public static void Check(FaultyRaid raid)
    {
        AllAgree(raid);
        Assert.True(raid.Agreement.Differences.Count == 0, string.Join('\n', raid.Agreement.Differences.Prepend("What the members saw:")));
        foreach (var one in raid.Party) IsPaidOnce(raid, one);
        if (Hearing.Complaint(raid.Party.Select(one => one.Game)) is { } unheard) Assert.Fail(unheard);
        NothingIsLeft(raid);
    }

    /// <summary>Those who stayed have seen what the server has written down, and nobody has paid for another's fault.</summary>
    private static void AllAgree(FaultyRaid raid)
    {
        var state = raid.Record?.State;
        var verdict = raid.All.Server.With(store => store.Find<Verdict>(raid.Number, 1));
        var dead = new HashSet<string>();
        foreach (var (place, one) in raid.Party.Index())
        {
            Assert.Empty(one.Fighter.DiedTwice);
            Assert.Empty(one.Fighter.Ghosts);
            var isPaid = ResultOf(raid, one) is not null;
            Assert.True(one.IsVictim || !one.Told.Exists(text => text.Contains("クリックではじめる")),
                $"Player {place} had no fault, and was sent to the title.");
            if (!one.IsVictim && raid.Record?.Member(one.Before.User) is { HasStarted: true })
                Assert.True(isPaid || state == RaidState.Lost, $"Player {place} had no fault, and has neither won nor lost.");
            if (one.Fighter.LastSight is not { } sight) continue;
            if (sight.IsWon && !one.IsVictim) Assert.True(isPaid, $"Player {place} has seen a win, and is not paid.");
            if (!isPaid) continue;
            Assert.True(sight.IsWon && state == RaidState.Won, $"Player {place} is paid without a win.");
            Assert.Equal(verdict!.ClearTime, sight.Time);
            Assert.Equal(verdict.MissionGrades, sight.Grades);
            dead.Add(sight.DeadEnemies);
        }
        Assert.True(dead.Count <= 1, "The dead differ: " + string.Join(" | ", dead));
        if (state == RaidState.Won) Assert.Contains(verdict!.ClearTime, raid.Party.Select(one => one.Fighter.WinTime));
    }

    /// <summary>The account has gained its stored result, and has lost at most one continue for each fall.</summary>
    private static void IsPaidOnce(FaultyRaid raid, Partner one)
    {
        var (owed, now) = (Owed(raid, one), Purse.Of(raid.All.Server, one.Before.User));
        var continues = Enumerable.Range(0, one.Fighter.Falls + 1);
        Assert.Contains(now, continues.Select(paid => owed with { Coins = owed.Coins - paid * ContinuePrice }));
    }

    public static int ContinuesOf(FaultyRaid raid, Partner one) =>
        (Owed(raid, one).Coins - Purse.Of(raid.All.Server, one.Before.User).Coins) / ContinuePrice;

    private static Purse Owed(FaultyRaid raid, Partner one) =>
        ResultOf(raid, one) is { } result ? raid.All.Server.With(_ => one.Before.With(result)) : one.Before;

    /// <summary>That everybody has a way on is what ends a raid; a silent link may outlast that by the service's limit.</summary>
    private static void NothingIsLeft(FaultyRaid raid) =>
        raid.All.Worlds.Until(() => raid.All.Server.Rooms.Service.Count == (0, 0), "the end of all rooms and links", seconds: 12);
}
