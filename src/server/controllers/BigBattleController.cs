using Progress = ONYR.Data.Const.TutorialConst.TutorialProgress;

namespace ONYR.Server.Controllers;

/// <summary>
/// Keeps the record of running raids and pays their winners. Every action can be repeated, and a late report changes nothing.
/// </summary>
public sealed class BigBattleController : RaidController
{
    private const int Price = LevelDefine.CONTINUE_CONSUMPTION_NUMBER;

    public SetBattleStartTimeResponseData SetBattleStartTime(SetBattleStartTimeRequestData request)
    {
        var (raid, _) = Mine(request.big_battle_room_id, request.room_increment_count);
        if (!IsHosting(raid)) return new();
        raid.StartedAt ??= Clock.UtcNow;
        Book.Save(raid);
        return new();
    }

    public SetBattleDataResponseData SetBattleData(SetBattleDataRequestData request)
    {
        var (raid, _) = Mine(request.big_battle_room_id, request.room_increment_count);
        if (request.battle_data is not { Length: > 0 } text)
            throw new Refusal(Refusal.BadRequest, "That is no snapshot.");
        if (IsHosting(raid)) Store.Save(new RaidSnapshot(text), raid.Number, raid.Count);
        return new();
    }

    /// <summary>The room service knows who the host is.</summary>
    public ChangeHostUserResponseData ChangeHostUser(ChangeHostUserRequestData request)
    {
        Mine(request.big_battle_room_id, request.room_increment_count);
        return new();
    }

    public SurvivalStatusResponseData SurvivalStatus(SurvivalStatusRequestData request)
    {
        var (raid, me) = Mine(request.big_battle_room_id, request.room_increment_count);
        var isAlive = request.survival_status == (int)BattleSurvivalStatus.LIVE;
        Change(raid, () => me.IsAlive = isAlive);
        return new() { battle_status = StatusOf(raid) };
    }

    /// <summary>It is the rescued who reports.</summary>
    public RescueResponseData Rescue(RescueRequestData request)
    {
        var (raid, me) = Mine(request.big_battle_room_id, request.room_increment_count);
        Change(raid, () => me.IsAlive = true);
        return new();
    }

    /// <summary>Members say that they are back, and the host says who is gone. Whether that is so, the room knows.</summary>
    public MemberConnectionStatusResponseData MemberConnectionStatus(MemberConnectionStatusRequestData request)
    {
        var (raid, _) = Mine(request.big_battle_room_id, request.room_increment_count);
        return new()
        {
            battle_status = StatusOf(raid),
            member_status_list = [.. raid.Members.Select(member => new MemberConnectionStatusData
            {
                user_id = (int)member.User, survival_status = (int)(member.IsAlive ? BattleSurvivalStatus.LIVE : BattleSurvivalStatus.DEAD),
            })],
        };
    }

    /// <summary>Who is alive already has paid before, and only missed the answer.</summary>
    public ContinueResponseData Continue(ContinueRequestData request)
    {
        var (raid, me) = Mine(request.big_battle_room_id, request.room_increment_count);
        var coins = Status.coin_data ??= new();
        var isGranted = raid.State == RaidState.Running && !me.HasLeft && (me.IsAlive || coins.Amount >= Price);
        if (isGranted && !me.IsAlive)
        {
            Owned.Take(new Cost(Coins: Price));
            Change(raid, () => me.IsAlive = true);
        }
        return new() { continue_result_status = isGranted ? 1 : 0, coin = new() { free = coins.free, payment = coins.payment } };
    }

    public RetireResponseData Retire(RetireRequestData request)
    {
        var (raid, me) = Mine(request.big_battle_room_id, request.room_increment_count);
        if (raid.State == RaidState.Running) Book.Leave(raid, me);
        return new() { battle_status = StatusOf(raid) };
    }

    /// <summary>A host that has won only asks whether the one before it had lost.</summary>
    public LoseResponseData Lose(LoseRequestData request)
    {
        var (raid, _) = Mine(request.big_battle_room_id, request.room_increment_count);
        var isTimeUp = request.finish_type == (int)BattleFinishType.TIMEUP
            && (Developers.AreServed || Verdict.IsTimeUp(MasterData.BigBattleStage[raid.StageId], raid.Elapsed));
        if (IsHosting(raid) && request.finish_type != (int)BattleFinishType.CLEAR && (isTimeUp || !AnybodyStands(raid)))
            Book.End(raid, RaidState.Lost);
        return new() { lose_result_status = raid.State == RaidState.Lost ? 1 : 0 };
    }

