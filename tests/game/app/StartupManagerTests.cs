/*
 * Checks what CommonManager refuses before it is set up, and how waiting on a processor ends. The
 * processor tests start WaitSucceeded or WaitCompleted as routines and count frames to see when
 * they let go. Success, completion and being hidden are told apart, since each ends a wait
 * differently.
 */
using System;
using System.Collections;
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
        // Init without its last argument throws and leaves the manager uninitialized, so the
        // starts below must fail as well.
        Assert.Contains("initial resource is not specified.",
            Assert.Throws<GeneralException>(() => manager.Init(host, new SceneObject("Initializer"), null)).Message);
        Assert.False(manager.IsInitialized);
        foreach (var start in new Action[] { manager.StartInitialize, () => manager.AppInitializeAsync("TitleScene"), () =>
            manager.InitializeStartupAsync() })
            Assert.Contains("please call init method first.", Assert.Throws<GeneralException>(start).Message);
        // Asking for a font is allowed this early and gives null instead of throwing.
        Assert.Null(manager.GetUIFont("Bold"));
    }

    /// <summary>Without an account there is nothing to sign in to, and no request is made.</summary>
    [Fact]
    public void ADeviceThatNeverSignedUpGetsNoKey()
    {
        using var world = new HeadlessWorld();
        world.Expect("ユーザーIDが作成されていません");
        // The exception comes from the call itself, before any routine would have to run.
        Assert.Throws<GeneralException>(() => CommonManager.Instance.UpdateCryptoKeyAsync());
    }

    [Fact]
    public void AProcessorThatHasEndedIsWaitedForAFrame_AndOneThatFailedUntilItSucceeds()
    {
        using var world = new HeadlessWorld();
        var processor = world.Make<PlayerDataSetupProcessor>();
        var success = processor.StartRoutine(processor.WaitSucceeded());
        world.Frames(3);
        // Waiting for success goes on while the processor hasn't been started.
        Assert.True(success.IsRunning);
        processor.StartProcess();
        world.Frames();
        Assert.False(success.IsRunning);
        var completion = processor.StartRoutine(processor.WaitCompleted());
        // The processor has already ended, yet the wait still takes one frame, so callers can't
        // count on going on at once.
        Assert.True(completion.IsRunning);
        world.Frames();
        Assert.False(completion.IsRunning);
    }

    /// <summary>
    /// Its steps never end by themselves, so only hiding it can bring the wait below to an end.
    /// </summary>
    private sealed class Endless : OnyrProcessorBase
    {
        protected override Task CreateProcessTask() => new(Steps());

        private static IEnumerator Steps() { while (true) yield return null; }
    }

    /// <summary>Hidden before it starts, or while it works.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void NobodyWaitsForAProcessorThatIsHidden(bool isHiddenBefore)
    {
        using var world = new HeadlessWorld();
        world.Allow("can't start a routine");
        var processor = world.Make<Endless>();
        // Hidden first, the processor can't start its routine; otherwise it is stopped in the
        // midst of its work. Both must end in the same way.
        if (isHiddenBefore) processor.IsActive = false;
        processor.StartProcess();
        processor.IsActive = false;
        world.Run(processor.WaitCompleted());
        Assert.False(processor.IsSuccess());
        // The cancellation is kept as the failure, so a caller can tell it from an error in the
        // work.
        Assert.IsType<OperationCanceledException>(processor.Failure);
    }
}
