using Engine.Extensions;
using ONYR.Common;
using ONYR.Engine;
using ONYR.Libraries.Exceptions;
using ONYR.Testing;
using Xunit;

namespace ONYR.Tests;

public sealed class StartupManagerTests
{
    [Fact]
    public void NothingStartsBeforeTheManagerHasWhatItNeeds()
    {
        using var world = new HeadlessWorld();
        var manager = CommonManager.Instance;
        var host = world.Make<UserLoginProcessor>();
        Assert.Contains("initial resource is not specified.",
            Assert.Throws<GeneralException>(() => manager.Init(host, new SceneObject("Initializer"), null)).Message);
        Assert.False(manager.IsInitialized);
        foreach (var start in new System.Action[] { manager.StartInitialize, () => manager.AppInitializeAsync("TitleScene"), () =>
            manager.InitializeStartupAsync() })
            Assert.Contains("please call init method first.", Assert.Throws<GeneralException>(start).Message);
        Assert.Null(manager.GetUIFont("Bold"));
    }

    /// <summary>Without an account there is nothing to sign in to, and no request is made.</summary>
    [Fact]
    public void ADeviceThatNeverSignedUpGetsNoKey()
    {
        using var world = new HeadlessWorld();
        world.Expect("ユーザーIDが作成されていません");
        Assert.Throws<GeneralException>(() => CommonManager.Instance.UpdateCryptoKeyAsync());
    }

    [Fact]
    public void AProcessorThatHasEndedIsWaitedForAFrame_AndOneThatFailedUntilItSucceeds()
    {
        using var world = new HeadlessWorld();
        var processor = world.Make<PlayerDataSetupProcessor>();
        var success = processor.StartRoutine(processor.WaitSucceeded());
        world.Frames(3);
        Assert.True(success.IsRunning);
        processor.StartProcess();
        world.Frames();
        Assert.False(success.IsRunning);
        var completion = processor.StartRoutine(processor.WaitCompleted());
        Assert.True(completion.IsRunning);
        world.Frames();
        Assert.False(completion.IsRunning);
    }
}
