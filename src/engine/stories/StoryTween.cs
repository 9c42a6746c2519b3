namespace ONYR.Engine;

/// <summary>
/// A movement as books write it: whom it moves, "MoveTo", "MoveBy" or "ScaleTo", and values such as "time=0.5 x=1.2 y=1.2".
/// </summary>
public class StoryTween(StoryRow row, string targetName, string tweenType, string arguments)
{
    private StoryMotion? moved;

    /// <summary>From a row's first three arguments.</summary>
    public StoryTween(StoryRow row) : this(row, row["Arg1"], row["Arg2"], row["Arg3"])
    {
    }

    public bool IsPlaying => tweenType == "ScaleTo" ? moved?.IsScaling is true : moved?.IsMoving is true;

    public static string ArgumentText(float time, Vector2 value) => $"time={time} x={value.X} y={value.Y}";

    /// <summary>A tween that can't be read is reported. Like one whose target isn't there, it does nothing.</summary>
    public void Play(StoryStage stage)
    {
        moved = null;
        if (Read() is not { } values || tweenType is not ("ScaleTo" or "MoveTo" or "MoveBy"))
        {
            Log.Error(row.ErrorText($"\"{tweenType} {arguments}\" is no tween."));
            return;
        }
        if ((moved = stage.MotionOf(targetName)) is null) return;
        var (time, place) = (values.GetValueOrDefault("time"), moved.Centre + moved.Offset);
        if (tweenType == "ScaleTo") moved.ScaleTo(Value(moved.Scale), time);
        else moved.MoveTo(tweenType == "MoveTo" ? Value(place) : place + Value(Vector2.Zero), time);

        Vector2 Value(Vector2 present) => new(values.GetValueOrDefault("x", present.X), values.GetValueOrDefault("y", present.Y));
    }

    private Dictionary<string, float>? Read()
    {
        var values = new Dictionary<string, float>();
        foreach (var pair in arguments.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            if (pair.Split('=') is not [("time" or "x" or "y") and var name, var text]) return null;
            if (!float.TryParse(text, out var value) || !float.IsFinite(value)) return null;
            values[name] = value;
        }
        return values;
    }
}
