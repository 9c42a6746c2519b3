namespace ONYR.Engine;

/// <summary>A picture, or an object with a life of its own, that a story may show. Whoever registers for the look-up decides where it comes from.</summary>
public abstract class StoryFile(string path, string[] rowData)
{
    public string FileName { get; } = System.IO.Path.GetFileNameWithoutExtension(path);

    /// <summary>The cells of the settings row that names it.</summary>
    public string[] RowData => rowData;
    public Texture? Texture { get; protected set; }
    public SceneObject? Template { get; protected set; }
}
