/*
 * Checks that the client fetches, verifies, replaces and plays sound archives that a real server
 * hands out. Publish writes archives, the list that names them and the version file into the
 * server's content folder; the tests then run a download pass and look at the install folder, the
 * requests on the wire and the collected errors. A list is fetched under a temporary name and
 * takes its final one once its pass is complete. Tests that restart the client must call
 * StartClient here again to restore its addresses and error handler.
 */
using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Security.Cryptography;
using System.Text;
using Engine.Extensions;
using ONYR.Config;
using ONYR.Engine;
using ONYR.Libraries.AssetBundles;
using ONYR.Libraries.CustomSound;
using ONYR.Libraries.Exceptions;
using ONYR.Libraries.Utility;
using ONYR.Server.Storage;
using ONYR.Testing;
using Plovak.Brova.Client.Runtime;
using Xunit;
using static ONYR.Libraries.CustomSound.OnyrSoundArchive;
using static Plovak.Brova.Client.AssetBundle.AssetBundleConst;

namespace ONYR.Tests;

public sealed class SoundArchiveTests : IDisposable
{
    private readonly ClientAndServer game = new();
    private readonly SoundFiles files = new();
    /// <summary>
    /// Filled by the handler set in StartClient, each entry as status code and message. xUnit makes
    /// a new instance for each test, so it starts empty.
    /// </summary>
    private readonly List<string> errors = [];

    /// <summary>
    /// Read anew at each use, so that a test which restarts the client doesn't hold on to the
    /// archive of the earlier one.
    /// </summary>
    private OnyrSoundArchive Archive => OnyrSound.SoundArchive;
    private string Installed(string name) => Path.Combine(InstallPath, name);

    /// <summary>Its content is a text, or a sheet with cues of some seconds.</summary>
    private sealed record Published(string Name, string Version = "1", string? Digest = null, string Content = "x",
        (string Cue, float Seconds)[]? Cues = null);

    public SoundArchiveTests()
    {
        game.SignIn();
        StartClient();
    }

    public void Dispose()
    {
        game.Dispose();
        files.Dispose();
    }

    /// <summary>
    /// Points the client at this test's server and records its errors. The static settings are set
    /// again after each start of the client.
    /// </summary>
    private void StartClient()
    {
        SetServerUrl(game.Wire.Address + "/static/");
        SetDownloadListServerUrl(game.Wire.Address + "/static/");
        OnTaskError = (error, _) =>
        {
            // The cast also checks the kind of error: anything but a SoundArchiveException fails
            // here.
            errors.Add($"{(int)((SoundArchiveException)error).StatusCode} {error.Message}");
            return null;
        };
    }

    /// <summary>Puts a list with its archives on the server.</summary>
    private void Publish(string timing, params Published[] archives)
    {
        var rows = new StringBuilder();
        foreach (var (name, version, digest, text, cues) in archives)
        {
            // Each archive lies under its own version, so b.cpk of version 2 goes to Cpk/2/b.cpk
            // and leaves the older one in place.
            var path = Path.Combine(game.Content, "Cpk", version, name);
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            var content = cues is null ? Encoding.UTF8.GetBytes(text)
                : File.ReadAllBytes(files.Archive(name, SoundFiles.Sheet("s", cues)));
            File.WriteAllBytes(path, content);
            // One row for each archive: name, version, size in bytes, MD5 digest. A digest given
            // by the test replaces the true one, which makes a sound file look damaged to the
            // client.
            rows.AppendLine($"{name},{version},{content.Length},{digest ?? Convert.ToHexStringLower(MD5.HashData(content))}");
        }
        // The cue named after the timing comes first, and Distinct drops it where an archive
        // brings it too: startup with the cues se_startup and se_new gives "se_startup,se_new".
        var heard = string.Join(',',
            archives.SelectMany(archive => archive.Cues ?? []).Select(cue => cue.Cue).Prepend("se_" + timing).Distinct());
        // The text files inside the list are named in capitals: before_tutorial becomes
        // BeforeTutorial, so the rows go into DownLoadCPKListBeforeTutorial.txt.
        var words = timing.Split('_').Select(word => char.ToUpperInvariant(word[0]) + word[1..]);
        var list = files.Archive($"cpklist_{timing}.cpk",
            ($"DownLoadCPKList{string.Concat(words)}.txt", Encoding.UTF8.GetBytes(rows.ToString())),
            ($"CPKPropertyList{string.Concat(words)}.txt", Encoding.UTF8.GetBytes($"{timing},{timing}.cpk,s,s,false,{heard}\n")));
        // The list itself stays under version 1 whatever the versions of its archives, and is
        // overwritten when a test publishes again.
        Directory.CreateDirectory(Path.Combine(game.Content, "Cpk", "1"));
        File.Copy(list, Path.Combine(game.Content, "Cpk", "1", Path.GetFileName(list)), overwrite: true);
        // The line break belongs to the test: the client must not take it as part of the version.
        File.WriteAllText(Path.Combine(game.Content, "Cpk", "cpk_download_list_version_1"), "1\r\n");
    }

