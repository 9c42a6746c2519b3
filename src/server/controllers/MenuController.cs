/*
 * Counts what the menu has to announce, and changes the player's name, comment and battle type.
 * Each setter writes into Status, checks the value and calls SaveStatus last, so a refusal leaves
 * the method before that save. Name and comment share the rules in Checked.
 */
namespace ONYR.Server.Controllers;

/// <summary>What players say of themselves.</summary>
public sealed class MenuController : Controller
{
    internal const int MostOfName = 10;
    private const int MostOfComment = CommentChangeWindowController.TEXT_LIMIT;

    public GetMenuTopDataResponseData GetMenuTopData() => new()
    {
        dictionary_notice_flag = new Stories(Store, Player.Id).HasUnread,
        friend_request_number = new Friends(Store, Status.user_id).Received.Count(),
    };

    public SetUserNameResponseData SetUserName(SetUserNameRequestData request)
    {
        // Blanks at the ends go before the length is counted, so a name of blanks alone becomes
        // empty and fails the next check.
        Status.name = Checked(request.name.Trim(), MostOfName);
        Refusal.Unless(Status.name.Length > 0 && PlayerNameFilter.Clean(Status.name) == Status.name, "No game would send this name.");
        SaveStatus();
        return new();
    }

    public SetUserCommentResponseData SetUserComment(SetUserCommentRequestData request)
    {
        Status.comment = Checked(request.comment, MostOfComment);
        // Empty passes here, unlike for a name, so a comment can be cleared.
        Refusal.Unless(Status.comment.Length == 0 || PlayerNameFilter.IsVisible(Status.comment) && !Status.comment.Any(char.IsControl),
            "A comment is one line that can be seen.");
        SaveStatus();
        return new();
    }

    /// <summary>On automatic the main unit of the deck decides.</summary>
    public SetMainBattleTypeIdResponseData SetMainBattleTypeId(SetMainBattleTypeIdRequestData request)
    {
        Status.auto_battle_type_flag = request.main_battle_type_id == 0;
        Status.main_battle_type_id = request.main_battle_type_id;
        // This runs before the check, so that for 0 both the check and the answer see the battle
        // type it leaves in Status.
        new Profiles(Store).FollowMainUnit(Status);
        Refusal.Unless(Enum.IsDefined((BattleType)Status.main_battle_type_id), "There is no such battle type.");
        SaveStatus();
        return new() { main_battle_type_id = Status.main_battle_type_id };
    }

    private static string Checked(string text, int most)
    {
        Refusal.Unless(text.Length <= most, "The text is too long.");
        // A refused word counts anywhere in the text, even inside a longer word.
        Refusal.Unless(!ServerTables.Current.RefusedWords.Any(text.Contains), "The text has a refused word.");
        return text;
    }
}
