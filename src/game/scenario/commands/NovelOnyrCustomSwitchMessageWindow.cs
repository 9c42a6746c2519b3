namespace ONYR.UI.Scenes.Novel;

/// <summary>"SwitchMessageWindow": the look in which the following pages are shown.</summary>
public sealed class NovelOnyrCustomSwitchMessageWindow(StoryRow row) : StoryCommand(row)
{
    public override void Do(StoryPlayer player) =>
        player.Window.CurrentWindow.SwitchMessageWindow(Row.Choice("Arg1", MessageWindowType.NORMAL));
}
