using System.Security.Cryptography;
using System.Text;
using Plovak.Brova.Client.Security;

namespace ONYR.Server.Protocol;

/// <summary>Who sent a request, by its signed claims. The account is there only when the sender has proved to know its key.</summary>
internal sealed class ApiCaller
{
    public required string Vector { get; init; }
    public required string? Token { get; init; }
    public required string? CallId { get; init; }
    public required string? AppVersion { get; init; }
    public required long ClaimedUserId { get; init; }
    public required ServiceState Service { get; init; }
    public Account? Account { get; private set; }

    /// <summary>Whose token the answer brings: the caller's, or that of the player who has just signed in.</summary>
    public long? TokenOwner { get; set; }

    /// <summary>The caller has lost the account that it names to another device since it signed in.</summary>
    public bool IsLeftBehind { get; private set; }

    /// <summary>The account that the caller names has another key by now.</summary>
    public bool IsSignedOut { get; private set; }

    /// <summary>Encrypts the bodies of both directions.</summary>
    public byte[] Key => Account?.Key ?? OnyrSetting.COMMON_CRYPTO_KEY;

    public static ApiCaller Read(ApiRequest request, Store store)
    {
        var claims = JsonWebToken.Decode(request.Headers.GetValueOrDefault("X-APPLICATION-HEADER", ""),
            OnyrSetting.JSON_WEB_TOKEN_ENCODE_KEY);
        var caller = new ApiCaller
        {
            Vector = Text("Vector") ?? "",
            Token = Text("OneTimeToken"),
            CallId = Text(ApiClient.CallIdClaim),
            AppVersion = Text("Version"),
            ClaimedUserId = claims.GetValueOrDefault("UserId") as long? ?? 0,
            Service = store.Find<ServiceState>(0) ?? new(),
        };
        if (Text("Hash") is { } hash && store.Find<Account>(caller.ClaimedUserId) is { } account)
        {
            if (Proves(account.Key)) (caller.Account, caller.TokenOwner) = (account, account.Id);
            else (caller.IsSignedOut, caller.IsLeftBehind) = (true, Proves(account.KeyLeftBehind));

            bool Proves(byte[]? key) => key is not null && CryptographicOperations.FixedTimeEquals(
                Encoding.UTF8.GetBytes(Convert.ToHexStringLower(SHA512.HashData([.. key, .. Encoding.UTF8.GetBytes(caller.Vector)]))),
                Encoding.UTF8.GetBytes(hash));
        }
        return caller;

        string? Text(string claim) => claims.GetValueOrDefault(claim) as string;
    }
}
