/*
 * Stores drawn layers in textures and puts them back on the screen as few rectangles, which
 * GlRenderer uses where the processor draws. Begin compares a layer's look and area with those
 * stored and, if they differ, directs drawing into its texture. End then reads the pixels back,
 * sorts them into tiles and uploads rectangles for those that aren't empty. Show draws these, also
 * in frames where Begin returned false. The pixel and corner lists are shared by the layers, so
 * one must be ended before the next is begun.
 */
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace ONYR.Engine;

/// <summary>
/// Keeps what stands still as pictures of the window's size. Only those of their tiles are drawn that show something, and those through
/// which nothing shines without a look at what is behind.
/// </summary>
internal sealed unsafe class GlLayers(GL gl)
{
    private sealed class Kept
    {
        public uint Target, Texture, Array, Corners;
        /// <summary>
        /// What the texture was last drawn for. A look that stays the same although the content has
        /// changed would leave the old picture on the screen.
        /// </summary>
        public (ulong Look, ScreenPlace Area) Shown;
        public int SolidCorners, AllCorners;
    }

    private enum TileKind { Empty, Solid, Clear }

    private const int TileSize = 32;

    private readonly List<Kept> pictures = [];
    /// <summary>
    /// X and Y are the place in clip coordinates, Z and W that in the texture.
    /// </summary>
    private readonly List<Vector4> corners = [];
    private GlProgram? program;
    private uint[] pixels = [];

