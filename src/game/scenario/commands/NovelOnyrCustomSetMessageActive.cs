namespace ONYR.UI.Scenes.Novel;

/// <summary>"SetMessageActive": shows or hides the window and the shade behind it, until another command says otherwise.</summary>
public sealed class NovelOnyrCustomSetMessageActive(StoryRow row) : StoryCommand(row)
{
    private readonly bool isEnabled = row.Flag("Arg1");

    public override void Do(StoryPlayer player)
    {
        NovelOnyrObjectManager.Instance.MessageWindow.SetActive(isEnabled);
        NovelOnyrObjectManager.Instance.MessageWindowBG.SetActive(isEnabled);
    }
}
