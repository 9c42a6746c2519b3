using System.Collections.Generic;
using System.Linq;
using ONYR.Content.Art;
using ONYR.Content.Art.Atlas;
using ONYR.Content.Art.Textures;
using ONYR.Content.Build;
using ONYR.Testing;
using Xunit;

namespace ONYR.Tests;

public sealed class PictureTests
{
    /// <summary>Each row of a table asks for these pictures; {0} is the column's value.</summary>
    private static readonly (string Table, string Column, string[] Names)[] Asked =
    [
        ("unit", "unit_id", ["a{0:D8}_1", "a{0:D8}_4", "b{0:D8}", "c{0}", "thumb_chara_{0}", "thumb_chara_battle_{0}_1", "thumb_chara_battle_{0:D8}_3", "download_chr_{0}", "name_{0}"]),
        ("enemy", "enemy_id", ["a{0:D8}_1", "a{0}", "b{0:D8}", "c{0}", "d{0:D8}", "f{0}_1", "txt_boss_battle_{0:D8}", "thumb_chara_{0}", "thumb_chara_battle_{0:D8}_1"]),
        ("weapon", "weapon_id", ["thumb_arms_{0}", "a{0}", "b{0}"]),
        ("material_item", "material_item_id", ["thumb_item_{0}", "item_{0}"]),
        ("gacha_ticket", "gacha_ticket_image_id", ["thumb_item_gacha_ticket_{0}", "item_gacha_ticket_{0}"]),
        ("gacha_ticket", "gacha_ticket_id", ["thumb_item_gacha_ticket_{0}"]),
        ("big_battle_area", "big_battle_area_id", ["banner_battle_{0:D6}", "stage_bigbattle_{0:D6}", "stage_bigbattle_l_{0:D6}", "txt_battle_{0:D6}", "bg_detailmap_{0}"]),
        ("big_battle_area", "map_id", ["bg_bigbattle{0:D2}"]),
        ("gacha", "gacha_id", ["banner_gacha_{0}"]),
        ("home_banner", "image_id", ["banner_home_{0:D9}"]),
        ("login_bonus_effect_setting", "header_title_image_id", ["header_loginbonus_{0}"]),
        ("tutorial_guide", "guide_image_id", ["img_tutorial_{0}"]),
        ("tutorial_guide", "facial_id", ["a809999011_{0}"]),
        ("stamp", "stamp_id", ["stamp_1{0:D4}"]),
        ("skill", "skill_icon_id", ["thumb_skill_{0:D9}"]),
        ("mysteries", "effect_type", ["mysteries_effect_type_graph_{0}"]),
        ("drenn_type", "drenn_type_id", ["e{0:D4}"]),
        ("chat_icon", "chat_icon_id", ["icon_group_{0}"]),
    ];

    private static readonly string Content = Repository.Path("content");

    [Fact]
    public void EveryRowFindsItsPictures()
    {
        var names = new Catalogue(Content).All().Select(picture => picture.Name).ToList();
        Assert.Equal(names.Count, names.Distinct().Count());
        var known = names.ToHashSet();
        Assert.Empty(from asked in Asked
                     from row in MasterRow.Table(Repository.Path("content/master"), asked.Table)
                     from name in asked.Names
                     let picture = string.Format(name, row.Number(asked.Column))
                     where !known.Contains(picture)
                     select picture);
    }

    [Fact]
    public void NoTwoUnitsLookAlike()
    {
        var portraits = new Catalogue(Content).All().Where(picture => picture.Name.StartsWith("thumb_chara_") && !picture.Name.Contains("battle"));
        var alike = portraits.GroupBy(picture => new Fingerprint().Add(picture).ToString()).Where(same => same.Count() > 1);
        Assert.Empty(alike.Select(same => string.Join(" = ", same.Select(picture => picture.Name))));
    }

    [Fact]
    public void SpriteNamesAreUniqueInTheirAtlas()
    {
        foreach (var atlas in Atlases.Names)
            Assert.Empty(Atlases.Sprites(atlas, Repository.Path("content/pictures")).GroupBy(sprite => sprite.Name).Where(same => same.Count() > 1).Select(same => same.Key));
    }
}
