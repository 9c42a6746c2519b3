using System;
using System.Collections;
using System.Linq;
using ONYR.Data.Code;
using ONYR.Data.Master;
using ONYR.Engine;
using ONYR.UI.Common.Base;
using ONYR.UI.Utility.Battle;
using Xunit;
using static ONYR.Tests.Raids.RaidGame;

namespace ONYR.Tests.Stages;

/// <summary>What fighters do that needs a stage around them.</summary>
public sealed class FighterTests : IDisposable
{
    private const string Ogre = "status: 20010005";

    private readonly SmallStage stage = new();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void ShotsStartAtTheSpawnPointsOfTheirGroup_IfThoseLieOnThisField()
    {
        stage.Enter("spots: { here: { groupIndex: 1, at: [[-3, 20], [3, 20]] } }", "spots: { there: { groupIndex: 2, at: [0, 20] } }");
        var attack = Own.StandardAttackData!.SkillController!;
        var option = attack.AttackSettingList[0].AddComponent<OccurObjectOption>();
        (option.objectName, option.targetingType) = ("shot_dart", OccurObjectOption.TargetingType.ONE);

        stage.World.Run(BattleCharacterGenerator.WaitCacheEffectAndOccurObject([], [option.objectName]));
        Assert.Equal([-3, 3], Fire(1, attack.PlayShotFieldCustom));
        Assert.Equal([-3, 3], Fire(1, attack.PlayShotTargetFieldCustom));
        Assert.Empty(Fire(2, attack.PlayShotFieldCustom));
        Assert.Empty(Fire(3, attack.PlayShotTargetFieldCustom));

        float[] Fire(int group, Action shoot)
        {
            option.AdditionSetting = new() { occurGroupId = group };
            shoot();
            stage.World.Frames();
            var shots = OccurObjectGenerator.Instance.GetComponentsInChildren<BattleOccurObjectController>().ToList();
            var places = shots.Select(shot => MathF.Round(shot.Transform.Position.X)).Order().ToArray();
            shots.ForEach(shot => shot.Death());
            return places;
        }
    }

    [Fact]
    public void AbilitiesChargeTheGaugeOnce_WhenTheRaidBeginsAndNotWithEachField()
    {
        var quarter = new MasterAbilityData { type = (int)AbilityTypeKind.DEFAULT_MYSTERIES_CHARGE, effect_value1 = 25 };
        CommonUI.Instance.StartRoutine(Gift());
        stage.Enter("areas: {}", "areas: {}");
        Assert.Equal(2 * 249, Own.Parameter.MysteryGauge);
        stage.TakeExit();
        Assert.Equal(2 * 249, Own.Parameter.MysteryGauge);

        IEnumerator Gift()
        {
            while (!Stage.Exists() || !Stage.UserPlayerChara.Exists()) yield return null;
            (Own.AbilityDataList, Own.Parameter.MaxMysteryGauge) = ([quarter, quarter], 999);
        }
    }

    [Fact]
    public void ALargeEnemyIsTranslucentWhileItHidesTheUnit_WhateverItsTint()
    {
        stage.Enter($"enemies: {{ ogre: {{ {Ogre}, at: [0, 30] }} }}");
        var ogre = stage.One<BattleEnemyController>("ogre");
        ogre.AIController!.ChangeActive(false);
        foreach (var (x, z, hides) in new[] { (0, 33, true), (0, 27, false), (5, 33, false), (0, 42, false), (1, 32.5f, true) })
        {
            SmallStage.StandAt(x, z);
            stage.World.Seconds(0.5f);
            ogre.SetBodyColor(new(1, 0, 0));
            stage.World.Frames();
            Assert.Equal((x, z, hides), (x, z, ogre.SkeletalController.SkeletonAnimation.Tint.A < 1));
        }
    }
}
