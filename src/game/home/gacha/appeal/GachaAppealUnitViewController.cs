/*
 * Fills the view of one featured unit, loads its figure or still picture, and plays its greeting.
 * Setup writes the texts at once and leaves the loading to a routine, which hides the picture and
 * starts the voice before it reports back. ViewIn then makes the picture visible and animates it,
 * ViewOut animates it away and silences the voice, and Release frees the pictures. One instance
 * serves unit after unit, so masterUnit, the skill icon and the voice fields always belong to the
 * latest Setup.
 */
namespace ONYR.UI.Scenes.Myroom.Gacha;

/// <summary>A featured unit: its figure, name, best skill and greeting.</summary>
public sealed class GachaAppealUnitViewController : GachaAppealItemViewBase
{
    private const int SkillIconSize = 128;

    private MasterUnitData masterUnit = null!;
    /// <summary>
    /// Null when none of the unit's skills has its push_skill_id.
    /// </summary>
    private MasterSkillData? masterSkill;
    private SkillIconExtension? skillIcon;
    private Routine? setupRoutine;
    private OnyrCueSource? voiceSource;
    /// <summary>
    /// Empty means that there is no voice for ViewOut to stop.
    /// </summary>
    private string voiceName = "";
    private bool isVoiceActive;

    [Authored] private Sprite RarityIconSprite { get; set; } = null!;
    [Authored] private Sprite BattleTypeIconSprite { get; set; } = null!;
    [Authored] private Label UnitNameLabel { get; set; } = null!;
    [Authored] private Label VoiceActorNameLabel { get; set; } = null!;
    [Authored] private Label SkillNameLabel { get; set; } = null!;
    [Authored] private Label ExplanationLabel { get; set; } = null!;
    [Authored] private SceneObject SkillIconRootObject { get; set; } = null!;
    [Authored] private GachaAppealUnitAnimationController AnimationCtrl { get; set; } = null!;
    [Authored] private PagerButtonDragScrollView PagerButtonDragView { get; set; } = null!;
    [Authored] private SpectacleLoader UnitSpectacleLoader { get; set; } = null!;
    [Authored] private TextureLoader UnitTextureLoader { get; set; } = null!;
    [Authored] private TouchArea DetailButtonCollider { get; set; } = null!;

    /// <summary>
    /// Null until a spectacle has been loaded, and for units that are shown as a still picture.
    /// </summary>
    private SkeletonFigure? Figure => UnitSpectacleLoader.SpectacleController is Presentation.SpectacleController shown
        ? shown.SkeletonAnimation : null;

    public void InitializeActive()
    {
        AnimationCtrl.ResetAnimation();
        DetailButtonCollider.Enabled = false;
    }

    public override void Setup(GachaAppealItem appealItem, PagerDragScrollView pagerDragView, Action onSetupComplete)
    {
        // Stops a load that is still running and frees the former unit's pictures, so that neither
        // ends up in the new unit's view.
        Release();
        PagerButtonDragView.PagerDragView = pagerDragView;
        masterUnit = MasterData.Unit[appealItem.ItemId1];
        UnitNameLabel.Text = $"[{masterUnit.eponym}]{masterUnit.name}";
        VoiceActorNameLabel.Text = GachaConst.CHARA_VOICE_PREFIX_TEXT + masterUnit.character_voice;
        RarityIconSprite.ShowRarity(masterUnit.rarity_id);
        BattleTypeIconSprite.SetSpriteName(ImageResourceSetting.Unit.GetBattleTypeIconName(masterUnit.battle_type_id));
        ShowSkill();
        // The caller hears back only after Load has ended, when the picture is there but still
        // hidden.
        setupRoutine = StartRoutine(new Task(Load()).OnComplete(_ => onSetupComplete()));
    }

    /// <summary>
    /// Has to choose as Load does, by pose_animation_flag, or the wrong package would be unpacked
    /// ahead.
    /// </summary>
    public override IEnumerable<string> PackagesOf(GachaAppealItem item) =>
    [
        MasterData.Unit[item.ItemId1].pose_animation_flag
            ? ResourceSetting.Skeletal.SpectacleDataName(item.ItemId1) : PictureOf(item.ItemId1),
    ];

    private static string PictureOf(int unitId) =>
        ImageResourceSetting.Unit.GetUnitLargeTextureName(unitId, (int)FacialExpressionType.NORMAL);

    private void ShowSkill()
    {
        // Find gives null when no skill matches. The two texts then become empty and an icon left
        // from the former unit is destroyed.
        masterSkill = MasterData.CreateSkillListFromUnitId(masterUnit.unit_id).Find(skill => skill.skill_id == masterUnit.push_skill_id);
        (SkillNameLabel.Text, ExplanationLabel.Text) = (masterSkill?.name ?? "", masterSkill?.explanation1 ?? "");
        if (masterSkill is not null)
        {
            // The icon is made once and filled again for later units. It is made anew only after
            // it was destroyed.
            if (!skillIcon.Exists()) skillIcon = ObjectFactory.Icon.Create<SkillIconExtension>(SkillIconRootObject)!;
            skillIcon.Setup(masterSkill, SkillIconSize, depth: 0, isDragEnable: true, OnSkillIconHoldPress);
        }
        else if (skillIcon.Exists()) skillIcon.Release(isIconDestroy: true);
    }

