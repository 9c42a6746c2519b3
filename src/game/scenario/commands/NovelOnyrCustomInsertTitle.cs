namespace ONYR.UI.Scenes.Novel;

/// <summary>"InsertTitle": the colour behind the episode's title, the seconds in which it goes and comes, and how long it stays.</summary>
public sealed class NovelOnyrCustomInsertTitle(StoryRow row) : StoryCommand(row)
{
    private const float INSERT_DEFAULT_TIME = 0.2f, DISPLAY_TITLE_DEFAULT_TIME = 1;

    public override void Do(StoryPlayer player)
    {
        NovelOnyrObjectManager.Instance.Transitions.InsertTitle(
            Row.Number("Arg2", INSERT_DEFAULT_TIME), Row.Number("Arg3", INSERT_DEFAULT_TIME),
            Row.Number("Arg4", DISPLAY_TITLE_DEFAULT_TIME), Row.Colour("Arg1", Colour.Black));
        player.Window.Show(true);
    }

    public override bool Waits(StoryPlayer player) => NovelOnyrObjectManager.Instance.Transitions.IsInsert;
}
