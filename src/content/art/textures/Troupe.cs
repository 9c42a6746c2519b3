using ONYR.Content.Art.Creatures;
using ONYR.Content.Art.Figures;
using SkiaSharp;

namespace ONYR.Content.Art.Textures;

/// <summary>Everybody who can stand in a picture, by unit or enemy id.</summary>
public sealed class Troupe
{
    private readonly Dictionary<int, UnitLook> units;
    private readonly Dictionary<int, Creature> enemies;
    private readonly Casting casting;

    public Troupe(Casting casting, IReadOnlyList<MasterRow> units, IReadOnlyList<MasterRow> enemies)
    {
        this.casting = casting;
        this.units = units.ToDictionary(unit => unit.Number("unit_id"), casting.Look);
        this.enemies = enemies.ToDictionary(enemy => enemy.Number("enemy_id"), Bestiary.Of);
    }

    public UnitLook Look(int id) => units.TryGetValue(id, out var look) ? look : casting.Look(id);

    /// <summary>Somebody standing, without an aura; the ground between the feet is the origin.</summary>
    public void Draw(Ink ink, int id, Mood mood = Mood.Normal)
    {
        if (enemies.TryGetValue(id, out var enemy)) enemy.Draw(ink);
        else Figure.Draw(ink, Look(id).Calm(Look(id).Pose), mood);
    }

    /// <summary>From the ground to the top.</summary>
    public float HeightOf(int id) => enemies.TryGetValue(id, out var enemy) ? enemy.Height : 600;

    /// <summary>Head and shoulders around the origin, about 150 high.</summary>
    public void DrawBust(Ink ink, int id, Mood mood)
    {
        if (enemies.TryGetValue(id, out var enemy)) ink.At(0, 0, () =>
            ink.At(-enemy.Face.X, -enemy.Face.Y, () => enemy.Draw(ink)), 0, 86 / enemy.Face.Reach);
        else Figure.DrawBust(ink, Look(id), mood);
    }

    /// <summary>A place with its people in a row, and the title in brushed letters.</summary>
    public Picture Tableau(string name, int width, int height, StageSet set) => new(name, width, height, ink =>
    {
        Places.Places.All[set.Place](new(ink, width, height));
        var wide = width > height * 1.5f;
        // On high banners people are large, and would stand before the title.
        var words = height > width * .36f ? .47f : .54f;
        var (from, to) = wide && set.Title.Length > 0 ? (words < .5f ? .6f : .56f, .98f) : (.06f, .94f);
        Each(id => { if (!enemies.ContainsKey(id)) Figure.DrawAura(ink, Look(id)); });
        if (wide && set.Title.Length > 0) Shade(ink, width * .66f, height);
        // Where people stand shoulder to shoulder, wide poses would hide faces.
        var isCramped = wide && width * (to - from) / set.Cast.Count < height * .5f;
        Each(id =>
        {
            if (isCramped && !enemies.ContainsKey(id)) Figure.Draw(ink, Look(id).Calm(Look(id).Ease));
            else Draw(ink, id);
        });

        void Each(Action<int> draw)
        {
            foreach (var (n, id) in set.Cast.Index())
            {
                var (tall, step) = (HeightOf(id), width * (to - from) / set.Cast.Count);
                // On banners people show down to the knees, and small beasts whole.
                var shown = wide ? tall < 300 ? .8f : 1.32f : .66f * MathF.Max(tall, 300) / 600;
                var size = wide ? height * shown / tall : MathF.Min(height * shown / tall, MathF.Min(step / 210, width / 620f));
                ink.At(width * from + step * (n + .5f), height * (wide ? shown + .06f : set.Ground), () => draw(id), 0, size);
            }
        }

        if (set.Title.Length == 0) return;
        var room = width * (wide ? words : .9f);
        var letters = MathF.Min(height * (wide ? .3f : .075f), room / set.Title.Length * .96f);
        ink.Hand = new Roughness(letters * .012f, letters * .14f, 5);
        ink.Write(set.Title, width * (wide ? .03f : .05f) + room / 2, height * (wide ? .5f : .12f), letters, Palette.White, serif: true,
            edge: letters * .09f);
    });

    /// <summary>Darkens the left of a banner, so that its title has a calm ground.</summary>
    private static void Shade(Ink ink, float width, float height)
    {
        var dark = new SKColor(0x1C, 0x24, 0x34, 235);
        using var shader = SKShader.CreateLinearGradient(new(0, 0), new(width, 0), [dark, dark, dark.WithAlpha(0)], [0, .68f, 1],
            SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shader };
        ink.Canvas.DrawRect(0, 0, width, height, paint);
    }
}
