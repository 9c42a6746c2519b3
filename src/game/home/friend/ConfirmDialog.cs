using Kind = ONYR.UI.Common.Base.CommonWindowButtonSetting.Kind;
using Result = ONYR.UI.Common.Base.CommonWindow.ButtonActionResult;

namespace ONYR.UI.Scenes.Myroom.Menu.Friend;

public enum DialogType { OK = 0, YES_NO = 1 }

/// <summary>The messages and questions of the friend screens. OK, no and the back key answer ONE; yes answers TWO.</summary>
internal static class ConfirmDialog
{
    /// <param name="answered">Called when the dialog has closed.</param>
    public static Task ConfirmAsync(this CommonWindowHelper dialog, DialogType type, string title, string body, Action<Result>? answered)
    {
        dialog.BackkeyActionResult = Result.ONE;
        dialog.OnActionInFrameOne = () => answered?.Invoke(Result.ONE);
        dialog.OnActionInFrameTwo = () => answered?.Invoke(Result.TWO);
        return dialog.OpenWindowAsync(title, body, isAddContextSpace: true, type == DialogType.OK ? [Kind.OK] : [Kind.NO, Kind.YES]);
    }
}
