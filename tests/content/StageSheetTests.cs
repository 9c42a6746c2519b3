/*
 * Tests the way of a stage from YAML text to records and back. Read parses a text with
 * StageSheetReader, and WriteAndCompare writes the sheet with StageSheetWriter, reads the result
 * again and compares all values by path. On these rest the tests with the real stages, both as
 * they are and after random edits by Edit and Changed, which call each other to walk through the
 * records. Others check how names, places and conditions are resolved, and that a slip is reported
 * with its line.
 */
using System;
using System.Collections;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Numerics;
using ONYR.Battle.Combat;
using ONYR.Battle.Stage;
using ONYR.Content.Sceneries;
using ONYR.Engine;
using ONYR.Testing;
using Xunit;

namespace ONYR.Tests;

public sealed class StageSheetTests
{
    private const string Street = "st_010010110";

    private static IEnumerable<string> Names =>
        SourceText.Files(Repository.Path("content/stages"), "*.yaml").Select(file => Path.GetFileNameWithoutExtension(file));

    public static TheoryData<string> Stages => [.. Names];

    private static string TextOf(string stage) => SourceText.Read(Repository.Path($"content/stages/{stage}.yaml"));

    /// <summary>
    /// Without a list from the caller any problem fails the test, and the message shows the text
    /// that caused it. A caller that passes told expects problems and looks at them itself.
    /// </summary>
    private static StageSheet Read(string stage, string text, ContentProblems? told = null)
    {
        var problems = told ?? [];
        var sheet = StageSheetReader.Read(YamlFile.Read(text, stage + ".yaml", problems)!, problems);
        Assert.True(told is not null || problems.Count == 0, $"{problems}\n{text}");
        return sheet;
    }

    /// <summary>
    /// The written text has to be read without any problem and give the same values in the same
    /// order. Paths are compared too, so a record that has moved within its list is noticed.
    /// </summary>
    private static string WriteAndCompare(StageSheet sheet, string? original = null)
    {
        var text = StageSheetWriter.Write(sheet, original);
        var (wanted, read) = (Values(sheet.Stage, "").ToList(), Values(Read(sheet.Name, text).Stage, "").ToList());
        Assert.True(wanted.SequenceEqual(read), $"{wanted.Zip(read).FirstOrDefault(pair => !pair.First.Equals(pair.Second))}");
        return text;
    }

    /// <summary>Every value of a record with its path, so that a failure names the first that differs.</summary>
    private static IEnumerable<(string Path, object? Value)> Values(object? value, string path) => value switch
    {
        IList items => items.Cast<object>().SelectMany((item, i) => Values(item, $"{path}[{i}]")),
        null or string or ValueType => [(path, value)],
        _ => RecordFields.Of(value.GetType()).SelectMany(field => Values(field.Get(value), $"{path}.{field.Name}")),
    };

    [Theory]
    [MemberData(nameof(Stages))]
    public void AStageIsWrittenBackWithTheSameRecordsAndItsShortWords(string stage)
    {
        var sheet = Read(stage, TextOf(stage));
        var text = WriteAndCompare(sheet);
        Assert.Equal(sheet.Names, Read(stage, text).Names);
        // These long forms may appear in the written text only if the stage itself spells them
        // out. A writer that fell back on them would keep the records right but lose the short
        // words.
        Assert.All((string[])["uniqueId:", "walls:", "starts:", "terrain:"], spelt =>
            Assert.True(TextOf(stage).Contains(spelt) || !text.Contains(spelt), text));
    }

    [Fact]
    public void EachSceneryIsPaintedForTheSizeOfAField()
    {
        var fields = Names.SelectMany(stage => Read(stage, TextOf(stage)).Stage.battleFieldDataList).Select(FieldLayout.WordsOf).ToList();
        // Side and Far are half the extent of a field: 7 and 18 belong to a field of 14 by 36.
        // Each scenery needs at least one field with its name and exactly that size.
        Assert.All(SceneriesStep.All, made =>
            Assert.Contains(fields, field => (field.Scenery, field.Size) == (made.Name, new Vector2(2 * made.Side, 2 * made.Far))));
    }

