/*
 * Runs status effects on units and enemies in a headless battle and checks when they begin, what
 * they displace, how they look and how they end. The tests drive two entrances: AddState decides
 * on the spot whether an effect takes hold, while Follow takes over what another client has
 * decided. An enemy with endurance first has to be worn down by repeated hits. What is active is
 * read from StateObjectDict by way of CheckActiveState. Time passes when a test steps the world
 * with Frames, Seconds or Until.
 */
using System;
using System.Linq;
using ONYR.Battle.Combat;
using ONYR.Data.Code;
using ONYR.Engine;
using ONYR.Testing;
using ONYR.UI.Utility.Battle;
using Xunit;
using static ONYR.Battle.Combat.StateConsts;
using static ONYR.Battle.Combat.StateConsts.CharacterState;
using static ONYR.Tests.CombatArena;

namespace ONYR.Tests;

public sealed class StatusEffectTests : IDisposable
{
    /// <summary>
    /// xUnit builds a new instance for each test case, so each row of a theory gets its own arena;
    /// Dispose ends it together with its world.
    /// </summary>
    private readonly CombatArena arena = new();

    private HeadlessWorld World => arena.World;

    public void Dispose() => arena.Dispose();

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void EachKindTakesHoldOfThoseItIsFor_IsSeen_AndLeavesNothingBehind(bool onEnemy)
    {
        // Enemies and units refuse different kinds, so the whole enum is tried on both.
        BattleCharacterController body = onEnemy ? arena.Enemy() : arena.Unit();
        var (states, figure) = (body.CharacterState, body.SkeletalController.SkeletonAnimation);
        // Taken once, before the first effect, and compared after each kind has ended. One body
        // goes through all the kinds, so a tint or speed left behind fails under the kind that
        // left it.
        var before = (figure.Tint, figure.TimeScale, body.Parameter.MoveSpeed, body.Parameter.BlowInvalidValue);
        foreach (var type in Enum.GetValues<CharacterState>().Where(type => type is > NONE and < BUFF_ALL))
        {
            // The two ranges go by the numeric order of CharacterState, so moving or inserting
            // enum members changes which kinds count as refused. In the pattern "and" binds
            // tighter than "or", which makes each range one alternative of its own.
            var isRefused = onEnemy
                ? type is DARKNESS or COERCION or STUN or >= BARRIER_SUBTRACTION and <= ZONE_OFFENSE_DOWN
                    or >= FIRE_ATTRIBUTE_BARRIER_DIVISION and <= SAFETY
                : type is ANGER or BARRIER_DIVISION_ENEMY;
            // Half a second is long enough for the look to show within its 0.4 limit and short
            // enough for the effect to end within the 0.6 after it. What is seen may outlast the
            // effect, so the wait for it to vanish is longer.
            states.AddState(State(type, 20, 1, seconds: 0.5f), false);
            Assert.True(isRefused != states.CheckActiveState(type), $"{type}");
            if (isRefused) continue;
            World.Until(() => Effects().Any(effect => effect.GetComponentsInChildren<Renderer>().Count > 0), $"the look of {type}", 0.4f);
            Assert.Equal(type is PARALYSIS or FREEZE or STUN, states.IsPlayStateAnim);
            World.Until(() => !states.CheckActiveState(type), $"the end of {type}", 0.6f);
            World.Until(() => Effects().Length == 0 && body.IsWait, $"nothing of {type}", 3);
            Assert.Equal(before, (figure.Tint, figure.TimeScale, body.Parameter.MoveSpeed, body.Parameter.BlowInvalidValue));
        }
    }

