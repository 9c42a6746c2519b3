/*
 * Issues tokens that carry their own claim, signed with the secret, and checks them by computing
 * the signature again, so both methods must share the secret and the byte layout.
 */
using System.Buffers.Binary;
using System.Buffers.Text;
using System.Security.Cryptography;

namespace ONYR.Server.Protocol;

/// <summary>
/// Makes and checks the tokens that tie a request to the answer before it. They prove themselves, so none is stored.
/// </summary>
public sealed class OneTimeTokens(byte[] secret)
{
    public static readonly TimeSpan Lifetime = TimeSpan.FromDays(1);

    /// <summary>
    /// Account (8 bytes), Unix seconds (8) and random bytes (8); the 32 of the HMAC follow, which
    /// makes 56.
    /// </summary>
    private const int ClaimLength = 24;

    public string Issue(long account, DateTimeOffset now)
    {
        Span<byte> token = stackalloc byte[ClaimLength + HMACSHA256.HashSizeInBytes];
        BinaryPrimitives.WriteInt64BigEndian(token, account);
        BinaryPrimitives.WriteInt64BigEndian(token[8..], now.ToUnixTimeSeconds());
        RandomNumberGenerator.Fill(token[16..ClaimLength]);
        HMACSHA256.HashData(secret, token[..ClaimLength], token[ClaimLength..]);
        return Base64Url.EncodeToString(token);
    }

    public bool IsValid(string? token, long account, DateTimeOffset now)
    {
        Span<byte> bytes = stackalloc byte[ClaimLength + HMACSHA256.HashSizeInBytes];
        // A longer token would make the decoding throw, as the buffer holds exactly 56 bytes.
        if (token is null || !Base64Url.IsValid(token, out var length) || length != bytes.Length) return false;
        Base64Url.DecodeFromChars(token, bytes);
        // The signature comes first, because unsigned bytes could hold a time that
        // FromUnixTimeSeconds throws on.
        return CryptographicOperations.FixedTimeEquals(HMACSHA256.HashData(secret, bytes[..ClaimLength]), bytes[ClaimLength..])
            && BinaryPrimitives.ReadInt64BigEndian(bytes) == account
            && now - DateTimeOffset.FromUnixTimeSeconds(BinaryPrimitives.ReadInt64BigEndian(bytes[8..])) < Lifetime;
    }
}
