/*
 * Builds the scene in code, out of generated meshes, labels and a particle system. Build runs once
 * and puts all but the camera under one scaled root, so that the helpers can place things in
 * screen units. Motion is left to the components: Drifting sways each ridge and Breathing pulses
 * the bottom line, both computed from the clock in their own Frame. Build keeps no reference to
 * what it makes, so a second call would add a second set.
 */
using System;
using System.Numerics;
using ONYR.Engine;

namespace ONYR.Desktop;

/// <summary>The painted plain in the evening: what one sees until the game's own first scene is there.</summary>
internal static class OpeningScene
{
    public static void Build()
    {
        var camera = new SceneObject("Camera").AddComponent<Camera>();
        (camera.IsOrthographic, camera.Background) = (true, Palette.Paper);
        camera.Transform.Position = new(0, 0, -10);

        var root = new SceneObject("Root");
        root.Transform.LocalScale = new Vector3(GameScreen.WorldPerUnit);
        AddSun(root);
        // The index is the nearness, from 0 for the farthest ridge to 3 for the nearest.
        for (var i = 0; i < 4; i++) AddMountains(root, i);
        AddPetals(root);
        var texts = new SceneObject("Texts", root).AddComponent<Panel>();
        texts.Depth = 10;
        Write(texts, "墨ヶ原", 96, new(0, 300), FontStyle.Serif);
        Write(texts, "一筆の世界へ、ようこそ。", 28, new(0, 204), FontStyle.Serif);
        var start = Write(texts, "支度をしています", 22, new(0, -440), FontStyle.Sans);
        // Replaces the ink that Write gives. At y -440 the line lies over the nearest ridge, whose
        // crest is at about -345 in the middle, and dark ink would hardly show there.
        start.Colour = Palette.Paper;
        start.SceneObject.AddComponent<Breathing>();
    }

    private static Label Write(Panel panel, string text, int size, Vector2 place, FontStyle style)
    {
        var label = new SceneObject("Text", panel.SceneObject).AddComponent<Label>();
        label.Transform.LocalPosition = new(place, 0);
        (label.Text, label.Size, label.Colour) = (text, size, Palette.Ink);
        label.Font = new Font { Style = style, IsBold = true };
        return label;
    }

    private static void AddSun(SceneObject root)
    {
        var sun = new SceneObject("Sun", root).AddComponent<MeshRenderer>();
        sun.Transform.LocalPosition = new(120, 20, 0);
        var middle = sun.Geometry.AddVertex(Vector3.Zero, Vector2.Zero, Palette.Lacquer.Packed);
        // Runs to 64 inclusive: the last edge vertex closes the circle at the first one's angle.
        // The sine makes the radius waver between 126 and 130, like a brushed edge.
        for (var i = 0; i <= 64; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 64);
            var edge = sun.Geometry.AddVertex(new Vector3(sin, cos, 0) * (128 + 2 * MathF.Sin(i * 5)), Vector2.Zero, Palette.Lacquer.Packed);
            if (i > 0) sun.Geometry.AddTriangle(middle, edge - 1, edge);
        }
    }

    /// <summary>A ridge that fades into mist towards its foot; nearer ones are darker and drift faster.</summary>
    private static void AddMountains(SceneObject root, int nearness)
    {
        var ridge = new SceneObject("Mountains", root).AddComponent<MeshRenderer>();
        ridge.SortingOrder = nearness + 1;
        var top = Colour.Lerp(Palette.PaperShade, Palette.Indigo, 0.25f + nearness * 0.25f);
        var foot = Colour.Lerp(top, Palette.Paper, 0.75f - nearness * 0.25f);
        // Crests step down from 40 to -350. The waves add at most 98 either way, so even the
        // nearest crest stays above the foot at -600.
        var height = 40 - nearness * 130;
        for (var x = -480; x <= 480; x += 8)
        {
            var wave = MathF.Sin(x * 0.011f + nearness * 2.1f) * 70 + MathF.Sin(x * 0.031f + nearness) * 24 + MathF.Sin(x * 0.13f) * 4;
            var low = ridge.Geometry.AddVertex(new(x, -600, 0), Vector2.Zero, foot.Packed);
            ridge.Geometry.AddVertex(new(x, height + wave, 0), Vector2.Zero, top.Packed);
            if (x == -480) continue;
            // Each column adds its foot, then its crest, so low - 2 and low - 1 are the previous
            // column's pair. The two triangles fill the strip between them; the first column has
            // nothing to join.
            ridge.Geometry.AddTriangle(low - 2, low - 1, low + 1);
            ridge.Geometry.AddTriangle(low - 2, low + 1, low);
        }
        ridge.SceneObject.AddComponent<Drifting>().Reach = 12 * (nearness + 1);
    }

    private static void AddPetals(SceneObject root)
    {
        var petals = new SceneObject("Petals", root).AddComponent<ParticleSystem>();
        petals.Transform.LocalPosition = new(80, 620, 0);
        petals.Transform.LocalEuler = new(90, 0, 0);
        (petals.Shape, petals.ShapeSize) = (EmitterShape.Box, new(800, 1, 1));
        (petals.Loops, petals.Rate, petals.Life) = (true, 5, new(9, 14));
        (petals.Speed, petals.Spread, petals.Size) = (new(70, 130), 25, new(8, 20));
        petals.Colours = [Palette.Lacquer.WithAlpha(0), Palette.Lacquer, Palette.Lacquer, Palette.Lacquer.WithAlpha(0)];
        petals.SortingOrder = 8;
        // Runs eight seconds ahead, so that at 5 a second about 40 petals are in the air at first
        // sight. The shortest life is 9 seconds, so none has gone yet.
        petals.Advance(8);
        petals.Play();
    }

    private sealed class Drifting : Component
    {
        public float Reach { get; set; }

        /// <summary>
        /// Sets the whole local position, so any other offset given to the object is lost. One sway
        /// takes about 25 seconds.
        /// </summary>
        protected override void Frame() =>
            Transform.LocalPosition = new(Reach * MathF.Sin((float)Clock.Time * 0.25f), 0, 0);
    }

    private sealed class Breathing : Component
    {
        private Label? label;

        protected override void Created() => label = GetComponent<Label>();

        protected override void Frame()
        {
            // Alpha swings between 0.3 and 1, about once in 2.5 seconds, so the text never
            // vanishes.
            if (label.Exists()) label.Alpha = 0.65f + 0.35f * MathF.Cos((float)Clock.Time * 2.5f);
        }
    }
}
