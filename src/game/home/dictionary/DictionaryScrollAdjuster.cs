/*
 * Drives one height tween in both directions: Play goes from the present height to the given one,
 * and PlayReverse goes from the present height down to 0.
 */
namespace ONYR.UI.Scenes.Myroom.Menu.Logic.Dictionay;

/// <summary>Lets a widget grow to a height, and shrink away again. At present only a gallery shows it.</summary>
public sealed class DictionaryScrollAdjuster : ComponentBase
{
    public const float DURATION_FORWARD = 0.5f, DURATION_REVERSE = 0.3f;

    [Authored] private UIWidget Widget { get; set; } = null!;
    [Authored] private TweenHeight TweenHeight { get; set; } = null!;

    public int Height { get => Widget.Height; set => Widget.Height = value; }

    [Callable]
    public void Play(int to)
    {
        (TweenHeight.From, TweenHeight.To, TweenHeight.Duration, TweenHeight.Factor) = (Height, to, DURATION_FORWARD, 0);
        TweenHeight.PlayForward();
    }

    /// <summary>
    /// The tween starts at its end and runs backwards: at height 200 it gets From 0, To 200 and
    /// Factor 1, and so shrinks from 200 to 0.
    /// </summary>
    [Callable]
    public void PlayReverse()
    {
        (TweenHeight.From, TweenHeight.To, TweenHeight.Duration, TweenHeight.Factor) = (0, Height, DURATION_REVERSE, 1);
        TweenHeight.PlayReverse();
    }

    [Callable] public void ResetTweenFactor() => (Height, TweenHeight.Factor) = (0, 0);
}