    [Fact]
    public void WhatASecondApplicationDoesDependsOnTheKind()
    {
        var states = arena.Unit().CharacterState;
        // Each row holds the first effect, the second, and what runs afterwards with its total
        // time. State gives 10 seconds unless told otherwise, so a 6 in the result means that the
        // second took over. A poison of 5 leaves one of 10 alone, but an equal one replaces it
        // even though it is shorter. MOVE_UP and MOVE_DOWN cancel out whatever their size. The
        // expected kinds stand in the order of StateObjectDict, not of application: POISON comes
        // before FREEZE though it was added later.
        foreach (var (first, second, running) in new (StateObject, StateObject, (CharacterState, float)[])[]
        {
            (State(POISON, 10), State(POISON, 5, seconds: 6), [(POISON, 10)]),
            (State(POISON, 10), State(POISON, 10, seconds: 6), [(POISON, 6)]),
            (State(AUTO_RECOVERY, value: 5), State(AUTO_RECOVERY, value: 4, seconds: 6), [(AUTO_RECOVERY, 10)]),
            (State(DARKNESS), State(DARKNESS, seconds: 6), [(DARKNESS, 10)]),
            (State(MOVE_UP, 10), State(MOVE_DOWN, 50), []),
            (State(FIRE_ATTRIBUTE_OFFENSE_UP), State(WATER_ATTRIBUTE_OFFENSE_DOWN),
                [(FIRE_ATTRIBUTE_OFFENSE_UP, 10), (WATER_ATTRIBUTE_OFFENSE_DOWN, 10)]),
            (State(FREEZE), State(PARALYSIS), [(FREEZE, 10)]),
            (State(FREEZE), State(POISON), [(POISON, 10), (FREEZE, 10)]),
            (State(SAFETY), State(POISON), [(SAFETY, 10)]),
            (State(SAFETY), State(OFFENSE_UP), [(OFFENSE_UP, 10), (SAFETY, 10)]),
            (State(DEFENSE_DOWN), State(INVINCIBLE), [(INVINCIBLE, 10)]),
            (State(NONE), new(State(BURN)) { AdditionalProbability = 0.9f }, []),
        })
        {
            // All rows share one unit, so what the row before left running has to go first.
            states.InactiveAllState();
            states.AddState(first, false);
            World.Frames(3);
            states.AddState(second, false);
            // Compares the total time, not the time left, because the frames in between have
            // already used up some of the latter.
            Assert.Equal(running,
                states.StateObjectDict.Keys.Where(states.CheckActiveState).Select(type => (type, states.FindActive(type)!.TotalStateTime)));
        }
    }

    /// <summary>
    /// The first row is the control: OFFENSE_DOWN is not among the five effects, so all of them
    /// stay. BARRIER_DIVISION outlasts each cure listed here, and DEFENSE_DOWN counts as a debuff,
    /// not as a bad state.
    /// </summary>
    [Theory]
    [InlineData(OFFENSE_DOWN, new[] { POISON, STUN, OFFENSE_UP, DEFENSE_DOWN, BARRIER_DIVISION })]
    [InlineData(BUFF_ALL, new[] { POISON, STUN, DEFENSE_DOWN, BARRIER_DIVISION })]
    [InlineData(DEBUFF_ALL, new[] { POISON, STUN, OFFENSE_UP, BARRIER_DIVISION })]
    [InlineData(BAD_STATE_ALL, new[] { OFFENSE_UP, DEFENSE_DOWN, BARRIER_DIVISION })]
    [InlineData(DEBUFF_AND_BAD_STATE_ALL, new[] { OFFENSE_UP, BARRIER_DIVISION })]
    public void ACureEndsOnlyWhatItNames(CharacterState cure, CharacterState[] left)
    {
        var states = arena.Unit().CharacterState;
        foreach (var type in new[] { POISON, STUN, OFFENSE_UP, DEFENSE_DOWN, BARRIER_DIVISION }) states.AddState(State(type), false);
        states.InactiveState(cure);
        Assert.Equal(left, states.StateObjectDict.Keys.Where(states.CheckActiveState));
    }

