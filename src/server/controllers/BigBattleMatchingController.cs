/*
 * Takes a raid from the choice of a room to its start, and handles coming back to it or leaving
 * it. EntryRoom finds or begins a raid in state Gathering, GoBattle fixes its party and makes it
 * Running, and CheckJoinRoom and CheckExitRoom then go by that party. A raid is found by room
 * number and increment count together, as one number can serve several raids in a row. Who is in
 * the room comes from Raids.Present, while raid.Members holds those who set out, so the two must
 * not be mixed up.
 */
using static ONYR.Data.WebAPI.BigBattleMatching.BigBattleMatchingApiClient;

namespace ONYR.Server.Controllers;

/// <summary>Players and the rooms of their raids, up to the moment when a party sets out.</summary>
public sealed class BigBattleMatchingController : Controller
{
    /// <summary>
    /// Built at first use and kept, so all methods of one controller share the same book.
    /// </summary>
    private RaidBook Raids => field ??= new(Store);

    /// <summary>The number of a room that has gone rests for a while, so that one player could use them all up.</summary>
    [Limited(atOnce: 40, anHour: 240)]
    public EntryRoomResponseData EntryRoom(EntryRoomRequestData request)
    {
        // Only the period is checked for every way of entering. The rank is looked at for CREATE
        // alone, so a party that reassembles is not held to it.
        if (RaidStages.ForRooms(request.big_battle_stage_id) is not { } stage || !RaidStages.IsInPeriod(stage))
            throw new Refusal(StageNotOpen, "The stage is not open.");
        // The order of the CREATE arms matters: a closed stage is refused first, then a raid that
        // was just opened is preferred, and only then a new one begun. With the flag set and room
        // 0, a raid from JustOpened gives JOIN; with the flag set and room 57, the player gets a
        // room of their own.
        var (type, raid) = (RoomEntryStatus)request.entry_room_status switch
        {
            RoomEntryStatus.CREATE when !RaidStages.IsOpen(stage, Status.rank) => throw new Refusal(StageNotOpen, "The stage is not open."),
            // Who names a room has been sent to one already, and wasn't let in.
            RoomEntryStatus.CREATE when request is { auto_matching_room_flag: true, big_battle_room_id: 0 }
                && Raids.JustOpened(stage.big_battle_stage_id, Player.Id) is { } other => (RoomEntryType.JOIN, other),
            RoomEntryStatus.CREATE => (RoomEntryType.CREATE, Begin(stage.big_battle_stage_id, request.auto_matching_room_flag)),
            RoomEntryStatus.REASSEMBLY => Regroup(request.big_battle_room_id, request.room_increment_count),
            _ => throw new Refusal(Refusal.BadRequest, "Rooms are entered this way only to be made."),
        };
        // Only Regroup's NOT_FOUND leaves the raid null. Number and count are then 0, but the
        // answer is still a normal one and not a refusal.
        return new()
        {
            entry_room_type = (int)type,
            big_battle_room_id = raid?.Number ?? 0,
            room_increment_count = raid?.Count ?? 0,
            room_max_member_amount = stage.room_member_number,
        };
    }

    private Raid Begin(int stageId, bool isOpen)
    {
        var raid = Raids.Begin(Raids.DrawNumber(), stageId, Player.Id);
        if (isOpen) Raids.MarkOpen(raid);
        return raid;
    }

    /// <summary>The first member of an ended raid who asks becomes the host of the next.</summary>
    private (RoomEntryType, Raid?) Regroup(int number, int count)
    {
        // The count is that of the raid to come, so the one before has count - 1. Asking for room
        // 57 with count 3 needs raid 57/2 to be over and to have had the player in its party.
        if (Raids.Find(number, count - 1) is not { } before || !Raids.IsOver(before) || before.Member(Player.Id) is null)
            return (RoomEntryType.NOT_FOUND, null);
        switch (Raids.Find(number, count))
        {
            case null: return (RoomEntryType.REASSEMBLY_HOST, Raids.Begin(number, before.StageId, Player.Id));
            // Must stay above the guest's case: the creator was in the last party too, and would
            // match there and be sent in as a guest. Asking again thus gives the host the same
            // raid back.
            case { State: RaidState.Gathering } next when next.Creator == Player.Id:
                // If the room has gone on to another count, this raid is not reserved again and
                // the answer is NOT_FOUND.
                if (Raids.Latest(number)?.Count != count) break;
                Raids.Reserve(next);
                return (RoomEntryType.REASSEMBLY_HOST, next);
            // The next raid's creator must come from the last party as well, so nobody is led into
            // a raid that a stranger began under the same number.
            case { State: RaidState.Gathering } next when before.Member(next.Creator) is not null:
                return (RoomEntryType.REASSEMBLY_GUEST, next);
        }
        return (RoomEntryType.NOT_FOUND, null);
    }

