namespace ONYR.UI.Scenes.Myroom.Present;

public static class PresentConst
{
    /// <summary>The loader group of the rows' templates, and their names.</summary>
    public const string LOADER_NAME = "Present", PRESENT_ITEM_NAME = "PresentItem", PRESENT_HISTORY_ITEM_NAME = "PresentHistoryItem";

    /// <summary>Presents on a page, of the box and of its history.</summary>
    public const int ITEM_OBJECT_MAX_NUM = 10;

    public const string RECEIVE_TEXT = "個のプレゼントを受け取りました";
    public const string RECEIVE_CHECK_TEXT = "個のプレゼントを受け取ります\nよろしいですか？";
    public const string OVER_RECEIVE_TEXT = "最大所持数に達しているため、\n受け取ることができません";
    public const string OVER_RECEIVE_ALL_TEXT = "最大所持数に達し、受け取れなかった\nプレゼントがあります";
}