    /// <summary>
    /// The slash keeps longer names out: a.cpk must not also count a path that ends in data.cpk.
    /// </summary>
    private int Requests(string name) => game.Wire.Paths.Count(path => path.EndsWith("/" + name));

    [Fact]
    public void TheStartUpFetchesWhatIsNewAndLaterOnlyWhatChanged()
    {
        Publish("startup", new("a_startup.cpk"), new Published("b.cpk"), new Published("c.cpk"), new Published("dropped.cpk"));
        game.World.Run(Archive.DownloadStartupCPKAll());
        Assert.Empty(errors);
        Assert.False(Archive.IsDownloadError);
        Assert.True(File.Exists(Installed("cpklist_startup.cpk")));
        Assert.True(Archive.CpkSoundDataDict.ContainsKey("se_startup"));
        Assert.Equal("1", CPKVersionManager.GetVersion("b.cpk"));

        // A restart, so that only what lies on the disk carries over. The sign-in and the
        // addresses belong to the client and have to be set again before the next pass.
        game.StartClient();
        game.SignIn();
        StartClient();
        File.WriteAllText(Installed("c.cpk"), "rotten");
        Publish("startup", new("a_startup.cpk"), new Published("b.cpk", "2", Content: "new"), new Published("c.cpk"));
        game.World.Run(Archive.DownloadStartupCPKAll());
        // The archive that didn't change is asked for once in both runs. The other two are asked
        // for twice: b.cpk for its new version, c.cpk because the installed copy was spoiled
        // although its version is the same.
        Assert.Equal((1, 2, 2), (Requests("a_startup.cpk"), Requests("b.cpk"), Requests("c.cpk")));
        Assert.Equal(("new", "x"), (File.ReadAllText(Installed("b.cpk")), File.ReadAllText(Installed("c.cpk"))));
        // The second list no longer names it, so the pass must remove it.
        Assert.False(HasCachedCpkFile("dropped.cpk"));
    }

    [Theory]
    [InlineData("startup")]
    [InlineData("before_tutorial")]
    public void AnUpdateWithinARunIsHeard(string timing)
    {
        // Both lists must exist whichever timing is tested, because Fetch runs the passes of both.
        Publish("startup");
        Publish("before_tutorial");
        Fetch(new(timing + ".cpk", Cues: [("se_" + timing, 1)]));
        // Playing before the update brings the old sheet into use, so the update has to replace a
        // sheet that is already loaded and not just a file.
        game.World.Run(OnyrSound.Instance.PlaySEAsync("se_" + timing));
        Fetch(new(timing + ".cpk", "2", Cues: [("se_" + timing, 2), ("se_new", 1)]));
        game.World.Run(OnyrSound.Instance.PlaySEAsync("se_new"));
        // The old sheet held one cue of 1 second. Lengths of 2 and 1 show that the whole new sheet
        // took its place under the same name.
        Assert.Equal([2, 1], World.State<Sounds>().FindSheet("s")!.Cues.Select(cue => cue.Seconds));

        void Fetch(Published archive)
        {
            Publish(timing, archive);
            game.World.Run(Archive.DownloadStartupCPKAll());
            game.World.Run(Archive.DownloadBeforeTutorialCPKList());
            game.World.Run(Archive.AllDownloadCPK(null, DownloadTime.BEFORE_TUTORIAL_CONTENT_DOWNLOAD));
            Assert.Empty(errors);
        }
    }

