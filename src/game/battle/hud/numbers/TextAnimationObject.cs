/*
 * Shows one digit through its label and three tweens: its owner calls Show, then PlaceAt once the
 * widths are known, and Hide at the end.
 */
namespace ONYR.UI.Utility.Battle;

/// <summary>One digit of a damage number.</summary>
public sealed class TextAnimationObject : ComponentBase
{
    private int? ownDepth;

    [Authored] public Label UiLabel { get; set; } = null!;
    [Authored] public TweenScale TweenScale { get; set; } = null!;
    [Authored] public TweenPosition TweenPosition { get; set; } = null!;
    [Authored] public TweenAlpha TweenAlpha { get; set; } = null!;

    public void Show(int digit, Colour colour, int depth)
    {
        // Kept from the first call only, so that a reused digit doesn't add depth upon depth.
        ownDepth ??= UiLabel.Depth;
        (UiLabel.Text, UiLabel.Colour, UiLabel.Depth) = (digit.ToString(), colour, ownDepth.Value + depth);
        IsActive = true;
    }

    /// <summary>
    /// Both ends of the tween take the X too, or playing it would pull the digit out of its column.
    /// </summary>
    public void PlaceAt(float x)
    {
        (TweenPosition.From, TweenPosition.To) = (TweenPosition.From with { X = x }, TweenPosition.To with { X = x });
        Transform.LocalPosition = new(x, 0, 0);
    }

    public void Hide() => (UiLabel.Text, IsActive) = ("", false);
}
