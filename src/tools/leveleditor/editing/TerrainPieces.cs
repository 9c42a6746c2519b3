using Plovak.Brova.Client.AssetBundle;
using Directory = System.IO.Directory;
using Path = System.IO.Path;

namespace ONYR.Tool.LevelEditor;

/// <summary>Makes pieces of ground that are tiled with a texture. Each is a package, and can be used before it is built.</summary>
public static class TerrainPieces
{
    public const string Prefix = "t_";

    private const string Chips = "terrain_chips";

    /// <summary>The length of ground that a texture covers once.</summary>
    private const float Tile = 4;

    private static string Packages => LevelEditorDefine.DataFolder + "/packages";

    public static IEnumerable<string> Textures =>
        Directory.GetFiles(string.Format(LevelEditorDefine.TERRAIN_TEXTURE_CHIP_PATH_FORMAT, Packages, Chips), "*.svg")
            .Select(file => Path.GetFileNameWithoutExtension(file)).Order();

    /// <summary>Makes the pieces known that were written since the last build.</summary>
    public static void AddUnbuilt()
    {
        foreach (var folder in Directory.GetDirectories(Packages, Prefix + "*")) DirectPackages.AddUnbuilt(Path.GetFileName(folder), Chips);
    }

    /// <summary>Writes the piece, unless it is there, and gives its name.</summary>
    public static string Create(string texture, int width, int length)
    {
        var name = string.Format(LevelEditorDefine.TERRAIN_TEMPLATE_NAME_FORMAT, texture, $"{width}x{length}");
        var material = string.Format(LevelEditorDefine.TERRAIN_DATA_NAME_FORMAT, texture, $"{width}x{length}");
        var template = string.Format(LevelEditorDefine.TERRAIN_TEMPLATE_PATH_FORMAT, name, name);
        if (System.IO.File.Exists(template)) return name;
        var folder = Directory.CreateDirectory(Path.GetDirectoryName(template)!).FullName;
        SafeFile.Write(Path.Combine(folder, "package.yaml"), $"needs: [{Chips}]\n");
        // Its queue draws it over a field's painted ground, which has 2000 or 2001.
        SafeFile.Write(string.Format(LevelEditorDefine.TERRAIN_DATA_PATH_FORMAT, name, material), FormattableString.Invariant($"""
            record: Material
            texture: Resource/Textures/{texture}
            texturePlace: [0, 0, {width / Tile}, {length / Tile}]
            repeats: true
            shader: figure
            colour: "#808080"
            queue: 2010

            """));
        // The plane is 10 units wide and long.
        SafeFile.Write(template, FormattableString.Invariant($$"""
            object: {{name}}
            components: { Terrain: { size: [{{width}}, {{length}}] } }
            children:
              - object: Floor
                at: [0, 0.01, 0]
                scale: [{{width / 10f}}, 1, {{length / 10f}}]
                components: { MeshRenderer: { shape: plane, materials: [{{material}}] } }

            """));
        AddUnbuilt();
        return name;
    }
}
