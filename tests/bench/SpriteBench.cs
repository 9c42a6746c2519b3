/*
 * Measures the engine when every sprite moves in each frame. Ours sets the position of each
 * transform and steps the stage; Bare computes the corners itself and hands the window the whole
 * buffer. Both take their positions from Place and raise the same frame counter, so no two frames
 * in a row are alike.
 */
using System;
using System.Numerics;
using ONYR.Engine;

namespace ONYR.Bench;

/// <summary>Eight thousand sprites that all move in every frame, beside one vertex buffer that is filled by hand.</summary>
internal static class SpriteBench
{
    private const int Count = 8000;
    private const int Size = 24;

    public static void Run(Bench bench)
    {
        using var stage = new Stage();
        var picture = Stage.Paint(200);
        var sprites = new Transform[Count];
        for (var i = 0; i < Count; i++)
        {
            var sprite = stage.Add<TextureWidget>(Vector2.Zero);
            (sprite.Texture, sprite.Size) = (picture, new(Size, Size));
            sprites[i] = sprite.Transform;
        }
        // In layout units without WorldPerUnit, unlike in ScreenBench, because Bare computes its
        // corners in those units.
        var bare = new BareWindow(540, 960, new(GameScreen.LayoutWidth, GameScreen.LayoutHeight));
        bare.Load(picture.Data);
        bare.SetQuads(Count);
        var vertices = new Vertex[Count * 4];
        var frame = 0;

        bench.Compare("8,000 moving sprites, a frame", 1.15, Ours, Bare);

        void Ours()
        {
            frame++;
            for (var i = 0; i < Count; i++) sprites[i].LocalPosition = Place(i, frame);
            stage.Window.Step(Clock.Step);
            bare.Finish();
        }

        void Bare()
        {
            frame++;
            for (var i = 0; i < Count; i++)
            {
                var place = Place(i, frame);
                var corners = vertices.AsSpan(i * 4, 4);
                // The corners go round the square, 12 units from its centre on each axis, and the
                // texture coordinates go round with them.
                corners[0] = new(place + new Vector3(-Size / 2, -Size / 2, 0), new(0, 0), uint.MaxValue);
                corners[1] = new(place + new Vector3(-Size / 2, Size / 2, 0), new(0, 1), uint.MaxValue);
                corners[2] = new(place + new Vector3(Size / 2, Size / 2, 0), new(1, 1), uint.MaxValue);
                corners[3] = new(place + new Vector3(Size / 2, -Size / 2, 0), new(1, 0), uint.MaxValue);
            }
            bare.Begin();
            bare.SetVertices(vertices);
            bare.DrawQuads(0, Count);
            bare.End();
        }
    }

    /// <summary>
    /// Spreads the sprites by their number and moves them by 1 and 2 units a frame. x stays within
    /// -300 to 299 and y within -500 to 499, and both wrap round: sprite 20 in frame 0 lies at
    /// (-160, 320).
    /// </summary>
    private static Vector3 Place(int i, int frame) => new((i * 37 + frame) % 600 - 300, (i * 91 + frame * 2) % 1000 - 500, 0);
}
