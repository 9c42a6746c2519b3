/*
 * Answers "other.get_const_data" for calls with the mock flag, found through its attributes like
 * the other canned classes. The whole record is built anew for each call, so a caller that changes
 * it doesn't touch the next answer.
 */
namespace Plovak.Brova.Client.Network.WebAPI.Diagnostics;

/// <summary>The usual constants of a server, for calculations without one.</summary>
[WebApiDebug("other")]
public sealed class OtherApiClientDebug
{
    [WebApiDebugData("get_const_data")]
    public static GetConstDataResponseData GetConstData() => new()
    {
        app = new() { switching_time = new() { day = "05:00:00" } },
        big_battle = new() { enable_join_second = 60 },
        chat = new()
        {
            chat_status = new() { user_max_join_value = 20, room_max_join_value = 20 },
            message_value = new() { name_max = 140, message_max = 140, retention_period = 60, retention_max = 200 },
        },
        max_value = new()
        {
            user = new() { rank = 100, experience_value = 999999, user_name_max_length = 10 },
            goods = new() { money = 999999, soul = 999999, coin = 999999, material_item = 999, gacha_ticket = 999 },
        },
        deck = new() { unit_subslot_bonus_percentage = 5, weapon_subslot_bonus_percentage = 5 },
        unit = new() { limit_break = LimitBreak() },
        weapon = new() { limit_break = LimitBreak() },
    };

    /// <summary>
    /// Nine entries, eight of 3 and a last one of 6, add up to 30. Each call makes a new array, so
    /// unit and weapon don't share one.
    /// </summary>
    private static OnyrConst.LimitBreakData LimitBreak() => new() { status_bonus_percentage = [3, 3, 3, 3, 3, 3, 3, 3, 6] };
}
