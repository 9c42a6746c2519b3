using System.IO;

namespace Engine.Extensions;

/// <summary>
/// Takes links that are opened while the game runs. The system starts the program again for each of them; that one leaves
/// the link here and ends, and the game has it when the player comes back to its window.
/// </summary>
public sealed class LinkBox : Component
{
    private string file = "";

    /// <summary>Hands a link to the game that runs with this folder.</summary>
    public static void Leave(string folder, string link) => SafeFile.Write(FileIn(folder), link);

    /// <summary>Begins to take links. One that was left for an earlier run is out of date.</summary>
    public static void Open(string folder)
    {
        var box = new SceneObject("Links").AddComponent<LinkBox>();
        box.SceneObject.Keep();
        box.file = FileIn(folder);
        File.Delete(box.file);
    }

    protected override void Focused(bool focused)
    {
        if (!focused || !File.Exists(file)) return;
        PreferenceStore.Current.Set(CustomUrlSchemeConst.CUSTOM_URL_SCHEME_PLAYER_PREFS_KEY, File.ReadAllText(file));
        File.Delete(file);
        if (CustomUrlSchemeManager.Validation()) CustomUrlSchemeManager.Load();
    }

    private static string FileIn(string folder) => Path.Combine(folder, "link");
}
