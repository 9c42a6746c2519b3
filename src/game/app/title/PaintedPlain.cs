/*
 * Builds a layered landscape out of generated meshes and one particle system, without any texture.
 * Everything is made once on creation, and afterwards only the ridges move, a little each frame.
 * The sorting order alone decides what covers what: sky 0, sun 1, ridges 2 to 5, petals 6.
 */
namespace ONYR.UI.Title;

/// <summary>The painted plain in the evening: sun, ridges in mist that drift a little, and falling petals. It lies behind all panels.</summary>
public sealed class PaintedPlain : Component
{
    private const int Queue = 2900;
    private const int Ridges = 4;

    private readonly MeshRenderer[] ridges = new MeshRenderer[Ridges];

    protected override void Created()
    {
        AddSky();
        AddSun();
        for (var i = 0; i < Ridges; i++) ridges[i] = AddRidge(i);
        AddPetals();
    }

    protected override void Frame()
    {
        // The swing grows with nearness, 12 units for the farthest and 48 for the nearest, which
        // gives depth. One swing takes about 25 seconds. Ridges end at 480, so the nearest still
        // reaches 432 to either side.
        for (var i = 0; i < Ridges; i++)
            ridges[i].Transform.LocalPosition = new(12 * (i + 1) * MathF.Sin((float)Clock.Time * 0.25f), 0, 0);
    }

    /// <summary>
    /// Makes a child on the same layer as the plain. All children share one queue, so their order
    /// must differ.
    /// </summary>
    private T Add<T>(string name, int order) where T : Renderer, new()
    {
        var made = new SceneObject(name, SceneObject) { Layer = SceneObject.Layer }.AddComponent<T>();
        (made.SortingOrder, made.Material) = (order, new Material { Queue = Queue });
        return made;
    }

    private void AddSky()
    {
        var sky = Add<MeshRenderer>("Sky", 0).Geometry;
        sky.AddQuad(Rect.Around(Vector2.Zero, new(GameScreen.LayoutWidth + 4, GameScreen.LayoutHeight + 4)), Rect.Unit, Palette.Paper.Packed);
    }

    private void AddSun()
    {
        var sun = Add<MeshRenderer>("Sun", 1);
        sun.Transform.LocalPosition = new(120, 20, 0);
        var middle = sun.Geometry.AddVertex(Vector3.Zero, Vector2.Zero, Palette.Lacquer.Packed);
        // 65 rim points for 64 triangles: the last repeats the place of the first and so closes
        // the disc.
        for (var i = 0; i <= 64; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 64);
            var edge = sun.Geometry.AddVertex(new Vector3(sin, cos, 0) * 128, Vector2.Zero, Palette.Lacquer.Packed);
            if (i > 0) sun.Geometry.AddTriangle(middle, edge - 1, edge);
        }
    }

    /// <summary>A ridge that fades into mist towards its foot; nearer ones are darker.</summary>
    private MeshRenderer AddRidge(int nearness)
    {
        var ridge = Add<MeshRenderer>("Ridge", nearness + 2);
        // The share of indigo runs from 0.25 for the farthest to 1 for the nearest, while that of
        // mist at the foot falls from 0.75 to 0.
        var top = Colour.Lerp(Palette.PaperShade, Palette.Indigo, 0.25f + nearness * 0.25f);
        var foot = Colour.Lerp(top, Palette.Paper, 0.75f - nearness * 0.25f);
        for (var x = -480; x <= 480; x += 8)
        {
            // The waves add up to 98 at most. The nearest crest lies around -350 and so stays
            // above -448, well clear of the foot at -600.
            var wave = MathF.Sin(x * 0.011f + nearness * 2.1f) * 70 + MathF.Sin(x * 0.031f + nearness) * 24 + MathF.Sin(x * 0.13f) * 4;
            var low = ridge.Geometry.AddVertex(new(x, -600, 0), Vector2.Zero, foot.Packed);
            ridge.Geometry.AddVertex(new(x, 40 - nearness * 130 + wave, 0), Vector2.Zero, top.Packed);
            // The first column has no left neighbour to join.
            if (x == -480) continue;
            // Each column adds its foot, then its top, so low - 2 and low - 1 are the foot and top
            // of the column before.
            ridge.Geometry.AddTriangle(low - 2, low - 1, low + 1);
            ridge.Geometry.AddTriangle(low - 2, low + 1, low);
        }
        return ridge;
    }

    private void AddPetals()
    {
        var petals = Add<ParticleSystem>("Petals", Ridges + 2);
        petals.Materials = [];
        petals.Transform.LocalPosition = new(80, 620, 0);
        petals.Transform.LocalEuler = new(90, 0, 0);
        (petals.Shape, petals.ShapeSize) = (EmitterShape.Box, new(800, 1, 1));
        (petals.Loops, petals.Rate, petals.Life) = (true, 5, new(9, 14));
        (petals.Speed, petals.Spread, petals.Size) = (new(70, 130), 25, new(8, 20));
        // Clear at both ends, so that petals neither pop up nor vanish at once.
        petals.Colours = [Palette.Lacquer.WithAlpha(0), Palette.Lacquer, Palette.Lacquer, Palette.Lacquer.WithAlpha(0)];
        // Starts 8 seconds in, with about 40 petals at 5 a second, so that the air isn't empty at
        // first.
        petals.Advance(8);
        petals.Play();
    }
}
