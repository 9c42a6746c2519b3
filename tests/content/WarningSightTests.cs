/*
 * Checks that battle warnings can be seen by people who don't tell certain colours apart. The edge
 * picture is laid over a range of ground colours, and the contrast is measured as each kind of eye
 * would see it. A second test searches the enemies' sheets for attacks that are marked by a red
 * tint and nothing else.
 */
using System;
using System.IO;
using System.Linq;
using System.Numerics;
using System.Text.RegularExpressions;
using ONYR.Content.Art;
using ONYR.Engine;
using ONYR.Testing;
using SkiaSharp;
using Xunit;

namespace ONYR.Tests;

/// <summary>The ground below a warning may have any colour, and one man in twelve doesn't tell red from green.</summary>
public sealed class WarningSightTests
{
    /// <summary>What eyes without one kind of cone see of linear light.</summary>
    public static TheoryData<string, float[]> Eyes => new()
    {
        { "all cones", [1, 0, 0, 0, 1, 0, 0, 0, 1] },
        { "no red", [.152286f, 1.052583f, -.204868f, .114503f, .786281f, .099216f, -.003882f, -.048116f, 1.051998f] },
        { "no green", [.367322f, .860646f, -.227968f, .280085f, .672501f, .047413f, -.01182f, .04294f, .968881f] },
        { "no blue", [1.255528f, -.076749f, -.178779f, -.078411f, .930809f, .147602f, .004733f, .691367f, .3039f] },
    };

    [Theory]
    [MemberData(nameof(Eyes))]
    public void ABandOfTheEdgeStandsOutFromEveryGround(string eye, float[] sight)
    {
        var file = Repository.Path("content/builtin/Battle/WarningEdge.svg");
        using var edge = SvgArt.Load(file, Repository.Path("content/pictures/style.svg")).Render(1);
        // The narrowest frame decides: at a width of .4, a fifth of the edge's rows would have to
        // stand out to reach .08.
        var widths = SourceText.Files(Repository.Path("content/builtin/Battle"), "Warning*.yaml")
            .Select(shape => float.Parse(Regex.Match(File.ReadAllText(shape), @"frame: ([\d.]+)").Groups[1].Value)).ToList();
        Assert.Equal(3, widths.Count);
        // Six steps from 0 to 255 for each channel, which makes 216 grounds.
        var steps = Enumerable.Range(0, 6).Select(step => step * 51f).ToList();
        var grounds = from red in steps from green in steps from blue in steps select new Vector3(red, green, blue);
        Assert.All(grounds, ground =>
        {
            var below = Brightness(ground);
            // Looks down a single column of the edge and counts the rows that reach a contrast of
            // 3 to the bare ground.
            var rows = Enumerable.Range(0, edge.Height).Count(y => Contrast(Brightness(Over(edge.GetPixel(4, y), ground)), below) >= 3);
            // In units of the world. In the usual window one is some twenty pixels high.
            Assert.True(widths.Min() * rows / edge.Height >= .08f, $"With {eye} the edge is lost on {ground}.");
        });

        // Each matrix row starts at 0, 3 or 6 in sight and gives one channel as seen. The clamp is
        // needed because the negative factors can lead out of the range from 0 to 1.
        float Brightness(Vector3 colour)
        {
            var (r, g, b) = (Linear(colour.X), Linear(colour.Y), Linear(colour.Z));
            float Seen(int row) => Math.Clamp(sight[row] * r + sight[row + 1] * g + sight[row + 2] * b, 0, 1);
            return .2126f * Seen(0) + .7152f * Seen(3) + .0722f * Seen(6);
        }
    }

    /// <summary>An attacking enemy turns red, which for some is as dark as it was.</summary>
    [Fact]
    public void NoAttackIsToldByItsTintAlone() => Assert.Empty(
        from sheet in SourceText.Files(Repository.Path("content/battle/enemies"), "*.yaml")
        from match in Regex.Matches(File.ReadAllText(sheet), @"\[[^]]*SetEnemyAttackColor[^]]*]")
        where !Regex.IsMatch(match.Value, "AttackAreaOn|DisplayCharacterSpeech|ef_swing_glint")
        select $"{Path.GetFileName(sheet)}: {match.Value}");

    /// <summary>
    /// Alpha runs from 0, which leaves the ground as it is, to 255, which hides it.
    /// </summary>
    private static Vector3 Over(SKColor colour, Vector3 ground) =>
        ONYR.Engine.Maths.Lerp(ground, new(colour.Red, colour.Green, colour.Blue), colour.Alpha / 255f);

    /// <summary>
    /// Turns an sRGB channel from 0 to 255 into linear light from 0 to 1, with the straight piece
    /// of the curve for dark values.
    /// </summary>
    private static float Linear(float value) => value <= 10 ? value / 3295 : MathF.Pow((value / 255 + .055f) / 1.055f, 2.4f);

    /// <summary>
    /// Runs from 1 for equal brightness to 21 for white on black, which is 1.05 / .05. The order of
    /// the two doesn't matter.
    /// </summary>
    private static float Contrast(float a, float b) => (Math.Max(a, b) + .05f) / (Math.Min(a, b) + .05f);
}
