using System.IO;

namespace ONYR.Engine;

/// <summary>While someone authors, the game reads templates, scenes and records as they are written, without waiting for a build.</summary>
public sealed class Authoring
{
    private SourceFolder? builtIn;

    /// <summary>The folder of authored content; none in a game that is played. Set it before packages are opened.</summary>
    public string? Folder { get; set; }

    /// <summary>What lies in its folder "tools" then counts as built in. No build packs that folder.</summary>
    public bool HasTools { get; set; }

    internal SourceFolder? SourceOf(string package)
    {
        if (Folder is null) return null;
        if (builtIn is null)
        {
            builtIn = new SourceFolder(Path.Combine(Folder, "builtin"));
            if (HasTools) builtIn = new SourceFolder(Path.Combine(Folder, "tools"), builtIn);
        }
        return package == "builtin" ? builtIn : new SourceFolder(Path.Combine(Folder, "packages", package), builtIn);
    }
}
