using System.IO;
using System.IO.Compression;

namespace ONYR.Engine;

/// <summary>
/// Finds files by name in the archives bound to it, the archive bound last first.
/// An archive is read whole when it is bound, so that its file may be replaced or deleted meanwhile.
/// </summary>
public sealed class ArchiveBinder
{
    private readonly List<(uint Id, Dictionary<string, byte[]> Files)> bindings = [];
    private uint lastId;

    /// <summary>Binds the archive at the path and gives its id, or 0 and what went wrong.</summary>
    public uint Bind(string path, out string error)
    {
        error = "";
        try
        {
            using var archive = ZipFile.OpenRead(path);
            var files = new Dictionary<string, byte[]>();
            foreach (var entry in archive.Entries) files[entry.FullName] = entry.Read();
            bindings.Add((++lastId, files));
            return lastId;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or InvalidDataException)
        {
            error = e.Message;
            return 0;
        }
    }

    public void Unbind(uint id) => bindings.RemoveAll(binding => binding.Id == id);

    public bool IsBound(uint id) => bindings.Exists(binding => binding.Id == id);

    public void UnbindAll() => bindings.Clear();

    /// <summary>The file's bytes, or none when no bound archive holds it.</summary>
    public byte[]? Load(string fileName)
    {
        for (var i = bindings.Count - 1; i >= 0; i--)
            if (bindings[i].Files.TryGetValue(fileName, out var bytes)) return bytes;
        return null;
    }
}
