namespace ONYR.Tool.LevelEditor;

/// <summary>The level editor's files, labels and names. All paths lead into the folder of authored content.</summary>
public static class LevelEditorDefine
{
    public const string MODEL_NAME_PREFIX = "ONYR.Tool.LevelEditor.";
    public const string STATE_OBJECT_MODEL_NAME_SUFFIX = "Model";
    public const string EVENT_MODEL_NAME_SUFFIX = "EventModel", GIMMICK_MODEL_NAME_SUFFIX = "GimmickModel";
    public const string BASE_BRANCH_NAME = "BaseBranch", OVERRIDE_BRANCH_NAME = "OverrideBranch";

    public const string ASSET_DATA_FOLDER_PATH = "/stages/", TEMPLATE_DATA_FOLDER_PATH = "/tools/LevelEditor/";
    public const string TERRAIN_TEXTURE_CHIP_PATH_FORMAT = "{0}/{1}/Resource/Textures";
    public const string TERRAIN_TEMPLATE_NAME_FORMAT = "t_{0}_{1}", TERRAIN_DATA_NAME_FORMAT = "t_data_{0}_{1}";

    // Nobody reads these at present: bases and their overrides lie side by side, and the editor's object names its templates.
    public const string BASE_DATA_FOLDER = "stages", OVERRIDE_DATA_FOLDER = "stages";
    public const string STAGE_BASE_TEMPLATE_PATH = "LevelEditor/Stage", BATTLE_FIELD_BASE_TEMPLATE_PATH = "LevelEditor/BattleField";
    public const string NO_IMAGE_TEXTURE_PATH = "LevelEditor/no_image_icon";
    public static string SERVER_URL => new Uri(Folders.Current.Shipped + "/").AbsoluteUri;

    /// <summary>What the first field of a new stage plays.</summary>
    public const string USUAL_MUSIC = "drn_stage_road_looped";

    /// <summary>The event types that have a label, under their own numbers.</summary>
    public enum EVENT_SELECTION
    {
        バトルフィールド遷移 = 0,
        開門 = 1,
        出現 = 2,
        DRENN解放 = 4,
        退却 = 6,
        一方通行 = 7,
        アクションギミック = 9,
        ボス登場 = 10,
        味方全回復 = 11,
        Noチャージ = 12,
        非表示UI = 13,
        ガイドポップアップ表示 = 14,
        ギミック命令 = 15,
    }

    public static string[] WIN_CONDITION_SELECTION_ARRAY => ["ボス撃破", "特定エリアに到達", "特定オブジェクトを守る", "特定エネミーを撃破"];
    public static string[] LOSE_CONDITION_SELECTION_ARRAY => ["味方全滅", "特定オブジェクトの破壊", "特定時間の経過"];

    public static string DataFolder =>
        World.State<Authoring>().Folder ?? throw new InvalidOperationException("The level editor needs the folder of authored content.");

    private static string OwnFolder => DataFolder + TEMPLATE_DATA_FOLDER_PATH;

    /// <summary>A stage's sheet, by its name.</summary>
    public static string ASSET_DATA_PATH_FORMAT => DataFolder + ASSET_DATA_FOLDER_PATH + "{0}.yaml";

    // Each names the templates that can be placed, with their labels.
    public static string BATTLE_FIELD_OBJECT_PATTERN_DEFINE_PATH => OwnFolder + "objects.txt";
    public static string GIMMICK_PATTERN_DEFINE_PATH => OwnFolder + "gimmicks.txt";
    public static string TERRAIN_PATTERN_DEFINE_PATH => OwnFolder + "terrains.txt";

    /// <summary>A sheet with the gimmicks that no stage has.</summary>
    public static string GIMMICK_EXAMPLES_PATH => OwnFolder + "gimmick_examples.txt";

    /// <summary>What the inspector calls the values of records and models.</summary>
    public static string LABELS_PATH => OwnFolder + "labels.txt";
    public static string GIMMICK_PARAMETER_PATTERN_DATA_PATH_FORMAT => OwnFolder + "gimmick_parameter_pattern_data.csv";
    public static string DROP_ITEM_PROBABILITY_DATA_PATH_FORMAT => OwnFolder + "drop_item/{0}/drop_item_probability_{1:D9}.csv";
    public static string STAGE_DATA_LIST_PATH => OwnFolder + "stage_data_path.csv";
    public static string TERRAIN_TEMPLATE_PATH_FORMAT => DataFolder + "/packages/{0}/{1}.yaml";
    public static string TERRAIN_DATA_PATH_FORMAT => DataFolder + "/packages/{0}/{1}.yaml";

    public static string GetBattleFieldObjectModelObjectName(string resourceName, int groupId) => $"{resourceName}_Group{groupId}";
    public static string GetGimmickModelObjectName(string resourceName, int groupId) => $"{resourceName}_Group{groupId}";
    public static string GetEnemyModelObjectName(string resourceName, int groupId) => $"Enemy_{resourceName}_Group{groupId}";
    public static string GetColliderModelObjectName(int groupId) => $"Collider_Group{groupId}";
    public static string GetPlayerSetPositionModelObjectName(int groupIndex) => $"PlayerSetPosition_{groupIndex}";
    public static string GetOccurSetPositionModelObjectName(int groupIndex) => $"OccurSetPosition_{groupIndex}";
    public static string GetEventModelObjectName(StageEventType eventType) => eventType.SnakeToPascalCase();
}
