using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine.Extensions;
using ONYR.Data.Code;
using ONYR.Engine;
using ONYR.Tests.Stages;
using ONYR.UI.Scenes.BigBattle;
using ONYR.UI.Utility.Battle;
using ONYR.UI.Utility.StampChat;
using Xunit;
using static ONYR.Tests.Raids.RaidGame;
using State = ONYR.Battle.Combat.StateConsts.CharacterState;

namespace ONYR.Tests.Raids;

/// <summary>The HUD in a running raid.</summary>
public sealed class HudTests
{
    private const string FarImp = $"enemies: {{ imp: {{ {SmallStage.Imp}, at: [30, 0] }} }}, mission: {{ id: 1, groups: [imp] }}";

    private static SceneObject Part(string path) => HudView.Instance.SceneObject.Find("Root/" + path)!;

    private static void Suffer(BattleCharacterController character, State state, float seconds, float percent = 10) =>
        character.CharacterState
        .AddState(new() { StateType = state, TotalStateTime = seconds, PotencyPercentage = percent, AdditionalProbability = 100 }, false);

    [Fact]
    public void Skills_recharge_in_their_time_and_states_show_in_their_order()
    {
        using var stage = new SmallStage().Enter(FarImp);
        var (status, world) = (BattleStatusUIManager.Instance, stage.World);
        var (badge, wait) = (status.BadgeStatusUIList[0], Own.SkillDataList.Single(skill => skill.ActionSkillID == 1).WaitTime / 1000f);

        stage.Do("tap 263 -508");
        Assert.False(Own.CanUseSkill(1));
        world.Seconds(wait / 2);
        status.StopSkillGaute();
        world.Seconds(wait);
        status.UpdateRevivalSkillGaute();
        IsReadyAfter(wait / 2);

        Suffer(Own, State.COERCION, 2 * wait + 1, percent: 50);
        badge.UseSkillAction();
        IsReadyAfter(2 * wait);

        badge.StopSkillGaute();
        world.Seconds(wait + 1);
        badge.UpdateRevivalSkillGaute(0.4f);
        IsReadyAfter(wait);

        Suffer(Own, State.DEFENSE_UP, 1);
        Suffer(Own, State.INVINCIBLE, 9);
        Suffer(Own, State.MOVE_UP, 9);
        Assert.Equal(["icon_defense_up", "icon_move_up"], Icons());
        world.Seconds(1.5f);
        Assert.Equal(["icon_move_up"], Icons());

        static IEnumerable<string> Icons() =>
            Part("Controls/Status/States").GetComponentsInChildren<Sprite>().Select(icon => icon.SpriteName);

        void IsReadyAfter(float seconds)
        {
            world.Seconds(seconds - 0.3f);
            Assert.False(badge.CanSkillAction);
            world.Seconds(0.5f);
            Assert.True(badge.CanSkillAction && Own.CanUseSkill(1));
        }
    }