    /// <summary>
    /// Each hit wears 40 off the endurance, which grows by half after each paralysis: 100, 150,
    /// 225. That takes 3, 4 and 6 hits. A resistance of 25 cuts the wear to 30 and makes it 4, 5
    /// and 8; the 5 hits come to exactly 150, so reaching the endurance is enough.
    /// </summary>
    [Theory]
    [InlineData(0, new[] { 3, 4, 6 })]
    [InlineData(25, new[] { 4, 5, 8 })]
    public void AnEnemyGivesInWhenItsEnduranceIsWorn_AndStandsHalfAsMuchAgainAfterwards(float resistance, int[] hitsNeeded)
    {
        var enemy = arena.Enemy(endurance: 100);
        enemy.AbilityDataList = [Ability(AbilityTypeKind.RESIST_ALL_STATUS_AILMENT, resistance)];
        foreach (var needed in hitsNeeded)
        {
            var hits = 0;
            // The bound of 20 turns an enemy that never gives in into a failed comparison instead
            // of an endless loop.
            for (; !enemy.CharacterState.IsParalysis && hits < 20; hits++) enemy.CharacterState.AddState(State(PARALYSIS, wear: 40), false);
            Assert.Equal(needed, hits);
            // Ends the paralysis but keeps the raised endurance, which the next round depends on.
            enemy.CharacterState.InactiveAllState();
        }
    }

    /// <summary>
    /// Follow starts the paralysis in all three rows, whatever the wear. The maximum rises from 100
    /// to 150 when the hit's wear covers the whole endurance; 99 falls one short.
    /// </summary>
    [Theory]
    [InlineData(0, 100)]
    [InlineData(99, 100)]
    [InlineData(100, 150)]
    public void WordOfAnEffectMakesAnEnemyStandMoreOnlyWhenItsHitHasWornItDown(float wear, float endurance)
    {
        var states = arena.Enemy(endurance: 100).CharacterState;
        states.Follow(State(PARALYSIS, wear: wear));
        Assert.True(states.IsParalysis);
        Assert.Equal(endurance, states.StateObjectDict[PARALYSIS].MaxEndurance);
    }

    /// <summary>On two clients, the effect before it may have ended for one only.</summary>
    [Fact]
    public void OnlyWhoDecidesAboutAnEffectSaysWhetherItBegins()
    {
        // Each row gives what runs here, what the other client says, and what must be active
        // afterwards. A told effect begins even where AddState would keep a stronger one or cancel
        // opposites. A refused one does not begin, yet it still ends the opposite DEFENSE_UP. STUN
        // stays out because enemies do not take it.
        foreach (var (running, told, after) in new (StateObject?, StateObject, CharacterState)[]
        {
            (State(BURN, seconds: 2, wear: 100), State(BURN), BURN),
            (State(DEFENSE_DOWN, 20, seconds: 2), State(DEFENSE_DOWN, 10), DEFENSE_DOWN),
            (State(DEFENSE_UP, seconds: 2), State(DEFENSE_DOWN), DEFENSE_DOWN),
            (State(DEFENSE_UP, seconds: 2), Refused(State(DEFENSE_DOWN)), NONE),
            (null, Refused(State(BURN, wear: 5000)), NONE),
            (null, Refused(State(INVINCIBLE)), NONE),
            (null, State(STUN), NONE),
        })
        {
            var states = arena.Enemy(endurance: 100).CharacterState;
            states.AddState(running, false);
            // Leaves half a second of the two-second effects: they still run here, though they may
            // be over on the other client.
            World.Seconds(1.5f);
            states.Follow(told);
            Assert.Equal(after == NONE ? [] : [after], states.StateObjectDict.Keys.Where(states.CheckActiveState));
            // The told effect starts with its full 10 seconds and does not inherit the half second
            // that was left.
            if (after != NONE) Assert.Equal(10, states.FindActive(after)!.TimeLeft);
            // What others have worn down breaks with the next hit that is decided here.
            states.AddState(State(BURN, wear: 1), false);
            // A wear of 1 is far from 100, so BURN is active in just two rows: where it was
            // running already, and where the refused hit had worn off its 5000 without starting
            // anything.
            Assert.Equal(told.StateType == BURN, states.CheckActiveState(BURN));
        }
        var unit = arena.Unit().CharacterState;
        unit.Follow(Refused(State(AUTO_RECOVERY)));
        Assert.False(unit.CheckActiveState(AUTO_RECOVERY));

        // Copies the effect with a probability of 0, which stands for word that the deciding
        // client did not let it begin.
        static StateObject Refused(StateObject state) => new(state) { AdditionalProbability = 0 };
    }

