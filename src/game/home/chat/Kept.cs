/*
 * Tells whether a room is open; false while one is still being chosen.
 */
namespace ONYR.UI.Scenes.Myroom.Chat;

public partial class ChatNewWindowController
{
    public bool IsOpenChatWindow() => conversation is not null;
}
