using System.Security.Cryptography;

namespace ONYR.Server.Storage;

/// <summary>With this id and its password another installation may take the account over.</summary>
[Stored("Transfer")]
public sealed class Transfer : Guesses
{
    public const int IdLength = 10;

    private const int Rounds = 100_000, HashLength = 32;

    public string Id { get; set; } = "";
    public byte[]? Hash { get; set; }
    public byte[] Salt { get; set; } = [];

    /// <summary>Wrong old passwords at a change. They count apart, so that a stranger's guesses don't lock the owner out.</summary>
    public Guesses AtChange { get; set; } = new();

    public void Take(string password)
    {
        Salt = RandomNumberGenerator.GetBytes(16);
        (Hash, Tries, LockedUntil, AtChange) = (HashOf(password), 0, default, new());
    }

    public bool Accepts(string? password) => Hash is not null && CryptographicOperations.FixedTimeEquals(Hash, HashOf(password ?? ""));

    private byte[] HashOf(string password) => Rfc2898DeriveBytes.Pbkdf2(password, Salt, Rounds, HashAlgorithmName.SHA256, HashLength);
}
