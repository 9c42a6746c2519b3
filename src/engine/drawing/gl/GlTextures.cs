using System.Buffers;
using Silk.NET.OpenGL;

namespace ONYR.Engine;

/// <summary>
/// The textures that the graphics card holds. They are uploaded when first drawn, and deleted when their last handle is gone.
/// </summary>
internal sealed unsafe class GlTextures(GL gl, bool isSlow)
{
    private sealed class Uploaded(uint id)
    {
        public uint Id => id;
        public int Version = -1;

        /// <summary>How many rows of a new picture the card has.</summary>
        public int Rows;
    }

    /// <summary>In levels. A little sharper than the card would choose: pictures are drawn at about half their size.</summary>
    public const float Sharpness = -0.6f;

    private const int BandBytes = 1 << 18;

    /// <summary>What a frame hands over of a picture that is not drawn yet: a few milliseconds' work without a graphics card.</summary>
    private const int PartBytes = 1 << 22;

    private readonly Dictionary<TextureData, Uploaded> textures = new(ReferenceEqualityComparer.Instance);
    private readonly List<TextureData> freed = [];
    private readonly Dictionary<(TextureFilter, TextureWrap, bool, int?), uint> samplers = [];
    private readonly SmallerLevels smallerLevels = new();
    private uint white;

    /// <summary>Binds a texture; none stands for plain white.</summary>
    /// <param name="level">The only one of its smaller copies that is needed, if that is known.</param>
    public void Bind(uint unit, Texture? texture, bool repeats = false, int? level = null)
    {
        gl.ActiveTexture(TextureUnit.Texture0 + (int)unit);
        if (!texture.Exists())
        {
            gl.BindTexture(TextureTarget.Texture2D, White());
            gl.BindSampler(unit, 0);
            return;
        }
        Bind(texture.Data);
        gl.BindSampler(unit, Sampler(texture.Filter, repeats ? TextureWrap.Repeat : texture.Wrap, !texture.Data.IsMask, level));
    }

    /// <summary>A plain ground, looked at as most pictures are.</summary>
    public void BindPractice()
    {
        Bind(0, null);
        gl.BindSampler(0, Sampler(TextureFilter.Bilinear, TextureWrap.Clamp, hasLevels: true));
    }

    /// <summary>Hands the card the next part of a picture that will be drawn soon. False when it has all of it.</summary>
    public bool Prepare(TextureData data)
    {
        if (data.IsFreed) return false;
        gl.ActiveTexture(TextureUnit.Texture0);
        Bind(data, PartBytes / (data.Width * data.BytesPerPixel) + 1);
        return textures[data].Version != data.Version;
    }

    /// <param name="mostRows">So many are uploaded, if they are new. The rest follows in later calls.</param>
    private void Bind(TextureData data, int mostRows = int.MaxValue)
    {
        if (!textures.TryGetValue(data, out var uploaded)) textures.Add(data, uploaded = new Uploaded(gl.GenTexture()));
        gl.BindTexture(TextureTarget.Texture2D, uploaded.Id);
        if (uploaded.Version != data.Version) Upload(data, uploaded, mostRows);
    }

    /// <summary>Deletes what nobody uses any more.</summary>
    public void Sweep()
    {
        foreach (var (data, uploaded) in textures)
        {
            if (!data.IsFreed) continue;
            gl.DeleteTexture(uploaded.Id);
            freed.Add(data);
        }
        if (freed.Count == 0) return;
        foreach (var data in freed) textures.Remove(data);
        freed.Clear();
        SystemMemory.Trim();
    }

