/*
 * Turns each row of the table into a test and checks how its raid has ended. A nested class asks
 * Share for the names of its rows; Play(name) finds the row and hands the longer Play a script
 * that lets the mishaps strike and then compares the outcome. The longer Play owns the raid, and
 * turns a failure into one report with a log file.
 */
using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using ONYR.Rooms;
using ONYR.Server.Raids;
using ONYR.Testing;
using Xunit;

namespace ONYR.Tests.Rooms.Faults;

/// <summary>Plays all <see cref="Cases"/> with one fixed seed. Only classes run side by side, so the rows are dealt to four.</summary>
public static class FaultTests
{
    /// <summary>
    /// Must match the nested classes, which take the remainders 0 to 3: with 5 here, rows 4, 9 and
    /// so on would run nowhere.
    /// </summary>
    private const int Shares = 4;

    public static TheoryData<string> Share(int share) => [.. Cases.Table.Where((_, row) => row % Shares == share).Select(one => one.Name)];

    public static void Play(string name)
    {
        var row = Cases.Table.Single(one => one.Name == name);
        Play(name, seed: 1, Gathering.Stage, raid =>
        {
            raid.Play(row.Mishaps);
            Aftermath.Check(raid);
            // Without this a row would pass though its fault had never struck.
            Assert.True(raid.MishapsLeft == 0 && !raid.OwesLoss, "A mishap's moment never came.");
            if (row.End is { } end) Assert.Equal(end, raid.Record!.State);
            // A row without a fixed End needs both outcomes: "the last falls as the boss dies"
            // expects [0, 1, 2, 3], but [] if the raid is lost.
            Assert.Equal(raid.Record!.State == RaidState.Lost ? [] : row.Paid,
                Enumerable.Range(0, FaultyRaid.Size).Where(place => Aftermath.ResultOf(raid, raid.Party[place]) is not null));
            Assert.Equal(row.Continues, raid.Party.Sum(one => Aftermath.ContinuesOf(raid, one)));
            // The counts are exact, so words shown once too often fail as well. An empty Who
            // yields no keys, and nothing is checked.
            Assert.All(row.Told.Who.CountBy(place => place), told =>
                Assert.Equal(told.Value, raid.Party[told.Key].Told.Count(text => text.Contains(row.Told.Words))));
            if (row.Untold is { } wrong) Assert.DoesNotContain(raid.Party.SelectMany(one => one.Told), text => text.Contains(wrong));
            // Its host may have fallen silent.
            Assert.All(raid.Party, one => Assert.InRange(one.LongestReturn, 0, RoomLimits.Usual.SilenceSeconds + 4));
            // Where nobody has stayed, only the server's snapshot is left, which may be older than a heal.
            if (raid.Party.Any(one => !one.IsVictim))
                Assert.All(raid.Party.SelectMany(one => one.Fighter.Returns), change => Assert.InRange(change, 0, 0.1));
        });
    }

    /// <summary>A failure tells the seed, the mishaps and where everybody stands. The logs are judged as the raid is put away.</summary>
    public static void Play(string name, int seed, int stage, Action<FaultyRaid> play, bool isMixed = false)
    {
        var (story, chronicle) = ("", new List<string>());
        try
        {
            using var raid = new FaultyRaid(seed, stage, isMixed);
            // The finally reads both while the raid still exists. The catch runs only after the
            // raid is disposed of, and so reports a failure of that step too.
            try { play(raid); }
            finally { (story, chronicle) = ($"{raid}", raid.Chronicle); }
        }
        catch (Exception e)
        {
            var file = Path.Combine(Directory.CreateDirectory(Repository.Path("artifacts/raids")).FullName, name + ".log");
            File.WriteAllLines(file, chronicle);
            throw new InvalidOperationException($"Seed {seed}, stage {stage}; the games' logs are in {file}\n{story}\n", e);
        }
    }

    public sealed class First
    {
        [Theory, MemberData(nameof(Share), 0, MemberType = typeof(FaultTests))]
        public void TheRaidSurvives(string name) => Play(name);
    }

    public sealed class Second
    {
        [Theory, MemberData(nameof(Share), 1, MemberType = typeof(FaultTests))]
        public void TheRaidSurvives(string name) => Play(name);
    }

    public sealed class Third
    {
        [Theory, MemberData(nameof(Share), 2, MemberType = typeof(FaultTests))]
        public void TheRaidSurvives(string name) => Play(name);
    }

    public sealed class Fourth
    {
        /// <summary>
        /// Remainder 3 stands for rows 3, 7, 11 and so on.
        /// </summary>
        [Theory, MemberData(nameof(Share), 3, MemberType = typeof(FaultTests))]
        public void TheRaidSurvives(string name) => Play(name);
    }
}
