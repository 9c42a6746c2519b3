/*
 * Plays the stroke of a small menu in and out with one animator, and passes the clicks on its
 * buttons to the menu. SetupAsync comes first, as it hands over both callbacks. PlayAnimation then
 * notes the direction and swaps the controller, and the menu learns of the end through the finish
 * callback.
 */
namespace ONYR.UI.Scenes.Myroom;

/// <summary>The stroke of a footer menu with the buttons on it.</summary>
public sealed class FooterBrushMenuAnimationData : ComponentBase
{
    public enum AnimationType { FRAME_IN = 0, FRAME_OUT = 1 }

    private AnimationType playAnimationType;

    [Authored] private FooterBrushMenuButton[] MenuButtons { get; set; } = [];
    [Authored] private ProductionAnimator PlayAnimator { get; set; } = null!;
    [Authored] private AnimatorController FrameInAnimatorCtrl { get; set; } = null!;
    [Authored] private AnimatorController FrameOutAnimatorCtrl { get; set; } = null!;

    public bool IsPlaying => PlayAnimator.IsPlaying;

    public IEnumerator SetupAsync(Action<FooterBrushMenuButtonType> onClickButton, Action<AnimationType> onFinishAnimation)
    {
        // This method is no iterator, so the buttons have their callback as soon as it is called,
        // before the returned routine runs.
        foreach (var button in MenuButtons) button.Setup(onClickButton);
        // The field is read when the animation ends, so one callback serves both directions and
        // reports the one played last.
        return PlayAnimator.SetupAsync("", () => onFinishAnimation(playAnimationType));
    }

    /// <summary>Takes the stroke away at once.</summary>
    public void Hide()
    {
        PlayAnimator.Stop();
        PlayAnimator.SetAnimatorProductActive(false);
    }

    public void PlayAnimation(AnimationType type)
    {
        playAnimationType = type;
        SetAnimatorCtrlFromType(type);
        PlayAnimator.Play();
    }

    public void SetAnimatorCtrlFromType(AnimationType type)
    {
        // Only the way out is flagged to end inactive; after FRAME_IN the buttons must stay to be
        // clicked.
        PlayAnimator.IsPlayEndInactive = type == AnimationType.FRAME_OUT;
        PlayAnimator.Animator!.Controller = type == AnimationType.FRAME_IN ? FrameInAnimatorCtrl : FrameOutAnimatorCtrl;
    }
}

/// <summary>One of the buttons on the stroke.</summary>
public sealed class FooterBrushMenuButton : ComponentBase
{
    private Action<FooterBrushMenuButtonType>? onClickButton;

    [Authored] private FooterBrushMenuButtonType ButtonType { get; set; }

    public void Setup(Action<FooterBrushMenuButtonType> onClickButton) => this.onClickButton = onClickButton;

    [Callable] public void OnClickButton() => onClickButton?.Invoke(ButtonType);
}
