/*
 * Calls, by reflection, the public static functions below ImageResourceSetting that return a
 * string, with combinations of arguments drawn mostly from the master data, and looks up each name
 * they give among the known pictures. Those come from the served download list, three built-in
 * atlases and the WebView folder; the images in the server's pages are looked up there too. The
 * constructor has to load the database first, because the tables of arguments are read from
 * MasterData. A smaller test checks how goods are worded with their amount.
 */
using System;
using System.Collections;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Reflection;
using System.Text.RegularExpressions;
using ONYR.Config;
using ONYR.Data.Code;
using ONYR.Data.Const;
using ONYR.Data.Master.Base;
using ONYR.Engine;
using ONYR.Testing;
using Xunit;

namespace ONYR.Tests;

/// <summary>The game makes the names of its pictures of ids and codes. For all that rows and codes can give, there is a picture.</summary>
public sealed class PictureNameTests : IDisposable
{
    /// <summary>
    /// Names that nothing asks for, names of atlases and stories, and one that is made for a character, whose pictures others name too.
    /// </summary>
    private static readonly HashSet<string> others =
    [
        "Home.BannerTextureABName", "Home.LoginBonusItemTextureABName", "Tips.GetTipsLargeTextureName", "Tips.GetTipsSmallTextureName",
        "Other.GetRarityIconName",
        "Other.Campaign.GetBannerTextureName", "Atlas.GetBigBattleAtlasName", "Atlas.GetRankPlateAtlasName",
        "Goods.MaterialItem.GetMaterialItemDropDrennIconName", "BigBattle.BigBattleStageInfo.EnemyTextureName",
        "Battle.FacialExpressionChange.GetUnitIconTextureName", "Tutorial.GetTutorialStoryName",
        "Other.Story.GetBigBattleStoryName", "Other.Story.GetUnitStoryName",
    ];

    private readonly HeadlessWorld world = new();
    /// <summary>
    /// Resolved beside the shipped folder: one step up, then down into served. The database and the
    /// download list are both read from here.
    /// </summary>
    private readonly string served = Path.Combine(Folders.Current.Shipped, "..", "served", "AssetBundle", "StandAlone");

    public PictureNameTests()
    {
        // The source has to be in place before SetupDatabase runs, as that is what asks for it.
        // xUnit makes a new instance for each test, so the database is set up anew each time.
        ServerContext.FetchDatabase = Fetch;
        world.Run(world.Make<ServerContext>().SetupDatabase());
    }

    public void Dispose() => world.Dispose();

    /// <summary>
    /// Hands the data over in one go. The yield break is there only to make the method an iterator
    /// that ends without waiting.
    /// </summary>
    private IEnumerator Fetch(Action<TextAsset?> received)
    {
        // Single throws unless exactly one master package lies in the folder, so a stale second
        // one fails the test instead of being picked by chance.
        received(Package.Open(Directory.GetFiles(Path.Combine(served, "default"), "master_*").Single())!.Load<TextAsset>("master_data"));
        yield break;
    }

