/*
 * Checks that Geometry.AddPicture covers every visible pixel of a picture while leaving out much
 * of its empty area. Each case paints a shape given as a function of x and y, turns it into
 * geometry and splits the vertices into pieces of four corners. Each pixel centre is then tested
 * against those pieces with IsWithin. A visible pixel outside them fails at once, and the covered
 * share is compared with the limit of the case.
 */
using System;
using System.Linq;
using System.Numerics;
using ONYR.Engine;
using ONYR.Testing;
using Xunit;

namespace ONYR.Tests;

public class OutlineTests
{
    private const int Width = 300, Height = 420;

    /// <summary>Whether a picture shows anything at a place, and the most of it that may be drawn.</summary>
    public static TheoryData<string, Func<int, int, bool>, double> Pictures => new()
    {
        { "all of it", (_, _) => true, 1 },
        { "a bar across", (_, y) => y is > 200 and < 215, 0.12 },
        { "a slanting blade", (x, y) => Math.Abs(x - y * 0.5f - 45) < 12, 0.5 },
        { "a disc", (x, y) => Vector2.Distance(new(x, y), new(150, 210)) < 148, 0.7 },
        { "a lantern on its post", (x, y) => y < 120 || x is > 140 and < 160, 0.6 },
        { "two lights", (x, y) => x < 4 && y < 4 || x > 290 && y > 410, 0.55 },
        { "a ragged shape", (x, y) => x > 90 + 50 * Math.Sin(y * 0.02) && x < 200 + 20 * Math.Cos(y * 0.1), 0.75 },
    };

    [Theory, MemberData(nameof(Pictures))]
    public void APictureIsDrawnWithoutMostOfWhatItLeavesEmptyAndLosesNothing(string _, Func<int, int, bool> shows, double most)
    {
        using var world = new HeadlessWorld();
        var drawing = new TextureData(Width, Height);
        // Rows are counted from the top. Pixels that are not shown keep the zeros of a new array,
        // and so are fully transparent.
        for (var i = 0; i < Width * Height; i++) if (shows(i % Width, i / Width)) drawing.Pixels.AsSpan(i * 4, 4).Fill(255);
        var geometry = new Geometry();
        geometry.AddPicture(new(0, 0, Width, Height), new Texture(TextureData.Decode(drawing.Encode())!).PlainMaterial, Rect.Unit, ~0u);

        var pieces = geometry.Vertices.ToArray().Chunk(4).Select(corners => Array.ConvertAll(corners, corner => corner.Position)).ToList();
        var drawn = 0;
        for (var y = 0; y < Height; y++)
            for (var x = 0; x < Width; x++)
            {
                // The geometry's y points up while picture rows run down, so the centre of row 0
                // lies at 419.5. The half pixel keeps the test off the pixel's borders.
                var isDrawn = pieces.Exists(piece => IsWithin(piece, new(x + 0.5f, Height - y - 0.5f)));
                if (isDrawn) drawn++;
                else Assert.False(shows(x, y), $"{x}, {y} is missing");
            }
        Assert.InRange((double)drawn / (Width * Height), 0, most);
    }

    /// <summary>The corners go clockwise.</summary>
    private static bool IsWithin(Vector3[] corners, Vector2 at)
    {
        for (var i = 0; i < 4; i++)
        {
            var (from, to) = (corners[i], corners[(i + 1) % 4]);
            // With y pointing up and clockwise corners, a positive cross product puts the point
            // outside this edge. For an edge from (0, 0) to (0, 10), the point (5, 5) gives -50
            // and is inside, while (-1, 5) gives 10 and is not. The small allowance keeps points
            // on the edge, and an edge of no length gives 0 and rules nothing out.
            if ((to.X - from.X) * (at.Y - from.Y) - (to.Y - from.Y) * (at.X - from.X) > 0.01f) return false;
        }
        return true;
    }
}
