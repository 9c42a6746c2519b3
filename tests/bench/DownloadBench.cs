/*
 * Times the client's package downloader against parallel HttpClient downloads from the same server
 * in this process. The constructor does what isn't timed, in an order that matters: packages are
 * published, the server starts on their folder, the caller signs up, and the download list is
 * fetched. Ours and Bare each begin by deleting what their last round stored, so that every round
 * downloads all packages again.
 */
using System;
using System.IO;
using System.IO.Hashing;
using System.Linq;
using System.Net.Http;
using System.Threading.Tasks;
using ONYR.Engine;
using ONYR.Server;
using Plovak.Brova.Client.AssetBundle;

namespace ONYR.Bench;

/// <summary>Downloads and checks 200 packages while frames go on, beside bare parallel downloads of the same files.</summary>
internal sealed class DownloadBench : IDisposable
{
    private const int Packages = 200;

    private readonly string folder = Directory.CreateTempSubdirectory("onyr-bench-").FullName;
    private readonly string[] names = [.. Enumerable.Range(0, Packages).Select(number => $"package{number}")];
    private readonly Caller caller = new();
    private readonly GameServer server;
    private readonly HttpClient client = new();
    private readonly AssetBundleDownloader downloader;

    public static void Run(Bench bench)
    {
        using var download = new DownloadBench();
        bench.Compare($"{Packages} packages, downloaded and checked", 1.3, download.Ours, download.Bare, rounds: 20);
    }

    private DownloadBench()
    {
        Folders.Current.Data = Path.Combine(folder, "client");
        Publish(Path.Combine(folder, "content", "AssetBundle", "StandAlone"));
        server = GameServer.Start(Path.Combine(folder, "server"), Path.Combine(folder, "content"));
        caller.SignUp(server.Address);
        downloader = new(Url, Url, 0, 128 * 1024);
        caller.Do(downloader.RequestDownloadList(null, (_, message) => throw new InvalidOperationException(message)));
    }

    private string Url => server.Address + "/static/";

    /// <summary>Of 10 to 200 KB each, like icons and pictures.</summary>
    private void Publish(string served)
    {
        Directory.CreateDirectory(Path.Combine(served, "default"));
        // A fixed seed gives the same sizes and bytes in each run, so that results can be
        // compared.
        var random = new Random(1);
        // Nothing is written yet: the packages are made while WriteAllLines below goes through the
        // list. Going through it twice would draw new bytes and overwrite the files.
        var list = names.Select(name =>
        {
            var content = new byte[random.Next(10_000, 200_000)];
            random.NextBytes(content);
            var file = PackageFile.Write(name, [], [new("texture", name, content)]);
            File.WriteAllBytes(Path.Combine(served, "default", name + "_1"), file);
            // Checksum and length are those of the whole package file, not of the content packed
            // in it.
            return $"{name},1,-,{Crc32.HashToUInt32(file)},1,-,{file.Length}";
        });
        File.WriteAllLines(Path.Combine(served, "downloadlist_standalone_1"), list);
    }

    private void Ours()
    {
        AssetBundleDownloader.DeleteAllCachedAssetBundle();
        // Set by the callback alone, so a routine that ends without calling it throws rather than
        // passing for a quick round.
        var isDone = false;
        // Paced at sixty frames a second, so the wait for the next frame is part of the measured
        // time.
        caller.Do(downloader.DownloadAssetBundles(names, () => isDone = true, null), isPaced: true);
        if (!isDone) throw new InvalidOperationException("The packages did not come.");
    }

    private void Bare()
    {
        var target = Path.Combine(folder, "bare");
        if (Directory.Exists(target)) Directory.Delete(target, recursive: true);
        Directory.CreateDirectory(target);
        // Holds each file whole in memory before writing it, and checks nothing.
        Parallel.ForEachAsync(names, new ParallelOptions { MaxDegreeOfParallelism = Environment.ProcessorCount }, async (name, token) =>
            await File.WriteAllBytesAsync(Path.Combine(target, name),
                await client.GetByteArrayAsync($"{Url}AssetBundle/StandAlone/default/{name}_1", token), token)).GetAwaiter().GetResult();
    }

    public void Dispose()
    {
        // The server stops first and the folder goes last, when nothing should hold its files
        // open.
        server.Dispose();
        caller.Dispose();
        client.Dispose();
        Directory.Delete(folder, recursive: true);
    }
}