    [Fact]
    public void TheBuiltArchivesOfTheStartUpArriveAndTheTitleIsHeard()
    {
        // Needs the built content in the repository; GetFiles throws if the folder isn't there.
        // Files whose names start with "movie" are left out, as this test doesn't play them.
        var built = Repository.Path("artifacts/content/served/Cpk");
        foreach (var file in Directory.GetFiles(built, "*", SearchOption.AllDirectories)
            .Where(file => !Path.GetFileName(file).StartsWith("movie")))
        {
            var target = Path.Combine(game.Content, "Cpk", Path.GetRelativePath(built, file));
            Directory.CreateDirectory(Path.GetDirectoryName(target)!);
            File.Copy(file, target);
        }
        // The server must announce the version that was built, or the client would ask for lists
        // under a version that has no folder here.
        game.Server.With(store =>
        {
            var service = store.Find<ServiceState>(0)!;
            service.CpkListVersion = File.ReadAllText(Path.Combine(built, "version"));
            store.Save(service, 0);
            return true;
        });
        Folders.Current.Shipped = Repository.Path("artifacts/content/Assets");
        // The archives shipped with the game are bound first, then those of the start-up are
        // fetched, and only then is anything played.
        game.World.Run(Archive.BindSystemCPK());
        game.World.Run(Archive.DownloadStartupCPKAll());
        OnyrSound.Instance.PlayBGM(SoundResourceSetting.BGM.OutGame.Title());
        OnyrSound.Instance.PlayVoice(SoundResourceSetting.SE.OutGame.TitleStartName());
        OnyrSystemSEPlayer.Play(SystemSEKind.OK_01);
        game.World.Frames(4);
        var heard = OnyrSound.Instance.GetComponentsInChildren<OnyrCueSource>().Where(OnyrSound.IsPlayingByCueSource)
            .Select(source => source.CueName);
        // The names come in the order in which GetComponentsInChildren finds the sources, which
        // need not be the order of the three calls above.
        Assert.Equal(["drn_top_long_looped", "se_button", "11075010201"], heard);
    }

    [Fact]
    public void ADamagedListIsToldAndNeverAccepted()
    {
        game.World.Expect("Failed to bind cpk");
        Publish("startup", new Published("a.cpk"));
        game.World.Run(Archive.DownloadStartupCPKAll());
        // First the installed copy is spoiled while the server's is sound: the next pass must get
        // over that without an error.
        File.WriteAllText(Installed("cpklist_startup.cpk"), "rotten");
        game.World.Run(Archive.DownloadStartupCPKAll());
        Assert.Empty(errors);

        // Now the server's copy is the bad one, so fetching again can't help and the pass has to
        // fail.
        File.WriteAllText(Path.Combine(game.Content, "Cpk", "1", "cpklist_startup.cpk"), "rotten");
        var accepted = File.ReadAllBytes(Installed("cpklist_startup.cpk"));
        // Without a list the start can't go on as if nothing had happened.
        var download = new Task(Archive.DownloadStartupCPKAll());
        // Run as a Task, the failure is kept in IsFaulted for the checks below.
        game.World.Run(download);
        Assert.True(download.IsFaulted);
        Assert.StartsWith("-1502 SoundArchive - ロードエラー: ファイル名 [ DownLoadCPKListStartup.txt ].", Assert.Single(errors));
        // The last good list must survive byte for byte; a bad download may not overwrite it.
        Assert.Equal(accepted, File.ReadAllBytes(Installed("cpklist_startup.cpk")));
    }

