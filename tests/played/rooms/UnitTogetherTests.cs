using System;
using System.Numerics;
using ONYR.Battle.Combat;
using ONYR.Config;
using ONYR.Network.Realtime;
using ONYR.Rooms;
using ONYR.UI.Utility.Battle;
using Xunit;
using static ONYR.Tests.Raids.RaidGame;

namespace ONYR.Tests.Rooms;

/// <summary>What a member's unit does is played back on the other's screen, and decided on its own alone.</summary>
public sealed class UnitTogetherTests
{
    [Fact]
    public void TheOtherMemberSeesAUnitRunAttackSufferFallAndBeHelpedUp()
    {
        using var party = new Gathering(2);
        var (watcher, owner) = (party[0], party[1]);
        party.Meet(2);
        party.SetOut(watcher, owner);
        watcher.World.With(() => Director.ChangeActiveAI(isStop: true, isEnemy: true, isNpc: false));
        var (unit, helper) = (owner.Ask(() => Own), watcher.Ask(() => Own));
        var copy = watcher.Ask(() => BattlePlayerSynchroManager.Instance.GetSynchroPlayer(owner.Ask(() => unit.TypeUniqueId))!);

        // Two bodies that stand in its way only on the watcher's side hold it up there for a moment.
        var start = unit.Transform.Position;
        for (var i = 0; i < 2; i++)
        {
            var obstacle = watcher.Ask(() => Stage.LivingCurrentFieldEnemyList[i]);
            (obstacle.CharaRigidbody.Mass, obstacle.Transform.Position) = (9999, start + new Vector3(i * 1.6f - 0.8f, 0, 1.1f));
        }
        owner.Do("press 0 -100", "move 0 100");
        party.Until(() => copy.IsMoving, "the run", 1);
        owner.Do("release 0 100");
        party.Seconds(1.5);
        Assert.True(copy.IsWait && Vector3.Distance(start, unit.Transform.Position) > 1);
        Assert.Equal(0, Vector3.Distance(copy.Transform.Position, unit.Transform.Position), 0.1f);
        Assert.Equal(LayerValue.StaticPlayer, copy.FieldColliderObject!.Layer);
        owner.Do("tap 0 -100");
        party.Until(() => copy.IsStandardAttack, "the attack", 1);

        // After a stall all comes at once, and a skill waits for what was before it.
        party.Until(() => owner.Ask(() => unit.IsWait), "the end of the attack", 2);
        foreach (var before in (Action[])[() => Assert.True(unit.MysteryAttack()), () => unit.Down(null)])
        {
            watcher.Link.IsStalled = true;
            owner.World.With(() =>
            {
                unit.UpdateMysteryGauge(unit.Parameter.MaxMysteryGauge);
                before();
            });
            party.Until(() => owner.Ask(() => unit.Attack(1)), "the skill", 5);
            watcher.Link.IsStalled = false;
            party.Until(() => copy is { IsAttack: true, CurrSkillData.ActionSkillID: 1 }, "the skill on the other side", 4);
            party.Until(() => owner.Ask(() => unit.IsWait) && copy.IsWait, "the end of the skill", 5);
        }

        Assert.False(watcher.Ask(() => copy.DamageAction(new() { value = 70 }, 0, null)));
        // An attack that hits pass through may still run here when its owner's is over.
        copy.CurrInvincible = InvincibleKind.EscapeHit;
        owner.World.With(() =>
        {
            // It lands with its own message, a frame later than the hit.
            unit.SlipDamage(10, ColorType.CustomPurple);
            unit.DamageAction(new() { value = 100 }, 0, null);
            unit.CharacterState.AddState(State(StateConsts.CharacterState.DARKNESS, chance: 100), true);
            unit.CharacterState.AddState(State(StateConsts.CharacterState.POISON, chance: 0), true);
        });
        party.Seconds(1);
        Assert.All([unit, copy], one => Assert.Equal((110, true, false),
            (one.Parameter.MaxHp - one.Parameter.Hp, one.CharacterState.IsDarkness, one.CharacterState.IsPoison)));

        // The watcher hears of a wound while it still makes the unit.
        var id = unit.TypeUniqueId;
        watcher.World.With(() => BattlePlayerSynchroManager.Instance.RemoveSynchroPlayer(id));
        owner.World.With(() => unit.DamageAction(new() { value = 50 }, 0, null));
        party.Seconds(0.5);
        watcher.World.With(() => BattlePlayerSynchroManager.Instance.AddSynchroPlayer(id, copy));
        Assert.Equal(unit.Parameter.Hp, copy.Parameter.Hp);

        // Nobody makes a unit in another member's name.
        foreach (var member in party.All) member.World.Expect("is malformed");
        owner.World.With(() =>
        {
            var record = BattleCharacterGenerator.GetPlayerDataToRealtime(Stage.GetBattleDeckData(false), Stage.GetClientDeckData(false),
                default, Vector2.UnitY);
            ((RealtimeTable)record[0]!)[RealtimeViewKeyData.GetRealtimeViewKey(CreatePlayerRealtimeViewKey.REALTIME_USER_ID)] =
                watcher.Ask(() => helper.TypeUniqueId);
            RealtimeNetwork.Instantiate("BattleCharaRealtimeBase", Vector3.Zero, record);
        });
        party.Seconds(2);
        Assert.All(party.All, member => Assert.Equal(2, member.Ask(() => Stage.ExistPlayerList.Count)));

        helper.Transform.Position = unit.Transform.Position + new Vector3(0, 0, -5);
        owner.World.With(() => Fell(unit));
        owner.Do("until text 力尽きた");
        Assert.True(copy.IsDead);
        var shown = 0f;
        copy.RescueZone.UpdateRevivalTimeEvent += seconds => shown = seconds;
        helper.Transform.Position = unit.Transform.Position + new Vector3(0, 0, -2);
        party.Seconds(3.8);
        Assert.True(unit.IsDead);
        Assert.InRange(shown, 2.5f, 3.8f);
        party.Until(() => !copy.IsDead, "the rescue", 2);
        Assert.All([unit, copy], one => Assert.Equal((one.Parameter.MaxHp / 2, 1), (one.Parameter.Hp, one.RescueContinueCount)));

        // Who pays to go on loses the help that has begun: it doesn't count for the next fall.
        for (var fall = 0; fall < 2; fall++)
        {
            helper.Transform.Position = unit.Transform.Position + new Vector3(0, 0, -5);
            owner.World.With(() => Fell(unit));
            owner.Do("until text 力尽きた");
            helper.Transform.Position = unit.Transform.Position + new Vector3(0, 0, -2);
            party.Seconds(2.5);
            Assert.True(unit.IsDead);
            owner.World.With(() => unit.Revival(false, null, RevivalType.CONTINUE));
            party.Seconds(1);
        }
    }

    private static StateObject State(StateConsts.CharacterState type, float chance) =>
        new() { StateType = type, TotalStateTime = 5, AdditionalProbability = chance };
}
