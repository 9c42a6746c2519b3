/*
 * Shows a player the raid areas and stages, starts raids with a party or alone, and reads out
 * their results. The lists combine the master tables with RaidStages, for what is open, and
 * StageProgress, for what the player has done. A party's raid must already be Running when
 * StartBigBattle is called, whereas StartSingleBigBattle makes its own SoloRaid. Both draw the
 * drops on the server at the start. Results are only read here, from what was stored under the
 * player's id, and Party adds the members as they are now.
 */
using AreaType = ONYR.Data.Const.BigBattleMenuConst.AreaType;
using StageStatus = ONYR.Data.Const.BigBattleMenuConst.Status;

namespace ONYR.Server.Controllers;

/// <summary>Tells a player which raids are open, starts them, and shows their results.</summary>
public sealed partial class BigBattleMenuController : RaidController
{
    /// <summary>The tutorial's area is not on the map.</summary>
    public TopResponseData Top() => new()
    {
        big_battle_area_list =
        [
            .. from area in MasterData.BigBattleArea.Values
               let stages = MasterData.GetBigBattleStageDataList(area.big_battle_area_id)
               where area.type != (int)AreaType.TUTORIAL && stages.Exists(RaidStages.IsInPeriod)
               select new TopResponseData.UserBigBattleAreaData
               {
                   // One stage within its period is enough to list an area, but its status takes
                   // in all its stages.
                   big_battle_area_id = area.big_battle_area_id,
                   area_status = (int)StatusOfArea([.. stages.Select(StatusOf)]),
                   remaining_time = MinutesLeft(area),
                   big_battle_story_data = StoryOf(area.big_battle_area_id),
                   big_battle_stage_condition = RaidBonuses.In(area.big_battle_area_id),
               },
        ],
    };

    /// <summary>
    /// Unlike the areas in Top, stages are not filtered: one that isn't open is listed as LOCKED.
    /// The remaining time is that of the area and so is the same for all of its stages.
    /// </summary>
    public GetBigBattleStageListResponseData GetBigBattleStageList(GetBigBattleStageListRequestData request) => new()
    {
        big_battle_stage_list = [.. MasterData.GetBigBattleStageDataList(request.big_battle_area_id).Select(stage =>
            new GetBigBattleStageListResponseData.UserBigBattleStageData
            {
                big_battle_stage_id = stage.big_battle_stage_id,
                stage_status = (int)StatusOf(stage),
                max_grade = ProgressOn(stage.big_battle_stage_id).BestGrade,
                remaining_time = MinutesLeft(MasterData.BigBattleArea[stage.big_battle_area_id]),
                big_battle_stage_condition = RaidBonuses.In(stage.big_battle_area_id),
            })],
    };

    public GetBigBattleStageInfoResponseData GetBigBattleStageInfo(GetBigBattleStageInfoRequestData request)
    {
        // The missions come from the stage and only the grades from the player, so a mission never
        // cleared is still listed, with the default grade.
        var best = ProgressOn(request.big_battle_stage_id).BestMissionGrades;
        return new()
        {
            big_battle_mission_list = [.. StageFacts.Of(request.big_battle_stage_id).Missions.Select(mission =>
                new GetBigBattleStageInfoResponseData.UserBigBattleMissionData
                {
                    big_battle_mission_id = mission.big_battle_mission_id,
                    clear_grade = best.GetValueOrDefault(mission.big_battle_mission_id),
                })],
        };
    }

    /// <summary>Those in which random matching may look for a room.</summary>
    public GetOpenUserAllBigBattleStageIDListResponseData GetOpenUserAllBigBattleStageIdList() => new()
    {
        open_user_all_big_battle_stage_id_list =
            [.. MasterData.BigBattleStage.Keys.Where(id => RaidStages.ForRooms(id) is { } stage && RaidStages.IsOpen(stage, Status.rank))],
    };

