/*
 * Draws one area as a row of the wheel and can be given another area later. Created records the
 * colour and depth of the widgets, and SetColor and CalculateAllDepth work from these records, so
 * repeated calls do not add up. Setup fills the row from the server's data and the master row; the
 * banner loads then or, if the row is hidden, when it is next shown. Frame renews the remaining
 * time, and clicks go to OnClickAction with the row itself.
 */
using static ONYR.Data.Const.BigBattleMenuConst;
using Area = ONYR.Data.WebAPI.BigBattleMenu.Response.TopResponseData.UserBigBattleAreaData;

namespace ONYR.UI.Scenes.Myroom.BigBattleMenu;

/// <summary>One row of the wheel: an area's banner, with its marks, its story's progress and its bonuses.</summary>
public sealed partial class BigBattleMenuAreaSelectItem : ComponentBase
{
    /// <summary>How much lower the row for any stage is than an area's.</summary>
    private const int RandomMatchCut = 38;

    private readonly MinuteCountdown countdown = new();
    /// <summary>
    /// Colours and depths as they were at creation, before any tint or shift.
    /// </summary>
    private (UIWidget Widget, Colour Colour, int Depth)[] widgets = [];
    private Routine? loadTextureRoutine;
    /// <summary>
    /// True from the choice of an area until its banner has loaded.
    /// </summary>
    private bool isBannerMissing;
    /// <summary>
    /// Whether the heights are cut at present; SetLow needs it because it changes them by a
    /// difference.
    /// </summary>
    private bool isLow;

    [Authored] private TextureLoader BannerTexture { get; set; } = null!;

    [Authored] private Sprite BaseSpriteObject { get; set; } = null!;

    /// <summary>The frame of the row in the middle.</summary>
    [Authored] public SceneObject SelectStateObject { get; private set; } = null!;
    [Authored] private Animator NewIconAnimator { get; set; } = null!;
    [Authored] private SceneObject ClearIcon { get; set; } = null!;
    [Authored] private Label RemainingTimeLabel { get; set; } = null!;
    [Authored] private SceneObject StoryCompleteObject { get; set; } = null!;
    [Authored] private Label StoryLabel { get; set; } = null!;
    [Authored] private SceneObject TrainingInfoObject { get; set; } = null!;
    [Authored] private SceneObject LockIcon { get; set; } = null!;
    [Authored] private Label ReleaseRankLabel { get; set; } = null!;
    [Authored] private BigBattleConditionIconDisplay ConditionIconDisplay { get; set; } = null!;

    /// <summary>Its place among the wheel's entries.</summary>
    public int Index { get; set; }
    public int AreaId { get; private set; }
    public bool IsRestrictionBanner { get; private set; }
    /// <summary>In world units.</summary>
    public float CenterBannerDistance { get; set; }
    public Action<BigBattleMenuAreaSelectItem>? OnClickAction { get; set; }

    /// <summary>The entry for any stage has no row in the table.</summary>
    public static MasterBigBattleAreaData MasterOf(int areaId) =>
        areaId == RANDOM_MATCH_ID ? new() { big_battle_area_id = areaId } : MasterData.BigBattleArea[areaId];

    /// <summary>
    /// Hidden widgets are recorded too, since marks that are off now may be shown later and need
    /// the same tint and depth.
    /// </summary>
    protected override void Created() =>
        widgets = [.. GetComponentsInChildren<UIWidget>(includeInactive: true).Select(widget => (widget, widget.Colour, widget.Depth))];

