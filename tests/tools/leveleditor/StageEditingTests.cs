/*
 * Drives the stage editor without a window, through an EditorDesk that works on a temporary copy
 * of the content. A test opens a stage, edits it by moving models, by putting palette items or by
 * answering inspector rows, and then compares the saved lines or reads the file again. Opening
 * comes first, because it creates the Editing that the rest uses, and inspector answers go to
 * whatever is selected at that moment. Moves made directly on a Transform are followed by Commit
 * before the text is compared or saved. Models are looked up by name again after reopening, since
 * that builds a new Editing.
 */
using ONYR.Testing;
using ONYR.Tool.LevelEditor;
using Xunit;
using static ONYR.Tests.EditorDesk;
using Directory = System.IO.Directory;
using File = System.IO.File;

namespace ONYR.Tests;

public sealed class StageEditingTests : IDisposable
{
    /// <summary>No stage takes this number: theirs rise by ten.</summary>
    private const int Free = 10010199;

    /// <summary>
    /// xUnit creates the class anew for each test, so a test starts from fresh files and its edits
    /// can't reach another.
    /// </summary>
    private readonly EditorDesk desk = new();

    /// <summary>
    /// Read through the desk because Open replaces the object; a kept reference would go on editing
    /// the former stage. It is null until the first Open.
    /// </summary>
    private StageEditing Editing => desk.Editing;

    public void Dispose() => desk.Dispose();

    /// <summary>
    /// Guards against silent changes: loading, running, selecting and saving must leave both the
    /// records and the text as they were.
    /// </summary>
    [Fact]
    public void EveryStageComesBackUntouchedWithItsRecordsAndItsText()
    {
        // Lays the project's own stages over the fixtures, since the last comparison is with the
        // project's files.
        desk.Copy("content/stages", "stages");
        foreach (var name in StageFile.Names)
        {
            // Read apart from the editor and before it opens the stage, so that it can serve as
            // the expected value.
            var read = new StageFile(name).Read([])!;
            desk.Open(name);
            // Whatever the models alter while frames run would show in the comparisons below.
            desk.World.Frames(2);
            foreach (var model in Editing.Tree.Stage.GetComponentsInChildren<ObjectModelBase>())
            {
                // Building the rows for a selected model must only read. A row that wrote a value
                // would be found after the Commit.
                Editing.Selected = model;
                Assert.NotEmpty(new Inspector(Editing, desk.Palette, desk).Rows());
            }
            Editing.Commit();
            Assert.Equal(StageSheetWriter.Write(read), StageSheetWriter.Write(Editing.Document.Sheet));
            Assert.True(RecordFields.Same(read.Stage, Editing.Document.Sheet.Stage), name);
            Assert.Empty(desk.Errors);
            Assert.True(Editing.Save());
            // Compared with the project's file and not with the desk's copy, which Save has just
            // written.
            Assert.Equal(SourceText.Read(Repository.Path($"content/stages/{name}.yaml")), SourceText.Read(desk.PathOf(name)));
        }
    }

    /// <summary>
    /// Heard is set only in ValuesChanged, so it differs from a changed Words until the editor has
    /// made that call.
    /// </summary>
    private sealed class Note : LevelComponentModelBase
    {
        [Inspected] public string Words { get; set; } = "";
        public string Heard { get; private set; } = "";
        public override ILevelDataBase? baseData { get; set; }

        public override void UpdateDependentData() { }
        public override void ValuesChanged() => Heard = Words;
    }

    [Fact]
    public void AComponentHearsThatItsValuesWereChanged()
    {
        desk.Open(Street);
        // Added to what is selected right after opening. Enter builds its inspector anew, so it
        // finds the row of a component that has only just come.
        var note = Editing.Selected.SceneObject.AddComponent<Note>();
        desk.Enter("Words", "fog");
        Assert.Equal("fog", note.Heard);
    }

