/*
 * Measures a screen on which nothing changes: what a frame allocates, and its time beside the same
 * picture drawn by hand. Run builds the widgets on a Stage, steps it once, and copies the
 * resulting vertices and draw calls into a BareWindow for the comparison.
 */
using System;
using System.Linq;
using System.Numerics;
using ONYR.Engine;

namespace ONYR.Bench;

/// <summary>
/// A full screen at rest, a list of 60 buttons made of 300 widgets, 60 of them labels, beside its batches drawn by hand from a buffer that
/// stays.
/// </summary>
internal static class ScreenBench
{
    private const int Rows = 60;

    public static void Run(Bench bench)
    {
        using var stage = new Stage();
        var (paper, icons) = (Stage.Paint(230), Stage.Paint(120));
        stage.Root.AddComponent<ScrollView>();
        for (var row = 0; row < Rows; row++)
        {
            // Three columns and twenty lines: row 0 lies at (-210, -480), row 59 at (210, 470).
            var place = new Vector2(row % 3 * 210 - 210, row / 3 * 50 - 480);
            for (var i = 0; i < 4; i++)
            {
                var picture = stage.Add<TextureWidget>(place + new Vector2(i * 40 - 60, 0));
                (picture.Texture, picture.Size, picture.Depth) =
                    (i == 0 ? paper : icons, i == 0 ? new(200, 46) : new(32, 32), i == 0 ? 0 : 1);
                if (i > 0) continue;
                picture.SceneObject.AddComponent<TouchArea>();
                picture.SceneObject.AddComponent<Button>();
            }
            var label = stage.Add<Label>(place);
            (label.Text, label.Size, label.Depth) = ($"ほむら Lv.{row}", 18, 2 + row % 2);
        }

        // The draw list is read further down and needs a frame that has filled it. This step also
        // keeps the work of the first frame out of the measurement.
        stage.Window.Step(Clock.Step);
        bench.Allocates("300 widgets at rest, a frame", () => stage.Window.Step(Clock.Step));

        var list = World.State<DrawList>();
        var vertices = new Vertex[list.VertexCount];
        list.Fill(vertices, new int[list.IndexCount]);
        // The view is scaled by WorldPerUnit, as the stage's root is, because the vertices come
        // from the stage.
        var bare = new BareWindow(540, 960, new Vector2(GameScreen.LayoutWidth, GameScreen.LayoutHeight) * GameScreen.WorldPerUnit);
        bare.SetQuads(vertices.Length / 4);
        bare.SetVertices(vertices);
        // A quad has four vertices and six indexes, so a call with FirstIndex 12 and IndexCount 18
        // becomes three quads from quad 2 on.
        var calls = list.Calls.ToArray().Select(call =>
            (Texture: bare.Load(call.Material!.Texture!.Data), First: call.FirstIndex / 6, Count: call.IndexCount / 6)).ToArray();

        bench.Compare("300 widgets at rest, a frame", 1.15, Ours, Bare);

        void Ours()
        {
            stage.Window.Step(Clock.Step);
            bare.Finish();
        }

        // Sets no vertices, since those set before the comparison stay valid.
        void Bare()
        {
            bare.Begin();
            foreach (var (texture, first, count) in calls)
            {
                bare.Bind(texture);
                bare.DrawQuads(first, count);
            }
            bare.End();
        }
    }
}
