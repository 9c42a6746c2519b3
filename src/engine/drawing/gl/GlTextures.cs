using System.Buffers;
using Silk.NET.OpenGL;

namespace ONYR.Engine;

/// <summary>
/// The textures that the graphics card holds. They are uploaded when first drawn, and deleted when their last handle is gone.
/// </summary>
internal sealed unsafe class GlTextures(GL gl, bool isSlow, PicturesAhead.Waiting ahead)
{
    private sealed class Uploaded(uint id, int halvings)
    {
        public uint Id => id;

        /// <summary>How often the picture was halved for a small window.</summary>
        public int Halvings => halvings;
        public int Version = -1;

        /// <summary>Takes the place of this one when the card has all of it.</summary>
        public Uploaded? Finer;

        /// <summary>The largest of its copies that is in use now.</summary>
        public int FirstLevel;

        /// <summary>How many rows of a new picture the card has.</summary>
        public int Rows;
    }

    /// <summary>In levels. A little sharper than the card would choose: pictures are drawn at about half their size.</summary>
    public const float Sharpness = -0.6f;

    private const int BandBytes = 1 << 18;

    /// <summary>What a frame hands over of a picture that is not drawn yet: a few milliseconds' work without a graphics card.</summary>
    private const int PartBytes = 1 << 22;