    public void Setup(Area? areaData, Func<Animator, Animator>? onActiveNewIcon)
    {
        // A null entry leaves the row as it is, and the area already shown is not set up again.
        if (areaData is null || areaData.big_battle_area_id == AreaId) return;
        (AreaId, isBannerMissing) = (areaData.big_battle_area_id, true);
        SetLow(AreaId == RANDOM_MATCH_ID);
        // Reads AreaId and isBannerMissing, so both are set before it. For a hidden row it does
        // nothing, and OnEnabled calls it again.
        LoadBanner();
        var (master, status) = (MasterOf(AreaId), (Status)areaData.area_status);
        IsRestrictionBanner = status == Status.LOCKED;
        NewIconAnimator.SceneObject.SetActive(status == Status.NEW);
        // Checked after SetActive, so the callback gets the animator only when the mark is really
        // shown.
        if (NewIconAnimator.IsActiveAndEnabled) onActiveNewIcon?.Invoke(NewIconAnimator);
        ClearIcon.SetActive(status == Status.CLEARED);
        LockIcon.SetActive(IsRestrictionBanner);
        // A condition without a text empties the label, so the rank of the area before does not
        // linger.
        ReleaseRankLabel.Text = ReleaseRankText(master.open_condition_id) ?? "";
        TrainingInfoObject.SetActive(master.type == (int)AreaType.TRAINING);

        // A locked area is treated as having no story. Of the two story marks at most one shows,
        // and neither does when the area has no episodes.
        var (story, episodes) = (IsRestrictionBanner ? null : areaData.big_battle_story_data, RaidLists.Episodes(AreaId).Count);
        StoryCompleteObject.SetActive(story is { story_complete_flag: true } && episodes > 0);
        StoryLabel.SceneObject.SetActive(story is { story_complete_flag: false } && episodes > 0);
        // At the second of five episodes this reads "物語 2/5".
        StoryLabel.Text = $"物語 {RaidLists.CurrentEpisode(areaData)}/{episodes}";

        countdown.Start(IsRestrictionBanner ? 0 : areaData.remaining_time);
        // Called at once, so the row does not show the former area's time until the next frame.
        ShowTime();
        ConditionIconDisplay.Setup(areaData, isLarge: false);
    }

    public void SetColor(Colour color)
    {
        BannerTexture.SetTextureColor(color);
        // Multiplies the recorded colour, not the present one: tinting twice with 0.5 gives half,
        // not a quarter. Alpha comes from the widget as it is now, so a fade in progress is kept.
        foreach (var (widget, own, _) in widgets) widget.Colour = new(own.R * color.R, own.G * color.G, own.B * color.B, widget.Colour.A);
    }

    public void CalculateAllDepth(int baseDepth)
    {
        // With a base of 100, own depths of 0 and 3 become 100 and 103, whatever base was set
        // before.
        foreach (var (widget, _, own) in widgets) widget.Depth = baseDepth + own;
        BannerTexture.SetTextureDepth(baseDepth + 1);
    }

    /// <summary>The row in the middle has its frame, and shows its bonuses in turn.</summary>
    public void SetCentred(bool isCentred)
    {
        // Repeated calls with the same state end here, so the bonus turns do not start over while
        // the row stays in the middle.
        if (SelectStateObject.ActiveSelf == isCentred) return;
        SelectStateObject.SetActive(isCentred);
        if (isCentred) ConditionIconDisplay.StartFlashAnimation();
        else ConditionIconDisplay.StopFlashAnimation();
    }

    [Callable] public void OnClickBannerButton() => OnClickAction?.Invoke(this);

    protected override void OnEnabled() => LoadBanner();
    protected override void Frame() => ShowTime();

    private void SetLow(bool isWanted)
    {
        // The change is relative and must happen once per switch. A height of 200 becomes 162 and
        // later 200 again; without this check a repeated call would take off another 38.
        if (isLow == isWanted) return;
        isLow = isWanted;
        var change = isLow ? -RandomMatchCut : RandomMatchCut;
        BaseSpriteObject.Height += change;
        SelectStateObject.GetComponent<Sprite>()!.Height += change;
        BannerTexture.DrawSize += new Vector2(0, change);
    }

    /// <summary>
    /// Show writes the label, and its answer decides whether the label is seen.
    /// </summary>
    private void ShowTime() => RemainingTimeLabel.SceneObject.SetActive(countdown.Show(RemainingTimeLabel));

    /// <summary>A load that was cut off begins anew when the row is shown again.</summary>
    private void LoadBanner()
    {
        if (!isBannerMissing || !SceneObject.ActiveInHierarchy) return;
        // Ends the load for the former area, which could otherwise finish late and clear the flag
        // for the new one.
        loadTextureRoutine?.Stop();
        var name = ImageResourceSetting.BigBattle.BigBattleAreaSelect.BannerTextureNameFromAreaId(AreaId);
        loadTextureRoutine = StartRoutine(BannerTexture.LoadAsync(name, _ => isBannerMissing = false));
    }
}
