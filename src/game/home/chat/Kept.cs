namespace ONYR.UI.Scenes.Myroom.Chat;

public partial class ChatNewWindowController
{
    public bool IsOpenChatWindow() => conversation is not null;
    public void ClearTopMessageString() => SetTopMessageString(null);
}
