namespace ONYR.UI.Scenes.Matching.Logic;

/// <summary>The texts of the list of calls for help.</summary>
public static class RescueRequestConst
{
    public const string TIME_TEXT_FORMAT = "MM/dd HH:mm";
    public const string STAGE_NAME_FORMAT = "～{0}～";
    public const string EMPTY_DIALOG_TEXT = "現在、参戦要請はありません";
}
