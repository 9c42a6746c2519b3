/*
 * Loads large figures through SpectacleLoader in a headless world and follows their animations by
 * the name of the current track. Each test gets its own world and loader, and the tests drive time
 * through Show and Plays, which run the world until the load or the animation has come.
 */
using System;
using System.Linq;
using System.Numerics;
using ONYR.Assets;
using ONYR.Data.Master.Base;
using ONYR.Engine;
using ONYR.Libraries.AssetBundles;
using ONYR.Presentation;
using ONYR.Testing;
using Xunit;

namespace ONYR.Tests;

/// <summary>Shows large figures from the packages that players get.</summary>
public sealed class SpectacleTests : IDisposable
{
    private readonly HeadlessWorld world = CommonWindows.Open();
    private readonly SpectacleLoader loader;

    public SpectacleTests() => loader = world.Make<SpectacleLoader>();

    public void Dispose() => world.Dispose();

    /// <summary>
    /// Runs the load to its end, during which the callback fills in the controller. The result can
    /// be null in spite of its type: a unit without a figure gives that, and the last test relies
    /// on it.
    /// </summary>
    private SpectacleController Show(int unitId)
    {
        SpectacleController? shown = null;
        world.Run(loader.LoadAsync(unitId, controller => shown = controller));
        return shown!;
    }

    /// <summary>
    /// A spectacle without a current track simply doesn't match yet, so the wait goes on.
    /// </summary>
    private void Plays(SpectacleController spectacle, string animation) =>
        world.Until(() => spectacle.SkeletonAnimation.Track()?.Name == animation);

    [Fact]
    public void AFigureAnswersATouchAndGoesBackToBreathing()
    {
        var spectacle = Show(MasterData.Unit.Keys.First());
        Plays(spectacle, "idle");
        Assert.False(spectacle.SkeletonAnimation.IsHidden);
        Assert.True(spectacle.TapAreaObject.ActiveSelf);
        var asked = 0;
        spectacle.onGetVoiceName = () => { asked++; return ""; };
        spectacle.PlayActionAnimation();
        Plays(spectacle, "action");
        spectacle.PlayCustomActionAnimation(1);
        Plays(spectacle, "idle");
        // Only the touch has asked for a voice; the custom action has not.
        Assert.Equal(1, asked);
    }

    [Fact]
    public void AHiddenFigureStaysHiddenWhileItsPhasesGoOn()
    {
        var spectacle = Show(MasterData.Unit.Keys.First());
        Plays(spectacle, "idle");
        spectacle.IsShow = false;
        spectacle.PlayActionAnimation();
        Plays(spectacle, "action");
        Plays(spectacle, "idle");
        Assert.True(spectacle.SkeletonAnimation.IsHidden);
    }

    [Fact]
    public void TheSameControllerShowsTheNextUnit_AlsoTheSameOneAgain()
    {
        var units = MasterData.Unit.Keys.Take(2).ToArray();
        var first = Show(units[0]);
        // With direct access nothing would be released.
        AssetBundleSetting.IsAssetBundleDirectAccess = false;
        first.Release();
        Assert.False(first.SkeletonAnimation.Data.Exists());
        // The setting is static, so it would outlast this test. It is put back before the figures
        // are loaded again.
        AssetBundleSetting.IsAssetBundleDirectAccess = true;
        // Covers three cases in turn: the same unit after its release, a change to another unit,
        // and that unit again without a release.
        foreach (var unit in new[] { units[0], units[1], units[1] })
        {
            Assert.Same(first, Show(unit));
            Plays(first, "idle");
            Assert.All(first.SkeletonAnimation.Pose!.Materials, material => Assert.True(material.Texture.Exists()));
        }
    }

    [Fact]
    public void AUnitWithoutAFigureIsToldAndLeavesTheOldOne()
    {
        // The message has to be announced before the load that causes it.
        world.Expect("キャラクター立ち絵アニメーションのデータ取得に失敗しました。 charaId: 7");
        var spectacle = Show(MasterData.Unit.Keys.First());
        Assert.Null(Show(7));
        Assert.True(spectacle.SkeletonAnimation.Data.Exists());
    }
}
