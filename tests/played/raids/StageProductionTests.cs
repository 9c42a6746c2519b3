/*
 * Plays single raids to check a boss's entrance, missing assets and which asset bundles the
 * tutorial loads. The first two tests change to the field with index 1, which is wave 2 and brings
 * the boss; the clock's scale shows whether time runs again afterwards. The tutorial test reads
 * the names of loaded bundles from the world's log.
 */
using System.Linq;
using System.Text.RegularExpressions;
using ONYR.Battle.Events;
using ONYR.Battle.Stage;
using ONYR.Engine;
using ONYR.Libraries.CustomSound;
using ONYR.UI.Scenes.BigBattle;
using ONYR.UI.Utility.Battle;
using Plovak.Brova.Client.AssetBundle;
using Xunit;
using static ONYR.Tests.Raids.RaidGame;

namespace ONYR.Tests.Raids;

/// <summary>What stages load and show in a real raid, also when some of it is missing.</summary>
public sealed class StageProductionTests
{
    [Fact]
    public void TimeStandsDuringABossesCutIn_AndRunsAgainHoweverItEnds()
    {
        using var raid = new RaidGame(BurningStreet);
        var appearance = BossAppearManager.Instance;
        Assert.Equal("drn_stage_village_looped", OnyrSound.Instance.GetPlayingBGMName());
        // Started as a routine so that the test can look in while the change is under way;
        // World.Run would return only at its end.
        Stage.StartRoutine(Director.ChangeBattleField(1));
        raid.World.Until(() => appearance.IsWaitProduction);
        // Both clocks are noted once time stands still, and two seconds of frames must leave them
        // unchanged.
        var (frozenAt, second) = (Clock.Time, BattleTimeManager.Instance.ElapsedTime);
        raid.World.Seconds(2);
        Assert.Equal((frozenAt, second, false), (Clock.Time, BattleTimeManager.Instance.ElapsedTime, Stage.UICamera!.Enabled));
        raid.World.Until(() => OnyrSound.Instance.GetPlayingBGMName() == "drn_castle_battle_looped");
        Assert.Equal((1, true), (Clock.Scale, Stage.UICamera.Enabled));

        var boss = (BossAppearEventData)Stage.GetBossAppearEventData(1)!.originalData;
        appearance.PlayProduction(new() { enemyId = boss.enemyId, attributeName = boss.attributeName });
        raid.World.Seconds(1);
        // Destroys the object in the middle of its production, so the normal end isn't reached.
        // Time must be running again at once, without another frame.
        appearance.SceneObject.DestroyNow();
        Assert.Equal(1, Clock.Scale);
    }

    [Fact]
    public void AFieldWhoseSceneryAndCutInAreMissingIsFoughtAllTheSame()
    {
        using var raid = new RaidGame(BurningStreet);
        raid.World.Allow("nowhere");
        // Renamed before the change of field, since the scenery's name has to be wrong by the time
        // it is loaded.
        Stage.stageInformation.stageData.battleFieldDataList[1].battleFieldObjectDataList[0].resourceName = "scenery_nowhere";
        ((BossAppearEventData)Stage.GetBossAppearEventData(1)!.originalData).attributeName = "nowhere";
        raid.World.Run(Director.ChangeBattleField(1));
        Assert.Equal((2, 1), (Stage.CurrWaveNumber, Clock.Scale));
        Assert.Equal(BigBattleManager.BigBattleStatus.BATTLE, Director.bigBattleStatus);
        // The fight goes on, but the missing scenery must still be reported as an error.
        Assert.Contains(raid.World.Errors, error => error.StartsWith("scenery_nowhere"));
    }

    [Fact]
    public void TheTutorialNeedsNothingOfTheLastDownload()
    {
        using var raid = new RaidGame(Tutorial);
        ScriptedPlayer.Start();
        raid.World.Until(() => Director.IsDecided, "the end of the fight", seconds: 300);
        // Runs on past the decision, so that bundles loaded after the fight are counted as well.
        raid.World.Seconds(10);
        var loaded = raid.World.Messages.Select(message => Regex.Match(message.Text, @"開始:  abName (\S+)").Groups[1].Value).ToHashSet();
        // Guards the next check: if the log's wording changed, the pattern would match nothing and
        // no late bundle could be found.
        Assert.Contains("scenery_pass", loaded);
        var late = AssetBundleDownloader.AfterTutorialDownloadList.Select(package => package.AssetBundleName).Intersect(loaded);
        Assert.True(!late.Any(), string.Join(' ', late));
    }
}
