/*
 * Pins which drawing a character shows for a direction, whether it is mirrored, when an animation
 * starts again and how event texts pick one. Character builds a skeleton that knows just the
 * animations a test names. Mirroring is read from the figure's local X scale, -1 for a mirror
 * image and 1 for the drawing as it is.
 */
using System;
using System.Linq;
using System.Numerics;
using ONYR.Engine;
using ONYR.Testing;
using ONYR.UI.Utility.Battle;
using ONYR.UI.Utility.Skeletal;
using Xunit;

namespace ONYR.Tests;

public sealed class FacingTests : IDisposable
{
    private readonly HeadlessWorld world = new();

    public void Dispose() => world.Dispose();

    /// <summary>A character whose skeleton has the animations.</summary>
    private SkeletalCharacterController Character(params string[] animations)
    {
        // One bone and motions without timelines are enough, since the tests look at names,
        // positions and the mirror, not at poses.
        var data = new SkeletonData([new BoneData("root", -1, Vector2.Zero, 0, Vector2.One)], []);
        data.Motions.AddRange(animations.Select(name => new SkeletonMotion(name, 1, [])));
        var template = new SceneObject("Template");
        // Kept inactive until the figure, its data and the name list are in place, so that the
        // controller becomes active with all of them set.
        template.SetActive(false);
        var body = new SceneObject("Body", template).AddComponent<SkeletonFigure>();
        body.Data = data;
        var character = template.AddComponent<SkeletalCharacterController>();
        character.SkeletonAnimation = body;
        character.AnimNameList = ["wait", "run_8"];
        template.SetActive(true);
        return character;
    }

    /// <summary>
    /// The number that ends a drawing's name is an angle. For wait, y picks 45 or 225 and x the
    /// mirror, with the sides swapped between them: facing right is mirrored at 45 but not at 225.
    /// A y of -1e-9 still counts as level. run_12 follows the angle itself, so (0.5, 0.866) gives
    /// 60. bite_2 and sign_1 show 225 even when y points up.
    /// </summary>
    [Theory]
    [InlineData("wait", 0.7f, 0.71f, "wait_45", true)]
    [InlineData("wait", -1, 0.2f, "wait_45", false)]
    [InlineData("wait", 1, -0.2f, "wait_225", false)]
    [InlineData("wait", -1, -0.2f, "wait_225", true)]
    [InlineData("wait", 1, -1e-9f, "wait_45", true)]
    [InlineData("run_8", 1, 0, "run_8_180", false)]
    [InlineData("run_8", -1, 0, "run_8_180", true)]
    [InlineData("run_8", 0, -1, "run_8_270", true)]
    [InlineData("run_12", 1, 0, "run_12_0", true)]
    [InlineData("run_12", -1, 0, "run_12_180", true)]
    [InlineData("run_12", 0.5f, 0.866f, "run_12_60", true)]
    [InlineData("bite_2", 0.1f, 1, "bite_2_225", false)]
    [InlineData("bite_2", -0.1f, 1, "bite_2_225", true)]
    [InlineData("sign_1", 1, 1, "sign_1_225", true)]
    public void ADirectionShowsItsDrawing_AsItIsOrInAMirror(string animation, float x, float y, string drawing, bool isMirrored)
    {
        var character = Character(drawing);
        character.CurrAngle = new(x, y);
        Assert.Equal(drawing, character.PlayWithAngleTypeFromName(animation)?.Name);
        Assert.Equal(isMirrored ? -1 : 1, character.SkeletonAnimation.Transform.LocalScale.X);
    }

    [Fact]
    public void AnAnimationGoesOnUnlessItsDrawingChanges()
    {
        var character = Character("wait_225", "wait_45");
        // Pointing down and to the right, which selects wait_225.
        character.CurrAngle = new(0.3f, -0.9f);
        Assert.NotNull(character.PlayWithAngleTypeFromName("wait", 0.4f));
        // Null means that nothing was started, because this drawing is already playing; force
        // starts it again regardless.
        Assert.Null(character.PlayWithAngleTypeFromName("wait"));
        Assert.NotNull(character.PlayWithAngleTypeFromName("wait", 0.4f, force: true));
        // Turning the back changes the drawing without another call to play, and the new one goes
        // on at 0.4 instead of starting from zero.
        character.CurrAroundType = SkeletalCharacterController.AroundType.Back;
        Assert.Equal(("wait_45", 0.4f), (character.SkeletonAnimation.Track()!.Name, character.SkeletonAnimation.Track()!.Position));
        Assert.Equal(BattleObjectAngleType.BackRight, character.CurrAngleType);
    }

    [Fact]
    public void SomebodyWhoRunsToTheRightLooksThereAlsoAfterAFightHasSetTheSector()
    {
        var character = Character("run_8_180");
        character.CurrAngle = new(1, 0);
        character.PlayWithAngleTypeFromName("run_8");
        // The sector is worked out from the direction already shown, so setting it must not turn
        // the figure round.
        character.CurrAngleType = SkeletalCharacterController.GetAngleFromRotate(character.CurrAngle);
        Assert.Equal(1, character.SkeletonAnimation.Transform.LocalScale.X);
    }

    [Fact]
    public void EventsNameAnimationsByTheirPlace()
    {
        // The name list made by Character has two entries, so index 2 further down lies past its
        // end and logs this.
        world.Expect("アニメーション名一覧の個数以上のインデックスは使用できません。");
        var character = Character("wait_225", "run_8_225");
        // Index 1 is run_8, and the second part is the position at which it starts.
        character.PlayForceSkeletalAnim("1,0.5");
        Assert.Equal(("run_8_225", 0.5f), (character.SkeletonAnimation.Track()!.Name, character.SkeletonAnimation.Track()!.Position));
        character.CanDodgeCancel = true;
        // Neither text changes the animation, as 2 is out of range and "none" is no number. After
        // both calls the dodge cancel is off all the same.
        character.PlaySkeletalAnim("2");
        character.PlaySkeletalAnim("none");
        Assert.Equal("run_8_225", character.SkeletonAnimation.Track()!.Name);
        Assert.False(character.CanDodgeCancel);
        // A time counts only in a text of two parts.
        character.PlaySkeletalAnim("0,1,2");
        Assert.Equal(("wait_225", 0f), (character.SkeletonAnimation.Track()!.Name, character.SkeletonAnimation.Track()!.Position));
    }
}
