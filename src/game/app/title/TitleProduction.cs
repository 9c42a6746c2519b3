namespace ONYR.UI.Title;

/// <summary>The title's moving picture. It waits on its first frame until it is started.</summary>
public sealed class TitleProduction : ComponentBase
{
    private const float STOP_ANIMATION_SPEED = 0, START_ANIMATION_SPEED = 1;

    /// <summary>How the start button looks before and after it was pressed.</summary>
    [Authored] public SceneObject FrameInStartButton { get; set; } = null!;
    [Authored] public SceneObject FrameOutStartButton { get; set; } = null!;

    [Authored] public Animator ProductionAnimator { get; set; } = null!;

    protected override void OnEnabled() => ProductionAnimator.Speed = STOP_ANIMATION_SPEED;

    public void StartProduction() => StartRoutine(StartProductionAsync());

    public IEnumerator StartProductionAsync()
    {
        using var block = CommonUI.BlockInput();
        ProductionAnimator.Speed = START_ANIMATION_SPEED;
        yield return ProductionAnimator.WaitForAnimation();
    }

    public void PlayStartButtonProduction()
    {
        FrameInStartButton.SetActive(false);
        FrameOutStartButton.SetActive(true);
    }
}
