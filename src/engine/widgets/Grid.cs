namespace ONYR.Engine;

public enum GridDirection
{
    /// <summary>To the right; a full line goes on below.</summary>
    Horizontal,
    /// <summary>Downwards; a full line goes on to the right.</summary>
    Vertical,
}

/// <summary>
/// Puts its children into cells of one size. The first lies on the object's own position, unless the pivot says otherwise.
/// </summary>
public class Grid : Arranger
{
    [Authored] public GridDirection Direction { get; set; }
    [Authored] public float CellWidth { get; set; } = 200;
    [Authored] public float CellHeight { get; set; } = 200;

    /// <summary>How many make a line; 0 for all.</summary>
    [Authored] public int PerLine { get; set; }

    /// <summary>A last line that isn't full stands in the middle, below the others.</summary>
    [Authored] public bool CentresRest { get; set; }

    protected override void Arrange(List<SceneObject> items)
    {
        var (columns, rows) = (0f, 0f);
        var rest = CentresRest && PerLine > 0 && items.Count > PerLine ? items.Count % PerLine : 0;
        for (var i = 0; i < items.Count; i++)
        {
            var place = items[i].Transform.LocalPosition;
            var (along, across) = PerLine > 0 ? ((float)(i % PerLine), (float)(i / PerLine)) : (i, 0f);
            if (rest > 0 && i >= items.Count - rest) along += (PerLine - rest) / 2f;
            var (x, y) = Direction == GridDirection.Horizontal ? (along, across) : (across, along);
            (columns, rows) = (Math.Max(columns, x), Math.Max(rows, y));
            // Not -y: the first row's 0 would become -0.
            items[i].Transform.LocalPosition = new(x * CellWidth, 0 - y * CellHeight, place.Z);
        }
        Shift(items, new(columns * CellWidth, rows * CellHeight));
    }
}
