namespace ONYR.UI.Scenes.Novel;

/// <summary>"TweenShowMessageWindow": moves or scales something while the window stays.</summary>
public sealed class NovelOnyrCustomTweenShowMessageWindow(StoryRow row) : StoryCommand(row)
{
    private readonly StoryTween effectData = new(row);

    public override void Do(StoryPlayer player)
    {
        effectData.Play(player.Stage);
        player.Window.Show(true);
    }

    public override bool Waits(StoryPlayer player) => effectData.IsPlaying;
}
