/*
 * Names the points in a raid at which a mishap can strike, each with a question that the raid puts
 * before every frame for the mishap at the head of its queue. The question runs inside the
 * victim's game, so static state such as Stage or Director is that player's own; to look into
 * another game it must go through that partner's Ask. With several victims it must hold for each
 * of them in the same pass. The two flags tell the raid what to hold back meanwhile: getting ready
 * in the room, or the last blow on the boss.
 */
using System;
using System.Linq;
using Engine.Extensions;
using ONYR.Battle.Events;
using ONYR.Data.Const;
using ONYR.Engine;
using ONYR.Network.Realtime;
using ONYR.Tools;
using ONYR.UI.FirstLoading;
using ONYR.UI.Scenes.BigBattle;
using ONYR.UI.Scenes.Matching;
using ONYR.UI.Utility.Battle;
using static ONYR.Tests.Raids.RaidGame;
using static ONYR.UI.Scenes.BigBattle.BigBattleManager;

namespace ONYR.Tests.Rooms.Faults;

/// <summary>When a mishap strikes. The question is asked inside its victim's game.</summary>
public sealed record Moment(string Name, Func<FaultyRaid, Partner, bool> HasCome)
{
    /// <summary>Nobody gets ready before it.</summary>
    public bool IsInRoom { get; init; }

    /// <summary>It may come after the last blow, which therefore doesn't wait for it.</summary>
    public bool IsAtEnd { get; init; }

    /// <summary>
    /// Holds at the first question, so it strikes in the same pass as the mishap before it in the
    /// queue.
    /// </summary>
    public static readonly Moment Now = new("at once", (_, _) => true) { IsAtEnd = true };

    /// <summary>
    /// Each game must itself count four seats, for the news of a guest reaches them at different
    /// times.
    /// </summary>
    public static readonly Moment FullRoom = new("in the full room", (raid, _) =>
        raid.Party.All(one => one.Game.IsIn(SceneType.BIG_BATTLE_ROOM_SCENE) && one.Game.Seats.Length == FaultyRaid.Size))
    { IsInRoom = true };

    /// <summary>The party can't leave any more, and the server doesn't know yet.</summary>
    public static readonly Moment SetOut = new("on setting out", (_, _) =>
        BigBattleRoomUI.Validation()
            && (BigBattleRoomUI.IsPreparation() || BigBattleRoomUI.Instance.DefaultScreen is { IsProcessingGoBattle: true }));

    public static readonly Moment SetUp = Phase(RaidPhase.Setup), Intro = Phase(RaidPhase.Intro);
    public static readonly Moment FieldChange = Phase(RaidPhase.FieldChange);

    /// <summary>Late enough for the server to have a snapshot.</summary>
    public static readonly Moment Fight = new("in battle", (_, _) =>
        RaidRehearsal.IsFighting && BigBattleDataSynchroManager.Instance.BigBattleSyncData!.GetStageData() is not null);

    /// <summary>
    /// The clock alone isn't enough: the mission of the current wave must be complete as well.
    /// </summary>
    public static readonly Moment StopTime = new("while the clock stands", (_, _) =>
        RaidRehearsal.IsFighting && BattleTimeManager.Instance.IsStoppingTime
        && MissionManager.Instance.CurrWaveBattleMissionData.IsComplete);

    /// <summary>
    /// Waits for the window that offers to go on, not just for the unit's death.
    /// </summary>
    public static readonly Moment Fallen = new("while fallen", (_, _) => NavigationHelper.CompareWindow<BigBattleContinueWindow>());

    /// <summary>In the server's last snapshot it still lies.</summary>
    public static readonly Moment HasPaid = new("as one has paid to go on", (raid, _) =>
        raid.Party.Any(one => Aftermath.ContinuesOf(raid, one) > 0));

    public static readonly Moment Offer =
        new("as the resume is offered", (_, _) => NavigationHelper.CompareWindow<BigBattleInterruptionWindow>());

    /// <summary>
    /// Also true before a player has first taken a seat, so it needs an earlier mishap ahead of it
    /// in the queue.
    /// </summary>
    public static readonly Moment Dropped = new("out of the room", (_, _) => !RealtimeNetwork.InRoom);

    /// <summary>
    /// Goes by the server's record of the others, not by what their own games show. The victim's
    /// own state isn't asked.
    /// </summary>
    public static readonly Moment OthersFallen = new("as the last who stands", (raid, victim) =>
        raid.Party.All(one => one == victim || IsKnownAsFallen(raid, one)));

