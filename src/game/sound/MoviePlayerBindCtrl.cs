namespace ONYR.Libraries.CustomSound;

/// <summary>Remembers which archives were bound for the films of its object, and releases them after playback or with the object.</summary>
public sealed partial class MoviePlayerBindCtrl : Component
{
    private string? _movieFileName;
    private string[]? _movieFileNameArray;

    public void SetupArray(string[] movieFileArray) => (_movieFileName, _movieFileNameArray) = (null, movieFileArray);

    private IEnumerable<string> Names => _movieFileName is { } name ? [name] : _movieFileNameArray ?? [];

    /// <summary>Ends when the archives are released.</summary>
    public IEnumerator UnbindAsync()
    {
        foreach (var name in Names) yield return OnyrSound.Instance.StartRoutine(Release(name));
    }

    protected override void Destroyed()
    {
        if (OnyrSound.isAppQuit || !OnyrSound.IsThere) return;
        foreach (var name in Names)
        {
            Debug.Log((_movieFileName is null ? "Array" : "Single") + " _movieFileName=" + name);
            OnyrSound.Instance.StartRoutine(Release(name));
        }
    }

    private static IEnumerator Release(string name) => OnyrSound.SoundArchive.UnbindAsync(ArchiveOf(name));

    private static string ArchiveOf(string name) => name + ".cpk";
}
