/*
 * Tests the downloader, the package loader and the cache file helper directly, without the manager
 * above them. Packages are added to the publisher first, then ReadList publishes them and makes a
 * downloader that knows the new list. Download and Load run one operation to its end and return
 * what it reported. The list, the open packages and the stopping of requests are static, so they
 * reach across downloader instances. Tests provoke trouble through the wire, through deleted files
 * or by deactivating the object that runs a coroutine.
 */
using System;
using System.Collections;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using ONYR.Engine;
using Plovak.Brova.Client.AssetBundle;
using Xunit;

namespace ONYR.Tests;

public sealed class PackageDownloadTests : IDisposable
{
    private readonly ClientAndServer game = new();
    private readonly Publisher published;
    /// <summary>
    /// Filled by Note from list reading and from Load. Downloads report in the list that Download
    /// returns.
    /// </summary>
    private readonly List<string> errors = [];
    /// <summary>
    /// Null until ReadList has run, and replaced by each further call.
    /// </summary>
    private AssetBundleDownloader downloader = null!;

    private sealed class Host : Component;

    private string Cache => AssetBundleConst.ASSET_BUNDLE_DIRECTORY_PATH;

    public PackageDownloadTests()
    {
        game.SignIn();
        published = new(game);
    }

    public void Dispose() => game.Dispose();

    private void ReadList()
    {
        published.Publish();
        downloader = new(published.Url, published.Url, 4, 4096);
        game.World.Run(downloader.RequestDownloadList(null, Note));
    }

    private void Note(AssetBundleErrorCode code, string message) => errors.Add($"{code}: {message}");

    /// <summary>
    /// Returns "all" when everything came, otherwise one entry with name and code for each failure
    /// and no "all". Packages that arrived beside a failed one aren't mentioned.
    /// </summary>
    private List<string> Download(params string[] names)
    {
        var ended = new List<string>();
        game.World.Run(downloader.DownloadAssetBundles(names, () => ended.Add("all"), (code, _, name) => ended.Add($"{name} {code}")));
        return ended;
    }

    /// <summary>
    /// The caller names the needs itself, as the loader is given them and doesn't read them from
    /// the list here. Null means that the callback never came, and the reason is then in errors.
    /// </summary>
    private string? Load(AssetBundleLoader loader, string name, params string[] needs)
    {
        string? text = null;
        game.World.Run(loader.LoadAssetAsync<TextAsset>(name, "words", asset => text = asset.Text, Note, isAutoUnload: true, needs));
        return text;
    }

    [Fact]
    public void TheListCountsWhatIsMissingAndKeepsOutWhatDoesNotFit()
    {
        game.World.Allow("行のエレメント数", "add file path to download list failed", "download list ");
        published.Add("a");
        // Some megabytes, as the list has it.
        published.Lines[0] += "00000";
        published.Add("b", point: 2);
        published.Add("c", point: 7);
        // The empty line, the short one, the second "a" and the name that leads out of the folder
        // are dropped. "odd" stays although its numbers can't be read: its version becomes 0,
        // hence odd_0.
        published.Lines.AddRange(["", "too,short", published.Lines[0], "../../evil,1,x,1,1,,10", "odd,x,x,x,1,,x"]);
        ReadList();
        Assert.Empty(errors);
        Assert.Equal(["a", "b", "c", "odd"], AssetBundleDownloader.DownloadListDictionary!.Keys.Order());
        // Four packages are missing in all. "a" and "odd" belong to the start, "b" to the time
        // before the tutorial, and "c" counts in the total alone.
        Assert.Equal((4, 2, 1),
            (downloader.TotalDownloadCount, downloader.StartupDownloadTotalCount, downloader.BeforeTutorialDownloadTotalCount));
        Assert.Equal("odd_0", AssetBundleDownloader.GetAssetBundleFileInfo("odd")!.Value.FileName);
        Download("a");
        downloader.UpdateDownloadCountAndSize(AssetBundleConst.ContentsDownloadPoint.START_UP);
        // "a" is cached now, so "odd" is left, and its unreadable size counts as 0.
        Assert.Equal((1, 0), (downloader.StartupDownloadTotalCount, downloader.TotalDownloadSizeStartUp));
    }

    [Fact]
    public void DamagedMissingAndCutDownloadsNeverCountAsContent()
    {
        published.Add("whole", new string('x', 20000));
        // The last byte is replaced and the length stays the same, so only the digest can give the
        // damage away.
        published.Add("damaged", damage: file => [.. file.SkipLast(1), 1]);
        published.Add("missing");
        File.Delete(published.FileOf("missing"));
        published.Add("cut");
        ReadList();
        // Sorted, because the order in which downloads end isn't part of the rule.
        Assert.Equal(["damaged DOWNLOAD_OTHER_ERROR", "missing DOWNLOAD_FILE_NOT_FOUND"], Download("whole", "damaged", "missing").Order());
        game.Wire.Next(Trouble.LoseAnswer);
        Assert.Equal(["cut DOWNLOAD_OTHER_ERROR"], Download("cut"));
        // Neither the failed nor the cut download leaves a file behind, not even a partial one.
        Assert.Equal(["whole_1"], Directory.GetFiles(Cache).Select(Path.GetFileName));
        Assert.Equal(["all"], Download("cut", "whole"));
    }

