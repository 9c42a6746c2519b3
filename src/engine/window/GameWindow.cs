using System.IO;
using System.Runtime.InteropServices;
using SDL;
using Silk.NET.OpenGL;

namespace ONYR.Engine;

/// <summary>The window that shows a world and hands it the player's input.</summary>
public sealed unsafe class GameWindow : IDisposable
{
    private readonly World world;
    private readonly SDL_Window* window;
    private readonly (int Width, int Height) openedSize;
    private SDL_GLContextState* context;
    private GL gl;
    private GlRenderer renderer;
    private readonly WindowEvents events;
    private ScreenPlace place;
    private (int Width, int Height) size;
    private Rect? textField;
    private (float Display, int Game) rates;
    private bool isPaced;
    private bool isSeen;
    private bool isHeldFrame;

    private GameWindow(World world, SDL_Window* window, SDL_GLContextState* context, GL gl, GlRenderer renderer)
    {
        this.world = world;
        this.window = window;
        this.context = context;
        this.gl = gl;
        this.renderer = renderer;
        openedSize = Size;
        events = new WindowEvents(world, this);
        world.On(FramePhase.Draw, Draw);
        world.Put<Machine>(new WindowMachine(world.Get<Machine>(), Describe, CallForAttention));
        world.Get<InputState>().Clipboard =
            (static () => SDL3.SDL_GetClipboardText() ?? "", static text => SDL3.SDL_SetClipboardText(text));
    }

    /// <summary>
    /// Opens a window of the given size in points of the desktop. Without a display or OpenGL 3.3 it says why there is none.
    /// Off the screen there is nothing to see, but pictures can be taken. A running world doesn't wait for its window,
    /// which is fitted to the desktop.
    /// </summary>
    public static GameWindow? Open(World world, string title, int width, int height, out string problem, bool isOffscreen = false,
        bool isRunning = false, bool isChosenSize = false)
    {
        problem = "";
        world.Get<PicturesAhead.Waiting>().ScreenHeight = ScreenPlace.In(width, height).Height;
        var early = isRunning ? new EarlyFrames(world) : null;
        if (isOffscreen) SDL3.SDL_SetHint(SDL3.SDL_HINT_VIDEO_DRIVER, "offscreen"u8);
        // By itself it goes over X11 on many Wayland desktops, which then blur the picture when they scale it. But on some of them programs
        // draw their own title bars, and without the library for that the window would have none.
        else if (OperatingSystem.IsLinux() && NativeLibrary.TryLoad("libdecor-0.so.0", out _))
            SDL3.SDL_SetHint(SDL3.SDL_HINT_VIDEO_DRIVER, "wayland,x11,kmsdrm"u8);
        // Fingers aren't also mice, and a pen is a mouse and not also a finger.
        SDL3.SDL_SetHint(SDL3.SDL_HINT_TOUCH_MOUSE_EVENTS, "0"u8);
        SDL3.SDL_SetHint(SDL3.SDL_HINT_PEN_TOUCH_EVENTS, "0"u8);
        // A click on a window behind others means the button under it, too.
        SDL3.SDL_SetHint(SDL3.SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1"u8);
        SDL3.SDL_SetHint(SDL3.SDL_HINT_APP_NAME, title);
        // Else desktops take the window for one of "dotnet".
        SDL3.SDL_SetHint(SDL3.SDL_HINT_APP_ID, "onyr"u8);
        // The field itself shows the word that is being typed.
        SDL3.SDL_SetHint(SDL3.SDL_HINT_IME_IMPLEMENTED_UI, "composition"u8);
        if (!SDL3.SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO))
        {
            problem = $"There is no display to open a window on ({SDL3.SDL_GetError()})."
                + (OperatingSystem.IsLinux() ? " With xvfb-run before the command it gets one that nobody sees." : "");
            early?.End();
            return null;
        }
        ShareDrawing();
        LastingContext.Prefer();
        if (isRunning) (width, height) = WindowFit.ToDesktop(width, height, isChosenSize);
        var made = Create(world, early, title, width, height, smoothing: isOffscreen || !HasGraphicsCard ? 0 : 4)
            ?? Create(world, early, title, width, height, smoothing: 0);
        early?.End();
        if (made is null) problem = $"The window needs OpenGL 3.3, which comes with a graphics card's driver. {SDL3.SDL_GetError()}".TrimEnd();
        else SDL3.SDL_GL_SetSwapInterval(isOffscreen ? 0 : 1);
        return made;
    }

