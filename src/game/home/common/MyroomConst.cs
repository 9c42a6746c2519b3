namespace ONYR.UI.Scenes.Myroom;

public static partial class MyroomConst
{
    /// <summary>Colours of texts in the home's menus.</summary>
    public static class Label
    {
        public static readonly Colour COLOR_WHITE = Colour.FromBytes(255, 253, 246), COLOR_BLACK = Colour.FromBytes(39, 26, 10),
            COLOR_RED = Colour.FromBytes(204, 26, 26);
    }

    /// <summary>How much of a player's own words fits beside a picture.</summary>
    public const int USER_INFO_FREE_COMMENT_BALLOON_DISPLAY_LIMIT = 17;
    public const string USER_INFO_FREE_COMMENT_OVER_SUFFIX = "…";
    /// <summary>The object in a scene from whose settings the home's screens and windows are loaded.</summary>
    public const string MYROOM_LOAD_SETTING_NAME = "MyroomLoadSetting";

    /// <summary>Menus that the home opens by itself, once the change of scenes is over.</summary>
    public static readonly IReadOnlyList<Type> NOT_PROCESS_NAVIGATION_HELPER_SCREEN_ARRAY =
        [typeof(BigBattleMenuTopScreen), typeof(GachaTopScreen)];

    /// <summary>What others read of a player who has written no comment.</summary>
    public const string NO_COMMENT = "よろしくお願いします！";

    public static string ShortComment(string comment)
    {
        var shown = string.Concat(comment.EnumerateRunes().Take(USER_INFO_FREE_COMMENT_BALLOON_DISPLAY_LIMIT));
        return shown.Length == comment.Length ? comment : shown + USER_INFO_FREE_COMMENT_OVER_SUFFIX;
    }
}
