/*
 * Shows a caution text and sizes the base widget to it; without a text, Setup leaves the panel as
 * it is.
 */
namespace ONYR.UI.Scenes.Myroom.Gacha;

/// <summary>The small print below the odds. It grows with its text.</summary>
public sealed class GachaPageItemCautionPanel : ComponentBase
{
    private int defaultWidgetHeight;

    [Authored] private UIWidget BaseWidget { get; set; } = null!;
    [Authored] private Label ExplanationLabel { get; set; } = null!;

    protected override void Created() => defaultWidgetHeight = BaseWidget.Height;

    public void Setup(string? cautionMessage)
    {
        if (string.IsNullOrEmpty(cautionMessage)) return;
        ExplanationLabel.SetText(cautionMessage, defaultColor: "[ffffff]");
        // Adding to the height kept at creation, not to the current one, stops repeated setups
        // from growing the panel.
        BaseWidget.Height = defaultWidgetHeight + ExplanationLabel.Height;
    }
}
