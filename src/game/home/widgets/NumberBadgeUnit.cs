/*
 * Switches a badge between hidden, attention mark, number on the small background and overflow
 * text on the large one. Setting Number picks the state by value, and the other methods choose one
 * directly. Every path ends in Show, which sets all four parts, so nothing of the previous state
 * stays visible.
 */
namespace ONYR.UI.Scenes.Myroom;

/// <summary>A mark on a button's corner: a number, or that there is something new.</summary>
public sealed class NumberBadgeUnit : ComponentBase
{
    public const int NUMBER_MAX = 99, NUMBER_DEFAULT_FONT_SIZE = 24, NUMBER_OVER_FONT_SIZE = 18;
    public const string NUMBER_OVER_TEXT = "99+";

    private int number;

    [Authored] private Label? NumberLabel { get; set; }
    [Authored] private SceneObject? AttentionMark { get; set; }
    [Authored] private SceneObject? BgSmall { get; set; }
    [Authored] private SceneObject? BgLarge { get; set; }
    [Authored] private int NumberDefaultFontSize { get; set; } = NUMBER_DEFAULT_FONT_SIZE;
    [Authored] private int NumberOverFontSize { get; set; } = NUMBER_OVER_FONT_SIZE;

    /// <summary>Below 1 the badge is hidden.</summary>
    public int Number
    {
        get => number;
        set
        {
            number = value;
            if (value < 1)
            {
                HideAll();
                return;
            }
            // 99 is written as it is on the small background; 100 becomes "99+" on the large one,
            // in the smaller font by default.
            var isOver = value > NUMBER_MAX;
            NumberOn(isOver);
            // Without a label the background has still been switched.
            if (!NumberLabel.Exists()) return;
            NumberLabel.Text = isOver ? NUMBER_OVER_TEXT : $"{value}";
            NumberLabel.Size = isOver ? NumberOverFontSize : NumberDefaultFontSize;
        }
    }

    /// <summary>
    /// Leaves Number as it was, so it may not match what is shown.
    /// </summary>
    public void AttentionOn() => NotifyOn();
    public void Off() => HideAll();

    public void NumberOn(bool isNumberOver) => Show(number: true, attention: false, small: !isNumberOver, large: isNumberOver);
    public void NotifyOn() => Show(number: false, attention: true, small: true, large: false);
    public void HideAll() => Show(number: false, attention: false, small: false, large: false);

    private void Show(bool number, bool attention, bool small, bool large)
    {
        NumberLabel.SetShown(number);
        AttentionMark.SetShown(attention);
        BgSmall.SetShown(small);
        BgLarge.SetShown(large);
    }
}
