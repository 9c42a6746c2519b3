namespace ONYR.UI.Scenes.Novel;

/// <summary>"MessageWindowBG": shows or hides the shade behind the window, until another command says otherwise.</summary>
public sealed class NovelOnyrCustomMessageWindowBG(StoryRow row) : StoryCommand(row)
{
    private readonly bool isEnabled = row.Flag("Arg1");

    public override void Do(StoryPlayer player) => NovelOnyrObjectManager.Instance.MessageWindowBG.SetActive(isEnabled);
}
