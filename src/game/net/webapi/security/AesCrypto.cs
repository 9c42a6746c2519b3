/*
 * Encrypts and decrypts bytes with a 32-byte key. Both directions get a fresh Aes from
 * CreateManager and dispose of it after one call, so no state is shared between calls.
 */
using System.Security.Cryptography;
using System.Text;

namespace Plovak.Brova.Client.Security;

/// <summary>AES-256 in CBC mode with PKCS#7 padding. The initialisation vector is a text of 16 characters.</summary>
public static class AesCrypto
{
    public static byte[] Encrypt(string iv, byte[] key, string text) => Encrypt(iv, key, Encoding.UTF8.GetBytes(text));

    public static byte[] Encrypt(string iv, byte[] key, byte[] bytes)
    {
        using var aes = CreateManager(iv, key);
        return aes.EncryptCbc(bytes, aes.IV);
    }

    public static byte[] Decrypt(string iv, byte[] key, byte[] bytes)
    {
        using var aes = CreateManager(iv, key);
        return aes.DecryptCbc(bytes, aes.IV);
    }

    /// <summary>
    /// The caller owns the returned object and must dispose of it.
    /// </summary>
    public static Aes CreateManager(string iv, byte[] key)
    {
        // Aes itself would also take keys of 16 or 24 bytes; this check keeps AES-256 the only
        // choice.
        if (key.Length != 32) throw new CryptographicException("The key must have 32 bytes.");
        var aes = Aes.Create();
        aes.Key = key;
        // The vector must come to 16 bytes in UTF-8, so a character outside ASCII makes it too
        // long and the setter throws.
        aes.IV = Encoding.UTF8.GetBytes(iv);
        return aes;
    }
}
