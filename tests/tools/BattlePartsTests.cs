/*
 * Plays the developers' page "BattleParts" by text commands and compares what the live game
 * objects then hold. Each test starts a game of its own and waits for objects to appear or go
 * before it acts on them.
 */
using ONYR.Tests.Home;
using Xunit;

namespace ONYR.Tests;

/// <summary>Parts of fights that only the developers' gallery shows.</summary>
public sealed class BattlePartsTests
{
    [Fact]
    public void FieldsOfViewFollowAnAttackAndWhatIsNoticed()
    {
        using var game = DeveloperGame.Start("BattleParts");
        game.Do("until object Cone");
        game.Do("tap text 気づく");
        game.Do("until no object Cone");
        game.Do("until object Circle");

        var unit = StageManager.Instance.UserPlayerChara!;
        // Read before the attack starts, since the test needs it twice: to notice the change, and
        // to see the radius return afterwards.
        var own = unit.Radius("Peripheral");
        game.Do("tap text 射る");
        game.World.Until(() => unit.Radius("Peripheral") != own);
        Assert.Equal(BattleCharacterGenerator.Instance.GetPlayerAttackTargetingSetting(0)!.peripheralRadius, unit.Radius("Peripheral"));
        game.World.Until(() => !unit.IsAttack && unit.Radius("Peripheral") == own);
    }

    [Fact]
    public void PagesOfStampsHoldButtonsThatAlwaysSendTheSameOne()
    {
        using var game = DeveloperGame.Start("BattleParts");
        game.Do("until object Peripheral");
        var sent = 0;
        // Another sender gives -1 and no stamp at all leaves 0, so neither passes for the expected
        // 2 or 7.
        StampManager.Instance.OnPushStampDataEvent += (sender, id) => sent = sender == StageManager.Instance.UserPlayerChara ? id : -1;
        game.Do("tap object 2");
        Assert.Equal(2, sent);
        game.Do("tap text 合図");
        game.Do("until no object 2");
        game.Do("tap object 7");
        Assert.Equal(7, sent);
    }
}

file static class Sights
{
    /// <summary>
    /// Searches inactive children too, and throws when no mesh has the name.
    /// </summary>
    public static float Radius(this BattleCharacterController character, string name) =>
        character.GetComponentsInChildren<CircleMeshRenderer>(true).First(mesh => mesh.Name == name).radius;
}
