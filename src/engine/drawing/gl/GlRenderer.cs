using Silk.NET.OpenGL;
using Job = System.Threading.Tasks.Task;

namespace ONYR.Engine;

/// <summary>Gives the draw list to OpenGL. The game's screen fills a part of the window; the rest stays dark.</summary>
internal sealed unsafe class GlRenderer
{
    private const int FramesToSweep = 64;

    /// <summary>Parts of the names under which a processor draws.</summary>
    private static readonly string[] softwareNames = ["llvmpipe", "softpipe", "Software", "Basic Render"];

    private readonly GL gl;
    private readonly PicturesAhead.Waiting ahead;
    private readonly GlTextures textures;
    private readonly GlScreenCopy screenCopy;
    private readonly GlLayers? layers;
    private readonly CommonLevel? levels;
    private readonly Dictionary<(string Name, bool Fades), GlProgram?> programs = [];
    private readonly uint vertexArray;
    private readonly uint vertexBuffer;
    private readonly uint indexBuffer;
    private readonly uint quadBuffer;
    private readonly bool tellsLoss;
    private int quads;
    private ScreenPlace screen;
    private GlProgram? program;
    private Matrix4x4 toClip;
    private Vector4 fades;
    private Colour light;
    private Material? surroundings;
    private long nextSweep;
    private int practised;
    private bool isDepthOld = true;
    private bool isFilled;