    /// <summary>Each of two clients hears of the other's hit only after its own.</summary>
    [Fact]
    public void HitsThatCrossLeaveTheSameEffectOnAllClients()
    {
        // Both orders must end with the potency of 20. Only three frames lie between the hits, so
        // the stronger effect stays; in the test above, one that is 1.5 seconds old gives way to a
        // weaker one.
        var (weak, strong) = (State(DEFENSE_DOWN, 10), State(DEFENSE_DOWN, 20, seconds: 5));
        foreach (var (own, told) in new[] { (weak, strong), (strong, weak) })
        {
            var states = arena.Enemy().CharacterState;
            states.AddState(own, false);
            World.Frames(3);
            states.Follow(told);
            Assert.Equal(20, states.FindActive(DEFENSE_DOWN)!.PotencyPercentage);
        }
    }

    [Fact]
    public void PoisonAndRegenerationActEveryThreeSeconds_AndDeathEndsThem()
    {
        var (unit, enemy) = (arena.Unit(), arena.Enemy(hp: 1010));
        enemy.Parameter.Hp = 500;
        unit.CharacterState.AddState(State(POISON, 25, seconds: 60), false);
        enemy.CharacterState.AddState(State(AUTO_RECOVERY, seconds: 7), false);
        // Seven seconds hold two ticks, at 3 and at 6. The enemy gains 31 at each, from 500 to
        // 562, and its regeneration ends before a third.
        World.Seconds(7);
        Assert.Equal((500, 562), (unit.Parameter.Hp, enemy.Parameter.Hp));
        World.Until(() => unit.IsDead, "the death by poison");
        World.Frames(2);
        // AddState runs here only if the poison is gone, and it must return false, since a dead
        // unit takes no new effect.
        Assert.False(unit.CharacterState.IsPoison || unit.CharacterState.AddState(State(OFFENSE_UP), false));
    }

    [Fact]
    public void TheLooksOfStatesAreHiddenWithTheirCharacter_AndOnlyThoseStillRunningComeBack()
    {
        var enemy = arena.Enemy();
        foreach (var type in new[] { POISON, BURN, ANGER }) enemy.CharacterState.AddState(State(type), false);
        World.Until(() => Effects().Length == 3, "the effects");
        enemy.IsActive = false;
        Assert.Empty(Effects());
        // Ends poison and burn while the enemy is hidden, so their looks must not return with it.
        // ANGER is not cleared and is the one that comes back.
        enemy.CharacterState.ClearAllBadStatusState();
        enemy.IsActive = true;
        World.Frames(2);
        Assert.Equal("ef_state_anger", Assert.Single(Effects()).Name);
    }

    [Fact]
    public void ASnapshotBringsBackWhatRunsAndWhatIsWorn()
    {
        var (enemy, copy) = (arena.Enemy(endurance: 100).CharacterState, arena.Enemy(4, endurance: 100).CharacterState);
        // Three hits of 40 break the endurance of 100, so POISON runs and its maximum rises to
        // 150. The single BURN of 70 does not begin, but it leaves 30, and the snapshot has to
        // carry that too.
        for (var i = 0; i < 3; i++) enemy.AddState(State(POISON, 3, wear: 40), false);
        enemy.AddState(State(BURN, 3, wear: 70), false);
        enemy.AddState(State(DEFENSE_DOWN, 30), false);
        // Gives the copy an effect that the other enemy lacks; the snapshot replaces what runs
        // instead of adding to it.
        copy.AddState(State(OFFENSE_UP), false);
        World.Seconds(2);

        copy.ReflectSyncData(enemy.GetSyncData());
        Assert.Equal([POISON, DEFENSE_DOWN], copy.StateObjectDict.Keys.Where(copy.CheckActiveState));
        Assert.Equal(8, copy.FindActive(POISON)!.TimeLeft, 1);
        Assert.Equal((150, 30), (copy.StateObjectDict[POISON].MaxEndurance, copy.StateObjectDict[BURN].Endurance));
    }

    /// <summary>
    /// Searches the generator's children anew at each call, so a condition given to Until sees the
    /// effects of that moment.
    /// </summary>
    private static BattleEffectController[] Effects() => [.. EffectGenerator.Instance.GetComponentsInChildren<BattleEffectController>()];
}
