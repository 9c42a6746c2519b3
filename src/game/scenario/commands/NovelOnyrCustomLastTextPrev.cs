namespace ONYR.UI.Scenes.Novel;

/// <summary>"LastTextPrev": the last page follows. It promises no further one, and is not skipped.</summary>
public sealed class NovelOnyrCustomLastTextPrev(StoryRow row) : StoryCommand(row)
{
    public override void Do(StoryPlayer player)
    {
        NovelOnyrObjectManager.Instance.NextIcon.SetActive(false);
        player.IsSkipping = player.SkipsUnread = false;
    }
}
