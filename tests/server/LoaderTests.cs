/*
 * Runs the client's package and picture loading against packages that each test publishes itself,
 * then checks what arrived, what the player was asked and what state is left behind. A test first
 * adds packages to the publisher and then calls Start, which publishes them, sets up the shared
 * AssetBundleManager and reads the download list. Loads come after that, through Read, AssetLoader
 * or texture loaders, and the game world drives their coroutines. Trouble is made on the wire or
 * by deleting files, and AskPlayer notes the questions that reach the player.
 */
using System;
using System.Collections;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using Engine.Extensions;
using ONYR.Assets;
using ONYR.Common.Utility;
using ONYR.Engine;
using ONYR.Libraries.AssetBundles;
using Plovak.Brova.Client.AssetBundle;
using Xunit;

namespace ONYR.Tests;

public sealed class LoaderTests : IDisposable
{
    private readonly ClientAndServer game = new();
    private readonly Publisher published;
    /// <summary>
    /// Each entry is the error code, a space and the message, so a test sees both what was asked
    /// and how often. An empty list means that a failure was dealt with without the player.
    /// </summary>
    private readonly List<string> asked = [];

    /// <summary>How often the player still wants another try.</summary>
    private int patience;

    /// <summary>
    /// Owns coroutines and nothing else: deactivating its scene object stops them, which is how a
    /// test breaks off a load halfway.
    /// </summary>
    private sealed class Host : Component;

    public LoaderTests()
    {
        game.SignIn();
        published = new(game);
    }

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Call it after the packages are added, since the manager knows just what the list held when
    /// it was read. A second call after changes to the publisher plays the arrival of an update.
    /// </summary>
    private void Start()
    {
        published.Publish();
        AssetBundleManager.Instance.Setup(published.Url, published.Url, AskPlayer, retry => retry(), usesManifest: true);
        var isHere = false;
        game.World.Run(AssetBundleManager.Instance.RequestDownloadList(() => isHere = true));
        Assert.True(isHere);
    }

    /// <summary>
    /// Returning null gives up, returning the retry's coroutine tries again. Patience is compared
    /// before it is lowered: at 1 the first question gets a retry and the second gets null, at 0
    /// the first one already gets null.
    /// </summary>
    private IEnumerator? AskPlayer(AssetBundleErrorCode code, string message, Func<IEnumerator> retry)
    {
        asked.Add($"{code} {message}");
        return patience-- > 0 ? retry() : null;
    }

    /// <summary>
    /// Null stands for a load that failed as well as for an asset that isn't a text, so tests that
    /// expect null also look at the questions asked.
    /// </summary>
    private string? Read(string package)
    {
        string? text = null;
        game.World.Run(AssetLoader.Instance.LoadAsync<TextAsset>(package, "Words", asset =>
            text = asset is TextAsset read ? read.Text : null));
        return text;
    }

    [Fact]
    public void AnAssetComesWithAllThatItsPackageNeeds()
    {
        published.Add("top", "top", needs: ["middle"]);
        published.Add("middle", needs: ["base"]);
        published.Add("base");
        Start();
        Assert.Equal("top", Read("Top"));
        // Only "top" was asked for, so this file proves that needs of needs are fetched too. A
        // cached file is named after its package and version, here version 1.
        Assert.True(File.Exists(Path.Combine(AssetBundleConst.ASSET_BUNDLE_DIRECTORY_PATH, "base_1")));
        EngineObject? untyped = null;
        game.World.Run(AssetLoader.Instance.LoadAsync("Top", "Words", asset => untyped = asset, true, true));
        Assert.Equal("top", Assert.IsType<TextAsset>(untyped).Text);
        TextAsset? oneOfSeveral = null;
        game.World.Run(AssetLoader.Instance.LoadAsync<TextAsset>("Top", "Words", asset => oneOfSeveral = asset,
            containsMultipleAssets: true));
        Assert.Equal("top", oneOfSeveral!.Text);
        // The loading state is static and outlives a single loader, so a load that ended without
        // clearing it would show here.
        Assert.False(LoaderBase.IsLoadingAll());
    }

