/*
 * Builds a page with one panel for each gacha setting whose ticket is in the master data, then
 * lays the panels out and ties the page to the pager. Setup does this in one go, so the steps
 * before and at activation are empty; leaving the page only scrolls it back to its start.
 */
namespace ONYR.UI.Scenes.Myroom.Gacha;

/// <summary>The one page for all gachas that take tickets only.</summary>
public sealed class GachaTicketPageView : GachaPageViewBase
{
    public void Setup(List<MasterGachaSettingData> settings, List<GetUserGachaTicketListResponseData.UserGachaTicketData> userTicketList,
        ScrollView pagerScrollView)
    {
        GachaId = GachaConst.DEFAULT_PAGE_TICKET;
        InitializeViewPanel();
        TitleBanner.Setup(ImageResourceSetting.Gacha.GetSpecialTicketTitleBannerName());
        foreach (var setting in settings)
        {
            if (MasterData.GachaTicket.GetSpecifiedMaster(setting.gacha_ticket_id) is not { } ticket) continue;
            // A ticket missing from the user's list counts as 0 held, and its panel is still made.
            var held = userTicketList.Find(each => each.gacha_ticket_id == setting.gacha_ticket_id)?.amount ?? 0;
            GachaParts.MakeItem<GachaPageItemSpecialTicketPanel>(GachaConst.GACHA_PAGE_ITEM_SPECIAL_TICKET_PANEL_NAME, ItemParent)
                .Setup(ticket, setting, MasterData.Gacha[setting.gacha_id].gacha_caution_message_id, held, PagerDragView);
        }

        RepositionItem();
        SetPagerScrollView(pagerScrollView);
    }

    public override void InitializeBeforeActive() { }
    public override void ChangeActive() { }
    public override void ChangeInactive() => ResetScrollPosition();
}
