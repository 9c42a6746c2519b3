namespace ONYR.UI.Scenes.Novel;

/// <summary>
/// "CameraZoomOff": undoes the last zoom within the seconds. Whom it moved, and from where, is read backwards in the book; the place is
/// that of whoever was placed last, and books are written for that.
/// </summary>
public sealed class NovelOnyrCustomCameraZoomOff : CameraZoomCommand
{
    public NovelOnyrCustomCameraZoomOff(StoryRow row, StoryData data) : base(row)
    {
        var rows = data is NovelImportScenarios scenarios ? scenarios.GetScenario() ?? [] : [];
        var zoom = Before(row).FirstOrDefault(earlier => earlier.Command.Contains("CameraZoom"));
        if (zoom is null || zoom["Arg1"].Length == 0) return;
        (TargetName, ZoomTime) = (zoom["Arg1"], row.Number("Arg2", 0));

        var shown = Before(zoom).Where(earlier => earlier.Cells.Length >= 2).ToList();
        string?[] commands = TargetName == TARGET_BACKGROUND_NAME
            ? [shown.Find(earlier => earlier.Command is "BgEvent" or "Bg")?.Command]
            : ["", "Sprite"];
        foreach (var earlier in shown.Where(earlier => commands.Contains(earlier.Command)))
        {
            TargetCenterX ??= earlier.Number("Arg4");
            TargetCenterY ??= earlier.Number("Arg5");
        }

        // The first row of a sheet holds headings.
        IEnumerable<StoryRow> Before(StoryRow later) => rows.Take(later.Index).Skip(1).Reverse();
    }

    public float? TargetCenterX { get; }
    public float? TargetCenterY { get; }

    protected override StoryTween EffectData(CameraZoomEffectType type, StoryMotion target) =>
        new NovelOnyrEffectDataCameraZoomOff(this, type, target.Centre);
}
