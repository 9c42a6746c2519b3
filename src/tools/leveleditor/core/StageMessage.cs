namespace ONYR.Tool.LevelEditor;

/// <summary>Something that a pass or a check has found.</summary>
/// <param name="About">The object that a click on the message selects.</param>
/// <param name="Place">The file and line, where there is no such object.</param>
public sealed record StageMessage(LogLevel Level, string Text, SceneObject? About = null, string Place = "");
