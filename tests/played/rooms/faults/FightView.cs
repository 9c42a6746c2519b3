/*
 * Turns the running fight of one game into a flat dictionary of named values, so that the views of
 * several games can be laid side by side. Take reads the static state of the game inside which it
 * is asked, and Describe adds the same three entries for a player's unit and for an enemy. The
 * type of a value decides how strictly Fits compares it: text exactly, an int or a Vector2 with
 * some play. Keys are built from user ids, unique ids and wave numbers, which name the same thing
 * in each game.
 */
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using ONYR.Battle.Combat;
using ONYR.Battle.Events;
using ONYR.Battle.Field;
using ONYR.Engine;
using ONYR.Network.Realtime;
using ONYR.UI.Scenes.BigBattle;
using ONYR.UI.Utility.Battle;
using static ONYR.Tests.Raids.RaidGame;

namespace ONYR.Tests.Rooms.Faults;

/// <summary>
/// What one member has before them in a fight, each thing under its name, so that a difference names itself.
/// Words must be equal, places near each other, and seconds may be a little apart.
/// </summary>
public static class FightView
{
    public const string Field = "field", Effects = ", effects";

    /// <summary>
    /// The bound itself is too far for places, while two whole seconds still pass.
    /// </summary>
    private const float NearBy = 0.8f;
    private const int Seconds = 2;

    private static readonly StateConsts.CharacterState[] effects = System.Enum.GetValues<StateConsts.CharacterState>();

    /// <summary>
    /// A thing that one side lacks comes as null and fits only another null. Clocks of 61 and 63
    /// fit, 61 and 64 don't.
    /// </summary>
    public static bool Fits(object? one, object? other) => (one, other) switch
    {
        (Vector2 here, Vector2 there) => Vector2.Distance(here, there) < NearBy,
        (int now, int then) => System.Math.Abs(now - then) <= Seconds,
        _ => Equals(one, other),
    };

    /// <summary>Asked inside a game that is fighting.</summary>
    public static Dictionary<string, object> Take()
    {
        // The clock goes in as a number to get its tolerance. The ids of the drops are sorted,
        // since the order in which a game holds them says nothing.
        var seen = new Dictionary<string, object>
        {
            [Field] = $"{Stage.currentBattleFieldIndex}",
            ["clock"] = BattleTimeManager.Instance.ElapsedTime,
            ["drops"] = string.Join(' ', BigBattleDropItemManager.Instance.GetDropItemObjectIds().Order()),
        };
        // Only the mission of the current wave shows its count.
        foreach (var (wave, mission) in MissionManager.Instance.BattleMissionDataDic)
            seen[$"mission {wave}"] = $"{(mission.IsComplete ? "complete" : mission.IsStart ? "running" : "to come")}, "
                + $"grade {mission.CurrMissionGrade}, condition {mission.CompleteConditionIndex}"
                + (wave == Stage.CurrWaveNumber ? Progress(mission) : "");
        foreach (var unit in Stage.ExistPlayerList.OfType<BattlePlayerController>())
            if (unit.RealtimeView is RealtimeView { Owner: { } owner })
            {
                seen[$"unit of {owner.UserId}"] = unit.IsCancelOccurObjectForDeath ? "lies" : "stands";
                Describe(seen, $"unit of {owner.UserId}", unit);
            }
        foreach (var placed in Stage.AllEnemyList.Where(enemy => enemy.enemyData.battleFieldIndex == Stage.currentBattleFieldIndex))
        {
            // What stands on the field is looked up by the unique id, for the listed enemy may
            // have taken another form.
            if (BattleEnemySynchroManager.Instance.GetSynchroEnemy(placed.TypeUniqueId) is not BattleEnemyController enemy) continue;
            var name = $"enemy {placed.TypeUniqueId}";
            // Dead and hidden enemies read alike, and their hit points, effects and place are left
            // out.
            var isThere = enemy.SceneObject.ActiveInHierarchy && !enemy.IsDead;
            seen[name] = isThere ? enemy.Name : "not there";
            if (isThere) Describe(seen, name, enemy);
        }
        foreach (var gimmick in Stage.stageInformation.objectInformationDictionary.Values.Select(found => found.ObjectController)
            .OfType<GimmickControllerBase>().Where(gimmick => gimmick.Exists() && gimmick.SceneObject.ActiveInHierarchy))
        {
            object state = gimmick is BossRoomGimmickController room ? room.State : gimmick;
            seen[$"{gimmick.Name} {gimmick.objectBaseData!.uniqueId}"] =
                $"{state}, {(gimmick.GimmickParameter.Exists() ? gimmick.Parameter.Hp : 0)} hit points";
        }
        return seen;
    }

    /// <summary>
    /// Whenever a target vanishes, all that have fallen are counted. One that falls about then counts a moment sooner for some than for
    /// others. Of a finished mission all have counted everything.
    /// </summary>
    private static string Progress(BattleMissionData mission)
    {
        // The pattern's "or" binds tighter than "&&", so Exists guards enemies and gimmicks alike.
        var done = mission.TargetObjInfoList.Select(target => target.ObjectController).Where(target => target.Exists()
            && target is BattleEnemyController { IsDead: true } or GimmickControllerBase { IsDestroyed: true }).ToList();
        // The stage lists an enemy by its first form.
        var falling = done.OfType<BattleEnemyController>()
            .Count(target => Stage.LivingEnemyList.Exists(enemy => enemy.TypeUniqueId == target.TypeUniqueId));
        // With three of five targets done and one of them still falling, a count of 2 or 3 gives
        // only "of 5". A count of 1 lies outside that span and is shown.
        var isBetween = !mission.IsComplete && falling > 0
            && mission.CurrProgressNumber >= done.Count - falling && mission.CurrProgressNumber <= done.Count;
        return isBetween ? $", of {mission.TargetNumber}" : $", {mission.CurrProgressNumber} of {mission.TargetNumber}";
    }

    private static void Describe(Dictionary<string, object> seen, string name, BattleCharacterController one)
    {
        seen[name + ", hit points"] = $"{one.Parameter.Hp} of {one.Parameter.MaxHp}";
        // Runs through the enum in its fixed order, so equal sets of effects give equal text.
        seen[name + Effects] = string.Join(' ', effects.Where(one.CharacterState.CheckActiveState));
        // Height is dropped; only the place on the ground counts.
        seen[name + ", place"] = new Vector2(one.Transform.Position.X, one.Transform.Position.Z);
    }
}
