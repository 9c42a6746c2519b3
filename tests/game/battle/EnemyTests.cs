/*
 * Lets enemies from the built packages fight in an EnemyArena and checks their moves, their
 * reactions to hits, their changes of form and the tasks of their behaviour trees. The arena makes
 * units and enemies that wait. A test then either switches on the enemy's mind, which chooses the
 * moves by itself, or calls a move or a hit directly, and lets frames pass until a state is
 * reached. Settings such as hit points are made before the mind is switched on, since it acts on
 * them from its first frame. Two of the tests play the part of a member's client, which follows an
 * enemy that another one moves.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using ONYR.Battle.Stage;
using ONYR.Engine;
using ONYR.Network.Realtime;
using ONYR.UI.Utility.Battle;
using Xunit;
using static ONYR.Battle.Combat.StateConsts;
using static ONYR.Tests.EnemyArena;

namespace ONYR.Tests;

public sealed class EnemyTests : IDisposable
{
    private readonly EnemyArena arena = new();

    public void Dispose() => arena.Dispose();

    /// <param name="harmless">
    /// The moves that don't reach a unit who stands still: roars, and those that it outwaits or is too near for.
    /// </param>
    [Theory]
    [InlineData(Imp, "")]
    [InlineData(Thief, "62")]
    [InlineData(Crab, "")]
    [InlineData(Swallow, "")]
    [InlineData(Mayfly, "")]
    [InlineData(Fox, "")]
    [InlineData(Ogre, "75")]
    [InlineData(Serpent, "85")]
    [InlineData(Tengu, "94 95")]
    [InlineData(Armour, "103 105")]
    [InlineData(GateKeeper, "112 115")]
    [InlineData(Tiger, "135")]
    [InlineData(Mistress, "125")]
    [InlineData(Spider, "145")]
    [InlineData(Dragon, "155")]
    [InlineData(Crow, "165")]
    [InlineData(Lion, "175")]
    public void EachEnemyUsesEachOfItsMoves_AndNoneHurtsWithoutATell(int enemyId, string harmless)
    {
        // The walls are 1 thick, so their inner faces lie at 8 and 12 and enclose a field of 16 by
        // 24. No one can run out of reach for good.
        foreach (var side in (int[])[-1, 1])
        {
            Wall(8.5f * side, 0, 1, 30);
            Wall(0, 12.5f * side, 30, 1);
        }
        var (unit, enemy) = (arena.Unit(), arena.Enemy(enemyId, z: 6));
        var moves = enemy.AttackDataList.Select(attack => attack.AttackId).Where(id => id != TenguLands).ToList();
        // A move leaves the first set when the enemy uses it and the second when it hurts the
        // unit. Splitting an empty string gives one empty word, which matches no id, so every move
        // then has to be felt.
        var (unused, unfelt) = (moves.ToHashSet(), moves.Where(id => !harmless.Split(' ').Contains($"{id}")).ToHashSet());
        // The start of each move is kept by its id. The shortest tell begins at the largest
        // number, so if nothing is ever felt the range check at the end fails too.
        var (began, wasAttacking, shortestTell) = (new Dictionary<int, double>(), false, double.MaxValue);
        unit.HitReceiver.HitEnterEvent += hit =>
        {
            if (hit.CharaController != enemy || hit.attackParameter.hitType != HitType.DAMAGE) return;
            // Remove is true for the first hit of a move alone, so later hits of a series, which
            // come without a tell of their own, don't count. The start has to be noted by then,
            // which happens after the frame in which the move begins.
            if (unfelt.Remove(hit.AttackData!.AttackId)) shortestTell = Math.Min(shortestTell, Clock.Time - began[hit.AttackData.AttackId]);
        };
        // Its move 42 heals others.
        if (enemyId == Mayfly)
        {
            // The imp gives the mayfly someone to heal. It goes into the stage's list of the
            // living, and its recovery stands in for a hit on the unit.
            var kin = arena.Enemy(Imp, x: 3, z: 6);
            kin.RecoveryHpEvent += (_, _) => unfelt.Remove(42);
            arena.World.Make<StageManager>().LivingEnemyList.Add(kin);
        }
        // Some moves wait for half the hit points, others for anger.
        enemy.Parameter.Hp /= 2;
        enemy.AIController!.ChangeActive(true);

        // The loop ends as soon as both sets are empty. The 7200 frames are the limit for a mind
        // that chooses by itself and may take long to come to its last move.
        for (var frame = 0; frame < 240 * 30 && unused.Count + unfelt.Count > 0; frame++)
        {
            // Anger is filled up again in each frame, because it may be spent or reset by a move
            // that waits for it.
            enemy.EnemyParameter.AngerPoint = 1000;
            // The one who flees has to be chased.
            if (enemyId == Thief) unit.Transform.Position = Maths.MoveTowards(unit.Transform.Position, enemy.Transform.Position, 0.1f);
            arena.World.Frames();
            // A tengu that has turned into a swallow is switched off, and what it attacked with
            // last must not count as a move in progress.
            var isAttacking = enemy.SceneObject.ActiveSelf && enemy.IsAttack;
            // The time is taken only when an attack follows a frame without one, so the frames in
            // between don't move the start.
            if (isAttacking && !wasAttacking) began[enemy.CurrAttackData!.AttackId] = Clock.Time;
            if (isAttacking) unused.Remove(enemy.CurrAttackData!.AttackId);
            wasAttacking = isAttacking;
        }
        // The sets are compared as strings, so a failure names the ids of the moves that were
        // never used or never felt.
        Assert.Equal(("", ""), (string.Join(' ', unused), string.Join(' ', unfelt)));
        // A large enemy has to show its move for at least 0.95 seconds before it hurts, a smaller
        // one for 0.55.
        Assert.InRange(shortestTell, enemy.AppearanceSize > 1 ? 0.95 : 0.55, 5);
        Assert.DoesNotContain(arena.World.Messages, message => message.Level == LogLevel.Warning);
    }

    [Fact]
    public void HitsBringHateAndAnger_AndOnlyStrongOnesStagger()
    {
        var (unit, ogre) = (arena.Unit(), arena.Enemy(Ogre, z: 3));
        // It ignores a stagger of up to 60, and endures 120 in all. The first hit makes it notice the unit, with a hate of 10.
        arena.Hit(ogre, unit, stagger: 60);
        Assert.Equal((10, 3, unit, false),
            (ogre.EnemyParameter.GetHate(unit), ogre.EnemyParameter.AngerPoint, ogre.TargetChara, ogre.IsDamage));
        // The hate is 50 at a coefficient of 100, so 170 adds 85 to the 10 from before. A stagger
        // of 61 is the first that counts, but it stays below the 120 that the ogre endures.
        arena.Hit(ogre, unit, stagger: 61, coefficient: 170);
        Assert.Equal((95, 9, false), (ogre.EnemyParameter.GetHate(unit), ogre.EnemyParameter.AngerPoint, ogre.IsDamage));
        ogre.EnemyParameter.SetHate(unit, 999990);
        // Now 61 and 61 make 122, which is more than 120, so it staggers. The hate would be
        // 1,000,040 and is held at a million.
        arena.Hit(ogre, unit, stagger: 61);
        Assert.Equal((1000000, true), (ogre.EnemyParameter.GetHate(unit), ogre.IsDamage));

        var hp = ogre.Parameter.Hp;
        // Only the user's own unit takes hit points here. For a unit that belongs to another
        // member the same hit must leave them alone.
        unit.isUser = false;
        arena.Hit(ogre, unit, stagger: 0);
        Assert.Equal(hp, ogre.Parameter.Hp);
    }

    [Fact]
    public void EnoughStaggerWhileItPantsMakesItDizzy_ForTheTimeOfThatAttack()
    {
        var (unit, ogre) = (arena.Unit(), arena.Enemy(Ogre, z: 9));
        Assert.True(ogre.Attack(73));
        // The endurance against dizziness is taken from the attack when it leaves the ogre open,
        // so it can't be read before this.
        arena.World.Until(() => ogre.IsUnguard, "its panting");
        var (endurance, attack) = (ogre.EnemyParameter.DizzyDurableValue, (BattleAttackData)ogre.CurrAttackData!);
        Assert.Equal(attack.DizzyDurableValue, endurance);
        // One point is missing, so nothing may happen yet, not even an ordinary stagger. The next
        // hit of 1 shows that the points add up.
        arena.Hit(ogre, unit, endurance - 1);
        Assert.Equal((false, false, true), (ogre.IsDizzy, ogre.IsDamage, ogre.IsUnguard));
        arena.Hit(ogre, unit, 1);
        var since = Clock.Time;
        // A strong hit on the dizzy ogre must neither stagger it nor start its time again. That is
        // why the clock was read before this hit.
        arena.Hit(ogre, unit, 400);
        Assert.Equal((true, false, 0), (ogre.IsDizzy, ogre.IsDamage, ogre.EnemyParameter.AngerPoint));
        arena.World.Until(() => ogre.IsWait, "its recovery");
        // The attack gives the time in milliseconds and the clock counts seconds. The tolerance
        // leaves room for the frames until it is seen to wait.
        Assert.Equal(attack.DizzyTime / 1000.0, Clock.Time - since, tolerance: 0.2);
        Assert.True(ogre.Attack(71));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheArmourTakesNoHitOnGuard_ButAnswersIt(bool byArrow)
    {
        var (unit, armour) = (arena.Unit(), arena.Enemy(Armour, z: 3));
        var events = UnitArena.EventsOf(unit);
        armour.Attack(103);
        arena.World.Until(() => armour.IsPerfectCounter, "its guard");
        arena.Hit(armour, unit, 400, byArrow: byArrow);
        arena.World.Until(() => armour.IsWait, "the end of its answer");
        // The hit took nothing, and the unit has one event, the answer. It comes for an arrow as
        // well, which hits by an object of its own and not by the unit's weapon.
        Assert.Equal((armour.Parameter.MaxHp, 1), (armour.Parameter.Hp, events.Count));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AnotherFormTakesOverHitPointsAndTarget_AndGivesThemBackOrDiesForBoth(bool dies)
    {
        var (unit, tengu) = (arena.Unit(), arena.Enemy(Tengu, z: 4));
        // The other form is there from the start, as a separate controller that is switched off. A
        // change swaps which of the two is shown.
        var swallow = tengu.EnemyParameter.GetTransformationControllerForEnemyID(Swallow)!;
        var ended = new List<BattleCharacterController>();
        tengu.DeadEndEvent += ended.Add;
        tengu.Parameter.Hp = 300;
        tengu.AIController!.ChangeActive(true);
        arena.World.Until(() => swallow.SceneObject.ActiveSelf, "the swallow");
        // The swallow takes over the 300 hit points and the target. The data for the other members
        // still come from the tengu and name the form that is shown.
        Assert.Equal((false, 300, unit, Swallow),
            (tengu.SceneObject.ActiveSelf, swallow.Parameter.Hp, swallow.TargetChara, tengu.GetSyncData().transformationEnemyID));
        // The unit must be watched by the form that is there and no longer by the hidden one.
        Assert.Equal([swallow], unit.EnemyWatcherList);

        swallow.Damage(new() { value = dies ? 300 : 100 }, unit);
        arena.World.Until(() => !swallow.SceneObject.ActiveSelf, "the end of the flight", seconds: 15);
        // With 100 of 300 lost the tengu comes back with 200. If the swallow dies, the tengu stays
        // hidden, and its own event reports the death, so whoever waits for the tengu's end learns
        // of it.
        Assert.Equal((!dies, dies ? 0 : 200, dies), (tengu.SceneObject.ActiveSelf, tengu.Parameter.Hp, ended.Contains(tengu)));
        if (dies) return;
        arena.World.Until(() => tengu.IsAttack, "its next attack");
        // The value -1 stands for no other form. The next attack must be a different one, or it
        // would take wing again at once.
        Assert.Equal(-1, tengu.GetSyncData().transformationEnemyID);
        Assert.NotEqual(TenguTakesWing, tengu.CurrAttackData!.AttackId);
    }

    [Fact]
    public void ASnapshotBringsBackTheFormOfThatTime_WhicheverIsShownNow()
    {
        var tengu = arena.Enemy(Tengu);
        var swallow = tengu.EnemyParameter.GetTransformationControllerForEnemyID(Swallow)!;
        var room = BattleEnemySynchroManager.Instance;
        room.AddSynchroEnemy(tengu);
        var onFoot = tengu.GetSyncData();
        tengu.ReflectTransformation(Swallow);
        swallow.Parameter.Hp = 200;
        var inFlight = tengu.GetSyncData();
        // The swallow's hit points are spoilt on purpose, so that the 200 can come back from the
        // snapshot alone.
        swallow.Parameter.Hp = 0;
        // The swallow is shown at the start, so the four steps go from flight to foot, from foot
        // to flight, from flight to flight and back to foot.
        foreach (var (snapshot, shown) in new[] { (onFoot, tengu), (inFlight, swallow), (inFlight, swallow), (onFoot, tengu) })
        {
            room.Restore(new() { enemyData = [snapshot] });
            arena.World.Frames(2);
            Assert.Equal((shown, snapshot.hp), (room.GetSynchroEnemy(tengu.TypeUniqueId), shown.Parameter.Hp));
            // Exactly one of the two forms may be active, and it has to be ready to act.
            Assert.True(tengu.SceneObject.ActiveSelf != swallow.SceneObject.ActiveSelf && shown.IsWait);
        }
    }

    [Theory, InlineData(false), InlineData(true)]
    public void ACopyThatHearsOfANextMoveBeforeItHasAppearedCanBeHitFromThenOn(bool isAttack)
    {
        var tengu = arena.Enemy(Tengu);
        tengu.TakeForm(Swallow, "6");
        var swallow = tengu.EnemyParameter.GetTransformationControllerForEnemyID(Swallow)!;
        arena.World.Seconds(0.3f);
        // After 0.3 seconds it is still appearing, and nothing can hurt it in that time.
        Assert.True(swallow.IsInvincible);
        swallow.CurrAngle = -swallow.CurrAngle;
        // Either message tells the copy that the enemy has already gone on. It has to break off
        // its appearance, or it would stay invincible.
        if (isAttack) swallow.FollowAttack(swallow.AttackDataList[0].AttackId, swallow.CurrAngle, null);
        else swallow.MoveForward(0, 0);
        arena.World.Seconds(0.5f);
        Assert.Equal((isAttack, false), (swallow.IsAttack, swallow.IsInvincible));
    }

    /// <summary>For the member who has hit it, it may still have had its first form.</summary>
    [Fact]
    public void AnEnemyThatAMemberFreezesAsItAppearsFightsOnAfterwards()
    {
        arena.Unit();
        var tengu = arena.Enemy(Tengu, z: 4);
        var swallow = tengu.EnemyParameter.GetTransformationControllerForEnemyID(Swallow)!;
        tengu.Parameter.Hp = 300;
        tengu.AIController!.ChangeActive(true);
        arena.World.Until(() => swallow.SceneObject.ActiveSelf, "the swallow");
        arena.World.Frames(5);
        // The freeze lasts 2 seconds and is sure to take hold. It is passed on as a member would
        // send it, five frames after the swallow came up, while it is still appearing.
        swallow.CharacterState.Follow(new() { StateType = CharacterState.FREEZE, TotalStateTime = 2, AdditionalProbability = 100 });
        // The 6 seconds cover the freeze and the time to choose a move. An appearance that was cut
        // off and never ended would show here or in the invincibility below.
        arena.World.Until(() => swallow.IsAttack, "its attack", seconds: 6);
        Assert.False(swallow.IsInvincible);
    }

    [Fact]
    public void AnEnemyFallsOnce_AndNothingHurtsOrHealsItAnyMore()
    {
        var (unit, imp) = (arena.Unit(), arena.Enemy(Imp, z: 4));
        var events = UnitArena.EventsOf(imp);
        Assert.True(imp.Attack(imp.AttackDataList[1].AttackId));
        // It dies in the middle of an attack, so the rest of that move must not bring it back
        // either.
        arena.World.Seconds(0.8f);
        imp.Damage(new() { value = 99999 }, unit);
        // Until the body vanishes, every frame tries to hurt it, to heal it and to kill it again.
        // The list below has one entry for each step of its fall, so none of this may leave a
        // trace.
        for (; imp.SceneObject.ActiveSelf; arena.World.Frames())
        {
            imp.Damage(new() { value = 10 }, unit);
            imp.SlipDamage(5, ColorType.White);
            imp.RecoveryHp(50);
            imp.Dead();
        }
        Assert.Equal(["hp 0", "damage 99999", "falls", "lies"], events);
    }

    /// <summary>What no tree of the game uses yet. The imp has 333 of 1000 hit points and looks along -z, a wall is 7 along +x.</summary>
    [Theory]
    [InlineData("GetSelfHp(x true)", 33)]
    [InlineData("GetSelfAngle(x)", 270)]
    [InlineData("IntOperatorMultiSync(MODULO -7 3 x)", -1)]
    [InlineData("IntOperatorMultiSync(DIVIDE -7 2 x)", -3)]
    [InlineData("[SetIntMultiSync(5 x), IntOperatorMultiSync(DIVIDE 1 zero x)]", 5)]
    [InlineData("[MoveToPosition(3 2), GetSelfPosition(y z), IntOperatorMultiSync(ADD y z y), y >= 3, "
        + "WaitActionEnd, SetIntMultiSync(1 x)]", 1)]
    [InlineData("[CompareHindranceAreaDistance(LESS_THAN 7.1 90), "
        + "CompareHindranceAreaDistance(EQUAL_TO 1000 90 true), SetIntMultiSync(1 x)]", 1)]
    [InlineData("repeat: [HasDamage(y), IntOperatorMultiSync(ADD x y x)]", 80)]
    [InlineData("[{ SearchTargetWeapon: { weaponTypeIds: [1] } }, GetTargetPosition(y x)]", -9)]
    [InlineData("[{ SearchTargetWeapon: { weaponTypeIds: [1] } }, "
        + "{ do: GetawayFromTarget, until: CompareTargetDistance(GREATER_THAN 10.5) }, SetIntMultiSync(1 x)]", 1)]
    [InlineData("first: [IsDead, MysteryAttack, SearchFieldEnemy, IsTargetDown, SetIntMultiSync(1 x)]", 1)]
    [InlineData("first: [IsMysteryGaugeMax, IndicateStamp(1), IsSelfDizzy, IsSelfImmobile, IsTargetImmobile, IsTargetBlow, "
        + "ExistsStageObstacleBetweenTarget, HasHeal(y), CheckTargetCharacterState(POISON), SetIntMultiSync(1 x)]", 1)]
    [InlineData("[WaitSelfDizzyEnd, SetAngerPoint(7), ResetHate, GetSelfAngerPoint(x)]", 7)]
    [InlineData("[{ AddCharacterState: { stateObject: { stateType: ANGER, totalStateTime: 60, additionalProbability: 100 } } }, "
        + "CheckSelfCharacterState(ANGER), InactiveCharacterState(ANGER), not: CheckSelfCharacterState(ANGER), SetIntMultiSync(1 x)]", 1)]
    public void TasksReadAndReckon(string tree, int x)
    {
        // The case that divides by zero logs this and must leave x at 5. The other cases may run
        // without the message, so it is allowed and not expected.
        arena.World.Allow("divides 1 by 0");
        var (unit, imp) = (arena.Unit(z: -9.5f), arena.Enemy(Imp));
        // The wall is 1 thick, so its near face is 7 away. That explains the limit of 7.1 in the
        // case that measures the distance.
        Wall(7.5f, 0, 1, 20);
        (imp.Parameter.MaxHp, imp.Parameter.Hp, imp.CurrAngle) = (1000, 333, -Vector2.UnitY);
        var (mind, problems) = (imp.GetComponent<BehaviourTree>()!, new ContentProblems());
        // The tree is read from the text of the case and replaces the imp's own before its mind is
        // switched on. Mistakes in the text go into the list of problems.
        mind.Asset = TreeAsset.From(YamlFile.Read(tree, "tree", problems)!, problems);
        imp.AIController!.ChangeActive(true);
        // The tree needs one frame to start, so that it is already running when the damage comes.
        arena.World.Frames();
        imp.Damage(new() { value = 120 }, null);
        // Both hits fall between two frames, and the case with HasDamage ends at 80 and not at
        // 200. The task gives the last damage, and gives it once although the tree repeats.
        imp.Damage(new() { value = 80 }, null);
        arena.World.Seconds(2);
        // The problems are compared as well, so a misread tree shows its own message. Fractions
        // are cut towards zero: -7 / 2 gives -3, 333 of 1000 gives 33 percent, and the unit at
        // -9.5 is read as -9.
        Assert.Equal(("", x), (problems.ToString(), mind.GetVariable("x")!.GetValue()));
    }
}
