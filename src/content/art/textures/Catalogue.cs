/*
 * Gathers all the game's pictures from the master tables and the authored sketches. The
 * constructor reads the sketches, builds the Casting and then the Troupe from it, and at last
 * completes and checks the casts of the advertisements. After that, All joins the groups from
 * People to Signs with the screens, title pictures and battle guides, and other properties give
 * the looks by id. Most groups turn the rows of a table into named pictures and take the staging
 * for them from scenes.yaml, with a fallback where an entry may be missing.
 */
using System.IO;
using ONYR.Content.Art.Creatures;
using ONYR.Content.Art.Figures;
using ONYR.Content.Build;
using ONYR.Data.Const;
using ONYR.UI.Scenes.Myroom.Gacha;
using ONYR.UI.Scenes.Myroom.Gacha.Const;

namespace ONYR.Content.Art.Textures;

/// <summary>Every texture that the game can ask for, from the rows of the master tables. A new row brings its pictures with it.</summary>
public sealed class Catalogue
{
    private readonly string content, master;
    /// <summary>
    /// The constructor changes the casts in here once, through CastAdvertisements; the groups of
    /// pictures then only read them.
    /// </summary>
    private readonly Staging staging;
    private readonly Dictionary<int, WeaponSketch> weapons;
    /// <summary>
    /// Kept as lists because several members go through them, and Signs picks units by their
    /// position.
    /// </summary>
    private readonly IReadOnlyList<MasterRow> units, enemies;

    /// <param name="content">The folder of authored content.</param>
    public Catalogue(string content)
    {
        (this.content, master) = (content, Path.Combine(content, "master"));
        staging = Sketches.Read<Staging>(Path.Combine(content, "pictures", "scenes.yaml"));
        weapons = Sketches.Read<Dictionary<int, WeaponSketch>>(Path.Combine(content, "pictures", "weapons.yaml"));
        Casting = new Casting(Sketches.Read<Dictionary<int, UnitSketch>>(Path.Combine(content, "pictures", "units.yaml")));
        (units, enemies) = (Rows("unit"), Rows("enemy"));
        // The troupe needs the casting and both lists, so all three must be ready before this
        // line.
        Troupe = new Troupe(Casting, units, enemies);
        CastAdvertisements();
    }

    public Casting Casting { get; }

    public Troupe Troupe { get; }

    /// <summary>How all look who move, and what they hold, by id: units, guides, enemies, weapons.</summary>
    public IEnumerable<(int Id, UnitLook Look)> Fighters =>
        units.Select(unit => unit.Number("unit_id")).Select(id => (id, Troupe.Look(id)));
    /// <summary>
    /// Speakers are looked up in the casting directly, whereas Fighters asks the troupe.
    /// </summary>
    public IEnumerable<(int Id, UnitLook Look)> Speakers => Portraits.Speakers.Select(id => (id, Casting.Look(id)));
    public IEnumerable<(int Id, Creature Creature)> Enemies => enemies.Select(enemy => (enemy.Number("enemy_id"), Bestiary.Of(enemy)));
    public IEnumerable<(int Id, WeaponLook Look)> Arms =>
        Rows("weapon").Select(weapon => (weapon.Number("weapon_id"), WeaponSketch.Look(weapon, weapons)));

    /// <summary>
    /// The spreads run through every group at once, so a faulty row or a missing file shows when
    /// this is called and not at the first drawing.
    /// </summary>
    public IEnumerable<Picture> All() => [.. People(), .. Goods(), .. Raids(), .. Banners(), .. Signs(), .. Screens.All(),
        .. new TitlePictures(Troupe).All(), .. new BattleGuides(Troupe, OfChest("chest"), OfChest("lid")).All()];

    /// <summary>
    /// The last group pairs each drenn_type row with its enemy. First throws if the enemy table has
    /// no row with that id.
    /// </summary>
    private IEnumerable<Picture> People() =>
    [
        .. units.SelectMany(unit => Portraits.OfUnit(unit, Troupe.Look(unit.Number("unit_id")))),
        .. enemies.SelectMany(Portraits.OfEnemy),
        .. Portraits.OfSpeakers(Casting),
        .. Rows("drenn_type").Select(beast =>
            Portraits.CutIn(beast, enemies.First(enemy => enemy.Number("enemy_id") == beast.Number("enemy_id")))),
    ];

    /// <summary>
    /// A ticket yields pictures under its image's number and its own. With image 3 and id 7 both
    /// sets show image 3, under names that end in _3 and _7. Several tickets may share an image, so
    /// DistinctBy keeps the first picture of each name.
    /// </summary>
    private IEnumerable<Picture> Goods() =>
    [
        .. Rows("weapon").SelectMany(weapon => Things.OfWeapon(weapon, WeaponSketch.Look(weapon, weapons))),
        .. Rows("material_item").SelectMany(item => Things.OfItem($"thumb_item_{item.Text("material_item_id")}",
            $"item_{item.Text("material_item_id")}", Items.Of(item), Palette.PaperShade)),
        .. Things.OfItem("thumb_item_money", "item_money", Items.Money, Palette.Gold),
        .. Things.OfItem("thumb_item_coin", "item_coin", Items.Coin, Palette.Lacquer),
        .. Things.OfItem("thumb_item_soul", "item_soul", Items.Soul, Palette.Violet),
        .. Rows("gacha_ticket").SelectMany(Tickets).DistinctBy(picture => picture.Name),
    ];

