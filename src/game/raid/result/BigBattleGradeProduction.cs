/*
 * Shows the grade's icon with a stamping tween and, for SS alone, an extra effect. Setup picks the
 * icon and decides which animation reports the end; play and skip then drive the tween, and the
 * effect where there is one.
 */
namespace ONYR.UI.Scenes.BigBattleResult;

/// <summary>Stamps the raid's grade. The best one shines afterwards.</summary>
public sealed class BigBattleGradeProduction : ProductionDataBase
{
    private bool isGradeEffect;

    [Authored] private ProductionTweenList StartProductTween { get; set; } = null!;
    [Authored] private Sprite GradeSprite { get; set; } = null!;
    [Authored] private ProductionAnimator GradeEffect { get; set; } = null!;
    [Authored] private int GradeEffectLoopCount { get; set; } = 1;

    /// <summary>
    /// Doesn't wait for the effect to be set up; SetupAsync returns the task for callers that need
    /// to.
    /// </summary>
    public void Setup(int grade, Action? onFinishProduct) => StartRoutine(SetupAsync(grade, onFinishProduct));

    public Task SetupAsync(int grade, Action? onFinishProduct)
    {
        (isGradeEffect, OnFinishProduct) = (grade == (int)GradeRankType.SS, onFinishProduct);
        GradeSprite.SetSpriteName(ImageResourceSetting.Battle.BattleResult.GetBigBattleResultGradeLargeIconName(grade));
        // Just one animation reports the end: the effect for SS, the tween for other grades.
        // Otherwise SS would finish twice.
        StartProductTween.Setup(isGradeEffect ? null : OnFinish);
        return isGradeEffect ? GradeEffect.SetupAsync(ResourceSetting.Animation.Ingame.GetBigBattleResultGradeEffectName(), OnFinish)
            : Task.Empty();
    }

    public override void Release() => GradeEffect.Release();

    protected override void ExecutePlay()
    {
        StartProductTween.Play();
        // Started in the same call as the stamp, without waiting for it.
        if (isGradeEffect) GradeEffect.LoopPlay(GradeEffectLoopCount);
    }

    protected override void ExecuteSkip()
    {
        StartProductTween.Skip();
        if (isGradeEffect) GradeEffect.Skip();
    }
}