    [Fact]
    public void The_enemy_panel_belongs_to_its_target_alone()
    {
        const string Ogre = "status: 20010005, class: MID_BOSS";
        using var stage = new SmallStage().Enter(
            $"enemies: {{ first: {{ {Ogre}, at: [0, 30] }}, second: {{ {Ogre}, at: [9, 30] }}, third: {{ {Ogre}, at: [-9, 30] }} }}, "
            + "mission: { id: 1, groups: [first, second, third] }");
        var (first, second) = (stage.One<BattleEnemyController>("first"), stage.One<BattleEnemyController>("second"));
        var (manager, view) = (EnemyInformationUIManager.Instance, Part("Controls/Enemy/View"));
        var (face, bar) =
            (view.GetComponentInChildren<FacialExpressionChangeController>(true)!, view.Find("Gauge/Front")!.GetComponent<Sprite>()!);
        stage.Until(() => view.ActiveSelf, "the panel");

        FacialExpressionChangeManager.Instance.ChangeIconFacialExpression(second, FacialExpressionType.ANGER);
        stage.Beat("third");
        stage.World.Seconds(3);
        Assert.Equal((true, FacialExpressionType.NORMAL), (view.ActiveSelf, face.ActiveFacialExpressionType));

        FacialExpressionChangeManager.Instance.ChangeIconFacialExpression(first, FacialExpressionType.ANGER);
        first.SetHp(first.Parameter.MaxHp / 10);
        Assert.Equal(FacialExpressionType.ANGER, face.ActiveFacialExpressionType);
        FacialExpressionChangeManager.Instance.FinishFacialExpression(first);
        Assert.Equal(FacialExpressionType.SORROW, face.ActiveFacialExpressionType);

        manager.SetupStateController(second);
        manager.SetupTargetEnemy(second);
        first.SetHp(1);
        Suffer(first, State.DEFENSE_UP, 9);
        stage.World.Seconds(1);
        Assert.Equal(1, bar.FillAmount);
        Assert.Empty(view.Find("States")!.GetComponentsInChildren<Sprite>());
    }

    [Fact]
    public void Marks_lead_to_the_target_and_then_to_the_exit()
    {
        using var stage = new SmallStage().Enter(
            FarImp, "enemies: { other: { status: 20010001, at: [0, 30] } }, mission: { id: 2, groups: [other] }");
        var (imp, indicators) = (stage.One<BattleEnemyController>("imp"), Part("Field/Indicators"));
        stage.Do("until text 0/1");
        Assert.Equal(["iconspot_enemy_target"], Pins());
        Assert.True(indicators.FindDeep("Body")!.Transform.Position.X > 0.4f);

        var gauge = imp.ObjectInfoBoardController!.SceneObject.Find("View/Gauge")!.GetComponent<Sprite>()!;
        var alphas = new List<float> { gauge.Alpha };
        foreach (var isHit in (bool[])[true, true, false])
        {
            if (isHit) SmallStage.Hurt(imp, 1);
            stage.World.Seconds(2);
            alphas.Add(gauge.Alpha);
        }
        Assert.Equal([0, 1, 1, 0], alphas);

        stage.Beat("imp");
        stage.Do("until text 任務達成");
        Assert.Equal(["iconspot_destination"], Pins());

        IEnumerable<string> Pins() =>
            indicators.GetComponentsInChildren<Sprite>().Where(pin => pin.Depth == 1).Select(pin => pin.SpriteName);
    }

    [Fact]
    public void Controls_change_sides_at_once_and_never_leave_the_screen_blocked()
    {
        using var stage = new SmallStage().Enter(FarImp);
        var badge = BattleStatusUIManager.Instance.BadgeStatusUIList[0].Transform;
        var right = badge.Position;
        foreach (var command in (string[])["tap object Menu", "tap text 設定", "tap text 左手", "tap object Near", "key escape"])
            stage.Do(command);
        Assert.True(Maths.Same(right * new Vector3(-1, 1, 1), badge.Position));
        Assert.Equal(42.5f, BattleMainCameraController.Instance.DefaultZoom);

        stage.Do("until no text 操作する手");
        stage.Do("tap object Open");
        stage.Do("reach object E");
        StampWindowManager.Instance.ChangeDisplay(false);
        stage.Do("tap object Menu");
        stage.Do("until text 合戦の様子");
    }

    [Fact]
    public void A_guide_comes_back_on_request_and_a_beginner_who_falls_gets_up()
    {
        using var raid = new RaidGame(Tutorial);
        foreach (var command in (string[])["tap text 次へ", "tap text わかった", "tap object Guide", "reach text わかった"]) raid.Do(command);
        Assert.False(Part("Controls/Menu").ActiveSelf);
        raid.Do("tap text わかった");
        raid.Do("reach object Guide");

        Fell(Own);
        raid.Do("tap text 立ち上がる");
        raid.Do("reach object Special");
        Assert.False(Own.IsDead);
    }
}
