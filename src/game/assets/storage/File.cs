using System.IO;
using System.Text;
using System.Text.Json;
using Disk = System.IO.File;

namespace Plovak.Brova.Client.Util.IO;

/// <summary>Marks a record that may be kept in a file of its own.</summary>
public interface ISerializableData;

/// <summary>Whole files: records, texts and bytes. Missing ones are empty or none; folders are made on the way.</summary>
public static partial class File
{
    private static readonly JsonSerializerOptions options = new() { IncludeFields = true };

    /// <summary>Fails on bytes that are no text.</summary>
    public static readonly Encoding DefaultEncoding = new UTF8Encoding(encoderShouldEmitUTF8Identifier: false, throwOnInvalidBytes: true);

    /// <summary>None when there is no file, or when it is damaged.</summary>
    public static T? ReadSerialize<T>(string filePath) where T : class, ISerializableData
    {
        if (!IsExists(filePath)) return null;
        try { return JsonSerializer.Deserialize<T>(Disk.ReadAllBytes(filePath), options); }
        catch (JsonException e)
        {
            Debug.LogError(e.Message);
            return null;
        }
    }

    public static void WriteSerialize(string filePath, ISerializableData serializableData) =>
        WriteByte(filePath, JsonSerializer.SerializeToUtf8Bytes(serializableData, serializableData.GetType(), options));

    /// <summary>Reads line by line while someone walks through them.</summary>
    public static IEnumerable<string> ReadTextAsync(string filePath, Encoding? encode = null)
    {
        if (!IsExists(filePath)) yield break;
        using var reader = new StreamReader(filePath, encode ?? DefaultEncoding);
        while (reader.ReadLine() is { } line) yield return line;
    }

    public static void WriteByte(string filePath, byte[] bytes)
    {
        MakeFolder(filePath);
        SafeFile.Write(filePath, bytes);
    }

    public static bool IsExists(string filePath) => Disk.Exists(filePath);

    private static void MakeFolder(string filePath)
    {
        if (Path.GetDirectoryName(filePath) is { Length: > 0 } folder) Directory.Create(folder);
    }
}