    /// <summary>What an argument can be, by its name.</summary>
    private static Dictionary<string, IEnumerable> Arguments() => new()
    {
        ["unitId"] = MasterData.Unit.Keys,
        ["enemyId"] = MasterData.Enemy.Keys,
        ["facialExpressionType"] = Codes(4),
        ["facialType"] = Codes(4),
        ["drennTypeId"] = MasterData.DrennType.Keys,
        ["attribute"] = Codes(6),
        ["attributeId"] = Codes(6),
        ["attributeNo"] = Codes(6),
        ["unitAttribute"] = Codes(6),
        ["weaponType"] = MasterData.WeaponType.Keys,
        ["weaponTypeId"] = MasterData.WeaponType.Keys,
        ["armsActionType"] = MasterData.WeaponType.Keys,
        ["hitTextWeaponType"] = MasterData.WeaponType.Keys,
        ["battleTypeId"] = MasterData.BattleType.Keys,
        ["weaponId"] = MasterData.Weapon.Keys,
        ["skillId"] = MasterData.Skill.Values.Select(row => row.skill_icon_id),
        ["grade"] = Codes(5),
        ["maxGrade"] = Codes(5),
        ["effectType"] = MasterData.Mysteries.Values.Select(row => row.effect_type),
        ["itemId"] = MasterData.MaterialItem.Keys,
        ["materialItemId"] = MasterData.MaterialItem.Keys,
        ["ticketId"] = MasterData.GachaTicket.Keys,
        ["titleBannerId"] = MasterData.Gacha.Values.Select(row => row.gacha_id),
        ["bannerId"] = Codes(3),
        ["headerTitleImageId"] = MasterData.LoginBonusEffectSetting.Values.Select(row => row.header_title_image_id),
        ["exchangeData"] = MasterData.Exchange.Values,
        ["eventId"] = Codes(1),
        ["imageId"] = MasterData.Tips.Values.Where(row => row.image_type == (int)TipsConst.TipsImageType.OTHER)
            .Select(row => row.master_id),
        ["areaId"] = MasterData.BigBattleArea.Keys,
        ["mapId"] = MasterData.BigBattleArea.Values.Select(row => row.map_id),
        ["stageId"] = MasterData.BigBattleStage.Keys,
        ["guideImageId"] = MasterData.TutorialGuide.Values.Select(row => row.guide_image_id),
        ["facialId"] = MasterData.TutorialGuide.Values.Select(row => row.facial_id),
        ["deckNumber"] = Codes(5),
        ["groupIconId"] = MasterData.ChatIcon.Keys,
        ["pageNum"] = Codes(4),
        ["name"] = new[] { "buildup" },
        ["stampId"] = MasterData.Stamp.Keys,
        ["who"] = Codes(1),
        ["rankId"] = new[] { 10001 },
        ["rarityId"] = MasterData.Rarity.Keys,
        ["fieldId"] = Codes(3),
        ["targetType"] = MasterData.GoodsType.Keys,
    };

    /// <summary>
    /// Counts from 1, so Codes(4) gives 1, 2, 3 and 4, and 0 is not tried.
    /// </summary>
    private static IEnumerable<int> Codes(int last) => Enumerable.Range(1, last);

    [Fact]
    public void EveryNameHasAPicture()
    {
        // The name is the first column of each line. The set ignores case, which also holds for
        // all names added to it later.
        var known = File.ReadAllLines(Directory.GetFiles(served, "downloadlist_*").Single()).Select(line => line.Split(',')[0])
            .ToHashSet(StringComparer.OrdinalIgnoreCase);
        foreach (var atlas in new[] { "common_ui", "battle_ui", "RankPlate_Atlas" })
            known.UnionWith(BuiltIn.Load<Atlas>(atlas)!.Sprites.Select(sprite => sprite.Name));
        var arguments = Arguments();
        // The path is the type's full name without the outer class, with dots for the plus signs
        // of nesting, such as Goods.MaterialItem plus the function's name; this is the form used
        // in others. Functions of Goods itself with two parameters get matching pairs of type and
        // id, since an id means something only within its type. An empty name counts as no picture
        // wanted. The query is lazy and runs only when lost is built.
        var asked = from type in Below(typeof(ImageResourceSetting))
                    from function in type.GetMethods(BindingFlags.Public | BindingFlags.Static | BindingFlags.DeclaredOnly)
                    let path = $"{type.FullName![(typeof(ImageResourceSetting).FullName!.Length + 1)..].Replace('+', '.')}.{function.Name}"
                    where function.ReturnType == typeof(string) && !others.Contains(path)
                    from given in type == typeof(ImageResourceSetting.Goods) && function.GetParameters().Length == 2
                        ? Goods() : Choices(function.GetParameters(), arguments)
                    let name = (string)function.Invoke(null, given)!
                    where name.Length > 0 && !known.Contains(name)
                    select $"{path}: {name}";
        known.UnionWith(Directory.GetFiles(Repository.Path("content/builtin/WebView")).Select(Path.GetFileNameWithoutExtension)!);
        // Takes the shortest text between the opening of the src and .png, so src="a.png" gives a.
        // Index counts from 0, hence the 1 added for the line shown.
        var shown = from page in Directory.GetFiles(Repository.Path("src/server/pages"), "*.html", SearchOption.AllDirectories)
                    from line in File.ReadLines(page).Index()
                    from picture in Regex.Matches(line.Item, "<img src=\"(.+?)\\.png")
                    where !known.Contains(picture.Groups[1].Value)
                    select $"{Path.GetFileName(page)}({line.Index + 1}): {picture.Groups[1].Value}";
        // Many arguments can lead to the same name, so repeats are dropped. The joined list is
        // both the condition and the message of the assertion.
        var lost = string.Join('\n', asked.Distinct().Concat(shown));
        Assert.True(lost.Length == 0, lost);
    }

