using Kind = ONYR.UI.Common.Base.CommonWindowButtonSetting.Kind;
using Result = ONYR.UI.Common.Base.CommonWindow.ButtonActionResult;

namespace ONYR.UI.Scenes.Myroom.Menu.Friend;

public enum DialogType { OK = 0, YES_NO = 1 }

/// <summary>The messages and questions of the friend screens. The back key counts as OK, or as no.</summary>
internal static class ConfirmDialog
{
    /// <summary>The answer is passed on when the dialog has closed.</summary>
    public static Task ConfirmAsync(
        this CommonWindowHelper dialog, DialogType type, string title, string body, Action onOk, Action onNo, Action onYes)
    {
        dialog.BackkeyActionResult = Result.ONE;
        dialog.OnActionInFrameOne = type == DialogType.OK ? onOk : onNo;
        dialog.OnActionInFrameTwo = onYes;
        return dialog.OpenWindowAsync(title, body, isAddContextSpace: true, type == DialogType.OK ? [Kind.OK] : [Kind.NO, Kind.YES]);
    }
}
