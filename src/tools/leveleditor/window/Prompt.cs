namespace ONYR.Tool.LevelEditor;

/// <summary>A question over the editor's window. While it is open, nothing else answers.</summary>
public sealed class Prompt : ComponentBase, IGUIRenderer
{
    private const float Width = 600, MostHeight = 860, Margin = 14;

    /// <summary>The second click of a double click must not answer the next question, nor reach what lay below this one.</summary>
    private const double DeafSeconds = 0.3;

    private readonly RowPanel body = new(), foot = new();
    private string title = "";
    private double deafUntil;

    public bool IsOpen { get; private set; }

    private static Rect Everything => new(-640, -2, 1920, 1140);

    protected override void Created() => GUICanvas.Add(this, order: -1);

    /// <param name="main">Stands beside the button that closes it.</param>
    public void Show(string text, IEnumerable<Row> rows, params Cell[] main)
    {
        (title, body.Rows, IsOpen) = (text, [.. rows], true);
        foot.Rows = [new(0, [Cell.Button("閉じる", Close), .. main]) { Height = 48 }];
        body.ScrollToTop();
    }

    public void Choose(string text, IReadOnlyList<string> labels, Action<int> chosen) =>
        Show(text, labels.Select((label, i) => new Row(0, Answer(label, () => chosen(i), CellLook.Line)) { Height = 40 }));

    public void Ask(string text, string detail, params Cell[] answers) => Show(text, [new(0, new Cell(detail)) { Height = 64 }], answers);

    /// <summary>A button that closes the question, and then acts.</summary>
    public Cell Answer(string text, Action act, CellLook look = CellLook.Main) => new(text, 1, () =>
    {
        Close();
        deafUntil = Clock.UnscaledTime + DeafSeconds;
        act();
    }, Look: look);

    public void Close() => IsOpen = false;

    public void OnGUI()
    {
        if (IsOpen) Draw();
        if (Clock.UnscaledTime < deafUntil) GUI.Box(Everything, "", default(GUIStyle), takesTouches: true);
    }

    private void Draw()
    {
        GUI.Box(Everything, "", new(Palette.Night.WithAlpha(0.7f), default), takesTouches: true);
        var height = Math.Min(body.Height, MostHeight);
        var (left, top) = (320 - Width / 2, (1136 - height) / 2 - 60);
        GUI.Box(new(left - 2, top - 2, Width + 4, height + 136), "", new(Palette.Gold, default));
        GUI.Box(new(left, top, Width, height + 132), "", new(RowPanel.Ground, default));
        GUI.Label(new(left, top, Width, 48), title, new(Palette.Night, Palette.Gold, Pivot.Center, 22));
        var pressed = body.Draw(new(left + Margin, top + 60, Width - 2 * Margin + 8, height));
        (foot.DrawFixed(new(left + Margin, top + height + 72, Width - 2 * Margin, 48)) ?? pressed)?.Invoke();
    }
}