    [Fact]
    public void AnUpdateLeavesNothingOfTheVersionBeforeIt()
    {
        foreach (var package in new[] { "kept", "changed", "dropped" }) published.Add(package);
        Start();
        game.World.Run(AssetBundleManager.Instance.DownloadAssetBundleAll()!);
        // Removed from the back, because removing index 1 first would move "dropped" into its
        // place. Only the line of "kept" stays, still with version 1, while "changed" is added
        // again below with version 2.
        published.Lines.RemoveAt(2);
        published.Lines.RemoveAt(1);
        published.Version++;
        published.Add("changed", "new");
        Start();
        Assert.Equal("new", Read("Changed"));
        // Neither changed_1 nor dropped_1 may remain, and kept_1 must survive because its line
        // didn't change.
        Assert.Equal(["changed_2", "kept_1", "manifest_standalone_1"],
            Directory.GetFiles(AssetBundleConst.ASSET_BUNDLE_DIRECTORY_PATH).Select(Path.GetFileName).Order());
    }

    [Fact]
    public void FailuresAreRetriedSilently_ThenThePlayerDecides()
    {
        game.World.Allow("_CallErrorCallback", "auto retry");
        published.Add("a");
        published.Add("b");
        Start();
        // Three lost answers are made good by silent retries, so the fourth attempt brings the
        // text and nobody is asked. A fourth loss would lead to a question, as the raid test
        // shows.
        game.Wire.Next(Trouble.LoseAnswer, Trouble.LoseAnswer, Trouble.LoseAnswer);
        Assert.Equal("hello", Read("a"));
        Assert.Empty(asked);
        // The list still names the package, so the failure comes from the download and not from
        // the lookup.
        File.Delete(published.FileOf("b"));
        Assert.Null(Read("b"));
        Assert.Equal(["DOWNLOAD_FILE_NOT_FOUND DOWNLOAD_FILE_NOT_FOUND"], asked);
        Assert.False(LoaderBase.IsLoadingAll());
    }

    [Fact]
    public void TwoLoadsOfOnePackageShareIt_AndAStoppedOneHoldsUpNobody()
    {
        published.Add("a", new string('x', 100000));
        Start();
        var texts = new List<int>();
        var hosts = new[] { game.World.Make<Host>(), game.World.Make<Host>(), game.World.Make<Host>() };
        // Only the first request is held. All three loads want the same package, so the two others
        // wait for the download behind that request.
        game.Wire.Next(Trouble.HoldAnswer);
        foreach (var host in hosts)
            host.StartRoutine(AssetLoader.Instance.LoadAsync<TextAsset>("a", "words", asset => texts.Add(asset!.Text.Length)));
        game.World.Until(() => game.Wire.Paths.ToArray().Any(path => path.EndsWith("a_1")), "the request");
        Assert.True(LoaderBase.IsLoadingAll());
        hosts[0].SceneObject.SetActive(false);
        game.World.Until(() => texts.Count == 2, "the others");
        Assert.Equal([100000, 100000], texts);
        // One request was held and one was made anew for the two loads that remained. Three would
        // mean that they didn't share it.
        Assert.Equal(2, game.Wire.Paths.Count(path => path.EndsWith("a_1")));
        Assert.False(LoaderBase.IsLoadingAll());
    }

    [Fact]
    public void AMissingNeedFailsTheLoad_AndIsToldOnce()
    {
        game.World.Allow("_CallErrorCallback", "auto retry");
        published.Add("top", needs: ["middle", "nowhere"]);
        published.Add("middle");
        Start();
        // "middle" could be had, but one need that the list lacks fails the whole load. The last
        // check shows that this failure doesn't block "middle" when it is loaded by itself.
        Assert.Null(Read("top"));
        Assert.Equal(["OTHER_ERRORS download list does not contains asset bundle name. asset bundle name: nowhere"], asked);
        Assert.Equal("hello", Read("middle"));
    }