    /// <summary>A room's number is its password.</summary>
    [Limited(atOnce: 40, anHour: 60)]
    public SearchRoomRoomResponseData SearchRoom(SearchRoomRequestData request) =>
        new() { matching_status = (int)StatusOf(Raids.Latest(request.big_battle_room_id)) };

    /// <summary>
    /// IsWaiting is asked before the state, also for a null raid. A raid that is still Gathering
    /// but not waiting therefore ends as NOT_MATCHING.
    /// </summary>
    private SearchRoomResultStatus StatusOf(Raid? raid) => raid?.State switch
    {
        _ when Raids.IsWaiting(raid) => SearchRoomResultStatus.MATCHING,
        RaidState.Running => SearchRoomResultStatus.USED,
        _ => SearchRoomResultStatus.NOT_MATCHING,
    };

    /// <summary>
    /// The calls are those that RequestChatRoom stores. CallsTo has to give only calls whose raid
    /// can still be found, as the raid is used without a null check. A caller without a status is
    /// shown with an empty name and unit 0.
    /// </summary>
    public GetBigBattleRequestListResponseData GetBigBattleRequestList() => new()
    {
        big_battle_request_list =
        [
            .. from call in Raids.CallsTo(Player.Id)
               let raid = Raids.Find(call.Number, call.Count)!
               select new BigBattleRequestData
               {
                   big_battle_stage_id = raid.StageId, big_battle_room_id = raid.Number, room_increment_count = raid.Count,
                   user_id = (int)call.From, name = Store.Find<UserPlayerStatus>(call.From)?.name ?? "",
                   unit_data = new() { unit_id = MainUnitOf(call.From) },
                   chat_room = new() { name = call.Through, send_time = DateTimeHelper.ToStringFull(call.At) },
               },
        ],
    };

    /// <summary>
    /// Works for the creator and only while the raid is Gathering. In any other case nothing
    /// changes and the answer is the same, so a repeated or late request does no harm.
    /// </summary>
    public DismissedRoomResponseData DismissedRoom(DismissedRoomRequestData request)
    {
        if (Raids.Find(request.big_battle_room_id, request.room_increment_count) is { State: RaidState.Gathering } raid
            && raid.Creator == Player.Id)
            Raids.End(raid, RaidState.Dismissed);
        return new();
    }

    /// <summary>Guests are unknown to a raid until it sets out, so the deck is simply the caller's current one.</summary>
    public SetMatchingMainDeckNumberResponseData SetMatchingMainDeckNumber(SetMatchingMainDeckNumberRequestData request)
    {
        // MainUnitOf later looks up the deck by the number stored here, so it must be one the
        // player has.
        if (Store.Find<UserDeckData>(Player.Id, request.main_deck_number) is null)
            throw new Refusal(Refusal.Unknown, "There is no such deck.");
        Status.current_deck_number = request.main_deck_number;
        SaveStatus();
        return new();
    }

