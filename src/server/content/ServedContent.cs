using System.IO;
using static Plovak.Brova.Client.AssetBundle.AssetBundleConst;

namespace ONYR.Server;

/// <summary>
/// What the content builder made for clients: the server tells them which versions are current, and plays by the same master data.
/// </summary>
internal static class ServedContent
{
    private static readonly string packages = Path.Combine(ASSET_BUNDLE_DIRECTORY_NAME, DeviceInfo.PlatformTypePath);

    /// <summary>What came with the game.</summary>
    public static string OwnFolder => Path.Combine(Folders.Current.Shipped, "..", "served");

    /// <summary>The newest list, by the sources of which all was made. None where there is no content.</summary>
    public static string? VersionIn(string folder) => Read(folder, packages, "version");

    /// <summary>Whatever players have, the server plays by the newest. False when there is none.</summary>
    public static bool ReadMaster(string folder, string dataFolder)
    {
        if (VersionIn(folder) is not { } version
            || FindPackage(folder, version, ServerContext.MASTER_AB_NAME) is not { } master) return false;
        Directory.CreateDirectory(dataFolder);
        LoadMaster(master, Path.Combine(dataFolder, "server_master.bytes"));
        World.State<StageFacts.Shelf>().ChancesOf = stageId => ReadChances(folder, version, stageId);
        return true;
    }

    /// <summary>Players hear of new versions with their next call.</summary>
    public static void Announce(Store store, string folder)
    {
        var known = store.Find<ServiceState>(0);
        var service = known ?? new();
        var before = (service.AppVersion, service.AssetListVersion, service.CpkListVersion);
        service.AppVersion = WireVersion.Number;
        service.AssetListVersion = VersionIn(folder) ?? service.AssetListVersion;
        service.CpkListVersion = Read(folder, "Cpk", "version") ?? service.CpkListVersion;
        if (before != (service.AppVersion, service.AssetListVersion, service.CpkListVersion)) service.PublishedAt = Clock.Now;
        else if (known is not null) return;
        store.Save(service, 0);
    }

    private static string? Read(params string[] path) =>
        Path.Combine(path) is var file && File.Exists(file) ? File.ReadAllText(file).Trim() : null;

    /// <summary>Each line of the list begins with a package and its version.</summary>
    private static string? FindPackage(string folder, string version, string name) =>
        Read(folder, packages, $"{DOWNLOAD_LIST_NAME_PREFIX}{DeviceInfo.PlatformTypePath.ToLowerInvariant()}_{version}")?.Split('\n')
            .Select(line => line.Split(',')).Where(fields => fields[0] == name)
            .Select(fields => Path.Combine(folder, packages, DEFAULT_VARIANT_NAME, $"{name}_{fields[1]}")).FirstOrDefault();

    /// <summary>Reads what enemies and boxes drop; for each of them only the first chance counts.</summary>
    private static List<StageFacts.Chance> ReadChances(string folder, string version, int stageId)
    {
        var stage = ReadStage(folder, version, ResourceSetting.Text.GetStageName(stageId));
        if (stage.baseDataName.Length > 0) stage.CombineBaseData(ReadStage(folder, version, stage.baseDataName));
        var owners = stage.battleFieldDataList
            .SelectMany(field => field.enemyDataList.Select(enemy => enemy.dropItemProbabilityData).Concat(
            StageDataUtility.GetAllGimmickData(field.gimmickDataGroup).OfType<GrantGimmickData>()
                .Select(box => box.dropItemProbabilityData)));
        return [.. owners.SelectMany(chances => chances.Take(1))
            .Select(chance => new StageFacts.Chance(chance.dropItemObjectId, chance.dropItemProbabilityId, chance.probability))];
    }

    /// <summary>An empty one when there is no such package.</summary>
    private static StageData ReadStage(string folder, string version, string name)
    {
        var package = FindPackage(folder, version, name) is { } file ? Package.Open(file) : null;
        var stage = package?.Load<ScriptableStageData>(name) is ScriptableStageData asset ? new StageData(asset) : new();
        package?.Close();
        return stage;
    }

    private static void LoadMaster(string file, string workingCopy)
    {
        var package = Package.Open(file);
        var shipped = package?.Load<TextAsset>(ServerContext.MASTER_ASSET_NAME);
        if (!shipped.Exists()) throw new InvalidDataException(
            $"{Path.GetFullPath(file)} is damaged. It holds nobody's progress: ./play makes it anew without the folder \"artifacts\".");
        File.Delete(workingCopy);
        var database = new MasterDatabase(shipped.Bytes, workingCopy);
        World.State<Players.ServerTables>().Read(database);
        World.Current.Put(new StageFacts.Shelf { Database = database });
        var steps = new MasterAPIClient(database).Initialize();
        while (steps.MoveNext()) { }
        package!.Close();
    }
}
