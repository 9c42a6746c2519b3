/*
 * Setup keeps the range and ties the tween's end to OnFinish; each play then gives the tween that
 * range and runs it anew, while NowValue reads straight from the tween.
 */
namespace ONYR.UI.Common;

/// <summary>Counts from one number to another. Whoever shows it reads the number in each frame.</summary>
public sealed partial class ProductionCountup : ProductionDataBase
{
    private float fromValue, toValue;

    [Authored] public TweenValue CountupTween { get; set; } = null!;
    [Authored] public float Duration { get; set; }

    public float NowValue => CountupTween.Now;

    public void Setup(float fromValue, float toValue, Action? onFinish)
    {
        (this.fromValue, this.toValue, OnFinishProduct) = (fromValue, toValue, onFinish);
        CountupTween.Finished.AddOnce(OnFinish);
        // Duration reaches the tween only here, so a later change needs another Setup.
        CountupTween.Duration = Duration;
    }

    protected override void ExecutePlay()
    {
        CountupTween.FromTo(fromValue, toValue);
        CountupTween.PlayAnew();
        PlaySE(StartSEName);
    }

    protected override void ExecuteSkip() => CountupTween.Enabled = false;
}