    /// <summary>
    /// The steps build on one another: a diff is taken against the file as the previous save left
    /// it, so their order matters.
    /// </summary>
    [Fact]
    public void EachSmallEditChangesOnlyItsOwnLines()
    {
        desk.Open(Street);
        // Members of a set are numbered from one, so this moves the second pair of mob's list. The
        // file holds x and z only.
        desk.Model("mob.2").Transform.LocalPosition = new(-4.6f, 0, 2.5f);
        Editing.Commit();
        Assert.Equal("+ mob: { status: 20010001, at: [[0, 1], [-4.6, 2.5], [3, 2], [-2, 5], [2, 5]], drops: [1, 40] }", OneLine());

        // All ids behind the new member shift, and nothing that names them changes.
        Editing.Selected = desk.Model("imps.1");
        // The copy goes to the end of the set, one to the right of its model: [-2, -3] gives [-1,
        // -3].
        Editing.Duplicate();
        Assert.Equal("+ imps: { status: 20010001, at: [[-2, -3], [2, -2], [-3, 6], [3, 5], [-1, -3]], drops: [1, 40] }", OneLine());
        // Selected again so that Delete takes the first member, whichever one Duplicate has left
        // selected.
        Editing.Selected = desk.Model("imps.1");
        Editing.Delete();
        Assert.Equal("+ imps: { status: 20010001, at: [[2, -2], [-3, 6], [3, 5], [-1, -3]], drops: [1, 40] }", OneLine());

        desk.Put("ギミック", "毒の床", x: 2, z: -6);
        Assert.Equal(["+ poison: { Floor: gimmick_poison, at: [2, -6] }"], desk.SaveAndDiff());
        var poison = desk.Model("poison");
        // Put leaves the new event selected, so the three answers that follow are its own.
        desk.Put("イベント", "出現");
        desk.Enter("出現するグループ", poison);
        desk.Enter("きっかけ", "経過時間");
        desk.Enter("経過秒数", "5");
        // Naming the poison in an event that makes it appear also hides it until then, so its own
        // line changes along with the new one.
        Assert.Equal(
        [
            "- poison: { Floor: gimmick_poison, at: [2, -6] }", "+ poison: { Floor: gimmick_poison, hidden: true, at: [2, -6] }",
            "+ appear: { Appear: [poison], when: second 5 }",
        ], desk.SaveAndDiff());

        Editing.Selected = Editing.Tree.Stage.Fields[1];
        // Column 0 is the label and column 1 holds x, so column 2 changes z.
        desk.Enter("入口の位置", "-8", column: 2);
        Assert.EndsWith("start: [0, -8] }", OneLine());
        Assert.Empty(desk.Errors);

        // A change within one line gives exactly one line gone and one come, in that order; the
        // second is the new text. More lines mean that the edit has touched something else, and
        // the message then lists them.
        string OneLine()
        {
            var diff = desk.SaveAndDiff();
            Assert.True(diff.Count == 2, string.Join('\n', diff));
            return diff[1];
        }
    }

    /// <summary>The ids that the passes have given are not written, so the file must lead to the same objects by their names.</summary>
    [Fact]
    public void ReferencesHoldWhenASetSplitsAndAnExitMoves()
    {
        desk.Open(Street);
        Editing.Selected = desk.Model("imps.1");
        // Another rank takes this imp out of the line that it shares with the others, while the
        // group must stay whole.
        desk.Enter("ランク", "中ボス");
        desk.Model("exit1").Transform.LocalPosition += Vector3.UnitX;
        Editing.Commit();
        Editing.Save();
        // Opened from the file again, so that the references below come from what was written and
        // not from models still in memory.
        desk.Open(Street);
        Assert.Empty(desk.Errors);
        var watched = Assert.Single(desk.Model<AppearEventModel>("more").data.callerGroupIds);
        Assert.Equal(4, LevelEditor.Instance.GetGroupElementDataList(watched).Count);
        Assert.Same(desk.Model("move1"), desk.Model<OpenGateEventModel>("open").moveBattleFieldEventModel);
        Assert.DoesNotContain("uniqueId:", Editing.Document.Text);
    }

    [Fact]
    public void WithoutAnExitAGateLeadsNowhere_AlsoInTheFile()
    {
        desk.Open(Street);
        Editing.Selected = Editing.Tree.Stage.Fields[0];
        // The answer true is neither a model nor a text, so Enter only presses the cell. The press
        // switches, and here it takes away the exit that the field had.
        desk.Enter("出口", true);
        Assert.Equal(0, desk.Model<OpenGateEventModel>("open").data.uniqueIdOfMoveBattleFieldEvent);
        Editing.Save();
        Assert.DoesNotContain("uniqueIdOfMove", Editing.Document.Text);
        // Zero stands for no target and its key is left out of the text, so reading must arrive at
        // zero without it.
        var read = StageSheetReader.Read(YamlFile.Read(Editing.Document.Text, Street + ".yaml", [])!, []);
        Assert.Equal(0, read.Stage.battleFieldDataList[0].eventDataGroup.openGateEventDataList[0].uniqueIdOfMoveBattleFieldEvent);
    }

