using ONYR.Content.Art.Creatures;
using ONYR.Content.Art.Figures;
using SkiaSharp;
using static ONYR.Content.Art.Outlines;

namespace ONYR.Content.Art.Textures;

/// <summary>All pictures of units and enemies, under the names by which <c>ImageResourceSetting</c> asks for them.</summary>
/// <remarks>Several names ask for the same drawing; the builder draws it once.</remarks>
public static class Portraits
{
    /// <summary>Who speaks, but is neither unit nor enemy: the guides.</summary>
    public static readonly int[] Speakers = [809999011, 809998011, 809997011, 809996011];

    private static readonly Mood[] Moods = [Mood.Normal, Mood.Delight, Mood.Anger, Mood.Sorrow];

    public static IEnumerable<Picture> OfUnit(MasterRow unit, UnitLook look)
    {
        var id = unit.Number("unit_id");
        var name = unit.Text("name");
        foreach (var mood in Moods)
        {
            var large = $"a{id:D8}_{(int)mood}";
            yield return mood == Mood.Anger ? Wielder(large, look) : Standing(large, look, mood);
            yield return Head($"thumb_chara_battle_{id:D8}_{(int)mood}", look, mood);
            // Asked for without leading zeros too.
            yield return Head($"thumb_chara_battle_{id}_{(int)mood}", look, mood);
        }

        foreach (var same in (string[])[$"b{id:D8}", "download_chr_" + id]) yield return Standing(same, look, Mood.Normal);
        yield return new($"c{id}", 200, 250, i => Fit(i, look, Mood.Normal, 100, 243, .38f));
        yield return Square("thumb_chara_" + id, 104, i => Bust(i, look, Mood.Normal, 104));
        // As a reward among items.
        yield return new($"item_{id}", 280, 280, i => i.At(140, 152, () => Figure.DrawBust(i, look, Mood.Normal), 0, 1.3f));
        yield return Title("name_" + id, name, Palette.Attribute(look.Attribute), 64);
    }

    public static IEnumerable<Picture> OfEnemy(MasterRow enemy)
    {
        var id = enemy.Number("enemy_id");
        var (creature, tone) = (Bestiary.Of(enemy), Palette.Attribute(enemy.Number("attribute_id")));
        for (var mood = 1; mood <= 4; mood++)
        {
            yield return Whole($"a{id:D8}_{mood}", 500, 540, creature);
            yield return Square($"thumb_chara_battle_{id:D8}_{mood}", 96, i => Face(i, creature, tone, 96));
            yield return new($"f{id}_{mood}", 320, 320, i => Face(i, creature, null, 320));
        }

        foreach (var same in (string[])[$"a{id}", $"b{id:D8}", $"d{id:D8}"]) yield return Whole(same, 500, 540, creature);
        yield return Whole($"c{id}", 200, 250, creature);
        yield return Square("thumb_chara_" + id, 104, i => Face(i, creature, tone, 104));
        yield return Square("thumb_chara_battle_" + id, 96, i => Face(i, creature, tone, 96));
        yield return Title($"txt_boss_battle_{id:D8}", enemy.Text("name"), Palette.Paper, 110, Palette.Lacquer.Top);
    }

    public static IEnumerable<Picture> OfSpeakers(Casting casting) => Speakers.SelectMany(id =>
    {
        var look = casting.Look(id);
        return Moods.SelectMany(mood => (Picture[])
        [
            Standing($"a{id}_{(int)mood}", look, mood), new($"f{id}_{(int)mood}", 320, 320, i =>
                i.At(160, 180, () => Figure.DrawBust(i, look, mood), 0, 1.25f)), Head($"thumb_chara_battle_{id}_{(int)mood}", look, mood),
        ]);
    });

