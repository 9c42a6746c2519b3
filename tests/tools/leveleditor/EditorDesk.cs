using ONYR.Testing;
using ONYR.Tool.LevelEditor;
using ONYR.Tools;
using Xunit;
using Directory = System.IO.Directory;
using File = System.IO.File;
using Path = System.IO.Path;

namespace ONYR.Tests;

/// <summary>
/// The level editor without its window, on a copy of the content that it reads and writes. Its stages are the tests' own, so that those of
/// the game can change.
/// </summary>
internal sealed class EditorDesk : IDisposable, IAsking
{
    public const string Street = "st_010010110", Bamboo = "st_010010120", Castle = "st_010010130";

    private readonly string content = Directory.CreateTempSubdirectory("onyr-editor-").FullName;
    private Action<ObjectModelBase>? picked;
    private (IReadOnlyList<string> Labels, Action<int> Take) choice;

    public EditorDesk()
    {
        Copy("tests/fixtures/stages", "stages");
        foreach (var folder in (string[])["master", "battle", "packages/terrain_chips", "tools/LevelEditor"])
            Copy("content/" + folder, folder);
        DeveloperRun.Prepare(content);
        BuiltIn.Load<SceneObject>("LevelEditor/Editor")!.Instantiate();
        Palette = new();
    }

    public HeadlessWorld World { get; } = new();
    public StagePalette Palette { get; }
    public StageEditing Editing { get; private set; } = null!;

    public IEnumerable<StageMessage> Errors => Editing.Messages.Where(message => message.Level == LogLevel.Error);

    public string PathOf(string stage) => Path.Combine(content, "stages", stage + ".yaml");

    /// <summary>Copies a folder of the project into the editor's content.</summary>
    public void Copy(string folder, string to)
    {
        foreach (var file in Directory.GetFiles(Repository.Path(folder), "*", System.IO.SearchOption.AllDirectories))
        {
            var copy = Path.Combine(content, to, Path.GetRelativePath(Repository.Path(folder), file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy, overwrite: true);
        }
    }

    public void Change(string stage, string from, string to)
    {
        Assert.Contains(from, SourceText.Read(PathOf(stage)));
        File.WriteAllText(PathOf(stage), SourceText.Read(PathOf(stage)).Replace(from, to));
    }

    public StageEditing Open(string stage) => Open(StageDocument.Open(stage, [])!);

    public StageEditing Open(StageDocument document) => Editing = new(document);

    public T Model<T>(string name) where T : BattleFieldElementModelBase =>
        Editing.Tree.Elements.OfType<T>().First(model => StageTree.NameOf(model) == name);

    public BattleFieldElementModelBase Model(string name) => Model<BattleFieldElementModelBase>(name);

    /// <summary>Puts what the palette offers under a heading on a field, at a place from its middle.</summary>
    public BattleFieldElementModelBase Put(string heading, string label, int fieldIndex = 0, float x = 0, float z = 0)
    {
        var field = Editing.Tree.Stage.Fields[fieldIndex];
        var item = Palette.Under(Array.IndexOf(StagePalette.Headings, heading), Editing).First(one => one.Label.StartsWith(label));
        var record = item.Make(field)!;
        return Editing.Add(record, field, record is EventDataBase ? null : field.Transform.Position + new Vector3(x, 0, z), item.Stem);
    }

    /// <summary>Answers a row of the selection's inspector: by typing, by a choice's label, or by picking a model.</summary>
    public void Enter(string label, object answer, int column = 1)
    {
        var cell = new Inspector(Editing, Palette, this).Rows()
            .First(row => row.Cells.Length > 1 && row.Cells[0].Text == label).Cells[column];
        if (cell.Type is { } type) type((string)answer);
        else
        {
            cell.Press!();
            if (answer is ObjectModelBase model) picked!(model);
            else if (answer is string text) choice.Take(choice.Labels.ToList().IndexOf(text));
        }
    }

    /// <summary>Saves, and gives the lines that have gone and come, marked as in a diff and without their indent.</summary>
    public List<string> SaveAndDiff()
    {
        var path = Editing.Document.File.Path;
        var before = File.ReadAllLines(path);
        Assert.True(Editing.Save());
        var after = File.ReadAllLines(path);
        return [.. before.Except(after).Select(line => "- " + line.Trim()), .. after.Except(before).Select(line => "+ " + line.Trim())];
    }

    void IAsking.Choose(string title, IReadOnlyList<string> labels, Action<int> chosen) => choice = (labels, chosen);
    void IAsking.Pick(Type kind, Action<ObjectModelBase> take) => picked = take;

    public void Dispose()
    {
        World.Dispose();
        Directory.Delete(content, recursive: true);
    }
}