    public GoBattleResponseData GoBattle(GoBattleRequestData request)
    {
        var raid = Raids.Find(request.big_battle_room_id, request.room_increment_count);
        // A member who asks again after the start gets the same answer. This has to come before
        // the next check, which refuses a Running raid.
        if (raid is { State: RaidState.Running } && raid.Member(Player.Id) is not null) return new();
        // The host is the master of the room as it is now, not raid.Creator.
        if (raid is not { State: RaidState.Gathering } || Raids.Present(raid) is not { } room || room.Master != Player.Id)
            throw new Refusal(Refusal.BadRequest, "Only the host of a waiting room sets out.");
        if (!RaidStages.IsInPeriod(RaidStages.ForRooms(raid.StageId)!)) throw new Refusal(OutOfPeriod, "The stage's time is over.");
        // The host's list can only narrow down who is in the room. With players 5 and 7 present, a
        // list of 5, 5, 9 and null gives a party of 5 alone. Units are read from the store and not
        // taken from the request.
        raid.Members =
        [
            .. (request.big_battle_room_member_list ?? []).Where(listed => listed is not null && room.Members.Contains(listed.user_id))
                .DistinctBy(listed => listed.user_id)
                .Select(listed => new RaidMember { User = listed.user_id, UnitId = MainUnitOf(listed.user_id) }),
        ];
        // A missing list gives an empty party, and a list may leave out its sender. Both are
        // refused here, before the raid is saved as Running.
        Refusal.Unless(raid.Member(Player.Id) is not null, "The host belongs to its party.");
        raid.State = RaidState.Running;
        Raids.Save(raid);
        Raids.Rooms.Lock(raid.RoomName, raid.Members.Select(member => (int)member.User));
        return new();
    }

    /// <summary>A raid whose room is gone is cancelled, and each member is told so once.</summary>
    public CheckJoinRoomResponseData CheckJoinRoom()
    {
        if (Developers.InterruptedStage is { } asked)
        {
            // This answer needs no raid at all. A stage that doesn't exist is replaced by the
            // first in the table.
            var pretended = MasterData.BigBattleStage.GetValueOrDefault(asked) ?? MasterData.BigBattleStage.Values.First();
            return new()
            {
                join_flag = true,
                room_max_member_amount = pretended.room_member_number,
                big_battle_stage_id = pretended.big_battle_stage_id,
                remaining_time = pretended.battle_time,
            };
        }
        if (Raids.LastStarted(Player.Id) is not { } raid || raid.Member(Player.Id) is not { HasLeft: false }) return new();
        // Ending the raid here lets the next check report it in the same call. The other members
        // find it Cancelled when they ask themselves.
        if (raid.State == RaidState.Running && Raids.Present(raid) is null) Raids.End(raid, RaidState.Cancelled);
        if (raid.State == RaidState.Cancelled)
        {
            Raids.ForgetStarted(Player.Id);
            return new() { ReturnCode = CHECK_JOIN_ROOM_ERROR_CODE };
        }
        if (raid.State != RaidState.Running) return new();
        var stage = MasterData.BigBattleStage[raid.StageId];
        // A raid without a start time counts as started now and has its full time left. With a
        // battle_time of 600, 250 seconds gone leave 350, and 700 gone leave 0.
        var elapsed = (int)(Clock.UtcNow - (raid.StartedAt ?? Clock.UtcNow)).TotalSeconds;
        return new()
        {
            join_flag = true,
            big_battle_room_id = raid.Number,
            room_increment_count = raid.Count,
            room_max_member_amount = stage.room_member_number,
            big_battle_stage_id = raid.StageId,
            remaining_time = Math.Max(0, stage.battle_time - elapsed),
        };
    }

    public CheckExitRoomResponseData CheckExitRoom(CheckExitRoomRequestData request)
    {
        // A won raid can be left too. A stranger, or a member who has left already, changes
        // nothing and gets the same answer.
        if (Raids.Find(request.big_battle_room_id, request.room_increment_count) is { State: RaidState.Running or RaidState.Won } raid
            && raid.Member(Player.Id) is { HasLeft: false } member) Raids.Leave(raid, member);
        return new();
    }

    /// <summary>
    /// The main unit of the deck the user has chosen at this moment. Without a status, deck or unit
    /// it is 0, so one incomplete player doesn't stop a whole party from setting out.
    /// </summary>
    private int MainUnitOf(long user) =>
        Store.Find<UserPlayerStatus>(user) is { } status && Store.Find<UserDeckData>(user, status.current_deck_number) is { } deck
            ? new Possessions(Store, user).Unit(deck.main_user_unit_id)?.unit_id ?? 0
            : 0;
}
