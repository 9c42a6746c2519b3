namespace ONYR.Engine;

/// <summary>A line across a picture: all that shows at its height lies between its ends. In parts of the picture's size.</summary>
internal readonly record struct OutlineLine(float At, float Left, float Right);

/// <summary>
/// Finds the few lines between which a picture is drawn without most of what it leaves empty, which would cost as much as the rest.
/// </summary>
internal sealed class Outline
{
    /// <summary>In cells. To draw one more piece costs about as much as these.</summary>
    private const int Worth = 48;

    private const int MostLines = 4, Places = 8;

    /// <summary>From the lowest line to the highest.</summary>
    public static readonly OutlineLine[] Whole = [new(0, 0, 1), new(1, 0, 1)];

    // In pixels: where the rows of cells begin and end, from the lowest on, and what each leaves free at its sides.
    private readonly float[] ends, left, right;
    private readonly float width;

    private Outline(FilledCells cells, int x, int y, int width, int height)
    {
        const int side = FilledCells.Side;
        this.width = width;
        var (top, bottom, first, last) = (y / side, (y + height - 1) / side, x / side, (x + width - 1) / side);
        var rows = bottom - top + 1;
        (ends, left, right) = (new float[rows + 1], new float[rows], new float[rows]);
        for (var i = 0; i <= rows; i++) ends[i] = Math.Clamp(y + height - (bottom + 1 - i) * side, 0, height);
        // Nothing shows in a row: both sides meet in the middle.
        Array.Fill(left, width / 2f);
        Array.Fill(right, width / 2f);
        for (var i = 0; i < rows; i++)
        {
            var (from, to) = cells.Extent(bottom - i, first, last);
            if (from > to) continue;
            for (var near = Math.Max(0, i - 1); near <= Math.Min(rows - 1, i + 1); near++)
            {
                left[near] = Math.Min(left[near], Math.Max(0, (from - 1) * side - x));
                right[near] = Math.Min(right[near], Math.Max(0, x + width - (to + 2) * side));
            }
        }
    }

    public static OutlineLine[] Of(FilledCells cells, int x, int y, int width, int height) =>
        new Outline(cells, x, y, width, height).Find();

    private OutlineLine[] Find()
    {
        var (first, end) = (0, left.Length);
        while (first < end && IsEmpty(first)) first++;
        while (end > first && IsEmpty(end - 1)) end--;
        if (first == end) return Whole;
        int[] best = [first, end];
        for (var isBetter = true; isBetter && best.Length < MostLines;)
        {
            var (known, least) = (best, Area(best) - Worth * FilledCells.Side * FilledCells.Side);
            isBetter = false;
            for (var i = 1; i < Places; i++)
            {
                int[] rows = [.. known.Append(first + (end - first) * i / Places).Distinct().Order()];
                if (rows.Length == known.Length || Area(rows) is var area && area >= least) continue;
                (best, least, isBetter) = (rows, area, true);
            }
        }
        var (lefts, rights) = (Edge(left, best), Edge(right, best));
        return [.. best.Select((row, i) => new OutlineLine(ends[row] / ends[^1], lefts[i] / width, 1 - rights[i] / width))];
    }

    private bool IsEmpty(int row) => left[row] + right[row] >= width;

    private float Area(int[] rows)
    {
        var (lefts, rights, sum) = (Edge(left, rows), Edge(right, rows), 0f);
        for (var i = 1; i < rows.Length; i++)
            sum += (ends[rows[i]] - ends[rows[i - 1]]) * (width - (lefts[i - 1] + lefts[i] + rights[i - 1] + rights[i]) / 2);
        return sum;
    }

    /// <summary>How far inwards a side that bends at the beginnings of these rows can lie there.</summary>
    private float[] Edge(float[] free, int[] rows)
    {
        var edge = new float[rows.Length];
        // Surely outside at first; then each point goes as far as its neighbours allow.
        for (var i = 0; i < edge.Length; i++)
            edge[i] = free[rows[Math.Max(0, i - 1)]..rows[Math.Min(i + 1, edge.Length - 1)]].Min();
        for (var i = 0; i < edge.Length; i++)
            edge[i] = Math.Min(i > 0 ? Most(i - 1, i) : width, i < edge.Length - 1 ? Most(i + 1, i) : width);
        return edge;

        // A line from one point touches what lies between it and the other.
        float Most(int from, int to)
        {
            var (start, length, most) = (ends[rows[from]], ends[rows[to]] - ends[rows[from]], width);
            for (var row = Math.Min(rows[from], rows[to]); row < Math.Max(rows[from], rows[to]); row++)
                for (var end = row; end <= row + 1; end++)
                    if (end != rows[from]) most = Math.Min(most, edge[from] + (free[row] - edge[from]) * length / (ends[end] - start));
            return most;
        }
    }
}
