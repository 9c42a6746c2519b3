using System.Security.Cryptography;
using System.Text;

namespace Engine.Extensions;

/// <summary>AES-128 in CBC mode, filled up with zeros. Decrypted data keeps the zeros at its end.</summary>
public static class AesHelper
{
    public static byte[] Encrypt(byte[] data, byte[] key, byte[] iv)
    {
        using var aes = CreateRijndael();
        aes.Key = key;
        return aes.EncryptCbc(data, iv, aes.Padding);
    }

    public static byte[] Decrypt(byte[] data, byte[] key, byte[] iv)
    {
        using var aes = CreateRijndael();
        aes.Key = key;
        return aes.DecryptCbc(data, iv, PaddingMode.None);
    }

    /// <summary>The result is a line of Base64, fit for a preference.</summary>
    public static string Encrypt(string data, string key, string iv) => Convert.ToBase64String(Encrypt(Bytes(data), Bytes(key), Bytes(iv)));

    public static string Decrypt(string data, string key, string iv) =>
        Encoding.UTF8.GetString(Decrypt(Convert.FromBase64String(data), Bytes(key), Bytes(iv)));

    public static Aes CreateRijndael(int keySize = 128, int blockSize = 128)
    {
        var aes = Aes.Create();
        aes.KeySize = keySize;
        aes.BlockSize = blockSize;
        aes.Padding = PaddingMode.Zeros;
        aes.Mode = CipherMode.CBC;
        return aes;
    }

    private static byte[] Bytes(string text) => Encoding.UTF8.GetBytes(text);
}
