/*
 * Builds and turns the pages of the gacha menu. Setup comes first: its Load fetches the tickets,
 * then the gachas, and fills pageList. DisplayInitialPage then starts the pager, and Release takes
 * everything down. A turn has two halves joined by isPageTransition: OnChangePage swaps oldPage
 * and currentPage and switches the pager and arrows off, then OnCenterFinished switches them on
 * again once the view rests and tells both pages. The dark stroke fades out in the first half and
 * in again after the second.
 */
using static ONYR.Data.WebAPI.Gacha.Response.GetGachaListResponseData;
using static ONYR.Data.WebAPI.Gacha.Response.GetUserGachaTicketListResponseData;
using static ONYR.UI.Scenes.Myroom.Gacha.Const.GachaConst;

namespace ONYR.UI.Scenes.Myroom.Gacha;

/// <summary>Builds a page for each gacha that takes coins and one for all tickets, and turns them.</summary>
public sealed class GachaTopScreenController : ComponentBase
{
    /// <summary>
    /// GetDefaultPageNumber makes a page number from the place in this list, so pages must be added
    /// in the order in which they are laid out.
    /// </summary>
    private readonly List<GachaPageViewBase> pageList = [];
    private List<UserGachaTicketData> userTicketList = [];
    private GachaPageViewBase? currentPage, oldPage;
    private SceneObject? weaponEffectResource;
    private int bgBrushBottomDefaultHeight;
    /// <summary>
    /// True from OnChangePage until the view next comes to rest.
    /// </summary>
    private bool isPageTransition;

    [Authored] private SwipePagerController SwipePagerCtrl { get; set; } = null!;
    [Authored] private ScrollView PagerScrollView { get; set; } = null!;
    [Authored] private RecyclingList PageViewRoot { get; set; } = null!;
    [Authored] private TouchArea LeftArrowCollider { get; set; } = null!;
    [Authored] private TouchArea RightArrowCollider { get; set; } = null!;
    [Authored] private SceneObject CoinInformationPanelRoot { get; set; } = null!;
    [Authored] private CentreOnChild CenterOnChild { get; set; } = null!;

    /// <summary>The dark stroke behind the page. It is as long as the page and scrolls with it.</summary>
    [Authored] private SceneObject BgBrushObject { get; set; } = null!;
    [Authored] private UIWidget BgBrushBottonWidget { get; set; } = null!;
    [Authored] private TweenAlpha BrushAlpha { get; set; } = null!;

    private TouchArea[] Arrows => [LeftArrowCollider, RightArrowCollider];

    /// <summary>
    /// Read once, because OnChangePage overwrites the widget's height. With 100 here, pages of 300
    /// and then 200 give 400 and then 300; adding to the current height would give 600.
    /// </summary>
    protected override void Created() => bgBrushBottomDefaultHeight = BgBrushBottonWidget.Height;

    public Task Setup()
    {
        isPageTransition = false;
        BrushAlpha.Value = BG_BRUSH_INACTIVE_ALPHA;
        MyroomUI.Footer.SetActiveButton(Footer.ButtonType.GACHA);
        var coins = GachaParts.Make<GachaCoinInformationPanel>(GACHA_COIN_INFORMATION_PANEL_NAME, CoinInformationPanelRoot);
        return new(Load(new() { CoinInfoPanel = coins }));
    }

    private IEnumerator Load(GachaPurchaseWorkParameter purchaseWork)
    {
        var effectName = ResourceSetting.Template.Outgame.GachaAppealWeaponEffect();
        // The effect comes before the pages, since CreatePages hands each coin page the value that
        // the field has at that moment.
        yield return AssetLoader.Instance.LoadAsync<SceneObject>(effectName, effect => weaponEffectResource = effect);
        var tickets = GachaApiClient.GetUserGachaTicketList(answer => userTicketList = [.. answer.user_gacha_ticket_list]);
        yield return tickets;
        // The pages need the tickets, so without them no gachas are asked for and no page is
        // built. The steps below run all the same.
        if (tickets.Succeeded) yield return GachaApiClient.GetGachaList(answer => CreatePages(answer.gacha_list, purchaseWork));

        // The pages gather round the view, so it must be back at its start first.
        (PagerScrollView.Transform.LocalPosition, PagerScrollView.Panel.ClipOffset) = (Vector3.Zero, Vector2.Zero);
        PageViewRoot.SortByMovement();
        CenterOnChild.Finished.Add(OnCenterFinished);
        PagerScrollView.Enabled = pageList.Count > GACHA_MINIMUM_PAGE_NUM;
        foreach (var arrow in Arrows) arrow.SceneObject.SetActive(PagerScrollView.Enabled);
    }

