/*
 * Lets a test place touchable widgets in layout units and act on them like a player. The
 * constructor puts a camera and a scaled root into the scene, and widgets are hung below that
 * root. Gestures turn their place into pixels, hand it to the input state and step the world by a
 * frame, so a test can check the effect as soon as the call returns. The input state is fetched at
 * construction, so the world must be entered by then.
 */
using System.Numerics;
using ONYR.Engine;

namespace ONYR.Testing;

/// <summary>A screen in a world without a window: a camera that shows layout units, and fingers that touch them.</summary>
public sealed class HeadlessScreen
{
    private readonly HeadlessWorld world;
    private readonly InputState input = World.State<InputState>();

    public HeadlessScreen(HeadlessWorld world)
    {
        this.world = world;
        // The near plane lies behind the camera, which keeps objects at the camera's own depth in
        // view.
        var camera = new SceneObject("Camera").AddComponent<Camera>();
        (camera.IsOrthographic, camera.Size, camera.Near) = (true, 1, -100);
        Root = new SceneObject("Root");
        Root.Transform.LocalScale = new(GameScreen.WorldPerUnit);
        Root.AddComponent<Panel>();
    }

    /// <summary>What lies below it is placed in layout units, from the middle of the screen.</summary>
    public SceneObject Root { get; }

    /// <summary>A touchable object with a plain widget.</summary>
    public Widget Add(string name, float x, float y, int width, int height, SceneObject? parent = null) =>
        Add<Widget>(name, x, y, width, height, parent);

    public T Add<T>(string name, float x, float y, int width, int height, SceneObject? parent = null) where T : Widget, new()
    {
        var made = new SceneObject(name, parent.Exists() ? parent : Root);
        made.Transform.LocalPosition = new(x, y, 0);
        var widget = made.AddComponent<T>();
        (widget.Width, widget.Height) = (width, height);
        made.AddComponent<TouchArea>();
        return widget;
    }

    /// <summary>
    /// Both axes use the ratio of the widths, so units stay square: at 2 pixels a unit, (10, -5)
    /// lies (20, -10) from the middle.
    /// </summary>
    public static Vector2 ToPixels(float x, float y) =>
        GameScreen.Size / 2 + new Vector2(x, y) * (GameScreen.Width / GameScreen.LayoutWidth);

    public void Press(float x, float y, int finger = 0)
    {
        input.Press(ToPixels(x, y), finger);
        world.Frames();
    }

    public void Move(float x, float y, int finger = 0)
    {
        input.Move(ToPixels(x, y), finger);
        world.Frames();
    }

    public void Release(float x, float y, int finger = 0)
    {
        input.Release(ToPixels(x, y), finger);
        world.Frames();
    }

    public void Tap(float x, float y)
    {
        Press(x, y);
        Release(x, y);
    }

    /// <summary>Presses, moves in even steps, one a frame, and stays or lets go.</summary>
    public void Drag(Vector2 from, Vector2 to, int frames = 10, bool release = true)
    {
        Press(from.X, from.Y);
        // Counts from 1 because the press was at the start already: from 0 to 100 in 10 frames it
        // moves to 10, 20 and on to 100. Press and release make it 12 frames.
        for (var i = 1; i <= frames; i++)
        {
            var at = from + (to - from) * i / frames;
            Move(at.X, at.Y);
        }
        if (release) Release(to.X, to.Y);
    }

    public void Type(string text)
    {
        input.Type(text);
        world.Frames();
    }

    public void Key(Key key)
    {
        // Both come before one frame, so the game sees the key go down and up within it.
        input.KeyDown(key);
        input.KeyUp(key);
        world.Frames();
    }

    public void TurnWheel(float x, float y, float steps, float sideways = 0)
    {
        input.Move(ToPixels(x, y));
        input.TurnWheel(steps, sideways);
        world.Frames();
    }
}
