namespace ONYR.UI.Scenes.Novel;

/// <summary>"MessageWindow": shows or hides the window, until another command says otherwise.</summary>
public sealed class NovelOnyrCustomMessageWindow(StoryRow row) : StoryCommand(row)
{
    private readonly bool isEnabled = row.Flag("Arg1");

    public override void Do(StoryPlayer player) => NovelOnyrObjectManager.Instance.MessageWindow.SetActive(isEnabled);
}
