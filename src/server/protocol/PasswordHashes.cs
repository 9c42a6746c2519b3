using System.Security.Cryptography;

namespace ONYR.Server.Protocol;

/// <summary>
/// Works out the hashes of one request's passwords. That takes long on purpose, so nobody may wait for it: an action that lacks a hash is
/// called off, and runs anew once the hash is there.
/// </summary>
public sealed class PasswordHashes
{
    private const int Rounds = 100_000, HashLength = 32;

    private readonly Dictionary<(string Password, string Salt), byte[]> known = [];
    private (string Password, byte[] Salt) wanted;

    public sealed class MissingException : Exception;

    public bool IsFirstRun => known.Count == 0;

    /// <summary>For a new password; the same in all runs of the action.</summary>
    public byte[] NewSalt { get; } = RandomNumberGenerator.GetBytes(16);

    public byte[] Of(string password, byte[] salt)
    {
        if (known.TryGetValue((password, Convert.ToHexString(salt)), out var hash)) return hash;
        wanted = (password, salt);
        throw new MissingException();
    }

    public void WorkOutWanted() => known[(wanted.Password, Convert.ToHexString(wanted.Salt))] =
        Rfc2898DeriveBytes.Pbkdf2(wanted.Password, wanted.Salt, Rounds, HashAlgorithmName.SHA256, HashLength);
}
