/*
 * Runs two whole games in one room and checks that their copies of the same enemies agree on
 * attacks, damage, states, targets and deaths. Ask and World.With run code inside one member's
 * game, where Stage, Director and Own mean that game's; enemies fetched this way are then kept in
 * locals and compared directly. Moving the worlds on by frames or seconds lets messages pass.
 * Stalled links, a frozen world and a cut connection make messages cross, arrive late or get lost.
 * The first member is the host.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using ONYR.Battle.Combat;
using ONYR.Battle.Events;
using ONYR.Battle.Stage;
using ONYR.Engine;
using ONYR.Network.Realtime;
using ONYR.Tests.Rooms.Faults;
using ONYR.Tools;
using ONYR.UI.Scenes.BigBattle;
using ONYR.UI.Utility.Battle;
using Xunit;
using static ONYR.Battle.Combat.StateConsts.CharacterState;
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
        // Each game has an object of its own for the enemy; this id is the key under which both
        // find theirs.
        var id = host.Ask(() => Stage.LivingCurrentFieldEnemyList.First(enemy => enemy.IsActive).TypeUniqueId);
        var (hosts, guests) = (host.Ask(() => Stage.EnemyDictionary[id]), guest.Ask(() => Stage.EnemyDictionary[id]));
        // Noted before the enemy sets off, to measure later how far the guest's copy has moved.
        var start = guests.Transform.Position;

        all.Until(() => guest.Ask(() => guests.IsAttack), "an attack on the guest's side", 20);
        Assert.Equal(hosts.CurrAttackData!.AttackId, guests.CurrAttackData!.AttackId);
        // The guest's copy has no active AI of its own, so the attack just seen must have come
        // from the host.
        Assert.False(guests.AIController!.IsActiveAI);
        // Stops the enemies on the host, so that the last movement can arrive and both copies come
        // to rest before their positions are compared.
        host.World.With(() => Director.ChangeActiveAI(isStop: true, isEnemy: true, isNpc: false));
        guest.World.With(() => guests.EnemyParameter.SetHate(Own, 777));
        all.Seconds(3);
        // Shows that the copy has really moved. Without this, two copies that had both stayed at
        // the start would pass the next check.
        Assert.True(Vector3.Distance(start, guests.Transform.Position) > 1);
        Assert.True(Vector3.Distance(hosts.Transform.Position, guests.Transform.Position) < 0.1f);
        // The guest raised the hate towards its own character. In the host's game that character
        // is the one that isn't Own, and the value must be stored under it.
        Assert.Equal(777, host.Ask(() => hosts.EnemyParameter.GetHate(Stage.ExistPlayerList.Single(unit => unit != Own))));

        // An ally without a player strikes in both games, and hurts once.
        var wounds = new int[2];
        foreach (var (index, enemy) in new[] { hosts, guests }.Index())
        {
            // Each copy counts its wounds in its own slot: 0 for the host, 1 for the guest.
            enemy.DamageStartEvent += (_, _) => wounds[index]++;
            all[index].World.With(() => HudRehearsal.Show("party"));
        }
        all.Seconds(4);
        foreach (var (index, enemy) in new[] { hosts, guests }.Index())
            all[index].World.With(() =>
            {
                var sender = all[index].World.Make<BattleHitSender>();
                (sender.CharaController, sender.AttackData) = (Stage.ExistPlayerList[^1], new BattleAttackData { Power = 100 });
                sender.attackParameter = new() { damageCoefficient = 100 };
                enemy.HitEnter(sender);
            });
        all.Seconds(1);
        // Both games played the same strike. If one also applied the other's report of it, its
        // count would be 2.
        Assert.Equal([1, 1], wounds);

        // Hits of both sides that cross the news of a heal count on both sides.
        host.World.With(() => hosts.DamageAction(new() { value = hosts.Parameter.MaxHp / 2 }, 0, Own));
        // Half the health is gone before the heal, so the maximum doesn't cut off any of the 100
        // points.
        all.Seconds(1);
        var before = hosts.Parameter.Hp;
        guest.World.With(() => guests.DamageAction(new() { value = 30 }, 0, Own));
        host.World.With(() =>
        {
            // No frame runs between the guest's hit and these two calls, so neither side knows of
            // the other's change yet. From 500 hit points the host goes to 540 and the guest to
            // 470; both must settle at 500 - 30 + 100 - 60 = 510.
            hosts.RecoveryHp(100);
            hosts.DamageAction(new() { value = 60 }, 0, Own);
        });
        all.Seconds(1);
        Assert.Equal((before + 10, before + 10), (hosts.Parameter.Hp, guests.Parameter.Hp));

        // Each of the two messages says that some hit points are left.
        var (damage, deaths) = (hosts.Parameter.Hp * 6 / 10, 0);
        // Each blow takes six tenths: of 510 hit points 306, which leaves 204 on either side. Both
        // together exceed the total, so the enemy must die although neither blow was deadly where
        // it was struck.
        foreach (var (member, enemy) in new[] { (host, hosts), (guest, guests) })
        {
            enemy.DeadStartEvent += _ => deaths++;
            member.Ask(() => enemy.DamageAction(new() { value = damage }, 0, Own));
        }
        all.Seconds(3);
        // One death for each copy makes two; a death announced again by the other side would raise
        // the count.
        Assert.Equal((2, false, false), (deaths, hosts.SceneObject.ActiveSelf, guests.SceneObject.ActiveSelf));
        Assert.All(all.All, member => Assert.True(member.Ask(() => BattleEnemySynchroManager.Instance.GetEnemySynchroData(id)!.isDead)));

        // Reinforcements that came since the last snapshot stay for whoever leads the raid on from it, and the others follow that.
        Assert.Equal([true, false], all.All.Select(member => member.Ask(() =>
        {
            var coming = Stage.eventManager!.BattleEventDataDic!.Values.SelectMany(events => events)
                .First(entry => entry.originalData is AppearEventData);
            coming.isOccured = true;
            // The event has occurred here, but the restored data says that it hasn't. The host
            // must keep its own value and the guest must take the restored one, hence true and
            // false.
            EventManagerBase.Instance.RestoreEvent(coming, new(coming.originalData.uniqueId, isOccured: false));
            return coming.isOccured;
        })));
    }

    [Fact]
    public void AGuestMissesNoAttack_AlsoRightAfterAStaggerOrAnotherAndAfterAStandstill()
    {
        using var all = new Gathering(2);
        all.Meet(2);
        all.SetOut([.. all.All]);
        foreach (var member in all.All) member.Ask(() => Own.testMode = true);
        // With the AI stopped, the attacks that follow are those the test starts itself.
        all[0].World.With(() => Director.ChangeActiveAI(isStop: true, isEnemy: true, isNpc: false));
        all.Seconds(3);
        var id = all[0].Ask(() => Stage.LivingCurrentFieldEnemyList.First(enemy => enemy.IsActive).TypeUniqueId);
        var enemy = all[0].Ask(() => Stage.EnemyDictionary[id]);
        var (move, logs, begun) = (enemy.AttackDataList[0].AttackId, all.All.Select(_ => new AttackLog()).ToArray(), 0);
        for (var frame = 0; frame < 600; frame++)
        {
            all[0].World.With(() =>
            {
                // Starts the next action as soon as the host's enemy is free, which leaves the
                // guest the least time between two of them, and stops after nine.
                if (begun == 9 || enemy.IsAttack || enemy.IsDamage) return;
                // Every third time a stagger comes between, which is shorter than the guest can know.
                if (begun % 3 < 2) enemy.Attack(move);
                else
                {
                    enemy.Blow(0.1f, null);
                    // Blow staggers the host's copy; the message to the other game is sent
                    // separately.
                    BattleEnemySynchroManager.Instance.SendEnemyBlowData(id, enemy.CurrAngle);
                }
                begun++;
            });
            all.Worlds.Frames();
            // Looks after every frame and in both games, so that a short attack, or two with
            // hardly a gap between them, can be told apart.
            foreach (var (index, member) in all.All.Index()) member.World.With(() => logs[index].Look((double)frame / all.FrameRate));
        }
        // Of the nine actions, numbers 2, 5 and 8 counted from zero are staggers, which leaves six
        // attacks for each side to show.
        Assert.Equal((6, 6), (logs[0].All.Count, logs[1].All.Count));

        // For a game that has stood still, the enemy is held for longer than on the host.
        var held = new StateObject { StateType = PARALYSIS, TotalStateTime = 4, ReduceEnduranceValue = 5000, AdditionalProbability = 100 };
        all[0].World.With(() => enemy.CharacterState.AddState(held, isSyncData: true));
        // Gives the guest time to receive the paralysis before its world is frozen; the rest of it
        // then lasts longer there than on the host.
        all.Seconds(1);
        all.Worlds.Frozen.Add(all[1].World);
        all.Seconds(2.5);
        all.Worlds.Frozen.Clear();
        // Waits for the host's copy alone, since the guest's is meant to be held still when the
        // attack begins.
        all.Until(() => !enemy.CharacterState.IsParalysis, "the end of the paralysis", 3);
        all[0].World.With(() => enemy.Attack(move));
        var copy = all[1].Ask(() => Stage.EnemyDictionary[id]);
        all.Until(() => copy.IsAttack, "the attack on the guest's side", 0.5f);

        // An attack that the host begins before it hears of a paralysis doesn't end that.
        all.Until(() => !enemy.IsAttack && !copy.IsAttack, "the end of the attack", 5);
        all[1].World.With(() => copy.CharacterState.AddState(held, isSyncData: true));
        // Stalled before any frame has run, so the host's attack and the guest's paralysis are
        // under way at the same time.
        all[0].Link.IsStalled = true;
        all[0].World.With(() => enemy.Attack(move));
        all.Seconds(0.5);
        all[0].Link.IsStalled = false;
        all.Seconds(1);
        // The attack's late message must not lift the paralysis on the guest, and the guest's
        // paralysis must have reached the host.
        Assert.True(enemy.CharacterState.IsParalysis && copy.CharacterState.IsParalysis);

        // Nor is it seen by a guest that has staggered the enemy meanwhile, a moment after the host or before it: the host breaks it off.
        foreach (var isFirst in new[] { false, true })
        {
            // Both copies have to be free, or the stagger of the previous round would still hold
            // one of them.
            all.Until(() => !enemy.IsHelpless && !copy.IsHelpless, "the end of what holds it", 5);
            // Holds back the guest's word of its stagger, so that the host begins an attack
            // without knowing of it.
            all[1].Link.IsStalled = true;
            if (isFirst) all[1].World.With(Stagger);
            all.Seconds(0.2);
            all[0].World.With(() => BattleEnemySynchroManager.Instance.SendEnemyBlowData(id, enemy.CurrAngle));
            all.Seconds(0.2);
            // Now the host's attack is held back too. The guest's link is released first, so the
            // host learns of the stagger before the guest learns of the attack.
            all[0].Link.IsStalled = true;
            all[0].World.With(() => enemy.Attack(move));
            if (!isFirst) all[1].World.With(Stagger);
            all[1].Link.IsStalled = false;
            all.Seconds(0.5);
            all[0].Link.IsStalled = false;
            all.Until(() => enemy.IsDamage, "the stagger on the host's side", 1);
            // Checks each frame for half a second, as an attack that is shown briefly and broken
            // off again would escape a single look at the end.
            for (var frame = 0; frame < all.FrameRate / 2; frame++)
            {
                all.Worlds.Frames();
                Assert.False(copy.IsAttack, $"{isFirst}");
            }
        }

        // Word of a stagger may be lost with the link. Who returns sees the next attack all the same.
        all[1].Link.IsStalled = true;
        all[1].World.With(Stagger);
        // The link is cut while the message is still held back, so the host doesn't hear of this
        // stagger.
        all[1].Cut();
        all[1].Do("tap text リトライ");
        all.Until(() => all[1].Ask(() => RaidRehearsal.IsFighting), "the return", 60);
        // Stops the AI again after the return, so that the next attack is the one the test starts.
        all[0].World.With(() => Director.ChangeActiveAI(isStop: true, isEnemy: true, isNpc: false));
        all.Until(() => !enemy.IsAttack && !enemy.IsHelpless && !copy.IsAttack, "a rest", 5);
        all[0].World.With(() => enemy.Attack(move));
        all.Until(() => copy.IsAttack, "the attack for who has returned", 0.5f);

        // A guest that hasn't heard of the chance time yet tells of a stagger, which would end it for the host alone.
        all.Until(() => !enemy.IsAttack && !enemy.IsHelpless, "the end of the attack", 5);
        enemy.CanDizzy = true;
        // Sent before the host's chance time begins but read after it, since no frame runs in
        // between. The host therefore receives a stagger for an enemy that is already dizzy.
        all[1].World.With(() => BattleEnemySynchroManager.Instance.SendEnemyBlowData(id, copy.CurrAngle));
        // Without synchronisation the guest isn't told, which keeps it ignorant as the case
        // requires.
        all[0].World.With(() => enemy.SetDizzy(5, isSynchro: false));
        for (var frame = 0; frame < all.FrameRate / 2; frame++)
        {
            all.Worlds.Frames();
            Assert.False(enemy.IsDamage);
        }

        // Has to run inside the guest's world, because the manager's Instance is that of the game
        // in which it is called.
        void Stagger()
        {
            copy.Blow(0.1f, null);
            BattleEnemySynchroManager.Instance.SendEnemyBlowData(id, copy.CurrAngle);
        }
    }

    [Fact]
    public void ChanceIsDrawnOnce_MarksTellWhoIsHunted_AndASnapshotBringsTheEnemiesBack()
    {
        using var all = new Gathering(2);
        all.Meet(2);
        var (host, guest) = (all[0], all[1]);
        all.SetOut(host, guest);
        foreach (var member in all.All) member.Ask(() => Own.testMode = true);
        host.World.With(() => Director.ChangeActiveAI(isStop: true, isEnemy: true, isNpc: false));
        all.Seconds(3);
        // A fixed array, because its order also decides who hunts, whose hit points are compared
        // and how the lists of Suffered line up.
        var ids = host.Ask(() =>
            Stage.LivingEnemyList.Where(enemy => enemy.IsActiveAndEnabled).Select(enemy => enemy.TypeUniqueId).ToArray());

        // The guest rolls for the enemies and for itself, and the host is only told.
        StateConsts.CharacterState[] kinds = [OFFENSE_DOWN, DEFENSE_DOWN, SPIRITUAL_DOWN, FIRE_ATTRIBUTE_DOWN];
        // A chance of 50 makes separate rolls likely to differ between the games, so agreement
        // over many states shows that the result was passed on.
        static StateObject Chancy(StateConsts.CharacterState kind) =>
            new() { StateType = kind, TotalStateTime = 60, AdditionalProbability = 50 };
        guest.World.With(() =>
        {
            foreach (var one in ids.Select(id => Stage.EnemyDictionary[id]).Append<BattleCharacterController>(Own))
                foreach (var kind in kinds) one.CharacterState.AddState(Chancy(kind), true);
        });
        // The same when a tree of the host gives it.
        host.World.With(() =>
        {
            foreach (var enemy in ids.Select(id => Stage.EnemyDictionary[id]))
            {
                enemy.CharacterState.AddState(Chancy(WIND_ATTRIBUTE_DOWN), false);
                enemy.AIController!.SendAIOwnState(Chancy(WIND_ATTRIBUTE_DOWN));
            }
        });
        all.Seconds(1);
        // At least one state must have taken hold and at least one must not; lists that were all
        // alike would say nothing about the draw.
        Assert.InRange(Suffered(guest).Count(holds => holds), 1, Suffered(guest).Length - 1);
        Assert.Equal(Suffered(guest), Suffered(host));

        // Both play the attack, but only the host draws its victim.
        for (var volley = 0; volley < 6; volley++)
        {
            foreach (var member in all.All) member.World.With(ShootAtRandom);
            all.Until(() => all.All.All(member => Victims(member).Length > 0), "a shot on both sides", 2);
            // One shot on each side, at the same player. With two players, six independent draws
            // would agree by luck in one run out of 64.
            Assert.Equal(Assert.Single(Victims(host)), Assert.Single(Victims(guest)));
            // Clears the field in both games, or the next volley would find more than one shot.
            foreach (var member in all.All) member.World.With(() => Shots().ForEach(shot => shot.Death()));
        }

        foreach (var (hunters, mark) in new[] { (1, "icon_status_target_enemy1"), (ids.Length, "icon_status_target_enemy2"), (0, null) })
        {
            // The first so many ids hunt the host's player: with 1 it is the first enemy, with
            // ids.Length the whole group, with 0 nobody. The others lose their target.
            host.World.With(() => Array.ForEach(ids, id => Stage.EnemyDictionary[id].TargetChara = ids.IndexOf(id) < hunters ? Own : null));
            all.Seconds(1);
            // Read in the guest's game, so the targets must have travelled. SingleOrDefault gives
            // null without a mark and throws if there is more than one.
            Assert.Equal(mark, guest.Ask(() => Marks().SingleOrDefault()));
        }

        var snapshot = host.Ask(() => ids.Select(id => Stage.EnemyDictionary[id].GetSyncData()).ToArray());
        guest.World.With(() =>
        {
            // Spoils the guest's copies first; if they still matched the host's, a restore that
            // did nothing would pass.
            foreach (var id in ids) Stage.EnemyDictionary[id].CharacterState.InactiveAllState();
            Stage.EnemyDictionary[ids[0]].SetHp(1);
            BattleEnemySynchroManager.Instance.Restore(new() { enemyData = snapshot });
        });
        Assert.Equal(Suffered(host), Suffered(guest));
        Assert.Equal(snapshot[0].hp, guest.Ask(() => Stage.EnemyDictionary[ids[0]].Parameter.Hp));

        // The guests hear of the grade first, so the snapshot behind it must know it too.
        host.World.With(() =>
        {
            RpcManager.Send(new GetBattleSynchroDataRequest());
            RpcManager.Send(new GetMissionGradeChangeData(2));
        });
        // A single frame: the snapshot must already hold the new grade as soon as the messages
        // have gone out.
        all.Worlds.Frames();
        Assert.Equal(2, host.Ask(() => BigBattleDataSynchroManager.Instance.BigBattleSyncData!.GetMissionData()![0].missionClearGrade));
        // The same holds for a fall. A new host also tells of one whom an event has called off before anybody could answer the last blow.
        host.World.With(() =>
        {
            var (room, first, second) = (BattleEnemySynchroManager.Instance, Stage.EnemyDictionary[ids[0]], Stage.EnemyDictionary[ids[1]]);
            room.SendEnemyDeadData(first, killRealtimeUserId: 1);
            // Read in the same frame, before an answer can come, so a snapshot taken right after
            // the last blow counts the enemy as fallen.
            Assert.True(first.GetSyncData().isDead);
            second.SetHp(0);
            second.SceneObject.SetActive(false);
            // The second enemy has no hit points and is switched off, but no death was sent for
            // it. Taking over as host must make up for that.
            room.OnMasterClientSwitched(RealtimeNetwork.LocalPlayer);
        });
        all.Seconds(1);
        // Searches the list of all enemies, since a fallen one is not to be expected among the
        // living.
        Assert.All(all.All, member => Assert.All(ids[..2], id => Assert.True(member.Ask(() => Stage.AllEnemyList.Single(
            enemy => enemy.TypeUniqueId == id).HasFallen))));

        // Picks the guest's character in either game: Own on the guest, the one that isn't Own on
        // the host. The five states of each unit follow in a fixed order, so two enemies and the
        // player give 15 values that can be compared place by place.
        bool[] Suffered(Member member) => member.Ask(() => ids.Select(id => Stage.EnemyDictionary[id])
            .Append(Stage.ExistPlayerList.Single(unit => unit == Own == (member == guest)))
            .SelectMany(one => kinds.Append(WIND_ATTRIBUTE_DOWN).Select(one.CharacterState.CheckActiveState)).ToArray());

        // Changes the first enemy's first attack to aim at one random target, then fires it
        // directly. It runs in both games, so both play the shot while its victim has to come from
        // one draw.
        void ShootAtRandom()
        {
            var attack = Stage.EnemyDictionary[ids[0]].AttackDataList[0].AttackController!;
            var setting = attack.AttackSettingList[0];
            var option = setting.OccurObjectOption.Exists() ? setting.OccurObjectOption : setting.AddComponent<OccurObjectOption>();
            (option.objectName, option.targetingType) = ("shot_spark", OccurObjectOption.TargetingType.RANDOM_ONE);
            attack.PlayShotTarget();
        }

        static List<BattleOccurObjectController> Shots() =>
            [.. OccurObjectGenerator.Instance.GetComponentsInChildren<BattleOccurObjectController>()];

        // Returns ids instead of objects, since the two games hold different objects for the same
        // player.
        static int[] Victims(Member member) =>
            member.Ask(() => Shots().Select(shot => ((BattlePlayerController)shot.TargetChara!).TypeUniqueId).ToArray());

        // World.Current is the game in which the call runs, so this has to be called through a
        // member.
        static IEnumerable<string> Marks() => World.Current.Scenes.Find<EnemyTargetVisualizer>()
            .SelectMany(board => board.GetComponentsInChildren<Sprite>()).Select(sprite => sprite.SpriteName)
            .Where(name => name.StartsWith("icon_status_target"));
    }
}