    /// <summary>
    /// The first member to start draws the drops for all. A return needs a snapshot.
    /// </summary>
    public StartBigBattleResponseData StartBigBattle(StartBigBattleRequestData request)
    {
        var (raid, me) = Mine(request.big_battle_room_id, request.room_increment_count);
        var snapshot = Store.Find<RaidSnapshot>(raid.Number, raid.Count)?.Text;
        // A start that can't happen is answered with no drops instead of a refusal. That covers a
        // raid that isn't Running, a member who has left, and a return for which no snapshot was
        // stored.
        if (raid.State != RaidState.Running || me.HasLeft || (request.restart_flag && snapshot is null)) return new() { drop_data = [] };
        // Must be asked before MarkStarted, or the caller's own start would count and nobody would
        // draw. Later members skip this and get the drops already in the raid. The bonuses come
        // first because the draw depends on them.
        if (!raid.Members.Exists(member => member.HasStarted))
        {
            var stage = StageFacts.Of(raid.StageId);
            raid.Bonuses = RaidBonuses.For(stage);
            raid.Drops = stage.DrawDrops(raid.Bonuses);
        }
        Book.MarkStarted(raid, me);
        StageProgress.Enter(Store, Player.Id, raid.StageId);
        // The snapshot goes along whenever there is one, even without restart_flag, and is null
        // otherwise.
        return new() { start_big_battle_result_status = Developers.RaidStartStatus, drop_data = raid.Drops, battle_data = snapshot };
    }

    public StartSingleBigBattleResponseData StartSingleBigBattle(StartSingleBigBattleRequestData request)
    {
        var (id, stage) = (request.big_battle_stage_id, StageFacts.Of(request.big_battle_stage_id));
        // A stage known to ForRooms has to be entered through a room, so only the others can be
        // started here.
        if (RaidStages.ForRooms(id) is not null || !RaidStages.IsOpen(stage.Row, Status.rank))
            throw new Refusal(BigBattleMatchingApiClient.StageNotOpen, "The stage can't be entered without a room.");
        var bonuses = RaidBonuses.For(stage);
        // The bonuses are worked out once, so those stored with the raid are the ones its drops
        // were drawn with.
        var raid = new SoloRaid { StageId = id, Bonuses = bonuses, Drops = stage.DrawDrops(bonuses) };
        Store.Save(raid, Player.Id);
        StageProgress.Enter(Store, Player.Id, id);
        return new() { drop_data = raid.Drops };
    }

    public GetBigBattleResultResponseData GetBigBattleResult(GetBigBattleResultRequestData request)
    {
        var (raid, _) = Mine(request.big_battle_room_id, request.room_increment_count);
        // Throws if the player has no stored result, so everything below can count on a win.
        var result = Result(raid.ResultId);
        var own = Store.Find<Verdict>(Player.Id, raid.ResultId);
        // The host went without a word, and nobody who won as its guest reports that again.
        if (own is not null && raid.State == RaidState.Running && Book.IsOver(raid)) Book.Win(raid, own);
        // The raid's common verdict goes before the caller's own, so that members see the same
        // points. The own one serves while there is no common one, and one of the two has to
        // exist.
        var totals = (Store.Find<Verdict>(raid.Number, raid.Count) ?? own!).Totals;
        // The member list is made anew at each call, so names, ranks and friendships are current.
        // Who has no entry in the totals gets 0 points. Damage of 1000, 200 received and 300
        // healed give (1000 + 400 + 600) / 10 = 200.
        result.room_member_data = [.. Party(raid).Select(member => new BigBattleResultRoomMemberData
        {
            user_id = member.user_id, user_name = member.user_name, unit_id = member.unit_id, rank = member.rank,
            friend_status = member.friend_status,
            assessment_point = Array.Find(totals, total => total.user_id == member.user_id) is { } done ? Assess(done) : 0,
        })];
        return result;
    }

    public GetSingleBigBattleResultResponseData GetSingleBigBattleResult(GetSingleBigBattleResultRequestData request)
    {
        // A solo result is stored in the same type as a party's, under an id made from the stage.
        // It is copied field by field into the smaller answer, which has no members.
        var result = Result(SoloRaid.ResultId(request.big_battle_stage_id));
        return new()
        {
            big_battle_stage_id = result.big_battle_stage_id,
            clear_time = result.clear_time,
            grade = result.grade,
            clear_time_record_update_flag = result.clear_time_record_update_flag,
            mission_result_data = result.mission_result_data,
            user_data = result.user_data,
            reward_data = result.reward_data,
            big_battle_condition = result.big_battle_condition,
            big_battle_stage_first_clear_reward_data = result.big_battle_stage_first_clear_reward_data,
            release_big_battle_story_id = result.release_big_battle_story_id,
        };
    }

    public GetBigBattleLoserListResponseData GetBigBattleLoserList(GetBigBattleLoserListRequestData request)
    {
        // No result is asked for here, as those who lost have none.
        var (raid, _) = Mine(request.big_battle_room_id, request.room_increment_count);
        return new() { big_battle_stage_id = raid.StageId, room_member_data = [.. Party(raid)] };
    }

