/*
 * Checks how enemies and units pick a target from those around them, and when they let it go. The
 * enemy's finder is called directly, so its test needs no passing time, whereas a unit searches by
 * itself as frames go by. Positions, facing and walls are changed between the steps, and the
 * choice is read again after each.
 */
using System;
using System.Linq;
using System.Numerics;
using ONYR.Config;
using ONYR.Engine;
using ONYR.UI.Utility.Battle;
using Xunit;
using static ONYR.Tests.EnemyArena;

namespace ONYR.Tests;

/// <summary>Whom enemies and units notice, and whom of these they choose.</summary>
public sealed class TargetingTests : IDisposable
{
    private readonly EnemyArena arena = new();

    public void Dispose() => arena.Dispose();

    [Fact]
    public void AnEnemyNoticesWhatIsInItsCone_ThenChoosesByHate_AndForgetsWhenAllAreGone()
    {
        var (near, far, imp) = (arena.Unit(z: 4), arena.Unit(z: 7), arena.Enemy(Imp));
        var finder = imp.EnemyTargeting!;
        // Someone not yet noticed must be within 8 units and inside the 90 degree cone; someone
        // already noticed is kept up to 20 units, whichever way the enemy faces.
        finder.Setting = new() { undiscoveryRadius = 8, undiscoveryAngle = 90, discoveryRadius = 20 };
        imp.CurrAngle = -Vector2.UnitY;
        Assert.Null(finder.Search());

        imp.CurrAngle = Vector2.UnitY;
        imp.EnemyParameter.SetHate(far, 40);
        // The far unit wins with a hate of 40. The near one has 10 although the test gave it none,
        // so being noticed brings some hate of its own.
        Assert.Equal((far, 10), (finder.Search(), imp.EnemyParameter.GetHate(near)));
        // Turned away again, the enemy still knows both. Choosing the lowest hate moves it to the
        // near unit, and the watcher lists must follow the change.
        imp.CurrAngle = -Vector2.UnitY;
        finder.SearchTargetLowestHate();
        Assert.Equal((near, 1, 0), (finder.Target, near.EnemyWatcherList.Count, far.EnemyWatcherList.Count));

        // A distance of 30 is beyond the discovery radius of 20, so both are forgotten.
        near.Transform.Position = far.Transform.Position = new(0, 0, 30);
        Assert.Equal((null, false), (finder.Search(), finder.IsDiscovery));
    }

    [Fact]
    public void AUnitPrefersWhatIsAhead_DropsWhatIsHidden_AndItsRingFollows()
    {
        var (unit, ahead, beside) = (arena.Unit(), arena.Enemy(Imp, z: 6), arena.Enemy(Imp, x: 4));
        // A friend closer than either enemy, who must not be chosen.
        arena.Unit(z: 2);
        unit.CurrAngle = Vector2.UnitY;
        unit.SetTargeting();
        var finder = (PlayerTargeting)unit.Targeting!;
        // The enemy beside is nearer, at 4 against 6, but lies outside the central cone. The
        // doubled central coefficient has to outweigh that distance.
        finder.PlayerTargetingSetting = new()
        {
            centralRadius = 10,
            centralAngle = 60,
            centralCoefficient = 2,
            peripheralRadius = 8,
            peripheralAngle = 180,
            peripheralCoefficient = 1,
        };
        finder.Target = null;
        arena.World.Run(TargetRingManager.Instance.CreateRing(unit, ONYR.Data.Code.TargetRingType.PLAYER_TO_ENEMY));
        var ring = TargetRingManager.Instance.CreatedTargetRingList.Single();
        arena.World.Frames(2);
        Assert.Equal((ahead, true, 6f), (unit.TargetChara, ring.Ring!.ActiveSelf, ring.Transform.Position.Z));

        // The wall stands at z 4, between the unit and the enemy at z 6, and leaves the way to the
        // one beside open.
        Wall(0, 4, 2, 0.5f, LayerName.StageObstacle);
        arena.World.Frames();
        Assert.Equal((beside, 4f), (unit.TargetChara, ring.Transform.Position.X));
        beside.Dead();
        arena.World.Frames();
        Assert.False(ring.Ring.ActiveSelf);
        unit.SceneObject.Destroy();
        arena.World.Frames(2);
        Assert.Empty(TargetRingManager.Instance.CreatedTargetRingList);
    }

    [Fact]
    public void ATargetSetDuringASearchStaysOutOfSightToo_UntilItFalls()
    {
        var (unit, archer, imp) = (arena.Unit(), arena.Enemy(Swallow, z: 60), arena.Enemy(Imp, x: 60));
        unit.SetTargeting();
        // Set by hand while a search is running. The imp is then moved right in front of the unit,
        // and must still wait until the archer has fallen.
        unit.TargetChara = archer;
        imp.Transform.Position = new(0, 0, 2);
        arena.World.Frames(3);
        Assert.Equal(archer, unit.TargetChara);
        archer.Dead();
        arena.World.Frames(2);
        Assert.Equal(imp, unit.TargetChara);

        // A search that is started again goes on from what it has found.
        unit.SetTargeting();
        imp.Transform.Position = new(0, 0, 60);
        arena.World.Frames(2);
        Assert.Null(unit.TargetChara);
    }
}
