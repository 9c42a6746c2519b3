using System.Reflection;
using System.Security.Cryptography;
using System.Text;

namespace ONYR.Server;

/// <summary>Tells whether two games understand each other: a digest of all records that travel between them.</summary>
public static class WireVersion
{
    public const string Path = "/version";

    private static readonly Lazy<string> own = new(Digest);

    public static string Own => own.Value;

    private static string Digest()
    {
        var text = new StringBuilder();
        foreach (var type in typeof(RpcAttribute).Assembly.GetTypes().Where(Travels).OrderBy(type => type.FullName, StringComparer.Ordinal))
        {
            text.Append(type.FullName);
            foreach (var member in type.GetMembers(BindingFlags.Instance | BindingFlags.Public | BindingFlags.DeclaredOnly)
                .Where(member => member is FieldInfo or PropertyInfo).Select(member => $" {member}").Order(StringComparer.Ordinal))
                text.Append(member);
            text.Append('\n');
        }
        return Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(text.ToString())));
    }

    private static bool Travels(Type type) => type.IsDefined(typeof(RpcAttribute), inherit: false)
        || typeof(IApiRequestData).IsAssignableFrom(type) || typeof(IApiResponseData).IsAssignableFrom(type);
}
