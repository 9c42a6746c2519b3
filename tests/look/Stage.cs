/*
 * Enters a scene, or puts a copy of a template under a scaled root, by a name that may begin with
 * a package, as in "PACKAGE:NAME". Show loads from that package or from the built-in content, and
 * afterwards adds a camera only if there is none.
 */
using System.IO;
using System.Linq;
using System.Numerics;
using ONYR.Engine;

namespace ONYR.Look;

/// <summary>Puts a template or a scene where it can be seen.</summary>
internal static class Stage
{
    /// <summary>False when there is neither under the name.</summary>
    public static bool Show(string name)
    {
        var parts = name.Split(':');
        var package = parts.Length > 1 ? OpenServed(parts[0]) : null;
        var (scene, template) = (Load<SceneAsset>(), Load<SceneObject>());
        // A scene wins over a template of the same name.
        if (scene.Exists()) scene.Enter();
        else if (template.Exists()) template.Instantiate(MakeRoot());
        else return false;
        if (Camera.All.Count == 0) MakeCamera();
        return true;

        // A package that isn't found gives null here, with no second try in the built-in content,
        // so Show returns false.
        T? Load<T>() where T : class => parts.Length > 1 ? package?.Load<T>(parts[1]) : BuiltIn.Load<T>(name);
    }

    private static SceneObject MakeRoot()
    {
        var root = new SceneObject("Root");
        root.Transform.LocalScale = new Vector3(GameScreen.WorldPerUnit);
        root.AddComponent<Panel>();
        return root;
    }

    private static void MakeCamera()
    {
        var camera = new SceneObject("Camera").AddComponent<Camera>();
        (camera.IsOrthographic, camera.Background) = (true, Colour.FromBytes(0x8C, 0x84, 0x76));
        camera.Transform.Position = new(0, 0, -10);
    }

    /// <summary>Opens a package of the content server's folder, after those that it needs.</summary>
    private static Package? OpenServed(string name)
    {
        var served = Path.Combine(Folders.Current.Shipped, "..", "served");
        var file = Directory.EnumerateFiles(served, name + "_*", SearchOption.AllDirectories).FirstOrDefault();
        if (file is null || Package.Open(file) is not { } package) return null;
        // The package itself is open by now; its needs follow, each with its own in turn. One that
        // isn't found is passed over.
        foreach (var needed in package.Needs) OpenServed(needed);
        return package;
    }
}
