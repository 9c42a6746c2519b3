namespace ONYR.Data.Code;

/// <summary>
/// The codes that voices are named by, and how many recordings there are of each.
/// General characters, whose ids begin with 3, have fewer.
/// </summary>
public static class VoiceCategory
{
    public static class CharacterCategory
    {
        public const string FIREND = "1";
        public const string ENEMY = "2";
        public const string GENERAL = "3";
    }

    public static class FirstCategory
    {
        public const string HOME = "01";
        public const string BUILD_UP = "02";
        public const string INTRODUCTION = "03";
        public const string BATTLE = "04";
        public const string SCENARIO = "05";
    }

    /// <summary>Codes count within their first category.</summary>
    public static class SecondCategory
    {
        public const string HOME_TAP = "01";
        public const string TITLE_CALL = "02";
        public const string LOGIN_BONUS = "03";
        public const string SPECIAL_LOGIN_BONUS = "04";
        public const string COMEBACK_LOGIN_BONUS = "05";
        public const string BEGINNER_LOGIN_BONUS = "06";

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
        public const string ATTACK_SKILL = "91";
        public const string SUPPORT_SKILL = "92";

        public const string GREET = "20";
    }

    public const int UNIT_BUILDUP_TOP_VOICE_CHARACTER_ID = 19996;
    public const int WEAPON_BUILDUP_TOP_VOICE_CHARACTER_ID = 19997;
    public const int NAVI_VOICE_CHARACTER_ID = 19998;

    /// <summary>The guide's pictures are named like a unit's.</summary>
    public const int NAVI_CHARACTER_VOICE_UNIT_ID = 809998011;

    public const string ATTACK_MIDDLE_1 = "01004006";
    public const string ATTACK_MIDDLE_2 = "01004007";
    public const string TITLE_CALL = "04014001";
    public const string GACHA_GET_UNIT = "03013001";
    public const string SOUND_SETTING = "05022064";

    private static readonly Dictionary<string, (int Count, int OfGeneral)> counts = new()
    {
        [FirstCategory.HOME + SecondCategory.HOME_TAP] = (3, 2),
        [FirstCategory.HOME + SecondCategory.TITLE_CALL] = (1, 1),
        [FirstCategory.HOME + SecondCategory.LOGIN_BONUS] = (1, 1),
        [FirstCategory.HOME + SecondCategory.SPECIAL_LOGIN_BONUS] = (1, 1),
        [FirstCategory.HOME + SecondCategory.COMEBACK_LOGIN_BONUS] = (1, 1),
        [FirstCategory.HOME + SecondCategory.BEGINNER_LOGIN_BONUS] = (1, 1),
        [FirstCategory.BUILD_UP + SecondCategory.BUILD_UP] = (3, 1),
        [FirstCategory.BUILD_UP + SecondCategory.AROUSAL] = (1, 1),
        [FirstCategory.BUILD_UP + SecondCategory.LIMIT_BREAK] = (1, 1),
        [FirstCategory.INTRODUCTION + SecondCategory.NEW_UNIT_GET] = (1, 0),
        [FirstCategory.INTRODUCTION + SecondCategory.TIPS] = (3, 2),
        [FirstCategory.BATTLE + SecondCategory.BATTLE_START] = (3, 1),
        [FirstCategory.BATTLE + SecondCategory.BATTLE_WIN] = (3, 1),
        [FirstCategory.BATTLE + SecondCategory.BATTLE_LOSE] = (3, 1),
        [FirstCategory.BATTLE + SecondCategory.MYSTERY] = (2, 1),
        [FirstCategory.BATTLE + SecondCategory.ATTACK_LOW] = (3, 2),
        [FirstCategory.BATTLE + SecondCategory.ATTACK_HIGH] = (1, 1),
        [FirstCategory.BATTLE + SecondCategory.DAMAGE] = (2, 2),
        [FirstCategory.BATTLE + SecondCategory.DEAD] = (2, 1),
        [FirstCategory.BATTLE + SecondCategory.REVIVAL] = (1, 1),
        [FirstCategory.BATTLE + SecondCategory.REVIVAL_RESCUE] = (1, 1),
        [FirstCategory.BATTLE + SecondCategory.ATTACK_SKILL] = (2, 1),
        [FirstCategory.BATTLE + SecondCategory.SUPPORT_SKILL] = (2, 1),
        [FirstCategory.SCENARIO + SecondCategory.GREET] = (5, 5),
    };

    public static bool IsGeneralCharacter(int voiceCharacterId) => voiceCharacterId.ToString().StartsWith(CharacterCategory.GENERAL, StringComparison.Ordinal);

    public static int GetHomeMaxCount(string? secondCategory, bool isGeneral) => Count(FirstCategory.HOME, secondCategory, isGeneral);
    public static int GetBuildUpMaxCount(string? secondCategory, bool isGeneral) => Count(FirstCategory.BUILD_UP, secondCategory, isGeneral);
    public static int GetIntroductionMaxCount(string? secondCategory, bool isGeneral) => Count(FirstCategory.INTRODUCTION, secondCategory, isGeneral);
    public static int GetBattleMaxCount(string? secondCategory, bool isGeneral) => Count(FirstCategory.BATTLE, secondCategory, isGeneral);
    public static int GetScenarioMaxCount(string? secondCategory) => Count(FirstCategory.SCENARIO, secondCategory, isGeneral: false);

    /// <summary>The recordings of any voice; 0 for a code that names none.</summary>
    public static int Count(string firstCategory, string? secondCategory, bool isGeneral) =>
        !counts.TryGetValue(firstCategory + secondCategory, out var found) ? 0 : isGeneral ? found.OfGeneral : found.Count;
}