    [Fact]
    public void WhenTheDiskTakesNothing_ThePlayerMakesRoomAndTriesAgain()
    {
        game.World.Allow("_CallErrorCallback", "auto retry");
        published.Add("a");
        Start();
        // A file where the folder should be: nothing can be written.
        AssetBundleManager.DeleteAllCachedAssetBundle();
        File.WriteAllText(AssetBundleConst.ASSET_BUNDLE_DIRECTORY_PATH, "");
        Assert.Null(Read("a"));
        // Assert.Single returns the one entry, so this checks the number of questions along with
        // the start of the text.
        Assert.StartsWith("FILE_IO_FAILED", Assert.Single(asked));
        File.Delete(AssetBundleConst.ASSET_BUNDLE_DIRECTORY_PATH);
        // Works without another Start: the list is still known, and the folder is made again once
        // the file is out of its way.
        Assert.Equal("hello", Read("a"));
    }

    [Fact]
    public void InRaidsTheRaidDecidesAboutFailures()
    {
        game.World.Allow("_CallErrorCallback", "auto retry");
        published.Add("a");
        Start();
        game.World.World.Scenes.Source = _ => () => { };
        game.World.World.Scenes.Load("BigBattleScene");
        game.World.Until(() => NavigationHelper.CompareScene(SceneType.BIG_BATTLE_SCENE), "the raid");
        var inRaid = 0;
        // Takes the place of AskPlayer while the raid scene is shown. It grants one retry and
        // would refuse a second.
        AssetBundleSetting.OnGeneralErrorCallbackForIngame = (_, _, retry) => ++inRaid == 1 ? retry() : null;
        // The first attempt and three silent retries are lost, which leads to one question. The
        // retry it grants succeeds, hence one question in the raid and none to the player.
        game.Wire.Next([.. Enumerable.Repeat(Trouble.LoseAnswer, 4)]);
        Assert.Equal("hello", Read("a"));
        Assert.Equal((1, 0), (inRaid, asked.Count));
    }

    private TextureLoader Icon(string name = "Icon") => game.World.Make<TextureLoader>(name);

    [Fact]
    public void ListsLoadEachPictureOnceForAllWhoWantIt()
    {
        game.World.Allow("_CallErrorCallback", "auto retry");
        for (var i = 0; i < 45; i++) published.AddPicture($"p{i}");
        Start();
        File.Delete(published.FileOf("p5"));
        var pictures = game.World.Make<StaticTextureLoader>();
        var icons = new List<TextureLoader>();
        var told = new List<string>();
        // Icons 0 to 44 want p0 to p44, icon 45 wants p0 again and icon 46 wants p44 again. Icon
        // 47 asks for p3 further down and is cancelled.
        for (var i = 0; i < 45; i++) Ask($"p{i}");
        Ask("p0");
        Ask("p44");
        // The last one asked for counts.
        pictures.LoadTexture("p1", icons[2]);
        Ask("p3");
        pictures.LoadCancel(icons[^1]);
        // Of 48 requests with a callback, the one for icon 2 was replaced and the one for icon 47
        // cancelled, which leaves 46. The missing p5 is among them, because failures are told too.
        game.World.Until(() => told.Count == 46, "the pictures");
        // 48 icons less icon 5, whose picture is missing, and icon 47, which was cancelled. Icon 2
        // counts, with p1.
        Assert.Equal(46, icons.FindAll(icon => icon.IsUsed).Count);
        Assert.Equal("p1", icons[2].Texture!.Texture!.Name);
        Assert.Same(icons[0].Texture!.Texture!.Data, icons[45].Texture!.Texture!.Data);
        Assert.Contains("p5 missing", told);
        Assert.False(LoaderBase.IsLoadingAll());
        // A failure isn't kept as a final answer: asking again must bring another callback.
        Ask("p5");
        game.World.Until(() => told.Count == 47, "another failure");

        // Everybody has a handle of his own: one may go without the others.
        icons[0].IsAutoDeleteTexture = true;
        // Fetched before the release, since the check needs the data itself and not the icon's way
        // to it.
        var data = icons[0].Texture!.Texture!.Data;
        icons[0].Release();
        Assert.False(data.IsFreed);
        Assert.True(icons[45].Texture!.Texture.Exists());

        void Ask(string picture)
        {
            icons.Add(Icon());
            pictures.LoadTexture(picture, icons[^1], (name, texture) => told.Add(texture.Exists() ? name : name + " missing"));
        }
    }

