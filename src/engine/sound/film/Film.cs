using System.Text.Json;

namespace ONYR.Engine;

/// <summary>Where a picture's middle stands in the frame, whose width and height are 1, and how high it is beside the frame.</summary>
public readonly record struct FilmPlace(float X, float Y, float Height)
{
    internal static FilmPlace Between(FilmPlace a, FilmPlace b, float part) =>
        new(a.X + (b.X - a.X) * part, a.Y + (b.Y - a.Y) * part, a.Height + (b.Height - a.Height) * part);
}

/// <summary>One picture of a film, on its way from one place to another. Times are seconds of the film.</summary>
public sealed record FilmLayer(string Picture, FilmPlace From, FilmPlace To)
{
    public float Start { get; init; }
    public float FadeIn { get; init; }
    public float FadeOut { get; init; }

    /// <summary>0 for the film's end.</summary>
    public float End { get; init; }

    /// <summary>Fast at first, then slower; otherwise even.</summary>
    public bool IsEased { get; init; }
}

/// <summary>
/// A short film: pictures that lie on one another and move, and a sound. It begins over the last picture of the film before it.
/// Pictures and sounds are files of the same archives.
/// </summary>
public sealed record Film(float Seconds, FilmLayer[] Layers)
{
    /// <summary>Width beside height.</summary>
    public const float Shape = 9f / 16;

    /// <summary>The name of a cue and of its sheet. It goes on in the following films, until one has a sound of its own.</summary>
    public string? Sound { get; init; }

    public byte[] Write() => JsonSerializer.SerializeToUtf8Bytes(this);

    /// <summary>Null for a file that is no film.</summary>
    public static Film? Read(byte[]? file)
    {
        try
        {
            return file is null ? null : JsonSerializer.Deserialize<Film>(file) is { Seconds: > 0, Layers: not null } film ? film : null;
        }
        catch (JsonException) { return null; }
    }
}
