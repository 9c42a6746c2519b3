namespace ONYR.Data.Const;

public static partial class TutorialConst
{
    public const int INITIAL_TUTORIAL_ID = 1;
    public const long END_BATTLE_SCENARIO_ID = 2;

    /// <summary>The guide, whose pictures are named like a unit's.</summary>
    public const int MAIN_NAVI_CHARACTER_ID = 809998011;
    public const string SUB_NAVI_CHARACTER_TEXTURE_NAME = "a809999011_1";
    public const string INPUT_NAME_VALUE_ZERO_TEXT = "文字が入力されていません";
    public const string INPUT_NAME_USE_NG_WORD_TEXT = "使用できないワードが含まれています";

    public enum TutorialType { INITIAL_TUTORIAL = 1, SCREEN_TUTORIAL, UNLOCK_TUTORIAL }

    /// <summary>The steps of the initial tutorial.</summary>
    public enum TutorialProgress
    {
        AGREEMENT, OPENING, BATTLE, BATTLE_RESULT, END_BATTLE_SCENARIO, NAME_INPUT, NAME_REGISTERD, UNIT_GET, HOME,
    }

    /// <summary>The tutorial table's category ids for screens.</summary>
    public enum ScreenTutorialCategory
    {
        BATTLE_INVITATION = 1,
        BATTLE_TRAINING,
        MATCHING,
        CHAT_UNLOCK,
        GACHA,
        DECK_BASIS,
        DECK_SUB_CHARACTER,
        UNIT,
        UNIT_BUILDUP,
        UNIT_LIMIT_BREAK,
        UNIT_AROUSAL,
        WEAPON,
        WEAPON_BUILDUP,
        WEAPON_LIMIT_BREAK,
        WEAPON_AROUSAL,
        WEAPON_FORGING,
        WEAPON_INHERITANCE,
        CHAT,
        CHALLENGE,
        DICTIONARY,
        EXCAHNGE,
    }

    public enum GuideWindowType { GUIDE, UNIT_GET }

    public enum UnlockProductionTutorialProgress { UNLOCK }

    /// <summary>The tutorial table's category ids for what a rank opens.</summary>
    public enum UnlockProductionTutorialCategory { WEAPON_FORGING = 5, WEAPON_INHERITANCE }
}