    /// <summary>
    /// Part is the bare file name of one piece of the box, such as "chest" or "lid", and both
    /// pieces are loaded with the same style file.
    /// </summary>
    private Picture OfChest(string part) =>
        SvgArt.Load(Path.Combine(content, "packages", "gimmick_box", part + ".svg"), Path.Combine(content, "pictures", "style.svg"));

    /// <summary>Tickets are asked for by their picture's number, and in one place by their own.</summary>
    private static IEnumerable<Picture> Tickets(MasterRow ticket) =>
        new[] { ticket.Text("gacha_ticket_image_id"), ticket.Text("gacha_ticket_id") }.Distinct()
        .SelectMany(id => Things.OfItem("thumb_item_gacha_ticket_" + id, "item_gacha_ticket_" + id, ink =>
            Items.Ticket(ink, ticket.Number("gacha_ticket_image_id")), Palette.PaperShade));

    private IEnumerable<Picture> Raids()
    {
        // Read once and used twice: each area gets its own screens, on a road if the staging has
        // no place for it, and the areas with the same map_id together make one map.
        var areas = Rows("big_battle_area");
        return [.. areas.SelectMany(area =>
            Screens.OfArea(area, staging.Areas.GetValueOrDefault(area.Number("big_battle_area_id"), "road"), Troupe)),
            .. Screens.OfAnyArea(BigBattleMenuConst.RANDOM_MATCH_ID, Troupe),
            .. areas.GroupBy(area => area.Number("map_id")).Select(map => Screens.Map(map.Key, map, staging.Areas))];
    }

    /// <summary>
    /// Names carry their ids in the width that each prefix uses: a home banner 5 becomes
    /// banner_home_000000005, while event 12 gets both 000012 and 00000012. The keys of the coin
    /// shop share the prefix coin_shop_ with the six piles of coins, so they must keep clear of 1
    /// to 6. Tutorial pages look up their set first, because it also gives the picture's height.
    /// </summary>
    private IEnumerable<Picture> Banners() =>
    [
        .. Rows("gacha").Select(gacha => Troupe.Tableau("banner_gacha_" + gacha.Text("gacha_id"), 600, 140,
            Titled(staging.Gacha, gacha.Number("gacha_id"), gacha.Text("name")))),
        Troupe.Tableau("banner_gacha_specialticket", 600, 140, Titled(staging.Gacha, 0, "チケットガチャ")),
        .. Rows("gacha_banner").Select(row => Troupe.Tableau("banner_gacha_" + row.Text("image_id"), 500,
            GachaListItem.HeightOf((AppealBannerSize)row.Number("banner_size_type")), Titled(staging.Gacha, row.Number("image_id"), ""))),
        .. staging.CoinShop.Select(offer => Troupe.Tableau($"coin_shop_{offer.Key}", 512, offer.Value.Height, offer.Value)),
        .. Enumerable.Range(1, 6).Select(size => new Picture($"coin_shop_{size}", 128, 128, ink => Items.Coins(ink, size))),
        .. staging.Home.Select(home => Troupe.Tableau($"banner_home_{home.Key:D9}", 560, 128, home.Value)),
        .. staging.Events.SelectMany(e => new[] { $"banner_event_{e.Key:D6}", $"banner_event_{e.Key:D8}",
            $"banner_common_{e.Key}_s" }.Select(name => Troupe.Tableau(name, 600, 160, e.Value))),
        .. Rows("login_bonus_effect_setting").Select(row => row.Number("header_title_image_id")).Distinct()
            .Select(id => Troupe.Tableau("header_loginbonus_" + id, 600, 160, Titled(staging.LoginBonus, id, "出仕の品"))),
        .. Rows("tutorial_guide").Select(row => row.Number("guide_image_id")).Distinct()
            .Select(id => (Id: id, Set: Titled(staging.Tutorial, id, "")))
            .Select(page => Troupe.Tableau("img_tutorial_" + page.Id, 520, page.Set.Height, page.Set)),
        .. Rows("tips").Where(tip => tip.Number("image_type") == (int)TipsConst.TipsImageType.OTHER)
            .DistinctBy(tip => tip.Number("master_id")).Select(Tip),
        .. staging.Pages.Select(page => Troupe.Tableau("banner_page_" + page.Key, 520, 168, page.Value)),
        .. staging.Tales.Select(page => Troupe.Tableau("img_tale_" + page.Key, 540, 960, page.Value)),
        .. staging.Prologue.Select(page => Troupe.Tableau("img_prologue_" + page.Key, 540, 960, page.Value)),
    ];

