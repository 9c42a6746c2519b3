namespace ONYR.Engine;

/// <summary>Which cells of a picture show anything, so that what it leaves empty needn't be drawn.</summary>
internal sealed class FilledCells
{
    /// <summary>In pixels; also what is drawn around all that shows, since a picture reaches further when it is drawn smaller.</summary>
    public const int Side = 8;

    private readonly BitArray filled;
    private readonly int columns;

    public FilledCells(ReadOnlySpan<uint> pixels, int width, int height)
    {
        columns = (width + Side - 1) / Side;
        filled = new(columns * ((height + Side - 1) / Side));
        var cells = new bool[columns];
        for (var y = 0; y < height; y++)
        {
            var line = pixels.Slice(y * width, width);
            for (var i = 0; i < cells.Length; i++)
            {
                if (cells[i]) continue;
                // Most of what is empty is passed in one leap.
                var free = line[(i * Side)..].IndexOfAnyExcept(0u);
                if (free < 0) break;
                i += free / Side;
                cells[i] = true;
            }
            if ((y + 1) % Side != 0 && y + 1 < height) continue;
            for (var i = 0; i < cells.Length; i++) if (cells[i]) filled[y / Side * columns + i] = true;
            Array.Clear(cells);
        }
    }

    /// <summary>The first and the last filled column of a row between two others. Where all is empty, the last comes first.</summary>
    public (int First, int Last) Extent(int row, int from, int to)
    {
        while (from <= to && !filled[row * columns + from]) from++;
        while (from <= to && !filled[row * columns + to]) to--;
        return (from, to);
    }
}
