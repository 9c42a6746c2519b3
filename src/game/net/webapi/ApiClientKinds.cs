using System.Security.Cryptography;
using System.Text;

namespace Plovak.Brova.Client.Network.WebAPI.Base;

/// <summary>Calls of a signed-in player, under the player's own key.</summary>
public abstract class GameApiClient<T> : ApiClientBase<T> where T : GameApiClient<T>, new()
{
    protected override byte[] CryptoKey => UserContext.CryptoKey;
    protected override Dictionary<string, object?> HttpApplicationHeader =>
        new() { ["UserId"] = UserContext.UserId, ["Hash"] = CreateHashCode() };

    /// <summary>Proves that the sender has the player's key.</summary>
    private string CreateHashCode() => Convert.ToHexStringLower(SHA512.HashData([.. CryptoKey, .. Encoding.UTF8.GetBytes(RandomIv)]));
}

/// <summary>Calls that are made before the player has a key.</summary>
public abstract class ApplicationApiClient<T> : ApiClientBase<T> where T : ApplicationApiClient<T>, new()
{
    protected override byte[] CryptoKey => WebApiSettings.CommonCryptoKey;

    /// <summary>The player's id as a claim, if there is one.</summary>
    protected static Dictionary<string, object?>? ClaimUser() =>
        UserContext.UserId is not 0 and var id ? new() { ["UserId"] = id } : null;
}

/// <summary>Calls to the debug pages of the server, never encrypted.</summary>
public abstract class DebugGameApiClient<T> : ApiClientBase<T> where T : DebugGameApiClient<T>, new()
{
    protected override byte[] CryptoKey => UserContext.CryptoKey;
    protected override bool IsDebugApi => true;
}