    /// <summary>Tips without a card of their own are all picture, words included: a scene, and below it what stands on the paper.</summary>
    private Picture Tip(MasterRow tip)
    {
        // The scene fills the upper 590 units of a picture 710 high, and the remaining 120 are for
        // the words.
        var scene = Troupe.Tableau($"img_loading_{tip.Number("master_id"):D7}", 540, 590,
            Titled(staging.Tips, tip.Number("master_id"), ""));
        // The copy gets a new height and a new Draw, while the scene variable still holds the
        // first version. The new Draw can therefore call the old one without calling itself.
        return scene with
        {
            Height = 710,
            Draw = ink =>
            {
                // The clip keeps the scene from spilling into the space for the words. It has to
                // be lifted before they are written, since they lie wholly outside it.
                ink.Canvas.Save();
                ink.Canvas.ClipRect(new(0, 0, scene.Width, scene.Height));
                scene.Draw(ink);
                ink.Canvas.Restore();
                ink.WriteLines(tip.Text("text"), new(16, scene.Height, 524, 710), 22, new(Palette.Ink, Palette.Ink));
            },
        };
    }

    /// <summary>
    /// A stamp without a set of its own shows a unit chosen by the remainder of its id: with 40
    /// units, stamp 83 takes the one at position 3. This gives the same unit each time as long as
    /// the table keeps its order and length, and it needs at least one unit.
    /// </summary>
    private IEnumerable<Picture> Signs() =>
    [
        .. Rows("stamp").Select(stamp => Vignettes.Stamp(stamp, staging.Stamps.GetValueOrDefault(stamp.Number("stamp_id"))
            ?? new StampSet { Who = units[stamp.Number("stamp_id") % units.Count].Number("unit_id") }, Troupe)),
        .. Vignettes.SkillIcons(Rows("skill").Select(skill => skill.Number("skill_icon_id"))),
        .. Vignettes.Ranges(), .. Vignettes.Crests(12), .. Rows("chat_icon").Select(icon => Vignettes.Group(icon.Number("chat_icon_id"))),
        Vignettes.TargetRing(),
        Vignettes.Balloon("common_navi", "フレンドが増えると楽しいぞい！"), Vignettes.Balloon("common_navi2", "グループで話すと楽しいぞい！"),
    ];

    /// <summary>Nobody may draw for somebody whom the gacha doesn't feature.</summary>
    private void CastAdvertisements()
    {
        // Rows without a unit are left out. A lookup gives an empty sequence for an unknown gacha,
        // so a set that draws for one simply gets nobody added.
        var featured = Rows("gacha_push").Where(row => row.Number("unit_id") > 0)
            .ToLookup(row => row.Number("gacha_id"), row => row.Number("unit_id"));
        // Featured units go before the authored cast: units 5 and 6 before a cast of 9 give 5, 6,
        // 9. The lists are changed in place, so a second run would add the same units again.
        foreach (var set in ((Dictionary<int, StageSet>[])[staging.Gacha, staging.Home, staging.Tutorial, staging.Pages])
            .SelectMany(sets => sets.Values).Where(set => set.Draw > 0))
            set.Cast.InsertRange(0, featured[set.Draw]);

        // A gacha's own banner is filed under the gacha's id, so picture and gacha are the same
        // number here.
        foreach (var gacha in featured) Check("gacha", staging.Gacha, gacha.Key, gacha.Key);
        // Banner tables also hold rows that lead elsewhere; only those with a transition to a
        // gacha must name it in their set.
        foreach (var (table, sets) in new[] { ("gacha_banner", staging.Gacha), ("home_banner", staging.Home) })
            foreach (var banner in Rows(table).Where(row => row.Number("transition_app") == (int)GachaAppealBannerType.GACHA))
                Check(table, sets, banner.Number("image_id"), banner.Number("transition_id"));

        void Check(string table, Dictionary<int, StageSet> sets, int picture, int gacha)
        {
            // A missing set gives null, which differs from any number, so it fails just like a
            // wrong one. For a picture that leads to gacha 7 only "draw: 7" passes. The exception
            // leaves the constructor, so no catalogue comes into being with such a mismatch.
            if (sets.GetValueOrDefault(picture)?.Draw != gacha)
                throw new SourceException(Path.Combine(content, "pictures", "scenes.yaml"), 1,
                    $"Picture {picture} leads to gacha {gacha} in the table {table}, but isn't there with \"draw: {gacha}\"");
        }
    }

    /// <summary>
    /// An id without a set gets a fair with unit 1001001. The given title fills in only where the
    /// set has none, and goes into a copy, so the authored set keeps its empty title for other
    /// callers.
    /// </summary>
    private static StageSet Titled(Dictionary<int, StageSet> sets, int id, string title)
    {
        var set = sets.GetValueOrDefault(id) ?? new StageSet { Place = "fair", Cast = [1001001] };
        return set.Title.Length > 0 ? set : set with { Title = title };
    }

    /// <summary>
    /// Callers name a table without its folder, which is the master folder under the content.
    /// </summary>
    private IReadOnlyList<MasterRow> Rows(string table) => MasterRow.Table(master, table);
}
