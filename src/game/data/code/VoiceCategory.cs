/*
 * Answers how many recordings a voice has, from a table keyed by a first and a second category
 * code. Count joins the two codes, looks the pair up and picks the number for general or for other
 * characters. IsGeneralCharacter tells from an id which of the two applies, and callers hand that
 * answer in as isGeneral. The codes, the count constants and the table must be kept in step: a
 * code that has no entry in the table counts as 0.
 */
namespace ONYR.Data.Code;

/// <summary>
/// The codes that voices are named by, and how many recordings there are of each.
/// General characters, whose ids begin with 3, have fewer.
/// </summary>
public static partial class VoiceCategory
{
    /// <summary>The first digit of a character's id.</summary>
    public static partial class CharacterCategory
    {
        /// <summary>
        /// Text rather than a number, because ids are compared by their leading character.
        /// </summary>
        public const string ENEMY = "2";
        public const string GENERAL = "3";
    }

    public static class FirstCategory
    {
        /// <summary>
        /// Each code has two digits, as the second ones do, so a joined key has four and no two
        /// pairs can run together into the same key.
        /// </summary>
        public const string HOME = "01";
        public const string BUILD_UP = "02";
        public const string INTRODUCTION = "03";
        public const string BATTLE = "04";
        public const string SCENARIO = "05";
    }

    /// <summary>Codes count within their first category.</summary>
    public static class SecondCategory
    {
        /// <summary>
        /// The same code returns in other groups: HOME_TAP, BUILD_UP, NEW_UNIT_GET and BATTLE_START
        /// are all "01". Only the first category in front tells them apart, as in "0101" and
        /// "0201".
        /// </summary>
        public const string HOME_TAP = "01";
        public const string TITLE_CALL = "02";
        public const string LOGIN_BONUS = "03";
        public const string SPECIAL_LOGIN_BONUS = "04";
        public const string COMEBACK_LOGIN_BONUS = "05";
        public const string BEGINNER_LOGIN_BONUS = "06";

        /// <summary>
        /// FirstCategory has a BUILD_UP too, with "02"; the key for this voice is "0201", so
        /// swapping the two names would give "0102", the title call.
        /// </summary>
        public const string BUILD_UP = "01";
        public const string AROUSAL = "02";
        public const string LIMIT_BREAK = "03";

        public const string NEW_UNIT_GET = "01";
        public const string TIPS = "02";

        public const string BATTLE_START = "01";
        public const string BATTLE_WIN = "02";
        public const string BATTLE_LOSE = "03";
        public const string MYSTERY = "04";
        public const string ATTACK_LOW = "05";
        public const string ATTACK_HIGH = "06";
        public const string DAMAGE = "07";
        public const string DEAD = "08";
        public const string REVIVAL = "09";
        public const string REVIVAL_RESCUE = "10";
        /// <summary>
        /// The battle codes jump from "10" to "91", so they can't be walked through by counting up.
        /// </summary>
        public const string ATTACK_SKILL = "91";
        public const string SUPPORT_SKILL = "92";

        /// <summary>
        /// Belongs to SCENARIO, which gives the key "0520".
        /// </summary>
        public const string GREET = "20";
    }

    /// <summary>
    /// These three ids begin with 1, so IsGeneralCharacter is false for them and they get the full
    /// counts.
    /// </summary>
    public const int UNIT_BUILDUP_TOP_VOICE_CHARACTER_ID = 19996;
    public const int WEAPON_BUILDUP_TOP_VOICE_CHARACTER_ID = 19997;
    public const int NAVI_VOICE_CHARACTER_ID = 19998;

