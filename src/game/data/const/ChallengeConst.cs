namespace ONYR.Data.Const;

public static class ChallengeConst
{
    /// <summary>Challenges whose rewards are received in one request.</summary>
    public const int ALL_RECEIVE_COUNT_MAX = 20;

    /// <summary>The target of challenges that don't count up.</summary>
    public const int EXCEPTION_CONDITION_COUNT = 1;
    public const string RECEIVED_TEXT_FORMAT = "チャレンジ報酬を{0}個獲得しました！";

    public enum OperationType { NORMAL = 1, DAILY, WEEKLY, EVENT }

    /// <summary>ALL asks for all other challenges of its event.</summary>
    public enum ClearType { NORMAL = 1, ALL }

    /// <summary>How the player's number is held against the target.</summary>
    public enum CheckRuleType { COUNT_UP = 1, OR_MORE, UNDER, JUST }

    /// <summary>What the number in a challenge's condition is: an id, or a grade.</summary>
    public static class ConditionIdCode
    {
        public const string BIG_BATTLE = "big_battle_area_id";
        public const string ENEMY = "enemy_id";
        public const string GRADE = "grade";
        public const string UNIT = "unit_id";
        public const string WEAPON = "weapon_id";
        public const string WEAPON_TYPE = "weapon_type_id";
    }

    /// <summary>The screen that a challenge's button leads to.</summary>
    public static class TransitionType
    {
        public const string BIG_BATTLE_TOP = "big_battle_top";
        public const string UNIT_TOP = "unit_enhance_top";
        public const string UNIT_LIBRALY = "unit_library";
        public const string WEAPON_TOP = "weapon_enhance_top";
        public const string WEAPON_LIST = "weapon_list";
        public const string GACHA_TOP = "gacha_top";
        public const string FRIEND = "friend_top";
        public const string EXCHANGE = "exchange_top";
        public const string HOME = "home_top";

        /// <summary>Followed by an event's id.</summary>
        public const string EVENT = "event_";

        public static bool TryGetEventId(string transitionCode, out int eventId)
        {
            eventId = 0;
            return transitionCode.Contains(EVENT) && int.TryParse(transitionCode.Replace(EVENT, ""), out eventId);
        }
    }
}
