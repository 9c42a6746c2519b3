using System.Collections.Generic;
using System.Linq;
using ONYR.Engine;
using ONYR.Network.Realtime;
using ONYR.UI.Utility.Battle;
using static ONYR.Tests.Raids.RaidGame;

namespace ONYR.Tests.Rooms.Faults;

/// <summary>The attacks of the field's enemies, as one member has seen them begin.</summary>
public sealed class AttackLog
{
    public sealed class Attack(double after, double began, int enemy, string what)
    {
        /// <summary>The member's last look at its game before it saw this. A cut-in or a frozen game may lie between the two.</summary>
        public double After => after;

        /// <summary>When it was seen first.</summary>
        public double Began => began;
        public double Lasted { get; set; }
        public int Enemy => enemy;
        public string What => what;

        /// <summary>The member had staggered the enemy before this could begin. The host breaks it off when it hears of that.</summary>
        public bool HasCrossed { get; set; }

        /// <summary>The member's counterpart of one of the host's has been found.</summary>
        public bool IsPaired { get; set; }
    }

    /// <summary>Seconds after which the movement of an attack that has begun is seen at the latest.</summary>
    private const double ToShow = 0.25;

    /// <summary>Seconds for which an enemy may wait with an attack that the host has begun: the one before may last longer here.</summary>
    private const double Lag = 0.5;

    /// <summary>Seconds for which a member's word of a stagger and the host's of an attack may be on their way at once.</summary>
    private const double Crossing = 1.2;

    private readonly Dictionary<BattleAttackController, (Attack What, double Time, string Step)> running = [];
    private readonly List<(BattleEnemyController Enemy, BattleAttackController Attack, double At)> told = [];
    private readonly Dictionary<BattleEnemyController, double> staggeredAt = [];
    private RpcManager? heard;
    private double earlier, now;

    public List<Attack> All { get; } = [];

    /// <summary>Where it is in the fight, and since when. Who falls as the others go on lies a field behind them for a while.</summary>
    public (int Index, double Since) Field { get; private set; } = (-1, 0);

    /// <summary>Asked inside its game once a frame.</summary>
    public void Look(double time)
    {
        (earlier, now) = (now, time);
        if (Field.Index != Stage.currentBattleFieldIndex) Field = (Stage.currentBattleFieldIndex, now);
        if (heard != RpcManager.Instance) (heard = RpcManager.Instance).Received += Hear;
        foreach (var (enemy, attack, _) in told)
            if (enemy.IsDead || IsStaggered(enemy) && !running.ContainsKey(attack)) Begun(enemy, attack).HasCrossed |= !enemy.IsDead;
        told.RemoveAll(one => !one.Enemy.Exists() || one.Enemy.IsDead || IsStaggered(one.Enemy) || now - one.At > Lag + ToShow);
        foreach (var placed in Stage.LivingCurrentFieldEnemyList)
        {
            if (BattleEnemySynchroManager.Instance.GetSynchroEnemy(placed.TypeUniqueId) is not BattleEnemyController enemy) continue;
            if (IsStaggered(enemy)) staggeredAt[enemy] = now;
            foreach (var attack in enemy.AttackDataList.Select(data => data.AttackController).Where(attack => attack.Exists()))
            {
                var state = attack!.Animator!.Current();
                if (state.Name == "idle" || !attack.SceneObject.ActiveInHierarchy)
                {
                    running.Remove(attack);
                    continue;
                }
                var isNew = !running.TryGetValue(attack, out var before)
                    || state.Name == "step1" && (before.Step != state.Name || before.Time > state.NormalisedTime);
                var what = isNew ? Begun(enemy, attack) : before.What;
                what.HasCrossed = false;
                // One without hit points only waits for the word that it falls.
                if (!enemy.IsDead) what.Lasted = now - what.Began;
                running[attack] = (what, state.NormalisedTime, state.Name);
            }
        }
    }

    /// <summary>
    /// The host's word may come so late that the enemy has no hit points left before it can follow, or is staggered before its first
    /// movement. Nothing is seen of such an attack, and yet it isn't missed.
    /// </summary>
    private void Hear(RpcMessage message, RpcMessageInfo info)
    {
        if (message is not GetEnemyActionData action
            || BattleEnemySynchroManager.Instance.GetSynchroEnemy(action.UniqueId) is not BattleEnemyController enemy
            || enemy.GetAttackData(action.AttackId) is not { AttackController: BattleAttackController attack } data) return;
        if (enemy.IsAttack && enemy.CurrAttackData == data && attack.Animator!.Current().Name == "idle") Begun(enemy, attack);
        else if (!enemy.IsAttack && now < staggeredAt.GetValueOrDefault(enemy) + Crossing) Begun(enemy, attack).HasCrossed = !enemy.IsDead;
        else told.Add((enemy, attack, now));
    }

    private static bool IsStaggered(BattleEnemyController enemy) => enemy.IsDamage || enemy.IsDown;

    private Attack Begun(BattleEnemyController enemy, BattleAttackController attack)
    {
        var (id, what) = (enemy.TypeUniqueId, $"{enemy.Name}'s {attack.Name}");
        if (All.FindLast(one => (one.Enemy, one.What) == (id, what)) is { Lasted: 0 } last && now - last.Began < ToShow) return last;
        All.Add(new(earlier, now, id, what));
        return All[^1];
    }
}
