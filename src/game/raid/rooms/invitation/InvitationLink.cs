using ONYR.UI.Scenes.Myroom;
using ONYR.UI.Scenes.Myroom.Home;

namespace ONYR.UI.Scenes.Matching.Logic;

/// <summary>
/// Asks a player who comes by the link of an invitation whether to join its room, as soon as he is at the home's first screen with
/// nothing in front of it. The link counts once.
/// </summary>
public sealed class InvitationLink : ComponentBase
{
    private const string RoomKey = "roomId";
    private const string BadLink = "招待リンクが正しくありません\n\n送り主にもう一度たずねてください";

    /// <summary>What the members of a room send to those whom they want with them.</summary>
    public static string TextFor(int room) =>
        $"合戦の仲間を募っています。\nパスワード：{room}\n{OnyrSetting.URL_SCHEME}://onyr?{RoomKey}={room}";

    protected override void Frame()
    {
        if (!CustomUrlSchemeManager.IsSchemeStartup() || NavigationHelper.IsTransition()
            || NavigationHelper.GetCurrentScreen() is not HomeTopScreen { IsInFront: true }) return;
        var room = CustomUrlSchemeManager.GetQuery(RoomKey);
        CustomUrlSchemeManager.Clear();
        if (room.Length != RoomEntryParameter.ROOM_ID_DIGIT || !room.All(char.IsAsciiDigit))
        {
            CommonUI.Instance.StartRoutine(Dialogs.TellAsync(BadLink));
            return;
        }
        MyroomUI.Footer.UpdateActiveButtonHistory();
        MyroomUI.Footer.OnClickPassword(room);
    }
}
