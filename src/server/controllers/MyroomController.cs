/*
 * Gathers the notices, gifts and banners of the home screen, and the smaller set of flags in
 * GetCommonData. GetHomeData also moves the player's day on: Player.ToldOfNotices marks the day of
 * the last news, Player.Day the day up to which gifts were asked for. The two can differ, because
 * a request without receive_login_bonus_flag changes only the first.
 */
namespace ONYR.Server.Controllers;

/// <summary>What the home shows of the player's day.</summary>
public sealed class MyroomController : Controller
{
    public GetHomeDataResponseData GetHomeData(GetHomeDataRequestData request)
    {
        var hasNews = Player.ToldOfNotices != ServiceState.Today;
        // Answers go on telling of a new day until the game has asked for its gifts.
        var day = request.receive_login_bonus_flag ? ServiceState.Today : Player.Day;
        // Say both marks are at Monday and it is Tuesday. A call without the flag tells the news,
        // counts the login and leaves Player.Day at Monday; a later one with the flag moves
        // Player.Day to Tuesday and counts no second login.
        if (hasNews || Player.Day != day)
        {
            (Player.Day, Player.ToldOfNotices) = (day, ServiceState.Today);
            SavePlayer();
            if (hasNews) Challenges.Count(Deed.Login);
        }
        // Initializers run from top to bottom, so the presents are counted after the login bonuses
        // were received, and the challenges are looked at after the login was counted.
        return new()
        {
            announce_notice_flag = hasNews,
            login_bonus_list = request.receive_login_bonus_flag ? [.. new LoginBonuses(Store, Player.Id).Receive()] : [],
            present_notice_number = Presents.CountOf(Store, Player.Id),
            challenge_notice_flag = new ChallengeBook(Store, Player.Id).HasRewards,
            exchange_notice_flag = new Exchanges(Store, Player.Id).HasOffer,
            big_battle_request_flag = new RaidBook(Store).CallsTo(Player.Id).Any(),
            luckybox_bonus_list = [.. new LuckyBoxes(Store, Player.Id).Visit(delivers: request.receive_login_bonus_flag)],
            home_banner_list =
            [
                .. ServerTables.Current.HomeBanners.Select(row => new GetHomeDataResponseData.UserHomeBannerData
                {
                    home_banner_id = row.home_banner_id, image_id = row.image_id, transition_app = row.transition_app,
                    transition_id = row.transition_id, transition_url = row.transition_url,
                }),
            ],
        };
    }

    public GetCommonDataResponseData GetCommonData() => new()
    {
        friend_request_flag = new Friends(Store, Status.user_id).Received.Any(),
        chat_notice_flag = ((ChatRoomType[])[ChatRoomType.GROUP, ChatRoomType.FRIEND]).Any(new ChatRooms(Store, Status.user_id).HasNews),
        system_message_list = [.. Service.Announcements],
    };
}
