namespace ONYR.Engine;

/// <summary>Stacks its children by the room that their widgets take: in lines of some columns, each as high as its highest child.</summary>
public sealed class Table : Arranger
{
    /// <summary>How many make a line; 0 for all.</summary>
    [Authored] public int Columns { get; set; } = 1;

    /// <summary>Added around each child.</summary>
    [Authored] public Vector2 Padding { get; set; }

    /// <summary>The first line is the lowest.</summary>
    [Authored] public bool GrowsUp { get; set; }

    /// <summary>Where a child lies in a cell that is larger.</summary>
    [Authored] public Pivot CellPivot { get; set; } = Pivot.TopLeft;

    protected override void Arrange(List<SceneObject> items)
    {
        var columns = Columns > 0 ? Columns : Math.Max(1, items.Count);
        var rooms = items.ConvertAll(item =>
            WidgetBounds.Of(item, Transform) ?? new Rect(item.Transform.LocalPosition.X, item.Transform.LocalPosition.Y, 0, 0));
        var lines = (items.Count + columns - 1) / columns;
        var widths = new float[columns];
        var heights = new float[lines];
        for (var i = 0; i < items.Count; i++)
        {
            widths[i % columns] = Math.Max(widths[i % columns], rooms[i].Width + 2 * Padding.X);
            heights[i / columns] = Math.Max(heights[i / columns], rooms[i].Height + 2 * Padding.Y);
        }
        var top = 0f;
        for (var line = 0; line < lines; line++)
        {
            var at = GrowsUp ? lines - 1 - line : line;
            var left = 0f;
            for (var column = 0; column < columns && at * columns + column < items.Count; column++)
            {
                Put(items[at * columns + column], rooms[at * columns + column], new(left, top - heights[at], widths[column], heights[at]));
                left += widths[column];
            }
            top -= heights[at];
        }
        Shift(items, new(widths.Sum(), -top));
    }

    private void Put(SceneObject item, Rect room, Rect cell)
    {
        var free = cell.Size - 2 * Padding - room.Size;
        var corner = new Vector2(cell.X, cell.Y) + Padding + free * CellPivot.Factor();
        item.Transform.LocalPosition += new Vector3(corner - new Vector2(room.X, room.Y), 0);
    }
}
