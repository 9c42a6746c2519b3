/*
 * Plays short fights and checks that the HUD shows and obeys the state of the battle: skill
 * badges, state icons, the enemy panel, markers, menus and gestures. A test enters a SmallStage or
 * a RaidGame of its own, which ends with the test, and then acts either by commands through Do or
 * by direct calls on managers and characters. Game time passes in Seconds and Until, after which
 * the test reads the managers or the scene objects that Part finds. Own, Director, Part and the
 * manager instances belong to the running battle, so the stage or raid has to be entered before
 * they are used.
 */
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine.Extensions;
using ONYR.Battle.Events;
using ONYR.Data.Code;
using ONYR.Engine;
using ONYR.Tests.Stages;
using ONYR.Tools;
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
    /// <summary>
    /// The imp's group is the whole mission, so the fight goes on until a test fells it. It stands
    /// 30 along the first axis, where other tests put their enemies along the second. Doubled
    /// braces are plain ones in the finished text.
    /// </summary>
    private const string FarImp = $"enemies: {{ imp: {{ {SmallStage.Imp}, at: [30, 0] }} }}, mission: {{ id: 1, groups: [imp] }}";

    /// <summary>
    /// Looks under the HUD of the current fight at each call. A wrong path isn't reported here, but
    /// fails where the caller uses the result.
    /// </summary>
    private static SceneObject Part(string path) => HudView.Instance.SceneObject.Find("Root/" + path)!;

    /// <summary>
    /// The probability of 100 is there so that a state doesn't depend on luck, as the tests go on
    /// as if it had taken hold. The percentage matters to few callers, such as the one that slows
    /// the recharge.
    /// </summary>
    private static void Suffer(BattleCharacterController character, State state, float seconds, float percent = 10) =>
        character.CharacterState
        .AddState(new() { StateType = state, TotalStateTime = seconds, PotencyPercentage = percent, AdditionalProbability = 100 }, false);

    [Fact]
    public void SkillsRechargeInTheirTime_AndStatesShowInTheirOrder()
    {
        // The imp stays alive throughout, so that no end of the mission cuts the long waits short.
        using var stage = new SmallStage().Enter(FarImp);
        var (status, world) = (BattleStatusUIManager.Instance, stage.World);
        // WaitTime is divided by 1000 to suit world.Seconds: 20000 becomes 20.
        var (badge, wait) = (status.BadgeStatusUIList[0], Own.SkillDataList.Single(skill => skill.ActionSkillID == 1).WaitTime / 1000f);

        stage.Do("tap object Skills/Right/Badge");
        Assert.False(Own.CanUseSkill(1));
        // Half the time passes, then the gauge is stopped for a whole wait. Had it gone on
        // meanwhile, the badge would be ready too early for the first check in IsReadyAfter. Once
        // resumed, it needs just the other half.
        world.Seconds(wait / 2);
        status.StopSkillGaute();
        world.Seconds(wait);
        status.UpdateRevivalSkillGaute();
        IsReadyAfter(wait / 2);

        // It ends with a quarter of the cover left, which again takes the whole time.
        Suffer(Own, State.COERCION, wait, percent: 25);
        badge.UseSkillAction();
        // So two waits in all: with a wait of 20 seconds the state ends at 20 and the badge is
        // ready at 40, looked at after 39.7 and 40.2.
        IsReadyAfter(2 * wait);

        // The badge is ready at this point. Resuming it with 0.4 covers it again, and from there a
        // full wait has to pass, not 0.4 of one.
        badge.StopSkillGaute();
        world.Seconds(wait + 1);
        badge.UpdateRevivalSkillGaute(0.4f);
        IsReadyAfter(wait);

        Suffer(Own, State.DARKNESS, 1);
        var veil = DarknessScreenEffectManager.Instance.SpriteTween.SceneObject;
        stage.Until(() => veil.ActiveSelf, "the darkness");
        stage.Until(() => !veil.ActiveSelf, "the light");

        Suffer(Own, State.DEFENSE_UP, 1);
        // The first of these two has no place in the row. The second has one, but no icon for it.
        Suffer(Own, State.INVINCIBLE, 9);
        Suffer(Own, State.SAFETY, 9);
        Suffer(Own, State.MOVE_UP, 9);
        Assert.Equal(["A icon_defense_up", "C icon_move_up"], Icons());
        // By now the state of one second is over and the row closes up. SAFETY takes the first
        // place, still without an icon, and MOVE_UP goes from C to B.
        world.Seconds(1.5f);
        Assert.Equal(["B icon_move_up"], Icons());

        // The object's name tells the place in the row and the sprite's name the icon, so one
        // comparison covers both, and the order too.
        static IEnumerable<string> Icons() =>
            Part("Controls/Status/States").GetComponentsInChildren<Sprite>().Select(icon => $"{icon.Name} {icon.SpriteName}");

        // Looks 0.3 seconds before the given time and 0.2 after it, so the time must be longer
        // than 0.3, and the next step starts 0.2 late. At the end the badge and the unit must
        // agree.
        void IsReadyAfter(float seconds)
        {
            world.Seconds(seconds - 0.3f);
            Assert.False(badge.CanSkillAction);
            world.Seconds(0.5f);
            Assert.True(badge.CanSkillAction && Own.CanUseSkill(1));
        }
    }

    [Fact]
    public void AClickOnWhoLiesOnTheGroundCountsWhenTheUnitGetsUp_UnlessThatTakesLongOrTheFieldChanges()
    {
        // The first blow keeps the unit down for so long that the click lapses: it is up after 2.5
        // seconds, with the skill unused. The second lasts 0.8 seconds, and there the click is
        // kept.
        using var stage = new SmallStage().Enter(FarImp);
        Own.Blow(2, null);
        stage.Do("tap object Skills/Right/Badge");
        stage.World.Seconds(2.5f);
        Assert.Equal((false, true), (Own.IsHelpless, Own.CanUseSkill(1)));

        Own.Blow(0.8f, null);
        stage.Do("tap object Skills/Right/Badge");
        Assert.True(Own.IsHelpless);
        // A skill that can't be used any more is the sign that it has just been used.
        stage.World.Until(() => !Own.CanUseSkill(1), "the skill", seconds: 1);
        stage.World.Until(() => Own.IsWait, "its end", seconds: 9);

        Own.UpdateMysteryGauge(Own.Parameter.MaxMysteryGauge);
        stage.World.Seconds(1);
        ClickTheSpecialMove();
        // The status changes after the click but before the unit is up. The click must then be
        // dropped, with the gauge still full. Back in BATTLE the same click works, which shows
        // that the status made the difference.
        Director.bigBattleStatus = BigBattleManager.BigBattleStatus.BATTLEFIELD_TRANSITION;
        stage.World.Seconds(2);
        Assert.Equal((false, false, Own.Parameter.MaxMysteryGauge), (Own.IsHelpless, Own.IsMysteryAttack, Own.Parameter.MysteryGauge));
        Director.bigBattleStatus = BigBattleManager.BigBattleStatus.BATTLE;
        ClickTheSpecialMove();
        stage.World.Until(() => Own.IsMysteryAttack, "the special move", seconds: 1);

        void ClickTheSpecialMove()
        {
            // The unit is still down when the click comes, as the last line makes sure. Otherwise
            // the test would check a plain click and not a kept one.
            Own.Down(null);
            stage.World.Seconds(0.8f);
            stage.Do("tap object Own/Special");
            Assert.True(Own.IsHelpless);
        }
    }

    [Fact]
    public void TheEnemyPanelBelongsToItsTargetAlone()
    {
        const string Ogre = "status: 20010005, class: MID_BOSS";
        using var stage = new SmallStage().Enter(
            $"enemies: {{ first: {{ {Ogre}, at: [0, 30] }}, second: {{ {Ogre}, at: [9, 30] }}, third: {{ {Ogre}, at: [-9, 30] }} }}, "
            + "mission: { id: 1, groups: [first, second, third] }");
        // Only these two are needed as objects. The third is there to fall, which mustn't close
        // the panel of the first.
        var (first, second) = (stage.One<BattleEnemyController>("first"), stage.One<BattleEnemyController>("second"));
        var (manager, view) = (EnemyInformationUIManager.Instance, Part("Controls/Enemy/View"));
        var (face, bar) =
            (view.GetComponentInChildren<FacialExpressionChangeController>(true)!, view.Find("Gauge/Front")!.GetComponent<Sprite>()!);
        stage.Until(() => view.ActiveSelf, "the panel");

        // The second isn't the panel's target, so its anger mustn't reach the face shown there.
        FacialExpressionChangeManager.Instance.ChangeIconFacialExpression(second, FacialExpressionType.ANGER);
        stage.Beat("third");
        stage.World.Seconds(3);
        Assert.Equal((true, FacialExpressionType.NORMAL), (view.ActiveSelf, face.ActiveFacialExpressionType));

        FacialExpressionChangeManager.Instance.ChangeIconFacialExpression(first, FacialExpressionType.ANGER);
        // With a tenth of its life left the target looks sorrowful, but an expression under way
        // goes first. SORROW therefore shows only once the anger is finished.
        first.SetHp(first.Parameter.MaxHp / 10);
        Assert.Equal(FacialExpressionType.ANGER, face.ActiveFacialExpressionType);
        FacialExpressionChangeManager.Instance.FinishFacialExpression(first);
        Assert.Equal(FacialExpressionType.SORROW, face.ActiveFacialExpressionType);

        // From here the panel belongs to the second, which is unhurt. Neither the first one's loss
        // of life nor its new state may show, so the bar stays full and the row of states empty.
        manager.SetupStateController(second);
        manager.SetupTargetEnemy(second);
        first.SetHp(1);
        Suffer(first, State.DEFENSE_UP, 9);
        stage.World.Seconds(1);
        Assert.Equal(1, bar.FillAmount);
        Assert.Empty(view.Find("States")!.GetComponentsInChildren<Sprite>());
    }

    [Fact]
    public void TheEnemyPanelGoesToWhoComesAndFromWhoFalls()
    {
        // The imp alone gets no panel. The ogre comes at second 2 and the gate at second 4, and
        // the gate retreats at 12, which empties the panel without a fall.
        using var stage = new SmallStage().Enter(
            $"enemies: {{ imp: {{ {SmallStage.Imp}, at: [0, 30] }}, "
            + "ogre: { status: 20010005, class: MID_BOSS, hidden: true, at: [9, 30] }, "
            + "gate: { status: 20010006, class: MID_BOSS, hidden: true, at: [-9, 30] } }, "
            + "events: { first: { Appear: [ogre], when: second 2 }, second: { Appear: [gate], when: second 4 }, "
            + "flight: { Retreat: [gate], when: second 12 } }, mission: { id: 1, groups: [imp] }");
        var view = Part("Controls/Enemy/View");
        stage.World.Seconds(1);
        Assert.False(view.ActiveSelf);
        stage.Until(() => view.ActiveSelf, "the panel");
        // By now the gate has come as well, but the panel keeps to the ogre until that one falls.
        stage.World.Seconds(3);
        Assert.Equal("朱鬼", Name());
        stage.Beat("ogre");
        stage.Until(() => view.ActiveSelf && Name() == "鉄門", "the next one");
        stage.Until(() => !view.ActiveSelf, "the empty panel");

        string Name() => view.Find("Name")!.GetComponent<Label>()!.Text;
    }

    [Fact]
    public void MarksLeadToTheTargetAndThenToTheExit()
    {
        // Each text describes one field. The second is needed for the way out to open once the
        // first is won.
        using var stage = new SmallStage().Enter(
            FarImp, "enemies: { other: { status: 20010001, at: [0, 30] } }, mission: { id: 2, groups: [other] }");
        var (imp, indicators) = (stage.One<BattleEnemyController>("imp"), Part("Field/Indicators"));
        stage.Do("until text 0/1");
        Assert.Equal(["iconspot_enemy_target"], Pins());
        // The imp is far off along the first axis, so its pointer has to lie towards the right.
        Assert.True(indicators.FindDeep("Body")!.Transform.Position.X > 0.4f);

        // A lesser enemy's name comes and fades with its gauge.
        var board = imp.ObjectInfoBoardController!.SceneObject;
        var (gauge, name) = (board.Find("View/Gauge")!.GetComponent<Sprite>()!, board.Find("View/Name")!.GetComponent<Label>()!);
        var alphas = new List<float> { gauge.Alpha };
        // Each round ends two seconds after its hit, if it has one. The gauge is still there two
        // seconds after the second hit and gone after four, and the name has the same alpha in
        // every round.
        foreach (var isHit in (bool[])[true, true, false])
        {
            if (isHit) SmallStage.Hurt(imp, 1);
            stage.World.Seconds(2);
            alphas.Add(gauge.Alpha);
            Assert.Equal(gauge.Alpha, name.Colour.A);
        }
        Assert.Equal([0, 1, 1, 0], alphas);

        stage.Beat("imp");
        stage.Do("until text 任務達成");
        Assert.Equal(["iconspot_destination"], Pins());

        // Only sprites of depth 1 count, as the indicators consist of other sprites too.
        IEnumerable<string> Pins() =>
            indicators.GetComponentsInChildren<Sprite>().Where(pin => pin.Depth == 1).Select(pin => pin.SpriteName);
    }

    [Fact]
    public void ControlsChangeSidesAtOnce_AndNeverLeaveTheScreenBlocked()
    {
        using var stage = new SmallStage().Enter(FarImp);
        var badge = BattleStatusUIManager.Instance.BadgeStatusUIList[0].Transform;
        // Taken before the hand changes, as the check below compares the new place with its mirror
        // image.
        var right = badge.Position;
        foreach (var command in (string[])["tap object Menu", "tap text 設定", "tap text 左手", "tap object Near", "key escape"])
            stage.Do(command);
        // Only the first coordinate changes its sign: (250, -300, 0) becomes (-250, -300, 0). This
        // is read before the wait for the settings to go, so the controls can't have waited for
        // that.
        Assert.True(Maths.Same(right * new Vector3(-1, 1, 1), badge.Position));
        Assert.Equal(42.5f, BattleMainCameraController.Instance.DefaultZoom);

        stage.Do("until no text 操作する手");
        stage.Do("tap object Stamps/Place/Open");
        stage.Do("reach object E");
        // The window is closed by a call and not by a tap. If it left anything over the screen,
        // the tap on the menu would fail.
        StampWindowManager.Instance.ChangeDisplay(false);
        stage.Do("tap object Menu");
        stage.Do("until text 合戦の様子");
    }

    [Fact]
    public void TheLastTenSecondsAreAnnounced_AlsoWhenTheClockSkipsTheTenth()
    {
        using var raid = new RaidGame(Training);
        // Notices take turns, and the mission's comes first.
        raid.Do("until object dks_mission_insert");
        raid.Do("until no object dks_mission_insert");
        var clock = BattleTimeManager.Instance;
        // Elapsed and remaining time add up to the whole length, so this leaves 9 seconds: with 20
        // gone and 280 left it sets 291. The moment with ten left never comes.
        clock.SetDebugTime(clock.ElapsedTime + clock.GetBattleRemainingTime() - 9);
        raid.Do("until text 急げ");
    }

    [Fact]
    public void WithoutARoomTheFightAndItsClockStandStill_BehindAllWindowsOfTheMenu_AndWhileItAsksWhetherToQuit()
    {
        using var raid = new RaidGame(Training);
        raid.World.Seconds(4);
        raid.Do("tap object Menu");
        raid.Do("reach text 設定");
        // Both are read with the menu already open. The game's clock must not move at all from
        // here, hence the check for equality.
        var (time, elapsed) = (Clock.Time, BattleTimeManager.Instance.ElapsedTime);
        foreach (var command in (string[])["tap text 設定", "tap text 左手", "wait 3"]) raid.Do(command);
        Assert.Equal(time, Clock.Time);
        foreach (var command in (string[])["key escape", "tap object Menu", "tap text 撤退する", "reach text やめる"]) raid.Do(command);
        // Between closing the settings and opening the menu again the fight may run for a moment,
        // so the time is taken anew.
        time = Clock.Time;
        raid.World.Seconds(20);
        Assert.Equal(time, Clock.Time);

        raid.Do("tap text やめる");
        raid.Do("reach object Menu");
        raid.World.Seconds(3);
        // Had the fight's clock run on during the 20 seconds of the question, the difference would
        // be far above 6. The lower limit shows that it runs again.
        Assert.InRange(BattleTimeManager.Instance.ElapsedTime - elapsed, 1, 6);
        Assert.InRange(Clock.Time - time, 2.9, 3.5);

        // The window's close button lies right above the menu's, and asks. Pressed once more it quits.
        Assert.False(World.Current.MayQuit!());
        raid.Do("reach text 終了する");
        // The question of whether to quit holds the clock too.
        time = Clock.Time;
        raid.World.Seconds(3);
        Assert.Equal(time, Clock.Time);
        Assert.True(World.Current.MayQuit());
    }

    [Fact]
    public void NoMarkOfTheFingerStaysWhenTheFightTakesTheGesturesAway()
    {
        using var stage = new SmallStage().Enter(FarImp);
        var marks = TomoeController.Instance;
        // A finger that moves away brings up the small mark, one that stays the large one.
        foreach (var (way, mark) in ((string, TomoeEffectData)[])[("200 0", marks.Small), ("0 0", marks.Large)])
        {
            foreach (var command in (string[])["press 0 0", "move " + way, "wait 0.7"]) stage.Do(command);
            Assert.True(mark.EffectRootObject.ActiveSelf);
            // The gestures stop while the finger is still down, so the release comes too late to
            // clear the mark. They are started again for the next round.
            Director.StopGesture();
            stage.Do("release " + way);
            stage.World.Seconds(1);
            Assert.False(mark.EffectRootObject.ActiveSelf);
            Director.StartGesture();
        }
    }

    [Fact]
    public void ASkillForAFriendWaitsForTheChoice_AndTheNextClickAttacks()
    {
        using var raid = new RaidGame(Training);
        HudRehearsal.Show("calm");
        var ally = RaidGame.Stage.ExistPlayerList.Single(member => member != Own);
        // Makes the skill one for friends, so that a tap on its badge opens the choice of a member
        // instead of using it.
        Own.SkillDataList.Single(skill => skill.ActionSkillID == 1).AttackController!.IsTargetFriend = true;
        Ask();
        // Leaving the choice costs nothing: the window takes no clicks, and the skill can still be
        // used.
        raid.Do("key escape");
        raid.World.Seconds(1);
        Assert.False(RemoteControl.CanTouch("object MemberSelect/Window/Second"));
        Ask();
        Assert.True(Own.CanUseSkill(1));
        // The blow falls while the choice is open, so the friend is chosen by a unit on the
        // ground. The choice must be kept until it gets up, and only then is the skill used, on
        // that friend.
        Own.Blow(0.8f, null);
        raid.Do("tap object MemberSelect/Window/Second");
        Assert.True(Own.IsHelpless && Own.CanUseSkill(1));
        raid.World.Until(() => !Own.CanUseSkill(1), "the skill", seconds: 1);
        Assert.Equal(ally, Own.TargetFriend);
        raid.World.Until(() => Own.IsWait, "the end of the skill", seconds: 5);
        raid.World.Seconds(0.5f);
        // A plain click must attack again and not be taken for another choice.
        raid.Do("tap 0 0");
        raid.World.Until(() => !Own.IsWait, "the attack", seconds: 1);

        void Ask()
        {
            raid.Do("tap object Skills/Right/Badge");
            raid.World.Seconds(1);
        }
    }

    [Fact]
    public void ASkillForAFriendWhoLeavesBeforeTheUnitGetsUpIsntUsed()
    {
        using var raid = new RaidGame(Training);
        HudRehearsal.Show("calm");
        Own.SkillDataList.Single(skill => skill.ActionSkillID == 1).AttackController!.IsTargetFriend = true;
        raid.Do("tap object Skills/Right/Badge");
        raid.World.Seconds(1);
        Own.Blow(0.8f, null);
        raid.Do("tap object MemberSelect/Window/Second");
        // The friend goes after being chosen but while the unit is still down. When it is up, the
        // skill must be unused and ready.
        RaidGame.Stage.ExistPlayerList.Single(member => member != Own).SceneObject.Destroy();
        raid.World.Seconds(1);
        Assert.Equal((false, true), (Own.IsHelpless, Own.CanUseSkill(1)));
    }

    [Fact]
    public void TheControlsOfAFullPartyKeepApart_AndOnTheScreenForBothHands()
    {
        using var raid = new RaidGame(Training);
        HudRehearsal.Show("party");
        raid.World.Seconds(4);
        foreach (var hand in (BattleUIPlacementType[])[BattleUIPlacementType.RIGHT, BattleUIPlacementType.LEFT])
        {
            HudRehearsal.Show("crowded");
            BattleUIObjectPlacementManager.Instance.ChangeBattleUIPlacementType(hand);
            raid.World.Seconds(1);
            string[] parts = ["Menu", "Mission/Bar", "Enemy/View", "Members/Boards", "Status/States", "Status/Own/Life",
                "Status/Own/Special/Face", "Status/Skills/Right/Badge/Icon", "Status/Skills/Centre/Badge/Icon"];
            // All boxes are measured in the space of the controls, so that they can be compared. A
            // part without bounds throws here, so each one has to be showing.
            var boxes = parts
                .Select(part => (part, Box: WidgetBounds.Of(Part("Controls/" + part), Part("Controls").Transform)!.Value)).ToList();
            // The origin is the middle of the screen, so a width of 640 reaches from -320 to 320.
            Assert.DoesNotContain(boxes, one => one.Box.X < -320 || one.Box.Right > 320
                || one.Box.Y < -GameScreen.LayoutHeight / 2 || one.Box.Top > GameScreen.LayoutHeight / 2);
            // Boxes may touch but not overlap: one from 0 to 10 and one from 10 to 20 are apart.
            // Comparing text with an empty one makes a failure name all the pairs, each of them
            // twice.
            Assert.Equal("", string.Concat(from a in boxes
                                           from b in boxes
                                           where a != b && a.Box.X < b.Box.Right && b.Box.X < a.Box.Right && a.Box.Y < b.Box.Top
                                               && b.Box.Y < a.Box.Top
                                           select $"{a.part} on {b.part} ({hand}). "));
        }
    }

    [Fact]
    public void AClickThatSlipsAttacks_AndTheWheelAlsoWidensTheView()
    {
        using var stage = new SmallStage().Enter(FarImp);
        // The finger moves by 26 and is up again after 0.05 seconds, which still has to count as a
        // click.
        foreach (var command in (string[])["press 0 0", "move 26 0", "wait 0.05", "release 26 0"]) stage.Do(command);
        stage.World.Until(() => Own.IsAttack, "the attack", seconds: 0.2f);
        stage.Do("wheel 0 0 -3");
        Assert.Equal(50, BattleMainCameraController.Instance.DefaultZoom);
    }

    [Fact]
    public void TheStripTurnsAMidBossRareOnTheWayToIt()
    {
        using var stage = new SmallStage().Enter(FarImp,
            "enemies: { ogre: { status: 20010005, class: MID_BOSS, at: [0, 30] } }, mission: { id: 2, groups: [ogre] }");
        stage.Beat("imp");
        stage.Do("until text 任務達成");
        // Set by hand while the unit is still in the first field, so that it is there when the
        // strip to the second one shows.
        MissionManager.Instance.BattleMissionDataDic[2].CompleteConditionIndex = 1;
        SmallStage.StandAt(0, -9);
        stage.Do("until text 次の陣へ");
        // The plain icon has to be seen first, or the test would pass without any turn.
        Assert.True(Shows("icon_boss1"));
        stage.Until(() => Shows("icon_boss2"), "the rare icon");

        static bool Shows(string icon) => Part("FieldChange").GetComponentsInChildren<Sprite>().Exists(one => one.SpriteName == icon);
    }

    [Fact]
    public void AGuideComesBackOnRequest_AndABeginnerWhoFallsGetsUp()
    {
        using var raid = new RaidGame(Tutorial);
        foreach (var command in (string[])["tap text 次へ", "tap text わかった", "tap object Guide", "tap text 次へ"]) raid.Do(command);
        // While the guide is open the menu is hidden, and it takes the guide's last button to
        // bring the controls back.
        Assert.False(Part("Controls/Menu").ActiveSelf);
        raid.Do("tap text わかった");
        raid.Do("reach object Guide");

        Fell(Own);
        raid.Do("tap text 立ち上がる");
        raid.Do("reach object Special");
        Assert.False(Own.IsDead);
    }
}