    [Fact]
    public void UndoTakesBackOneStepAndATypedNumberIsOne()
    {
        var original = desk.Open(Castle).Document.Text;
        Editing.Selected = desk.Model("leftGun");
        desk.Enter("位置", "-5");
        // Typed into the same row straight after -5, so both make a single step. The place of
        // occurrence moves along, 1.1 to the right of the gun: -5.4 gives -4.3.
        desk.Enter("位置", "-5.4");
        var moved = Editing.Document.Text;
        Assert.Contains("occurPosition: [-4.3, -6]", moved);
        Editing.Delete();
        // The first Undo brings the gun back, and the second takes back both typed numbers at
        // once, which leaves nothing more to undo.
        Editing.Undo();
        Assert.Equal(moved, Editing.Document.Text);
        Editing.Undo();
        Assert.Equal((original, true, false), (Editing.Document.Text, Editing.Document.IsSaved, Editing.Document.CanUndo));
        // Leads to -5.4 and not to -5, because the two entries were joined. The model is looked up
        // afresh.
        Editing.Redo();
        Assert.Equal(-5.4f, desk.Model("leftGun").Transform.LocalPosition.X, 0.001f);
    }

    [Fact]
    public void AnOverrideSavesOnlyItsOwnAndComesBackUntouched()
    {
        const string Name = Bamboo;
        // Makes room for a new stage of the same name, which builds on Street.
        File.Delete(desk.PathOf(Name));
        desk.Open(StageDocument.New(10010120, new StageFile(Street).Read([])));
        Editing.Selected = desk.Model("thief");
        // The thief belongs to the base, so here it can be neither deleted nor typed into.
        Assert.False(Editing.CanDelete);
        Assert.All(new Inspector(Editing, desk.Palette, desk).Rows().SelectMany(row => row.Cells), cell => Assert.Null(cell.Type));
        var added = desk.Put("敵", "墨小鬼", x: 1);
        desk.Put("イベント", "開門");
        desk.Enter("開く門", desk.Model("gate"));
        // An override's own ids count down from int.MaxValue, far from those of a base, which
        // count up from int.MinValue.
        Assert.True(added.UniqueId > int.MaxValue - 100);
        // A field that the base doesn't have is saved as well.
        Editing.AddField("hall", new(14, 22));
        // Index 2 is the third field, so the saved x is 2 * 80 + 3 = 163.
        desk.Put("敵", "墨小鬼", fieldIndex: 2, x: 3);
        Editing.Save();

        var (text, read) = (SourceText.Read(desk.PathOf(Name)), new StageFile(Name).Read([])!);
        // Only the override's own enemies are counted: one in the first field, none in the second
        // and one in the added field.
        Assert.Equal([1, 0, 1], read.Stage.battleFieldDataList.Select(field => field.enemyDataList.Count));
        // Fields lie 80 apart.
        Assert.Equal(163, read.Stage.battleFieldDataList[2].enemyDataList[0].position.X);
        desk.Open(Name);
        Assert.True(Editing.Tree.Stage.IsLoadedBaseData && RecordFields.Same(read.Stage, Editing.Document.Sheet.Stage));
        Assert.Equal(text, Editing.Document.Text);
        Assert.Same(desk.Model("gate"), desk.Model<OpenGateEventModel>("openGate").receiver);

        // The override names the base's objects by their ids, so those no longer shift.
        var gate = desk.Model("gate").UniqueId;
        // Without an override this duplicate would shift the ids behind it, and the gate's could
        // then lead to something else.
        desk.Open(Street).Selected = desk.Model("imps.1");
        Editing.Duplicate();
        Editing.Save();
        Assert.Equal("gate", new StageFile(Street).Read([])!.Names[gate]);
    }

    [Fact]
    public void ANewStageIsSoundOnceItHasAMissionAndAnEnemyToBeat()
    {
        // No base is given, so the stage has to bring everything itself.
        desk.Open(StageDocument.New(Free, null)).AddField("hall", new(14, 22));
        // The second time finds all rows there.
        Assert.True(Editing.Save() && Editing.AddRows(10020110) && Editing.AddRows(10010110));
        Assert.True(StageTables.Compile(out var problems) is not null, $"{problems}");
        var ogre = desk.Put("敵", "空鎧", z: 3);
        // An enemy alone is not enough: the stage still lacks its targets and the field its
        // condition.
        Assert.NotEmpty(desk.Errors);
        Editing.Selected = Editing.Tree.Stage;
        desk.Enter("倒す敵", ogre);
        Editing.Selected = Editing.Tree.Stage.Fields[0];
        // Pressing switches the condition on; the group to beat is then entered in its own row.
        desk.Enter("達成条件", true);
        desk.Enter("倒すグループ", ogre);
        var piece = TerrainPieces.Create("stone", 4, 8);
        Assert.Equal(["Resource/Textures/stone", piece], desk.Put("背景", "石畳 4x8").GetResouceNameArray());
        Assert.Empty(desk.Errors);
        Assert.Contains("+ foes: { status: 20010002, class: MID_BOSS, at: [0, 3] }", desk.SaveAndDiff());
    }