    private void Upload(TextureData data, Uploaded uploaded, int wanted)
    {
        var isNew = uploaded.Version < 0;
        // What the card has may be out of date.
        if (data.ChangedRows != default) (uploaded.Rows, wanted) = (0, int.MaxValue);
        var (first, end) = isNew ? (uploaded.Rows, data.Height) : data.ChangedRows;
        var format = data.IsMask ? PixelFormat.Red : PixelFormat.Rgba;
        gl.PixelStore(PixelStoreParameter.UnpackAlignment, 1);
        if (isNew && first == 0)
        {
            // Told how many levels will come, the driver makes room for all of them at once.
            gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMaxLevel, data.IsMask ? 0
                : BitOperations.Log2((uint)Math.Max(data.Width, data.Height)));
            gl.TexImage2D(TextureTarget.Texture2D, 0, data.IsMask ? InternalFormat.R8
                : InternalFormat.Rgba8, (uint)data.Width, (uint)data.Height, 0, format, PixelType.UnsignedByte, null);
            if (data.IsMask)
            {
                ReadOnlySpan<int> all = [(int)GLEnum.Red, (int)GLEnum.Red, (int)GLEnum.Red, (int)GLEnum.Red];
                gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureSwizzleRgba, all);
            }
        }
        // Rows come from the top, the card takes them from the bottom.
        var pixels = data.PixelsForCard;
        var stride = data.Width * data.BytesPerPixel;
        var mostRows = Math.Max(1, BandBytes / stride);
        var band = ArrayPool<byte>.Shared.Rent(mostRows * stride);
        var isWhole = !isNew || end - first < wanted;
        if (!isWhole) uploaded.Rows = end = Math.Min(end, first + wanted);
        for (; first < end; first += mostRows)
        {
            var last = Math.Min(first + mostRows, end);
            for (var row = first; row < last; row++) pixels.Slice(row * stride, stride).CopyTo(band.AsSpan((last - 1 - row) * stride));
            fixed (byte* rows = band)
                gl.TexSubImage2D(TextureTarget.Texture2D, 0, 0, data.Height - last, (uint)data.Width, (uint)(last - first), format,
                    PixelType.UnsignedByte, rows);
        }
        ArrayPool<byte>.Shared.Return(band);
        if (!isWhole) return;
        if (!data.IsMask)
            smallerLevels.Make(pixels, data.Width, data.Height, (level, width, height, smaller) =>
                gl.TexImage2D(TextureTarget.Texture2D, level, InternalFormat.Rgba8, (uint)width, (uint)height, 0, format,
                    PixelType.UnsignedByte, smaller));
        uploaded.Version = data.Version;
        data.Uploaded();
    }

    private uint Sampler(TextureFilter filter, TextureWrap wrap, bool hasLevels, int? level = null)
    {
        if (samplers.TryGetValue((filter, wrap, hasLevels, level), out var known)) return known;
        var sampler = gl.GenSampler();
        var isSmooth = filter != TextureFilter.Point;
        gl.SamplerParameter(sampler, SamplerParameterI.MagFilter, (int)(isSmooth ? GLEnum.Linear : GLEnum.Nearest));
        gl.SamplerParameter(sampler, SamplerParameterI.MinFilter,
            (int)(!isSmooth ? GLEnum.Nearest : !hasLevels ? GLEnum.Linear : isSlow ? GLEnum.LinearMipmapNearest
                : GLEnum.LinearMipmapLinear));
        if (level is { } only)
        {
            gl.SamplerParameter(sampler, SamplerParameterF.MinLod, only);
            gl.SamplerParameter(sampler, SamplerParameterF.MaxLod, only);
        }
        else if (isSmooth && hasLevels) gl.SamplerParameter(sampler, SamplerParameterF.LodBias, Sharpness);
        var mode = (int)(wrap == TextureWrap.Repeat ? GLEnum.Repeat : GLEnum.ClampToEdge);
        gl.SamplerParameter(sampler, SamplerParameterI.WrapS, mode);
        gl.SamplerParameter(sampler, SamplerParameterI.WrapT, mode);
        return samplers[(filter, wrap, hasLevels, level)] = sampler;
    }

    private uint White()
    {
        if (white != 0) return white;
        white = gl.GenTexture();
        gl.BindTexture(TextureTarget.Texture2D, white);
        uint pixel = 0xFFFFFFFF;
        gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.Rgba8, 1, 1, 0, PixelFormat.Rgba, PixelType.UnsignedByte, &pixel);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, (int)GLEnum.Nearest);
        return white;
    }
}