    private IEnumerator Load()
    {
        // The flag decides between the moving figure and the still picture. SetUnitVisible tests
        // the same flag to know which of the two to fade.
        if (masterUnit.pose_animation_flag) yield return UnitSpectacleLoader.LoadAsync(masterUnit.unit_id, PlaceFigure);
        else yield return UnitTextureLoader.LoadAsync(PictureOf(masterUnit.unit_id));
        // Keeps the loaded picture unseen until ViewIn, which turns it on just before the entrance
        // starts.
        SetUnitVisible(false);
        voiceName = GachaParts.IntroductionOf(masterUnit);
        // The source arrives through a callback. Until then isVoiceActive keeps its former value,
        // and IsAction relies on both together.
        GachaVoiceWorker.PlayVoiceWorkder(voiceName, source => (voiceSource, isVoiceActive) = (source, true));
    }

    /// <summary>The page clips and fades the figure, and touches belong to the page.</summary>
    private void PlaceFigure(Presentation.SpectacleController controller)
    {
        var figure = controller.SkeletonAnimation;
        // The figure takes over the panel above its loader, and that panel's queue is used below
        // to place it among the widgets.
        figure.Panel = UnitSpectacleLoader.GetComponentInParent<Panel>()!;
        controller.ChangeActiveTapArea(false);
        if (figure.GetComponent<SkeletalDepthOnWidget>() is not SkeletalDepthOnWidget place)
            place = figure.SceneObject.AddComponent<SkeletalDepthOnWidget>();
        (place.WidgetRenderQueue, place.depth, place.update) = (figure.Panel.Queue, GachaConst.SKELETAL_CHARACTOR_DEPTH_OFFSET, true);
    }

    /// <summary>
    /// Changes only the alpha, so the picture stays loaded. Needs a masterUnit, hence a Setup
    /// before it. A figure that isn't loaded is passed over.
    /// </summary>
    public void SetUnitVisible(bool visible)
    {
        if (!masterUnit.pose_animation_flag) UnitTextureLoader.TextureAlpha = visible ? 1 : 0;
        else if (Figure is SkeletonFigure figure) figure.Tint = figure.Tint.WithAlpha(visible ? 1 : 0);
    }

    public override void ViewIn(Action onFinishAnimation)
    {
        SetUnitVisible(true);
        AnimationCtrl.StartViewIn(() =>
        {
            // The detail button answers only once the entrance is over, and ViewOut closes it
            // again before the exit starts.
            DetailButtonCollider.Enabled = true;
            onFinishAnimation();
        });
    }

    public override void ViewOut(Action onFinishAnimation)
    {
        DetailButtonCollider.Enabled = false;
        AnimationCtrl.StartViewOut(() =>
        {
            // The end is reported in steps: the picture is hidden, then the voice is stopped, and
            // only then does the caller go on to release the view.
            SetUnitVisible(false);
            var silence = voiceName.Length > 0 ? new Task(OnyrSound.Instance.StopVoiceAsync(voiceName)) : Task.Empty();
            // The name was already handed to the stop call, and clearing it keeps a later exit
            // from stopping the same voice again.
            voiceName = "";
            StartRoutine(silence.OnComplete(_ => onFinishAnimation()));
        });
    }

    /// <summary>
    /// Holds the item on show while its greeting plays. It turns false by itself when the sound
    /// ends, or at once after CancelAction.
    /// </summary>
    public override bool IsAction() => isVoiceActive && voiceSource.Exists() && voiceSource.Status == SoundStatus.Playing;
    /// <summary>
    /// Only gives up the hold on the rotation. The sound itself is stopped by ViewOut.
    /// </summary>
    public override void CancelAction() => isVoiceActive = false;

    public override void Release()
    {
        // The routine goes first, so that it can't load anything into the loaders that are emptied
        // next.
        setupRoutine?.Stop();
        if (UnitSpectacleLoader.SpectacleController is Presentation.SpectacleController shown) shown.Release();
        UnitSpectacleLoader.Release();
        UnitTextureLoader.Release();
        voiceName = "";
    }

    [Callable]
    public void OnClickDetailButton() => StartRoutine(Dialogs.OpenAsync<UnitDetailWindow>(
        new UnitDetailWindowParameter { masterUnit = masterUnit, option = UnitDetailWindowOption.CreateGachaAppealPreset() }));

    public void OnSkillIconHoldPress()
    {
        // The press is cancelled even during a transition, when no window is opened.
        PagerButtonDragView.CancelPress();
        if (!NavigationHelper.IsTransition())
            StartRoutine(Dialogs.OpenAsync<SkillDetailWindow>(new SkillDetailWindowParameter { masterSkill = masterSkill! }));
    }
}
