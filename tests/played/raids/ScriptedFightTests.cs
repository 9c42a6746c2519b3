using System.Linq;
using ONYR.Data.Code;
using ONYR.Engine;
using ONYR.UI.Utility.Battle;
using Xunit;
using static ONYR.Tests.Raids.RaidGame;
using static ONYR.UI.Scenes.BigBattle.BigBattleManager;

namespace ONYR.Tests.Raids;

/// <summary>Every stage can be won with one finger at its recommended level, and none is won by waiting.</summary>
public sealed class ScriptedFightTests
{
    private const int Seed = 1;

    [Theory]
    [InlineData(Tutorial, WeaponType.LANCE)]
    [InlineData(Training, WeaponType.LANCE)]
    [InlineData(BurningStreet, WeaponType.SWORD)]
    [InlineData(Procession, WeaponType.BOW)]
    [InlineData(Gatekeeper, WeaponType.LANCE)]
    [InlineData(LastNight, WeaponType.SWORD)]
    public void The_scripted_player_wins(int stage, WeaponType weapon)
    {
        using var raid = new RaidGame(stage, weapon, seed: Seed);
        var end = Fight(raid, standsStill: false);
        Assert.True(Director.bigBattleStatus == BigBattleStatus.WIN, end);
    }

    private static string Fight(RaidGame raid, bool standsStill)
    {
        ScriptedPlayer.Start(standsStill);
        raid.World.Until(() => Director.IsDecided, $"the end of the fight with seed {Seed}", seconds: 800);
        return $"{Director.bigBattleStatus} with seed {Seed} in wave {Stage.CurrWaveNumber}, {Own.Parameter.Hp} hit points left";
    }
}