    private void CreatePages(GachaData[] gachas, GachaPurchaseWorkParameter purchaseWork)
    {
        // A gacha without master data gets a null key and so falls into neither group. A type with
        // no gachas gives an empty group.
        var byType = gachas.ToLookup(gacha => (GachaType?)MasterData.Gacha.GetSpecifiedMaster(gacha.gacha_id)?.gacha_type);
        foreach (var gacha in byType[GachaType.COIN].OrderByDescending(gacha => MasterData.Gacha[gacha.gacha_id].sort_order))
            AddPage<GachaCoinPageView>(GACHA_COIN_PAGE_VIEW_NAME)
                .Setup(gacha, userTicketList, purchaseWork, EnablePager, PagerScrollView, weaponEffectResource);

        // Each ticket gacha yields one setting at most, and those with none drop out. The single
        // ticket page is added after the coin pages, or not at all if nothing is left.
        List<MasterGachaSettingData> usable = [.. byType[GachaType.TICKET].Select(TicketSettingOf).OfType<MasterGachaSettingData>()];
        if (usable.Count > 0) AddPage<GachaTicketPageView>(GACHA_TICKET_PAGE_VIEW_NAME).Setup(usable, userTicketList, PagerScrollView);
    }

    /// <summary>
    /// Takes the first setting that is played with a ticket from the player's list, or null. Only
    /// an entry in the list is looked for, not how many tickets it stands for.
    /// </summary>
    private MasterGachaSettingData? TicketSettingOf(GachaData gacha) => gacha.gacha_setting_list
        .Select(entry => MasterData.GachaSetting.Get(entry.gacha_setting_id))
        .FirstOrDefault(row => row is not null && row.Is(ExecuteType.PLAY_TICKET)
            && userTicketList.Exists(ticket => ticket.gacha_ticket_id == row.gacha_ticket_id));

    private T AddPage<T>(string name) where T : GachaPageViewBase
    {
        var page = GachaParts.Make<T>(GACHA_PAGE_VIEW_PATH + name, PageViewRoot.SceneObject);
        // The count is taken before the page is added: with items 700 wide, the first page lies at
        // 0 and the third at 1400.
        page.Transform.SetLocalX(pageList.Count * PageViewRoot.ItemSize);
        pageList.Add(page);
        return page;
    }

    /// <summary>
    /// Call it only when Setup's task has ended, as it needs the finished pageList and the view's
    /// Enabled state.
    /// </summary>
    public void DisplayInitialPage(int defaultGachaId)
    {
        SwipePagerCtrl.Setup(OnChangePage, GetDefaultPageNumber(defaultGachaId), isChangeFinished: false);
        // The view of a single page is switched off, and would never report that it has come to rest.
        if (!PagerScrollView.Enabled) PagerScrollView.FinishSpring();
    }

    /// <summary>Pages count from 1. An unknown gacha gets the first.</summary>
    public int GetDefaultPageNumber(int gachaId) =>
        Math.Max(GACHA_PAGE_TOP_NUMBER, pageList.FindIndex(page => page.GachaId == gachaId) + 1);

    public void ChangeAnyPage(int pageNumber)
    {
        if (SwipePagerCtrl.DisplayPageNumber != pageNumber) SwipePagerCtrl.CenteringSelectPage(pageNumber, isPlayPageChangeSE: false);
    }

