/*
 * Makes and updates the icons of a bonus's sheet. Setup creates them once and keeps each with its
 * reward row in days or weeks. Show fills them, and is called again for each line of the guide.
 * Release has to come before another Setup, because Setup only adds to the two lists.
 */
using static ONYR.UI.Scenes.Myroom.LoginBonus.Const.LoginBonusConst;

namespace ONYR.UI.Scenes.Myroom.LoginBonus;

/// <summary>
/// The seven rewards of the present week. A long bonus also shows the prize of each week over a gauge, and praises the last.
/// </summary>
public sealed class LoginBonusSheetView : ComponentBase
{
    private readonly List<(LoginBonusRewardItemController Icon, MasterLoginBonusRewardData Reward)> days = [];
    private readonly List<(LoginBonusWeeklyItemController Icon, MasterLoginBonusRewardData Reward)> weeks = [];
    private Action? onPress;
    private int today, loadCompleteCount;

    [Authored] private Grid Grid { get; set; } = null!;
    [Authored] private SceneObject RewardItemTemplate { get; set; } = null!;
    [Authored] private Sprite? ProgressGauge { get; set; }
    [Authored] private Grid? WeeklyItemGrid { get; set; }
    [Authored] private SceneObject? WeeklyItemTemplate { get; set; }
    [Authored] private Label? AppealWordLabel { get; set; }

    /// <summary>
    /// Missing pictures count as well, so they don't hold up the wait. A sheet without icons is
    /// loaded from the start.
    /// </summary>
    public bool IsLoaded => loadCompleteCount >= days.Count;

    public void Setup(int bonusId, MasterLoginBonusEffectSettingData look, int today, Action onPress)
    {
        (this.today, this.onPress, loadCompleteCount) = (today, onPress, 0);
        // The order of the rows decides which seven form a sheet; their times aren't looked at
        // here.
        var rewards = MasterData.LoginBonusReward.Values.Where(row => row.login_bonus_id == bonusId).ToList();
        if (rewards.Chunk(CREATE_ITEM_MAX).ToList() is not [_, ..] sheets) return;
        var isLong = look.login_bonus_effect_type == (int)LoginBonusEffectType.MULTI_PAGE_WITH_PROGRESS;
        // Days 1 to 7 give index 0, and day 8 gives 7 / 7 = 1. With four sheets, day 30 would give
        // 4 and is held at 3. A short bonus takes the first sheet.
        foreach (var reward in sheets[isLong ? Math.Clamp((today - 1) / CREATE_ITEM_MAX, 0, sheets.Count - 1) : 0])
        {
            days.Add((Util.Instantiate<LoginBonusRewardItemController>(RewardItemTemplate, Grid.SceneObject), reward));
            days[^1].Icon.OnLoadComplete = _ => loadCompleteCount++;
        }

        Grid.LayOut();
        if (!isLong || !WeeklyItemGrid.Exists()) return;
        SetAppealWord(rewards[^1], look.appeal_word);
        SetProgress(today, sheets.Count);
        // At most four weeks, each with the last reward of its sheet.
        foreach (var sheet in sheets.Take(CREATE_WEEKLY_ITEM_NUM))
            weeks.Add((Util.Instantiate<LoginBonusWeeklyItemController>(WeeklyItemTemplate!, WeeklyItemGrid.SceneObject), sheet[^1]));
        WeeklyItemGrid.LayOut();
    }

    /// <summary>Frames today's reward, or once that is stamped tomorrow's. Gives the framed icon, if it is on this sheet.</summary>
    public LoginBonusRewardItemController? Show(int pageCount, bool isStamped, int linesLeft)
    {
        // On day 3 without the stamp, days 1 and 2 are stamped and 3 is framed. With it, next is
        // 4: days 1 to 3 are stamped and 4 is framed.
        var next = isStamped ? today + 1 : today;
        if (linesLeft == 0)
            OnyrSound.Instance.PlaySE(OutGameSEKind.LOGIN_BONUS_ALREADY_STAMP);
        foreach (var (icon, reward) in weeks) icon.Setup(reward.goods_type_id, reward.goods_id ?? 0, reward.times < next, onPress);
        foreach (var (icon, reward) in days)
            icon.Setup(reward.goods_type_id, reward.goods_id ?? 0, reward.amount, reward.times,
                isFrame: reward.times == next, isAlreadyGetItem: reward.times < next, linesLeft, pageCount, onPress);
        // When no day matches, Find gives an empty pair, whose Icon is null.
        return days.Find(day => day.Reward.times == next).Icon;
    }

    /// <summary>Each week's prize stands where the gauge will be at the end of that week.</summary>
    private void SetProgress(int times, int sheetCount)
    {
        float width = WeeklyItemGrid!.GetComponentInParent<Sprite>()!.Width - ITEM_GRID_OFFSET_SIZE;
        // With a width of 400 and four sheets, a cell is 100 wide and the grid moves by 100 - 100
        // = 0. With five sheets, a cell is 80 wide and the grid moves to -20.
        WeeklyItemGrid.CellWidth = width / sheetCount;
        WeeklyItemGrid.Transform.SetLocalX(WeeklyItemGrid.CellWidth - width / ITEM_GRID_OFFSET_BASE_COUNT);
        // Day 14 of four sheets fills 14 / 28, half the gauge.
        if (ProgressGauge.Exists()) ProgressGauge.FillAmount = Maths.Clamp01((float)times / (sheetCount * CREATE_ITEM_MAX));
    }

    private void SetAppealWord(MasterLoginBonusRewardData prize, string? appealWord)
    {
        var (type, id) = (MasterData.GetGoodsTypeDefine(prize.goods_type_id), prize.goods_id ?? 0);
        var counter = type?.MasterGoodsType.denomination;
        // The table's own words come first. Otherwise goods with an id, and coins, are named along
        // with the amount, while the rest show only amount and counter.
        AppealWordLabel.Write(!string.IsNullOrEmpty(appealWord) ? appealWord
            : id != 0 || type?.Kind == GoodsTypeKind.COIN
                ? string.Format(
                    APPEAL_WORD_TEXT_FORMAT, prize.times, ResourceSetting.Text.GetGoodsName(prize.goods_type_id, id), prize.amount, counter)
                : string.Format(APPEAL_WORD_CURRENCY_TEXT_FORMAT, prize.times, prize.amount, counter));
    }

    public void Release()
    {
        foreach (var icon in GetComponentsInChildren<LoginBonusItemBase>())
        {
            // Each icon gives up its picture before it is destroyed.
            icon.Release();
            icon.SceneObject.DestroyNow();
        }

        days.Clear();
        weeks.Clear();
    }
}
