/*
 * Holds the settings from which the manager finds its text of asset paths and turns a key into a
 * folder.
 */
using Core.Extensions;

namespace ONYR.Libraries.AssetPathListAutoCreator;

/// <summary>Which folders of assets developers can list, by a key each.</summary>
public sealed class AssetPathListAutoCreatorConfig : Asset
{
    public sealed class ObservationTarget
    {
        /// <summary>
        /// The first target wins when two share a key. An empty key can't select one, since the
        /// manager then returns the whole list.
        /// </summary>
        [Authored] public string Key { get; set; } = "";
        [Authored] public string DirPath { get; set; } = "";
    }

    [Authored] public string AssetPathListDirName { get; set; } = "AppDebug";
    [Authored] public string AssetPathListFileName { get; set; } = "AssetPathList";
    [Authored] public ObservationTarget[] ObservationTargets { get; set; } = [];

    /// <summary>
    /// With the defaults this asks for "AppDebug/AssetPathList".
    /// </summary>
    public string AssetPathListFilePath => FileExtensions.GetStreamingAssetsPath($"{AssetPathListDirName}/{AssetPathListFileName}");
}
