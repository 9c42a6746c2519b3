using System.IO;
using System.Text;
using System.Text.Json;
using Disk = System.IO.File;

namespace Plovak.Brova.Client.Util.IO;

/// <summary>Marks a record that may be kept in a file of its own.</summary>
public interface ISerializableData;

/// <summary>Whole files: records, texts and bytes. Missing ones are empty or none; folders are made on the way.</summary>
public static class File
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

    public static string[] ReadText(string filePath, Encoding? encode = null) => [.. ReadTextAsync(filePath, encode)];

    /// <summary>Reads line by line while someone walks through them.</summary>
    public static IEnumerable<string> ReadTextAsync(string filePath, Encoding? encode = null)
    {
        if (!IsExists(filePath)) yield break;
        using var reader = new StreamReader(filePath, encode ?? DefaultEncoding);
        while (reader.ReadLine() is { } line) yield return line;
    }

    public static void WriteText(string filePath, string text, bool isAppend = false, Encoding? encode = null)
    {
        if (!isAppend)
        {
            WriteByte(filePath, (encode ?? DefaultEncoding).GetBytes(text));
            return;
        }
        MakeFolder(filePath);
        Disk.AppendAllText(filePath, text, encode ?? DefaultEncoding);
    }

    public static void WriteText(string filePath, IEnumerable<string> lines, bool isAppend = false, Encoding? encode = null) =>
        WriteText(filePath, string.Concat(lines.Select(line => line + "\n")), isAppend, encode);

    /// <summary>Writes a line a frame.</summary>
    public static IEnumerator WriteTextAsync(string filePath, IEnumerable<string> lines, bool isAppend = false, Encoding? encode = null)
    {
        MakeFolder(filePath);
        using var writer = new StreamWriter(filePath, isAppend, encode ?? DefaultEncoding) { NewLine = "\n" };
        foreach (var line in lines)
        {
            writer.WriteLine(line);
            yield return null;
        }
    }

    public static byte[]? ReadByte(string filePath) => IsExists(filePath) ? Disk.ReadAllBytes(filePath) : null;

    public static void WriteByte(string filePath, byte[] bytes)
    {
        MakeFolder(filePath);
        SafeFile.Write(filePath, bytes);
    }

    public static bool IsExists(string filePath) => Disk.Exists(filePath);

    /// <summary>Nothing happens without a source.</summary>
    public static void Copy(string sourcePath, string destPath, bool isOverwrite)
    {
        if (!IsExists(sourcePath)) return;
        MakeFolder(destPath);
        Disk.Copy(sourcePath, destPath, isOverwrite);
    }

    public static long Size(string filePath) => IsExists(filePath) ? new FileInfo(filePath).Length : 0;

    public static DateTime GetLastWriteTime(string path) => Disk.GetLastWriteTime(path);

    private static void MakeFolder(string filePath)
    {
        if (Path.GetDirectoryName(filePath) is { Length: > 0 } folder) Directory.Create(folder);
    }
}
