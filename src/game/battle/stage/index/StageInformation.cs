namespace ONYR.Battle.Stage;

/// <summary>The index through which a battle finds the fields and objects of the running stage.</summary>
public sealed class StageInformation
{
    /// <summary>Set once the stage is loaded.</summary>
    public StageData stageData = null!;
    public StageController? stageController;
    public readonly OrderedDictionary<int, BattleFieldInformation> battleFieldDictionary = [];

    /// <summary>By unique id.</summary>
    public readonly OrderedDictionary<int, ObjectInformation> objectInformationDictionary = [];

    /// <summary>By group id.</summary>
    public readonly OrderedDictionary<int, List<ObjectInformation>> objectInformationGroupDictionary = [];
    public readonly OrderedDictionary<int, PlayerSetPositionGroup> playerSetPositionDictionary = [];
    public readonly OrderedDictionary<int, OccurSetPositionGroup> occurSetPositionDictionary = [];

    /// <summary>All that the stage has asked to load, by name.</summary>
    public readonly OrderedDictionary<string, ResourceInformation> resourceHistory = [];
    public readonly List<TransitionDataGroup> transitionDataGroupList = [];

    /// <summary>The fields in the order in which their resources are loaded.</summary>
    public List<int> prioritizedBattleFieldIndexList = [];

    public GimmickDataBase[] GetGimmickDataArray(string resourceName) =>
        [.. battleFieldDictionary.Values.SelectMany(field => field.allGimmickDataList).Where(data => data.resourceName == resourceName)];

    public bool IsContainsObjectInfo(int uniqueId) => objectInformationDictionary.ContainsKey(uniqueId);

    /// <summary>The field on which a group of start points lies.</summary>
    public int GetBattleFieldIndex(int groupIndex) => playerSetPositionDictionary[groupIndex].battleFieldIndex;

    /// <summary>The group of start points of a field; 0 when it has none.</summary>
    public int GetPlayerSetPositionGroupIndex(int battleFieldIndex) => playerSetPositionDictionary.Values
        .FirstOrDefault(group => group.battleFieldIndex == battleFieldIndex)?.playerSetPositionData[0].groupIndex ?? 0;
}