    [Fact]
    public void APassStopsAtAFailureLeavesNothingHalfAndGoesOnThereNextTime()
    {
        game.World.Allow("MD5 digest");
        // "00" can't be the digest of the content, so the second of three archives fails its
        // check.
        Publish("movie", new("a.cpk"), new Published("damaged.cpk", Digest: "00"), new Published("z.cpk"));
        game.World.Run(Archive.DownloadMovieCPKAll());
        Assert.Equal(["-1500 ファイルに整合性エラーが存在します。"], errors);
        Assert.True(Archive.IsDownloadError);
        // What came before the failure stays, the damaged file is gone and z.cpk was never
        // fetched. The list keeps its temporary name because the pass didn't finish.
        Assert.Equal(["a.cpk", "temporarycpklist_movie.cpk"], Directory.GetFiles(InstallPath, "*.cpk*").Select(Path.GetFileName).Order());

        Publish("movie", new("a.cpk"), new Published("damaged.cpk"), new Published("z.cpk"));
        OnTaskError = null;
        // Two calls go through and the answer to the third is lost, so the trouble falls in the
        // middle of the work. The pass is run twice to let the second finish what the first may
        // leave.
        game.Wire.Next(Trouble.None, Trouble.None, Trouble.LoseAnswer);
        game.World.Run(Archive.DownloadMovieCPKAll());
        game.World.Run(Archive.DownloadMovieCPKAll());
        Assert.False(Archive.IsDownloadError);
        // Counts all passes of the test: a.cpk arrived in the first and must not be fetched again.
        Assert.Equal(1, Requests("a.cpk"));
        Assert.True(HasCachedCpkFile("damaged.cpk") && HasCachedCpkFile("z.cpk") && HasCachedCpkFile("cpklist_movie.cpk"));
    }

    [Fact]
    public void ATutorialListIsPreparedOnceForAVersionAndCountsWhatIsHere()
    {
        game.World.Expect("responseCode: 404");
        Publish("before_tutorial", new("a.cpk"), new Published("b.cpk"));
        // No movie list was published, so this pass fails with a 404. Its error is cleared, and
        // the failure must not disturb the tutorial's list that follows.
        game.World.Run(Archive.DownloadMovieCPKAll());
        errors.Clear();
        game.World.Run(Archive.DownloadBeforeTutorialCPKList());
        Assert.Equal((2, 2), (Archive.NeedBeforeTutorialDownloadCount, Archive.NeedBeforeTutorialDirectDownloadCount));
        var counts = new List<int>();
        game.World.Run(Archive.AllDownloadCPK(counts.Add, DownloadTime.BEFORE_TUTORIAL_CONTENT_DOWNLOAD));
        // The callback gets the running total after each archive, not the number still missing.
        Assert.Equal([1, 2], counts);

        // An interrupted moment was never accepted; what it fetched still counts.
        game.World.Run(Archive.GetAlreadyDownloadCPKCount(counts.Add, DownloadTime.BEFORE_TUTORIAL_CONTENT_DOWNLOAD));
        Assert.Equal(2, counts[^1]);
        game.World.Run(Archive.DownloadBeforeTutorialCPKList());
        // The second preparation finds the version already prepared and doesn't ask the server for
        // it again.
        Assert.Equal(1, Requests("cpk_download_list_version_1"));

        // With isIgnoreStartup false the start-up's archives go too. The folder cache is cleared
        // afterwards so that the client doesn't go by files that are gone.
        DeleteAllCPK(isIgnoreStartup: false);
        CpkFolderCacheClear();
        Assert.Empty(Directory.GetFiles(InstallPath, "*.cpk"));
        // "0" is the version of an archive that isn't installed.
        Assert.Equal("0", CPKVersionManager.GetVersion("a.cpk"));
        // With the version file gone the list can't be prepared. Run throws
        // InvalidOperationException here and carries the client's own error, with its code, as the
        // inner exception.
        File.Delete(Path.Combine(game.Content, "Cpk", "cpk_download_list_version_1"));
        Assert.Equal(-1503, (int)((SoundArchiveException)Assert.Throws<InvalidOperationException>(() =>
            game.World.Run(Archive.DownloadBeforeTutorialCPKList())).InnerException!).StatusCode);
        game.World.Expect("SoundArchive例外発生");
    }

