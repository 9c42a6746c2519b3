using System.Security.Cryptography;

namespace ONYR.Server.Storage;

/// <summary>With this id and its password another installation may take the account over.</summary>
[Stored("Transfer")]
public sealed class Transfer : Guesses
{
    public const int IdLength = 10;

    public string Id { get; set; } = "";
    public byte[]? Hash { get; set; }
    public byte[] Salt { get; set; } = [];

    /// <summary>Wrong old passwords at a change. They count apart, so that a stranger's guesses don't lock the owner out.</summary>
    public Guesses AtChange { get; set; } = new();

    public void Take(string password, PasswordHashes hashes)
    {
        Salt = hashes.NewSalt;
        (Hash, Tries, LockedUntil, AtChange) = (hashes.Of(password, Salt), 0, default, new());
    }

    public bool Accepts(string? password, PasswordHashes hashes) =>
        Hash is not null && CryptographicOperations.FixedTimeEquals(Hash, hashes.Of(password ?? "", Salt));
}
