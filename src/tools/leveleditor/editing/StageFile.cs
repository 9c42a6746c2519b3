using System.Text.RegularExpressions;
using File = System.IO.File;

namespace ONYR.Tool.LevelEditor;

/// <summary>A stage's sheet in the folder of authored content. Saving changes only the lines that an edit has touched.</summary>
public sealed partial class StageFile
{
    /// <summary>None for a stage that has never been saved.</summary>
    private string? text;

    /// <summary>Ids that are written out, or that another sheet may name, must not shift when a set is added.</summary>
    private readonly bool keepsIds;

    public StageFile(string name)
    {
        (Name, Path) = (name, string.Format(LevelEditorDefine.ASSET_DATA_PATH_FORMAT, name));
        text = TextOnDisk();
        keepsIds = WrittenId().IsMatch(text ?? "") || Names.Any(other => TextOf(other).Contains("base: " + name));

        static string TextOf(string other) => SourceText.Read(string.Format(LevelEditorDefine.ASSET_DATA_PATH_FORMAT, other));
    }

    public static IEnumerable<string> Names =>
        new SourceFolder(LevelEditorDefine.DataFolder + LevelEditorDefine.ASSET_DATA_FOLDER_PATH).Names;

    public string Name { get; }
    public string Path { get; }

    /// <summary>Somebody else has written the file since it was opened or saved.</summary>
    public bool HasChangedOnDisk => TextOnDisk() != text;

    public bool Holds(string sheetText) => sheetText == text;

    /// <summary>None for a file that is missing or no YAML. What else does not fit is told and left out.</summary>
    public StageSheet? Read(ContentProblems problems)
    {
        if (text is null) problems.Add(new(Path, 1, "", "There is no such file."));
        return text is not null && YamlFile.Read(text, Path, problems) is { } tree ? StageSheetReader.Read(tree, problems) : null;
    }

    /// <summary>What the file would hold after a save.</summary>
    public string Spell(StageSheet sheet) => StageSheetWriter.Write(sheet, text, keepsIds || sheet.Stage.baseDataName.Length > 0);

    /// <summary>When it fails, the file is as it was.</summary>
    public void Save(string sheetText)
    {
        SafeFile.Write(Path, sheetText);
        text = sheetText;
    }

    private string? TextOnDisk() => File.Exists(Path) ? SourceText.Read(Path) : null;

    /// <summary>An id of a set. That of a field, which begins its line or follows "field:", doesn't count.</summary>
    [GeneratedRegex(@"(?<!\bfield:.*)\buniqueId:")]
    private static partial Regex WrittenId();
}