    /// <summary>
    /// One small sheet with two fields shows how each kind of reference is resolved.
    /// </summary>
    [Fact]
    public void NamesBecomeIdsAndPlacesCountFromTheirField()
    {
        var stage = Read("st_000001001", """
            conditions: { win: [ogre] }
            fields:
              - field: { size: [14, 36], start: [0, -14], exit: [0, 17] }
                enemies: { imps: { status: 1, at: [[-2, 4], [2, 4]] }, more: { status: 1, hidden: true } }
                gimmicks: { gate: { Gate: gimmick_gate, at: [0, 15] } }
                events: { come: { Appear: more, when: imps <= 40% }, open: { OpenGate: gate, when: after imps.2 } }
                mission: { id: 1, groups: [imps, more], then: open }
              - field: { start: [0, -9] }
                enemies: { ogre: { status: 2, at: [1, 2], turn: 180 } }
            """).Stage;
        var (first, second) = (stage.battleFieldDataList[0], stage.battleFieldDataList[1]);
        // Enemies are listed in the order of the sheet: the two places of imps come first, then
        // more.
        var (imps, more, events) = (first.enemyDataList[..2], first.enemyDataList[2], first.eventDataGroup);
        // The sheet has no move event of its own; it comes from "then: open" in the mission
        // together with the exit.
        var (come, open, move) = (events.appearEventDataList[0], events.openGateEventDataList[0], events.moveBattleFieldEventDataList[0]);
        // The number in the name st_000001001 becomes the id.
        Assert.Equal(1001, stage.id);
        Assert.Equal([second.enemyDataList[0].uniqueId], stage.winOrLoseConditionData.targetEnemyUniqueIds);
        Assert.Equal([imps[1].groupId, more.groupId], first.missionData.completeConditions[0].groupIds);
        Assert.Equal((AppearEventType.WHOLE_GROUP_HP_PERCENTAGE, 40, imps[0].groupId),
            (come.appearEventType, come.hpPercentage, come.callerGroupIds[0]));
        // Members are counted from 1 in the sheet, so imps.2 is the enemy at index 1. Completing
        // the mission sets off open, and open refers to the move event.
        Assert.Equal((imps[1].uniqueId, move.uniqueId, open.uniqueId),
            (open.uniqueIdOfCaller, open.uniqueIdOfMoveBattleFieldEvent, first.missionData.completeEventId));
        Assert.Equal(second.playerSetPositionDataList[0].groupIndex, move.groupIndexOfTarget);
        // The move is called by a collider of the first field, which has to be a trigger.
        Assert.True(first.colliderDataList.Single(box => box.uniqueId == move.uniqueIdOfCaller).isTrigger);
        // The two numbers of a place are x and z. So [1, 2] becomes (1, 0, 2), added to the
        // position of the field.
        Assert.Equal(second.position + new Vector3(1, 0, 2), second.enemyDataList[0].position);
    }

    [Theory]
    [InlineData("groups: [ringleader, imps, swallows]", "groups: [ringleader, imps, swalows]", "\"swalows\" is not the name of a set")]
    [InlineData("OpenGate: gate", "OpenGate: imps", "\"imps\" is not the name of one object")]
    [InlineData("OpenGate: gate", "Open: gate", "Its kind is missing")]
    [InlineData("hidden: true", "hiden: true", "EnemyData has no such value")]
    [InlineData("when: imps <= 40%", "when: imps < 40%", "can't set this off")]
    [InlineData("light: NIGHT", "light: DUSK", "is not one of NOON")]
    [InlineData("start: [0, -14]", "start: [0, far]", "is not made of numbers")]
    public void ASlipIsToldWithItsLine(string right, string wrong, string complaint)
    {
        var (text, problems) = (SourceText.Read(Repository.Path($"tests/fixtures/stages/{Street}.yaml")), new ContentProblems());
        Read(Street, text.Replace(right, wrong), problems);
        var line = text[..text.IndexOf(right)].Count(letter => letter == '\n') + 1;
        Assert.Contains(problems, problem => problem.Text.Contains(complaint) && problem.Line == line);
    }

