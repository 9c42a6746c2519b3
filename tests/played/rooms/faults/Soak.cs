using System;
using static ONYR.Tests.Raids.RaidGame;
using static ONYR.Tests.Rooms.Faults.Fault;

namespace ONYR.Tests.Rooms.Faults;

/// <summary>
/// "./test soak N [FIRST]": each seed plays a row of <see cref="Cases"/>, and adds one to four faults at random moments.
/// How such a raid ends is open, so only <see cref="Aftermath"/> judges it. "./test soak 1 SEED" plays a failure again.
/// </summary>
public static class Soak
{
    /// <summary>About when the party leaves its waiting room, and when it has won.</summary>
    private const double SetOutSecond = 19, EndSecond = 78;

    /// <summary>The short one most often; the others have more fields, gimmicks, and bosses with a second form.</summary>
    private static readonly int[] stages = [BurningStreet, Gatekeeper, BurningStreet, LastNight, BurningStreet, Procession];

    private static readonly string[] calls =
        ["start_big_battle", "set_battle_start_time", "survival_status", "member_connection_status", "change_host_user", "lose", "clear"];

    public static string Play(int seed)
    {
        var (row, end) = (Cases.Table[seed % Cases.Table.Length], "");
        FaultTests.Play($"{seed}", seed, stages[seed / Cases.Table.Length % stages.Length], raid =>
        {
            raid.WaitsForAll = raid.Chance.Next(3) > 0;
            for (var left = raid.Chance.Next(1, 5); left > 0; left--)
            {
                var (victim, fault) = (raid.Party[Math.Max(0, raid.Chance.Next(-1, FaultyRaid.Size))], Draw(raid.Chance));
                var (from, to) = raid.Chance.Next(6) == 0 ? (1, SetOutSecond) : (SetOutSecond, EndSecond);
                raid.After(double.Lerp(from, to, raid.Chance.NextDouble()), () => raid.Strike(new([], Moment.Now, fault), victim));
            }
            raid.Play(row.Mishaps);
            Aftermath.Check(raid);
            end = $"{raid.Record?.State} after {raid.Now:0} s ({row.Name})";
        }, isMixed: true);
        return end;
    }

    private static Fault Draw(Random chance) => chance.Next(10) switch
    {
        0 or 1 => Cut,
        2 => Silence,
        3 => SilenceAndRetry,
        4 => Stall(chance.NextDouble() * 9),
        5 => Freeze(chance.NextDouble() * 14),
        6 => chance.Next(3) > 0 ? Kill : Close,
        7 => Silence.And(Kill),
        8 => Fall((Partner.FallChoice)chance.Next(3)),
        _ => LoseAnswer(calls[chance.Next(calls.Length)]),
    };
}
