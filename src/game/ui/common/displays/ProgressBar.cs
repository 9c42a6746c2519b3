/*
 * Shows progress as a gauge and a percentage, measured against the maximum that
 * InitializeProgressBar must set first.
 */
namespace ONYR.UI.Common;

/// <summary>How much of something is done, in percent.</summary>
public sealed class ProgressBar : Component
{
    private int progressMax;

    [Authored] public Label? ProgressLabel { get; set; }
    [Authored] public ONYR.Engine.ProgressBar ProgressGauge { get; set; } = null!;

    public void InitializeProgressBar(int max)
    {
        progressMax = max;
        ProgressGauge.Value = 0;
        ProgressLabel.Write("0%");
    }

    public void UpdateProgress(float progress)
    {
        // Avoids dividing by zero before initialization or with an empty total.
        if (progressMax == 0) return;
        // Steps of 0.1%: 1 of 3 gives 0.333, shown as 33.3%, and smaller changes redraw nothing.
        var part = Math.Round(progress / (double)progressMax, 3, MidpointRounding.AwayFromZero);
        if (ProgressGauge.Value == (float)part) return;
        ProgressGauge.Value = (float)part;
        ProgressLabel.Write($"{(float)Math.Min(part * 100, 100):F1}%");
    }
}
