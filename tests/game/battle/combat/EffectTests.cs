/*
 * Checks how battle effects follow their character, thin out for other players, sound and choose a
 * look for each facing. The first three tests play named effects through EffectGenerator on units
 * of a CombatArena, two of them with Play, which waits for the asynchronous creation. The last two
 * need no fighters: they build a controller or an EffectObject by hand in a bare HeadlessWorld and
 * look at what is shown, and where it hangs.
 */
using System;
using System.Linq;
using System.Numerics;
using ONYR.Engine;
using ONYR.Libraries.CustomSound;
using ONYR.Testing;
using ONYR.UI.Utility.Battle;
using Xunit;
using static ONYR.UI.Utility.Battle.BattleEffectController;
using static ONYR.UI.Utility.Battle.BattleObjectAngleType;

namespace ONYR.Tests;

public sealed class EffectTests
{
    [Fact]
    public void AnEffectMovesAndTurnsWithItsCharacterAndEndsWithIt()
    {
        using var arena = new CombatArena();
        var unit = arena.Unit();
        var effect = Play(arena, "ef_shot_arrow_fire", unit)!;
        (unit.Transform.Position, unit.CurrAngle) = (new(3, 0, 4), Vector2.UnitX);
        // The effect takes up the new place and facing only when the world advances, so a frame
        // must pass before looking. Facing along X gives a forward X of 1.
        arena.World.Frames();
        Assert.True(Maths.Same(new Vector3(3, 0, 4), effect.Transform.Position));
        Assert.Equal(1, effect.Transform.Forward.X, 3);
        unit.SceneObject.Destroy();
        arena.World.Frames(2);
        Assert.False(effect.IsActive);
    }

    [Fact]
    public void SimpleGraphicsLightenOnlyTheEffectsOfOtherPlayers()
    {
        using var arena = new CombatArena();
        var (own, other) = (arena.Unit(), arena.Unit(3));
        (other.isUser, EffectGenerator.IsOtherPlayerLightweight) = (false, true);
        // A null effect means that none was made and is shown as an empty name.
        string Shown(string name, BattleCharacterController on) =>
            Play(arena, name, on) is BattleEffectController effect ? effect.Name : "";
        var names = new[] { "ef_hit_fire", "ef_swing_cut_fire", "ef_state_poison" };
        Assert.Equal(names, names.Select(name => Shown(name, own)));
        // For another player the hit is swapped for a simple one and the swing is left out, while
        // the poison stays, since it tells of a state.
        Assert.Equal(["ef_hit_simple", "", "ef_state_poison"], names.Select(name => Shown(name, other)));
    }

    [Fact]
    public void ABlowThatMeetsSeveralIsHeardOnce()
    {
        using var arena = new CombatArena();
        // The unit is made before the tally is read, so sounds asked for during its creation don't
        // count.
        var (unit, asked) = (arena.Unit(), OnyrSound.Instance.EffectTally.Asked);
        for (var met = 0; met < 4; met++) EffectGenerator.Instance.GetEffectToCharacter("ef_hit_fire", unit);
        // Requests made together are to end in one sound; the wait gives late ones time to show up
        // in the tally.
        arena.World.Seconds(0.3f);
        Assert.Equal(asked + 1, OnyrSound.Instance.EffectTally.Asked);
    }

    [Theory]
    [InlineData(DirectionType.Direction2, BackRight, "FrontLeft", false)]
    [InlineData(DirectionType.Direction2, BackLeft, "FrontLeft", true)]
    [InlineData(DirectionType.Direction4, East, "BackRight", true)]
    [InlineData(DirectionType.Direction8, East, "West", true)]
    [InlineData(DirectionType.Direction8, NorthNorthEast, "BackRight", false)]
    [InlineData(DirectionType.Direction12, BackLeft, "EastNorthEast", true)]
    public void AFacingShowsTheNearestLookMirroredIfNeedBe(DirectionType kind, BattleObjectAngleType facing, string look,
        bool isMirrored)
    {
        using var world = new HeadlessWorld();
        // Only four looks are supplied, so other facings must borrow one. East with four
        // directions borrows BackRight mirrored, but with eight directions it takes West mirrored.
        var effect = world.Make<BattleEffectController>();
        EffectData Look(string name)
        {
            var template = world.Make<ParticleSystem>(name).SceneObject;
            // The offset makes mirroring visible: a mirrored look stands at -0.5 instead of 0.5.
            template.Transform.LocalPosition = new(0.5f, 0, 0);
            return new() { effectPrefab = template };
        }
        effect.directionType = kind;
        effect.DirectionViewObjs =
            [new() { backRightViewObj = Look("BackRight"), frontLeftViewObj = Look("FrontLeft"), westViewObj = Look("West"),
                eastNorthEastViewObj = Look("EastNorthEast") }];
        // The direction type and looks must be in place before Init, and Setup must give the
        // facing before anything is played.
        effect.Init();
        effect.Setup(new SceneObject("Target"), facing);
        effect.PlayEffectAll();
        // Single also proves that no second look is shown at the same time.
        var shown = Assert.Single(effect.GetComponentsInChildren<ParticleSystem>());
        Assert.Equal((look, isMirrored ? -0.5f : 0.5f), (shown.Name, shown.Transform.LocalPosition.X));
    }

    [Fact]
    public void ALookWithAPlaceForItsMirrorImageComesBackFromThere()
    {
        using var world = new HeadlessWorld();
        var (effect, mirrored) = (new SceneObject("Effect"), new SceneObject("Mirrored"));
        var made = new SceneObject("Look", effect);
        var look = new EffectObject(made, root: made, mirrored);
        // With a place for the mirror image, mirroring moves the look under that parent. Undoing
        // it must bring the look back, or a reused effect would stay on the wrong side.
        look.Mirror(isMirrored: true, flipX: false, flipY: true);
        Assert.Same(mirrored, made.Parent);
        look.Mirror(isMirrored: false, flipX: false, flipY: true);
        Assert.Same(effect, made.Parent);
    }

    private static BattleEffectController? Play(CombatArena arena, string name, BattleCharacterController on)
    {
        // Stays null if the generator makes no effect, which callers must expect.
        BattleEffectController? effect = null;
        arena.World.Run(EffectGenerator.Instance.GetEffectToCharacterAsync(name, on, null, made => effect = made));
        return effect;
    }
}
