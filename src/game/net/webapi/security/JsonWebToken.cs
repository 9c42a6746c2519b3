/*
 * Writes and reads tokens of three Base64Url parts joined by dots: header, payload and signature.
 * Encode signs the first two parts with HMAC-SHA256, and Decode computes that signature again
 * before it reads any claim. Failures of form or signature reach the caller as
 * JsonWebTokenException.
 */
using System.Buffers.Text;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;

namespace Plovak.Brova.Client.Security;

/// <summary>A signed set of claims in compact form (RFC 7519, HS256).</summary>
public static class JsonWebToken
{
    private static readonly string header = Base64Url.EncodeToString("""{"typ":"JWT","alg":"HS256"}"""u8);

    public static string Encode(IReadOnlyDictionary<string, object?> claims, string key)
    {
        var signed = header + "." + Base64Url.EncodeToString(JsonSerializer.SerializeToUtf8Bytes(claims));
        return signed + "." + Base64Url.EncodeToString(Sign(signed, key));
    }

    /// <summary>
    /// Texts, 64-bit integers, floats, booleans and nulls by name. Throws when the token is malformed or its signature wrong.
    /// </summary>
    public static Dictionary<string, object?> Decode(string token, string key)
    {
        try
        {
            // Anything but exactly three parts is refused, so a.b fails as a.b.c.d does.
            if (token.Split('.') is not [var head, var payload, var signature]) throw new JsonWebTokenException("The token is malformed.");
            if (JsonDocument.Parse(Base64Url.DecodeFromChars(head)).RootElement.GetProperty("alg").GetString() != "HS256")
                throw new JsonWebTokenException("The token's algorithm is not HS256.");
            // The signature is computed over the text as received, not over JSON written anew,
            // because other spacing or order would change the bytes. Signatures of unequal length
            // count as different.
            if (!CryptographicOperations.FixedTimeEquals(Sign(head + "." + payload, key), Base64Url.DecodeFromChars(signature)))
                throw new JsonWebTokenException("The token's signature is wrong.");
            // A claim name that occurs twice makes ToDictionary throw an ArgumentException, which
            // the catch below turns into a malformed token.
            return JsonDocument.Parse(Base64Url.DecodeFromChars(payload)).RootElement.EnumerateObject()
                .ToDictionary(claim => claim.Name, claim => ValueOf(claim.Value));
        }
        catch (Exception e) when (e is FormatException or JsonException or KeyNotFoundException or InvalidOperationException
            or ArgumentException)
        {
            // The exceptions thrown on purpose above are not of the listed types, so they pass the
            // filter with their own messages.
            throw new JsonWebTokenException("The token is malformed.", e);
        }
    }

    private static byte[] Sign(string text, string key) => HMACSHA256.HashData(Encoding.UTF8.GetBytes(key), Encoding.ASCII.GetBytes(text));

    /// <summary>
    /// 5 comes back as a long and 1.5 as a double. Without the cast to object the conditional would
    /// turn both into doubles. Arrays and objects come back as their JSON text.
    /// </summary>
    private static object? ValueOf(JsonElement value) => value.ValueKind switch
    {
        JsonValueKind.String => value.GetString(),
        JsonValueKind.Number => value.TryGetInt64(out var whole) ? (object)whole : value.GetDouble(),
        JsonValueKind.True => true,
        JsonValueKind.False => false,
        JsonValueKind.Null => null,
        _ => value.GetRawText(),
    };
}

public sealed class JsonWebTokenException(string message, Exception? inner = null) : Exception(message, inner);
