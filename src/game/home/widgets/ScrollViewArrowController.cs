/*
 * Shows or hides two arrows according to the position of a scroll bar. Enabling it puts the list
 * back to its start, and Frame then compares the bar with two limits.
 */
namespace ONYR.UI.Scenes.Myroom;

/// <summary>Arrows that tell whether a list goes on to the left or right. At present only a gallery shows it.</summary>
public sealed class ScrollViewArrowController : ComponentBase
{
    public const float DEFAULT_MIN_VALUE = 0.02f, DEFAULT_MAX_VALUE = 0.98f;

    [Authored] public Sprite? ArrowLeftSprite { get; set; }
    [Authored] public Sprite? ArrowRightSprite { get; set; }
    [Authored] public ONYR.Engine.ProgressBar ScrollBar { get; set; } = null!;
    [Authored] public ScrollView? ItemScrollView { get; set; }
    [Authored] public float MinValue { get; set; } = DEFAULT_MIN_VALUE;
    [Authored] public float MaxValue { get; set; } = DEFAULT_MAX_VALUE;

    protected override void OnEnabled()
    {
        if (ItemScrollView.Exists()) ItemScrollView.ResetPosition();
    }

    protected override void Frame()
    {
        // Both arrows and the list are needed; if one is missing, neither arrow is touched.
        if (!ArrowLeftSprite.Exists() || !ArrowRightSprite.Exists() || !ItemScrollView.Exists()) return;
        var mayMove = ItemScrollView.MovesHorizontally && ItemScrollView.IsLargerThanView;
        // With the default limits, 0.01 shows the right arrow alone, 0.5 both and 0.99 the left
        // alone.
        Show(ArrowLeftSprite, mayMove && ScrollBar.Value > MinValue);
        Show(ArrowRightSprite, mayMove && ScrollBar.Value < MaxValue);
    }

    private static void Show(Sprite arrow, bool isShown)
    {
        // Called from Frame, so it acts on a change alone.
        if (arrow.SceneObject.ActiveSelf != isShown) arrow.SceneObject.SetActive(isShown);
    }
}
