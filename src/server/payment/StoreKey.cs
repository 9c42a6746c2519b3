using System.Security.Cryptography;
using System.Text;
using System.Text.Json;

namespace ONYR.Server.Storage;

/// <summary>
/// Tells real sales from invented ones by the store's signature. Without a store of its own (ONYR_STORE_PUBLIC_KEY)
/// the server makes a key pair and sells itself.
/// </summary>
[Stored("StoreKey")]
public sealed class StoreKey
{
    public static readonly JsonSerializerOptions Format = new() { IncludeFields = true };

    /// <summary>Base64 of an RSA public key.</summary>
    public string PublicKey { get; set; } = "";
    public byte[]? PrivateKey { get; set; }

    public bool CanSign => PrivateKey is not null;

    public static StoreKey Of(Store store)
    {
        if (OnyrSetting.STORE_PUBLIC_KEY is { Length: > 0 } foreign) return new() { PublicKey = foreign };
        if (store.Find<StoreKey>(0) is { } kept) return kept;
        using var pair = RSA.Create(2048);
        var made = new StoreKey
        {
            PublicKey = Convert.ToBase64String(pair.ExportSubjectPublicKeyInfo()),
            PrivateKey = pair.ExportPkcs8PrivateKey()
        };
        store.Save(made, 0);
        return made;
    }

    public string Sign(string data)
    {
        using var key = RSA.Create();
        key.ImportPkcs8PrivateKey(PrivateKey, out _);
        return Convert.ToBase64String(key.SignData(Encoding.UTF8.GetBytes(data), HashAlgorithmName.SHA256, RSASignaturePadding.Pkcs1));
    }

    /// <summary>The sale that the store has signed, or none when it has not.</summary>
    public StorePurchase? Read(string? data, string? signature)
    {
        if (data is null || signature is null) return null;
        using var key = RSA.Create();
        key.ImportSubjectPublicKeyInfo(Convert.FromBase64String(PublicKey), out _);
        var bytes = new byte[signature.Length];
        return Convert.TryFromBase64String(signature, bytes, out var length)
            && key.VerifyData(Encoding.UTF8.GetBytes(data), bytes.AsSpan(0, length), HashAlgorithmName.SHA256, RSASignaturePadding.Pkcs1)
                ? JsonSerializer.Deserialize<StorePurchase>(data, Format)
                : null;
    }
}
