using Plovak.Brova.Client.Util.IO;

namespace ONYR.Libraries.AssetPathListAutoCreator;

public partial class AssetPathListAutoCreatorManager
{
    public bool IsSetConfig => Config.Exists();

    /// <summary>All of them end with a slash.</summary>
    public string[] ObservationTargetDirPaths => [.. Config!.ObservationTargets.Select(target => target.DirPath.TrimEnd('/') + "/")];

    /// <summary>The paths below a key's folder, or all.</summary>
    public List<string>? GetAssetPathList(string? key = null) => Select(key, "指定されたキーに対応する監視対象のパスが存在しないためアセットパスのリストを取得できません");

    /// <summary>Adds the paths that the file does not have yet.</summary>
    public void WriteAssetPathListFile(string[] paths)
    {
        var known = File.ReadText(Config!.AssetPathListFilePath);
        File.WriteText(Config.AssetPathListFilePath, known.Concat(paths.Except(known)));
    }

    public void DeleteWritingAssetPathListFile(string[] paths) =>
        File.WriteText(Config!.AssetPathListFilePath, File.ReadText(Config.AssetPathListFilePath).Where(path => !paths.Contains(path)));
}
