/*
 * Takes packages out of the download list of a running game and checks that stories and icons get
 * by without them. The list has to be loaded by then, which creating the HomeGame sees to, and the
 * removal comes before the story that needs the packages.
 */
using System.Collections.Generic;
using ONYR.Assets;
using ONYR.Data.Const;
using ONYR.Data.Master;
using ONYR.Data.Master.Base;
using ONYR.Engine;
using ONYR.Tests.Home;
using Plovak.Brova.Client.AssetBundle;
using Xunit;

namespace ONYR.Tests.Failures;

/// <summary>A content server may lack something that the game names. That is left out, and nothing stops for it.</summary>
public sealed class MissingContentTests : System.IDisposable
{
    private readonly HomeGame game = new();

    public void Dispose() => game.Dispose();

    private static void Lose(params string[] packages)
    {
        var list = (IDictionary<string, AssetBundleDownloadFileInfo>)AssetBundleDownloader.DownloadListDictionary!;
        // Remove gives false for a name that is not in the list, so a package that was renamed
        // fails the test here instead of making it pass with nothing lost.
        foreach (var package in packages) Assert.True(list.Remove(package), package);
    }

    [Fact]
    public void AStoryIsReadWithoutSomeOfItsPictures()
    {
        Lose("novel_suzuri", "fade_bg", "fade_material", "monotone");
        game.ComeHome(TutorialConst.TutorialProgress.END_BATTLE_SCENARIO);
        foreach (var command in (string[])["until text 気がつくと", "tap text スキップ", "tap object Centre", "until text 名前を入力"]) game.Do(command);
    }

    [Fact]
    public void AStoryWithoutItsBookIsOver()
    {
        Lose("onyr_scenario_tutorial_story_2_book");
        game.ComeHome(TutorialConst.TutorialProgress.END_BATTLE_SCENARIO);
        game.Do("until text 名前を入力");
    }

    [Fact]
    public void AnIconWithoutItsPictureIsReadyToo()
    {
        game.ComeHome();
        // Counts completed loads. The caller waits for this callback, so it has to come for a
        // missing picture as well.
        var (icon, ready) = (ObjectFactory.Icon.CreateUnitIcon(game.World.Make<Panel>().SceneObject)!, 0);
        icon.OnLoadComplete = _ => ready++;
        icon.Setup(MasterData.Unit[1001001], 128, 1);
        game.World.Until(() => ready == 1, "the picture");
        // The same icon is reused for a unit without a picture, so the check below also proves
        // that the first unit's picture is no longer shown.
        icon.Setup(new MasterUnitData { unit_id = 9999999 }, 128, 1);
        game.World.Until(() => ready == 2, "no picture");
        var place = icon.GetComponentInChildren<TextureLoader>()!;
        Assert.False(place.Texture.Exists() && place.Texture.Texture.Exists());
    }
}
