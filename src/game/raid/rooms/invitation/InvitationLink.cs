using ONYR.UI.Scenes.Myroom;
using ONYR.UI.Scenes.Myroom.Home;

namespace ONYR.UI.Scenes.Matching.Logic;

/// <summary>
/// Asks a player who comes back by the link of an invitation whether to join its room. Who is not at the home's first screen,
/// or has something else open there, is asked on coming to that screen.
/// </summary>
public sealed class InvitationLink : ComponentBase
{
    protected override void Focused(bool focused)
    {
        if (focused) StartRoutine(Ask());
    }

    private static IEnumerator Ask()
    {
        do yield return null;
        while (NavigationHelper.IsTransition() || CommonUI.IsInputBlocked);
        if (!CustomUrlSchemeManager.IsSchemeStartup() || !NavigationHelper.CompareScreen<HomeTopScreen>()
            || NavigationHelper.OpenWindows.Any()) yield break;
        Follow();
    }

    /// <summary>Opens the question whether to join the room that the link names. The link counts once.</summary>
    public static void Follow()
    {
        var room = CustomUrlSchemeManager.GetQuery("roomId");
        CustomUrlSchemeManager.Clear();
        MyroomUI.Footer.OnClickPassword(room);
    }
}
