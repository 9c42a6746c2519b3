/*
 * Builds a coin gacha's page from the server's data joined with master data, and later drives its
 * appeal view. Setup must come first: it sets GachaId, makes the panels, hides whichever button
 * line stayed empty and lays out the page. Each kind of button is added only when the gacha has a
 * setting or master row for it. The later calls prepare, start and release the appeal view as the
 * page comes and goes.
 */
using static ONYR.Data.WebAPI.Gacha.Response.GetGachaListResponseData;
using static ONYR.Data.WebAPI.Gacha.Response.GetUserGachaTicketListResponseData;
using static ONYR.UI.Scenes.Myroom.Gacha.Const.GachaConst;

namespace ONYR.UI.Scenes.Myroom.Gacha;

/// <summary>The page of a gacha that takes coins: what it features, every way to draw, and the odds.</summary>
public sealed class GachaCoinPageView : GachaPageViewBase
{
    /// <summary>
    /// Stays null when push_list is empty, which is why the methods that run after Setup check
    /// Exists first.
    /// </summary>
    private GachaPageItemAppealView? appealView;

    public void Setup(GachaData gachaData, List<UserGachaTicketData> userTicketList, GachaPurchaseWorkParameter purchaseWorkParameter,
        Action<bool> onEnablePager, ScrollView pagerScrollView, SceneObject? weaponEffectResource)
    {
        // Set before the rest, since the banner, the master lookup and the odds buttons read it.
        GachaId = gachaData.gacha_id;
        InitializeViewPanel();
        TitleBanner.Setup(ImageResourceSetting.Gacha.GetTitleBannerName(GachaId));
        if (gachaData.push_list.Length > 0)
        {
            appealView = Add<GachaPageItemAppealView>(GACHA_PAGE_ITEM_APPEAL_VIEW_NAME);
            appealView.Setup(gachaData, PagerDragView, onEnablePager, weaponEffectResource);
        }

        // Side by side, all buttons show at once above the footer.
        var offers = AddLine(buttons: 2);
        AddCoinButtons(gachaData, purchaseWorkParameter, offers.SceneObject);
        AddTicketButton(gachaData, userTicketList, offers.SceneObject);
        var odds = AddLine(buttons: 4);
        if (MasterData.Gacha.GetSpecifiedMaster(GachaId) is { } gacha)
            AddOddsButtons(gacha, gachaData.gacha_setting_list, odds.SceneObject);
        // Only now, with both lines filled, is it known whether one has no buttons and should be
        // hidden.
        foreach (var line in new[] { offers, odds })
        {
            line.SceneObject.SetActive(line.SceneObject.Children.Count > 0);
            line.LayOut();
        }
        RepositionItem();
        SetPagerScrollView(pagerScrollView);
    }

    /// <summary>
    /// Without a parent, or with one that no longer exists, the item goes straight under
    /// ItemParent.
    /// </summary>
    private T Add<T>(string name, SceneObject? parent = null) where T : Component =>
        GachaParts.MakeItem<T>(name, parent.Exists() ? parent : ItemParent);

    private Table AddLine(int buttons)
    {
        var line = Add<Table>(GACHA_PAGE_ITEM_LINE_NAME);
        line.Columns = buttons;
        return line;
    }

    private void AddCoinButtons(GachaData gacha, GachaPurchaseWorkParameter work, SceneObject offers)
    {
        // The next lookup overwrites left, so each button must be set up before it.
        if (GetSettingData(gacha, (int)ExecuteType.PLAY_DAY_LIMIT, out var left) is { } daily)
            Add<GachaPageItemOneDayButton>(GACHA_PAGE_ITEM_ONE_DAY_BUTTON_NAME, offers).Setup(daily, left, PagerDragView, work);
        if (GetSettingData(gacha, (int)ExecuteType.PLAY_10_PAY, out left) is { } paid)
            Add<GachaPageItemPayCoin10ConsecutiveButton>(GACHA_PAGE_ITEM_PAY_COIN_10_CONSECUTIVE_BUTTON_NAME, offers)
                .Setup(paid, left, PagerDragView, work);

        var one = GetSettingData(gacha, (int)ExecuteType.PLAY_1, out var onesLeft);
        var ten = GetSettingData(gacha, (int)ExecuteType.PLAY_10, out var tensLeft);
        // One panel serves both settings, so it is made when at least one exists. No parent is
        // passed, so it goes under ItemParent, made after the offers line and before the odds
        // line, and doesn't count as a button of either.
        if ((one ?? ten) is not null)
            Add<GachaPageItemCoinPanel>(GACHA_PAGE_ITEM_COIN_PANEL_NAME).Setup(one, ten, onesLeft, tensLeft, PagerDragView, work);
    }

