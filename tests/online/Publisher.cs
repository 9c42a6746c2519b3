using System;
using System.Collections.Generic;
using System.IO;
using System.IO.Hashing;
using System.Text;
using ONYR.Engine;

namespace ONYR.Tests;

/// <summary>Puts packages on the test's content server, with their list and manifest.</summary>
public sealed class Publisher(string content, Wire wire)
{
    private readonly List<string> manifest = [];

    public Publisher(ClientAndServer game) : this(game.Content, game.Wire) { }

    /// <summary>Of the download list. Tests may add some that don't fit.</summary>
    public List<string> Lines { get; } = [];

    /// <summary>Of the packages that are added.</summary>
    public int Version { get; set; } = 1;

    public string Url => wire.Address + "/static/";

    private string Folder => Path.Combine(content, "AssetBundle", "StandAlone");

    public string FileOf(string package) => Path.Combine(Folder, "default", $"{package}_{Version}");

    /// <param name="name">Of the package.</param>
    /// <param name="text">What its one asset says.</param>
    /// <param name="point">When the game fetches it: a <c>ContentsDownloadPoint</c>.</param>
    /// <param name="needs">Packages that it can't do without.</param>
    /// <param name="damage">Changes the file after its sum was taken.</param>
    public void Add(string name, string text = "hello", int point = 1, string[]? needs = null, Func<byte[], byte[]>? damage = null) =>
        Add(name, [new("text", "words", Encoding.UTF8.GetBytes(text))], point, needs, damage);

    public void Add(string name, PackageEntry[] assets, int point = 1, string[]? needs = null, Func<byte[], byte[]>? damage = null)
    {
        var file = PackageFile.Write(name, needs ?? [], assets);
        Lines.Add($"{name},{Version},2026-01-01,{Crc32.HashToUInt32(file)},{point},,{file.Length}");
        manifest.Add(string.Join(' ', [name, "0", .. needs ?? []]));
        Directory.CreateDirectory(Path.Combine(Folder, "default"));
        File.WriteAllBytes(FileOf(name), damage?.Invoke(file) ?? file);
    }

    /// <summary>A package with a picture of its own name, in one colour.</summary>
    public void AddPicture(string name, int size = 8) => Add(name, [new("texture", name, new TextureData(size, size).Encode())]);

    public void Publish()
    {
        Directory.CreateDirectory(Folder);
        File.WriteAllText(Path.Combine(Folder, "downloadlist_standalone_1"), string.Join('\n', Lines));
        File.WriteAllBytes(Path.Combine(Folder, "manifest_standalone_1"),
            PackageFile.Write("manifest", [],
                [new("manifest", "assetbundlemanifest", Encoding.UTF8.GetBytes(string.Join('\n', manifest)))]));
    }
}
