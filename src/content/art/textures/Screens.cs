/*
 * Describes backgrounds, story pages, raid pictures and the raid map as Picture values, each with
 * a name, a size and a drawing to be run on an Ink. The sequences are iterators, so an entry comes
 * into being only when the caller reaches it. Plain backgrounds go through Full, which looks a
 * place up by its key in Places.All; pictures with people are left to Troupe.Tableau. Map paints
 * its land itself, from a Scenery and the positions in the area rows.
 */
using ONYR.Content.Art.Places;
using ONYR.Content.Art.Props;
using static ONYR.Content.Art.Outlines;

namespace ONYR.Content.Art.Textures;

/// <summary>Pictures that fill a screen, and those of the raid areas.</summary>
public static class Screens
{
    /// <summary>
    /// From a picture's name to the place it shows. Each value has to be a key of Places.All,
    /// because Full looks it up there, and only once the picture is drawn.
    /// </summary>
    private static readonly Dictionary<string, string> Backgrounds = new()
    {
        ["bg_deck01"] = "paper",
        ["bg_download"] = "night",
        ["bg_chat"] = "room",
        ["bg_unitbuildup"] = "training",
        ["bg_weaponbuildup"] = "forge",
    };

    public static IEnumerable<Picture> All()
    {
        // Ridge paints from x -10 to 650 and down to y 430. Moved by -50 and 640 it spans -60 to
        // 600 and reaches y 1070, so it fills the foot of the 540 x 960 screen.
        yield return new("bg_home", 540, 960, i =>
        {
            Places.Places.Home(new(i, 540, 960));
            // The unit stands on it, and banner and footer have a calm ground.
            i.At(-50, 640, () => TitlePictures.Ridge(i, Palette.Two("#3D4F68", "#1C2434"), "#5C7088", "#2A384C"));
        });
        yield return new("bg_battle_100000", 540, 960, i => Places.Places.Valley(new(i, 540, 960)));
        foreach (var (name, place) in Backgrounds) yield return Full(name, place);
        // The number in the name is the key's position in Places.All plus one: the first place is
        // img_story_bg_0001. A place put in between would shift the numbers of all that follow it.
        foreach (var (place, n) in Places.Places.All.Keys.Select((place, n) => (place, n)))
            yield return Full($"img_story_bg_{n + 1:D4}", place);
        yield return Chapter("img_story_title_0001", "序", "名のない者");
        yield return new("bg_download_under", 540, 300, i =>
        {
            // The outline runs 10 past the left, right and lower edges, so only the curved top
            // shows as an edge. The golden line repeats that curve 8 lower.
            i.Flat("M-10 60Q270 -20 550 60V310H-10Z", Palette.Indigo);
            i.Line("M-10 68Q270 -12 550 68", Palette.Gold.Top, 4);
        });
        yield return new("bg_battle_cloud", 640, 200, i =>
        {
            // Runs on without a seam: what leaves at the right comes in at the left.
            foreach (var shift in (float[])[0, -640, 640])
                i.At(shift, 0, () =>
                {
                    // The bar from 420 is 300 long and ends at 720, which is 80 past the right
                    // edge; the copy moved by -640 shows just those 80 at the left. A bar may
                    // therefore cross an edge, as long as the three shifts match the picture's
                    // width.
                    foreach (var (x, y, length) in ((float, float, float)[])[(20, 40, 260), (120, 64, 300), (60, 88, 180), (360, 110, 260),
                        (420, 134, 300), (400, 158, 120)])
                        i.Flat(Box(x, y, length, 22, 11), Palette.Paper.Top.WithAlpha(150));
                });
        });
    }

    /// <summary>What a window shows around the game when it is wider or higher.</summary>
    public static Picture Surroundings() => new("surroundings", 800, 450, i => Places.Places.Asleep(new(i, 800, 450)));

    /// <summary>A chapter of a story opens: its name from top to bottom on one wet stroke.</summary>
    private static Picture Chapter(string name, string number, string title) => new(name, 540, 960, i =>
    {
        i.Flat("M0 0H540V960H0Z", Palette.Two("#F4ECDD", "#E2D3B8"));
        i.Flat(Circle(386, 236, 108), Palette.Lacquer.Alpha(.9f));
        // The wide dark stroke carries the white letters, so it has to be painted before them. The
        // thin strokes after it fray its lower end.
        i.Stroke("M280 60Q250 300 286 520Q300 700 262 900", Palette.Night.WithAlpha(240), 190, .8f, .3f);
        for (var n = 0; n < 7; n++) i.Stroke($"M{206 + n * 22} {700 + n % 3 * 20}Q{212 + n * 20} 820 {196 + n * 24} {900 + n % 2 * 30}",
            Palette.Night.WithAlpha(200), 12, .4f, 0);
        foreach (var (x, y, r) in ((float, float, float)[])[(120, 820, 9), (146, 856, 5), (430, 760, 7), (404, 800, 4), (150, 130, 5)])
            i.Flat(Circle(x, y, r), Palette.Night);
        // Set before the letters are written, so that they get the rough edge.
        i.Hand = new Roughness(1.2f, 11, 6);
        // One letter every 104 downwards from y 210, so five letters end at 626. Each char is
        // written as a letter of its own, which leaves no room for characters made of two chars.
        for (var n = 0; n < title.Length; n++) i.Write(title[n].ToString(), 276, 210 + n * 104, 92, Palette.White, serif: true);
        i.Shape(Box(360, 640, 72, 72, 8), Palette.Lacquer);
        // The x of 396 is the middle of the red square, 360 + 36. Number and square have to move
        // together.
        i.Write(number, 396, 674, 48, Palette.White, serif: true);
    });