    /// <summary>
    /// The host's report fixes the verdict. A guest's that comes before it counts for that guest alone. Each member is paid once.
    /// </summary>
    public ClearResponseData Clear(ClearRequestData request)
    {
        var (raid, me) = Mine(request.big_battle_room_id, request.room_increment_count);
        if (Book.HasWon(raid, Player.Id)) return new();
        if (raid.State is not (RaidState.Running or RaidState.Won) || !me.HasStarted || me.HasLeft)
            throw new Refusal(Refusal.BadRequest, "The player can't win this raid.");
        var (stage, drops) = (StageFacts.Of(raid.StageId), request.drop_item_object_id_list ?? []);
        var verdict = Verdict.Judge(stage, (raid.Number, raid.Count), raid.Elapsed,
            [.. (request.clear_big_battle_mission_list ?? []).Select(mission => (mission.big_battle_mission_id, mission.clear_grade))],
            request.clear_time, drops.Length, request.big_battle_clear_data_hash);
        if (raid.State == RaidState.Won) verdict = Store.Find<Verdict>(raid.Number, raid.Count)!;
        else
        {
            verdict.Totals = [.. (request.room_member_user_list ?? []).Where(user => raid.Member(user.user_id) is not null)
                .DistinctBy(user => user.user_id)];
            // A host that dropped after its win may report it behind its heir, who has done so as a guest and won't again.
            if (Book.Present(raid) is { Master: not 0 and var host } && host != Player.Id && !Book.HasWon(raid, host))
                Store.Save(verdict, Player.Id, raid.ResultId);
            else Book.Win(raid, verdict);
            Book.ForgetStarted(Player.Id);
        }
        var rewards = new RaidRewards(Store, Status, stage);
        var result = rewards.Pay(verdict, stage.Dropped(raid.Drops, drops), raid.Bonuses);
        result.first_meeting_reward_data =
            rewards.MeetPlayers(raid.Members.Where(member => member.HasStarted && !member.HasLeft).Select(member => member.User));
        rewards.CountDeeds(me.UnitId, request.target_challenge_values?.defeat_enemy_count_list ?? []);
        rewards.MeetEnemies(request.dictionary_enemy_id_list ?? []);
        Store.Save(result, Player.Id, raid.ResultId);
        SaveStatus();
        return new();
    }

    /// <summary>The win of the tutorial's fight also brings the tutorial to its next step.</summary>
    public SingleClearResponseData SingleClear(SingleClearRequestData request)
    {
        var raid = Store.Find<SoloRaid>(Player.Id);
        if (raid?.State == RaidState.Won) return new();
        if (raid?.State != RaidState.Running) throw new Refusal(Refusal.BadRequest, "The player is in no raid.");
        var (stage, drops) = (StageFacts.Of(raid.StageId), request.drop_item_object_id_list ?? []);
        var verdict = Verdict.Judge(stage, (0, 0), Clock.UtcNow - raid.StartedAt,
            [.. (request.clear_big_battle_mission_list ?? []).Select(mission => (mission.big_battle_mission_id, mission.clear_grade))],
            request.clear_time, drops.Length, request.big_battle_clear_data_hash);
        var rewards = new RaidRewards(Store, Status, stage);
        Store.Save(rewards.Pay(verdict, stage.Dropped(raid.Drops, drops), raid.Bonuses), Player.Id, SoloRaid.ResultId(raid.StageId));
        rewards.MeetEnemies(null);
        SaveStatus();
        raid.State = RaidState.Won;
        Store.Save(raid, Player.Id);

        var tutorial = Store.Find<GetTutorialListResponseData.UserTutorialData>(Player.Id, TutorialConst.INITIAL_TUTORIAL_ID);
        var area = MasterData.BigBattleArea[stage.Row.big_battle_area_id];
        if (tutorial?.progress_id != (int)Progress.BATTLE || area.type != (int)BigBattleMenuConst.AreaType.TUTORIAL) return new();
        tutorial.progress_id = (int)Progress.BATTLE_RESULT;
        Store.Save(tutorial, Player.Id, tutorial.tutorial_id);
        return new();
    }

    public SingleLoseResponseData SingleLose(SingleLoseRequestData request)
    {
        if (Store.Find<SoloRaid>(Player.Id) is not { State: RaidState.Running } raid) return new();
        raid.State = RaidState.Lost;
        Store.Save(raid, Player.Id);
        return new();
    }

    private bool IsHosting(Raid raid) => raid.State == RaidState.Running && Book.IsMaster(raid, Player.Id);

    private void Change(Raid raid, Action change)
    {
        if (raid.State != RaidState.Running) return;
        change();
        Book.Save(raid);
    }

    /// <summary>Only the host's word ends a raid in which nobody stands, so that a late continue or win still counts.</summary>
    private int StatusOf(Raid raid) =>
        (int)(raid.State == RaidState.Lost || (raid.State == RaidState.Running && !AnybodyStands(raid)) ? BattleStatus.LOSE
            : BattleStatus.NONE);

    /// <summary>
    /// Who is still on the way back stands already: the fight waits for it. Who is alone, from the start or since the others have gone,
    /// stands while able to pay for going on.
    /// </summary>
    private bool AnybodyStands(Raid raid)
    {
        var here = raid.Members.FindAll(member => !member.HasLeft && Book.IsPresent(raid, member.User));
        return here.Exists(member => member.IsAlive)
            || here is [var last] && Store.Find<UserPlayerStatus>(last.User)?.coin_data?.Amount >= Price;
    }
}
