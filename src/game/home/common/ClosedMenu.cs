namespace ONYR.UI.Scenes.Myroom;

/// <summary>What players hear at the door of a menu that has not opened yet.</summary>
public static class ClosedMenu
{
    private const string Text = "このメニューはまだ開放されていません。\nもうしばらくお待ちください。";

    public static void Tell(Action? closed = null) => CommonUI.Instance.StartRoutine(Dialogs.TellAsync(Text, closed));
}
