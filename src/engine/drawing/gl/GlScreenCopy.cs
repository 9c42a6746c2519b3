using Silk.NET.OpenGL;

namespace ONYR.Engine;

/// <summary>The picture so far as a texture, to be drawn again through the shader of an effect.</summary>
internal sealed unsafe class GlScreenCopy(GL gl)
{
    private uint texture;
    private uint vertexArray;
    private (int Width, int Height) size;

    /// <summary>Copies a part of the window into texture unit 0.</summary>
    public void Take(ScreenPlace place)
    {
        if (texture == 0) texture = gl.GenTexture();
        gl.ActiveTexture(TextureUnit.Texture0);
        gl.BindTexture(TextureTarget.Texture2D, texture);
        gl.BindSampler(0, 0);
        if (size != (place.Width, place.Height))
        {
            size = (place.Width, place.Height);
            gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.Rgb8, (uint)size.Width, (uint)size.Height, 0, PixelFormat.Rgb,
                PixelType.UnsignedByte, null);
            gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, (int)GLEnum.LinearMipmapLinear);
            gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapS, (int)GLEnum.ClampToEdge);
            gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapT, (int)GLEnum.ClampToEdge);
        }
        gl.CopyTexSubImage2D(TextureTarget.Texture2D, 0, 0, 0, place.X, place.Y, (uint)size.Width, (uint)size.Height);
        gl.GenerateMipmap(TextureTarget.Texture2D);
    }

    /// <summary>Fills the viewport with the current program.</summary>
    public void Draw()
    {
        gl.GetInteger(GetPName.VertexArrayBinding, out var before);
        if (vertexArray == 0) MakeQuad();
        gl.BindVertexArray(vertexArray);
        // Whatever is drawn with colours of its own may leave any behind.
        gl.VertexAttrib4(2, 1f, 1f, 1f, 1f);
        gl.DrawArrays(PrimitiveType.TriangleStrip, 0, 4);
        gl.BindVertexArray((uint)before);
    }

    private void MakeQuad()
    {
        vertexArray = gl.GenVertexArray();
        gl.BindVertexArray(vertexArray);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, gl.GenBuffer());
        ReadOnlySpan<float> corners = [-1, -1, 0, 0, -1, 1, 0, 1, 1, -1, 1, 0, 1, 1, 1, 1];
        gl.BufferData(BufferTargetARB.ArrayBuffer, corners, BufferUsageARB.StaticDraw);
        gl.VertexAttribPointer(0, 2, VertexAttribPointerType.Float, false, 16, (void*)0);
        gl.VertexAttribPointer(1, 2, VertexAttribPointerType.Float, false, 16, (void*)8);
        gl.EnableVertexAttribArray(0);
        gl.EnableVertexAttribArray(1);
    }
}
