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
    public sealed class Attack(double began, int enemy, string what)
    {
        public double Began => began;
        public double Lasted { get; set; }
        public int Enemy => enemy;
        public string What => what;

        /// <summary>The member's counterpart of one of the host's has been found.</summary>
        public bool IsPaired { get; set; }
    }

    private readonly Dictionary<BattleAttackController, (Attack What, float Time, string Step)> running = [];

    public List<Attack> All { get; } = [];

    /// <summary>Asked inside its game once a frame.</summary>
    public void Look(double now)
    {
        foreach (var placed in Stage.LivingCurrentFieldEnemyList)
        {
            if (BattleEnemySynchroManager.Instance.GetSynchroEnemy(placed.TypeUniqueId) is not BattleEnemyController enemy) continue;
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
                var what = isNew ? new(now, placed.TypeUniqueId, $"{enemy.Name}'s {attack.Name}") : before.What;
                if (isNew) All.Add(what);
                what.Lasted = now - what.Began;
                running[attack] = (what, state.NormalisedTime, state.Name);
            }
        }
    }
}