    [Fact]
    public void GoodsAreCounted()
    {
        var (unit, money) = (MasterData.GetMasterGoodsTypeId(MasterCode.UNIT), MasterData.GetMasterGoodsTypeId(MasterCode.MONEY));
        // A single unit is named without a count, three get " ×3" after the name. Money is the
        // other way round: its amount stands before the name, even when it is 1.
        Assert.Equal(["ほむら", "ほむら ×3"], new[] { 1, 3 }.Select(amount => ResourceSetting.Text.GetGoodsNameAndAmount(unit, 1001001, amount)));
        Assert.Equal("1" + ResourceSetting.Text.GetGoodsName(money, 0), ResourceSetting.Text.GetGoodsNameAndAmount(money, 0, 1));
    }

    /// <summary>
    /// Goes down through the public nested types, each before its own children. The type passed in
    /// is not returned itself, and enums are left out.
    /// </summary>
    private static IEnumerable<Type> Below(Type type) =>
        type.GetNestedTypes().Where(below => !below.IsEnum).SelectMany(below => Below(below).Prepend(below));

    /// <summary>Everything that a reward or a price can be.</summary>
    private static IEnumerable<object[]> Goods() => from type in MasterData.GoodsType.Keys
                                                    from id in MasterData.GetGoodsTypeDefine(type)!.Kind switch
                                                    {
                                                        GoodsTypeKind.UNIT => MasterData.Unit.Keys,
                                                        GoodsTypeKind.WEAPON => MasterData.Weapon.Keys,
                                                        GoodsTypeKind.MATERIAL_ITEM => MasterData.MaterialItem.Keys,
                                                        GoodsTypeKind.GACHA_TICKET => MasterData.GachaTicket.Keys,
                                                        _ => (IEnumerable<int>)[0],
                                                    }
                                                    select new object[] { type, id };

    /// <summary>Each argument with each of the others.</summary>
    private static IEnumerable<object[]> Choices(ParameterInfo[] parameters, Dictionary<string, IEnumerable> arguments)
    {
        // Starts with one empty row, not with none, so that a function without parameters is still
        // called once. A bool followed by a grade of 1 to 5 grows this to 2 and then to 10 rows.
        IEnumerable<object[]> all = [[]];
        foreach (var parameter in parameters)
        {
            var type = parameter.ParameterType;
            // A bool takes both values. Any other type that is no enum needs an entry under the
            // parameter's name, and a missing one throws, so a new parameter name must be added to
            // Arguments. An enum uses its entry if there is one, converted from numbers, or else
            // all its values.
            var values = type == typeof(bool) ? [false, true]
                : !type.IsEnum ? arguments[parameter.Name!].Cast<object>().ToArray()
                : arguments.TryGetValue(parameter.Name!, out var some)
                ? some.Cast<object>().Select(value => Enum.ToObject(type, value)).ToArray()
                : Enum.GetValues(type).Cast<object>().ToArray();
            all = all.SelectMany(_ => values, (before, value) => (object[])[.. before, value]);
        }
        return all;
    }
}
