namespace Plovak.Brova.Client.Network.WebAPI;

internal static class ListVersions
{
    /// <summary>A version of two parts is read as a number, so 1.10 becomes 1.1: the lists are named so.</summary>
    public static string? Normalise(string? version) =>
        version?.Split('.').Length == 2 && float.TryParse(version, out var number) ? number.ToString("G7") : version;
}
