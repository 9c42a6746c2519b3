/*
 * Shows the number, animation and times of one section, and on a press passes itself to the viewer
 * as the chosen row.
 */
namespace ONYR.UI.Scenes.Tools.SkeletalCharacterViewer;

/// <summary>The row of one section in the viewer's sequence.</summary>
public sealed class ContinuousPlayStatus : ComponentBase
{
    private SkeletalCharacterViewer skeletalCharacterViewer = null!;

    [Authored] private Label noLabel { get; set; } = null!;
    [Authored] private Label animNameLabel { get; set; } = null!;
    [Authored] private Label startTimeLabel { get; set; } = null!;
    [Authored] private Label endTimeLabel { get; set; } = null!;

    public ContinuousPlayData continuousPlayData { get; private set; } = null!;

    /// <summary>
    /// Must run before the row can be pressed, as it supplies the viewer. Times are rounded only in
    /// the labels: 1.234 shows as 1.23, while continuousPlayData keeps the exact value.
    /// </summary>
    public void Setup(SkeletalCharacterViewer viewer, ContinuousPlayData data)
    {
        (skeletalCharacterViewer, continuousPlayData) = (viewer, data);
        (noLabel.Text, animNameLabel.Text) = ($"{data.no}", data.animName);
        (startTimeLabel.Text, endTimeLabel.Text) = ($"{data.startTime:0.00}", $"{data.endTime:0.00}");
    }

    [Callable] public void SelectPlayStatus() => skeletalCharacterViewer.ChangeContinuousPlayData(this);
}
