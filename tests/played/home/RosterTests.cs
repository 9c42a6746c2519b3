/*
 * Makes icons, lists, panels and windows through the factory or from built-in resources, and
 * checks them at a home that is really running. The constructor waits for the home to be still and
 * then hangs a place above it, which most tests use as the parent of what they make. Callbacks
 * write into one list in the order they come, so a test can tell what was reported and what was
 * not. Several tests change the cached player data directly, which is possible because each test
 * has a game of its own.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Engine.Extensions;
using ONYR.Assets;
using ONYR.Data.DataCache;
using ONYR.Data.Master;
using ONYR.Data.Master.Base;
using ONYR.Engine;
using ONYR.UI.Common;
using ONYR.UI.Common.Depth;
using ONYR.UI.Scenes.Myroom;
using ONYR.UI.Scenes.Myroom.Home;
using ONYR.UI.Scenes.Myroom.Menu.Logic.Dictionay;
using ONYR.UI.Scenes.Myroom.Unit;
using Xunit;

namespace ONYR.Tests.Home;

/// <summary>Icons, rows of other players and what else the factory makes, at home with the real pictures and the real friends.</summary>
public sealed class RosterTests : IDisposable
{
    /// <summary>Of the table goods_type.</summary>
    private const int Unit = 1, Item = 5;

    private readonly HomeGame game = new();
    /// <summary>
    /// What the callbacks reported, in order. An entry that is missing says as much as one that is
    /// there.
    /// </summary>
    private readonly List<string> told = [];
    private readonly SceneObject place;

    public RosterTests()
    {
        game.ComeHome();
        game.Do("until text ガチャ");
        game.World.Until(() => !NavigationHelper.IsTransition(), "the home to come to rest");
        game.Do("wait 1");
        // Hung below the home's screen, with a panel of its own whose depth puts what is made here
        // in front of it.
        place = new SceneObject("Place", game.World.World.Scenes.Find<HomeTopScreen>().Single().SceneObject);
        place.AddComponent<Panel>().Depth = 60;
    }

    public void Dispose() => game.Dispose();

    private GoodsIcon Show(int type, int id, float y, string name)
    {
        var icon = ObjectFactory.Icon.Create<GoodsIcon>(place)!;
        icon.Transform.LocalPosition = new(0, y, 0);
        // The callback reports a picture that had to be waited for. One that is at hand right away
        // leaves no entry.
        icon.Setup(type, id, 128, 1, OnyrPanelDepth.OverlayWindow, isEnableInteract: true, () => told.Add(name));
        return icon;
    }

    private static bool HasPicture(GoodsIcon icon) => icon.GetComponentInChildren<TextureLoader>()!.IsUsed;

    [Fact]
    public void EveryCreatorOfTheFactoryMakesItsObject()
    {
        var parent = new SceneObject("Made");
        // Kept inactive, so that what is made under it does not start to work in the scene.
        parent.SetActive(false);
        // Invoke cannot call an open generic method, so those are left out. Each of the others
        // must be static and take just the parent, or the call throws.
        var creators = typeof(ObjectFactory).GetNestedTypes().SelectMany(group => group.GetMethods())
            .Where(method => method.Name.StartsWith("Create") && !method.IsGenericMethod);
        // Collects the names of the creators that returned null, so that a failure tells which
        // ones they were.
        Assert.Empty(creators.Where(create => create.Invoke(null, [parent]) is null).Select(create => create.Name));
    }

    [Fact]
    public void GoodsShareTheirPictures_AndTellWhatTheyAre()
    {
        // By now all common sprites come from the content server.
        Assert.Equal("common_ui_atlas", game.World.World.Scenes.Find<CommonAtlasReplacer>().Single().CommonAtlasRefs.Replacement!.Name);
        var item = MasterData.MaterialItem.Values.First();
        var first = Show(Item, item.material_item_id, 200, "first");
        // Nothing is loaded in the same step as Setup, which shows that the picture was not there
        // beforehand and makes the second icon below a real test of sharing.
        Assert.False(HasPicture(first));
        game.World.Until(() => HasPicture(first), "the picture");
        // The second one need not wait, nor does it say so.
        Assert.True(HasPicture(Show(Item, item.material_item_id, 0, "second")));
        // No goods have the type 99. The icon must stay without a picture and must not report one.
        Assert.False(HasPicture(Show(99, 1, 0, "nothing")));
        Assert.Equal(["first"], told);
        first.Release();
        Assert.False(HasPicture(first));
        // A released icon can be set up again, and the callback may be null.
        first.Setup(Item, item.material_item_id, 128, 1, OnyrPanelDepth.OverlayWindow, isEnableInteract: true, null);
        game.World.Until(() => HasPicture(first), "the picture again");

        // Holding and pressing follow each other directly, yet one tap on the closing button must
        // be enough to clear the screen.
        first.OnHoldPressIcon();
        first.OnPressIcon();
        // Takes the first eight characters of the text, so the first item needs an explanation of
        // at least that length.
        game.Do("until text " + item.explanation[..8]);
        game.Do("tap text 閉じる");
        game.Do("until no text 閉じる");
        game.Do("wait 0.5");

        var unit = MasterData.Unit.Values.First();
        // The other icons have a frame of the same name. The new name makes sure that the tap
        // meets this one.
        Show(Unit, unit.unit_id, -200, "unit").SceneObject.Find("Frame")!.Name = "First unit";
        game.Do("tap object First unit");
        game.Do("until text " + unit.eponym);
        game.Do("wait 0.5");
        game.Do("key escape");
        game.Do("until no text " + unit.eponym);
    }

    [Fact]
    public void APictureThatOneIconLetsGo_IsStillThereForTheNext()
    {
        var (first, second) = (MasterData.Unit.Values.First(), MasterData.Unit.Values.Last());
        var icons = new[] { Show(first), Show(second) };
        game.World.Until(() => icons.All(icon => icon.IconTexture.Exists()), "the pictures");
        icons[0].Release();
        // Asked without waiting: the picture must still be loaded after its only icon let it go,
        // or the new icon would be empty for a while.
        Assert.True(Show(first).IconTexture.Exists());

        UnitIcon Show(MasterUnitData unit)
        {
            var icon = ObjectFactory.Icon.Create<UnitIcon>(place)!;
            icon.Setup(unit, 128, 1);
            return icon;
        }
    }

    [Fact]
    public void OtherPlayersFillPages()
    {
        // Emptied so that the list has to fetch the friends itself. They must be there by the time
        // it reports that it is ready.
        UserData.Player.FriendList = null;
        var list = ObjectFactory.Myroom.Create<UserListPageView>(place)!;
        list.Transform.LocalPosition = new(0, 200, 0);
        (list.PageItemNum, list.ButtonType) = (3, UserDataDisplayButtonType.FRIEND_REQUEST_GROUP);
        list.OnClickButton = (type, row) => told.Add($"{type} {row.UserId}");
        // Seven players at three a page make pages of 3, 3 and 1. The comments are 17 to 23
        // characters long: the first just fits, and the second, with 18, is cut after 17 and gets
        // an ellipsis.
        list.Setup([.. Enumerable.Range(1, 7).Select(i => new UserLiteData
        {
            user_id = i,
            name = $"旅人{i}",
            comment = new string('あ', 16 + i),
            unit_id = MasterData.Unit.Keys.First(),
        })], () => told.Add("ready"));
        game.World.Until(() => told.Count > 0, "the list");
        // Renamed to give the tap a target that nothing else on the home shares.
        list.SceneObject.Find("Arrows/Right")!.Name = "Next players";
        Assert.NotNull(UserData.Player.FriendList);
        Assert.Equal(["旅人1", "旅人2", "旅人3"], Names());
        var comments = game.Do("show");
        Assert.Contains(new string('あ', 17) + " ", comments);
        Assert.Contains(new string('あ', 17) + "…", comments);

        game.Do("tap object Next players");
        // The second page shows players 4 to 6, and the tap meets the first row, hence the "REJECT
        // 4" below.
        game.Do("tap text 断る");
        game.Do("tap object Next players");
        Assert.Equal(["旅人7"], Names());
        Assert.Equal(["ready", "REJECT 4"], told);

        var rows = list.GetComponentsInChildren<UserDataDisplayItem>();
        rows[0].EnableButton(false);
        Assert.All(rows[0].GetComponentsInChildren<Button>(), button => Assert.False(button.Enabled));
        list.Release();
        Assert.Empty(Names());

        string[] Names() => [.. list.GetComponentsInChildren<UserDataDisplayItem>().Select(row => row.OwnerUserLiteData!.name)];
    }

    /// <summary>Which forms the dictionary knows, and which are seen in turn from the one that is owned.</summary>
    [Theory, InlineData(2, "2121"), InlineData(3, "3123")]
    public void AllKnownFormsOfAUnitCanBeSeen(int known, string seen)
    {
        game.World.Run(DictionaryLists.FetchUnits());
        var line = UserData.DictionaryUnitList!.Find(line => line.base_unit_id == 1001001)!.unit_list!;
        // The ids of the forms follow each other from 1001001. With 2 known, the forms ending in 1
        // and 2 are marked as seen and the third is not.
        foreach (var form in line) form.display_flag = form.unit_id <= 1001000 + known;
        UserData.isUpdateUserUnit = false;
        var unit = UserData.Player.UnitDataList![0];
        // The owned unit takes the highest known form, in the cache alone. The window starts from
        // it: with 3 known it shows 3, then 1, 2 and 3 again.
        unit.unit_id = 1001000 + known;
        NavigationHelper.GoToWindow<UnitDetailWindow>(new UnitDetailWindowParameter
        {
            userUnit = unit,
            ownerPlayer = UserData.Player,
            option = UnitDetailWindowOption.CreatePlayerUnitPreset(null, null),
        });
        game.Do("reach object Buildup");
        var window = game.World.World.Scenes.Find<UnitDetailWindowController>().Single();
        var page = window.SceneObject.Find("Paper/View/Row/Data")!;
        var names = new List<string>();
        // The click stands in the loop's last part, so the first name is read before any change of
        // form.
        for (; names.Count < seen.Length; window.OnClickArousalButtonOnUnitDataPage())
        {
            names.Add(page.Find("Name")!.GetComponent<Label>()!.Text);
            Assert.True(page.Find("Arousal")!.GetComponent<Button>()!.IsActiveAndEnabled);
        }
        // Turns each name back into the last digit of its form's id. Single fails if a name fits
        // no form or more than one.
        Assert.Equal(seen, string.Concat(names.Select(name =>
            line.Single(form => name.Contains(MasterData.Unit[form.unit_id].eponym)).unit_id % 10)));
    }

    [Fact]
    public void AWeaponShowsTheSlotsThatItHas()
    {
        var panel = BuiltIn.Load<SceneObject>("Home/roster/WeaponStrength")!.Instantiate(place).GetComponent<WeaponStatusDisplay>()!;
        // A starter's, a good one's, a better one's, one of the best; and one that is made to be sold.
        Assert.Equal([0, 0, 1, 2, 0], ((int[])[210106, 110102, 110103, 140105, 140192]).Select(weapon =>
        {
            // The same panel is set up for all five weapons, so slots of the one before must
            // vanish: the last weapon has to go from 2 back to 0.
            panel.Setup(UserWeaponData.CreateTemporaryWithAbility(weapon, 1, 0, 1), UserData.Player);
            return panel.GetComponentsInChildren<Label>().Count(label => label.Text == "継承できる空き枠");
        }));
    }

    [Theory, InlineData(0, ""), InlineData(3, "鍛錬 3 +8 +8 +3 +3")]
    public void AForgedWeaponShowsItsLevelAndWhatThatAdds(int level, string shown)
    {
        var panel = BuiltIn.Load<SceneObject>("Home/roster/WeaponStrength")!.Instantiate(place).GetComponent<WeaponStatusDisplay>()!;
        var weapon = UserWeaponData.CreateTemporaryWithAbility(140105, 20, 0, 1);
        // Set before Setup, which builds the display from the weapon it is given.
        weapon.forging_level = level;
        panel.Setup(weapon, UserData.Player);
        // Joins the labels in the order they are found, so the level and the four additions must
        // appear in that order. An unforged weapon leaves no label at all.
        Assert.Equal(shown, string.Join(' ', panel.SceneObject.Find("Forged")!.GetComponentsInChildren<Label>()
            .Select(label => label.Text)));
    }

    [Fact]
    public void TheBackgroundBlursSoftly_AndTheCamerasInFrontKeepIt()
    {
        var camera = game.World.World.Scenes.Find<BackgroundCamera>().Single();
        var effect = camera.GetComponent<ScreenEffect>()!;
        game.World.Run(camera.StartBlurEffect(0.1f, isForward: true));
        // While blurred, the camera in front clears only depth, since clearing colour would wipe
        // out the background drawn before it.
        Assert.Equal((true, 6, CameraClear.Depth), (effect.Enabled, effect.Size, MyroomUI.MyroomCamera.Clear));
        game.World.Run(camera.StartBlurEffect(0, isForward: false));
        Assert.Equal((false, 0, CameraClear.Nothing), (effect.Enabled, effect.Size, MyroomUI.MyroomCamera.Clear));
    }
}
