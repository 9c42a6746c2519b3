/*
 * Forwards to AndroidBackKey.IsPressed, which is false during transitions or blocked input.
 */
namespace ONYR.UI.Common.Interaction;

public partial class OnyrAndroidBackKey
{
    public static bool IsPressed() => AndroidBackKey.IsPressed();
}