    /// <summary>The beast that comes out of a weapon: whole, and far enough to the left that its face stays on the screen.</summary>
    public static Picture CutIn(MasterRow beast, MasterRow enemy) => new($"e{beast.Number("drenn_type_id"):D4}", 640, 480, i =>
    {
        var creature = Bestiary.Of(enemy);
        var area = Cutout.Covered(creature.Draw) ?? default;
        var size = MathF.Min(624f / area.Width, 464f / area.Height);
        // 8 free on both sides; the half more keeps a rounding error from crossing the limits.
        var x = Math.Clamp(280 - creature.Face.X * size, 8 - area.Left * size, 632.5f - area.Right * size);
        i.At(x, 472 - area.Bottom * size, () => creature.Draw(i), 0, size);
    });

    /// <summary>Small people are drawn a little larger, since some screens show only the picture's upper half.</summary>
    private static Picture Standing(string name, UnitLook look, Mood mood) =>
        new(name, 500, 540, i => Fit(i, look, mood, 250, 526, Math.Clamp(370 / -Figure.FaceOf(look).Y, .84f, 1.1f)));

    /// <summary>For the cut-in of a special move, which shows head and shoulders: every face is in the same place.</summary>
    private static Picture Wielder(string name, UnitLook look) => new(name, 500, 540, i =>
    {
        var calm = look.Calm(look.Ease) with { Cape = "none" };
        var (face, area) = (Figure.FaceOf(calm), Cutout.Covered(ink => Figure.Draw(ink, calm)) ?? default);
        var size = MathF.Min(.56f / look.Dress.Build.Head, 128 / (face.Y - area.Top));
        i.At(250 - face.X * size, 128 - face.Y * size, () => Figure.Draw(i, calm, Mood.Anger), 0, size);
    });

    /// <summary>On the ground at a point, and as large as the room above and beside that point allows.</summary>
    private static void Fit(Ink i, UnitLook look, Mood mood, float x, float y, float most)
    {
        var area = Cutout.Covered(ink => Figure.Draw(ink, look)) ?? default;
        // Screens set their words close to the picture's sides.
        var room = MathF.Min(x * .88f / MathF.Max(-area.Left, area.Right), y / -area.Top);
        i.At(x, y, () => Figure.Draw(i, look, mood), 0, MathF.Min(most, room));
    }

    private static Picture Head(string name, UnitLook look, Mood mood) => Square(name, 96, i => Bust(i, look, mood, 96));

    private static void Bust(Ink i, UnitLook look, Mood mood, int size)
    {
        Grounds.Rays(i, size, Palette.Attribute(look.Attribute));
        i.At(size * .5f, size * .55f, () => Figure.DrawBust(i, look, mood), 0, size / 196f);
    }

    private static void Face(Ink i, Creature creature, Tone? ground, int size)
    {
        if (ground is { } tone) Grounds.Rays(i, size, tone);
        var (x, y, reach) = creature.Face;
        i.At(size / 2f, size * .52f, () => i.At(-x, -y, () => creature.Draw(i)), 0, size / 2f / reach);
    }

    private static Picture Whole(string name, int width, int height, Creature creature) => new(name, width, height, i =>
    {
        var area = Cutout.Covered(creature.Draw) ?? default;
        var size = MathF.Min(MathF.Min(width / 690f, width * .96f / area.Width), height * .92f / creature.Height);
        // What reaches far to one side, such as a hammer or a tail, pushes the body to the other.
        var x = MathF.Max(MathF.Min(width * .47f, width * .98f - area.Right * size), width * .02f - area.Left * size);
        i.At(x, height * .97f, () => creature.Draw(i), 0, size);
    });

    /// <summary>A name in brushed letters.</summary>
    public static Picture Title(string name, string text, Tone tone, int size, SKColor? edge = null) =>
        new(name, (int)Lettering.Width(text, size, serif: true) + size, (int)(size * 1.6f), i =>
    {
        i.Hand = new Roughness(size * .012f, size * .12f, 5);
        i.Write(text, (Lettering.Width(text, size, serif: true) + size) / 2, size * .78f, size, tone, serif: true, edge: size * .07f,
            edgeColour: edge ?? Palette.White);
    });

    private static Picture Square(string name, int size, Action<Ink> draw) => new(name, size, size, draw);
}
