/*
 * Checks three ways of keeping records as comma-separated text. The `StageDataPathCSV` and
 * `GimmickParameterPatternCSV` tables have fixed columns and go through a file, `LayeredCSV`
 * writes a nested object as indented lines, and `LabeledCSV` writes flat records under a row of
 * types and a row of names. The file tests share one path in the cache folder, and reading
 * problems are found in the messages of the test's world. The nested record classes exist to be
 * written and read back.
 */
using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Numerics;
using LabeledCSVIO;
using LayeredCSVIO;
using ONYR.Data.Csv;
using ONYR.Engine;
using ONYR.Testing;
using Xunit;

namespace ONYR.Tests;

public sealed class ToolTableTests : IDisposable
{
    private readonly HeadlessWorld world = new();
    /// <summary>
    /// Initialisers run in textual order, so this path is taken after the world has been created.
    /// Keep it below `world`.
    /// </summary>
    private readonly string path = Path.Combine(Folders.Current.Cache, "table.csv");

    public void Dispose() => world.Dispose();

    /// <summary>
    /// Columns are found by their header, in any order, and quotes are removed. A blank line still
    /// makes a record, with -1 for the number that could not be read. In the fourth case an extra
    /// column pushes the last one to index 3, beyond the three expected, so its text stays empty. A
    /// missing column yields no records at all.
    /// </summary>
    [Theory]
    [InlineData("", "", null)]
    [InlineData("asset_data_path,stage_id,template_data_path\na,\"12\",b\n", "12 a b", null)]
    [InlineData("stage_id,asset_data_path,template_data_path\n7,a,b\n\n", "7 a b|-1  ", "NotInt:STAGE_ID")]
    [InlineData("stage_id,other,asset_data_path,template_data_path\n7,x,a,b\n", "7 a ", "InvalidIndex:TEMPLATE_DATA_PATH")]
    [InlineData("stage_id,asset_data_path\n7,a\n", "", "LoadError:")]
    public void ATableIsReadAsFarAsItFits(string text, string records, string? logged)
    {
        File.WriteAllText(path, text);
        var table = new StageDataPathCSV();
        table.Load(path);
        Assert.Equal(records, string.Join('|',
            table.GetDataList().Select(row => $"{row.stageId} {row.assetDataPath} {row.templateDataPath}")));
        // Without an expected message the log must be empty; otherwise one message with that
        // beginning is enough, whatever else was logged.
        if (logged is null) Assert.Empty(world.Messages);
        else Assert.Contains(world.Messages, message => message.Text.StartsWith(logged));
    }

    [Fact]
    public void ATableIsWrittenAsItIsRead()
    {
        var table = new GimmickParameterPatternCSV();
        // The three numbers left unset are written as 0, so a row has as many cells as the header.
        table.GetDataList().Add(new() { gimmickParameterPatternId = 1, gimmickName = "箱", GimmickHp = 50, GimmickRankName = "A" });
        table.Save(path);
        Assert.Equal(["gimmick_parameter_pattern_id,gimmick_name,gimmick_hp,gimmick_atk,gimmick_def,gimmick_power,gimmick_rank_name",
            "1,箱,50,0,0,0,A"], File.ReadAllLines(path));
    }

    public class Leaf { public int id; public string label = ""; }

    /// <summary>
    /// Being derived from `Leaf`, it makes the text name the actual type wherever a field is
    /// declared as `Leaf`.
    /// </summary>
    public sealed class Flower : Leaf { public bool open; }

    public sealed class Tree
    {
        public int a;
        public string b = "";
        public Vector3 v;
        public Leaf? leaf;
        public List<Leaf> leaves = [];
        public int[] numbers = [];
        public List<int> none = [];
        public HashSet<string> names = [];
        public List<Colour> colours = [];
    }

    [Fact]
    public void ATreeOfRecordsSurvivesItsText()
    {
        // `none` keeps its empty list, which is written as a bare name without values.
        var tree = new Tree
        {
            a = 1,
            b = "x",
            v = new(1, 2.5f, 3),
            leaf = new Flower { id = 5, open = true },
            leaves = [new() { id = 1, label = "p" }, new() { id = 2, label = "q" }],
            numbers = [1, 2, 3],
            names = ["s", "t"],
            colours = [new(0, 0.5f, 1), Colour.White],
        };
        var text = LayeredCSV.ObjectToLCSV(tree);
        // A leading comma marks the fields of a nested record. Inherited fields come before those
        // of the derived type, and an empty string leaves nothing after its comma.
        Assert.StartsWith("a,1\nb,x\nv,1,2.5,3\nleaf,ONYR.Tests.ToolTableTests+Flower\n,id,5\n,label,\n,open,True\n", text);
        Assert.Contains("leaves,,\n,id,1\n,label,p\n,id,2\n,label,q\nnumbers,1,2,3\nnone\n", text);
        var read = LayeredCSV.LCSVToObject<Tree>(text)!;
        // `Tree` has no equality of its own, so the two objects are compared through their text.
        Assert.Equal(text, LayeredCSV.ObjectToLCSV(read));
        Assert.True(Assert.IsType<Flower>(read.leaf).open);
        Assert.Equal(tree.colours, read.colours);
        // `Tree` is an existing type but no `Leaf`, so the reader refuses it for this field.
        Assert.Throws<TypeLoadException>(() => LayeredCSV.LCSVToObject<Tree>("leaf,ONYR.Tests.ToolTableTests+Tree\n,a,1\n"));
    }

    [Fact]
    public void RecordsWithKeysMakeATable()
    {
        var text = LabeledCSV.ObjectToCSV<Leaf, int>([new() { id = 1, label = "p" }, new() { id = 2, label = "q" }], [10, 20]);
        Assert.Equal("Int32,Int32,String\nKEY,id,label\n10,1,p\n20,2,q\n", text);
        LabeledCSV.CSVToObject<Leaf, int>(text, out var records, out var keys);
        Assert.Equal([(10, 1, "p"), (20, 2, "q")], keys!.Zip(records!, (key, row) => (key, row.id, row.label)));
        // Empty text gives null for both results, not empty lists, so callers must check before
        // they enumerate.
        LabeledCSV.CSVToObject("", out records, out keys);
        Assert.True(records is null && keys is null);
    }
}
