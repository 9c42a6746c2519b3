using System.Security.Cryptography;

namespace ONYR.Server.Storage;

/// <summary>What only this server knows. It is made with the server's first start and never leaves it.</summary>
[Stored("Secrets")]
public sealed class Secrets
{
    /// <summary>Signs the one-time tokens.</summary>
    public byte[] TokenKey { get; set; } = RandomNumberGenerator.GetBytes(32);

    public static Secrets Of(Store store)
    {
        if (store.Find<Secrets>(0) is { } kept) return kept;
        var made = new Secrets();
        store.Save(made, 0);
        return made;
    }
}
