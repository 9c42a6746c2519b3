/*
 * Reads a text of asset paths in a routine begun at creation, then answers queries from the list
 * in memory. Both the name and the path queries go through Select, which narrows the list by the
 * folder of a configured key.
 */
using Core.Extensions;
using Plovak.Brova.Client.Util.IO;

namespace ONYR.Libraries.AssetPathListAutoCreator;

/// <summary>Lists the assets of a folder for debug menus, from a text that came with the program.</summary>
public sealed partial class AssetPathListAutoCreatorManager : Component
{
    /// <summary>
    /// Null until the read has delivered its lines, so an early query gives null without an error
    /// in the log.
    /// </summary>
    private List<string>? assetPathList;

    [Authored] public AssetPathListAutoCreatorConfig? Config { get; set; }

    public static AssetPathListAutoCreatorManager? Instance
    {
        get
        {
            var all = World.Current.Scenes.Find<AssetPathListAutoCreatorManager>();
            if (all.Count > 1) Debug.LogWarning("AssetPathListAutoCreatorManagerが複数存在します");
            return all.FirstOrDefault();
        }
    }

    protected override void Created()
    {
        if (Config.Exists())
            StartRoutine(FileExtensions.ReadStreamingAssetsAsync(Config.AssetPathListFilePath, lines => assetPathList = lines));
    }

    public List<string>? GetAssetNameList(string? key = null) =>
        Select(key, "指定されたキーに対応する監視対象のパスが存在しないためアセット名のリストを取得できません")?.ConvertAll(Path.GetFileName);

    private List<string>? Select(string? key, string missing)
    {
        if (string.IsNullOrEmpty(key)) return assetPathList;
        // The folder matches anywhere in the path, not just at its start.
        if (GetObservationTargetDirPath(key) is { } folder)
            return assetPathList?.FindAll(path => path.Contains(folder));
        Debug.LogError(missing);
        return null;
    }

    /// <summary>
    /// Needs Config to be set; an unknown key gives null.
    /// </summary>
    public string? GetObservationTargetDirPath(string key) => Array.Find(Config!.ObservationTargets, target => target.Key == key)?.DirPath;
}