    [Fact]
    public void APictureComesInItsOwnSize_BehindALoadingMark()
    {
        published.AddPicture("big", 64);
        Start();
        var icon = Icon();
        icon.Transform.LocalScale = new(3);
        (icon.LoadingDisplayObj, icon.SceneObject.Layer) = (new SceneObject("Loading"), 8);
        var load = icon.StartRoutine(icon.LoadAsync("Big"));
        // Checked before any frame has passed: the routine runs up to its first wait as soon as it
        // is started. The icon is shrunk to almost nothing while it loads and gets its scale of 3
        // back afterwards.
        Assert.Equal((0.0001f, true), (icon.Transform.LocalScale.X, icon.LoadingDisplayObj.ActiveSelf));
        // Colour and depth are set while the picture is still on its way, and the widget must have
        // them when it appears.
        icon.SetTextureColor(Colour.Black);
        icon.SetTextureDepth(7);
        game.World.Until(() => !load.IsRunning, "the picture");
        game.World.Frames(2);
        var shown = icon.Texture!;
        // Pictures have two pixels for each layout unit.
        Assert.Equal((32, 32, 8, Colour.Black, 7, "Big"),
            (shown.Width, shown.Height, shown.SceneObject.Layer, shown.Colour, shown.Depth, shown.Name));
        Assert.Equal((3f, false), (icon.Transform.LocalScale.X, icon.LoadingDisplayObj.ActiveSelf));
        // Sizes lose their fraction, so 120.7 becomes 120, and a zero height stays zero.
        icon.DrawSize = new(120.7f, 0);
        icon.SetTexture(icon.GetLoadedTexture("Big"));
        Assert.Equal((120, 0), (icon.Width, icon.Height));
    }

    [Fact]
    public void ALoaderKnowsItsEarlierPicturesUntilItIsReleased()
    {
        published.AddPicture("big", 64);
        published.AddPicture("small", 8);
        Start();
        var icon = Icon();
        Load("Big");
        // Kept to show that loading "Small" neither destroys this texture nor replaces it by
        // another copy.
        var first = icon.GetLoadedTexture("Big");
        Load("Small");
        Assert.True(first.Exists());
        Assert.Same(first, icon.GetLoadedTexture("Big"));
        Assert.Same(icon.Texture!.Texture, icon.GetLoadedTexture("Small"));
        icon.Release();
        Assert.Null(icon.GetLoadedTexture("Big"));

        void Load(string picture)
        {
            var load = icon.StartRoutine(icon.LoadAsync(picture));
            game.World.Until(() => !load.IsRunning, picture);
        }
    }

    /// <summary>Neither a package that isn't listed nor an asset of another type comes by trying again.</summary>
    [Theory]
    [InlineData("nowhere")]
    [InlineData("big")]
    public void WhatTheServerLacksIsLeftOutWithoutAQuestion(string package)
    {
        game.World.Allow("Asset is not found", "auto retry");
        published.AddPicture("big", 64);
        Start();
        TextAsset? text = null;
        // "nowhere" fails at the list, whereas "big" is there but holds a picture and no text.
        game.World.Run(AssetLoader.Instance.LoadAsync<TextAsset>(package, loaded => text = loaded));
        Assert.Null(text);
        Assert.Empty(asked);
        Assert.False(LoaderBase.IsLoadingAll());
    }

    [Fact]
    public void ALoaderThatIsGoneShowsItsPictureNowhere()
    {
        published.AddPicture("big", 64);
        Start();
        var icon = Icon();
        // Run by another object, because a routine on the icon itself would end with the icon and
        // the load would never reach the point where it has a picture but no place for it.
        var load = game.World.Make<Host>().StartRoutine(icon.LoadAsync("Big"));
        icon.SceneObject.DestroyNow();
        game.World.Until(() => !load.IsRunning, "the picture");
        Assert.Empty(World.Current.Scenes.Find<TextureWidget>());
    }
}
