/*
 * Switches the input block by hand and leaves isChanging as it is.
 */
namespace ONYR.UI.Scenes.Myroom.Chat;

public partial class ChatDisplayObjectController
{
    public static void EnableInputBlock() => Instance.InputBlockObj.SetActive(true);
    public static void DisableInputBlock() => Instance.InputBlockObj.SetActive(false);
}
