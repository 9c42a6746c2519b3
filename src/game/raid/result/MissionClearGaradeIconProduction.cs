/*
 * Plays one medal after a delay. The list calls Setup with the grade, the field's number and a
 * callback, which goes to the tween and so reports the medal's end.
 */
namespace ONYR.UI.Scenes.BigBattleResult;

/// <summary>The medal of one field's mission.</summary>
public sealed class MissionClearGaradeIconProduction : ProductionDataBase
{
    private Routine? waiting;

    [Authored] private ProductionTweenList ProductTweenData { get; set; } = null!;
    [Authored] private Sprite ClearGradeIconSprite { get; set; } = null!;
    [Authored] private Label AreaNumberLabel { get; set; } = null!;

    public float ProductStartDelay { get; set; }

    public void Setup(int grade, int areaNumber, Action? onFinishProduct)
    {
        ProductTweenData.Setup(onFinishProduct);
        ClearGradeIconSprite.SetSpriteName(ImageResourceSetting.BigBattle.GetMissionGradeIconSpriteName(grade));
        // The number is hidden at 0, which the list passes for a medal without a mission.
        AreaNumberLabel.SceneObject.SetActive(areaNumber > 0);
        AreaNumberLabel.Text = $"{areaNumber}";
    }

    protected override void ExecutePlay() => waiting = StartRoutine(PlayLater());

    protected override void ExecuteSkip()
    {
        // Stops the delayed start first; otherwise PlayLater could play the tween again after the
        // skip.
        waiting?.Stop();
        ProductTweenData.Skip();
    }

    private IEnumerator PlayLater()
    {
        yield return Wait.Seconds(ProductStartDelay);
        ProductTweenData.Play();
    }
}
