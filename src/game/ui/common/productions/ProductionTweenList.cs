/*
 * Runs a row of tweens as one production. Setup has to come first: it chooses each tween for
 * FadeType, gives it the shared timing and ties its end to OnFinishTween. A play counts those that
 * take part in playCount, hides the rest and starts them; each end takes one off, and the last one
 * finishes the list.
 */
namespace ONYR.UI.Common;

/// <summary>Several tweens that start one after another and finish as one.</summary>
public sealed partial class ProductionTweenList : ProductionDataBase
{
    private int playCount;

    [Authored] public ProductionTween[] ProductTweenList { get; set; } = [];

    /// <summary>The directions by index; those beyond the list keep their own.</summary>
    [Authored] public bool[] ForwardList { get; set; } = [];

    /// <summary>Seconds; 0 leaves the tweens their own.</summary>
    [Authored] public float Duration { get; set; }
    [Authored] public float StartDelayInterval { get; set; }
    [Authored] public float FirstStartDelay { get; set; }
    [Authored] public Curve Curve { get; set; } = Curve.Linear;
    [Authored] public bool IsSetCurve { get; set; } = true;

    /// <summary>The set-up puts everything back to where it begins.</summary>
    [Authored] public bool IsInitReset { get; set; } = true;
    [Authored] public bool IsIgnoreTimeScale { get; set; }
    [Authored] public ProductType FadeType { get; set; } = ProductType.START_PRODUCT;

    /// <summary>How many of them play, the others are hidden; 0 for all.</summary>
    public int PlayNum { get; set; }

    public void Setup(Action? onFinishAllPlay, int playNum = 0)
    {
        // An empty list takes over neither the callback nor the number.
        if (ProductTweenList.Length == 0) return;
        (OnFinishProduct, PlayNum) = (onFinishAllPlay, playNum);
        for (var i = 0; i < ProductTweenList.Length; i++) Setup(ProductTweenList[i], i);
    }

    private void Setup(ProductionTween production, int index)
    {
        production.Setup(FadeType, OnFinishTween);
        // Each production needs a tween for FadeType, because the settings below go straight to
        // it.
        var tween = production.PlayTween!;
        if (Duration > 0) tween.Duration = Duration;
        // With a first delay of 0.5 and an interval of 0.2 the tweens wait 0.5, 0.7 and 0.9
        // seconds. Without an interval, those after the first keep their own delay.
        if (index == 0 && FirstStartDelay != 0) tween.Delay = FirstStartDelay;
        else if (index > 0 && StartDelayInterval > 0) tween.Delay = index * StartDelayInterval + FirstStartDelay;
        if (index < ForwardList.Length) production.IsForward = ForwardList[index];
        if (IsSetCurve) tween.Curve = Curve;
        if (IsInitReset)
        {
            if (production.TweenTarget.Exists()) production.TweenTarget.Transform.ResetFrame(production.SceneObject);
            // Has to follow the choice of direction, since Rewind uses IsForward to find the
            // start.
            production.Rewind();
        }
        tween.IgnoresTimeScale = IsIgnoreTimeScale;
    }

    protected override void ExecutePlay()
    {
        playCount = CountPlayed();
        for (var i = 0; i < ProductTweenList.Length; i++)
        {
            if (!Show(i)) continue;
            ProductTweenList[i].Rewind();
            ProductTweenList[i].Play();
        }
    }

    protected override void ExecuteSkip()
    {
        // Called for its effect on PlayNum: before the first play that may still be 0, and Show
        // would then hide all of them.
        CountPlayed();
        for (var i = 0; i < ProductTweenList.Length; i++)
        {
            Show(i);
            ProductTweenList[i].Skip();
        }
        playCount = 0;
    }

    protected override void ExecuteStop()
    {
        foreach (var production in ProductTweenList) production.StopTween();
        playCount = 0;
    }

    private void OnFinishTween()
    {
        // Of three tweens the third end brings the count to 0. Ends that come after a skip or a
        // stop are ignored, since IsPlaying is false by then.
        if (IsPlaying && --playCount == 0) OnFinish();
    }

    /// <summary>
    /// Writes the result back, because Show compares with PlayNum: of five tweens, 0 and 8 both
    /// become 5, and 3 stays 3.
    /// </summary>
    private int CountPlayed() => PlayNum = PlayNum == 0 ? ProductTweenList.Length : Math.Min(PlayNum, ProductTweenList.Length);

    private bool Show(int index)
    {
        var tween = ProductTweenList[index].PlayTween;
        tween.SetShown(index < PlayNum);
        return index < PlayNum;
    }
}
