/*
 * Sets up and starts the tweens of the footer's entrance: one for each button, then one for each
 * of the two brush strokes. The caller's wait is added to every delay, so the whole entrance
 * shifts together while the buttons keep their own stagger. A stroke puts itself into its starting
 * look when asked for its tween, and into its resting look when that tween finishes.
 */
namespace ONYR.UI.Scenes.Myroom;

/// <summary>The footer's buttons rise one after another, between two strokes of a brush.</summary>
public sealed class FooterFirstProduction : FirstProductionBase
{
    public sealed class ButtonProductionInfo
    {
        /// <summary>Nobody reads it at present: the tween knows its own object.</summary>
        [Authored] public SceneObject ButtonTransform { get; set; } = null!;
        [Authored] public TweenPosition TweenPosition { get; set; } = null!;
        [Authored] public float Wait { get; set; }
    }

    [Authored] private float StartPositionY { get; set; }
    [Authored] private ButtonProductionInfo[] ButtonArray { get; set; } = [];
    [Authored] private Curve ButtonAnimationCurve { get; set; } = Curve.Linear;
    [Authored] private float ButtonDuration { get; set; }
    [Authored] private LeftFooterBrush LeftBrush { get; set; } = null!;
    [Authored] private RightFooterBrush RightBrush { get; set; } = null!;

    protected override void PlayFirstProduction(float wait)
    {
        foreach (var button in ButtonArray)
        {
            var tween = button.TweenPosition;
            // Only the height is animated: x is taken from where the button stands, and the rise
            // ends at y 0. With a button's Wait of 0.2 and a wait of 0.5, its delay is 0.7.
            var x = tween.Transform.LocalPosition.X;
            (tween.From, tween.To) = (new(x, StartPositionY, 0), new(x, 0, 0));
            (tween.Curve, tween.Duration, tween.Delay) = (ButtonAnimationCurve, ButtonDuration, button.Wait + wait);
            PlayTween(tween, isForward: true);
        }
        // The strokes get OnFinished handed in because Prepare sets the tween's finish callback
        // itself and calls it from there.
        PlayTween(LeftBrush.PlayFirstProduction(wait, OnFinished), isForward: true);
        PlayTween(RightBrush.PlayFirstProduction(wait, OnFinished), isForward: true);
    }
}

/// <summary>A stroke of a brush that is drawn once.</summary>
public abstract class FooterBrush
{
    [Authored] public Sprite Back { get; set; } = null!;
    [Authored] public Sprite Front { get; set; } = null!;
    [Authored] public TweenFill TweenFill { get; set; } = null!;

    /// <summary>Gives the tween that draws it, ready to be played.</summary>
    public abstract Tween PlayFirstProduction(float wait, Action onFinished);

    protected Tween Prepare(float wait, Action onFinished, Action rest)
    {
        TweenFill.Delay = wait;
        // The resting look is set before onFinished, so whoever hears of the end finds the stroke
        // complete.
        TweenFill.Finished.Set(() =>
        {
            rest();
            onFinished();
        });
        return TweenFill;
    }
}

/// <summary>Drawn in a circle, then resting as a partly filled stroke before its background.</summary>
public sealed class LeftFooterBrush : FooterBrush
{
    private const float DEFAULT_FILL_AMOUNT = 0.138f;

    public override Tween PlayFirstProduction(float wait, Action onFinished)
    {
        // The background is hidden and the fill emptied right away, not when the delay is over, so
        // the finished stroke doesn't show during the wait.
        Back.Enabled = false;
        Fill(FillDirection.Radial, 0);
        return Prepare(wait, onFinished, () =>
        {
            Back.Enabled = true;
            // The fill changes from radial to vertical here, and 0.138 leaves about 14 % of the
            // picture's height showing.
            Fill(FillDirection.Vertical, DEFAULT_FILL_AMOUNT);
        });
    }

    private void Fill(FillDirection direction, float amount) =>
        (Front.Kind, Front.FillDirection, Front.FillAmount) = (PictureKind.Filled, direction, amount);
}

/// <summary>
/// Keeps its front hidden through the delay and the drawing, and shows it when the tween has
/// finished. Unlike the left stroke it leaves its background and the kind of fill alone.
/// </summary>
public sealed class RightFooterBrush : FooterBrush
{
    public override Tween PlayFirstProduction(float wait, Action onFinished)
    {
        Front.Enabled = false;
        return Prepare(wait, onFinished, () => Front.Enabled = true);
    }
}
