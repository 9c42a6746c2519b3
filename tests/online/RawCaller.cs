using System;
using System.Collections.Generic;
using System.Linq;
using System.Net.Http;
using ONYR.Config;
using ONYR.Data.WebAPI.Maintenance;
using Plovak.Brova.Client.Network.WebAPI;
using Plovak.Brova.Client.Runtime;
using Plovak.Brova.Client.Security;

namespace ONYR.Tests;

/// <summary>Posts any bytes under the signed header of the running world's player, as a changed client could.</summary>
public sealed class RawCaller(string address)
{
    private static readonly HttpClient client = new();

    /// <summary>In place of the usual ones, or beside them.</summary>
    public Dictionary<string, string> Headers { get; } = [];

    /// <summary>Encrypts the body as the game would, and gives the answer's return code.</summary>
    public long Post(string path, byte[] body) =>
        PostAsItIs(path, AesCrypto.Encrypt(MaintenanceApiClient.Instance.RandomIv, UserContext.CryptoKey, body));

    /// <summary>The same under the key that everybody has. It proves no player, but can claim to be one.</summary>
    public long PostAsStranger(string path, byte[] body, long claimed = 0)
    {
        var vector = ApiClient.GenerateRandomInitializeVector();
        var claims = new Dictionary<string, object?> { ["Vector"] = vector, ["UserId"] = claimed };
        Headers["X-APPLICATION-HEADER"] = JsonWebToken.Encode(claims, OnyrSetting.JSON_WEB_TOKEN_ENCODE_KEY);
        try { return PostAsItIs(path, AesCrypto.Encrypt(vector, OnyrSetting.COMMON_CRYPTO_KEY, body)); }
        finally { Headers.Remove("X-APPLICATION-HEADER"); }
    }

    /// <summary>The return code, or the HTTP status of an answer that has none.</summary>
    public long PostAsItIs(string path, byte[] body)
    {
        using var request = new HttpRequestMessage(HttpMethod.Post, $"{address}/{path}") { Content = new ByteArrayContent(body) };
        // The server refuses a body that is too large unread, and its answer would be lost while the body is still being sent.
        request.Headers.ExpectContinue = body.Length > 100_000;
        foreach (var (name, value) in Headers.UnionBy(MaintenanceApiClient.GetHttpRequestHeader(), header => header.Key))
            if (!request.Headers.TryAddWithoutValidation(name, value)) request.Content.Headers.TryAddWithoutValidation(name, value);
        using var response = client.Send(request);
        if (!response.Headers.TryGetValues("X-APPLICATION-HEADER", out var tokens)) return (long)response.StatusCode;
        return Convert.ToInt64(JsonWebToken.Decode(tokens.Single(), OnyrSetting.JSON_WEB_TOKEN_ENCODE_KEY)["Code"]);
    }
}
