/*
 * Serves the player's own status and shows one player to another. CreateUser and GetUserData both
 * go through SeePlayer, which writes the time of the visit into Status and saves it. An empty
 * last_login_time also marks an account whose first day hasn't begun, so CreateUser has to run
 * before GetUserData, or the neighbour never asks. GetOtherUserData puts its answer together from
 * the other player's profile and the caller's own relation to that player.
 */
namespace ONYR.Server.Controllers;

/// <summary>The player's own status and others' profiles.</summary>
public sealed class UserController : Controller
{
    /// <summary>The account came with the sign-up: this opens its first day, on which a neighbour asks for friendship.</summary>
    public void CreateUser()
    {
        // A repeated call ends here, since the first has filled in the time; this keeps the
        // neighbour from asking twice.
        if (Status.last_login_time.Length > 0) return;
        SeePlayer();
        new Friends(Store, Status.user_id).BeAskedBy(Profiles.Neighbours.First());
    }

    public GetUserDataResponseData GetUserData()
    {
        SeePlayer();
        new Profiles(Store).FollowMainUnit(Status);
        // Counted from the friendships at each call, so the answer doesn't rest on the number that
        // Status held before.
        Status.friend_number = Friends.CountOf(Store, Status.user_id);
        return new() { user_data = Status };
    }

    public GetOtherUserDataResponseData GetOtherUserData(GetOtherUserDataRequestData request)
    {
        if (new Profiles(Store).Find(request.user_id) is not { } other) throw new Refusal(Refusal.Unknown, "There is no such player.");
        var friends = new Friends(Store, Status.user_id);
        // Copied field by field, so a new field of the profile stays unseen by others until it is
        // added here. The profile must have a unit, a weapon and the weapon's ability list, which
        // are read without a null check.
        return new()
        {
            user_data = new()
            {
                user_id = other.user_id,
                name = other.name,
                rank = other.rank,
                total_power = other.total_power,
                last_login_time = other.last_login_time,
                comment = other.comment,
                friend_number = other.friend_number,
                main_battle_type_id = other.main_battle_type_id,
                chat_block_flag = new ChatBlocks(Store, Status.user_id).Has(other.user_id),
                friend_status = (int)friends.StatusOf(other.user_id),
                unit_data = new()
                {
                    unit_id = other.unit_data!.unit_id,
                    level = other.unit_data.level,
                    limit_break_level = other.unit_data.limit_break_level
                },
                weapon_data = new()
                {
                    weapon_id = other.weapon_data!.weapon_id,
                    level = other.weapon_data.level,
                    forging_level = other.weapon_data.forging_level,
                    limit_break_level = other.weapon_data.limit_break_level,
                    ability_list = [.. other.weapon_data.ability_list!.Select(ability => new OtherUserPlayerStatus.AbilityData
                    {
                        ability_id = ability.ability_id, slot_number = ability.slot_number, main_flag = ability.main_flag,
                    })],
                },
            },
        };
    }

    private void SeePlayer()
    {
        Status.last_login_time = DateTimeHelper.NowToStringFull();
        SaveStatus();
    }
}
