using ONYR.UI.Scenes.Myroom.Home;

namespace ONYR.UI.Scenes.Matching.Logic;

/// <summary>
/// Asks a player who comes by the link of an invitation whether to join its room, as soon as he is at the home's first screen with
/// nothing in front of it. The link counts once, and only when the question has come: until then the player may go elsewhere.
/// </summary>
public sealed class InvitationLink : ComponentBase
{
    private const string RoomKey = "roomId";
    private const string BadLink = "招待リンクが正しくありません\n\n送り主にもう一度たずねてください";

    private Routine? question;

    /// <summary>What the members of a room send to those whom they want with them.</summary>
    public static string TextFor(int room) =>
        $"合戦の仲間を募っています。\nパスワード：{room}\n{OnyrSetting.URL_SCHEME}://onyr?{RoomKey}={room}";

    protected override void Frame()
    {
        if (question is { IsRunning: true } || !CustomUrlSchemeManager.IsSchemeStartup() || NavigationHelper.IsTransition()
            || NavigationHelper.GetCurrentScreen() is not HomeTopScreen { IsInFront: true }) return;
        var room = CustomUrlSchemeManager.GetQuery(RoomKey);
        if (room.Length != RoomEntryParameter.ROOM_ID_DIGIT || !room.All(char.IsAsciiDigit))
        {
            CustomUrlSchemeManager.Clear();
            CommonUI.Instance.StartRoutine(Dialogs.TellAsync(BadLink));
        }
        else question = StartRoutine(Ask(room));
    }

    private IEnumerator Ask(string room)
    {
        var link = CustomUrlSchemeManager.GetUrl();
        yield return MyroomUI.Footer.OnClickPassword(room);
        // Another one that has come meanwhile waits for its own question.
        if (CustomUrlSchemeManager.GetUrl() != link) yield break;
        // Whoever closed it at once has seen it too.
        if (NavigationHelper.FindWindow<PasswordInputWindow>().Exists()
            || NavigationHelper.GetCurrentScreen() is HomeTopScreen && !NavigationHelper.IsTransition()) CustomUrlSchemeManager.Clear();
    }
}