    [Fact]
    public void TheTutorialsContentsAreCountedTogether()
    {
        // Three archives here and the two packages of point 2 below make up the 5 that are
        // expected before the tutorial. The film and the package "boot" belong to the start-up and
        // must not be counted.
        Publish("before_tutorial", new("a.cpk"), new Published("b.cpk"), new Published("c.cpk"));
        Publish("movie", new Published("film.cpk"));
        var packages = new Publisher(game);
        packages.Add("boot");
        packages.Add("one", point: 2);
        packages.Add("two", point: 2);
        packages.Publish();
        // The address must be set before the list is requested, and the list must be here before
        // contents can be counted or fetched.
        AssetBundleManager.Instance.Setup(packages.Url, packages.Url);
        game.World.Run(AssetBundleManager.Instance.RequestDownloadList());
        var contents = ContentsDownloader.Instance;
        Assert.Same(contents, ContentsDownloader.Instance);
        var hasStarted = false;
        game.World.Run(contents.DownloadStartupContents(ContentsDownloadPoint.START_UP, () => hasStarted = true));
        Assert.True(hasStarted && HasCachedCpkFile("film.cpk"));

        game.World.Run(Archive.DownloadBeforeTutorialCPKList());
        var (progress, expected, completed) = (new List<int>(), 0, 0);
        game.World.Run(contents.GetMaxAssetBundleAndCpkCount(ContentsDownloadPoint.BEFORE_TUTORIAL, count => expected = count));
        game.World.Run(contents.DownloadTutorialContents(ContentsDownloadPoint.BEFORE_TUTORIAL, () =>
            completed++, onProgress: progress.Add));
        // Both kinds of content share one count, 2 packages and 3 archives, and completion is told
        // once for the whole and not once for each kind.
        Assert.Equal((5, 1), (expected, completed));
        // That all packages are here is told once more.
        Assert.Equal([1, 2, 2, 3, 4, 5], progress);
        Assert.True(HasCachedCpkFile("cpklist_before_tutorial.cpk"));
        // Counted again after the download, nothing is left to fetch.
        game.World.Run(contents.GetMaxAssetBundleAndCpkCount(ContentsDownloadPoint.BEFORE_TUTORIAL, count => expected = count));
        Assert.Equal(0, expected);
    }

    [Fact]
    public void ADownloadMustFitOnTheDevice()
    {
        var packages = new Publisher(game);
        packages.Add("small");
        // The shift by 20 turns megabytes into bytes, as 3 << 20 is 3145728. The package alone is
        // thus as large as all the free space, which leaves no room for anything beside it.
        packages.Lines.Add($"large,1,-,0,2,-,{DeviceInfo.AvailableStorageSize << 20}");
        packages.Publish();
        AssetBundleManager.Instance.Setup(packages.Url, packages.Url);
        game.World.Run(AssetBundleManager.Instance.RequestDownloadList());
        var contents = ContentsDownloader.Instance;
        // The large package is due before the tutorial, so only that moment may report a shortage;
        // the small one fits at the start-up.
        Assert.Equal((false, true, false),
            (contents.IsShortageDiskSpaceStartUp, contents.IsShortageDiskSpaceTutorialBefore, contents.IsShortageDiskSpaceTutorialAfter));
        // The shortage is what is missing, not the size of the download, so it must be above zero
        // yet stay small.
        Assert.InRange(contents.GetShortageDiskSpaceTutorial(), 1, 2000);
    }
}