    private GetBigBattleResultResponseData Result(string id) =>
        Store.Find<GetBigBattleResultResponseData>(Player.Id, id)
            ?? throw new Refusal(Refusal.Unknown, "The player has not won this raid.");

    /// <summary>
    /// Leaves out members who never started and those without a status. Name and rank are today's,
    /// but the unit is the one recorded when the party set out.
    /// </summary>
    private IEnumerable<BigBattleLoseMemberData> Party(Raid raid)
    {
        var friends = new Friends(Store, (int)Player.Id);
        return from member in raid.Members
               let status = Store.Find<UserPlayerStatus>(member.User)
               where member.HasStarted && status is not null
               select new BigBattleLoseMemberData
               {
                   user_id = status.user_id,
                   user_name = status.name,
                   rank = status.rank,
                   unit_id = member.UnitId,
                   friend_status = (int)friends.StatusOf(status.user_id),
               };
    }

    /// <summary>Healing and taking blows count double, so that all three roles can come first.</summary>
    private static int Assess(ClearRequestData.RoomMemberUser done) =>
        (int)Math.Clamp((done.total_damage_point + 2L * done.total_receive_damage_point + 2L * done.total_recovery_point) / 10, 0, 999_999);

    private StageProgress ProgressOn(int stageId) => StageProgress.Of(Store, Player.Id, stageId);

    /// <summary>
    /// The order decides. LOCKED comes first, so a cleared stage shows as locked while it isn't
    /// open. CLEARED comes before OPEN, as a cleared stage may have been entered as well.
    /// </summary>
    private StageStatus StatusOf(MasterBigBattleStageData stage) => ProgressOn(stage.big_battle_stage_id) switch
    {
        _ when !RaidStages.IsOpen(stage, Status.rank) => StageStatus.LOCKED,
        { Clears: > 0 } => StageStatus.CLEARED,
        { WasEntered: true } => StageStatus.OPEN,
        _ => StageStatus.NEW,
    };

    /// <summary>
    /// CLEARED with NEW gives NEW, and CLEARED with LOCKED gives OPEN. An area without stages is
    /// LOCKED, since the first test holds for an empty list.
    /// </summary>
    private static StageStatus StatusOfArea(List<StageStatus> stages) =>
        stages.TrueForAll(status => status == StageStatus.LOCKED) ? StageStatus.LOCKED
        : stages.TrueForAll(status => status == StageStatus.CLEARED) ? StageStatus.CLEARED
        : stages.Contains(StageStatus.NEW) ? StageStatus.NEW : StageStatus.OPEN;

    /// <summary>
    /// Rounded up, so 90 seconds are shown as 2 minutes. An area without a schedule, or without a
    /// readable end, gives 0.
    /// </summary>
    private static int MinutesLeft(MasterBigBattleAreaData area) =>
        area.schedule_flag && TableTime.Read(area.end_time) is { } end ? (int)Math.Ceiling((end - Clock.Now).TotalMinutes) : 0;

    private TopResponseData.UserBigBattleStoryData StoryOf(int areaId)
    {
        // Episodes are split into released and not yet released by the clears each one needs. With
        // 3 clears and episodes at 1, 3 and 5, the second is the current one and the next is 5 - 3
        // = 2 clears away.
        var clears = StageProgress.ClearsIn(Store, Player.Id, areaId);
        var episodes = MasterData.BigBattleStory.Values.Where(story => story.big_battle_area_id == areaId)
            .OrderBy(story => story.sort_order)
            .ToLookup(story => story.big_battle_clear_amount <= clears);
        var stories = new Stories(Store, Player.Id);
        // A lookup gives an empty group for a missing key, so neither side needs a check. With
        // nothing released read_flag is true and the current id 0; with everything released the
        // subtraction yields null, and so 0.
        return new()
        {
            story_complete_flag = !episodes[false].Any(),
            read_flag = episodes[true].All(story => stories.WasRead(UI.Scenes.Novel.StoryType.BIG_BATTLE, story.big_battle_story_id)),
            current_release_big_battle_story_id = episodes[true].LastOrDefault()?.big_battle_story_id ?? 0,
            next_release_clear_amount = episodes[false].FirstOrDefault()?.big_battle_clear_amount - clears ?? 0,
        };
    }
}