    public GlRenderer(GL gl, PicturesAhead.Waiting ahead)
    {
        (this.gl, this.ahead) = (gl, ahead);
        tellsLoss = gl.IsExtensionPresent("GL_KHR_robustness");
        textures = new GlTextures(gl, IsSlow(gl), ahead);
        screenCopy = new GlScreenCopy(gl);
        (layers, levels) = IsSlow(gl) ? (new GlLayers(gl), new CommonLevel()) : default;
        gl.BindVertexArray(vertexArray = gl.GenVertexArray());
        vertexBuffer = gl.GenBuffer();
        indexBuffer = gl.GenBuffer();
        quadBuffer = gl.GenBuffer();
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, vertexBuffer);
        var stride = (uint)sizeof(Vertex);
        gl.BufferData<Vertex>(BufferTargetARB.ArrayBuffer, new Vertex[4], BufferUsageARB.StreamDraw);
        gl.VertexAttribPointer(0, 3, VertexAttribPointerType.Float, false, stride, (void*)0);
        gl.VertexAttribPointer(1, 2, VertexAttribPointerType.Float, false, stride, (void*)12);
        gl.VertexAttribPointer(2, 4, VertexAttribPointerType.UnsignedByte, true, stride, (void*)20);
        for (uint i = 0; i < 3; i++) gl.EnableVertexAttribArray(i);
        gl.FrontFace(FrontFaceDirection.CW);
        gl.DepthFunc(DepthFunction.Lequal);
        gl.Enable(EnableCap.ScissorTest);
    }

    /// <summary>True where no graphics card draws but the processor, which pays for each pixel.</summary>
    public static bool IsSlow(GL gl) => softwareNames.Any(name =>
        gl.GetStringS(StringName.Renderer).Contains(name, StringComparison.OrdinalIgnoreCase));

    /// <summary>The card has lost everything that it was given, and nothing can be drawn any more.</summary>
    public bool IsLost { get; private set; }

    /// <summary>Lies around the game's screen. It is asked for when there is room for it, which most windows don't have.</summary>
    public Func<Texture?>? Surroundings { get; set; }

    public void Draw(DrawList list, ScreenPlace place, (int Width, int Height) window)
    {
        if (IsLost = !gl.IsBuffer(vertexBuffer) || tellsLoss && gl.GetGraphicsResetStatus() != GLEnum.NoError) return;
        screen = place;
        light = Light.Current;
        Frame(window.Width, window.Height);
        if ((list.IsChanged || !isFilled) && list.VertexCount > 0) Upload(list);
        if (IsLost) return;
        if (layers is not null) list.FindLayers();
        var layer = 0;
        foreach (ref readonly var pass in list.Passes) Draw(pass, list, window, ref layer);
    }

    /// <summary>In a window of another shape the game's screen lies like a picture in a landscape, with a golden edge.</summary>
    private void Frame(int width, int height)
    {
        var edge = Math.Max(1, screen.Height / 480);
        // What rounding leaves over is no border.
        var hasBorder = Math.Max(screen.X, screen.Y) > 4 * edge;
        if (!hasBorder || !DrawSurroundings(width, height)) Fill(0, 0, width, height, Palette.Night);
        if (hasBorder) Fill(screen.X - edge, screen.Y - edge, screen.Width + 2 * edge, screen.Height + 2 * edge, Palette.Gold);
        Fill(screen.X, screen.Y, screen.Width, screen.Height, Colour.Black);

        void Fill(int x, int y, int wide, int high, Colour colour)
        {
            var (r, g, b, a) = colour;
            gl.Scissor(x, y, (uint)wide, (uint)high);
            gl.ClearColor(r, g, b, a);
            gl.Clear(ClearBufferMask.ColorBufferBit);
        }
    }

    /// <summary>
    /// Fills the window as far as the game's screen leaves it free, and cuts off what has no room. False without a picture.
    /// </summary>
    private bool DrawSurroundings(int width, int height)
    {
        surroundings ??= Surroundings?.Invoke()?.PlainMaterial;
        if (surroundings?.Texture is not { } picture) return false;
        var shape = (float)width / height * picture.Height / picture.Width;
        var shown = new Vector2(Math.Min(1, shape), Math.Min(1, 1 / shape));
        surroundings.TexturePlace = new((1 - shown.X) / 2, (1 - shown.Y) / 2, shown.X, shown.Y);
        gl.Viewport(0, 0, (uint)width, (uint)height);
        toClip = Matrix4x4.Identity;
        (program, fades) = (null, GlProgram.NoFades);
        if (!Use(surroundings, Shader.Plain)) return false;
        // It covers all, which costs less than to mix it with what was there.
        Switch(EnableCap.Blend, false);
        // Two strips, at the sides or above and below.
        var (wide, high) = screen.X > screen.Y ? (width - screen.X - screen.Width, height) : (width, height - screen.Y - screen.Height);
        gl.Scissor(0, 0, (uint)wide, (uint)high);
        screenCopy.Draw();
        gl.Scissor(width - wide, height - high, (uint)wide, (uint)high);
        screenCopy.Draw();
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, vertexBuffer);
        return true;
    }

    /// <summary>
    /// Draws nothing with the next shader that has not been used yet. The system translates a shader at its first use, which would
    /// hold up the frame that needs it. False when all are known.
    /// </summary>
    public bool Practise()
    {
        if (practised > Shader.BuiltIn.Count) return false;
        layers?.Translate();
        // At last the one for lists, which fade at their ends.
        var fades = practised++ == Shader.BuiltIn.Count;
        var (name, code) = Shader.BuiltIn.ElementAt(fades ? 0 : practised - 1);
        if (!programs.TryGetValue((name, fades), out var known)) programs[(name, fades)] = known = new GlProgram(gl, name, code, fades);
        known?.Use();
        Blend(name);
        textures.BindPractice();
        if (quads == 0) MakeQuads(1);
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, quadBuffer);
        gl.Scissor(0, 0, 0, 0);
        gl.DrawElements(PrimitiveType.Triangles, 6, DrawElementsType.UnsignedInt, null);
        gl.Finish();
        return true;
    }

    /// <summary>
    /// Hands the card some more of the pictures that will be drawn soon, and takes back those of the past, also while nobody sees the
    /// window. False when there are none to come.
    /// </summary>
    public bool Prepare()
    {
        if (Clock.Frame >= nextSweep)
        {
            textures.Sweep();
            nextSweep = Clock.Frame + FramesToSweep;
        }
        if (!ahead.Pictures.TryPeek(out var picture)) return false;
        if (!textures.Prepare(picture)) ahead.Pictures.TryDequeue(out _);
        return true;
    }

    /// <summary>In a larger window pictures may need more pixels. Until they have them, they are shown with those that they have.</summary>
    public void FitPictures(int screenHeight)
    {
        var hasGrown = screenHeight > ahead.ScreenHeight;
        ahead.ScreenHeight = screenHeight;
        if (!hasGrown) return;
        var pictures = textures.FindTooSmall();
        Job.Run(() => ahead.Take(pictures, again: true));
    }

    /// <summary>The list writes straight into the card's buffers.</summary>
    private void Upload(DrawList list)
    {
        if (list.VertexCount / 4 > quads) MakeQuads(list.VertexCount / 2);
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, indexBuffer);
        var vertices = Map<Vertex>(BufferTargetARB.ArrayBuffer, list.VertexCount);
        var indices = Map<int>(BufferTargetARB.ElementArrayBuffer, Math.Max(1, list.IndexCount));
        if (IsLost) return;
        var room = levels is null ? vertices : levels.Room(list.VertexCount);
        list.Fill(room, indices);
        if (levels is not null) room.CopyTo(vertices);
        gl.UnmapBuffer(BufferTargetARB.ArrayBuffer);
        gl.UnmapBuffer(BufferTargetARB.ElementArrayBuffer);
        isFilled = true;
    }

    /// <summary>The indices that all rectangles share.</summary>
    private void MakeQuads(int count)
    {
        quads = count;
        var indices = new int[count * 6];
        Geometry.WriteQuads(indices, 0);
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, quadBuffer);
        gl.BufferData<int>(BufferTargetARB.ElementArrayBuffer, indices, BufferUsageARB.StaticDraw);
    }

    private Span<T> Map<T>(BufferTargetARB target, int count) where T : unmanaged
    {
        var size = (nuint)(count * sizeof(T));
        gl.BufferData(target, size, null, BufferUsageARB.StreamDraw);
        var place = gl.MapBufferRange(target, 0, size, MapBufferAccessMask.WriteBit | MapBufferAccessMask.InvalidateBufferBit);
        IsLost |= place is null;
        return new Span<T>(place, IsLost ? 0 : count);
    }

    private void Draw(in CameraPass pass, DrawList list, (int Width, int Height) window, ref int layer)
    {
        var camera = pass.Camera;
        var area = screen.Part(new Rect(camera.Viewport.X * GameScreen.Width, camera.Viewport.Y * GameScreen.Height,
            camera.Viewport.Width * GameScreen.Width, camera.Viewport.Height * GameScreen.Height));
        gl.Viewport(area.X, area.Y, (uint)area.Width, (uint)area.Height);
        gl.Scissor(area.X, area.Y, (uint)area.Width, (uint)area.Height);
        Clear(camera, list.Calls[pass.FirstCall..pass.EndCall]);
        toClip = camera.View * camera.Projection;
        if (camera.IsOrthographic) (toClip.M41, toClip.M42) = (WholePixels(toClip.M41, area.Width), WholePixels(toClip.M42, area.Height));
        var next = pass.FirstCall;
        for (; layers is not null && layer < list.Layers.Length && list.Layers[layer].EndCall <= pass.EndCall; layer++)
        {
            var still = list.Layers[layer];
            Draw(list.Calls[next..still.FirstCall], area);
            next = still.EndCall;
            if (layers.Begin(layer, still.Look, area, window))
            {
                Draw(list.Calls[still.FirstCall..next], area);
                layers.End(layer, window);
            }
            gl.Scissor(area.X, area.Y, (uint)area.Width, (uint)area.Height);
            layers.Show(layer);
            gl.BindVertexArray(vertexArray);
            gl.BindBuffer(BufferTargetARB.ArrayBuffer, vertexBuffer);
        }
        Draw(list.Calls[next..pass.EndCall], area);
        var components = camera.SceneObject.Components;
        for (var i = 0; i < components.Count; i++)
            if (components[i] is ScreenEffect { IsLive: true } effect) Apply(effect);
    }

    private void Draw(ReadOnlySpan<DrawCall> calls, ScreenPlace area)
    {
        (program, fades) = (null, GlProgram.NoFades);
        var (clip, fade, mark) = (default(Rect?), Vector2.Zero, default(string));
        gl.Scissor(area.X, area.Y, (uint)area.Width, (uint)area.Height);
        for (var i = 0; i < calls.Length; i++)
        {
            ref readonly var call = ref calls[i];
            // Each that shows through has a clip region of its own.
            if (mark != MarkOf(call) || mark == Shader.Through && call.Clip != clip)
            {
                // Whatever has not marked itself what covers it.
                if (mark is null or Shader.Through && IsThrough(call)) MarkCovered(calls[..i], call.Clip, area);
                Mark(mark = MarkOf(call));
                clip = Rect.Unit;
            }
            if (call.Clip != clip || !Maths.Same(call.Fade, fade))
            {
                (clip, fade) = (call.Clip, call.Fade);
                var (x, y, width, height) = clip is { } region ? screen.Part(region).Shared(area) : area;
                gl.Scissor(x, y, (uint)width, (uint)height);
                fades = GlProgram.FadesOf(y, y + height, fade * screen.Height / GameScreen.Height);
            }
            Draw(call, ShaderOf(call.Material), area);
        }
        Mark(null);
    }

    private void Draw(in DrawCall call, string shader, ScreenPlace area)
    {
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, call.IsQuads ? quadBuffer : indexBuffer);
        for (int from = call.FirstIndex, end = from + call.IndexCount, next; from < end; from = next)
        {
            (var level, next) = levels?.Next(call, from, toClip, new(area.Width, area.Height)) ?? (null, end);
            if (!Use(call.Material, shader, level)) return;
            gl.DrawElements(PrimitiveType.Triangles, (uint)(next - from), DrawElementsType.UnsignedInt, (void*)(from * sizeof(int)));
        }
    }

    /// <summary>What has no picture is drawn without looking for one, which costs twice as much where no graphics card draws.</summary>
    private static string ShaderOf(Material? material) =>
        material is null || material.Shader == Shader.Plain && !material.Texture.Exists() ? Shader.Fade : material.Shader;

    private static bool IsThrough(in DrawCall call) => call.Material?.Shader == Shader.Through;

    private static string? MarkOf(in DrawCall call) =>
        call.Material?.Shader is Shader.Beneath or Shader.Covering or Shader.Through ? call.Material.Shader : null;

    /// <summary>
    /// What is drawn next works with the marks of its shader: 2 where something lies that must not be lost, 3 where that is covered. What
    /// shows it there takes the mark away.
    /// </summary>
    private void Mark(string? shader)
    {
        Switch(EnableCap.StencilTest, shader is not null);
        var shows = shader is null or Shader.Through;
        gl.ColorMask(shows, shows, shows, shows);
        gl.StencilOp(StencilOp.Keep, StencilOp.Keep, shows ? StencilOp.Zero : StencilOp.Replace);
        if (shader == Shader.Beneath) gl.StencilFunc(StencilFunction.Always, 2, 3);
        else gl.StencilFunc(StencilFunction.Equal, 3, shows ? 3u : 2);
    }

    /// <summary>
    /// Marks where figures cover a sought one, which is then shown there, each pixel once. To mark while the figures themselves are drawn
    /// would cost much without a card, as they are many times as large.
    /// </summary>
    private void MarkCovered(ReadOnlySpan<DrawCall> calls, Rect? place, ScreenPlace area)
    {
        var (x, y, width, height) = place is { } region ? screen.Part(region).Shared(area) : area;
        gl.Scissor(x, y, (uint)width, (uint)height);
        var hasSought = false;
        foreach (ref readonly var call in calls)
        {
            var isSought = call.Material?.Shader == Shader.Sought;
            hasSought |= isSought;
            if (!hasSought || !isSought && call.Material?.Shader != Shader.Figure) continue;
            Mark(isSought ? Shader.Beneath : Shader.Covering);
            Draw(call, isSought ? Shader.Sought : Shader.Covering, area);
        }
    }

    // Without perspective the world's origin lies between two pixels, so that text that keeps to the pixels' grid is sharp.
    private static float WholePixels(float position, int size) => MathF.Round((position + 1) / 2 * size) / size * 2 - 1;

    private void Clear(Camera camera, ReadOnlySpan<DrawCall> calls)
    {
        var what = camera.Clear == CameraClear.Colour ? ClearBufferMask.ColorBufferBit : 0;
        isDepthOld |= camera.Clear != CameraClear.Nothing;
        // Few scenes hold solid things, and without a card a clearing in vain costs as much as many pictures.
        if (isDepthOld && (layers is null || HasSolid(calls))) (what, isDepthOld) = (what | ClearBufferMask.DepthBufferBit, false);
        if (what == 0) return;
        gl.DepthMask(true);
        var (r, g, b, a) = camera.Background;
        gl.ClearColor(r, g, b, a);
        gl.Clear(what);
    }

    private static bool HasSolid(ReadOnlySpan<DrawCall> calls)
    {
        foreach (ref readonly var call in calls)
            if (call.Material?.Shader == Shader.Solid) return true;
        return false;
    }

    /// <summary>False when the material can't be drawn.</summary>
    private bool Use(Material? material, string name, int? level = null)
    {
        if (program?.Name != name || program.Fades != (fades != GlProgram.NoFades))
        {
            if (Program(name, fades != GlProgram.NoFades) is not { } found) return false;
            program = found;
            found.Use();
            var matrix = toClip;
            gl.UniformMatrix4(found.ToClip, 1, false, (float*)&matrix);
            if (found.Light >= 0) gl.Uniform3(found.Light, light.R, light.G, light.B);
            Switch(EnableCap.DepthTest, found.IsSolid);
            Switch(EnableCap.CullFace, found.IsSolid);
            Blend(name);
        }
        var colour = material?.Colour ?? Colour.White;
        var part = material?.TexturePlace ?? Rect.Unit;
        gl.Uniform4(program.MaterialColour, colour.R, colour.G, colour.B, colour.A);
        gl.Uniform4(program.TextureParts, part.X, part.Y, part.Width, part.Height);
        foreach (var (value, location) in program.Floats) gl.Uniform1(location, material?.GetFloat(value) ?? 0);
        for (var i = 0; i < program.Textures.Length; i++) textures.Bind((uint)i + 1, material?.GetTexture(program.Textures[i]));
        textures.Bind(0, material?.Texture, material?.Repeats ?? false, level);
        program.SetFades(fades);
        return true;
    }

    /// <summary>Light covers nothing. To work that out for each pixel would cost a fifth more without a card.</summary>
    private void Blend(string shader)
    {
        Switch(EnableCap.Blend, shader != Shader.Ground);
        gl.BlendFunc(BlendingFactor.One, shader is Shader.Additive or Shader.Glow ? BlendingFactor.One : BlendingFactor.OneMinusSrcAlpha);
    }

    private void Switch(EnableCap what, bool isOn)
    {
        if (isOn) gl.Enable(what);
        else gl.Disable(what);
    }

    /// <summary>Compiled again when a package has brought the shader, or another version of it, in the meantime.</summary>
    private GlProgram? Program(string name, bool fades)
    {
        var code = Shader.Find(name);
        if (programs.TryGetValue((name, fades), out var known) && known?.Code == code) return known;
        known?.Delete();
        if (code is null) Log.Error($"There is no shader \"{name}\".");
        return programs[(name, fades)] = code is null ? null : new GlProgram(gl, name, code, fades);
    }

    private void Apply(ScreenEffect effect)
    {
        gl.Viewport(screen.X, screen.Y, (uint)screen.Width, (uint)screen.Height);
        gl.Scissor(screen.X, screen.Y, (uint)screen.Width, (uint)screen.Height);
        toClip = Matrix4x4.Identity;
        (program, fades) = (null, GlProgram.NoFades);
        if (!Use(effect.Material, effect.Material.Shader)) return;
        screenCopy.Take(screen);
        screenCopy.Draw();
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, vertexBuffer);
    }
}
