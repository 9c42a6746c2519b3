namespace ONYR.Tool.LevelEditor;

/// <summary>Rows of cells that scroll. They are made when something changes, so that drawing them makes nothing.</summary>
public sealed class RowPanel
{
    private const int FontSize = 17, IndentWidth = 16;

    private Vector2 scrolled;

    public static Colour Ground => Colour.FromBytes(0x21, 0x1E, 0x28);

    public List<Row> Rows { get; set; } = [];

    public float Height
    {
        get
        {
            var height = 0f;
            foreach (var row in Rows) height += row.Height;
            return height;
        }
    }

    public void ScrollToTop() => scrolled = default;

    /// <summary>Scrolls as little as it takes for a row to be seen.</summary>
    public void Reveal(int index, float viewHeight)
    {
        var top = Rows.Take(index).Sum(row => row.Height);
        if (index >= 0) scrolled.Y = Math.Clamp(scrolled.Y, Math.Max(0, top + 2 * Row.UsualHeight - viewHeight), Math.Max(0, top));
    }

    /// <summary>Returns what was done to a cell, for the caller to run once all is drawn.</summary>
    public Action? Draw(Rect place)
    {
        using (GUI.ScrollView(place, ref scrolled, barWidth: 6)) return DrawRows(place.Width - 8);
    }

    /// <summary>Draws rows that always fit.</summary>
    public Action? DrawFixed(Rect place)
    {
        using (GUI.Area(place)) return DrawRows(place.Width);
    }

    public static GUIStyle StyleOf(CellLook look) => look switch
    {
        CellLook.Soft => new(Ground, Grey, Pivot.Left, FontSize),
        CellLook.Heading => new(Palette.Night, Palette.Gold, Pivot.Left, FontSize),
        CellLook.Line => new(Shade, Palette.Paper, Pivot.Left, FontSize),
        CellLook.SoftLine => new(Shade, Grey, Pivot.Left, FontSize),
        CellLook.ChosenLine => new(Palette.Gold, Palette.Ink, Pivot.Left, FontSize),
        CellLook.Error => new(Colour.FromBytes(0x6E, 0x22, 0x20), Palette.Paper, Pivot.Left, FontSize - 2),
        CellLook.Warning => new(Shade, Palette.PaperShade, Pivot.Left, FontSize - 2),
        CellLook.Button => GUI.Skin.Button with { FontSize = FontSize },
        CellLook.Chosen => GUI.Skin.Chosen with { FontSize = FontSize },
        CellLook.Main => new(Palette.Lacquer, Palette.Paper, Pivot.Center, FontSize),
        CellLook.Off => new(Shade, Grey, Pivot.Center, FontSize),
        _ => new(Ground, Palette.Paper, Pivot.Left, FontSize),
    };

    private static Colour Shade => Colour.FromBytes(0x30, 0x2C, 0x3A);
    private static Colour Grey => Colour.FromBytes(0xA8, 0xA2, 0xB2);

    private Action? DrawRows(float width)
    {
        Action? done = null;
        foreach (var row in Rows)
        {
            var (line, weights) = (GUI.Next(width, row.Height), 0f);
            foreach (var cell in row.Cells) weights += cell.Weight;
            // Only the first cell gives way to the indent, so that the others stay in their columns.
            var (left, right) = ((float)row.Indent * IndentWidth, 0f);
            foreach (var cell in row.Cells)
            {
                right += width * cell.Weight / weights;
                done = DrawCell(new(left, line.Y, right - left, line.Height), cell) ?? done;
                left = right;
            }
        }
        return done;
    }

    private static Action? DrawCell(Rect place, Cell cell)
    {
        if (cell.Type is not null)
            return GUI.TextField(place, cell.Text, 0, GUI.Skin.TextField with { FontSize = FontSize }) is var typed && typed != cell.Text
                ? Typing(cell, typed)
                : null;
        if (cell.Press is not null || cell.Look == CellLook.Off)
            return GUI.Button(place, cell.Text, StyleOf(cell.Look)) ? cell.Press : null;
        GUI.Label(place, cell.Text, StyleOf(cell.Look));
        return null;
    }

    /// <summary>Apart, since a closure in the method above would be made for every cell that is drawn.</summary>
    private static Action Typing(Cell cell, string typed) => () => cell.Type!(typed);
}