    // Where there is no number for general characters, they have as many as the others.
    public const int HOME_TAP_MAX_COUNT = 3, HOME_TAP_MAX_COUNT_FOR_GENERAL = 2;
    /// <summary>
    /// The table enters a constant without a general twin twice, so changing it changes the number
    /// for both kinds of character.
    /// </summary>
    public const int TITLE_CALL_MAX_COUNT = 1;
    public const int LOGIN_BONUS_MAX_COUNT = 1;
    public const int SPECIAL_LOGIN_BONUS_MAX_COUNT = 1;
    public const int COMEBACK_MAX_COUNT = 1;
    public const int BEGINNER_LOGIN_BONUS_MAX_COUNT = 1;
    public const int BUILD_UP_MAX_COUNT = 3, BUILD_UP_MAX_COUNT_FOR_GENERAL = 1;
    public const int AROUSAL_MAX_COUNT = 1, AROUSAL_MAX_COUNT_FOR_GENERAL = 1;
    public const int LIMIT_BREAK_MAX_COUNT = 1, LIMIT_BREAK_MAX_COUNT_FOR_GENERAL = 1;
    /// <summary>
    /// General characters have no recording here. Count then returns 0, just as for an unknown
    /// code, so a caller must expect 0 before it picks a recording.
    /// </summary>
    public const int NEW_UNIT_GET_MAX_COUNT = 1, NEW_UNIT_GET_MAX_COUNT_FOR_GENERAL = 0;
    public const int TIPS_MAX_COUNT = 3, TIPS_MAX_COUNT_FOR_GENERAL = 2;
    public const int BATTLE_START_MAX_COUNT = 3, BATTLE_START_MAX_COUNT_FOR_GENERAL = 1;
    public const int BATTLE_WIN_MAX_COUNT = 3, BATTLE_WIN_MAX_COUNT_FOR_GENERAL = 1;
    public const int BATTLE_LOSE_MAX_COUNT = 3, BATTLE_LOSE_MAX_COUNT_FOR_GENERAL = 1;
    public const int MYSTERY_MAX_COUNT = 2, MYSTERY_MAX_COUNT_FOR_GENERAL = 1;
    public const int ATTACK_LOW_MAX_COUNT = 3, ATTACK_LOW_MAX_COUNT_FOR_GENERAL = 2;
    public const int ATTACK_HIGH_MAX_COUNT = 1, ATTACK_HIGH_MAX_COUNT_FOR_GENERAL = 1;
    public const int DAMAGE_MAX_COUNT = 2, DAMAGE_MAX_COUNT_FOR_GENERAL = 2;
    public const int DEAD_MAX_COUNT = 2, DEAD_MAX_COUNT_FOR_GENERAL = 1;
    public const int REVIVAL_MAX_COUNT = 1, REVIVAL_MAX_COUNT_FOR_GENERAL = 1;
    public const int REVIVAL_RESCUE_MAX_COUNT = 1, REVIVAL_RESCUE_MAX_COUNT_FOR_GENERAL = 1;
    public const int ATTACK_SKILL_MAX_COUNT = 2, ATTACK_SKILL_MAX_COUNT_FOR_GENERAL = 1;
    public const int SUPPORT_SKILL_MAX_COUNT = 2, SUPPORT_SKILL_MAX_COUNT_FOR_GENERAL = 1;
    /// <summary>
    /// The highest count in the table, and the same for general characters.
    /// </summary>
    public const int GREET_MAX_COUNT = 5;

