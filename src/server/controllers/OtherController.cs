/*
 * Gives clients the word list and the numbers they need to calculate and check as the server does.
 * Most limits are read from the classes that own them, such as ChatRooms, Possessions and
 * MenuController, so a change there reaches the clients without an edit here. Nothing depends on
 * the player.
 */
namespace ONYR.Server.Controllers;

/// <summary>Refused words, and the limits and bonuses that all clients calculate with.</summary>
public sealed class OtherController : Controller
{
    /// <summary>
    /// Units and weapons send this same array, so a change to it alters both.
    /// </summary>
    private static readonly int[] limitBreakBonus = [3, 3, 3, 3, 3, 3, 3, 3, 6];

    /// <summary>
    /// MenuController searches names and comments for these same words.
    /// </summary>
    public GetNGWordListResponseData GetNgwordList() => new() { ngword_list = ServerTables.Current.RefusedWords };

    /// <summary>
    /// The day's start is padded to two digits: 5 would become "05:00:00". The highest rank and its
    /// experience come from the last entry of UserGrow, so that table has to end with the highest
    /// rank.
    /// </summary>
    public GetConstDataResponseData GetConstData() => new()
    {
        app = new() { switching_time = new() { day = $"{ServiceState.DayBegins:00}:00:00" } },
        big_battle = new() { enable_join_second = 30 },
        chat = new()
        {
            chat_status = new() { user_max_join_value = ChatRooms.MostGroups, room_max_join_value = ChatRooms.MostMembers },
            message_value = new()
            {
                name_max = ChatRooms.MostOfName,
                message_max = ChatRooms.MostOfText,
                retention_period = ChatRooms.DaysKept,
                retention_max = ChatRooms.MessagesKept,
            },
        },
        max_value = new()
        {
            user = new()
            {
                rank = MasterData.UserGrow.Values.Last().rank,
                experience_value = MasterData.UserGrow.Values.Last().sum_experience_value,
                user_name_max_length = MenuController.MostOfName
            },
            goods = new()
            {
                money = Possessions.MostMoney,
                soul = Possessions.MostSoul,
                coin = Possessions.MostCoins,
                material_item = Possessions.MostOfAnItem,
                gacha_ticket = Possessions.MostOfAnItem,
            },
        },
        deck = new() { unit_subslot_bonus_percentage = 5, weapon_subslot_bonus_percentage = 5 },
        unit = new() { limit_break = new() { status_bonus_percentage = limitBreakBonus } },
        weapon = new() { limit_break = new() { status_bonus_percentage = limitBreakBonus } },
    };
}
