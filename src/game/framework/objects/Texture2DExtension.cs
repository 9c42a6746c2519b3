/*
 * Fills a connected area of a texture with one colour. FillColor takes seeds from a queue, widens
 * each to a horizontal run, paints it and queues the matching runs in the rows above and below.
 * Pixel finds the bytes of a position, while Get and Set translate between them and plain colours.
 * The texture data is told of the change once, after the last run.
 */
namespace Engine.Extensions;

/// <summary>Reads, changes and makes textures pixel by pixel, counted from the bottom left.</summary>
public static partial class Texture2DExtension
{
    public const float DEFAULT_THRESHOLD = 0.001f;
    public const int FILTER_SIZE = 3;

    private static readonly int[] X_EGDE_FILTER = [-1, 0, 1, -2, 0, 2, -1, 0, 1];
    private static readonly int[] Y_EGDE_FILTER = [-1, -2, -1, 0, 0, 0, 1, 2, 1];

    /// <summary>
    /// The four differences are added up and the comparison is strict, so a threshold of 0 matches
    /// nothing, not even the same colour.
    /// </summary>
    private static bool IsEqual(Colour a, Colour b, float threshold) =>
        MathF.Abs(a.R - b.R) + MathF.Abs(a.G - b.G) + MathF.Abs(a.B - b.B) + MathF.Abs(a.A - b.A) < threshold;

    /// <summary>Colours the pixel and all that touch it, sideways or up and down, in its own colour.</summary>
    public static void FillColor(this Texture self, int x, int y, Colour color, float threshold = DEFAULT_THRESHOLD)
    {
        var old = Get(self, x, y);
        // If the new colour passed for the old one, painted pixels would still match and the rows
        // would queue each other without end.
        if (IsEqual(old, color, threshold)) return;
        var waiting = new Queue<(int X, int Y)>([(x, y)]);
        while (waiting.TryDequeue(out var at))
        {
            // A run can be queued from more than one neighbour and be painted before its turn
            // comes.
            if (!IsOld(at.X, at.Y)) continue;
            var (left, right) = at;
            for (left = right = at.X; IsOld(left - 1, at.Y);) left--;
            while (IsOld(right + 1, at.Y)) right++;
            for (var i = left; i <= right; i++) Set(self, i, at.Y, color);
            // Queues only the first pixel of each matching stretch: for a run from 2 to 6 with
            // matches at 2, 3 and 5, that is 2 and 5.
            foreach (var row in new[] { at.Y - 1, at.Y + 1 })
                for (var i = left; i <= right; i++)
                    if (IsOld(i, row) && (i == left || !IsOld(i - 1, row))) waiting.Enqueue((i, row));
        }
        self.Data.Changed();

        bool IsOld(int x, int y) => x >= 0 && x < self.Width && y >= 0 && y < self.Height && IsEqual(Get(self, x, y), old, threshold);
    }

    /// <summary>
    /// Rows are stored from the top, so y is flipped: in a texture 10 wide and 4 high, (2, 0)
    /// begins at byte (3 * 10 + 2) * 4 = 128.
    /// </summary>
    private static Span<byte> Pixel(Texture texture, int x, int y) =>
        texture.Data.Pixels.AsSpan(((texture.Height - 1 - y) * texture.Width + x) * 4, 4);

    /// <summary>Stored colours are multiplied by their alpha.</summary>
    private static Colour Get(Texture texture, int x, int y)
    {
        var pixel = Pixel(texture, x, y);
        float alpha = pixel[3];
        // Dividing by the alpha byte undoes the multiplication and the byte range at once: 64 at
        // alpha 128 gives 0.5. Alpha 0 would divide by zero.
        return alpha == 0 ? Colour.Clear : new(pixel[0] / alpha, pixel[1] / alpha, pixel[2] / alpha, alpha / 255);
    }

    private static void Set(Texture texture, int x, int y, Colour colour)
    {
        var packed = (colour with { R = colour.R * colour.A, G = colour.G * colour.A, B = colour.B * colour.A }).Packed;
        System.Buffers.Binary.BinaryPrimitives.WriteUInt32LittleEndian(Pixel(texture, x, y), packed);
    }
}
