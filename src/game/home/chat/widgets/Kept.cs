/*
 * Gives the shared picture back; the next Setup shows it again.
 */
namespace ONYR.UI.Scenes.Myroom.Chat;

public partial class ChatIconButton
{
    public void Release() => ChatIcon.Release();
}
