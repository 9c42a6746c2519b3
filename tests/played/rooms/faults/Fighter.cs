using System;
using System.Collections.Generic;
using System.Linq;
using Engine.Extensions;
using ONYR.Battle.Combat;
using ONYR.Battle.Events;
using ONYR.Battle.Stage;
using ONYR.Engine;
using ONYR.Network.Realtime;
using ONYR.Tools;
using ONYR.UI.Scenes.BigBattle;
using ONYR.UI.Utility.Battle;
using static ONYR.Battle.Combat.StateConsts;
using static ONYR.Tests.Raids.RaidGame;

namespace ONYR.Tests.Rooms.Faults;

/// <summary>
/// Fights for a <see cref="Partner"/> in few frames: it strikes from afar, steps straight into an exit that is open, and falls only when
/// it is told to. Between its blows it casts whatever a fight can bring, so that such things cross each other on their way. All of it
/// takes the game's own way through the room. It notes how the raid has ended on its screen.
/// </summary>
public sealed class Fighter(FaultyRaid raid)
{
    /// <summary>The raid as one game has it when it leaves the field.</summary>
    public sealed record Sight(bool IsWon, int Time, Dictionary<int, int> Grades, string DeadEnemies);

    private static readonly CharacterState[] effects =
        [CharacterState.POISON, CharacterState.BURN, CharacterState.PARALYSIS, CharacterState.MOVE_DOWN, CharacterState.DEFENSE_UP];

    private readonly Dictionary<int, int> deaths = [];
    private BigBattleManager? director;
    private BattlePlayerController? unit;
    private double nextBlow;
    private int hp;

    public Sight? LastSight { get; private set; }

    /// <summary>The second at which the win on its screen stopped its clock.</summary>
    public int? WinTime { get; private set; }
    public bool HasFought { get; private set; }
    public int Falls { get; private set; }

    /// <summary>By what share of its full hit points the unit was another after each absence than before.</summary>
    public List<float> Returns { get; } = [];

    /// <summary>Enemies that were seen on the field after they had left the fight.</summary>
    public HashSet<int> Ghosts { get; } = [];

    public IEnumerable<int> DiedTwice => deaths.Where(enemy => enemy.Value > 1).Select(enemy => enemy.Key);

    public static bool IsDown => RaidRehearsal.IsFighting && Own.Exists() && Own.IsDead;

    /// <summary>The enemies that can be hit now, each in the form that it shows.</summary>
    public static List<BattleEnemyController> Targets() =>
    [
        .. Stage.LivingCurrentFieldEnemyList.Select(enemy => BattleEnemySynchroManager.Instance.GetSynchroEnemy(enemy.TypeUniqueId)!)
            .Where(enemy => enemy.SceneObject.ActiveInHierarchy && !enemy.IsDead),
    ];

    /// <summary>The mission of the last field asks for it.</summary>
    public static bool IsBoss(BattleEnemyController enemy) => Director.ConditionData!.targetEnemyUniqueIds.Contains(enemy.TypeUniqueId);

    /// <summary>Also asked of a game that hangs: it may have won in its last frame.</summary>
    public void NoteWin()
    {
        if (WinTime is null && BigBattleManager.Validation() && Director.bigBattleStatus == BigBattleManager.BigBattleStatus.WIN)
            WinTime = BattleTimeManager.Instance.ElapsedTime;
    }

    public void Play()
    {
        if (!RaidRehearsal.IsFighting || !Own.Exists()) return;
        if (director != Director) Watch(director = Director);
        if (unit != Own) TakeOver(unit = Own);
        hp = unit.Parameter.Hp;
        Ghosts.UnionWith(Stage.AllEnemyList.Except(Stage.LivingEnemyList).Where(gone => gone.SceneObject.ActiveInHierarchy && !gone.IsDead)
            .Select(gone => gone.TypeUniqueId));
        if (unit.IsDead || raid.IsTruce || raid.Now < nextBlow) return;
        nextBlow = raid.Now + 0.5 + raid.Chance.NextDouble() * 1.5;
        if (FindOpenExit() is SceneObject exit) unit.Transform.Position = exit.Transform.Position with { Y = 0 };
        else if (Targets() is [_, ..] targets)
        {
            var target = targets[raid.Chance.Next(targets.Count)];
            var spares = IsBoss(target) && raid.SparesBoss;
            if (!spares || target.Parameter.Hp > target.Parameter.MaxHp / 2) Cast(unit, target);
            if (!spares && !target.IsDead)
                target.DamageAction(new() { value = target.Parameter.MaxHp * raid.Chance.Next(15, 50) / 100 }, 0, unit);
        }
    }

    public void Fall()
    {
        if (!RaidRehearsal.IsFighting || !Own.Exists() || Own.IsDead) return;
        Falls++;
        Wound(Own, Own.Parameter.Hp);
        hp = 0;
    }

    /// <summary>It has been helped up as often as a stage allows.</summary>
    public static void UseUpRescues()
    {
        if (RaidRehearsal.IsFighting && Own.Exists()) Own.RescueContinueCount = 9;
    }

