/*
 * Forwards static reads to the current MyroomUI instance, keeping no copies, and switches parts of
 * the title header.
 */
namespace ONYR.UI.Scenes.Myroom;

public partial class MyroomUI
{
    public static CommonWindow? CommonWindow => Instance.Dialog;
    public static BackgroundWindow? FrontWindow => Instance.Curtain;
    public static BackgroundCamera BackCamera => Instance.BlurCamera;

    public static Camera MyroomCamera => Instance.HomeCamera;
}

public partial class ScreenTitleHeader
{
    /// <summary>
    /// The flags are independent: true with false shows the title without its menu button.
    /// </summary>
    public void SetActiveTitleHeaderObj(bool isActiveTitle, bool isActiveMenuButton)
    {
        TitleObj.SetShown(isActiveTitle);
        MenuButtonObj.SetShown(isActiveMenuButton);
    }
}

public static partial class MyroomConst
{
    public const int DETAIL_ICON_DEPTH = 6;
}
