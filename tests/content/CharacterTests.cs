/*
 * Builds player and enemy characters with the generator in a headless world and checks their
 * animations, their weapons and what is left when building fails or is stopped. The constructor
 * makes the pool, fills the master tables and gives the generator its base object; the tests then
 * read their ids from MasterData. Building is a routine that hands its result to a callback, so a
 * test has to run the world before it can look at the character.
 */
using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using ONYR.Common.Utility;
using ONYR.Data.Master.Base;
using ONYR.Engine;
using ONYR.Libraries.AssetBundles;
using ONYR.Testing;
using ONYR.UI.Utility.Battle;
using ONYR.UI.Utility.Skeletal;
using Xunit;
using static ONYR.UI.Utility.Battle.BattleObjectAngleType;

namespace ONYR.Tests;

/// <summary>Builds characters from the packages that players get.</summary>
public sealed class CharacterTests : IDisposable
{
    private readonly HeadlessWorld world = new();
    private readonly SkeletalCharacterGenerator generator;

    public CharacterTests()
    {
        AssetBundleSetting.IsAssetBundleDirectAccess = true;
        AssetBundleManager.Instance.Setup("", "");
        world.Make<ObjectPool>();
        world.Make<BattlePlayerSettingManager>();
        // Runs the set-up of the database to its end, because the tests take their unit, enemy and
        // weapon ids from these tables.
        world.Run(world.Make<ServerContext>().SetupDatabase());
        generator = world.Make<SkeletalCharacterGenerator>();
        generator.PartsBaseObj = world.Make<SkeletonFigure>();
    }

    public void Dispose() => world.Dispose();

    /// <summary>
    /// Run returns when the routine has finished, so the callback has stored the character by then.
    /// The null-forgiving return relies on that.
    /// </summary>
    private SkeletalCharacterController Player(int unitId)
    {
        SkeletalCharacterController? made = null;
        world.Run(generator.CreatePlayerCharaAsync(unitId, null, "", null, character => made = character, -1));
        return made!;
    }

    [Fact]
    public void EveryUnitAndEnemyHasAllItsAnimations()
    {
        // Units of one motion type share their animations.
        var units = MasterData.Unit.Values.DistinctBy(unit => unit.motion_type_id).ToList();
        var characters = units.ConvertAll(unit => Player(unit.unit_id));
        foreach (var id in MasterData.Enemy.Keys)
            world.Run(generator.CreateEnemyCharaAsync(id, null, "", characters.Add, -1));
        // A failed build adds nothing to the list, and the loops below would pass over it in
        // silence. The count makes such a gap visible.
        Assert.Equal(units.Count + MasterData.Enemy.Count, characters.Count);
        foreach (var character in characters)
            foreach (var animation in character.AnimNameList)
                foreach (var angle in new[] { BackRight, FrontRight, FrontLeft, BackLeft })
                    Assert.True(character.SkeletonAnimation.Has(SkeletalCharacterController.GetAnimNameWihtAngle(animation, angle)),
                        $"{character} {animation} {angle}");
    }

    [Fact]
    public void UnitsOfOneKindShareTheirModelButNotItsWeapon()
    {
        var unit = MasterData.Unit.Values.First();
        var (one, other) = (Player(unit.unit_id), Player(unit.unit_id));
        Assert.NotSame(one.SkeletonAnimation.Data, other.SkeletonAnimation.Data);
        // Remembers the attachment object itself. After the change it must still be the same
        // object in the other character, which shows that the new weapon was not written into
        // anything they share.
        var before = other.SkeletonAnimation.Data!.FindAttachment("weapon", "weapon");
        SkeletonFigure? part = null;
        world.Run(generator.CreatePartsAsync(ONYR.Config.ResourceSetting.Skeletal.PlayerWeaponPartsName(MasterData.Weapon.Keys.Last()),
            null, "", made => part = made));
        // The weapon is changed on a character that already plays an animation.
        one.PlayWithAngleTypeFromName(one.AnimNameList[0]);
        one.ChangeParts(part!);
        Assert.NotSame(before, one.SkeletonAnimation.Data!.FindAttachment("weapon", "weapon"));
        Assert.Same(before, other.SkeletonAnimation.Data.FindAttachment("weapon", "weapon"));
    }

    [Fact]
    public void ACharacterThatCannotBeBuiltHoldsUpNobody()
    {
        // Announces the error that the first build will log, as an unexpected one would fail the
        // test.
        world.Expect("Create skeletal character failed!");
        var failed = generator.CreateEnemyChara(1, null, "", _ => Assert.Fail("It was built."));
        var next = generator.CreateEnemyChara(MasterData.Enemy.Keys.First(), null, "", null);
        // What fails at once leaves its number to the next.
        Assert.Equal((0, 0), (failed, next));
        // The failed build and the good one both have number 0, and waiting for them must still
        // come to an end.
        world.Run(generator.WaitCreateEnemyCharaAsync([failed, next]));
        // The lowest free number is given out: 0 when none is taken, and 1 when 0 and 2 are, so
        // gaps are filled before the numbers grow.
        Assert.Equal(0, SkeletalCharacterGenerator.GetCreateId([], false));
        Assert.Equal(1, SkeletalCharacterGenerator.GetCreateId([0, 2], false));
    }

    [Fact]
    public void WhoIsGivenUpHalfWayLeavesNobodyBehind()
    {
        var root = new SceneObject("Root");
        var building = generator.StartRoutine(
            generator.CreatePlayerCharaAsync(MasterData.Unit.Keys.First(), root, "", null, _ => Assert.Fail("It was built."), -1));
        // The child appears under the root before the build is done. Stopping at this moment
        // leaves a half-made object, which the stopped routine has to clear away; the callback
        // fails the test if the build finishes after all.
        world.Until(() => root.Children.Count > 0, "an unfinished character");
        building.Stop();
        // Gives the removal of the child time to take effect before the root is looked at.
        world.Frames(2);
        Assert.Empty(root.Children);
    }
}