    private static void Wound(BattlePlayerController own, int damage) => own.DamageAction(new() { value = damage }, 0, null);

    private void Cast(BattlePlayerController own, BattleEnemyController target)
    {
        var little = 1 + raid.Chance.Next(own.Parameter.MaxHp / 40);
        var effect = new StateObject
        {
            StateType = effects[raid.Chance.Next(effects.Length)],
            TotalStateTime = 2 + raid.Chance.Next(4),
            PotencyPercentage = 1,
            // Enough for all who aren't immune.
            ReduceEnduranceValue = 5000,
            AdditionalProbability = 100,
        };
        if (target.Decides) SwitchCannons();
        if (own.Parameter.Hp < own.Parameter.MaxHp / 2) own.RecoveryHp(own.Parameter.MaxHp / 4);
        switch (raid.Chance.Next(12))
        {
            default:
                var hits = Enumerable.Range(0, 4).Select(own.GetAttackData).OfType<IAttackData>()
                    .SelectMany(attack => attack.AttackController!.GetComponentsInChildren<BattleHitSender>(includeInactive: true))
                    .Where(hit => hit.CheckHitFromTarget(target.HitReceiver)).ToList();
                if (hits.Count > 0) target.HitEnter(hits[raid.Chance.Next(hits.Count)]);
                break;
            case 0: Wound(own, little); break;
            case 1: own.SlipDamage(little, ColorType.White); break;
            case 2: own.RecoveryHp(little); break;
            case 3: own.CharacterState.AddState(effect, isSyncData: true); break;
            // What strengthens an enemy counts only from the client that runs it.
            case 4 when target.Decides || effect.StateType != CharacterState.DEFENSE_UP:
                target.CharacterState.AddState(effect, isSyncData: true);
                break;
            case 5: own.Attack(raid.Chance.Next(4)); break;
            case 6 when target.Decides: target.SlipDamage(little, ColorType.White); break;
            case 7 when target.Decides: target.RecoveryHp(target.Parameter.MaxHp / 5); break;
        }
    }

    /// <summary>A boss's roar does so, but few live long enough here.</summary>
    private void SwitchCannons()
    {
        foreach (var entry in BigBattleEventManager.Instance.BattleEventDataDic[Stage.currentBattleFieldIndex])
            if (entry.originalData is BigCannonEventData && raid.Chance.Next(3) == 0) Stage.eventManager!.ProcessEventDirectly(entry);
    }

    private void TakeOver(BattlePlayerController own)
    {
        // Hits cost it a single point, so that they can't fell it.
        own.Parameter.Defense = int.MaxValue;
        if (HasFought) Returns.Add(Math.Abs(hp - own.Parameter.Hp) / (float)own.Parameter.MaxHp);
        // With full hit points, a return that forgets them would go unnoticed.
        else Wound(own, own.Parameter.Hp / 4);
        HasFought = true;
    }

    private void Watch(BigBattleManager battle)
    {
        WinTime = null;
        foreach (var id in deaths.Keys.Except(DiedTwice).ToList()) deaths.Remove(id);
        foreach (var attack in Stage.AllEnemyList.SelectMany(enemy => enemy.EnemyParameter.GetTransformationControllerList().Prepend(enemy))
            .SelectMany(enemy => enemy.AttackDataList)) attack.CriticalProbability = 0;
        Stage.EnemyDeadStarted += enemy => deaths[enemy.TypeUniqueId] = deaths.GetValueOrDefault(enemy.TypeUniqueId) + 1;
        battle.BigBattleEndEvent += () => LastSight = new(
            battle.bigBattleStatus == BigBattleManager.BigBattleStatus.WIN,
            BattleTimeManager.Instance.ElapsedTime,
            MissionManager.Instance.BattleMissionDataDic.Values.ToDictionary(one => one.MissionData.missionId, one => one.CurrMissionGrade),
            string.Join(' ', Stage.AllEnemyList.Where(enemy => enemy.IsDead).Select(enemy => enemy.TypeUniqueId).Order()));
    }

    private static SceneObject? FindOpenExit()
    {
        var events = BigBattleEventManager.Instance.BattleEventDataDic[Stage.currentBattleFieldIndex];
        return events.Any(entry => entry is { originalData: OpenGateEventData, isOccured: true })
            && events.Select(entry => entry.originalData).OfType<MoveBattleFieldEventData>().FirstOrDefault() is { } move
                ? Stage.stageInformation.objectInformationDictionary[move.uniqueIdOfCaller].sceneObject
                : null;
    }

    public override string ToString() => director.Exists()
        ? $"field {Stage.currentBattleFieldIndex} second {BattleTimeManager.Instance.ElapsedTime} hp {hp} enemies "
            + string.Join(' ', Stage.LivingCurrentFieldEnemyList.Select(one => $"{one.TypeUniqueId}:{one.Parameter.Hp}"))
        : "";
}
