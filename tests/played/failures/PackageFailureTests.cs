/*
 * Publishes a picture package of its own, hides the file and checks that the loader waits for the
 * player's answer and then finishes. The real error handlers of CommonErrorManager are wired into
 * AssetBundleManager, so the dialog is the one that players see.
 */
using System;
using System.IO;
using Engine.Extensions;
using ONYR.Assets;
using ONYR.Common;
using ONYR.Engine;
using ONYR.Libraries.AssetBundles;
using ONYR.Libraries.CommonError;
using Xunit;

namespace ONYR.Tests.Failures;

public sealed class PackageFailureTests : IDisposable
{
    private readonly PlayedGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void AMissingPictureIsFetched_OnceThePlayerWantsIt()
    {
        game.World.Allow("DOWNLOAD_FILE_NOT_FOUND", "auto retry");
        CommonManager.Instance.AppSequence = ApplicationSequence.AFTER_START_UP;
        var published = new Publisher(game.Content, game.Wire);
        published.AddPicture("crest");
        published.Publish();
        AssetBundleManager.Instance.Setup(published.Url, published.Url, CommonErrorManager.Instance.OnGeneralAssetBundleError,
            CommonErrorManager.OnAutoRetry, usesManifest: true);
        game.World.Run(AssetBundleManager.Instance.RequestDownloadList());
        var file = published.FileOf("crest");
        // The file goes away after the list was fetched, so the list still names it and the
        // download itself is what fails.
        File.Move(file, file + ".away");
        var loader = game.World.Make<TextureLoader>();
        var load = loader.StartRoutine(loader.LoadAsync("crest"));
        game.See("リトライ");
        // An open question still counts as loading, so whatever waits for the loaders goes on
        // waiting.
        Assert.True(LoaderBase.IsLoadingAll());
        // The file must be back before the tap, or the retry would fail like the first attempt.
        File.Move(file + ".away", file);
        game.Tap("リトライ");
        game.World.Until(() => !load.IsRunning, "the picture");
        Assert.True(loader.IsUsed);
    }
}
