/*
 * Gives the shared text editor what it needs for the player's comment: the limit, the cached value
 * and the call that saves it.
 */
namespace ONYR.UI.Scenes.Myroom;

public sealed partial class CommentChangeWindowController : ProfileTextController
{
    public const int TEXT_LIMIT = 69;

    protected override int Limit => TEXT_LIMIT;
    protected override string OverLimitLog => "Input comment value over error log";
    protected override string Current { get => UserData.Player.Status!.comment; set => UserData.Player.Status!.comment = value; }

    /// <summary>
    /// Input that the filter finds invisible counts as an empty comment.
    /// </summary>
    protected override string Entered => PlayerNameFilter.IsVisible(Input.Value) ? Input.Value : "";
    protected override string Prompt => Current.Length > 0 ? Current : MyroomConst.NO_COMMENT;
    protected override ApiCall Send(string text) => MenuApiClient.SetUserComment(new() { comment = text });
}
