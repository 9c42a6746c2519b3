/*
 * Joins the running boxes of the home data with their master data and builds one swipeable page
 * for each. Setup adds pages without clearing old ones, so Release has to come between two calls.
 */
using static ONYR.UI.Scenes.Myroom.LuckyBox.Const.LuckyBoxConst;

namespace ONYR.UI.Scenes.Myroom.LuckyBox;

/// <summary>Makes a page for each lucky box of the home data.</summary>
public sealed class LuckyBoxHistoryScreenController : ComponentBase
{
    private readonly List<LuckyBoxHistoryPage> pageList = [];

    [Authored] private SwipePagerController SwipePagerCtrl { get; set; } = null!;
    [Authored] private ScrollView PagerScrollView { get; set; } = null!;
    [Authored] private Grid PageViewRoot { get; set; } = null!;

    public void Setup()
    {
        // Missing home data or a missing list gives no pages; the pager is set up all the same.
        foreach (var running in UserData.GetHomeDataResponseData?.luckybox_bonus_list ?? [])
        {
            var box = MasterData.LuckyBox[running.luckybox_id];
            pageList.Add(ObjectLoader.Instantiate<LuckyBoxHistoryPage>(LOADER_NAME, LUCKYBOX_HISTORY_PAGE_NAME, PageViewRoot.SceneObject)!);
            // A gift is marked as received once the box has reached its day: at times 3, the gifts
            // of days 0 to 3 carry the mark and day 4 does not. The number of times includes the
            // purchase, as the explanation text expects.
            pageList[^1].Setup(new()
            {
                title = box.title,
                explanation = box.explanation,
                expire = box.expire,
                bannerType = running.layout_type_id == (int)CoinShopConst.LayoutType.CAMPAIGN_BANNER_S ? BannerType.SMALL
                    : BannerType.LARGE,
                bannerName = running.image,
                receiveLimitTime = running.receive_limit_time,
                maxTimes = MasterData.GetLuckyBoxMaxTimes(box.luckybox_id, isCountPurchase: true),
                rewardList =
                    MasterData.GetLuckyBoxRewardDataList(box.luckybox_id).ConvertAll(row => RewardInfo.Of(row, running.times >= row.times)),
            }, PagerScrollView);
        }

        // Comes after the loop, when the pages exist. The page that the pager reports has its gift
        // list scrolled back to the top.
        SwipePagerCtrl.Setup(page => page.GetComponent<LuckyBoxHistoryPage>()!.PageActive(), HISTORY_PAGE_NUM_MIN, isChangeFinished: false);
    }

    public void Release()
    {
        SwipePagerCtrl.Release();
        // The pages let go of their banners and rows while they still exist; only then are the
        // list and the page objects cleared.
        pageList.ForEach(page => page.Release());
        pageList.Clear();
        PageViewRoot.SceneObject.DestroyChildren();
    }
}