    private readonly Dictionary<TextureData, Uploaded> textures = [];
    private readonly List<TextureData> freed = [];
    private readonly Dictionary<(TextureFilter Filter, bool Repeats, bool HasLevels), uint> samplers = [];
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
        var uploaded = Find(texture.Data);
        Bind(texture.Data, uploaded);
        var last = BitOperations.Log2((uint)Math.Max(texture.Data.Width, texture.Data.Height)) - uploaded.Halvings;
        var first = level is { } only ? Math.Clamp(only - uploaded.Halvings, 0, last) : 0;
        if (uploaded.FirstLevel != first)
            gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureBaseLevel, uploaded.FirstLevel = first);
        gl.BindSampler(unit, Sampler(texture.Filter, repeats, level is null && !texture.Data.IsMask));
    }

    /// <summary>A plain ground, looked at as most pictures are.</summary>
    public void BindPractice()
    {
        Bind(0, null);
        gl.BindSampler(0, Sampler(TextureFilter.Bilinear, repeats: false, hasLevels: !isSlow));
    }

    /// <summary>Hands the card the next part of a picture that will be drawn soon. False when it has all of it.</summary>
    public bool Prepare(TextureData data)
    {
        if (data.IsFreed) return false;
        gl.ActiveTexture(TextureUnit.Texture0);
        var shown = Find(data);
        var next = shown.Finer ?? shown;
        Bind(data, next, PartBytes / (data.Width * data.BytesPerPixel) + 1);
        if (next.Version != data.Version) return true;
        if (next == shown) return false;
        gl.DeleteTexture(shown.Id);
        textures[data] = next;
        return false;
    }

    /// <summary>The pictures that were uploaded for a smaller window. Each is to be prepared again.</summary>
    public IReadOnlyCollection<TextureData> FindTooSmall()
    {
        var found = textures.Where(one => (one.Value.Finer ?? one.Value).Halvings > one.Key.HalvingsFor(ahead.ScreenHeight)).ToList();
        foreach (var (data, uploaded) in found)
        {
            if (uploaded.Finer is { } outdated) gl.DeleteTexture(outdated.Id);
            uploaded.Finer = Make(data);
        }
        return found.ConvertAll(one => one.Key);
    }

    private Uploaded Find(TextureData data)
    {
        if (textures.TryGetValue(data, out var known) && (known.Halvings == 0 || data.Version == 0)) return known;
        if (known is not null) gl.DeleteTexture(known.Id);
        return textures[data] = Make(data);
    }

    private Uploaded Make(TextureData data) => new(gl.GenTexture(), data.HalvingsFor(ahead.ScreenHeight));

    /// <param name="mostRows">So many are uploaded, if they are new. The rest follows in later calls.</param>
    private void Bind(TextureData data, Uploaded uploaded, int mostRows = int.MaxValue)
    {
        gl.BindTexture(TextureTarget.Texture2D, uploaded.Id);
        if (uploaded.Version != data.Version) Upload(data, uploaded, mostRows);
    }

    /// <summary>Deletes what nobody uses any more.</summary>
    public void Sweep()
    {
        smallerLevels.Tidy();
        foreach (var (data, uploaded) in textures)
        {
            if (!data.IsFreed && !data.IsResting) continue;
            gl.DeleteTexture(uploaded.Id);
            if (uploaded.Finer is { } finer) gl.DeleteTexture(finer.Id);
            freed.Add(data);
        }
        foreach (var data in freed) textures.Remove(data);
        freed.Clear();
    }

    private void Upload(TextureData data, Uploaded uploaded, int wanted)
    {
        var isNew = uploaded.Version < 0;
        var (width, height) = (data.Width >> uploaded.Halvings, data.Height >> uploaded.Halvings);
        // What the card has may be out of date.
        if (data.ChangedRows != default) (uploaded.Rows, wanted) = (0, int.MaxValue);
        var (first, end) = isNew ? (uploaded.Rows, height) : data.ChangedRows;
        // A new page of text is mostly empty, and takes no memory there.
        if (data is { IsMask: true, IsOnCard: false, ChangedRows.End: > 0 and var filled }) end = filled;
        var format = data.IsMask ? PixelFormat.Red : PixelFormat.Rgba;
        gl.PixelStore(PixelStoreParameter.UnpackAlignment, 1);
        if (isNew && first == 0)
        {
            // Told how many levels will come, the driver makes room for all of them at once.
            gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMaxLevel, data.IsMask ? 0
                : BitOperations.Log2((uint)Math.Max(width, height)));
            gl.TexImage2D(TextureTarget.Texture2D, 0, data.IsMask ? InternalFormat.R8
                : InternalFormat.Rgba8, (uint)width, (uint)height, 0, format, PixelType.UnsignedByte, null);
            if (data.IsMask)
            {
                ReadOnlySpan<int> all = [(int)GLEnum.Red, (int)GLEnum.Red, (int)GLEnum.Red, (int)GLEnum.Red];
                gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureSwizzleRgba, all);
            }
        }
        // Rows come from the top, the card takes them from the bottom.
        using var access = data.Access.EnterScope();
        var pixels = data.PixelsForCard(uploaded.Halvings);
        var stride = width * data.BytesPerPixel;
        var mostRows = Math.Max(1, BandBytes / stride);
        var band = ArrayPool<byte>.Shared.Rent(mostRows * stride);
        var isWhole = !isNew || end - first < wanted;
        if (!isWhole) uploaded.Rows = end = Math.Min(end, first + wanted);
        for (; first < end; first += mostRows)
        {
            var last = Math.Min(first + mostRows, end);
            for (var row = first; row < last; row++) pixels.Slice(row * stride, stride).CopyTo(band.AsSpan((last - 1 - row) * stride));
            fixed (byte* rows = band)
                gl.TexSubImage2D(TextureTarget.Texture2D, 0, 0, height - last, (uint)width, (uint)(last - first), format,
                    PixelType.UnsignedByte, rows);
        }
        ArrayPool<byte>.Shared.Return(band);
        if (!isWhole) return;
        if (!data.IsMask)
            smallerLevels.Make(pixels, width, height, (level, width, height, smaller) =>
                gl.TexImage2D(TextureTarget.Texture2D, level, InternalFormat.Rgba8, (uint)width, (uint)height, 0, format,
                    PixelType.UnsignedByte, smaller));
        uploaded.Version = data.Version;
        data.Uploaded();
    }

    private uint Sampler(TextureFilter filter, bool repeats, bool hasLevels)
    {
        if (samplers.TryGetValue((filter, repeats, hasLevels), out var known)) return known;
        var sampler = gl.GenSampler();
        var isSmooth = filter != TextureFilter.Point;
        gl.SamplerParameter(sampler, SamplerParameterI.MagFilter, (int)(isSmooth ? GLEnum.Linear : GLEnum.Nearest));
        gl.SamplerParameter(sampler, SamplerParameterI.MinFilter,
            (int)(!isSmooth ? GLEnum.Nearest : !hasLevels ? GLEnum.Linear : isSlow ? GLEnum.LinearMipmapNearest
                : GLEnum.LinearMipmapLinear));
        if (isSmooth && hasLevels) gl.SamplerParameter(sampler, SamplerParameterF.LodBias, Sharpness);
        var mode = (int)(repeats ? GLEnum.Repeat : GLEnum.ClampToEdge);
        gl.SamplerParameter(sampler, SamplerParameterI.WrapS, mode);
        gl.SamplerParameter(sampler, SamplerParameterI.WrapT, mode);
        return samplers[(filter, repeats, hasLevels)] = sampler;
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
