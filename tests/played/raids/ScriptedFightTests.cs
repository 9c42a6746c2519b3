/*
 * Plays whole raids with a scripted player and a fixed seed, and checks how they end. SetOut
 * builds a game and brings it to the first frame of control; Fight then starts the player in a
 * given style, runs the world until the outcome is decided and returns a sentence that serves as
 * the assertions' message. Director, Stage and Own are static ways into the running game, so they
 * are read before the test disposes of it.
 */
using System.Collections.Generic;
using Engine.Extensions;
using ONYR.Battle.Events;
using ONYR.Data.Code;
using ONYR.UI.Utility.Battle;
using Xunit;
using static ONYR.Tests.Raids.RaidGame;
using static ONYR.UI.Scenes.BigBattle.BigBattleManager;

namespace ONYR.Tests.Raids;

/// <summary>Every stage can be won alone with one finger at its recommended level, and none is won by waiting.</summary>
public sealed class ScriptedFightTests
{
    /// <summary>
    /// Shared by the fights here and named in their messages, so a failed fight can be played again
    /// as it was.
    /// </summary>
    private const int Seed = 1;

    /// <summary>Tutorial and trainings impose their own unit.</summary>
    public static TheoryData<int, WeaponType> Stages => new()
    {
        { Tutorial, WeaponType.LANCE }, { Training, WeaponType.LANCE }, { Scrolls, WeaponType.LANCE },
        { BurningStreet, WeaponType.SWORD }, { Procession, WeaponType.LANCE }, { Gatekeeper, WeaponType.BOW },
        { LastNight, WeaponType.SWORD },
    };

    [Theory, MemberData(nameof(Stages))]
    public void TheScriptedPlayerWins_AndTheServerAcceptsIt(int stage, WeaponType weapon)
    {
        using var raid = SetOut(stage, weapon);
        var end = Fight(raid);
        // Checked as soon as the fight is decided, before the world runs on towards the result
        // scene.
        Assert.True(Director.bigBattleStatus == BigBattleStatus.WIN, end);
        // The result is the server's: it has one only for a win that it has accepted.
        raid.World.Until(() => NavigationHelper.CompareScene(SceneType.BIG_BATTLE_RESULT_SCENE), "the result", seconds: 30);
        raid.Do("until text 獲得経験値");
    }

    [Theory, MemberData(nameof(Stages))]
    public void WhoStandsStillLosesByTimeInTheTutorial_AndElsewhereByFalling(int stage, WeaponType weapon)
    {
        using var raid = SetOut(stage, weapon);
        var end = Fight(raid, PlayStyle.Idle);
        Assert.True(Director.bigBattleStatus == BigBattleStatus.LOSE, end);
        // In the tutorial the defeat must come from the clock, at 300 seconds or later. Elsewhere
        // the player's own character must be dead, so running out of time there would fail.
        Assert.True(stage == Tutorial ? BattleTimeManager.Instance.ElapsedTime >= 300 : Own.IsDead, end);
    }

    /// <summary>With the strength of the first deck, and with that of the toughest unit that a first draw brings.</summary>
    [Theory, InlineData(249, 167), InlineData(347, 237)]
    public void WhoNeverDodgesInTheFirstRaidLosesAThirdOfTheHealth_AndStillWins(int offence, int defence)
    {
        using var raid = SetOut(BurningStreet, WeaponType.LANCE);
        (Own.Parameter.Offense, Own.Parameter.Defense) = (offence, defence);
        // The strengths are set after entering, which replaces what the level gave, and before the
        // first blow of the fight.
        var end = Fight(raid, PlayStyle.Blunt);
        Assert.True(Director.bigBattleStatus == BigBattleStatus.WIN, end);
        // Strictly less than two thirds: of 900 hit points, 599 left passes and 600 fails.
        Assert.True(Own.Parameter.Hp < Own.Parameter.MaxHp * 2 / 3, end);
    }

    /// <summary>The lance is the toughest weapon.</summary>
    [Theory, InlineData(Procession), InlineData(Gatekeeper), InlineData(LastNight)]
    public void WhoOnlyClicksFallsInEveryLaterRaid(int stage)
    {
        using var raid = SetOut(stage, WeaponType.LANCE);
        var end = Fight(raid, PlayStyle.Blunt);
        Assert.True(Own.IsDead, end);
    }

    [Fact]
    public void AFightRepeatsHitForHitByItsSeed()
    {
        // Runs two complete games one after the other and compares the lists entry by entry, so
        // order, victim, place and damage must all agree.
        Assert.Equal(Hits(), Hits());

        static List<string> Hits()
        {
            using var raid = SetOut(BurningStreet, WeaponType.BOW);
            var hits = new List<string>();
            foreach (var character in Stage.CharacterDictionary.Values)
                character.DamageStartEvent += (victim, damage) => hits.Add($"{victim.Name} at {victim.Transform.Position}: {damage}");
            // Fight runs to its end before its sentence is added, so the sentence comes last, and
            // wave, time and remaining hit points are compared too.
            hits.Add(Fight(raid));
            // Two nearly empty lists would be equal as well. One entry is the closing sentence, so
            // at least 30 hits are required.
            Assert.True(hits.Count > 30);
            return hits;
        }
    }

    private static RaidGame SetOut(int stage, WeaponType weapon)
    {
        // Starts at the title because the way in differs: the stages that impose their unit are
        // entered directly, the others through a room of one, which applies the solo strengths.
        var raid = new RaidGame(null, seed: Seed);
        if (stage is Tutorial or Training or Scrolls) raid.Enter(stage, weapon);
        else raid.EnterAlone(stage, weapon);
        return raid;
    }

    /// <summary>Says how it ended.</summary>
    private static string Fight(RaidGame raid, PlayStyle style = PlayStyle.Attentive)
    {
        ScriptedPlayer.Start(style);
        // The 800 seconds are the world's time, counted in frames of a thirtieth of a second.
        raid.World.Until(() => Director.IsDecided, $"the end of the fight with seed {Seed}", seconds: 800);
        var second = BattleTimeManager.Instance.ElapsedTime;
        return $"{Director.bigBattleStatus} with seed {Seed} in wave {Stage.CurrWaveNumber}, second {second}, hp {Own.Parameter.Hp}";
    }
}
