using System.IO;

namespace Engine.Extensions;

/// <summary>
/// Takes links that are opened while the game runs. The system starts the program again for each of them; that one leaves
/// the link here and ends. The game looks every second: who opens one while it starts doesn't come back to its window, it comes to him.
/// </summary>
public sealed class LinkBox : Component
{
    private string file = "";
    private double nextLook;

    /// <summary>Hands a link to the game that runs with this folder.</summary>
    public static void Leave(string folder, string link) => SafeFile.Write(FileIn(folder), link);

    /// <summary>Begins to take links. What was left for an earlier run is out of date, so call it once the folder is locked.</summary>
    public static void Open(string folder)
    {
        var box = new SceneObject("Links").AddComponent<LinkBox>();
        box.SceneObject.Keep();
        box.file = FileIn(folder);
        File.Delete(box.file);
    }

    protected override void Frame()
    {
        if (Clock.UnscaledTime < nextLook) return;
        nextLook = Clock.UnscaledTime + 1;
        if (!File.Exists(file)) return;
        // Another one may come at any moment.
        var taken = file + ".taken";
        SafeFile.Replace(file, taken);
        PreferenceStore.Current.Set(CustomUrlSchemeConst.CUSTOM_URL_SCHEME_PLAYER_PREFS_KEY, File.ReadAllText(taken));
        File.Delete(taken);
        if (CustomUrlSchemeManager.Validation()) CustomUrlSchemeManager.Load();
    }

    private static string FileIn(string folder) => Path.Combine(folder, "link");
}
