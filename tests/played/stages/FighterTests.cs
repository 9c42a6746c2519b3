/*
 * Tries shots, the gauge and the drawing of fighters on a small stage without a whole raid. The
 * test framework makes a new instance for each test and disposes of it afterwards, so the stage
 * field is never shared between tests. A test first enters its fields, then sets up its fighters,
 * lets the world run for some frames or seconds, and reads the outcome from the live objects.
 */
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
        // Group 1 has two points on the field that is entered, at x -3 and 3. Group 2 lies on the
        // field after it, and group 3 is nowhere, so neither of those may give a shot.
        stage.Enter("spots: { here: { groupIndex: 1, at: [[-3, 20], [3, 20]] } }", "spots: { there: { groupIndex: 2, at: [0, 20] } }");
        var attack = Own.StandardAttackData!.SkillController!;
        var option = attack.AttackSettingList[0].AddComponent<OccurObjectOption>();
        (option.objectName, option.targetingType) = ("shot_dart", OccurObjectOption.TargetingType.ONE);

        // The shot's object has to be loaded before the attack can bring it out.
        stage.World.Run(BattleCharacterGenerator.WaitCacheEffectAndOccurObject([], [option.objectName]));
        Assert.Equal([-3, 3], Fire(1, attack.PlayShotFieldCustom));
        Assert.Equal([-3, 3], Fire(1, attack.PlayShotTargetFieldCustom));
        Assert.Empty(Fire(2, attack.PlayShotFieldCustom));
        Assert.Empty(Fire(3, attack.PlayShotTargetFieldCustom));

        // Fires once for a group and returns the rounded x of each shot, in rising order. The
        // shots are ended before it returns, or the next call would count them again.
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
        // Started before the stage is entered, so that it waits for the player's unit and gives it
        // the abilities before the raid begins and charges the gauge.
        CommonUI.Instance.StartRoutine(Gift());
        stage.Enter("areas: {}", "areas: {}");
        // Of 620 points, 15 and 17 %, each rounded down.
        Assert.Equal(93 + 105, Own.Parameter.MysteryGauge);
        // The second field must leave the gauge at 198. A charge for each field would show here as
        // a higher number.
        stage.TakeExit();
        Assert.Equal(93 + 105, Own.Parameter.MysteryGauge);

        IEnumerator Gift()
        {
            while (!Stage.Exists() || !Stage.UserPlayerChara.Exists()) yield return null;
            (Own.AbilityDataList, Own.Parameter.MaxMysteryGauge) = ([Charge(15), Charge(17)], 620);
        }

        static MasterAbilityData Charge(int percent) =>
            new() { type = (int)AbilityTypeKind.DEFAULT_MYSTERIES_CHARGE, effect_value1 = percent };
    }

    [Fact]
    public void ALargeEnemyStaysSolid_AndTheUnitBehindItIsDrawnThroughIt()
    {
        stage.Enter($"enemies: {{ ogre: {{ {Ogre}, at: [0, 30] }} }}");
        var ogre = stage.One<BattleEnemyController>("ogre");
        // Without its mind the ogre stays at 30, with the player's unit behind it at 33.
        ogre.AIController!.ChangeActive(false);
        SmallStage.StandAt(0, 33);
        stage.World.Seconds(0.5f);
        Assert.Equal(1, ogre.SkeletalController.SkeletonAnimation.Tint.A);
        var list = stage.World.World.Get<DrawList>();
        list.Build();
        var shaders = list.Calls.ToArray().Select(call => call.Material.Exists() ? call.Material.Shader : "").ToList();
        // Takes the last place of each shader in the order of drawing. A missing one gives -1, so
        // the chain below proves that all three are there and that Through comes last.
        var last = new[] { Shader.Sought, Shader.Figure, Shader.Through }.Select(shader => shaders.LastIndexOf(shader)).ToList();
        Assert.True(last[0] >= 0 && last[0] < last[1] && last[1] < last[2], string.Join(", ", last));
    }
}
