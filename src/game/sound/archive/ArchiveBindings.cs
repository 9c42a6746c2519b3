namespace ONYR.Libraries.CustomSound;

/// <summary>Which archives are bound, by file name. Archives of the start-up stay bound for the whole run.</summary>
internal sealed class ArchiveBindings
{
    public const string STARTUP_CPK_INCLUDED_NAME = "startup";

    private readonly Dictionary<string, uint> ids = [];

    public ArchiveBinder Binder { get; } = new();

    public bool IsBound(string fileName) => ids.ContainsKey(fileName);

    /// <summary>In place of an earlier version, if that is bound.</summary>
    public void Bind(string fileName, string path)
    {
        Release(fileName);
        var id = Binder.Bind(path, out var error);
        if (id == 0) Debug.LogError<LogFormat.System.Sound>($"Failed to bind cpk. (path={path} errorMessage={error})");
        else
        {
            ids[fileName] = id;
            Debug.Log<LogFormat.System.Sound>($"Completed to bind cpk. (path={path})");
        }
    }

    public void Unbind(string fileName)
    {
        if (!fileName.Contains(STARTUP_CPK_INCLUDED_NAME)) Release(fileName);
    }

    private void Release(string fileName)
    {
        if (!ids.Remove(fileName, out var id)) return;
        Binder.Unbind(id);
        Debug.Log<LogFormat.System.Sound>($"Succeed unbind cpk. ( file name = {fileName} )");
    }

    public void UnbindAll()
    {
        Binder.UnbindAll();
        ids.Clear();
    }
}
