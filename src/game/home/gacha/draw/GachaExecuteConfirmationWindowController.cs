/*
 * Compares the player's coins with a draw's cost and shows either the question or the shortage.
 * Setup picks the panel and the balance by the kind of coins the gacha takes, and Show fills that
 * panel and says whether the coins suffice. This answer decides between the draw button and the
 * buy button. The stored setting is used again when the draw is sent, so Setup has to come first.
 */
using static ONYR.UI.Scenes.Myroom.Gacha.Const.GachaConst;

namespace ONYR.UI.Scenes.Myroom.Gacha;

/// <summary>Shows the coins before and after a draw, or that they are short.</summary>
public sealed class GachaExecuteConfirmationWindowController : GachaDrawController
{
    /// <summary>The texts for one kind of coins. The panel for paid coins has no second line for them.</summary>
    public sealed class ExecuteInformationPanel
    {
        [Authored] public SceneObject RootObject { get; set; } = null!;
        [Authored] public Label HeadInformationLabel { get; set; } = null!;
        [Authored] public SceneObject PlayStatusObject { get; set; } = null!;
        [Authored] public Label TotalCoinCountLabel { get; set; } = null!;
        [Authored] public Label? PaidCoinCountLabel { get; set; }
        [Authored] public Label UsedTotalCoinCountLabel { get; set; } = null!;
        [Authored] public SceneObject LackStatusObject { get; set; } = null!;
        [Authored] public Label LackTotalCoinCountLabel { get; set; } = null!;
        [Authored] public Label? LackPaidCoinCountLabel { get; set; }
    }

    private MasterGachaSettingData masterSettingData = null!;
    private bool isUseLimit;
    private Action? onTransitionPurchase;

    /// <summary>In the order of <see cref="ExecuteInformationType"/>.</summary>
    [Authored] private List<ExecuteInformationPanel> InformationPanelList { get; set; } = [];
    [Authored] private SceneObject PlayGachaButtonObject { get; set; } = null!;
    [Authored] private SceneObject BuyButtonObject { get; set; } = null!;

    /// <summary>
    /// Read anew at each use, so the panels show the balance of that moment. The player's status
    /// and coin data have to be loaded.
    /// </summary>
    private static UserCoinAmountData Coins => UserData.Player.Status!.coin_data!;

    public void Setup(GachaExecuteConfirmationWindowParameter? parameter, Action? onTransitionPurchase)
    {
        if (parameter is null) return;
        (masterSettingData, isUseLimit, this.onTransitionPurchase) =
            (parameter.MasterSettingData, parameter.IsUseLimit, onTransitionPurchase);
        // The enum's value is the index into the list, so the list needs a panel at both places.
        var suffices = masterSettingData.TakesPaidCoins()
            ? SetupInformationPayment(InformationPanelList[(int)ExecuteInformationType.PAYMENT])
            : SetupInformationFree(InformationPanelList[(int)ExecuteInformationType.FREE]);
        // Exactly one of the two buttons is on: draw when the coins suffice, buy when they don't.
        PlayGachaButtonObject.SetActive(suffices);
        BuyButtonObject.SetActive(!suffices);
    }

    /// <summary>
    /// Only paid coins count here. A player with plenty of other coins can still fall short.
    /// </summary>
    public bool SetupInformationPayment(ExecuteInformationPanel panel) =>
        Show(panel, Coins.payment, GACHA_CONFIRM_HEAD_INFOMATION_PAYMENT_TEXT_FORMAT, PAYMENT_GACHA_CONFIRM_HEAD_INFOMATION_LACK_TEXT);

    public bool SetupInformationFree(ExecuteInformationPanel panel) =>
        Show(panel, Coins.Amount, GACHA_CONFIRM_HEAD_INFOMATION_FREE_TEXT_FORMAT, FREE_GACHA_CONFIRM_HEAD_INFOMATION_LACK_TEXT);

    /// <summary>
    /// With a cost of 300, a balance of 500 shows the question, 500 as the total and 200 as what is
    /// left. A balance of 200 shows the shortage text and 200 in the other label.
    /// </summary>
    private bool Show(ExecuteInformationPanel panel, int balance, string question, string shortage)
    {
        var cost = masterSettingData.use_amount;
        // An exact match is enough: 300 coins pay for a cost of 300 and leave 0.
        var suffices = balance >= cost;
        // Turns on this panel only. The other one is off because Release hides them all.
        panel.RootObject.SetActive(true);
        panel.HeadInformationLabel.Text = suffices ? string.Format(question, cost) : shortage;
        panel.PlayStatusObject.SetActive(suffices);
        panel.LackStatusObject.SetActive(!suffices);
        (suffices ? panel.TotalCoinCountLabel : panel.LackTotalCoinCountLabel).SetCoinAmount(balance);
        // The paid share is shown beside the balance in either case. A panel without such a label
        // is skipped by the pattern.
        if ((suffices ? panel.PaidCoinCountLabel : panel.LackPaidCoinCountLabel) is Label paid) paid.SetCoinAmount(Coins.payment);
        panel.UsedTotalCoinCountLabel.SetCoinAmount(balance - cost);
        return suffices;
    }

    /// <summary>
    /// Builds a new request at each call, since the base passes this method on as the way to make
    /// an attempt. The server gets only the gacha's setting id; isUseLimit goes to the production
    /// screen.
    /// </summary>
    public override Task CreateGachaExecuteTask() =>
        Draw(new() { gacha_setting_id = masterSettingData.gacha_setting_id }, isUseLimit, mayAskForReview: true);

    [Callable] public void OnClickBuyButton() => onTransitionPurchase?.Invoke();

    /// <summary>
    /// Hides every panel, so that a later Setup for the other kind of coins doesn't leave two on
    /// show.
    /// </summary>
    public void Release() => InformationPanelList.ForEach(panel => panel.RootObject.SetActive(false));
}
