using System;
using System.IO;
using System.Linq;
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
        var package = name.Split(':') is [var of, _] ? Open(of) : null;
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
            if (animator.Controller is AnimatorController controller && controller.Layers[0].Find("Active") is not null)
                animator.Play("Active");
        return true;
    }

    /// <summary>Puts a written page into the web view that is on show.</summary>
    public static void Open(string page, World world)
    {
        if (world.Scenes.Find<WebView>() is not [var view, ..]) throw new ArgumentException("Nothing on show has a web view.");
        view.Load(File.ReadAllText(page), "http://127.0.0.1/");
        view.Show(0);
    }

    /// <summary>Calls a method of the first component of a class.</summary>
    public static void Call(string call)
    {
        var (component, simplest) = World.Current.Scenes.Find<Component>()
            .SelectMany(component => component.GetType().GetMethods(), (component, method) => (component, method))
            .Where(found => $"{found.component.GetType().Name}.{found.method.Name}" == call)
            .OrderBy(found => found.method.GetParameters().Length).FirstOrDefault();
        if (simplest is null) throw new ArgumentException($"Nothing on show has a \"{call}\".");
        simplest.Invoke(component, new object?[simplest.GetParameters().Length]);
    }

    /// <summary>A package as the content server has it, and first those that it needs.</summary>
    private static Package? Open(string name)
    {
        var served = Path.Combine(Folders.Current.Shipped, "..", "served", "AssetBundle", "StandAlone", "default");
        var file = Directory.GetFiles(served, name + "_*").FirstOrDefault(path => PackageFile.Open(path)?.Name == name);
        if (file is null) return null;
        foreach (var need in PackageFile.Open(file)!.Needs.Where(need => Package.AllOpen.All(open => open.Name != need))) Open(need);
        return Package.Open(file);
    }
}
