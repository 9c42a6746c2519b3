namespace ONYR.UI.Scenes.Novel;

/// <summary>"CameraZoom": name, seconds, scale, and the point of the picture that comes to the middle of the view.</summary>
public sealed class NovelOnyrCustomCameraZoom(StoryRow row) : StoryCommand(row)
{
    /// <summary>How high the middle of the view lies above that of the screen: below it people speak.</summary>
    private const float DRAW_AREA_CENTER_Y = 250;

    public override void Do(StoryPlayer player)
    {
        var (seconds, scale) = (Row.Number("Arg2", 0), Row.Number("Arg3", 1));
        if (player.Stage.Find(Row[1]) is StoryActor actor) actor.Zoom(seconds, scale, new(-scale * Row.Number("Arg4", 0), DRAW_AREA_CENTER_Y - scale * Row.Number("Arg5", 0)));
        else if (Row[1] != StoryStage.BackgroundName) return;
        player.Stage.ZoomBackground(seconds, isNear: scale > 1);
    }

    public override bool Waits(StoryPlayer player) => player.Stage.Find(Row[1]) is StoryActor { IsZooming: true };
}

/// <summary>"CameraZoomOff": everybody goes back to where they stood, within the seconds.</summary>
public sealed class NovelOnyrCustomCameraZoomOff(StoryRow row) : StoryCommand(row)
{
    public override void Do(StoryPlayer player)
    {
        var seconds = Row.Number("Arg2", 0);
        foreach (var actor in player.Stage.Actors) actor.ZoomOff(seconds);
        player.Stage.ZoomBackground(seconds, isNear: false);
    }

    public override bool Waits(StoryPlayer player) => player.Stage.Actors.Any(actor => actor.IsZooming);
}
