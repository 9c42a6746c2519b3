using ONYR.UI.Common.Parameters;

namespace ONYR.UI.Common;

/// <summary>Shrinks something while a finger is on its object, alike for all icons and buttons that have it.</summary>
public sealed class ButtonInteractAnimation : ComponentBase
{
    private ButtonInteractAnimationParameter animationParam = null!;
    private TweenScale? tweenScale;
    private Vector3 tweenFrom, tweenTo;

    /// <summary>What shrinks; none stands for the object itself.</summary>
    [Authored] public SceneObject? TweenTarget { get; set; }
    [Authored] public bool IsEnableInteract { get; set; } = true;

    /// <summary>An animator on the object may scale it too, and starts anew each time it is shown.</summary>
    [Authored] public bool IsConflictAnimation { get; set; } = true;

    /// <summary>Call it again after changing the target's scale.</summary>
    public void ComputeTweenScale()
    {
        // Before it is first shown there is nothing to compute from; that comes with the showing.
        if (!tweenScale.Exists()) return;
        var scale = TweenTarget!.Transform.LocalScale;
        (tweenFrom, tweenTo) = (animationParam.From * scale, animationParam.To * scale);
    }

    /// <summary>For the end of the animator's clip, so that it lets the scale go. No clip calls it at present.</summary>
    [Callable]
    public void DisableAnimator()
    {
        if (GetComponent<Animator>() is Animator animator) animator.Enabled = false;
    }

    public override void OnPress(bool isDown)
    {
        if (!IsEnableInteract || !IsActiveAndEnabled || !tweenScale.Exists()) return;
        var look = isDown ? animationParam.ForwardParam : animationParam.ReverseParam;
        (tweenScale.From, tweenScale.To) = isDown ? (tweenFrom, tweenTo) : (tweenTo, tweenFrom);
        (tweenScale.Curve, tweenScale.Duration, tweenScale.Factor) = (look.Curve, look.Duration, 0);
        tweenScale.PlayForward();
    }

    protected override void OnEnabled()
    {
        if (!tweenScale.Exists()) Setup();
        if (IsConflictAnimation && GetComponent<Animator>() is Animator animator) animator.Enabled = true;
        TweenTarget!.Transform.LocalScale = tweenFrom;
    }

    /// <summary>Nothing stays small that was hidden or switched off under a finger.</summary>
    protected override void OnDisabled()
    {
        if (!tweenScale.Exists()) return;
        tweenScale.Enabled = false;
        TweenTarget!.Transform.LocalScale = tweenFrom;
    }

    private void Setup()
    {
        if (!TweenTarget.Exists()) TweenTarget = SceneObject;
        animationParam = CommonUIConst.LoadParameter<ButtonInteractAnimationParameter>();
        tweenScale = TweenTarget.AddComponent<TweenScale>();
        (tweenScale.Enabled, tweenScale.IgnoresTimeScale) = (false, true);
        ComputeTweenScale();
        // This one shrinks it, the button itself no longer does.
        if (GetComponent<Button>() is Button button) button.PressedScale = 1;
    }
}