    /// <summary>Where Linux shows no card there is none, and no window need be made to find that out.</summary>
    private static bool HasGraphicsCard =>
        !OperatingSystem.IsLinux() || Directory.Exists("/dev/dri") || File.Exists("/dev/nvidiactl") || File.Exists("/dev/dxg");

    /// <summary>
    /// Where no card draws, by default all processors share each picture, and mostly wait for each other: that costs a third more of their
    /// time than two that draw. Two are fast enough for all but the highest desktops.
    /// </summary>
    private static void ShareDrawing()
    {
        SDL_Rect room;
        var rows = SDL3.SDL_GetDisplayUsableBounds(SDL3.SDL_GetPrimaryDisplay(), &room) ? room.h : 0;
        SDL3.SDL_setenv_unsafe("LP_NUM_THREADS", $"{Math.Max(2, rows / 540)}", overwrite: 0);
    }

    /// <summary>Null when the system can't, or when it would have to smooth edges without a graphics card.</summary>
    private static GameWindow? Create(World world, EarlyFrames? early, string title, int width, int height, int smoothing)
    {
        SDL3.SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL3.SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL3.SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GLProfile.SDL_GL_CONTEXT_PROFILE_CORE);
        SDL3.SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DEPTH_SIZE, 24);
        SDL3.SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, 8);
        SDL3.SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_MULTISAMPLEBUFFERS, Math.Sign(smoothing));
        SDL3.SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_MULTISAMPLESAMPLES, smoothing);
        var window = SDL3.SDL_CreateWindow(title, width, height,
            SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY);
        if (window is null) return null;
        var gl = Connect(window, out var context);
        if (gl is null || smoothing > 0 && GlRenderer.IsSlow(gl))
        {
            if (context is not null) SDL3.SDL_GL_DestroyContext(context);
            SDL3.SDL_DestroyWindow(window);
            return null;
        }
        SDL3.SDL_SetWindowMinimumSize(window, 270, 480);
        var renderer = new GlRenderer(gl, world.Get<PicturesAhead.Waiting>());
        if (early is not null)
        {
            gl.ClearColor(0, 0, 0, 1);
            gl.Clear(ClearBufferMask.ColorBufferBit);
            SDL3.SDL_GL_SwapWindow(window);
            early.WaitForFirstPicture(() => renderer.Prepare() || renderer.Practise());
            early.End();
        }
        return new GameWindow(world, window, context, gl, renderer);
    }

    /// <summary>None below OpenGL 3.3. Where Windows has no driver, or is about to replace it, it gives 1.1 without a word.</summary>
    private static GL? Connect(SDL_Window* window, out SDL_GLContextState* context)
    {
        context = SDL3.SDL_GL_CreateContext(window);
        if (context is null) return null;
        var gl = GL.GetApi(static name => SDL3.SDL_GL_GetProcAddress(name));
        if (gl.GetInteger(GetPName.MajorVersion) * 10 + gl.GetInteger(GetPName.MinorVersion) >= 33) return gl;
        SDL3.SDL_GL_DestroyContext(context);
        context = null;
        return null;
    }

    private bool IsHidden =>
        (SDL3.SDL_GetWindowFlags(window) & (SDL_WindowFlags.SDL_WINDOW_MINIMIZED | SDL_WindowFlags.SDL_WINDOW_OCCLUDED)) != 0;

    /// <summary>One frame: takes what happened, steps the world and shows it, unless nobody will look.</summary>
    public void Step(double seconds, bool isSeen = true)
    {
        SDL3.SDL_GL_MakeCurrent(window, context);
        events.Poll();
        Advance(seconds, isSeen);
    }

    /// <summary>A frame while the system still holds back what happened; none while another one is under way.</summary>
    internal void StepWhileHeld(Func<double> seconds)
    {
        if (isHeldFrame || !events.IsPolling || world.IsQuitting) return;
        isHeldFrame = true;
        try { Advance(seconds(), isSeen: true); }
        finally { isHeldFrame = false; }
    }

    private void Advance(double seconds, bool isSeen)
    {
        if (renderer.IsLost) Renew();
        this.isSeen = isSeen = isSeen && !IsHidden;
        FollowSize();
        world.Frame(seconds);
        renderer.Prepare();
        FollowTextField();
        if (isSeen) SDL3.SDL_GL_SwapWindow(window);
    }

    /// <summary>
    /// After a sleep of the system or a fault of its driver the card may have lost everything. Once it is ready it gets all of it again.
    /// </summary>
    private void Renew()
    {
        int interval;
        SDL3.SDL_GL_GetSwapInterval(&interval);
        if (Connect(window, out var made) is not { } renewed)
        {
            // The attempt may have left none in use, but the library takes the old one for used until it hears otherwise.
            SDL3.SDL_GL_MakeCurrent(null, null);
            SDL3.SDL_GL_MakeCurrent(window, context);
            return;
        }
        SDL3.SDL_GL_DestroyContext(context);
        SDL3.SDL_GL_SetSwapInterval(interval);
        context = made;
        gl = renewed;
        renderer = new GlRenderer(gl, world.Get<PicturesAhead.Waiting>()) { Surroundings = renderer.Surroundings };
        Log.Info("The graphics card has lost the game's pictures, and gets them again.");
    }

    /// <summary>In points of the desktop. The window moves to its middle, or a wide one would reach beyond the edge.</summary>
    public void Resize(int width, int height)
    {
        SDL3.SDL_SetWindowSize(window, width, height);
        SDL3.SDL_SetWindowPosition(window, (int)SDL3.SDL_WINDOWPOS_CENTERED, (int)SDL3.SDL_WINDOWPOS_CENTERED);
        SDL3.SDL_SyncWindow(window);
    }

    /// <summary>In points of the desktop.</summary>
    public (int Width, int Height) Size
    {
        get
        {
            int width, height;
            SDL3.SDL_GetWindowSize(window, &width, &height);
            return (width, height);
        }
    }

    /// <summary>Whether it was pulled to another size than it opened with. One that fills the screen tells nothing about that.</summary>
    public bool IsResized => Size != openedSize
        && (SDL3.SDL_GetWindowFlags(window) & (SDL_WindowFlags.SDL_WINDOW_MAXIMIZED | SDL_WindowFlags.SDL_WINDOW_FULLSCREEN)) == 0;

    /// <summary>The picture that the system shows for the window.</summary>
    public void SetIcon(TextureData picture)
    {
        fixed (byte* pixels = picture.Pixels)
        {
            var surface = SDL3.SDL_CreateSurfaceFrom(picture.Width, picture.Height, SDL_PixelFormat.SDL_PIXELFORMAT_ABGR8888, (nint)pixels,
                picture.Width * 4);
            SDL3.SDL_SetWindowIcon(window, surface);
            SDL3.SDL_DestroySurface(surface);
        }
    }

    /// <summary>What lies around the game's screen in a window of another shape. It is asked for when it is first seen.</summary>
    public Func<Texture?>? Surroundings { set => renderer.Surroundings = value; }

    /// <summary>Its width over its height.</summary>
    public float Aspect => (float)size.Width / Math.Max(1, size.Height);

    /// <summary>Set by a tool that draws beside the game's screen, so that pictures show the whole window.</summary>
    public bool UsesBorders { get; set; }

    /// <summary>The last frame as it is on the game's screen, without the borders around it unless they are used.</summary>
    public TextureData Capture()
    {
        using var _ = world.Enter();
        // A frame that was shown may be gone from memory, so it is drawn once more.
        Show();
        var place = UsesBorders ? new(0, 0, size.Width, size.Height) : this.place;
        var stride = place.Width * 4;
        var rows = new byte[place.Height * stride];
        gl.PixelStore(PixelStoreParameter.PackAlignment, 1);
        fixed (byte* target = rows)
            gl.ReadPixels(place.X, place.Y, (uint)place.Width, (uint)place.Height, PixelFormat.Rgba, PixelType.UnsignedByte, target);
        var pixels = new byte[rows.Length];
        for (var row = 0; row < place.Height; row++)
            rows.AsSpan(row * stride, stride).CopyTo(pixels.AsSpan((place.Height - 1 - row) * stride));
        for (var alpha = 3; alpha < pixels.Length; alpha += 4) pixels[alpha] = 255;
        return new TextureData(place.Width, place.Height, pixels);
    }

    private void CallForAttention() => SDL3.SDL_FlashWindow(window, SDL_FlashOperation.SDL_FLASH_UNTIL_FOCUSED);

    private GraphicsFacts Describe() => new()
    {
        Name = gl.GetStringS(StringName.Renderer),
        Vendor = gl.GetStringS(StringName.Vendor),
        Version = gl.GetStringS(StringName.Version),
        MaxTextureSize = gl.GetInteger(GetPName.MaxTextureSize),
        MaxTargets = gl.GetInteger(GetPName.MaxDrawBuffers),
        Width = size.Width,
        Height = size.Height,
        Dpi = SDL3.SDL_GetWindowDisplayScale(window) * 96,
        IsFullscreen = (SDL3.SDL_GetWindowFlags(window) & SDL_WindowFlags.SDL_WINDOW_FULLSCREEN) != 0,
    };

    /// <summary>Lets the display hold back each frame where its rate is a multiple of the game's. False where it isn't.</summary>
    internal bool IsPacedByDisplay(int frameRate)
    {
        if (IsHidden) return false;
        var mode = SDL3.SDL_GetCurrentDisplayMode(SDL3.SDL_GetDisplayForWindow(window));
        var display = mode is null ? 0 : mode->refresh_rate;
        if (rates == (display, frameRate)) return isPaced;
        rates = (display, frameRate);
        var times = Math.Max(1, (int)MathF.Round(display / frameRate));
        isPaced = MathF.Abs(display / frameRate - times) < 0.02f * times;
        SDL3.SDL_GL_SetSwapInterval(isPaced ? times : 1);
        return isPaced;
    }

    internal Vector2 ToGame(float x, float y)
    {
        var density = SDL3.SDL_GetWindowPixelDensity(window);
        return place.ToGame(new Vector2(x * density, size.Height - y * density));
    }

    /// <summary>From the game's screen to the points in which the window reports the mouse.</summary>
    internal (float X, float Y) ToPoint(Vector2 game)
    {
        var density = SDL3.SDL_GetWindowPixelDensity(window);
        var place = this.place.ToWindow(game);
        return (place.X / density, (size.Height - place.Y) / density);
    }

    internal Vector2 FingerToGame(float x, float y) => place.ToGame(new Vector2(x * size.Width, (1 - y) * size.Height));

    private void Draw()
    {
        if (!isSeen) return;
        world.Get<GlyphAtlas>().Trim();
        world.Get<DrawList>().Build();
        Show();
    }

    private void Show() => renderer.Draw(world.Get<DrawList>(), place, size);

    private void FollowSize()
    {
        int width, height;
        SDL3.SDL_GetWindowSizeInPixels(window, &width, &height);
        if (size == (width, height) || width == 0 || height == 0) return;
        size = (width, height);
        place = ScreenPlace.In(width, height);
        renderer.FitPictures(place.Height);
        using var _ = world.Enter();
        world.Get<PixelGrid>().SetWindowHeight(place.Height);
    }

    /// <summary>Turns the input method on for the field that takes text, and shows it where that is.</summary>
    private void FollowTextField()
    {
        var input = world.Get<InputState>();
        if (input.TextField == textField && !input.HasTakenComposed) return;
        // Only then does every input method forget what it was composing.
        if (input.TextField is null || input.HasTakenComposed) SDL3.SDL_StopTextInput(window);
        input.HasTakenComposed = false;
        textField = input.TextField;
        if (textField is not { } field) return;
        var density = SDL3.SDL_GetWindowPixelDensity(window);
        var (from, to) = (place.ToWindow(new(field.X, field.Y)), place.ToWindow(new(field.Right, field.Top)));
        var area = new SDL_Rect
        {
            x = (int)(from.X / density),
            y = (int)((size.Height - to.Y) / density),
            w = (int)((to.X - from.X) / density),
            h = (int)((to.Y - from.Y) / density)
        };
        SDL3.SDL_SetTextInputArea(window, &area, 0);
        SDL3.SDL_StartTextInput(window);
    }

    public void Dispose()
    {
        SDL3.SDL_GL_DestroyContext(context);
        SDL3.SDL_DestroyWindow(window);
        SDL3.SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
    }
}
