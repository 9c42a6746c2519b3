namespace ONYR.Battle.Stage;

/// <summary>The constants of the stage format.</summary>
public static class StageDataDefine
{
    public const string DATA_NAME_PREFIX = "ONYR.UI.Utility.Battle.StaticStageData.";
    public const string EVENT_DATA_NAME_SUFFIX = "EventData";
    public const string GIMMICK_DATA_NAME_SUFFIX = "GimmickData";
    public const string GIMMICK_CONTROLLER_NAME_SUFFIX = "GimmickController";

    // The level editor sorts its resources under these.
    public const string BATTLE_FIELD_OBJECT_DATA_PATH = "/AssetBundles/96_StageData/BattleFieldObject";
    public const string GIMMICK_DATA_PATH = "/AssetBundles/96_StageData/Gimmick";
    public const string TERRAIN_DATA_PATH = "/AssetBundles/96_StageData/Terrain";
    public const string KAMON_DATA_PATH = "/AssetBundles/96_StageData/Kamon";

    public const int NOT_BELONGS_TO_BATTLE_FIELD_INDEX = -1;
}
