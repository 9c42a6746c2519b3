/*
 * Checks shots from planning to reuse: how a volley spreads, how additions are stored and sent,
 * what a shot hits, how it homes, and how its warning fills. Apart from the planning and
 * serialising tests, they launch real shots by name with Fire and let the arena's world run until
 * something happens or a time limit is reached. Finished shots are handed out again, so several
 * tests check that a second use starts clean.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using ONYR.Common.Utility;
using ONYR.Config;
using ONYR.Engine;
using ONYR.Testing;
using ONYR.UI.Utility.Battle;
using Xunit;
using static ONYR.Tests.CombatArena;

namespace ONYR.Tests;

public sealed class ShotTests : IDisposable
{
    private readonly CombatArena arena = new();

    private HeadlessWorld World => arena.World;

    public void Dispose() => arena.Dispose();

    [Fact]
    public void AVolleyHasItsMiddleWhereItIsFired()
    {
        var option = World.Make<OccurObjectOption>();
        // Rounding can turn a yaw just under 360 into 360 itself; the remainder folds that back to
        // 0.
        IEnumerable<(float, float, float)> Planned(float yaw) =>
            OccurObjectGenerator.GetForcastTransformListFromOccurOption(option, default, Maths.Euler(0, yaw, 0))
            .Select(shot =>
                (MathF.Round(shot.position.X, 2), MathF.Round(shot.position.Z, 2), MathF.Round(Maths.ToEuler(shot.rotation).Y) % 360));

        (option.num, option.spaceX, option.diffusion) = (3, 2, 10);
        // Three shots spaced by 2 stand at -2, 0 and 2 and fan out by 10 degrees each, so the left
        // one reads 350.
        Assert.Equal([(-2, 0, 350), (0, 0, 0), (2, 0, 10)], Planned(0));
        (option.num, option.spaceX, option.spaceY, option.diffusion) = (4, 0, 1, 0);
        // spaceY runs along the direction of fire, which is X at a yaw of 90. An even number
        // leaves the middle itself empty: four shots stand at -1.5, -0.5, 0.5 and 1.5.
        Assert.Equal([(-1.5f, 0, 90), (-0.5f, 0, 90), (0.5f, 0, 90), (1.5f, 0, 90)], Planned(90));
        (option.num, option.angleLockType) = (1, OccurObjectOption.AngleLockType.DIRECTION_4);
        // The lock snaps to the diagonals: a yaw of 10 becomes 45, and 100 becomes 135. The
        // spacing left from before does nothing to a single shot.
        Assert.Equal([(0, 0, 45), (0, 0, 135)], Planned(10).Concat(Planned(100)));
    }

    [Fact]
    public void AdditionsNeverPileUp_AndTravelInEightBytes()
    {
        var setting = new OccurObjectAdditionSetting { additionMoveSpeed = 1 };
        // A later Set replaces the earlier one on top of the first value: 1 + 0.5 = 1.5, not 3.5.
        setting.Set(new() { additionMoveSpeed = 2 });
        setting.Set(new() { additionMoveSpeed = 0.5f, occurGroupId = 3 });
        // The speed comes first and the group id in the last four bytes, highest byte first, so 3
        // stands at the very end and -1 is sent as FFFFFFFF. Fewer than eight bytes give null.
        Assert.Equal("3FC0000000000003", Convert.ToHexString(setting.Serialize()));
        Assert.Equal(-1, OccurObjectAdditionSetting.Deserialize(Convert.FromHexString("3FC00000FFFFFFFF"))!.occurGroupId);
        Assert.Null(OccurObjectAdditionSetting.Deserialize(new byte[7]));
    }

    [Theory]
    [InlineData("shot_arrow_fire", false, 1)]
    [InlineData("shot_great_arrow_fire", false, 3)]
    [InlineData("shot_great_arrow_fire", true, 1)]
    public void AShotEndsInTheFirstBodyUnlessItPierces_AndAtAWallInAnyCase(string name, bool hasWall, int hit)
    {
        var unit = arena.Unit();
        // ToList creates the enemies and subscribes to them now; left lazy, nobody would stand
        // there when the shot flies.
        var taken = new[] { 3, 7, 11 }.Select(z => DamageTo(arena.Enemy(0, z, hp: 99999))).ToList();
        // The wall stands at z 5, between the enemies at 3 and 7, so even a piercing shot reaches
        // just the first.
        var wall = World.Make<BoxCollider>();
        (wall.SceneObject.Layer, wall.Size, wall.Transform.Position, wall.Enabled) =
            (LayerValue.Wall, new(4, 1, 0.2f), new(0, 0, 5), hasWall);
        var shot = Fire(name, unit);
        World.Until(() => !shot.IsActive, "the shot's end", 1);
        Assert.Equal(Enumerable.Range(0, 3).Select(place => place < hit ? 1 : 0), taken.Select(hits => hits.Count));
        // Getting the same object back shows that a finished shot is used again.
        Assert.Same(shot, Fire(name, unit));
    }

    [Theory]
    [InlineData(59, true)]
    [InlineData(61, false)]
    public void AHomingShotFollowsOnlyWhatLiesAhead_AndDiesWithItsOwner(float degrees, bool turns)
    {
        // The enemy stands 30 away at the given angle. The cases of 59 and 61 degrees enclose the
        // limit of 60 to either side.
        var (unit, way) = (arena.Unit(), Vector3.Transform(Vector3.UnitZ * 30, Maths.Euler(0, degrees, 0)));
        var shot = Fire("shot_arrow_fire", unit, arena.Enemy(way.X, way.Z));
        shot.shotType = BattleOccurObjectController.ShotType.HOMING;
        World.Seconds(0.2f);
        Assert.Equal(turns, shot.Transform.Forward.X > 0.05f);
        unit.Dead(false, null, null);
        World.Frames(2);
        Assert.False(shot.IsActive);
    }

    [Fact]
    public void AShotThatIsUsedAgainKeepsNothingOfItsLastAttacker()
    {
        var shot = Fire("shot_great_arrow_fire", arena.Unit(), stagger: 77);
        var sender = shot.GetComponentInChildren<BattleHitSender>(includeInactive: true)!;
        // Proves that there is something to forget: the stagger of 77 and the piercing were really
        // set.
        Assert.Equal((77, true), (sender.attackParameter.stagger, sender.attackParameter.penetration));
        World.Until(() => !shot.IsActive, "the shot's end", 1);
        shot.SetupGimmick(World.Make<ONYR.Battle.Field.WallGimmickController>());
        Assert.Equal((0, null, false), (sender.attackParameter.stagger, sender.AttackData, sender.CharaController.Exists()));
    }

    [Fact]
    public void AWarningCoversWhatIsThenHit_AndIsFullAtThatMomentEachTime()
    {
        var enemy = arena.Enemy(20);
        // The unit at 2.3 is struck and the one at -2.5 is not, which holds the real reach to the
        // edge of the drawn circle.
        var (inside, outside) = (DamageTo(arena.Unit(2.3f)), DamageTo(arena.Unit(-2.5f)));
        for (var time = 1; time <= 2; time++)
        {
            var rock = Fire("shot_gimmick_rock", enemy);
            World.Seconds(0.2f);
            var fill = rock.GetComponentInChildren<AttackAreaRendererCircle>()!;
            // A vertex on the circle's rim must lie as far out as the collider's radius, or the
            // warning would promise another area than the one hit.
            Assert.Equal(rock.GetComponentInChildren<SphereCollider>(includeInactive: true)!.Radius,
                fill.Mesh.Vertices[0].Position.Length(), 3);
            World.Until(() => inside.Count == time, "the rock", 2);
            Assert.InRange(fill.Mesh.Vertices[0].Uv.X, 0.9, 1);
            Assert.False(fill.IsActiveAndEnabled);
            // Lets the first rock finish, so that the second round tests whether the filling
            // starts anew.
            World.Seconds(3);
        }
        Assert.Empty(outside);
    }

    private BattleOccurObjectController Fire(string name, BattleCharacterController owner, ObjectController? target = null, int stagger = 0)
    {
        // The callback sets this while World.Run drives the creation, so the shot exists when Fire
        // returns.
        BattleOccurObjectController? shot = null;
        var status = new OccurAttackStatus
        {
            attackData = new BattleAttackData { Power = 10 },
            attackParameter = new() { stagger = stagger },
            stateObject = new()
        };
        World.Run(OccurObjectGenerator.Instance.GetObjectToCharacterAsync(name, owner, status, default, Quaternion.Identity, target, null,
            made => shot = made));
        return shot!;
    }
}
