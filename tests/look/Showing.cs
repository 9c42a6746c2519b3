using System.IO;
using System.Numerics;
using ONYR.Engine;

namespace ONYR.Look;

/// <summary>Puts an authored thing before a camera.</summary>
internal static class Showing
{
    /// <summary>False when there is no such template or scene.</summary>
    public static bool Enter(string name)
    {
        // The game's own components must be known before content names them.
        System.Reflection.Assembly.Load("Onyr.Game");
        var package = name.Split(':') is [var of, var inside] ? Package.Open(Path.Combine(Folders.Current.Shipped, "..", "packages", of)) : null;
        if (package is not null) name = name.Split(':')[1];
        var scene = package is null ? BuiltIn.Load<SceneAsset>(name) : package.Load<SceneAsset>(name);
        if (scene.Exists())
        {
            scene.Enter();
            return true;
        }
        var template = package is null ? BuiltIn.Load<SceneObject>(name) : package.Load<SceneObject>(name);
        if (!template.Exists()) return false;
        var camera = new SceneObject("Camera").AddComponent<Camera>();
        (camera.IsOrthographic, camera.Background) = (true, Palette.PaperShade);
        camera.Transform.Position = new(0, 0, -10);
        var root = new SceneObject("Root");
        root.Transform.LocalScale = new Vector3(GameScreen.WorldPerUnit);
        root.AddComponent<Panel>();
        // Windows wait hidden until they are opened.
        foreach (var animator in template.Instantiate(root).GetComponentsInChildren<Animator>())
            if (animator.Controller is AnimatorController controller && controller.Layers[0].Find("Active") is not null) animator.Play("Active");
        return true;
    }
}
