/*
 * Fills whichever labels, gauge and sprite the template provides with a player's profile,
 * experience and currencies. The Setup for a Player sets everything but the big battle rank, while
 * the one for UserLiteData sets only name, comment, rank, friends and login time. Amounts set with
 * isInterpolate are handed to an ApproachingValue, which Frame advances and draws until it meets
 * its target and the matching callback runs. Amounts set without it are drawn at once.
 */
using Plovak.Brova.Client.Extensions.Core;

namespace ONYR.UI.Common;

/// <summary>Shows who a player is and what they own, as far as the template has labels for it.</summary>
public partial class PlayerStatusDisplay : ComponentBase
{
    public enum LoginDisplayType
    {
        /// <summary>How long ago.</summary>
        ELAPSED_TIME = 0,
        /// <summary>Day and time.</summary>
        NORMAL = 1,
    }

    private const string FRIEND_NUMBER_TEXT_FORMAT = "{0}/{1}", LOGIN_TIME_TEXT_FORMAT = "MM/dd HH:mm";

    private readonly ApproachingValue exp = new(), coin = new(), money = new(), soul = new();
    /// <summary>
    /// Both come from SetupExpData and are null when the master data has no matching row, so
    /// readers fall back to 0.
    /// </summary>
    private MasterUserGrowData? nowUserGrow, nextUserGrow;
    private int currentExp, remainingNeedExp;
    /// <summary>
    /// Experience between the start of this rank and the next; 0 keeps the gauge empty.
    /// </summary>
    private float maxGaugeExp;

    [Authored] public Label? RankLabel { get; set; }
    [Authored] public Label? NextRankLabel { get; set; }
    [Authored] public Label? CoinLabel { get; set; }
    [Authored] public Label? MoneyLabel { get; set; }
    [Authored] public Label? SoulLabel { get; set; }
    [Authored] public Label? PlayerIdLabel { get; set; }
    [Authored] public Label? NameLabel { get; set; }
    [Authored] public Label? CommentLabel { get; set; }
    [Authored] public Label? FriendNumLabel { get; set; }
    [Authored] public Label? LastLoginTimeLabel { get; set; }
    [Authored] public Label? BigBattleRankLabel { get; set; }
    [Authored] public Picture? ExpGauge { get; set; }
    [Authored] public Sprite? BigBattleRankSprite { get; set; }

    /// <summary>Called when a change that was shown step by step has arrived. Nobody listens at present.</summary>
    public Action? OnCompletedUpdateExp { get; set; }
    /// <summary>
    /// Runs when the shown experience reaches the gauge's maximum, after OnCompletedUpdateExp if
    /// the target is exactly that maximum.
    /// </summary>
    public Action? OnReachedNextRankExp { get; set; }
    public Action? OnCompletedUpdateCoinAmount { get; set; }
    public Action? OnCompletedUpdateMoneyAmount { get; set; }
    public Action? OnCompletedUpdateSoulAmount { get; set; }

    public void Setup(Player ownerData, LoginDisplayType type)
    {
        // Without a status nothing is touched, and the labels keep what they showed before.
        if (ownerData.Status is not { } status) return;
        PlayerIdLabel.Write($"{status.user_id}");
        SetProfile(status.name, status.comment, status.rank);
        // Must precede the next-rank label, the gauge and the friend limit, which read the fields
        // it fills.
        SetupExpData(status.experience_value);
        NextRankLabel.Write($"{remainingNeedExp}");
        // The gauge counts from the start of the rank: with sums of 300 and 500 and 420
        // experience, the maximum is 200, the value 120 and the gauge 0.6 full.
        SetExpGaugeMaxValue(nextUserGrow is null || nowUserGrow is null
            ? 0 : nextUserGrow.sum_experience_value - nowUserGrow.sum_experience_value);
        // Comes after the maximum because it draws the gauge at once and divides by it.
        SetExpGaugeCurrentValue(currentExp - (nowUserGrow?.sum_experience_value ?? 0), isInterpolate: false);
        SetFriends(status.friend_number, nowUserGrow);
        SetCoinAmount(status.coin_data?.Amount ?? 0, isInterpolate: false);
        SetMoneyAmount(status.money, isInterpolate: false);
        SetSoulAmount(status.soul, isInterpolate: false);
        SetLoginTime(status.last_login_time, type);
    }

    /// <summary>Another player: only what players tell about each other.</summary>
    public void Setup(UserLiteData userData, LoginDisplayType type)
    {
        SetProfile(userData.name, userData.comment, userData.rank);
        // The friend limit is looked up by rank here, as no experience value is read, and the
        // stored rank data stay unchanged.
        SetFriends(userData.friend_number, MasterData.GetUserGrowFromRank(userData.rank));
        SetLoginTime(userData.last_login_time, type);
    }

    private void SetProfile(string name, string? comment, int rank)
    {
        SetName(name);
        SetComment(string.IsNullOrEmpty(comment) ? MyroomConst.NO_COMMENT : comment);
        RankLabel.Write($"{rank}");
    }

    private void SetFriends(int count, MasterUserGrowData? grow) =>
        FriendNumLabel.Write(string.Format(FRIEND_NUMBER_TEXT_FORMAT, count, grow?.max_friend_number ?? 0));

