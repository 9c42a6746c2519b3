/*
 * Lets a host and a guest play the Procession stage and checks that one enemy has the same form
 * and the same effects for both. The host's world starts the changes. The tests then disturb them
 * with a cancelled attack, a lost connection, a cure sent at the same moment, and a restart. The
 * enemy is known by its TypeUniqueId throughout, since its EnemyId differs between the two forms.
 * Member.Ask and World.With run the local helpers inside one member's world, so the same helper
 * answers for either side.
 */
using System.Linq;
using ONYR.Battle.Combat;
using ONYR.Network.Realtime;
using ONYR.Tests.Rooms;
using ONYR.Tools;
using ONYR.UI.Utility.Battle;
using Xunit;
using static ONYR.Battle.Combat.StateConsts.CharacterState;
using static ONYR.Tests.Raids.RaidGame;
using static ONYR.Tests.Stages.SharedStageTests;

namespace ONYR.Tests.Stages;

/// <summary>An enemy that becomes a swallow and itself again, in two whole games.</summary>
public sealed class EnemyFormTests
{
    private const int Tengu = 33320080, Swallow = 33310030;

    [Fact]
    public void AnEnemyChangesItsFormForAllOrForNobody_AlsoWhenAHitHasEndedThatAttackForSomeOnly()
    {
        // The first attack is cancelled on the guest's side and must still change both. The second
        // is cancelled on the host's side and must change nobody, so the swallow stays.
        using var all = SetOut(2, Procession);
        var (host, guest) = (all[0], all[1]);
        LeadTo(all, 1, host, guest);
        var id = host.Ask(() => Stage.LivingCurrentFieldEnemyList.OfType<BattleEnemyController>()
            .Single(enemy => enemy.CanTransformation).TypeUniqueId);
        Begin(94);
        guest.World.With(() => Shown().CancelActionFromDamage());
        UntilBothSeeTheSwallow();
        Begin(33);
        host.World.With(() => Shown().CancelActionFromDamage());
        // Both already show the swallow here, so the check below would pass at once. The two
        // seconds give a wrong change the time to show itself.
        all.Seconds(2);
        UntilBothSeeTheSwallow();

        void Begin(int attack)
        {
            host.World.With(() => Shown().Attack(attack));
            // The attack has to run on the guest's side too before a test cancels it there, or the
            // cancelling would meet no attack.
            all.Until(() => guest.Ask(() => Shown().IsAttack), "the attack on the guest's side", 1);
        }

        void UntilBothSeeTheSwallow() =>
            all.Until(() => all.All.All(member => member.Ask(() => Shown().EnemyParameter.EnemyId) == Swallow), "the swallow", 2);

        // Looked up anew at each use, in the world that is asking, so that it follows the enemy
        // through its changes.
        BattleEnemyController Shown() => BattleEnemySynchroManager.Instance.GetSynchroEnemy(id)!;
    }

    /// <summary>A field is hidden for who still has to get there, and for who returns.</summary>
    [Fact]
    public void AnEnemyOnAHiddenFieldFollowsTheOthersIntoEachForm_AndEachFormBearsTheSameEffectsForAll()
    {
        using var all = SetOut(2, Procession);
        var (host, guest) = (all[0], all[1]);
        // Taken from the list of all enemies, because the party has not yet been led to the
        // tengu's field.
        var id = host.Ask(() => Stage.AllEnemyList.Single(enemy => enemy.EnemyParameter.EnemyId == Tengu).TypeUniqueId);
        // Word of the guest's hit crosses that of the change, which ends a paralysis.
        guest.World.With(() => Give(POISON, PARALYSIS));
        Change(Swallow);
        all.Seconds(1);
        // The pair holds the tengu's effects, then the swallow's. The poison stays with the form
        // that got it, the paralysis is gone, and the swallow begins with none.
        Assert.All(all.All, member => Assert.Equal(("POISON", ""), Effects(member)));
        LeadTo(all, 1, host, guest);
        Assert.Equal(Swallow, guest.Ask(() => Shown().EnemyParameter.EnemyId));

        // The swallow is shown now, so this effect goes to its own state and not to the tengu's.
        host.World.With(() => Give(DEFENSE_DOWN));
        // The guest is cut off before the change and can learn of the tengu only by returning.
        guest.Cut();
        Change(Tengu);
        guest.Do("tap text リトライ");
        all.Until(() => guest.Ask(() => RaidRehearsal.IsFighting), "the return", 60);
        Assert.Equal(Tengu, guest.Ask(() => Shown().EnemyParameter.EnemyId));
        Assert.Equal(("POISON", "DEFENSE_DOWN"), Effects(guest));

        // A cure crosses the next change.
        guest.World.With(() =>
        {
            // The cure is applied in the guest's own world and then sent, while the host changes
            // the form without having heard of it.
            Shown().CharacterState.InactiveState(POISON);
            BattleEnemySynchroManager.Instance.SendEnemyStateInactiveData(Shown(), isAllInactive: false, [POISON]);
        });
        // Under who returns alone it goes on fighting. The next snapshot has its form.
        Change(Swallow);
        all.Seconds(6);
        // With the guest gone and the host restarted, the host has to get the form and the effects
        // back from what was kept of the raid.
        guest.Kill();
        host.Restart();
        host.Do("tap text 復帰する");
        all.Until(() => host.Ask(() => RaidRehearsal.IsFighting && Shown().AIController is { IsActiveAI: true }), "its mind", 60);
        Assert.Equal(Swallow, host.Ask(() => Shown().EnemyParameter.EnemyId));
        Assert.Equal(("", "DEFENSE_DOWN"), Effects(host));

        void Change(int to) => host.World.With(() => Shown().ChangeForm(to, null));

        void Give(params StateConsts.CharacterState[] kinds)
        {
            foreach (var kind in kinds)
                Shown().CharacterState.AddState(
                    new() { StateType = kind, TotalStateTime = 60, ReduceEnduranceValue = 5000, AdditionalProbability = 100 }, true);
        }

        (string, string) Effects(Member member) => member.Ask(() => (EffectsOf(Tengu), EffectsOf(Swallow)));

        // Names the active effects of one form, shown or not, with spaces between them. Entries
        // whose state is no longer active are left out, so a form without effects gives an empty
        // text.
        string EffectsOf(int form)
        {
            var states = BattleEnemySynchroManager.Instance.GetEnemySynchroData(id)!.enemyController.GetForm(form)!.CharacterState;
            return string.Join(' ', states.StateObjectDict.Keys.Where(states.CheckActiveState));
        }

        BattleEnemyController Shown() => BattleEnemySynchroManager.Instance.GetSynchroEnemy(id)!;
    }
}
