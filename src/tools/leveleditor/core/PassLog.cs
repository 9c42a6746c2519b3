/*
 * Messages go to the Debug log, except while Collect runs its passes: then Tell adds them to that
 * call's list, and the log gets none of them.
 */
namespace ONYR.Tool.LevelEditor;

/// <summary>Where the passes tell what they find: the log, or the window's list while that collects.</summary>
public static partial class PassLog
{
    [PerWorld] private static partial List<StageMessage>? Collected { get; set; }

    public static List<StageMessage> Collect(Action passes)
    {
        // The old list is read before the new one replaces it, so a nested Collect gathers its own
        // messages and then hands back to the outer one, even when passes throws.
        var (outer, messages) = (Collected, Collected = []);
        try { passes(); }
        finally { Collected = outer; }
        return messages;
    }

    public static void Error(string text, Component? about = null) => Tell(LogLevel.Error, text, about, Debug.LogError);
    public static void Warning(string text, Component? about = null) => Tell(LogLevel.Warning, text, about, Debug.LogWarning);
    public static void Info(string text, Component? about = null) => Tell(LogLevel.Info, text, about, Debug.Log);

    private static void Tell(LogLevel level, string text, Component? about, Action<object?, object?> log)
    {
        if (Collected is { } messages) messages.Add(new(level, text, about.Exists() ? about.SceneObject : null));
        else log(text, about);
    }
}