    /// <summary>
    /// Stores the rank data only. NextRankLabel and the gauge change when the caller sets them
    /// afterwards, as Setup does.
    /// </summary>
    public void SetupExpData(int nowValue)
    {
        nowUserGrow = MasterData.GetUserGrowFromExperience(nowValue);
        // Without a current row this asks for rank 1.
        nextUserGrow = MasterData.GetUserGrowFromRank((nowUserGrow?.rank ?? 0) + 1);
        currentExp = nowValue;
        // With 500 needed and 420 gained, 80 remain. No next rank, or one with a sum of 0, gives
        // 0.
        remainingNeedExp = nextUserGrow is { sum_experience_value: > 0 and var needed } ? needed - nowValue : 0;
    }

    /// <summary>
    /// Does not redraw; the new maximum shows with the next gauge update.
    /// </summary>
    public void SetExpGaugeMaxValue(float maxExp) => maxGaugeExp = maxExp;

    /// <summary>Experience within the rank.</summary>
    public void SetExpGaugeCurrentValue(float exp, bool isInterpolate)
    {
        this.exp.Set(exp, isInterpolate);
        // An interpolated value is drawn by FollowExp as it advances.
        if (!isInterpolate) ShowGauge();
    }

    public void SetCoinAmount(double amount, bool isInterpolate) =>
        Set(coin, amount, isInterpolate, CoinLabel, ParameterLabelExtensions.SetCoinAmount);
    public void SetMoneyAmount(double amount, bool isInterpolate) =>
        Set(money, amount, isInterpolate, MoneyLabel, ParameterLabelExtensions.SetMoneyAmount);
    public void SetSoulAmount(double amount, bool isInterpolate) =>
        Set(soul, amount, isInterpolate, SoulLabel, ParameterLabelExtensions.SetSoulAmount);

    public void SetName(string name) => NameLabel.Write(name);
    public void SetComment(string comment) => CommentLabel.Write(comment);

    public void SetLoginTime(string loginTime, LoginDisplayType type)
    {
        // Leaving here also spares parsing a time that nothing would show.
        if (!LastLoginTimeLabel.Exists()) return;
        if (loginTime.Length == 0)
        {
            LastLoginTimeLabel.Text = "―";
            return;
        }
        var time = DateTimeHelper.ParseExact(loginTime);
        LastLoginTimeLabel.Text = type == LoginDisplayType.NORMAL
            ? time.ToString(LOGIN_TIME_TEXT_FORMAT) : SetLoginTimeDisplay(ServerDateTime.Now - time);
    }

    /// <summary>
    /// Names only the largest whole unit: 26 hours give 1日前, 90 minutes 1時間前, and 30 seconds 0分前.
    /// </summary>
    public static string SetLoginTimeDisplay(TimeSpan span) =>
        span.Days > 0 ? $"{span.Days}日前" : span.Hours > 0 ? $"{span.Hours}時間前" : $"{span.Minutes}分前";

    /// <summary>The plate's picture tells the rank, and the label is emptied.</summary>
    public void SetBigBattleRank(int bigBattleRankId)
    {
        if (BigBattleRankSprite.Exists())
        {
            BigBattleRankSprite.Atlas = AtlasLoader.GetAtlas(ImageResourceSetting.Atlas.GetRankPlateAtlasName(bigBattleRankId));
            BigBattleRankSprite.SpriteName = ImageResourceSetting.Battle.BattleResult.GetRankPlateBaseName(bigBattleRankId);
        }
        BigBattleRankLabel.Write("");
    }

    protected override void Frame()
    {
        if (exp.Advance(Clock.Delta)) FollowExp();
        Follow(coin, CoinLabel, ParameterLabelExtensions.SetCoinAmount, OnCompletedUpdateCoinAmount);
        Follow(money, MoneyLabel, ParameterLabelExtensions.SetMoneyAmount, OnCompletedUpdateMoneyAmount);
        Follow(soul, SoulLabel, ParameterLabelExtensions.SetSoulAmount, OnCompletedUpdateSoulAmount);
    }

    private void FollowExp()
    {
        ShowGauge();
        // Checked before the cut below, which may change the target.
        if (exp.Shown == exp.Target) OnCompletedUpdateExp?.Invoke();
        if (exp.Shown < maxGaugeExp) return;
        // Pins the value at the end of the gauge, so a target beyond this rank is not followed
        // further.
        exp.Set(maxGaugeExp, isInterpolate: false);
        OnReachedNextRankExp?.Invoke();
    }

    private void ShowGauge()
    {
        // A maximum of 0 would divide by zero, so it shows an empty gauge instead.
        if (ExpGauge.Exists()) ExpGauge.FillAmount = maxGaugeExp > 0 ? Maths.Clamp01((float)exp.Shown / maxGaugeExp) : 0;
    }

    /// <summary>
    /// The value is stored even without a label, so Follow can still advance it and report
    /// completion.
    /// </summary>
    private static void Set(ApproachingValue value, double amount, bool isInterpolate, Label? label, Action<Label, double> show)
    {
        value.Set(amount, isInterpolate);
        if (!isInterpolate && label.Exists()) show(label, amount);
    }

    private static void Follow(ApproachingValue value, Label? label, Action<Label, double> show, Action? completed)
    {
        if (!value.Advance(Clock.Delta)) return;
        if (label.Exists()) show(label, value.Shown);
        if (value.Shown == value.Target) completed?.Invoke();
    }
}
