namespace ONYR.Battle.Stage;

/// <summary>A battle field of the running stage: what is built on it, and what must be loaded for that.</summary>
public sealed partial class BattleFieldInformation
{
    public readonly BattleFieldData data;
    public readonly BattleFieldController controller;

    /// <summary>In the order in which they are built.</summary>
    public readonly List<BattleFieldElementDataBase> allElementDataList;
    public readonly List<GimmickDataBase> allGimmickDataList;

    /// <summary>Scenery and ground, which may arrive while the battle is on.</summary>
    public readonly ResourceLoadInformation[] backgroundResourceLoadInfoArray;

    /// <summary>Enemies and gimmicks, which every player has before the battle starts.</summary>
    public readonly ResourceLoadInformation[] synchronizedResourceLoadInfoArray;

    public BattleFieldInformation(BattleFieldData data, BattleFieldController controller)
    {
        (this.data, this.controller) = (data, controller);
        allGimmickDataList = StageDataUtility.GetAllGimmickData(data.gimmickDataGroup);
        allElementDataList =
            [.. data.enemyDataList, .. data.battleFieldObjectDataList, .. allGimmickDataList, .. data.colliderDataList,
                .. data.terrainDataList];
        backgroundResourceLoadInfoArray = Loads([.. data.battleFieldObjectDataList, .. data.terrainDataList]);
        synchronizedResourceLoadInfoArray = Loads([.. data.enemyDataList, .. allGimmickDataList]);
    }

    private static ResourceLoadInformation[] Loads(BattleFieldElementDataBase[] elements) =>
        [.. elements.Select(element => new ResourceLoadInformation(element)).Distinct()];

    public ResourceLoadInformation? GetUnprocessedBackgroundLoadInfo() =>
        Array.Find(backgroundResourceLoadInfoArray, load => load.IsUnprocessed());

    public ResourceLoadInformation? GetUnprocessedSynchronizedLoadInfo() =>
        Array.Find(synchronizedResourceLoadInfoArray, load => load.IsUnprocessed());

    public bool HasLoadedAllSynchronizedResource() => Array.TrueForAll(synchronizedResourceLoadInfoArray, load => load.IsComplete());
}
