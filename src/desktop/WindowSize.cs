using System.IO;
using System.Linq;
using ONYR.Engine;

namespace ONYR.Desktop;

/// <summary>Remembers how large the player has made the window, in points of the desktop.</summary>
internal static class WindowSize
{
    /// <summary>None before the first end of the game, or while the player has left it as it was.</summary>
    public static (int Width, int Height)? Read(string folder, int width, int height)
    {
        var file = FileIn(folder);
        int[] kept = [.. (File.Exists(file) ? File.ReadAllText(file) : "").Split(' ')
            .Select(text => int.TryParse(text, out var side) ? side : 0)];
        return kept is [> 0, > 0] && (kept[0], kept[1]) != (width, height) ? (kept[0], kept[1]) : null;
    }

    /// <summary>One that the game has chosen, as on a low or scaled desktop, tells nothing about the size that the player likes.</summary>
    public static void Keep(string folder, GameWindow window)
    {
        if (window.IsResized) SafeFile.Write(FileIn(folder), $"{window.Size.Width} {window.Size.Height}");
    }

    private static string FileIn(string folder) => Path.Combine(folder, "window");
}
