/*
 * Moves the menu between the wheel of areas and an area's stages, either at once or as an
 * animation. InitializeProduction and ShowStages put the tweens straight to one end through Put,
 * while PlayAnimation and ReverseAnimation play them and wait for the slides. ShowPanel picks the
 * information panel and the screen title in both cases. StoryInfoController must be set up before
 * a raid area's stages are shown, because ShowPanel reads its episode count.
 */
using static ONYR.Data.Const.BigBattleMenuConst;

namespace ONYR.UI.Scenes.Myroom.BigBattleMenu;

/// <summary>The movement between the wheel of areas and an area's stages.</summary>
public sealed class BigBattleMenuTopProduction : Component
{
    [Authored] private Tween BaseSpriteTweenScale { get; set; } = null!;
    [Authored] private Tween ReturnButtonTween { get; set; } = null!;
    [Authored] private Tween ExchangeButtonTween { get; set; } = null!;
    [Authored] private BigBattleMenuStoryInfoController StoryInfoController { get; set; } = null!;
    [Authored] private SceneObject TrainingInfo { get; set; } = null!;

    /// <summary>What areas without a story show.</summary>
    [Authored] private SceneObject SpecialBattleInfo { get; set; } = null!;
    [Authored] private BigBattleMenuAreaSelectScrollView AreaSelectScrollView { get; set; } = null!;
    [Authored] private BigBattleMenuStageSelectScrollView StageSelectScrollView { get; set; } = null!;

    private static ScreenTitleHeader Title => MyroomUI.ScreenTitleHeader;

    public void InitializeProduction() => Put(areaType: null);

    /// <summary>The end of <see cref="PlayAnimation"/>, for a menu that opens at the stages.</summary>
    public void ShowStages(int areaType) => Put(areaType);

    public IEnumerator PlayAnimation(int areaType)
    {
        ShowBars(false);
        Title.PlayCloseAnimation();
        ReturnButtonTween.PlayForward();
        ExchangeButtonTween.PlayReverse();
        // The wheel leaves before the stages come in; panel and title text change between the two
        // slides.
        yield return AreaSelectScrollView.PlayOpenAnimationAsync(isOpen: false);
        Title.PlayOpenAnimation();
        ShowPanel(areaType);
        BaseSpriteTweenScale.PlayForward();
        yield return StageSelectScrollView.PlayOpenAnimationAsync(isOpen: true);
    }

    public IEnumerator ReverseAnimation()
    {
        ReturnButtonTween.PlayReverse();
        ExchangeButtonTween.PlayForward();
        Title.PlayCloseAnimation();
        BaseSpriteTweenScale.PlayReverse();
        yield return StageSelectScrollView.PlayOpenAnimationAsync(isOpen: false);
        while (Title.IsPlayTitleAnimation) yield return null;
        // The title has to be closed by now, since ShowPanel changes its text.
        ShowPanel(null);
        ShowBars(true);
        Title.PlayOpenAnimation();
        yield return AreaSelectScrollView.PlayOpenAnimationAsync(isOpen: true);
    }

    private static void ShowBars(bool isShown)
    {
        MyroomUI.Footer.IsActive = isShown;
        MyroomUI.Chat.SetActive(isShown, isAnimation: true);
    }

    private void Put(int? areaType)
    {
        var isStages = areaType is not null;
        ShowPanel(areaType);
        // These tweens stand at 1 for the stages and at 0 for the wheel; the two in the next loop
        // run the other way round.
        foreach (var tween in (Tween[])[BaseSpriteTweenScale, ReturnButtonTween, StageSelectScrollView.PositionAnimation])
            Put(tween, isStages);
        foreach (var tween in (Tween[])[ExchangeButtonTween, AreaSelectScrollView.PositionAnimation]) Put(tween, !isStages);
    }

    private static void Put(Tween tween, bool isAtEnd)
    {
        // Stopped first, so that a running animation does not move the tween on from the sampled
        // end.
        tween.Enabled = false;
        tween.Sample(isAtEnd ? 1 : 0, isFinished: true);
    }

    /// <summary>None stands for the wheel.</summary>
    private void ShowPanel(int? areaType)
    {
        var isTraining = areaType == (int)AreaType.TRAINING;
        // For the wheel areaType is null: the comparison with TRAINING is false and so is this,
        // which hides all three panels. An area that is not training shows the story panel with 5
        // episodes and the special panel with 0.
        var isRaid = areaType is not null && !isTraining;
        TrainingInfo.SetActive(isTraining);
        SpecialBattleInfo.SetActive(isRaid && StoryInfoController.StoryMasterDataCount == 0);
        StoryInfoController.IsActive = isRaid && StoryInfoController.StoryMasterDataCount > 0;
        MyroomUI.Instance.SetScreenTitleName(
            isTraining ? TRAINING_SELECT_TITLE_TEXT : isRaid ? STAGE_SELECT_TITLE_TEXT : AREA_SELECT_TITLE_TEXT);
    }
}