    /// <summary>The host has said that an enemy falls, and nobody has heard it yet.</summary>
    public static readonly Moment LastHit = new("between a last hit and the death", (raid, host) =>
    {
        if (!RaidRehearsal.IsFighting) return false;
        // Collected into a set before any other game is entered, because the same static manager
        // there would answer for that other game.
        var fallen = BattleEnemySynchroManager.Instance.SynchroEnemyDictionary.Where(entry => entry.Value.isDead)
            .Select(entry => entry.Key).ToHashSet();
        // Enough if one other fighter has the enemy dead on its own field but not yet in its
        // synchronised data.
        return raid.Party.Any(one => one != host && one.IsFighting && one.Game.Ask(() =>
            Stage.LivingEnemyList.Exists(enemy => fallen.Contains(enemy.TypeUniqueId) && IsWaitingToDie(enemy))));
    });

    /// <summary>
    /// The room number rules out a player who is still on the way to the room.
    /// </summary>
    public static readonly Moment Return = new("during a guest's return", (raid, _) =>
        raid.Party.Any(one => one.Game.Status == BigBattleStatus.RETRY_BATTLE && one.Game.RoomNumber != 0));

    /// <summary>
    /// The status is checked first, and IsReturnFromTitle then tells this from the set-up at the
    /// raid's start.
    /// </summary>
    public static readonly Moment Resume = new("as the first host sets the fight up anew", (raid, _) =>
        raid.Party[0].Game is { Status: BigBattleStatus.SETUP, RoomNumber: not 0 } first && first.Ask(() => Director.IsReturnFromTitle));

    /// <summary>
    /// Asks only who is host now. For the maker of the room it can hold from the first fight on, so
    /// the victim should be one who inherits the room.
    /// </summary>
    public static readonly Moment Hosting = new("as the new host", (_, _) => RaidRehearsal.IsFighting && RaidRoom.IsHost);

    public static readonly Moment Boss =
        new("before the boss", (_, _) => RaidRehearsal.IsFighting && Fighter.Targets().Exists(Fighter.IsBoss));

    /// <summary>The others have heard that the boss falls, and nobody has heard of the win.</summary>
    public static readonly Moment BossFalls = new("while the boss falls", (raid, _) =>
        raid.Party.All(one => one.Game.Status == BigBattleStatus.WIN))
    { IsAtEnd = true };

    /// <summary>The host's word that the boss falls is still on its way.</summary>
    public static readonly Moment BossDead =
        new("as the boss dies", (_, victim) => victim.Game.Status == BigBattleStatus.WIN) { IsAtEnd = true };

    /// <summary>
    /// Holds as well when no loss was ever ordered, so it belongs behind a fault that calls
    /// LoseNext. A loss still owed to any player delays it.
    /// </summary>
    public static readonly Moment CallLost = new("after the lost call", (raid, _) => !raid.OwesLoss) { IsAtEnd = true };

    /// <summary>
    /// The raid's loop would stop once all are at rest; this moment holds just then, and so keeps
    /// it running for one more mishap.
    /// </summary>
    public static readonly Moment Result = new("at the result", (raid, _) =>
        raid.Party.All(one => one.IsAtRest && one.Game.IsIn(SceneType.BIG_BATTLE_RESULT_SCENE)))
    { IsAtEnd = true };

    /// <summary>
    /// Validation comes first, since Director can only be asked while there is a battle.
    /// </summary>
    private static Moment Phase(RaidPhase phase) =>
        new($"in {phase}", (_, _) => BigBattleManager.Validation() && Director.BattleRealtimeDisconnectStatusCode == (int)phase);

    /// <summary>
    /// Without a record, or without this member in it, nobody counts as fallen.
    /// </summary>
    private static bool IsKnownAsFallen(FaultyRaid raid, Partner one) => raid.Record?.Member(one.Before.User) is { IsAlive: false };

    /// <summary>
    /// Dead in this game, while the data shared between the games still has it alive. The enemy
    /// must have such data.
    /// </summary>
    private static bool IsWaitingToDie(BattleCharacterController enemy) =>
        enemy.IsDead && !BattleEnemySynchroManager.Instance.GetEnemySynchroData(enemy.TypeUniqueId)!.isDead;
}
