namespace ONYR.Data.Const;

public static partial class BigBattleMenuConst
{
    public enum ScreenState { AREA_SELECT = 0, STAGE_SELECT = 1, DECK_SELECT = 2 }
    public enum AreaType { NORMAL = 1, TRAINING = 2, TUTORIAL = 3 }
    public enum StoryType { BIG_BATTLE_STORY = 1, UNIT_STORY = 2 }

    /// <summary>What the server says of an area or a stage.</summary>
    public enum Status { NEW = 1, OPEN = 2, CLEARED = 3, LOCKED = 4 }

    /// <summary>The wheel's first entry stands for any stage that is open to the player.</summary>
    public const int RANDOM_MATCH_ID = 900004;
    public const int AREA_LIST_OFFSET = 1;

    public const string AREA_SELECT_TITLE_TEXT = "合戦場選択";
    public const string STAGE_SELECT_TITLE_TEXT = "難易度選択";
    public const string TRAINING_SELECT_TITLE_TEXT = "訓練選択";
    public const string RELEASE_RANK_TEXT = "RANK{0}";

    public const int AREA_SELECT_CREATE_ITEM_COUNT = 8, STAGE_SELECT_CREATE_ITEM_COUNT = 7;

    /// <summary>The strip of marks beside the wheel: its least height, and how much of it each mark takes.</summary>
    public const int PAGE_ANNOUNCE_BASE_HEIGHT = 186, PAGE_ANNOUNCE_BASE_ADD_SIZE = 30;
    public const float AREA_SELECT_ITEM_SCALE_MAX_VALUE = 1, AREA_SELECT_ITEM_SCALE_MIN_VALUE = 0.75f, AREA_SELECT_ITEM_COLOR_MAX_VALUE = 1;

    /// <summary>The depths that a row of the wheel takes for its widgets.</summary>
    public const int CALCULATE_DEPTH_VALUE = 10;

    /// <summary>The rank that opens an area or a stage; none for one that is open from the start.</summary>
    public static string? ReleaseRankText(int openConditionId) =>
        openConditionId != 0 && MasterData.OpenCondition.GetSpecifiedMaster(openConditionId) is { } condition
            ? string.Format(RELEASE_RANK_TEXT, condition.value) : null;
}
