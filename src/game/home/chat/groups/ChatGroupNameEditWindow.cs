/*
 * Passes the window's opening and closing on to ChatGroupNameEditWindowController, which does the
 * work.
 */
namespace ONYR.UI.Scenes.Myroom.Chat;

/// <summary>Asks for a group's name and icon.</summary>
public sealed class ChatGroupNameEditWindow : WindowBase
{
    [Authored] private ChatGroupNameEditWindowController WindowCtrl { get; set; } = null!;

    protected override Task? OnWindowActive(WindowParameter? parameter)
    {
        WindowCtrl.Setup(parameter as ChatGroupNameEditWindowParameter ?? new());
        return null;
    }

    protected override Task? OnWindowInactive(WindowParameter? parameter)
    {
        WindowCtrl.Release();
        return null;
    }

    /// <summary>
    /// The back key counts as cancel. The controller closes the window itself, or ignores the key
    /// while a task runs, so false is returned.
    /// </summary>
    protected override bool OnBackKey()
    {
        WindowCtrl.OnClickCancelButton();
        return false;
    }
}
