/*
 * Sets up an offscreen window with a world, an orthographic camera and a scaled root, for benches
 * that draw widgets. The constructor enters the world before it makes any scene object, because
 * those are created without naming a world. The world stays entered until Dispose.
 */
using System;
using System.Numerics;
using ONYR.Engine;

namespace ONYR.Bench;

/// <summary>A world in a window of its own, with a camera and a root for widgets.</summary>
internal sealed class Stage : IDisposable
{
    private readonly World.Entered entered;

    public Stage()
    {
        World = new World();
        entered = World.Enter();
        Window = GameWindow.Open(World, "Bench", 540, 960, out var problem, isOffscreen: true)
            ?? throw new InvalidOperationException(problem);
        var camera = new SceneObject("Camera").AddComponent<Camera>();
        camera.IsOrthographic = true;
        camera.Transform.Position = new(0, 0, -10);
        Root = new SceneObject("Root");
        Root.Transform.LocalScale = new Vector3(GameScreen.WorldPerUnit);
        Root.AddComponent<Panel>();
    }

    public World World { get; }
    public GameWindow Window { get; }
    public SceneObject Root { get; }

    /// <summary>
    /// The place is in layout units, since the root above the widget scales them to the world's.
    /// </summary>
    public T Add<T>(Vector2 place) where T : Engine.Widget, new()
    {
        var widget = new SceneObject("Widget", Root).AddComponent<T>();
        widget.Transform.LocalPosition = new(place, 0);
        return widget;
    }

    public static Texture Paint(byte value)
    {
        var picture = new Texture(new TextureData(64, 64));
        picture.Data.Pixels.AsSpan().Fill(value);
        return picture;
    }

    /// <summary>
    /// The window goes before the world it was opened on, and the world is left last.
    /// </summary>
    public void Dispose()
    {
        Window.Dispose();
        World.Dispose();
        entered.Dispose();
    }
}
