namespace ONYR.UI.Scenes.Myroom.LoginBonus.Const;

/// <summary>The codes, times and texts of the login bonus.</summary>
public static partial class LoginBonusConst
{
    public enum LoginBonusDay { MIN_DAY = 1, MAX_DAY = 7 }

    /// <summary>The guide's lines, from the first one on. From the second on the day has its stamp.</summary>
    public enum PageCount { PAGE_1 = 1, PAGE_2, PAGE_3, PAGE_4 }

    public enum LoginBonusType { NORMAL = 1, COMEBACK, BEGINNER, SPECIAL }

    public enum LoginBonusEffectType { SINGLE_PAGE = 1, MULTI_PAGE_WITH_PROGRESS }

    public enum CutInState { NOT_PLAY, PLAYING, ALREADY_PLAY }

    /// <summary>The guide's entrance, hop, and way out.</summary>
    public enum AvatarPositionListIndex { ZERO, ONE, TWO }

    public const float WAIT_FADE_OUT_CUTIN_SECONDS = 0.2f, FADE_IN_NOT_CUTIN_SECONDS = 0.1f, FADE_OUT_NOT_CUTIN_SECONDS = 0.1f;
    public const float FADE_IN_OPEN_SECONDS = 1, FADE_OUT_OPEN_SECONDS = 1, FADE_IN_CLOSE_SECONDS = 0.2f, FADE_OUT_CLOSE_SECONDS = 0.2f;
    public const float BETWEEN_FADE_OUT_OPEN_SECONDS = 0, WAIT_HEADER_AVATAR_SECONDS = 0.2f;
    public const float AVATAR_POSITION_WAIT = 0.3f, CLOSE_WINDOW_AVATAR_DELAY = 0;
    public const float THUM_OBJECT_SCALE_WAIT = 1, THUM_OBJECT_SCALE_DEFAULT = 1;

    /// <summary>The most weeks whose prizes a long bonus shows, and the days on a sheet.</summary>
    public const int CREATE_WEEKLY_ITEM_NUM = 4, CREATE_ITEM_MAX = 7;

    public const int ITEM_DEPTH = 4, ITEM_NUM_LABEL_DEPTH = 5, ITEM_EXPANSION_DEPTH = 12, ITEM_EXPANSION_NUM_LABEL_DEPTH = 13;

    /// <summary>How much wider the gauge's frame is than the gauge. The grid's own place is the end of the gauge's first quarter.</summary>
    public const int ITEM_GRID_OFFSET_SIZE = 12, ITEM_GRID_OFFSET_BASE_COUNT = 4;

    public const string
        SERIF_TEXT_COLOR = "[271a0a]",
        DAY_TEXT_FORMAT = "{0}日目",
        APPEAL_WORD_TEXT_FORMAT = "{0}日目で[fff559]{1}×{2}{3}[-]プレゼント！",
        APPEAL_WORD_CURRENCY_TEXT_FORMAT = "{0}日目で[fff559]{1}{2}[-]プレゼント！",
        ITEM_NUM_TEXT_FORMAT = "×{0}";
}
