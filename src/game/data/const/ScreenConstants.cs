namespace ONYR.Data.Const;

// Small sets of constants that several screens share.

public static partial class BigBattleConst
{
    public const string CHECK_JOIN_ROOM_ERROR_TEXT = "合戦参加予定の全プレイヤーの接続が切れた為、\n\n合戦がキャンセルとなりました";
    public const long CHECK_JOIN_ROOM_ERROR_CODE = 1402;
    public const int FPS_FOR_BATTLE = 30;
}

public static partial class HomeConst
{
    public const string PASSWORD_WINDOW_TITLE_TEXT = "パスワード参戦";
    public const string PASSWORD_WINDOW_HEADLINE_TEXT = "パスワードを入力して合戦に参加しましょう";
}

public static class IconConst
{
    /// <summary>The sound of a tapped icon.</summary>
    public enum OnClickSEType { NONE, DECISION, SELECT }
}

/// <summary>The stamps that were sent last, and all of them.</summary>
public enum StampTabType { HISTORY, INTERACT }

public static class StampConst
{
    public const float STAMP_HEIGHT_CHAT_SCROLL = 220;
    public const int PAGE_STAMP_NUM_MAX = 9;
    public const StampTabType DEFAULT_SELECT_TAB_TYPE = StampTabType.INTERACT;
}

public static partial class TipsConst
{
    public enum TipsImageType { WEAPON = 1, UNIT = 2, BIG_BATTLE = 3, OTHER = 99 }
}

/// <summary>The service that takes events of the start-up.</summary>
public static class VelmogConst
{
    public static string REQUEST_BASE_URL => OnyrSetting.LOG_SERVICE_URL;
    public const string REQUEST_END_POINT = "";
    public const string REQUEST_HEADER_KEY = "Content-Type";
    public const string REQUEST_HEADER_VALUE = "application/json";
    public const int REQUEST_TIMEOUT = 10;

    /// <summary>Seconds to wait for the device's advertising id.</summary>
    public const int GET_ADID_WAITTIME = 10;
}

/// <summary>Which tips the loading window picks.</summary>
public enum TipsDisplayCategory
{
    FIRST_BATTLE = 1,
    TRANING_BATTLE = 2,
    TITLE_TO_HOME = 3,
    RETIRE = 4,
    NORMAL = 5,
    /// <summary>No tips: the players who are gathering.</summary>
    MATCHING_USER = 6,
}
