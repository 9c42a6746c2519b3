using System.IO;

namespace ONYR.Content.Build;

/// <summary>
/// Fingerprints of the source code that makes content, as it was when the builder was compiled.
/// A part is made again only when the code that makes it has changed, not whenever an assembly has.
/// </summary>
internal static class MakingCode
{
    private static readonly string[] files = Read();

    /// <summary>All code that the builder can run.</summary>
    public static string All { get; } = Of("");

    /// <summary>
    /// The files whose paths below <c>src/</c> begin with one of these, the versions of the libraries, and for code that writes the fonts.
    /// </summary>
    public static string Of(params string[] beginnings) => Of(file => beginnings.Any(beginning => file.StartsWith(beginning)));

    public static string Of(Func<string, bool> takesPath) => files
        .Where(file => takesPath(file) || file.StartsWith("../"))
        .Aggregate(new Fingerprint().Add(takesPath("content/art/Lettering.cs") ? Art.Lettering.Fonts : ""), (sum, file) =>
            sum.Add(file)).ToString();

    /// <summary>One line for each file: its path below <c>src/</c>, then its hash.</summary>
    private static string[] Read()
    {
        using var list = new StreamReader(typeof(MakingCode).Assembly.GetManifestResourceStream("making-code")!);
        return [.. list.ReadToEnd().Split(['\r', '\n'], StringSplitOptions.RemoveEmptyEntries)
            .Select(line => line.Replace('\\', '/')["../".Length..]).Order(StringComparer.Ordinal)];
    }
}
