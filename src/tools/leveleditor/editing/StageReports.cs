using ONYR.Data.Csv;
using Path = System.IO.Path;

namespace ONYR.Tool.LevelEditor;

/// <summary>Writes two tables for those who balance a game in a spreadsheet. The game and the build read neither.</summary>
public static class StageReports
{
    /// <summary>The stage's drops, and where all stages lie. Gives the files.</summary>
    public static string[] Write(StageModel stage)
    {
        var (drops, paths) = (new DropItemProbabilityCSV(), new StageDataPathCSV());
        drops.GetDataList().AddRange(LevelEditor.FindObjectsInParent<ICSVDataHolder>(stage.SceneObject)
            .SelectMany(holder => holder.GetData()).OfType<DropItemProbabilityData>());
        paths.GetDataList().AddRange(StageFile.Names.Select(name => new StageDataPathData
        {
            stageId = Spelling.NewStage(name).id,
            assetDataPath = $"{LevelEditorDefine.ASSET_DATA_FOLDER_PATH}{name}.yaml",
            templateDataPath = LevelEditorDefine.TEMPLATE_DATA_FOLDER_PATH,
        }));
        var dropFile = string.Format(LevelEditorDefine.DROP_ITEM_PROBABILITY_DATA_PATH_FORMAT, stage.Name, stage.data.id);
        System.IO.Directory.CreateDirectory(Path.GetDirectoryName(dropFile)!);
        drops.Save(dropFile);
        paths.Save(LevelEditorDefine.STAGE_DATA_LIST_PATH);
        return Array.ConvertAll([dropFile, LevelEditorDefine.STAGE_DATA_LIST_PATH],
            file => Path.GetRelativePath(LevelEditorDefine.DataFolder, file));
    }
}
