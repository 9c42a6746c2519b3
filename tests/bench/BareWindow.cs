/*
 * Opens a window and draws textured, tinted rectangles with as few OpenGL calls as it can, as a
 * measure for other drawing. The constructor builds the whole state once: context, buffers, vertex
 * layout, blending and program. Because all of it stays bound, the later methods only fill
 * buffers, bind a texture and draw. A caller loads pictures, vertices and indices first, then runs
 * Begin, DrawQuads and End for each frame.
 */
using System;
using System.Numerics;
using ONYR.Engine;
using SDL;
using Silk.NET.OpenGL;

namespace ONYR.Bench;

/// <summary>Draws triangles with OpenGL and nothing else: the least that a frame can cost.</summary>
internal sealed unsafe class BareWindow
{
    private const string VertexCode = """
        #version 330 core
        layout(location = 0) in vec3 position;
        layout(location = 1) in vec2 place;
        layout(location = 2) in vec4 colour;
        uniform vec2 scale;
        out vec2 uv;
        out vec4 tint;
        void main() { gl_Position = vec4(position.xy * scale, 0.0, 1.0); uv = place; tint = colour; }
        """;

    /// <summary>
    /// Multiplies the tint's colour by its alpha, because the blending set in the constructor adds
    /// the source colour as it is and expects that multiplication to be done.
    /// </summary>
    private const string FragmentCode = """
        #version 330 core
        in vec2 uv;
        in vec4 tint;
        uniform sampler2D picture;
        out vec4 result;
        void main() { result = texture(picture, uv) * vec4(tint.rgb * tint.a, tint.a); }
        """;

    private readonly SDL_Window* window;
    private readonly SDL_GLContextState* context;
    private readonly GL gl;

    /// <summary>Shows a rectangle of the given size around the origin.</summary>
    public BareWindow(int width, int height, Vector2 shown)
    {
        window = SDL3.SDL_CreateWindow("Bare", width, height, SDL_WindowFlags.SDL_WINDOW_OPENGL);
        context = SDL3.SDL_GL_CreateContext(window);
        // Without this, a swap could wait for the screen's refresh, and a frame's time would show
        // that wait instead of the drawing.
        SDL3.SDL_GL_SetSwapInterval(0);
        gl = GL.GetApi(static name => SDL3.SDL_GL_GetProcAddress(name));
        gl.Viewport(0, 0, (uint)width, (uint)height);
        // The vertex array records the attribute layout and the index buffer, so it must be bound
        // before both.
        gl.BindVertexArray(gl.GenVertexArray());
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, gl.GenBuffer());
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, gl.GenBuffer());
        // The offsets follow the fields of a vertex: three floats take 12 bytes, two more end at
        // 20, and four colour bytes follow. The colour is normalised, so 255 reaches the shader as
        // 1. A change to Vertex must be repeated here.
        gl.VertexAttribPointer(0, 3, VertexAttribPointerType.Float, false, (uint)sizeof(Vertex), (void*)0);
        gl.VertexAttribPointer(1, 2, VertexAttribPointerType.Float, false, (uint)sizeof(Vertex), (void*)12);
        gl.VertexAttribPointer(2, 4, VertexAttribPointerType.UnsignedByte, true, (uint)sizeof(Vertex), (void*)20);
        for (uint i = 0; i < 3; i++) gl.EnableVertexAttribArray(i);
        gl.Enable(EnableCap.Blend);
        gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
        var program = gl.CreateProgram();
        foreach (var (type, code) in new[] { (ShaderType.VertexShader, VertexCode), (ShaderType.FragmentShader, FragmentCode) })
        {
            var shader = gl.CreateShader(type);
            gl.ShaderSource(shader, code);
            gl.CompileShader(shader);
            gl.AttachShader(program, shader);
        }
        gl.LinkProgram(program);
        gl.UseProgram(program);
        // OpenGL shows -1 to 1, which is 2 wide. With 1280 shown, x = 640 becomes 640 * 2 / 1280 =
        // 1, the right edge. The uniform goes to the program in use, so UseProgram comes first.
        gl.Uniform2(gl.GetUniformLocation(program, "scale"), 2 / shown.X, 2 / shown.Y);
    }

    /// <summary>Takes a picture over into a texture, and binds it.</summary>
    public uint Load(TextureData picture)
    {
        var texture = gl.GenTexture();
        Bind(texture);
        // Pins the pixels, so that the garbage collector can't move them while OpenGL copies.
        fixed (byte* pixels = picture.Pixels)
            gl.TexImage2D(TextureTarget.Texture2D, 0, picture.IsMask ? InternalFormat.R8 : InternalFormat.Rgba8, (uint)picture.Width,
                (uint)picture.Height, 0,
                picture.IsMask ? PixelFormat.Red : PixelFormat.Rgba, PixelType.UnsignedByte, pixels);
        if (!picture.IsMask) gl.GenerateMipmap(TextureTarget.Texture2D);
        // Masks get no mipmaps, so they need a filter that reads none; otherwise the texture would
        // be incomplete.
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter,
            (int)(picture.IsMask ? GLEnum.Linear : GLEnum.LinearMipmapLinear));
        return texture;
    }

    public void Bind(uint texture) => gl.BindTexture(TextureTarget.Texture2D, texture);

    public void SetVertices(ReadOnlySpan<Vertex> vertices) =>
        gl.BufferData(BufferTargetARB.ArrayBuffer, vertices, BufferUsageARB.StreamDraw);

    /// <summary>The indices of rectangles, for as many as will be drawn.</summary>
    public void SetQuads(int count)
    {
        var indices = new int[count * 6];
        ReadOnlySpan<int> quad = [0, 1, 2, 0, 2, 3];
        // Each rectangle has four vertices and six indices. Index 8 belongs to rectangle 1 and is
        // 8 / 6 * 4 + quad[2] = 4 + 2 = 6.
        for (var i = 0; i < indices.Length; i++) indices[i] = i / 6 * 4 + quad[i % 6];
        gl.BufferData<int>(BufferTargetARB.ElementArrayBuffer, indices, BufferUsageARB.StaticDraw);
    }

    public void Begin()
    {
        // Another window on this thread may have made its own context current since the last
        // frame.
        SDL3.SDL_GL_MakeCurrent(window, context);
        gl.ClearColor(0, 0, 0, 1);
        gl.Clear(ClearBufferMask.ColorBufferBit);
    }

    /// <summary>
    /// The offset is counted in bytes: starting at rectangle 2 skips 2 * 6 * 4 = 48.
    /// </summary>
    public void DrawQuads(int first, int count) =>
        gl.DrawElements(PrimitiveType.Triangles, (uint)count * 6, DrawElementsType.UnsignedInt, (void*)(first * 6 * sizeof(int)));

    public void End()
    {
        // Finishing after the swap makes the frame's time include the graphics card's work, not
        // just the handing over of commands.
        SDL3.SDL_GL_SwapWindow(window);
        Finish();
    }

    /// <summary>Waits until everything is drawn, also what another window of this thread has ordered last.</summary>
    public void Finish() => gl.Finish();
}