    /// <summary>
    /// Count("04", "05", true) finds "0405" with (3, 2) and returns 2; with false it returns 3. A
    /// null second category adds nothing to the key, which leaves "04", and as no key is that short
    /// the result is 0. A new voice needs its own line here. Entries are set by index, so a
    /// repeated key would silently replace the earlier one instead of throwing.
    /// </summary>
    private static readonly Dictionary<string, (int Count, int OfGeneral)> counts = new()
    {
        [FirstCategory.HOME + SecondCategory.HOME_TAP] = (HOME_TAP_MAX_COUNT, HOME_TAP_MAX_COUNT_FOR_GENERAL),
        [FirstCategory.HOME + SecondCategory.TITLE_CALL] = (TITLE_CALL_MAX_COUNT, TITLE_CALL_MAX_COUNT),
        [FirstCategory.HOME + SecondCategory.LOGIN_BONUS] = (LOGIN_BONUS_MAX_COUNT, LOGIN_BONUS_MAX_COUNT),
        [FirstCategory.HOME + SecondCategory.SPECIAL_LOGIN_BONUS] = (SPECIAL_LOGIN_BONUS_MAX_COUNT, SPECIAL_LOGIN_BONUS_MAX_COUNT),
        [FirstCategory.HOME + SecondCategory.COMEBACK_LOGIN_BONUS] = (COMEBACK_MAX_COUNT, COMEBACK_MAX_COUNT),
        [FirstCategory.HOME + SecondCategory.BEGINNER_LOGIN_BONUS] = (BEGINNER_LOGIN_BONUS_MAX_COUNT, BEGINNER_LOGIN_BONUS_MAX_COUNT),
        [FirstCategory.BUILD_UP + SecondCategory.BUILD_UP] = (BUILD_UP_MAX_COUNT, BUILD_UP_MAX_COUNT_FOR_GENERAL),
        [FirstCategory.BUILD_UP + SecondCategory.AROUSAL] = (AROUSAL_MAX_COUNT, AROUSAL_MAX_COUNT_FOR_GENERAL),
        [FirstCategory.BUILD_UP + SecondCategory.LIMIT_BREAK] = (LIMIT_BREAK_MAX_COUNT, LIMIT_BREAK_MAX_COUNT_FOR_GENERAL),
        [FirstCategory.INTRODUCTION + SecondCategory.NEW_UNIT_GET] = (NEW_UNIT_GET_MAX_COUNT, NEW_UNIT_GET_MAX_COUNT_FOR_GENERAL),
        [FirstCategory.INTRODUCTION + SecondCategory.TIPS] = (TIPS_MAX_COUNT, TIPS_MAX_COUNT_FOR_GENERAL),
        [FirstCategory.BATTLE + SecondCategory.BATTLE_START] = (BATTLE_START_MAX_COUNT, BATTLE_START_MAX_COUNT_FOR_GENERAL),
        [FirstCategory.BATTLE + SecondCategory.BATTLE_WIN] = (BATTLE_WIN_MAX_COUNT, BATTLE_WIN_MAX_COUNT_FOR_GENERAL),
        [FirstCategory.BATTLE + SecondCategory.BATTLE_LOSE] = (BATTLE_LOSE_MAX_COUNT, BATTLE_LOSE_MAX_COUNT_FOR_GENERAL),
        [FirstCategory.BATTLE + SecondCategory.MYSTERY] = (MYSTERY_MAX_COUNT, MYSTERY_MAX_COUNT_FOR_GENERAL),
        [FirstCategory.BATTLE + SecondCategory.ATTACK_LOW] = (ATTACK_LOW_MAX_COUNT, ATTACK_LOW_MAX_COUNT_FOR_GENERAL),
        [FirstCategory.BATTLE + SecondCategory.ATTACK_HIGH] = (ATTACK_HIGH_MAX_COUNT, ATTACK_HIGH_MAX_COUNT_FOR_GENERAL),
        [FirstCategory.BATTLE + SecondCategory.DAMAGE] = (DAMAGE_MAX_COUNT, DAMAGE_MAX_COUNT_FOR_GENERAL),
        [FirstCategory.BATTLE + SecondCategory.DEAD] = (DEAD_MAX_COUNT, DEAD_MAX_COUNT_FOR_GENERAL),
        [FirstCategory.BATTLE + SecondCategory.REVIVAL] = (REVIVAL_MAX_COUNT, REVIVAL_MAX_COUNT_FOR_GENERAL),
        [FirstCategory.BATTLE + SecondCategory.REVIVAL_RESCUE] = (REVIVAL_RESCUE_MAX_COUNT, REVIVAL_RESCUE_MAX_COUNT_FOR_GENERAL),
        [FirstCategory.BATTLE + SecondCategory.ATTACK_SKILL] = (ATTACK_SKILL_MAX_COUNT, ATTACK_SKILL_MAX_COUNT_FOR_GENERAL),
        [FirstCategory.BATTLE + SecondCategory.SUPPORT_SKILL] = (SUPPORT_SKILL_MAX_COUNT, SUPPORT_SKILL_MAX_COUNT_FOR_GENERAL),
        [FirstCategory.SCENARIO + SecondCategory.GREET] = (GREET_MAX_COUNT, GREET_MAX_COUNT),
    };

    /// <summary>
    /// Looks only at the first character of the decimal text, whatever the length: 30001 and 3 are
    /// general, 19998 is not. A negative id starts with its sign and so is not general either.
    /// </summary>
    public static bool IsGeneralCharacter(int voiceCharacterId) =>
        voiceCharacterId.ToString().StartsWith(CharacterCategory.GENERAL);

    /// <summary>The recordings of any voice; 0 for a code that names none.</summary>
    public static int Count(string firstCategory, string? secondCategory, bool isGeneral) =>
        !counts.TryGetValue(firstCategory + secondCategory, out var found) ? 0 : isGeneral ? found.OfGeneral : found.Count;
}