    [Fact]
    public void AllOfAPointCome_WithAnotherTryForTheOneThatFailed()
    {
        for (var i = 0; i < 12; i++) published.Add($"p{i}");
        published.Add("later", point: 3);
        ReadList();
        var (progress, asked, isDone) = (0, new List<string?>(), false);
        // The second request loses its answer, whichever package it is for. One question follows,
        // and progress must still reach all 12.
        game.Wire.Next(Trouble.None, Trouble.LoseAnswer);
        game.World.Run(downloader.DownloadAssetBundleContents(AssetBundleConst.ContentsDownloadPoint.START_UP, () =>
            isDone = true, Again, count => progress = count));
        Assert.Equal((12, 1, true), (progress, asked.Count, isDone));
        Assert.False(AssetBundleDownloader.HasCachedAssetBundle("later"));

        IEnumerator? Again(AssetBundleErrorCode code, string message, string? name, Func<IEnumerator>? retry)
        {
            asked.Add(name);
            return retry!();
        }
    }

    [Fact]
    public void AStoppedDownloadOrLoadHoldsUpNobody()
    {
        published.Add("a", new string('x', 200000));
        ReadList();
        game.Wire.Next(Trouble.HoldAnswer);
        var host = game.World.Make<Host>();
        host.StartRoutine(downloader.DownloadAssetBundles(["a"], null, null));
        // The host must not be stopped before the request is out, or there would be no running
        // download to break off.
        game.World.Until(() => game.Wire.Paths.Any(path => path.EndsWith("a_1")), "the request");
        Assert.True(AssetBundleDownloader.IsDownloadingAssetBundle("a"));
        host.SceneObject.SetActive(false);
        Assert.False(downloader.IsDownloading);
        Assert.Equal(["all"], Download("a"));

        host.SceneObject.SetActive(true);
        var loader = new AssetBundleLoader(Cache, 1);
        host.StartRoutine(loader.LoadAssetAsync<TextAsset>("a", "words", null, null, isAutoUnload: false));
        // Stopped right after its start. The next load of the same package must neither wait for
        // this one nor find it left open at the end.
        host.SceneObject.SetActive(false);
        Assert.Equal(200000, Load(loader, "a")!.Length);
        Assert.DoesNotContain(Package.AllOpen, package => package.Name == "a");

        // A screen that leaves stops all downloads, but who still waits for one gets it.
        published.Add("b");
        ReadList();
        game.Wire.Next(Trouble.HoldAnswer);
        host.SceneObject.SetActive(true);
        var hasCome = false;
        host.StartRoutine(downloader.DownloadAssetBundles(["b"], () => hasCome = true, null));
        game.World.Until(() => game.Wire.Paths.Any(path => path.EndsWith("b_1")), "the second request");
        // This ends the held request while its routine is still waiting. The routine isn't
        // stopped, so the package must be requested again for it.
        AssetBundleDownloader.StopAllRequest();
        game.World.Until(() => hasCome, "the package");
    }

    [Fact]
    public void APackageIsOpenedAfterWhatItNeeds_AndADamagedFileIsFetchedAgain()
    {
        game.World.Expect("assetBundleName=base");
        published.Add("base");
        published.Add("top", "top", needs: ["base"]);
        ReadList();
        var loader = new AssetBundleLoader(Cache, 0);
        Download("top");
        // Download fetches just the names it is given, so "base" is still missing. The error names
        // the need and not the package that was asked for.
        Assert.Null(Load(loader, "top", "base"));
        Assert.Equal(["LOAD_FILE_NOT_FOUND: AssetBundle file is not found. file name: base"], errors);
        Download("base");
        Assert.Equal("top", Load(loader, "top", "base"));
        AssetBundleLoader.UnloadAllAssetBundles(false);
        Assert.DoesNotContain(Package.AllOpen, package => package.Name is "top" or "base");

        errors.Clear();
        // The added text spoils a file that was already cached. Loading reports it, and the next
        // download must fetch it again instead of taking it for present.
        File.AppendAllText(Path.Combine(Cache, "base_1"), "rot");
        Assert.Null(Load(loader, "top", "base"));
        Assert.Equal(["LOAD_FILE_NOT_FOUND: AssetBundle file is damaged. file name: base"], errors);
        Assert.Equal(["all"], Download("base"));
        Assert.Equal("top", Load(loader, "top", "base"));
    }

    [Fact]
    public void TheDigestOfAFileIsCheckedOffTheGamesThread()
    {
        var files = new CacheFileHelper(Path.Combine(game.Content, "cache"));
        files.Write("f", [1, 2, 3, 4, 5]);
        // Writes two bytes from position 1 on and leaves the rest of the file: 1 2 3 4 5 becomes 1
        // 9 9 4 5, and the third 9 is not used.
        files.Write("f", [9, 9, 9], 1, 2);
        Assert.Equal([1, 9, 9, 4, 5], File.ReadAllBytes(Path.Combine(game.Content, "cache", "f")));
        var results = new List<bool>();
        foreach (var digest in new[] { Convert.ToHexStringLower(System.Security.Cryptography.MD5.HashData([1, 9, 9, 4, 5])), "0" })
            game.World.Run(files.CheckMD5HashAsync("f", digest, results.Add));
        // A file that isn't there gives false and no exception.
        game.World.Run(files.CheckMD5HashAsync("none", "0", results.Add));
        Assert.Equal([true, false, false], results);
    }
}
