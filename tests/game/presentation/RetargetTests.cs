/*
 * Pins how a model takes over shared motions and how swaying motions are mixed into them. Read
 * turns short YAML texts into skeleton data and fails the test on any content problem. The test
 * merges one shared set and two swaying sets into a figure, then measures its arm at one second.
 */
using System;
using System.Linq;
using System.Numerics;
using ONYR.Engine;
using ONYR.Testing;
using ONYR.UI.Utility.Skeletal;
using Xunit;

namespace ONYR.Tests;

public sealed class RetargetTests : IDisposable
{
    private readonly HeadlessWorld world = new();

    public void Dispose() => world.Dispose();

    private static SkeletonData Read(string text)
    {
        var problems = new ContentProblems();
        var data = new SkeletonReader(problems).Read(YamlFile.Read(text, "test", problems)!).Bind([]);
        Assert.Empty(problems);
        return data;
    }

    [Fact]
    public void ABodyTakesSharedAnimations_AndWhatSwaysGoesWhereTheyDoNothing()
    {
        var model = world.Make<SkeletonFigure>();
        model.Data = Read("{ bones: { root: {}, arm: { in: root } }, slots: { a: { bone: arm }, b: { bone: arm } } }");
        var shared = Read("""
            bones: { wing: {}, arm: {} }
            motions:
              wave: { length: 2, arm: { turn: { 0 inOut: 0, 1: 90 } }, wing: { turn: { 0: 5 } }, order: { 0: [b, a] },
                      events: { 0.5: now } }
              rest: { length: 1 }
            """);
        // In wave, the arm's turn of 7 must yield to the shared one, while its move and the root's
        // turn fill gaps. The motion "other" has no shared counterpart and is not added.
        var fluid =
            Read("{ bones: { arm: {}, root: {} }, motions: { "
                + "wave: { arm: { turn: { 0: 7 }, move: { 0: [3, 0] } }, root: { turn: { 0: 2 } } }, "
                + "other: { arm: { turn: { 0: 7 } } } } }");
        // The set before it has already turned the root, so these 80 degrees must not show in the
        // result.
        var later = Read("{ bones: { root: {} }, motions: { wave: { root: { turn: { 0: 80 } } } } }");
        OnyrSkeletalUtility.AnimationRetarget(model, [shared], [fluid, later]);

        Assert.Equal(["wave", "rest"], model.Data.Motions.Select(motion => motion.Name));
        // Advancing by zero works out the pose for exactly the time set here.
        model.Play("wave").Time = 1;
        model.Advance(0);
        var arm = model.Pose![model.Data.FindBone("arm")];
        // Its own ninety, and two of the root that sways along.
        Assert.Equal(92, Maths.Degrees(MathF.Atan2(arm.M12, arm.M11)), 2);
        // The root's turn swings the arm's offset of (3, 0) round, so its length is compared, not
        // its coordinates.
        Assert.Equal(3, new Vector2(arm.M31, arm.M32).Length(), 2);
        // The model has no wing bone, so that timeline is left out.
        Assert.False(model.Data.Motions[0].Has(TimelineKind.Rotate, "wing"));
        Assert.Contains(world.Messages, message =>
            message.Level == LogLevel.Warning && message.Text.StartsWith("Other Timeline: "));
    }
}
