using System.Reflection;
using System.Security.Cryptography;
using System.Text;

namespace ONYR.Server;

/// <summary>
/// Tells whether two games understand each other: a digest of all records that travel between them, by the names that they have there.
/// </summary>
public static class WireVersion
{
    public const string Path = "/version";

    /// <summary>Goes both ways: the sender's <see cref="Number"/>.</summary>
    public const string Header = "Onyr-Version";

    /// <summary>Rooms keep these as texts.</summary>
    private static readonly Type[] inTexts = [typeof(RoomPartyInfoList), typeof(RoomMatchingCondition), typeof(BattleData)];

    private static readonly Lazy<string> own =
        new(() => DigestOf([.. typeof(RpcAttribute).Assembly.GetTypes().Where(Travels), .. inTexts]));

    public static string Own => own.Value;

    /// <summary>What all who play together must have alike: the records, and the content of which each has made files of its own.</summary>
    public static string With(string contentFolder) => $"{Own}.{ServedContent.VersionIn(contentFolder)}";

    /// <summary>As the title shows it. It rises with each change of what travels, and so tells which of two games is older.</summary>
    public static string Number { get; } = typeof(RpcAttribute).Assembly.GetName().Version!.ToString(3);

    /// <summary>What to do about a game whose records are others.</summary>
    /// <param name="number">What it says of itself. The oldest say nothing.</param>
    public static string Advise(string? number) =>
        (Version.TryParse(number, out var other) ? other.CompareTo(Version.Parse(Number)) : -1) switch
        {
            < 0 => "It is older than the one here, and has to be updated: README.md says how.",
            > 0 => "The one here is older, and has to be updated: README.md says how.",
            _ => "All who play together need the same one, down to its tables and stages: update both. README.md says how.",
        };

    /// <summary>Also of all that lies inside of them: what a guest has under another name would be lost without a word.</summary>
    internal static string DigestOf(params IEnumerable<Type> records)
    {
        var (next, met, lines) = (new Queue<Type>(records), new HashSet<Type>(), new List<string>());
        while (next.TryDequeue(out var type))
        {
            foreach (var part in type.IsArray ? [type.GetElementType()!] : type.GetGenericArguments()) next.Enqueue(part);
            if (type.IsArray || type.Namespace!.StartsWith(nameof(System)) || !met.Add(type)) continue;
            var values = ValuesOf(type).ToList();
            foreach (var (_, kind) in values) next.Enqueue(kind);
            lines.Add(string.Join(' ', values.Select(value => $"{value.Name}:{NameOf(value.Type)}").Order(StringComparer.Ordinal)
                .Prepend(type.Name)));
        }
        lines.Sort(StringComparer.Ordinal);
        return Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(string.Join('\n', lines))));
    }

    private static IEnumerable<(string Name, Type Type)> ValuesOf(Type type) =>
        type.IsEnum ? Enum.GetNames(type).Select(name => ($"{name}={Enum.Parse(type, name):d}", Enum.GetUnderlyingType(type)))
        : type.IsDefined(typeof(RpcAttribute), inherit: false) ? RpcCodec.Find(type.Name)!.Values
        : ObjectPacker.ValuesOf(type);

    private static string NameOf(Type type) => type.Name + string.Concat(type.GetGenericArguments().Select(NameOf));

    private static bool Travels(Type type) => type.IsDefined(typeof(RpcAttribute), inherit: false)
        || typeof(IApiRequestData).IsAssignableFrom(type) || typeof(IApiResponseData).IsAssignableFrom(type);
}
