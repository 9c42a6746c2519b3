using System.Security.Cryptography;

namespace Plovak.Brova.Client.Security;

public static class PasswordHelper
{
    /// <summary>Characters that nobody can guess, each drawn from the candidates.</summary>
    public static string Generate(int length, string? candidacyChars = null) =>
        new(RandomNumberGenerator.GetItems<char>(candidacyChars ?? "0123456789abcdefghijklmnopqrstuvwxyz", Math.Max(0, length)));
}
