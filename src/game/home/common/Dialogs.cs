namespace ONYR.UI.Scenes.Myroom;

/// <summary>Short notices of the home.</summary>
internal static class Dialogs
{
    /// <summary>Shows a text with one button, and ends when the player has read it.</summary>
    public static IEnumerator TellAsync(string text, Action? closed = null, SceneObject? parent = null)
    {
        var helper = new CommonWindowHelper { BackkeyActionResult = CommonWindow.ButtonActionResult.OUT_CENTER };
        try
        {
            using (CommonUI.BlockInput()) yield return helper.CreateSystemWindow(parent.Exists() ? parent : CommonUI.WindowRootTransform);
            helper.SetButtonsOutFrameOk();
            yield return helper.OpenWindowAsync("", text, isAddContextSpace: true);
        }
        finally
        {
            helper.Release();
            closed?.Invoke();
        }
    }
}