    /// <summary>
    /// Adds the button only when the player holds enough for one draw: with a use_amount of 3,
    /// holding 2 gives no button. The setting, the held tickets and the ticket's master row must
    /// all be found too.
    /// </summary>
    private void AddTicketButton(GachaData gacha, List<UserGachaTicketData> tickets, SceneObject offers)
    {
        if (GetSettingData(gacha, (int)ExecuteType.PLAY_TICKET, out var left) is { } setting
            && tickets.Find(each => each.gacha_ticket_id == setting.gacha_ticket_id) is { } held && held.amount >= setting.use_amount
            && MasterData.GachaTicket.GetSpecifiedMaster(setting.gacha_ticket_id) is { } ticket)
            Add<GachaPageItemNormalTicketButton>(GACHA_PAGE_ITEM_NORMAL_TICKET_BUTTON_NAME, offers)
                .Setup(ticket, setting.gacha_setting_id, held.amount, left, PagerDragView);
    }

    /// <summary>
    /// Each call of Button adds another one to the line, so the gacha's own odds come first, then
    /// the special frames of all settings, then the bonus tickets. That takes two separate loops
    /// over the settings. A bonus group without a ticket gets no button.
    /// </summary>
    private void AddOddsButtons(MasterGachaData gacha, GachaSettingData[] settings, SceneObject odds)
    {
        var caution = gacha.gacha_caution_message_id;
        Button().Setup(gacha, PagerDragView);
        foreach (var setting in settings)
            foreach (var frame in MasterData.GachaSpecialFrame.Values.Where(row => row.gacha_setting_id == setting.gacha_setting_id))
                Button().SetupSpecialFrame(frame, GachaId, caution, PagerDragView);
        foreach (var setting in settings)
            foreach (var group in MasterData.GachaBonusGroup.Values.Where(row => row.gacha_setting_id == setting.gacha_setting_id))
                if (TicketIn(group) is { } ticket) Button().SetupBonusTicket(ticket, GachaId, caution, PagerDragView);

        GachaPageItemProvisionPercentageButton Button() =>
            Add<GachaPageItemProvisionPercentageButton>(GACHA_PAGE_ITEM_PROVISION_PERCENTAGE_BUTTON_NAME, odds);
    }

    /// <summary>
    /// Takes the first bonus of the group whose goods are a gacha ticket and reads its goods_id as
    /// the ticket id. Without such a bonus the result is null.
    /// </summary>
    private static MasterGachaTicketData? TicketIn(MasterGachaBonusGroupData group) =>
        MasterData.GachaBonus.Values.FirstOrDefault(row => row.gacha_bonus_group_id == group.gacha_bonus_group_id
            && MasterData.GetGoodsTypeDefine(row.goods_type_id)?.Kind == GoodsTypeKind.GACHA_TICKET) is { } bonus
            ? MasterData.GachaTicket.Get((int)bonus.goods_id) : null;

    public override void InitializeBeforeActive()
    {
        if (appealView.Exists()) appealView.InitializeActive();
    }

    public override void ChangeActive()
    {
        if (appealView.Exists()) appealView.StartAnimation();
    }

    public override void ChangeInactive()
    {
        ResetScrollPosition();
        if (appealView.Exists()) appealView.Release();
    }

    public override void Release()
    {
        // ChangeInactive may have released the view already, so its Release has to bear a second
        // call.
        if (appealView.Exists()) appealView.Release();
        base.Release();
    }
}
