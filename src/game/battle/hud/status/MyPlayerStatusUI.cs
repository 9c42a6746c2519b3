/*
 * Fills and lays out the user's own status panel. Setup is the entry: it fits the widths to the
 * screen, ties the panel to the user's hit point event, and hands unit and weapon ids to the parts
 * for the special move, face and weapon. From then on events drive it: a change of hit points
 * rewrites label and gauge and judges the red flashing and the face anew. Setup can run again for
 * another character, since it drops the former handlers first and isWide remembers which layout is
 * applied.
 */
namespace ONYR.UI.Utility.Battle;

/// <summary>The panel of the player's own character: hit points, face, weapon and the button of the special move.</summary>
public sealed class MyPlayerStatusUI : ComponentBase
{
    /// <summary>
    /// The back is 20 wider than the bar in both layouts, and both grow by 108 on a tablet.
    /// </summary>
    public const int GAUGE_BAR_WIDTH_MIN = 360, GAUGE_BAR_WIDTH_MAX = 468, GAUGE_BACK_WIDTH_MIN = 380, GAUGE_BACK_WIDTH_MAX = 488;
    public const float HP_LABEL_MARGIN = 1, SKILL_UI_MARGIN_DEFAULT = 0, SKILL_UI_MARGIN = 110;
    /// <summary>
    /// Aspects from 0.70 to 0.80 count as a tablet; a 9:16 screen, 0.5625, does not.
    /// </summary>
    public const float TABLET_ASPECT = 0.75f, ASPECT_PERMISSION = 0.05f;
    private const float CircleDegreesPerSecond = 240;

    /// <summary>What covers a phone's and a tablet's screen from edge to edge.</summary>
    private const int ScreenWidth = 644, TabletScreenWidth = 857;

    private readonly Subscriptions events = new();
    /// <summary>
    /// The layout that was applied last. It starts as the narrow one, so the authored placement
    /// must be the narrow one too.
    /// </summary>
    private bool isWide;

    [Authored] public MysteryUI MysteryUI { get; set; } = null!;
    [Authored] private Label HpLabel { get; set; } = null!;

    /// <summary>The caption that the numbers stand behind.</summary>
    [Authored] private SceneObject HpText { get; set; } = null!;

    [Authored] private DoubleGaugeController DoubleGaugeController { get; set; } = null!;
    [Authored] private SceneObject AdjustmentRoot { get; set; } = null!;
    [Authored] private FacialExpressionChangeController? FacialExpressionChangeController { get; set; }
    [Authored] private Sprite? BattleTypeIconSprite { get; set; }
    [Authored] private Sprite? UiTargetCircleSprite { get; set; }
    [Authored] private Sprite? UiRedFlashingSprite { get; set; }
    [Authored] private WeaponUiController? WeaponUiController { get; set; }

    /// <summary>The ground of the panel.</summary>
    [Authored] private Sprite? BandSprite { get; set; }

    [Authored] private Sprite HpGaugeBackSprite { get; set; } = null!;
    [Authored] private BattleUIObjectPlacementController HpGaugePlacementController { get; set; } = null!;
    [Authored] private BattleUIObjectPlacementController SkillUiPlacementController { get; set; } = null!;

    /// <summary>Effects that move with the skills but hang elsewhere. There are none at present.</summary>
    [Authored] private BattleUIObjectPlacementController[] SkillEffectsPlacementControllerArray { get; set; } = [];

    public void Setup()
    {
        // Handlers of an earlier Setup go first, or each change would be handled twice.
        events.Clear();
        AdjustmentRoot.SetActive(true);
        // Comes before the check for a user, so the layout fits even when there is nobody to show.
        UpdateView(Transform.GetAspect());
        if (Hud.User is not BattlePlayerController user)
        {
            Debug.LogWarning("プレイヤー取得に失敗しました。プレイヤーステータスUI表示失敗。");
            return;
        }
        // Each entry pairs the subscription with its undoing. Both hold this very user, so the
        // handler comes off the right character even after Hud.User has changed.
        events.Add(() => user.ChangeHpEvent += OnUpdateTargetHp, () => user.ChangeHpEvent -= OnUpdateTargetHp);
        events.Add(() => user.ChangeHpEvent += UpdateHpStatusUI, () => user.ChangeHpEvent -= UpdateHpStatusUI);
        MysteryUI.StartObserve();
        // The event brings only later changes, so the present values are written by hand.
        UpdateHpStatusUI(user.Parameter);
        SetupHpLabelViewPosition(user);
        // The callback reads user.Parameter when it is called, so it judges the hit points of that
        // moment and not those of Setup.
        if (FacialExpressionChangeController.Exists()) FacialExpressionChangeController.Setup(user, () => OnUpdateTargetHp(user.Parameter));
        MysteryUI.SetupView(user.PlayerParameter.UnitID, user.PlayerParameter.WeaponId);
        if (WeaponUiController.Exists()) WeaponUiController.Setup(user.PlayerParameter.WeaponId);
        BattleTypeIconSprite.ShowPicture(Hud.BattleTypeIconOf(user));
    }