    [Fact]
    public void AnEntranceIsThatOfTheFieldsBoss()
    {
        desk.Open(Castle);
        // Nothing is entered: the enemy and its attribute come from the boss of the field on which
        // the event is put.
        var entrance = (BossAppearEventModel)desk.Put("イベント", "ボス登場", fieldIndex: 2);
        Assert.Equal((33130100, "fire"), (entrance.data.enemyId, entrance.data.attributeName));
    }

    [Fact]
    public void ANewStageHasSomebodyToBeatFromTheBeginning()
    {
        desk.Open(StageDocument.New(Free, null)).AddField("hall", new(14, 22));
        Assert.True(Editing.Save() && Editing.AddRows(10010110));
        Editing.AddOpponents();
        Assert.Empty(desk.Errors);
        Editing.AddField("street", new(14, 36));
        // The second call passes the mission on to the field just added, so the targets are now
        // that field's enemies and no longer the first one's.
        Editing.AddOpponents();
        Assert.True(Editing.Save() && Editing.AddRows(null));
        Assert.Empty(desk.Errors);
        var stage = Editing.Document.Sheet.Stage;
        Assert.Equal(stage.battleFieldDataList[1].enemyDataList.Select(enemy => enemy.uniqueId),
            stage.winOrLoseConditionData.targetEnemyUniqueIds);
    }

    [Theory]
    [InlineData("Appear: [swallows]", "Appear: [swalows]", "more", "st_010010110.yaml(16)")]
    [InlineData("status: 20010003", "status: 20010099", "thief", "enemy_status has no")]
    [InlineData("when: second 40", "when: after 77", "thiefGoes", "no object 77")]
    [InlineData("OpenGate: gate", "OpenGate: gate, when: enter exit1", "open", "\"exit1\" can't set this off")]
    [InlineData("gimmick_box", "gimmick_crate", "box", "no package \"gimmick_crate\"")]
    public void AFaultIsListedWithItsObjectAndASaveKeepsIt(string right, string wrong, string about, string told)
    {
        // Changed on disk before opening. Change first asserts that the right text is there, so a
        // fixture that has moved on fails here and not further down.
        desk.Change(Street, right, wrong);
        desk.Open(Street);
        // Place and text are joined because some cases expect a file's line and others the
        // wording.
        Assert.Contains(desk.Errors, error => error.About == desk.Model(about).SceneObject && (error.Place + error.Text).Contains(told));
        Editing.Save();
        Assert.Contains(wrong, SourceText.Read(desk.PathOf(Street)));
    }

    /// <summary>
    /// An empty cell and a word are both no int, and are told in the same way.
    /// </summary>
    [Theory]
    [InlineData("hit_point", "")]
    [InlineData("enemy_id", "imp")]
    public void ATableThatDoesNotFitIsToldWithItsLineAndTheStageOpensAllTheSame(string column, string value)
    {
        var line = TableFile.Write(StageTables.Folder + "/enemy_status.csv", "10010110,20010001,", column, value);
        desk.Open(Street);
        // The pattern with var fits whatever it gets and only gives the error a name, so the empty
        // text is not reached. There is one error, although mob and imps share this status.
        Assert.Equal($"enemy_status.csv({line}) {column}: '{value}' is no int", Assert.Single(desk.Errors) is var error
            ? $"{error.Place} {error.Text}" : "");
        Assert.NotEmpty(Editing.Tree.Elements);
    }

    [Fact]
    public void WhatNamedADeletedGroupStaysAFaultAfterASave()
    {
        // The event thiefComes still names the thief. Saving keeps that name, so the fault is
        // found again on opening.
        desk.Open(Street).Selected = desk.Model("thief");
        Editing.Delete();
        Editing.Save();
        desk.Open(Street);
        Assert.Contains(desk.Errors, error => error.About == desk.Model("thiefComes").SceneObject);
    }

    [Fact]
    public void AFileThatIsNoYamlIsNotOpenedAndAFailedSaveOverwritesNothing()
    {
        desk.Change(Bamboo, "imps: {", "imps: {{ ]");
        Assert.Equal(7, LineOfFault());
        desk.Change(Bamboo, "TIME_UP] }", "TIME_UP]");
        Assert.Equal(3, LineOfFault());

        var original = desk.Open(Street).Document.Text;
        Editing.RemoveAll();
        // A folder in the place of the file that Save writes first makes it fail before the
        // stage's own file is touched.
        Directory.CreateDirectory(desk.PathOf(Street) + ".new");
        // Save runs first, so this also shows that the document still counts as unsaved after the
        // failure.
        Assert.False(Editing.Save() || Editing.Document.IsSaved);
        Assert.Equal(original, SourceText.Read(desk.PathOf(Street)));

        static int LineOfFault()
        {
            var problems = new ContentProblems();
            Assert.Null(StageDocument.Open(Bamboo, problems));
            return Assert.Single(problems).Line;
        }
    }
}
