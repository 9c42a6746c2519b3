/*
 * Works on the raw bytes of a texture, four to a pixel, to compare, copy, trim, fill and filter
 * images. Reads go through Get, which divides the alpha out, and writes through Set, which
 * multiplies it in again; both find their bytes with Pixel. Set doesn't report the change, so each
 * method that writes calls Data.Changed once after its loop, and new writers must do the same.
 * Coordinates are mostly unchecked, which leaves the caller to keep them inside the texture.
 */
using System.IO;

namespace Engine.Extensions;

/// <summary>Reads, changes and makes textures pixel by pixel, counted from the bottom left.</summary>
public static class Texture2DExtension
{
    public const float DEFAULT_THRESHOLD = 0.001f;
    /// <summary>
    /// The filters need FILTER_SIZE squared entries: Response takes entry i as column i % 3 and row
    /// i / 3.
    /// </summary>
    public const int FILTER_SIZE = 3;

    /// <summary>
    /// Sobel weights, lowest row first. They add up to zero, so an even area gives no response.
    /// </summary>
    private static readonly int[] X_EGDE_FILTER = [-1, 0, 1, -2, 0, 2, -1, 0, 1];
    private static readonly int[] Y_EGDE_FILTER = [-1, -2, -1, 0, 0, 0, 1, 2, 1];

    public static bool IsEqualColor(this Texture self, int x, int y, Colour color, float threshold = DEFAULT_THRESHOLD) =>
        IsEqual(Get(self, x, y), color, threshold);

    public static void FlipY(this Texture self)
    {
        // Chunk copies the rows and Reverse buffers them, so writing back into the same array
        // can't overwrite a row still to be read.
        var rows = self.Data.Pixels.Chunk(self.Width * 4).Reverse().SelectMany(row => row).ToArray();
        rows.CopyTo(self.Data.Pixels, 0);
        self.Data.Changed();
    }

    /// <summary>Black where the brightness changes sharply, else white.</summary>
    public static Texture GetEdgeTexture(this Texture src, Texture? dist = null) =>
        Paint(dist.Exists() ? dist : New(src.Width, src.Height), (x, y) =>
        x == src.Width - 1 || y == src.Height - 1 ? Colour.Clear
        : Response(src, x, y, X_EGDE_FILTER) > 1 || Response(src, x, y, Y_EGDE_FILTER) > 1 ? Colour.Black : Colour.White);

    /// <summary>
    /// Returns the squared sum, so the caller's test against 1 catches edges in both directions. A
    /// step from black to white between columns gives 1 + 2 + 1 = 4, squared 16; a step of a
    /// quarter gives exactly 1 and is no edge. It reads neighbours, so the texture being painted
    /// must not be src.
    /// </summary>
    private static float Response(Texture src, int x, int y, int[] filter)
    {
        var sum = 0f;
        for (var i = 0; i < filter.Length; i++)
        {
            // Clamping repeats the border pixels where the filter reaches outside the texture.
            var near = Get(src, Math.Clamp(x + i % FILTER_SIZE - 1, 0, src.Width - 1),
                Math.Clamp(y + i / FILTER_SIZE - 1, 0, src.Height - 1));
            sum += filter[i] * (0.299f * near.R + 0.587f * near.G + 0.114f * near.B);
        }
        return sum * sum;
    }

    /// <summary>
    /// Both rectangles must lie inside their textures. Within one texture, a copy that overlaps up
    /// or to the right would read pixels already overwritten.
    /// </summary>
    public static void BitBlt(this Texture dist, Texture src, int distX, int distY, int srcX, int srcY, int w, int h)
    {
        for (var y = 0; y < h; y++)
            for (var x = 0; x < w; x++) Set(dist, distX + x, distY + y, Get(src, srcX + x, srcY + y));
        dist.Data.Changed();
    }

    public static Texture GetTrimTexture(this Texture src, int x, int y, int w, int h, Texture? dist = null)
    {
        // A texture passed in is used at its own size, so it must hold at least w by h pixels.
        if (!dist.Exists()) dist = New(w, h);
        dist.BitBlt(src, 0, 0, x, y, w, h);
        return dist;
    }

    public static Texture GetTrimTexture(this Texture src, Rect rect) =>
        src.GetTrimTexture((int)rect.X, (int)rect.Y, (int)rect.Width, (int)rect.Height);

    public static Texture GetTrimTexture(this Texture src, Colour frameColor) => src.GetTrimTexture(src.GetTrimRect(frameColor));
    public static Rect GetRect(this Texture self) => new(0, 0, self.Width, self.Height);

    /// <summary>The rectangle around all pixels of the frame's colour.</summary>
    public static Rect GetTrimRect(this Texture self, Colour frameColor)
    {
        // Pixels at x 2 to 5 and y 1 to 3 give the rectangle (2, 1, 4, 3): both ends count, hence
        // the + 1. A single row or column is not taken for a frame and yields the whole texture.
        var framed = (from y in Enumerable.Range(0, self.Height)
                      from x in Enumerable.Range(0, self.Width)
                      where self.IsEqualColor(x, y, frameColor)
                      select (x, y)).ToList();
        if (framed.Count > 0)
        {
            var (left, right, bottom, top) = (framed.Min(p => p.x), framed.Max(p => p.x), framed.Min(p => p.y), framed.Max(p => p.y));
            if (right > left && top > bottom) return new(left, bottom, right - left + 1, top - bottom + 1);
        }
        Log.Warning("Trim時に枠の認識に失敗しました,最大領域を返却します.");
        return self.GetRect();
    }

