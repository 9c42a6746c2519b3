/*
 * Checks the pixel operations of Texture on tiny pictures written as text. Draw turns rows of
 * characters into a texture and Read turns a texture back into such rows, so expected results can
 * be seen as pictures. One texture is changed step by step, so the later checks depend on the fill
 * and the flip before them.
 */
using System.Linq;
using Engine.Extensions;
using ONYR.Engine;
using ONYR.Testing;
using Xunit;

namespace ONYR.Tests;

public sealed class TextureTests
{
    /// <summary>Rows from the top: "#" is ink, "." paper, anything else is transparent.</summary>
    private static Texture Draw(params string[] rows) =>
        new(new TextureData(rows[0].Length, rows.Length, [.. rows.SelectMany(row => row).SelectMany(c => c switch
        {
            '#' => new byte[] { 0, 0, 0, 255 },
            '.' => [255, 255, 255, 255],
            _ => [0, 0, 0, 0],
        })]));

    /// <summary>
    /// Texture rows count from the bottom, so they are reversed to read from the top. A pixel that
    /// is neither black nor white becomes a space.
    /// </summary>
    private static string[] Read(Texture texture) =>
        [.. Enumerable.Range(0, texture.Height).Reverse().Select(y => string.Concat(Enumerable.Range(0, texture.Width).Select(x =>
            texture.IsEqualColor(x, y, Colour.Black) ? '#' : texture.IsEqualColor(x, y, Colour.White) ? '.' : ' ')))];

    [Fact]
    public void PixelsAreFilledCutAndMixed()
    {
        using var world = new HeadlessWorld();
        var ring = Draw(" ## ", " #.#", " ###", "    ");
        Assert.Equal(new Rect(1, 1, 3, 3), ring.GetTrimRect(Colour.Black));
        Assert.Equal(["## ", "#.#", "###"], Read(ring.GetTrimTexture(Colour.Black)));
        Assert.Equal([" ## ", " #.#", " ###", "...."], Read(ring.Mix(Draw("    ", "    ", "    ", "...."))));

        // The fill spreads from the bottom left through connected clear pixels; the top right
        // corner is shut off by ink and stays clear.
        ring.FillColor(0, 0, Colour.White);
        Assert.Equal([".## ", ".#.#", ".###", "...."], Read(ring));
        ring.FlipY();
        Assert.Equal(["....", ".###", ".#.#", ".## "], Read(ring));
        Assert.Equal(["####", "#...", "#.#.", "#..."], Read(ring.GetCutoutTexture(Colour.White, Colour.White, Colour.Black)));
        Assert.Equal(["   ", "## ", "## "], Read(Draw("#..", "#..", "#..").GetEdgeTexture()));
        Assert.Equal(ring.Data.Pixels, TextureData.Decode(ring.Data.Encode())!.Pixels);
        Assert.Equal(ring.GetRect(), ring.GetTrimRect(Colour.Clear));
    }
}
