/*
 * Lets other code read whether the window's position tween is enabled.
 */
namespace ONYR.UI.Utility.StampChat;

public partial class StampWindowManager
{
    public bool IsTweenEnabled => TweenPos.Enabled;
}
