namespace ONYR.UI.Utility.Battle;

/// <summary>
/// A gauge of two bars: the front one goes to a new value at once, the back one follows after a while and so shows what was lost.
/// </summary>
public sealed class DoubleGaugeController : ComponentBase
{
    public const float APPROXIMATION_VALUE = 0.001f;

    private float gaugeRatio, frontVelocity, backVelocity, delayLeft;
    private bool isFrontMoving;
    private Action? finishAction;

    [Authored] public Sprite UiFrontGaugeSprite { get; set; } = null!;
    [Authored] public Sprite UiBackGaugeSprite { get; set; } = null!;

    /// <summary>About the seconds that the bar takes to arrive.</summary>
    [Authored] public float FrontGaugeAnimationSpeed { get; set; } = 1;

    [Authored] public float BackGaugeAnimationSpeed { get; set; } = 1;
    [Authored] public float BackGaugeDelayTime { get; set; } = 1;

    public bool isProcessing { get; private set; }

    public void SetDirectFillAmount(float front, float back)
    {
        isFrontMoving = isProcessing = false;
        (UiFrontGaugeSprite.FillAmount, UiBackGaugeSprite.FillAmount) = (front, back);
    }

    /// <summary>Replaces a move that is under way, whose action is dropped. A hidden gauge keeps its value.</summary>
    public void UpdateFillAmount(float ratio, Action? finishAction = null)
    {
        if (!SceneObject.ActiveInHierarchy) return;
        (gaugeRatio, this.finishAction) = (ratio, finishAction);
        (frontVelocity, backVelocity, delayLeft) = (0, 0, BackGaugeDelayTime);
        isFrontMoving = isProcessing = true;
    }

    protected override void Animate()
    {
        if (isFrontMoving) isFrontMoving = Approach(UiFrontGaugeSprite, ref frontVelocity, FrontGaugeAnimationSpeed);
        if (!isProcessing || (delayLeft -= Clock.Delta) > 0) return;
        isProcessing = Approach(UiBackGaugeSprite, ref backVelocity, BackGaugeAnimationSpeed);
        if (!isProcessing) finishAction?.Invoke();
    }

    /// <summary>False once the bar has arrived.</summary>
    private bool Approach(Sprite bar, ref float velocity, float smoothTime)
    {
        var next = Maths.SmoothDamp(bar.FillAmount, gaugeRatio, ref velocity, smoothTime, float.PositiveInfinity, Clock.Delta);
        var isUnderWay = Math.Abs(next - gaugeRatio) >= APPROXIMATION_VALUE;
        bar.FillAmount = isUnderWay ? next : gaugeRatio;
        return isUnderWay;
    }
}
