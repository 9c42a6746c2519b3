using File = System.IO.File;
using Path = System.IO.Path;

namespace ONYR.Data.Master.Base;

/// <summary>Owns the master database: opens the shipped one at each start and keeps it open for the tables of stages.</summary>
public sealed partial class ServerContext : SingletonComponentBase<ServerContext>
{
    public const string MASTER_AB_NAME = "master";
    public const string MASTER_ASSET_NAME = "master_data";
    public const string MASTER_ASSET_EXTENSION = ".bytes";

    /// <summary>The address of the game server's web API.</summary>
    [PerWorld] public static partial string ApiServerUrl { get; set; }

    /// <summary>Who did the last full load. Nobody reads it at present.</summary>
    [PerWorld] public static partial IMasterAPI? Master { get; private set; }

    /// <summary>Another way to fetch the shipped database than from its package.</summary>
    [PerWorld] public static partial Func<Action<TextAsset?>, IEnumerator>? FetchDatabase { get; set; }

    public MasterDatabase? masterDatabase { get; private set; }

    private static string WorkingCopy => Path.Combine(Folders.Current.Data, MASTER_ASSET_NAME + MASTER_ASSET_EXTENSION);

    public void Initialize()
    {
        if (string.IsNullOrEmpty(ApiServerUrl)) ApiServerUrl = OnyrSetting.GetGameServerURL();
    }

    /// <summary>Reads all common tables from the shipped database. Fails when it can't be had or is damaged as a whole.</summary>
    public IEnumerator SetupDatabase()
    {
        ReleaseDatabase();
        DeleteDatabaseCache();
        yield return OpenDatabase();
        yield return ReadDatabase();
    }

    private IEnumerator OpenDatabase()
    {
        TextAsset? shipped = null;
        yield return FetchDatabase is { } fetch ? fetch(asset => shipped = asset)
            : AssetLoader.Instance.LoadAsync<TextAsset>(MASTER_AB_NAME, MASTER_ASSET_NAME, asset => shipped = asset);
        if (!shipped.Exists()) throw new System.IO.FileNotFoundException($"{MASTER_AB_NAME}/{MASTER_ASSET_NAME}");
        masterDatabase = new MasterDatabase(shipped.Bytes, WorkingCopy);
        shipped.Destroy();
    }

    private IEnumerator ReadDatabase() => (Master = new MasterAPIClient(masterDatabase)).Initialize();

    // The tables of a stage, whose id is written with nine digits

    public void SetupEnemyStatusDatabase(string stageId) => new MasterAPIClient(masterDatabase).EnemyStatusDataInit(stageId);
    public void SetupDropItemDatabase(string stageId) => new MasterAPIClient(masterDatabase).DropItemDataInit(stageId);
    public void SetupBigBattleMissionDatabase(string stageId) => new MasterAPIClient(masterDatabase).BigBattleMissionDataInit(stageId);
    public void SetupBattleInsertDatabase(string stageId) => new MasterAPIClient(masterDatabase).BattleInsertDataInit(stageId);

    public void ReleaseDatabase()
    {
        masterDatabase?.Dispose();
        masterDatabase = null;
    }

    /// <summary>Brings the working copy back to the shipped state.</summary>
    public void ResetDatabase() => masterDatabase?.Reset();

    public static void DeleteDatabaseCache()
    {
        try { File.Delete(WorkingCopy); }
        catch (Exception e) { Debug.LogError(e.Message); }
    }

    protected override void Destroyed() => ReleaseDatabase();
    protected override void Quitting() => ReleaseDatabase();
}
