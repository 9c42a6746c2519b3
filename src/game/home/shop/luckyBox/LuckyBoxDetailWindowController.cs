/*
 * Shows a box's title and its explanation, with the tags in the text replaced by the box's
 * numbers.
 */
using static ONYR.UI.Scenes.Myroom.LuckyBox.Const.LuckyBoxConst;

namespace ONYR.UI.Scenes.Myroom.LuckyBox;

/// <summary>Puts a box's numbers into its explanation.</summary>
public sealed class LuckyBoxDetailWindowController : ComponentBase
{
    [Authored] private Label TitleLabel { get; set; } = null!;
    [Authored] private Label ExplanationLabel { get; set; } = null!;

    public void Setup(LuckyBoxDetailWindowParameter box)
    {
        TitleLabel.Text = box.title;
        // The expiry leaves out the day of purchase, so one is added: a box with expire 29 is
        // described as lasting 30 days.
        ExplanationLabel.Text =
            box.explanation.Replace(EXPLANATION_TAG_TIMES, $"{box.maxTimes}").Replace(EXPLANATION_TAG_DAY, $"{box.expire + 1}");
    }

    [Callable] public void OnClickCloseButton() => NavigationHelper.CloseWindow<LuckyBoxDetailWindow>();
}
