/*
 * Gives the reward tests one signed-in account on a server of its own, together with shortcuts for
 * what a player does in a day. Call runs a controller action as this account, Look reads or alters
 * its possessions, and Change works on the store itself. SleepUntil moves the clock, and ComeHome,
 * Claim, Collect and Win are built on these. The whole state lives in Game, so the owner must
 * dispose of the Adventurer when the test is over.
 */
using System;
using System.Linq;
using ONYR.Data.Const;
using ONYR.Data.DataCache;
using ONYR.Data.Master;
using ONYR.Data.Master.Base;
using ONYR.Data.WebAPI.BigBattle;
using ONYR.Data.WebAPI.BigBattle.Request;
using ONYR.Data.WebAPI.Myroom.Response;
using ONYR.Network.Realtime;
using ONYR.Server.Controllers;
using ONYR.Server.Players;
using ONYR.Server.Protocol;
using ONYR.Server.Raids;
using ONYR.Server.Storage;
using Plovak.Brova.Client.Runtime;
using Xunit;

namespace ONYR.Tests.Rewards;

/// <summary>A new account that calls the server's actions directly, under a clock that moves only when it is told to.</summary>
internal sealed class Adventurer : IDisposable
{
    private const int MiddleGrade = 3;

    public Adventurer()
    {
        // The id is known only after signing in, so it is read last and then kept for all later
        // calls.
        Game.SignIn();
        Game.LoadMaster();
        Id = UserContext.UserId;
    }

    public ClientAndServer Game { get; } = new(withBuiltContent: true);
    public long Id { get; }
    public UserPlayerStatus Status => Look(owned => owned.Status);

    public void Dispose() => Game.Dispose();

    /// <summary>
    /// Each call gets a new controller and looks the account up again, so nothing is carried from
    /// one action to the next except through the store.
    /// </summary>
    public T Call<C, T>(Func<C, T> action) where C : Controller, new() =>
        Game.Server.With(store => action(new C { Store = store, Player = store.Find<Account>(Id)! }));

    /// <summary>
    /// The function may also change things: tests add weapons and goods through it.
    /// </summary>
    public T Look<T>(Func<Possessions, T> at) => Game.Server.With(store => at(new(store, Id)));

    /// <summary>
    /// With expects a function that returns something, hence the true that nobody reads.
    /// </summary>
    public void Change(Action<Store> change) => Game.Server.With(store =>
    {
        change(store);
        return true;
    });

    /// <summary>Goes forward to five in the morning of the next day that fits.</summary>
    public void SleepUntil(Func<DateTime, bool> isTheDay)
    {
        // The search begins with the day after today, so today is passed over even if it fits.
        var day = ServiceState.Today.AddDays(1);
        while (!isTheDay(day)) day = day.AddDays(1);
        // Advance takes a distance and not a date: from Monday 22:00 to Tuesday 05:00 it is seven
        // hours.
        Game.Time.Advance(day.AddHours(5) - Engine.Clock.Now);
    }

    /// <summary>
    /// This also takes the login bonus of the day, so a second call on the same day can answer
    /// differently from the first.
    /// </summary>
    public GetHomeDataResponseData ComeHome() =>
        Call((MyroomController home) => home.GetHomeData(new() { receive_login_bonus_flag = true }));

    public UserAchievementData[] Challenges(ChallengeConst.OperationType type, int eventId = 0) =>
        Call((ChallengeController book) =>
            book.GetChallengeList(new() { operation_type = (int)type, event_id = eventId })).user_achievement_list!;

    public int Claim(params int[] challenges) =>
        Call((ChallengeController book) => book.ExecuteChallengeReward(new() { achievement_id_list = challenges })).success_count;

    /// <summary>Takes the rewards of all challenges, and empties the present box.</summary>
    public void Collect()
    {
        // One request takes at most ALL_RECEIVE_COUNT_MAX ids. Challenges that can't be claimed
        // yet are sent along and simply don't add to the count of successes.
        foreach (var page in MasterData.Achievement.Keys.Chunk(ChallengeConst.ALL_RECEIVE_COUNT_MAX)) Claim(page);
        // Page 1 is asked for again and again, since received presents make room for the next
        // ones, until a call brings none.
        while (Call((PresentController box) => box.ReceivePresentLumpsum(new() { page_number = 1 })).receive_present_number > 0) { }
    }

    /// <summary>
    /// Wins alone with the middle grade, picks up all that drops, and reports two of each small enemy and one of each other.
    /// </summary>
    public void Win(int stageId)
    {
        var room = Call((BigBattleMatchingController rooms) =>
            rooms.EntryRoom(new() { big_battle_stage_id = stageId, entry_room_status = (int)RoomEntryStatus.CREATE }));
        var (number, count) = (room.big_battle_room_id, room.room_increment_count);
        // Setting out is the one step that needs a connection to the room service.
        Change(store =>
        {
            // The start is put an hour back because the server refuses a clear time longer than
            // the raid has run.
            var raid = new RaidBook(store).Find(number, count)!;
            (raid.State, raid.StartedAt) = (RaidState.Running, Engine.Clock.UtcNow.AddHours(-1));
            raid.Members = [new RaidMember { User = Id, UnitId = new Possessions(store, Id).Units[0].unit_id }];
            new RaidBook(store).Save(raid);
        });
        var drops =
            Call((BigBattleMenuController menu) => menu.StartBigBattle(new() { big_battle_room_id = number, room_increment_count = count }))
            .drop_data!.Where(drop => drop.drop_flag).Select(drop => drop.drop_item_object_id).ToArray();
        var stage = Game.Server.With(_ => StageFacts.Of(stageId));
        var missions = stage.Grades.FindAll(row => row.clear_grade == 2);
        // One above the lower bound of the stage's second time row. Together with the missions of
        // clear grade 2 this gives the middle grade, which the last line checks.
        var time = MasterData.BigBattleClearTimeGrade.Values.Where(row => row.big_battle_stage_id == stageId).ElementAt(1).min + 1;
        Call((BigBattleController battle) => battle.Clear(new()
        {
            big_battle_room_id = number,
            room_increment_count = count,
            clear_time = time,
            drop_item_object_id_list = drops,
            clear_big_battle_mission_list = [.. missions.Select(row => new ClearRequestData.ClearBigBattleMission
            {
                big_battle_mission_id = row.big_battle_mission_id, clear_grade = row.clear_grade,
            })],
            big_battle_clear_data_hash =
                BigBattleApiClient.GenerateBattleClearDataHash(number, count, missions.Sum(row => row.grade_point), time, drops.Length),
            target_challenge_values = new()
            {
                defeat_enemy_count_list = [.. stage.Enemies.Select(id =>
                    new ClearRequestData.DefeatEnemyCount { enemy_id = id, count = MasterData.Enemy[id].enemy_type == 1 ? 2 : 1 })],
            },
        }));
        // This reads the best grade of the stage and not that of this win, so it suits a stage
        // that hasn't been won with a better one.
        Assert.Equal(MiddleGrade, Game.Server.With(store => StageProgress.Of(store, Id, stageId).BestGrade));
    }
}