    /// <summary>
    /// Five pictures for one raid area, with its enemy as the only cast. Mind the names: area 12
    /// gives banner_battle_000012 but bg_detailmap_12, without zeros.
    /// </summary>
    public static IEnumerable<Picture> OfArea(MasterRow area, string place, Troupe troupe)
    {
        var (id, name, boss) = (area.Number("big_battle_area_id"), area.Text("name"), area.Number("enemy_id"));
        // Only the banner bears the area's name; the two stages below get sets without a title.
        var set = new StageSet { Place = place, Cast = [boss], Title = name };
        yield return troupe.Tableau($"banner_battle_{id:D6}", 600, 160, set);
        yield return troupe.Tableau($"stage_bigbattle_{id:D6}", 600, 300, new() { Place = place, Cast = [boss] });
        yield return troupe.Tableau($"stage_bigbattle_l_{id:D6}", 540, 700, new() { Place = place, Cast = [boss] });
        yield return Full("bg_detailmap_" + id, place);
        yield return Portraits.Title($"txt_battle_{id:D6}", name, Palette.Lacquer, 60);
    }

    /// <summary>The entry of the raid menu that stands for whichever area has a room open.</summary>
    public static IEnumerable<Picture> OfAnyArea(int id, Troupe troupe)
    {
        const string Name = "おまかせ参戦";
        // The banner shows only the first of these, the stage all three. There is no detail map
        // here, since this entry belongs to no single place.
        int[] cast = [33220070, 33110010, 33310030];
        yield return troupe.Tableau($"banner_battle_{id:D6}", 600, 160, new() { Place = "road", Cast = [cast[0]], Title = Name });
        yield return troupe.Tableau($"stage_bigbattle_{id:D6}", 600, 300, new() { Place = "road", Cast = [.. cast] });
        yield return Portraits.Title($"txt_battle_{id:D6}", Name, Palette.Lacquer, 60);
    }

    /// <summary>The painted land with a sign at each area's place, which the table gives from the middle, upwards.</summary>
    public static Picture Map(int map, IEnumerable<MasterRow> areas, IReadOnlyDictionary<int, string> places) =>
        new($"bg_bigbattle{map:D2}", 640, 1138, i =>
    {
        // Scenery takes positions as parts of its width and height, while the road and the water
        // are drawn in pixels. The 640 and 1138 here, in the picture's size and in the divisions
        // further down must agree.
        var s = new Scenery(i, 640, 1138);
        s.Sky(Palette.Two("#F2E6CC", "#D9C69C"));
        i.Flat("M-20 700Q120 640 200 720Q300 820 420 740Q540 660 660 760V840Q540 760 430 830Q300 910 190 800Q110 730 -20 790Z",
            Palette.Two("#8FBACB", "#4E86A8"));
        i.Stroke("M-10 742Q120 690 200 760Q300 850 420 786Q540 710 650 800", Palette.Paper.Top, 5);
        foreach (var (x, y, size) in ((float, float, float)[])[(.16f, .2f, 1), (.3f, .16f, 1.3f), (.44f, .2f, .9f), (.78f, .5f, 1.1f),
            (.9f, .52f, .8f), (.1f, .92f, 1), (.86f, .9f, 1.2f)])
            s.Put(x, y, size, () =>
            {
                i.Shape("M-70 0Q-30 -60 0 -110Q30 -60 76 0Q0 16 -70 0Z", Palette.Two("#8AA08A", "#D8CBA4"),
                    "M4 -120Q20 -50 20 20H90V-120Z");
                i.Flat("M-20 -78L0 -110L22 -74L8 -82L0 -70L-8 -82Z", Palette.White);
            });
        foreach (var (x, y) in ((float, float)[])[(.62f, .14f), (.9f, .24f), (.1f, .5f), (.3f, .58f), (.6f, .9f), (.36f, .94f)])
            s.Stand(Plants.Pine, x, y, .3f);
        // The middle of the picture is 320, 569, and the table's y grows upwards while the
        // canvas's grows downwards: map_x -120 and map_y 200 become 200, 369. Sorting by falling y
        // lets the road start at the lowest area and climb. The list is made once, as both loops
        // below need it.
        var road = areas.Select(area => (X: 320f + area.Number("map_x"), Y: 569f - area.Number("map_y"), Area: area))
            .OrderByDescending(stop => stop.Y).ToList();
        // Joins each stop to the one before, so no area or a single one leaves no road. The
        // control point lies above the earlier stop at half height: from 200, 800 to 400, 600 it
        // is 200, 700, and the road sets out straight up before it bends.
        for (var n = 1; n < road.Count; n++)
            i.Line($"M{road[n - 1].X} {road[n - 1].Y}Q{road[n - 1].X} {(road[n - 1].Y + road[n].Y) / 2} {road[n].X} {road[n].Y}",
                Palette.SoftInk, 5);
        // Comes after the road, so that the landmarks stand on its ends. An area without a listed
        // place counts as "road".
        foreach (var (x, y, area) in road)
            s.Stand(Landmark(places.GetValueOrDefault(area.Number("big_battle_area_id"), "road")), x / 640, y / 1138, .3f);
        // The mist is laid last, over land, road and landmarks alike.
        s.Mist(.1f, 3);
        s.Mist(.46f, 9);
        s.Mist(.98f, 5);
    });

    /// <summary>
    /// Places without a building of their own, "road" among them, are marked by a torii.
    /// </summary>
    private static Prop Landmark(string place) => place switch
    {
        "gate" => Buildings.Gatehouse,
        "training" => Buildings.Farmhouse,
        "temple" => Buildings.Temple,
        _ => Buildings.Torii,
    };

    /// <summary>As large as the game's screen: 1080 x 1920 pixels.</summary>
    private static Picture Full(string name, string place) => new(name, 540, 960, i => Places.Places.All[place](new(i, 540, 960)));
}
