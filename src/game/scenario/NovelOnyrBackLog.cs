/*
 * Keeps the talker and words of each text the engine shows, and turns them into rows when the
 * player opens the page. Open stops the reading through the controller and does nothing while the
 * list is empty, the page is up or the skip question is asked. Close destroys the rows, so that
 * the next opening builds them afresh, and lets the reading go on.
 */
namespace ONYR.UI.Scenes.Novel;

/// <summary>What was said so far, to read it again. The newest words stand at the bottom.</summary>
public sealed class NovelOnyrBackLog : ComponentBase
{
    private readonly List<(string Talker, string Text)> records = [];

    [Authored] public NovelSceneController Controller { get; set; } = null!;
    [Authored] public SceneObject Page { get; set; } = null!;
    [Authored] public ScrollView View { get; set; } = null!;
    [Authored] public Table Rows { get; set; } = null!;
    [Authored] public SceneObject Row { get; set; } = null!;

    protected override void Created() =>
        Controller.Engine.TextChanged.Add(row => records.Add((Controller.Engine.NameOf(row[1]), Controller.Engine.Fill(row["Text"]))));

    [Callable]
    public void Open()
    {
        if (records.Count == 0 || Page.ActiveSelf || Controller.IsAsking) return;
        Controller.SetReading(false);
        Page.SetActive(true);
        for (var i = 0; i < records.Count; i++)
        {
            // Goes from the newest record back to the oldest. A record keeps its paper however
            // long the list grows: of three records the second is i = 1 and mirrored, of four it
            // is i = 2 and mirrored again.
            var (talker, text) = records[records.Count - 1 - i];
            // Neighbours lie on mirrored paper.
            Util.Instantiate<NovelOnyrBackLogItem>(Row, Rows.SceneObject)
                .Fill(talker, text, Controller.UiLoader.SpriteList, isMirrored: (i & 1) == (records.Count & 1));
        }
        Rows.LayOut();
        View.ResetPosition();
    }

    [Callable]
    public void Close()
    {
        foreach (var row in Rows.SceneObject.Children.ToArray()) row.DestroyNow();
        Page.SetActive(false);
        Controller.SetReading(true);
    }
}
