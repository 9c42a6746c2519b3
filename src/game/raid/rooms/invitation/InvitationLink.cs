using ONYR.UI.Scenes.Myroom;
using ONYR.UI.Scenes.Myroom.Home;

namespace ONYR.UI.Scenes.Matching.Logic;

/// <summary>
/// Asks a player who comes by the link of an invitation whether to join its room, as soon as he is at the home's first screen with
/// nothing in front of it. The link counts once.
/// </summary>
public sealed class InvitationLink : ComponentBase
{
    protected override void Frame()
    {
        if (!CustomUrlSchemeManager.IsSchemeStartup() || NavigationHelper.IsTransition()
            || NavigationHelper.GetCurrentScreen() is not HomeTopScreen { IsInFront: true }) return;
        var room = CustomUrlSchemeManager.GetQuery("roomId");
        CustomUrlSchemeManager.Clear();
        MyroomUI.Footer.UpdateActiveButtonHistory();
        MyroomUI.Footer.OnClickPassword(room);
    }
}
