using System.Text;
using System.Text.Json;
using System.Text.Json.Serialization;
using Core.Extensions;

namespace ONYR.Data.BigBattle.Sync;

/// <summary>A member's name and its number, both in their quotes.</summary>
public readonly record struct ReplacementPair(string original, string shorter);

/// <summary>
/// Writes and reads the text of snapshots: JSON in which numbers stand for the members' names, but for those without one. No value is a
/// text that could be taken for a name.
/// </summary>
public static class JsonHelper
{
    private static readonly JsonSerializerOptions options =
        new() { IncludeFields = true, NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals };

    private static readonly ReplacementPair[] replacementPairArray =
        [.. Enum.GetValues<BigBattleSyncDataKey>()
            .Select(key => new ReplacementPair($"\"{key.ToString().SnakeToLowerCamel()}\"", $"\"{(int)key}\""))];

    public static string ReplaceToShort(string json) =>
        replacementPairArray.Aggregate(new StringBuilder(json), (text, pair) => text.Replace(pair.original, pair.shorter)).ToString();

    public static string ReplaceToOriginal(string json) =>
        replacementPairArray.Aggregate(new StringBuilder(json), (text, pair) => text.Replace(pair.shorter, pair.original)).ToString();

    /// <summary>Nothing gives the empty text.</summary>
    public static string Write<T>(T? record) where T : class =>
        record is null ? "" : ReplaceToShort(JsonSerializer.Serialize(record, options));

    /// <exception cref="JsonException">The text is no such record.</exception>
    public static T Read<T>(string json) where T : class =>
        JsonSerializer.Deserialize<T>(ReplaceToOriginal(json), options) ?? throw new JsonException("The text holds no record.");
}