    /// <summary>False when the picture is there already. Otherwise all that is drawn up to <see cref="End"/> goes into it.</summary>
    public bool Begin(int number, ulong look, ScreenPlace area, (int Width, int Height) window)
    {
        // Numbers must come in order from 0, as a new one is added just at the end of the list.
        if (number == pictures.Count) pictures.Add(Make());
        var picture = pictures[number];
        if (picture.Shown == (look, area)) return false;
        picture.Shown = (look, area);
        gl.ActiveTexture(TextureUnit.Texture0);
        gl.BindTexture(TextureTarget.Texture2D, picture.Texture);
        // As large as the window, so that the area's viewport and scissor fit here unchanged. The
        // new storage has no defined content, and just the area is cleared below.
        gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.Rgba8, (uint)window.Width, (uint)window.Height, 0, PixelFormat.Rgba,
            PixelType.UnsignedByte, null);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, picture.Target);
        gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D,
            picture.Texture, 0);
        gl.Scissor(area.X, area.Y, (uint)area.Width, (uint)area.Height);
        // Fully transparent, so that tiles in which nothing is drawn count as empty.
        gl.ClearColor(0, 0, 0, 0);
        gl.Clear(ClearBufferMask.ColorBufferBit);
        return true;
    }

    /// <summary>Leaves a vertex array of its own bound.</summary>
    public void End(int number, (int Width, int Height) window)
    {
        // Must come before the window's framebuffer is bound again, because ReadPixels reads from
        // the bound one.
        FindTiles(pictures[number], window);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
    }

    /// <summary>Makes the shader. It is best done together with the others.</summary>
    public void Translate() => program ??= new GlProgram(gl, "layer", "return texel;");

    /// <summary>Leaves a vertex array of its own bound.</summary>
    public void Show(int number)
    {
        var picture = pictures[number];
        Translate();
        program!.Use();
        // The corners are in clip coordinates already, relative to the area, so the viewport must
        // still be the area's.
        var place = Matrix4x4.Identity;
        gl.UniformMatrix4(program.ToClip, 1, false, (float*)&place);
        gl.Uniform4(program.TextureParts, 0f, 0f, 1f, 1f);
        gl.ActiveTexture(TextureUnit.Texture0);
        gl.BindTexture(TextureTarget.Texture2D, picture.Texture);
        // A sampler object left in this unit would override the texture's own nearest filter.
        gl.BindSampler(0, 0);
        gl.BindVertexArray(picture.Array);
        gl.Disable(EnableCap.StencilTest);
        gl.Disable(EnableCap.DepthTest);
        gl.Disable(EnableCap.CullFace);
        gl.Disable(EnableCap.Blend);
        gl.DrawArrays(PrimitiveType.Triangles, 0, (uint)picture.SolidCorners);
        gl.Enable(EnableCap.Blend);
        // The stored colours are already multiplied by their alpha, so they are added whole.
        gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
        gl.DrawArrays(PrimitiveType.Triangles, picture.SolidCorners, (uint)(picture.AllCorners - picture.SolidCorners));
    }

    /// <summary>Neighbours in a row of tiles become one rectangle.</summary>
    private void FindTiles(Kept picture, (int Width, int Height) window)
    {
        var area = picture.Shown.Area;
        if (pixels.Length < area.Width * area.Height) pixels = new uint[area.Width * area.Height];
        fixed (uint* target = pixels)
            gl.ReadPixels(area.X, area.Y, (uint)area.Width, (uint)area.Height, PixelFormat.Rgba, PixelType.UnsignedByte, target);
        corners.Clear();
        // Solid ones must come first: Show splits the buffer at SolidCorners and draws that part
        // without blending.
        AddTiles(TileKind.Solid);
        picture.SolidCorners = corners.Count;
        AddTiles(TileKind.Clear);
        picture.AllCorners = corners.Count;
        gl.BindVertexArray(picture.Array);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, picture.Corners);
        gl.BufferData<Vector4>(BufferTargetARB.ArrayBuffer, CollectionsMarshal.AsSpan(corners), BufferUsageARB.StaticDraw);
        // The shader's position has three parts; OpenGL sets the missing z to 0. The colour gets
        // no array, as this shader's code doesn't use it.
        gl.VertexAttribPointer(0, 2, VertexAttribPointerType.Float, false, 16, (void*)0);
        gl.VertexAttribPointer(1, 2, VertexAttribPointerType.Float, false, 16, (void*)8);
        gl.EnableVertexAttribArray(0);
        gl.EnableVertexAttribArray(1);

        void AddTiles(TileKind wanted)
        {
            for (var y = 0; y < area.Height; y += TileSize)
            {
                var (start, top) = (0, Math.Min(y + TileSize, area.Height));
                for (var x = 0; x < area.Width; x += TileSize)
                {
                    // A wanted tile just lengthens the run that began at start; another kind ends
                    // it. In an area 100 wide with wanted tiles at 0, 32 and 96, the one at 64
                    // closes 0 to 64, and the line after the loop adds 96 to 100.
                    if (KindOf(x, y, area) == wanted) continue;
                    if (start < x) AddRectangle(start, y, x, top);
                    start = x + TileSize;
                }
                if (start < area.Width) AddRectangle(start, y, area.Width, top);
            }
        }

        void AddRectangle(int left, int bottom, int right, int top)
        {
            var (a, b, c, d) = (Corner(left, bottom), Corner(left, top), Corner(right, top), Corner(right, bottom));
            corners.AddRange([a, b, c, a, c, d]);
        }

        // With an area 100 wide at X = 10 in a window of 200, x = 50 becomes 0 in clip coordinates
        // and 60 / 200 = 0.3 in the texture.
        Vector4 Corner(int x, int y) => new(2f * x / area.Width - 1, 2f * y / area.Height - 1,
            (float)(area.X + x) / window.Width, (float)(area.Y + y) / window.Height);
    }

    private TileKind KindOf(int left, int bottom, ScreenPlace area)
    {
        var (any, all) = (0u, uint.MaxValue);
        for (var y = bottom; y < Math.Min(bottom + TileSize, area.Height); y++)
            foreach (var pixel in pixels.AsSpan(y * area.Width + left, Math.Min(TileSize, area.Width - left)))
                (any, all) = (any | pixel, all & pixel);
        // Alpha is the top byte. Alphas of 255 and 128 leave 128 in all, so the tile is Clear.
        // Light with colour but no alpha still sets bits in any and isn't lost as Empty.
        return any == 0 ? TileKind.Empty : all >> 24 == byte.MaxValue ? TileKind.Solid : TileKind.Clear;
    }

    private Kept Make()
    {
        var made = new Kept
        {
            Target = gl.GenFramebuffer(),
            Texture = gl.GenTexture(),
            Array = gl.GenVertexArray(),
            Corners = gl.GenBuffer(),
        };
        gl.BindTexture(TextureTarget.Texture2D, made.Texture);
        // The texture has no smaller copies, without which OpenGL's default filter would not work.
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, (int)GLEnum.Nearest);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMagFilter, (int)GLEnum.Nearest);
        return made;
    }
}
