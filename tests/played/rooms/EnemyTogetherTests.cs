using System.Linq;
using System.Numerics;
using ONYR.Network.Realtime;
using ONYR.UI.Utility.Battle;
using Xunit;
using static ONYR.Tests.Raids.RaidGame;

namespace ONYR.Tests.Rooms;

/// <summary>The same enemies in two whole games.</summary>
public sealed class EnemyTogetherTests
{
    [Fact]
    public void AGuestSeesWhatTheHostDecides_AndTwoHitsThatCrossKillOnce()
    {
        using var all = new Gathering(2);
        all.Meet(2);
        var (host, guest) = (all[0], all[1]);
        all.SetOut(host, guest);
        foreach (var member in all.All) member.Ask(() => Own.testMode = true);
        var id = host.Ask(() => Stage.LivingCurrentFieldEnemyList.First(enemy => enemy.IsActive).TypeUniqueId);
        var (hosts, guests) = (host.Ask(() => Stage.EnemyDictionary[id]), guest.Ask(() => Stage.EnemyDictionary[id]));
        var start = guests.Transform.Position;

        all.Until(() => guest.Ask(() => guests.IsAttack), "an attack on the guest's side", 20);
        Assert.Equal(hosts.CurrAttackData!.AttackId, guests.CurrAttackData!.AttackId);
        Assert.False(guests.AIController!.IsActiveAI);
        host.World.With(() => Director.ChangeActiveAI(isStop: true, isEnemy: true, isNpc: false));
        guest.World.With(() => guests.EnemyParameter.SetHate(Own, 777));
        all.Seconds(3);
        Assert.True(Vector3.Distance(start, guests.Transform.Position) > 1);
        Assert.True(Vector3.Distance(hosts.Transform.Position, guests.Transform.Position) < 0.1f);
        Assert.Equal(777, host.Ask(() => hosts.EnemyParameter.GetHate(Stage.ExistPlayerList.Single(unit => unit != Own))));

        // Each of the two messages says that some hit points are left.
        var (damage, deaths) = (hosts.Parameter.Hp * 6 / 10, 0);
        foreach (var (member, enemy) in new[] { (host, hosts), (guest, guests) })
        {
            enemy.DeadStartEvent += _ => deaths++;
            member.Ask(() => enemy.DamageAction(new() { value = damage }, 0, Own));
        }
        all.Seconds(3);
        Assert.Equal((2, false, false), (deaths, hosts.SceneObject.ActiveSelf, guests.SceneObject.ActiveSelf));
        Assert.All(all.All, member => Assert.True(member.Ask(() => BattleEnemySynchroManager.Instance.GetEnemySynchroData(id)!.isDead)));
    }
}