    /// <summary>Whatever an editor may do: any value changed, and records added, dropped and put in another order.</summary>
    [Theory]
    [MemberData(nameof(Stages))]
    public void AnEditedStageIsWrittenBackWithTheSameRecords(string stage)
    {
        // The fixed seed repeats the same edits in each run, so a failure can be reproduced.
        var dice = new Random(1);
        // The share is the chance of each value to be changed, from very few up to all of them at
        // 1. The dice run on between rounds, so the two rounds with 0.01 differ.
        foreach (var share in (double[])[0.002, 0.01, 0.01, 0.05, 0.3, 1])
        {
            // Read anew for each round, because Edit changes the records in place.
            var sheet = Read(stage, TextOf(stage));
            foreach (var field in sheet.Stage.battleFieldDataList) Edit(field, dice, share);
            Edit(sheet.Stage.winOrLoseConditionData, dice, share);
            sheet.Stage.eventDataGroup.retreatEventDataList.Add(
                new() { elapsedTime = 5, retreatEventType = RetreatEventType.ELAPSED_TIME });
            WriteAndCompare(sheet);
            // If the stage opens with a comment line, writing with the original text at hand must
            // keep that line at the top. Otherwise nothing is asked of the start.
            Assert.StartsWith(TextOf(stage).Split('\n')[0] is ['#', ..] comment ? comment : "", WriteAndCompare(sheet, TextOf(stage)));
        }
    }

    /// <summary>
    /// Changes the record itself and returns it, so that Changed can use the result as a value.
    /// </summary>
    private static object Edit(object record, Random dice, double share)
    {
        foreach (var value in RecordFields.Of(record.GetType()))
        {
            var old = value.Get(record);
            if (RecordFields.ItemType(value.Type) is { } item)
            {
                // A missing list counts as empty. Each item is dropped with a quarter of the
                // share, so at a share of 1 about one in four goes; those that stay are passed to
                // Changed.
                var items = ((IList?)old ?? Array.Empty<object>()).Cast<object>()
                    .Where(_ => dice.NextDouble() > share / 4)
                    .Select(one => (object?)Changed(one, item, dice, share)).ToList();
                // The upper bound is exclusive, so with 1 added the new item can also land at the
                // end.
                if (dice.NextDouble() < share) items.Insert(dice.Next(items.Count + 1), Changed(null, item, dice, share));
                value.Set(record, RecordFields.MakeList(value.Type, items));
            }
            else value.Set(record, Changed(old, value.Type, dice, share));
        }
        return record;
    }

    /// <summary>
    /// Returns either the old value or a random one of the same type. Whole numbers come from just
    /// five values, from -1022 to 1022 in steps of 511, and the strings are ones that YAML could
    /// misread if they were not quoted.
    /// </summary>
    private static object Changed(object? old, Type type, Random dice, double share)
    {
        // Few whole numbers, so that many of the changed ids are the same.
        var fresh = type == typeof(int) ? dice.Next(-2, 3) * 511
            : type == typeof(float) ? Number()
            : type == typeof(bool) ? dice.Next(2) == 0
            : type == typeof(string) ? dice.GetItems(["", "null", "a: b, \"c\"\n#d", " 朱鬼 ", "007"], 1)[0]
            : type == typeof(Vector2) ? new Vector2(Number(), Number())
            : type == typeof(Vector3) ? new Vector3(Number(), dice.Next(2) * Number(), Number())
            : type == typeof(Quaternion) ? Maths.Euler(dice.Next(2) * Number(), dice.Next(360), 0)
            : type.IsEnum ? Enum.GetValues(type).GetValue(dice.Next(Enum.GetValues(type).Length))
            : null;
        // No fresh value means that the type is a record. It is created if missing, and then its
        // fields are changed one by one.
        if (fresh is null) return Edit(old ?? Activator.CreateInstance(type)!, dice, share);
        // A missing value is always filled, whatever the share.
        return old is null || dice.NextDouble() < share ? fresh : old;

        // From -100 up to, but not including, 100.
        float Number() => dice.NextSingle() * 200 - 100;
    }
}
