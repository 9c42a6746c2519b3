using System;
using ONYR.Assets;
using ONYR.Engine;
using ONYR.Libraries.AssetBundles;
using Plovak.Brova.Client.AssetBundle;
using Xunit;

namespace ONYR.Tests;

/// <summary>Atlases are shared by all loaders that want them.</summary>
public sealed class AtlasLoaderTests : IDisposable
{
    private readonly ClientAndServer game = new();
    private readonly Publisher published;

    public AtlasLoaderTests()
    {
        game.SignIn();
        published = new(game);
    }

    public void Dispose() => game.Dispose();

    private void Start()
    {
        // Publishing comes first, because the list requested two lines below has to name what the
        // test has just added.
        published.Publish();
        AssetBundleManager.Instance.Setup(published.Url, published.Url, null, retry => retry(), usesManifest: true);
        game.World.Run(AssetBundleManager.Instance.RequestDownloadList());
    }

    [Fact]
    public void AnAtlasIsRenewedWithTheContent_ForAllWhoUseIt()
    {
        var standIn = new Atlas();
        var loaders = new[] { game.World.Make<AtlasLoader>(), game.World.Make<AtlasLoader>() };
        foreach (var loader in loaders) loader.ReferenseAtlasInfos = [new() { BindAtlasName = "served_ui", AtlasRefs = standIn }];
        // Both rounds use the same bundle name with a different sprite. The loaders are not
        // released in between, so finding "moon" proves that an atlas already in use was renewed.
        foreach (var sprite in (string[])["star", "moon"])
        {
            published.Lines.Clear();
            published.Add("served_ui", [new("atlas", "served_ui",
                AtlasAssets.Write([new AtlasSprite(sprite, 0, 0, 4, 4)], new TextureData(8, 8).Encode()))]);
            AssetBundleManager.DeleteAllCachedDownloadInfo();
            Start();
            foreach (var loader in loaders) game.World.Run(loader.LoadAsync());
            Assert.NotNull(standIn.Find(sprite));
            // The second round is published under a higher version than the first.
            published.Version++;
        }
        loaders[0].Release();
        Assert.NotNull(standIn.Find("moon"));
        loaders[1].Release();
        Assert.Null(standIn.Find("moon"));
    }

    [Fact]
    public void AnAtlasStaysUntilItsLastUserLeaves()
    {
        var picture = new TextureData(8, 8).Encode();
        published.Add("served_ui", [new("atlas", "served_ui", AtlasAssets.Write([new AtlasSprite("star", 0, 0, 4, 4)], picture))]);
        Start();
        var standIn = new Atlas();
        var loaders = new[] { Loader(), Loader() };
        foreach (var loader in loaders) game.World.Run(loader.LoadAsync());
        Assert.NotNull(standIn.Find("star"));
        loaders[0].Release();
        Assert.True(AtlasLoader.HasAtlas("served_ui"));
        Assert.NotNull(standIn.Find("star"));
        // This loader goes by the destruction of its object, without Release, and that has to
        // count as leaving too.
        loaders[1].SceneObject.DestroyNow();
        Assert.False(AtlasLoader.HasAtlas("served_ui"));
        Assert.Null(standIn.Find("star"));
        // A loader that is only known as one keeps what it loads as well.
        LoaderBase any = game.World.Make<AtlasLoader>();
        game.World.Run(any.LoadAsync("served_ui", null, true, true));
        Assert.True(AtlasLoader.HasAtlas("served_ui"));

        AtlasLoader Loader()
        {
            var loader = game.World.Make<AtlasLoader>();
            loader.ReferenseAtlasInfos = [new() { BindAtlasName = "served_ui", AtlasRefs = standIn }];
            return loader;
        }
    }
}
