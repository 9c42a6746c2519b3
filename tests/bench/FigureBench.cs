/*
 * Measures a frame of 24 moving figures, first in allocated bytes and then in time. One model is
 * put together from several packages, and each figure gets a copy of it. A frame steps the world,
 * builds the draw list anew and fills arrays made beforehand.
 */
using System.IO;
using System.Linq;
using System.Numerics;
using ONYR.Engine;

namespace ONYR.Bench;

/// <summary>A full fight: 24 figures that all move, from their animation to the list of triangles for the graphics card.</summary>
internal static class FigureBench
{
    private const int Count = 24;

    public static void Run(Bench bench)
    {
        using var stage = new Stage();
        var folder = Path.Combine(Folders.Current.Shipped, "..", "served", "AssetBundle", "StandAlone", "default");
        Package Open(string name) => Package.Open(Directory.GetFiles(folder, name + "_*").Single())!;
        SkeletonSource Movements(string name) =>
            SkeletonBinary.Read(new MemoryStream(Open(name).Load<TextAsset>(name + ".skel.bytes")!.Bytes));
        var model = Open("player_model_01001003_skeletondata").Load<SkeletonData>("player_model_01001003_skeletondata")!;
        model.Motions.AddRange(Movements("player_base_lance").Motions);
        // These timelines join the motions of the same name, so the lance motions must have been
        // added before.
        foreach (var fluid in (string[])["hair", "cape", "skirt"])
            foreach (var sway in Movements("player_fluid_lance_" + fluid).Motions)
                model.FindMotion(sway.Name)!.Timelines.AddRange(sway.Timelines);
        for (var i = 0; i < Count; i++)
        {
            var figure = new SceneObject("Figure").AddComponent<SkeletonFigure>();
            // Six to a row, columns -3 to 2 and rows -2 to 1: figure 8 has column -1 and row -1,
            // and stands at (-0.2, -0.2).
            figure.Transform.Position = new Vector3(i % 6 - 3, i / 6 - 2, 0) * 0.2f;
            figure.Data = model.Copy();
            figure.Play(model.Motions[i % model.Motions.Count].Name, loop: true);
            // As the player's own.
            if (i == 0) figure.SceneObject.AddComponent<SeenThrough>();
        }
        var list = World.State<DrawList>();
        list.Build();
        // Sized from a first build, with twice the room since the counts may change as the figures
        // move. Made here so that they don't count as a frame's allocation.
        var (vertices, indices) = (new Vertex[list.VertexCount * 2], new int[list.IndexCount * 2]);
        bench.Allocates("24 characters that move, a frame", Frame);
        bench.Costs("24 characters that move, a frame", 2, Frame);

        void Frame()
        {
            stage.World.Frame(Clock.Step);
            list.Build();
            list.Fill(vertices, indices);
        }
    }
}
