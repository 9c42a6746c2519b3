/*
 * Checks that StageCheck finds mistakes in stage sheets, by making one slip at a time in a sound
 * fixture and looking for the complaint. Two further tests cover a stage that has no rows in the
 * master tables, and whether the real stages between them use every type of gimmick and event
 * record. Check does the common work: it reads a text as YAML, turns it into a sheet, runs the
 * check and returns all that was reported on the way.
 */
using System.IO;
using System.Linq;
using ONYR.Battle.Stage;
using ONYR.Content.Build;
using ONYR.Content.Stages;
using ONYR.Engine;
using ONYR.Testing;
using Xunit;

namespace ONYR.Tests;

public sealed class StageCheckTests
{
    private const string Street = "st_010010110", Bamboo = "st_010010120", Castle = "st_010010130";

    /// <summary>One slip in a stage that is sound, and what the check says about it.</summary>
    [Theory]
    [InlineData(Street, "groups: [ringleader, imps, swallows]", "groups: [imps, thief]", "\"thief\" retreats")]
    [InlineData(Street, "groups: [ringleader, imps, swallows]", "groups: [imps, 77]", "There is no group \"77\"")]
    [InlineData(Street, "groups: [ringleader, imps, swallows]", "groups: [mob]", "\"mob\" stands on another field")]
    [InlineData(Street, "when: imps <= 40%", "when: imps + swallows <= 20%", "\"swallows\" is hidden")]
    [InlineData(Street, "when: second 1 ", "when: second 10 ", "\"thief\" comes too late")]
    [InlineData(Street, ", then: open", "", "No open way leads to this field")]
    [InlineData(Street, "OpenGate: gate", "OpenGate: box", "\"box\" is no GateGimmickData")]
    [InlineData(Street, "open: {", "roar: { BossAppear: 33120060 }\n      open: {", "The raid begins on this field")]
    [InlineData(Street, "commandingOfficerUniqueId: oni", "commandingOfficerUniqueId: mob.1", "\"oni\" is hidden")]
    [InlineData(Street, "status: 20010002", "status: 20010099", "enemy_status has no enemy_status_id 20010099")]
    [InlineData(Street, "status: 20010001,", "status: 20010001, customAIId: 60,", "asks for the attack group 5")]
    [InlineData(Street, "status: 20010005,", "status: 20010001,", "Nobody says the lines")]
    [InlineData(Bamboo, "customAIId: 81", "customAIId: 82", "There is no tree \"ai_82\"")]
    [InlineData(Street, "id: 2,", "id: 7,", "no mission 7 for wave 2")]
    [InlineData(Street, "win: [oni]", "win: []", "A stage is won by")]
    [InlineData(Bamboo, "shot_gimmick_rockfall", "shot_gimmick_rocks", "There is no package \"shot_gimmick_rocks\"")]
    [InlineData(Castle, "win: [tiger]", "win: [keeper]", "\"keeper\" transforms")]
    [InlineData(Castle, "{ groupIds: [tiger] }, ", "", "needs 2 complete conditions")]
    [InlineData(Castle, "eventId: 2", "eventId: 1", "another event with the number 1")]
    public void AStageWithASlipIsRefused(string stage, string right, string wrong, string complaint)
    {
        var text = SourceText.Read(Repository.Path($"tests/fixtures/stages/{stage}.yaml"));
        // Replace leaves a text alone if it doesn't find the words, so a fixture that has changed
        // would otherwise make the case test nothing.
        Assert.Contains(right, text);
        // The complaint must be absent before the slip; only then does its presence afterwards
        // prove that the slip caused it.
        Assert.DoesNotContain(Check(stage, text), problem => problem.Text.Contains(complaint));
        // A line above 1 is asked for, so the complaint has to point into the sheet and not just
        // at its start.
        Assert.Contains(Check(stage, text.Replace(right, wrong)), problem => problem.Text.Contains(complaint) && problem.Line > 1);
    }

    [Fact]
    public void AStageWithoutRowsIsToldWhichItLacks()
    {
        // The sheet of Street is checked under another stage's name. Its content stays sound, but
        // the rows are looked up for that name and are missing.
        var complaints = string.Join('\n', Check("st_010010190", SourceText.Read(Repository.Path($"tests/fixtures/stages/{Street}.yaml"))));
        string[] tables = ["big_battle_grade_reward", "big_battle_stage_info_enemy", "big_battle_stage_first_clear_reward"];
        Assert.All(tables, table => Assert.Contains($"{table} has no row for this stage", complaints));
    }

    [Fact]
    public void TheStagesUseEveryKindOfGimmickAndEvent()
    {
        // Problems go into throwaway lists here, because this test only asks which records occur.
        var fields = SourceText.Files(Repository.Path("content/stages"), "*.yaml")
            .SelectMany(file => StageSheetReader.Read(YamlFile.Read(File.ReadAllText(file), file, [])!, []).Stage.battleFieldDataList)
            .ToList();
        var gimmicks = fields.SelectMany(field => StageDataUtility.GetAllGimmickData(field.gimmickDataGroup))
            .Select(record => record.GetType());
        var events = fields.SelectMany(field => StageDataUtility.GetAllEventData(field.eventDataGroup)).Select(record => record.GetType());
        // What remains after Except are the record types that no stage uses, and the failure lists
        // them.
        Assert.Empty(StageDataUtility.RecordTypesOf<GimmickDataGroup>().Except(gimmicks));
        Assert.Empty(StageDataUtility.RecordTypesOf<EventDataGroup>().Except(events));
    }

    /// <summary>
    /// Each call makes a new plan, so the problems of the sound text and of the changed one don't
    /// mix. Reader and check write to the same list, which is why slips that are found while
    /// reading can be expected here as well.
    /// </summary>
    private static ContentProblems Check(string stage, string text)
    {
        var plan = new ContentPlan(Repository.Path("content"), new MadeFiles(MadeFiles.SharedFolder));
        var tree = YamlFile.Read(text, stage + ".yaml", plan.Problems)!;
        StageCheck.Run(tree, StageSheetReader.Read(tree, plan.Problems), plan);
        return plan.Problems;
    }
}
