namespace ONYR.Engine;

/// <summary>
/// A picture, or an object with a life of its own, that a story may show. Whoever answers the look-up decides where it comes from.
/// </summary>
public abstract class StoryFile(string path, StoryFileType type, string[] rowData)
{
    public string FileName { get; } = System.IO.Path.GetFileNameWithoutExtension(path);
    public StoryFileType FileType => type;

    /// <summary>The cells of the settings row that names it.</summary>
    public string[] RowData => rowData;
    public Texture? Texture { get; protected set; }
    public SceneObject? EngineObject { get; protected set; }

    /// <summary>The ending of a path says what its file is.</summary>
    public static StoryFileType TypeOf(string path) => System.IO.Path.GetExtension(path) switch
    {
        "" or ".png" => StoryFileType.Texture,
        ".object" => StoryFileType.EngineObject,
        ".ogg" or ".wav" => StoryFileType.Sound,
        ".txt" => StoryFileType.Text,
        ".csv" => StoryFileType.Csv,
        _ => StoryFileType.Bytes,
    };

    /// <summary>None while no texture is loaded.</summary>
    public abstract StorySprite? GetSprite(Pivot? pivot, float pixelsToUnits);
}