    public static Texture GetCutoutTexture(this Texture self, Colour cutColor, Colour backColor, Colour dispColor) =>
        Paint(New(self.Width, self.Height), (x, y) => self.IsEqualColor(x, y, cutColor) ? dispColor : backColor);

    /// <summary>The other texture's pixel wherever it is opaque enough, without blending.</summary>
    public static Texture Mix(this Texture self, Texture mix, float alphaThreshold = DEFAULT_THRESHOLD) =>
        Paint(New(self.Width, self.Height), (x, y) => Get(mix, x, y) is var over && over.A > alphaThreshold ? over : Get(self, x, y));

    public static void SavePng(this Texture self, string path) => SafeFile.Write(path, self.Data.Encode());
    /// <summary>
    /// Path.Combine drops the data folder when the path is absolute.
    /// </summary>
    public static void SavePngDataPath(this Texture self, string path) => self.SavePng(Path.Combine(Folders.Current.Data, path));
    private static Texture New(int width, int height) => new(new TextureData(width, height));

    private static Texture Paint(Texture texture, Func<int, int, Colour> colourAt)
    {
        for (var y = 0; y < texture.Height; y++)
            for (var x = 0; x < texture.Width; x++) Set(texture, x, y, colourAt(x, y));
        texture.Data.Changed();
        return texture;
    }

    /// <summary>Colours the pixel and all that touch it, sideways or up and down, in its own colour.</summary>
    public static void FillColor(this Texture self, int x, int y, Colour color, float threshold = DEFAULT_THRESHOLD)
    {
        var old = Get(self, x, y);
        // Without this return, filled pixels would still count as old and the queue would never
        // run empty.
        if (IsEqual(old, color, threshold)) return;
        var waiting = new Queue<(int X, int Y)>([(x, y)]);
        while (waiting.TryDequeue(out var at))
        {
            // Another run may have filled this pixel since it was queued.
            if (!IsOld(at.X, at.Y)) continue;
            var (left, right) = at;
            for (left = right = at.X; IsOld(left - 1, at.Y);) left--;
            while (IsOld(right + 1, at.Y)) right++;
            for (var i = left; i <= right; i++) Set(self, i, at.Y, color);
            // Queues one pixel for each run in the rows below and above. With left 1, right 7 and
            // old pixels at 2, 3 and 6, those are 2 and 6. A run reaching beyond left is widened
            // when its turn comes.
            foreach (var row in new[] { at.Y - 1, at.Y + 1 })
                for (var i = left; i <= right; i++)
                    if (IsOld(i, row) && (i == left || !IsOld(i - 1, row))) waiting.Enqueue((i, row));
        }
        self.Data.Changed();

        // The bounds come first, because Pixel would not catch an x outside the row.
        bool IsOld(int x, int y) => x >= 0 && x < self.Width && y >= 0 && y < self.Height && IsEqual(Get(self, x, y), old, threshold);
    }

    /// <summary>
    /// Adds up the differences of four channels. One step in an opaque pixel is 1 / 255, about
    /// 0.0039, which already exceeds the default threshold.
    /// </summary>
    private static bool IsEqual(Colour a, Colour b, float threshold) =>
        MathF.Abs(a.R - b.R) + MathF.Abs(a.G - b.G) + MathF.Abs(a.B - b.B) + MathF.Abs(a.A - b.A) < threshold;

    /// <summary>Stored colours are multiplied by their alpha.</summary>
    private static Colour Get(Texture texture, int x, int y)
    {
        var pixel = Pixel(texture, x, y);
        float alpha = pixel[3];
        // Alpha 0 would divide by zero. A stored 64 under alpha 128 reads as 0.5.
        return alpha == 0 ? Colour.Clear : new(pixel[0] / alpha, pixel[1] / alpha, pixel[2] / alpha, alpha / 255);
    }

    private static void Set(Texture texture, int x, int y, Colour colour)
    {
        var packed = (colour with { R = colour.R * colour.A, G = colour.G * colour.A, B = colour.B * colour.A }).Packed;
        System.Buffers.Binary.BinaryPrimitives.WriteUInt32LittleEndian(Pixel(texture, x, y), packed);
    }

    /// <summary>
    /// Rows are stored top first, so y is turned over. In a texture 4 wide and 3 high, (1, 0)
    /// starts at byte (2 * 4 + 1) * 4 = 36. An x of 4 in row 1 lands on (0, 0) without an error.
    /// </summary>
    private static Span<byte> Pixel(Texture texture, int x, int y) =>
        texture.Data.Pixels.AsSpan(((texture.Height - 1 - y) * texture.Width + x) * 4, 4);
}