    /// <summary>A screen with a tablet's proportions has room for a longer gauge.</summary>
    public void UpdateView(float aspect)
    {
        // The tiny rest is for rounding: the limits themselves count.
        var isTablet = Math.Abs(aspect - TABLET_ASPECT) <= ASPECT_PERMISSION + 1e-6f;
        var gauge = DoubleGaugeController;
        gauge.UiFrontGaugeSprite.Width = gauge.UiBackGaugeSprite.Width = isTablet ? GAUGE_BAR_WIDTH_MAX : GAUGE_BAR_WIDTH_MIN;
        foreach (var edgeToEdge in (ReadOnlySpan<Sprite?>)[BandSprite, UiRedFlashingSprite])
            if (edgeToEdge.Exists()) edgeToEdge.Width = isTablet ? TabletScreenWidth : ScreenWidth;
        HpGaugeBackSprite.Width = isTablet ? GAUGE_BACK_WIDTH_MAX : GAUGE_BACK_WIDTH_MIN;
        var gain = new Vector3(GAUGE_BAR_WIDTH_MAX - GAUGE_BAR_WIDTH_MIN, 0, 0);
        // The shift is relative, so it may happen only when the layout flips: to tablet X falls by
        // 468 - 360 = 108, back to phone it rises by 108. Without the comparison a repeated call
        // would push the gauge further each time.
        if (isTablet != isWide) HpGaugePlacementController.LeftPlacementData.position -= isTablet ? gain : -gain;
        isWide = isTablet;
        var margin = isTablet ? SKILL_UI_MARGIN : SKILL_UI_MARGIN_DEFAULT;
        // These X values are absolute, so repeated calls do no harm: -110 and 110 on a tablet, 0
        // on a phone. Y and Z stay as they were.
        foreach (var placement in SkillEffectsPlacementControllerArray.Append(SkillUiPlacementController))
        {
            placement.LeftPlacementData.position = placement.LeftPlacementData.position with { X = -margin };
            placement.RightPlacementData.position = placement.RightPlacementData.position with { X = margin };
        }
    }

    /// <summary>
    /// Null leaves the last values on show and only logs a warning.
    /// </summary>
    public void UpdateHpStatusUI(IObjectParameter? parameter)
    {
        if (parameter is null)
        {
            Debug.LogWarning("HPに関するデータがnullです。");
            return;
        }
        HpLabel.Text = $"{parameter.Hp}/{parameter.MaxHp}";
        DoubleGaugeController.UpdateFillAmount(Hud.HpRatio(parameter));
    }

    /// <summary>The label ends where its longest text would, so that the maximum stands still while the hit points change.</summary>
    public void SetupHpLabelViewPosition(BattlePlayerController player)
    {
        var text = HpLabel.Text;
        // The widest text is put in just to be measured, such as 1200/1200 for a maximum of 1200;
        // the text that was shown goes back at the end.
        HpLabel.Text = $"{player.Parameter.MaxHp}/{player.Parameter.MaxHp}";
        HpLabel.Transform.LocalPosition = HpText.Transform.LocalPosition + new Vector3(HpLabel.Width + HP_LABEL_MARGIN, 0, 0);
        HpLabel.Text = text;
    }

    /// <summary>
    /// The argument is not read and only fits the event's signature: the low mark and the mood come
    /// from the current user.
    /// </summary>
    public void OnUpdateTargetHp(IObjectParameter parameter)
    {
        if (Hud.User is not BattlePlayerController user) return;
        UiRedFlashingSprite.SetShown(user.IsHpLow);
        if (FacialExpressionChangeController.Exists()) FacialExpressionChangeController.ChangeFacialExpression(Hud.MoodOf(user));
    }

    [Callable]
    public void OnMysteryButtonPressUI()
    {
        // Open panels close even when the press is then refused.
        Hud.CloseOpenPanels();
        if (!Hud.RefusesInSafety()) StartRoutine(MysteryUI.OnMysteryButtonPressAsync());
    }

    public void ChangeDisplayTargetCircle(bool isActive) => UiTargetCircleSprite.SetShown(isActive);

    protected override void Frame()
    {
        // Turns only while it is shown. At 60 frames a second that is 4 degrees a frame, a full
        // turn in 1.5 seconds.
        if (UiTargetCircleSprite is Sprite { SceneObject.ActiveSelf: true } circle)
            circle.Transform.LocalEuler += new Vector3(0, 0, Clock.Delta * CircleDegreesPerSecond);
    }

    /// <summary>
    /// The character may outlive the panel and must not call into it afterwards.
    /// </summary>
    protected override void Destroyed() => events.Clear();
}