    public void OnChangePage(SceneObject centred)
    {
        isPageTransition = true;
        // This runs before the swap, so it stops dragging on the page being left. OnCenterFinished
        // later frees the new one.
        EnablePager(false);
        // No current page means the first showing since Setup, so the pages fade in just then and
        // not at each turn.
        if (!currentPage.Exists()) pageList.ForEach(page => page.FadeinPage());
        (oldPage, currentPage) = (currentPage, centred.GetComponent<GachaPageViewBase>());
        if (currentPage.Exists())
        {
            currentPage.InitializeBeforeActive();
            BgBrushBottonWidget.Height = bgBrushBottomDefaultHeight + currentPage.PageTableHeight;
        }

        // Starting from the present alpha keeps the stroke from jumping when a turn begins in the
        // middle of a fade.
        StartBgBrushFade(BrushAlpha.Value, BG_BRUSH_INACTIVE_ALPHA, BG_BRUSH_FADEOUT_DELAY_TIME, BG_BRUSH_FADE_DURATION);
    }

    public void OnCenterFinished()
    {
        // A featured item holds the pager again while it loads. Pages without any must not stay stuck.
        EnablePager(true);
        // Coming to rest without a change of page only gives the pager back; the pages are not
        // told again.
        if (!isPageTransition) return;
        isPageTransition = false;
        if (oldPage.Exists()) oldPage.ChangeInactive();
        if (currentPage.Exists()) currentPage.ChangeActive();
        StartBgBrushFade(BG_BRUSH_INACTIVE_ALPHA, BG_BRUSH_ACTIVE_ALPHA, BG_BRUSH_FADEIN_DELAY_TIME, BG_BRUSH_FADE_DURATION);
    }

    public void StartBgBrushFade(float from, float to, float delay, float duration) => BrushAlpha.Run(from, to, delay, duration);

    protected override void Frame()
    {
        // During a turn currentPage is already the new page, so following it would make the stroke
        // jump while it still fades out.
        if (currentPage.Exists() && !isPageTransition) BgBrushObject.Transform.SetLocalY(currentPage.ScrollView.Transform.LocalPosition.Y);
    }

    public void EnablePager(bool enable)
    {
        if (currentPage.Exists()) currentPage.PagerDragView.EnablePager(enable);
        EnableArrow(enable);
    }

    public void EnableArrow(bool enable)
    {
        foreach (var arrow in Arrows)
        {
            arrow.Enabled = enable;
            if (enable) arrow.GetComponent<Button>()!.SetState(ButtonState.Normal);
        }
    }

    [Callable] public void OnClickRightArrow() => StartRoutine(Turn(ARROW_SCROLL_DELTA, SwipePagerCtrl.OnClickRightArrowButton));
    [Callable] public void OnClickLeftArrow() => StartRoutine(Turn(-ARROW_SCROLL_DELTA, SwipePagerCtrl.OnClickLeftArrowButton));

    /// <summary>The nudge brings the next of two pages round to the side that it is to come from.</summary>
    private IEnumerator Turn(float nudge, Action step)
    {
        if (!currentPage.Exists()) yield break;
        // Keeps a second touch from starting another turn during the wait below. The arrows come
        // back in OnCenterFinished.
        EnableArrow(false);
        // A nudge to the right moves the content left: at 0.1 and items 700 wide it moves by -70,
        // and by 70 for the left arrow.
        PagerScrollView.Move(new(-nudge * PageViewRoot.ItemSize, 0));
        PageViewRoot.Wrap();
        yield return Wait.EndOfFrame;
        step();
    }

    public void Release()
    {
        CenterOnChild.Finished.Remove(OnCenterFinished);
        CoinInformationPanelRoot.DestroyChildren();
        SwipePagerCtrl.Release();
        PagerScrollView.StopMoving();
        // The pages must be released while the list still holds them and before their objects are
        // destroyed below.
        pageList.ForEach(page => page.Release());
        pageList.Clear();
        PageViewRoot.SceneObject.DestroyChildren();
        (weaponEffectResource, currentPage, oldPage) = (null, null, null);
    }
}
