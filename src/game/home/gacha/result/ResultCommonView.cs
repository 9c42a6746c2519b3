/*
 * Handles what is common to results of any size: drawing again, the bonus window and leaving.
 * Setup raises the input block, notes the page to return to and builds the coin panel and the draw
 * button. CheckBonus has to follow, since it lifts the block either at once or, through
 * OpenBonusPopup, after a delay. CloseGachaResult refuses to leave until then, and asks for a
 * review before it goes back to the top screen.
 */
using ONYR.UI.Scenes.Myroom.Review;
using ONYR.UI.Scenes.Myroom.Review.Const;
using static ONYR.UI.Scenes.Myroom.Gacha.Const.GachaConst;

namespace ONYR.UI.Scenes.Myroom.Gacha;

/// <summary>What stands around any result: the coins, the button for drawing again, the bonus, and the way back.</summary>
public sealed class ResultCommonView : ComponentBase
{
    /// <summary>
    /// Kept in a field because OpenBonusPopup is invoked later and without arguments.
    /// </summary>
    private GachaResultBonusWindowParameter bonusWindowParam = new();
    private int gachaId;
    private bool isReview;

    [Authored] private SceneObject CoinInformationPanelRoot { get; set; } = null!;
    [Authored] private SceneObject GachaButtonRoot { get; set; } = null!;

    /// <summary>Takes the touches until a bonus had its turn.</summary>
    [Authored] private SceneObject InputBlockPanel { get; set; } = null!;

    /// <summary>How the review window stands. Nobody reads it at present.</summary>
    public ReviewWindowState SelectState { get; private set; }

    public void Setup(GachaResultCommonParameter parameter)
    {
        // Leaving is barred from here on, so the player can't get away before the bonus window has
        // opened.
        InputBlockPanel.SetActive(true);
        // A gacha of the type TICKET leads back to the shared page DEFAULT_PAGE_TICKET, any other
        // to the page of its own gacha_id.
        var setting = MasterData.GachaSetting[parameter.GachaSettingId];
        (isReview, gachaId) = (parameter.isReview, IsForTicketsOnly(setting) ? DEFAULT_PAGE_TICKET : setting.gacha_id);
        // What takes only coins that were bought isn't offered again.
        CoinInformationPanelRoot.SetActive(!setting.TakesPaidCoins());
        // This skips the draw button as well as the coin panel.
        if (setting.TakesPaidCoins()) return;
        var coins = GachaParts.Make<GachaCoinInformationPanel>(GACHA_COIN_INFORMATION_PANEL_NAME, CoinInformationPanelRoot);
        SetupGachaButton(parameter, new() { CoinInfoPanel = coins });
    }

    private static bool IsForTicketsOnly(MasterGachaSettingData setting) =>
        MasterData.Gacha[setting.gacha_id].gacha_type == (int)GachaType.TICKET;

    public void SetupGachaButton(GachaResultCommonParameter parameter, GachaPurchaseWorkParameter work)
    {
        var setting = MasterData.GachaSetting[parameter.GachaSettingId];
        var useCount = parameter.IsUseLimit ? parameter.UseCount : GACHA_USE_NO_LIMIT;
        // Single and tenfold draws share one button, which learns from the setting which of them
        // it offers.
        if (setting.Is(ExecuteType.PLAY_1) || setting.Is(ExecuteType.PLAY_10))
            GachaParts.MakeItem<GachaPageItemCoinButton>(GACHA_PAGE_ITEM_COIN_BUTTON_NAME, GachaButtonRoot)
                .Setup(setting, useCount, null, work);
        // A ticket that the master data doesn't know gets no button.
        if (!setting.Is(ExecuteType.PLAY_TICKET)
            || MasterData.GachaTicket.GetSpecifiedMaster(setting.gacha_ticket_id) is not { } ticket) return;
        // Tickets with a gacha of their own get the panel with its caution message. Tickets for an
        // ordinary gacha get the plain button, which also takes the limit on uses.
        if (IsForTicketsOnly(setting))
            GachaParts.MakeItem<GachaPageItemSpecialTicketPanel>(GACHA_PAGE_ITEM_SPECIAL_TICKET_PANEL_NAME, GachaButtonRoot)
                .Setup(ticket, setting, MasterData.Gacha[setting.gacha_id].gacha_caution_message_id, parameter.TicketAmount, null);
        else
            GachaParts.MakeItem<GachaPageItemNormalTicketButton>(GACHA_PAGE_ITEM_NORMAL_TICKET_BUTTON_NAME, GachaButtonRoot)
                .Setup(ticket, setting.gacha_setting_id, parameter.TicketAmount, useCount, null);
    }

    public void CheckBonus(GachaResultCommonParameter parameter, bool isFirstTime)
    {
        // A return to the screen, or a missing or empty bonus list, goes to the else branch and
        // frees the input at once.
        if (isFirstTime && parameter.ReceiveBonusList is { Length: > 0 } bonuses)
        {
            bonusWindowParam = new() { GachaSettingId = parameter.GachaSettingId, bonusDataArray = bonuses };
            Invoke(OpenBonusPopup, RESULT_BONUS_POPUP_DELAY);
        }
        else InputBlockPanel.SetActive(false);
    }

    public void OpenBonusPopup()
    {
        // The block has to fall here, or CloseGachaResult would go on refusing after the window
        // has closed.
        InputBlockPanel.SetActive(false);
        StartRoutine(Dialogs.OpenAsync<GachaResultBonusWindow>(bonusWindowParam));
    }

    [Callable] public void OnClickBackButton() => CloseGachaResult();

    /// <summary>A wish for a review comes first, and the screen stays behind it.</summary>
    public void CloseGachaResult()
    {
        if (NavigationHelper.IsTransition() || InputBlockPanel.ActiveSelf) return;
        // The review window calls OnDropReviewFlg after the answer, which clears this flag. The
        // next call then passes on to the top screen.
        if (isReview)
        {
            StartRoutine(Dialogs.OpenAsync<ReviewWindow>(new ReviewGroupSelectWindowParameter
            {
                ChangeState = OnChangeSelectState,
                reviewTrigger = (int)ReviewTrigger.GACHA,
                OnDropReviewFlg = OnDropReviewFlg,
            }));
            return;
        }

        var back = GachaTopScreen.At(gachaId);
        back.isEnableLoading = false;
        NavigationHelper.AllWindowClose();
        NavigationHelper.GoToScreenWithCleanCache<GachaTopScreen>(back);
    }

    public void OnChangeSelectState(ReviewWindowState state) => SelectState = state;
    public void OnDropReviewFlg() => isReview = false;

    public void Release()
    {
        // Setup builds these children anew on each activation, so leftovers would stand there
        // twice.
        GachaButtonRoot.DestroyChildren();
        CoinInformationPanelRoot.DestroyChildren();
    }
}
