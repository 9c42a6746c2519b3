namespace ONYR.UI.Scenes.Myroom;

/// <summary>Short notices, and the way in which windows open by themselves or after some work.</summary>
internal static class Dialogs
{
    /// <summary>Shows a text with one button, and ends when it is gone.</summary>
    /// <param name="read">Comes only when the player has closed the notice.</param>
    /// <param name="above">How far it lies in front of other dialogs.</param>
    public static IEnumerator TellAsync(string text, SceneObject? parent = null, Action? read = null,
        string title = "", Colour? colour = null, int above = 0)
    {
        var helper = new CommonWindowHelper
        {
            BackkeyActionResult = CommonWindow.ButtonActionResult.OUT_CENTER,
            OnActionOutFrameCenter = read,
        };
        try
        {
            using (CommonUI.BlockInput()) yield return helper.CreateSystemWindow(parent.Exists() ? parent : CommonUI.WindowRootTransform);
            helper.CommonWindow!.SetDepth(OnyrPanelDepth.SystemWindow, above);
            helper.SetButtonsOutFrameOk();
            if (colour is { } ink) helper.CommonWindow.ContentColor = ink;
            yield return helper.OpenWindowAsync(title, text, isAddContextSpace: title.Length == 0);
        }
        finally { helper.Release(); }
    }

    /// <summary>
    /// Opens a window when screens and windows have come to rest, and blocks touches until it stands. The back key closes it.
    /// </summary>
    public static IEnumerator OpenAsync<T>(WindowParameter parameter) where T : NavigationWindow
    {
        using var block = CommonUI.BlockInput();
        do yield return null;
        while (NavigationHelper.IsTransition());
        parameter.disableBackKey = false;
        yield return NavigationHelper.GoToWindowAsync<T>(parameter);
        // Found, it is only on its way.
        yield return NavigationHelper.WaitAllTransition();
    }

    /// <summary>A question with one button that agrees, and a way out. Ends when the dialog has closed.</summary>
    public static IEnumerator AskAsync(string text, CommonWindowButtonSetting.Kind agreeing, Action agreed, SceneObject? parent = null)
    {
        var helper = new CommonWindowHelper
        {
            BackkeyActionResult = CommonWindow.ButtonActionResult.OUT_LEFT,
            OnActionOutFrameCenter = agreed,
        };
        try
        {
            using (CommonUI.BlockInput()) yield return helper.CreateSystemWindow(parent.Exists() ? parent : CommonUI.WindowRootTransform);
            helper.SetButtonsOutFrame(agreeing, CommonWindowButtonSetting.Kind.QUIT);
            yield return helper.OpenWindowAsync("", text, isAddContextSpace: true);
        }
        finally { helper.Release(); }
    }
}
