using System;
using System.IO;
using System.Linq;
using System.Threading.Tasks;
using ONYR.Data.DataCache;
using ONYR.Engine;
using ONYR.Tests.Home;
using Plovak.Brova.Client.Runtime;
using Xunit;

namespace ONYR.Tests.Failures;

/// <summary>Whatever a failing disk does to a file, the game starts, and the player has the account with all that is in it.</summary>
public sealed class DamagedFileTests : IDisposable
{
    private const int Rank = 7;

    private readonly string played;
    private readonly long account;

    public DamagedFileTests()
    {
        var game = new HomeGame();
        game.ComeHome();
        account = UserContext.UserId;
        game.Server.With(store =>
        {
            var status = store.Find<UserPlayerStatus>(account)!;
            status.rank = Rank;
            store.Save(status, account);
            return 0;
        });
        played = game.Leave();
    }

    public void Dispose() => Directory.Delete(played, recursive: true);

    [Fact]
    public void NoFileLocksThePlayerOutOrCostsTheAccount()
    {
        var files = Directory.GetFiles(played, "*", SearchOption.AllDirectories).Select(file => Path.GetRelativePath(played, file));
        foreach (var file in files.Where(file => !file.Contains("logs")).GroupBy(KindOf).Select(kind => kind.First()))
            foreach (var (what, damage) in new (string, Func<byte[], byte[]>)[] { ("cut", Cut), ("partly wiped", Wipe) })
            {
                var found = StartAgain(copy =>
                {
                    var path = Path.Combine(copy, file);
                    File.WriteAllBytes(path, damage(File.ReadAllBytes(path)));
                });
                Assert.True(found == (account, Rank), $"{file}, {what}: {found} in place of {(account, Rank)}");
            }
    }

    /// <summary>As synchronised folders and virus scanners do.</summary>
    [Fact]
    public void FilesThatAnotherProgramHoldsForAMomentCostNothing()
    {
        string[] names = ["data/preferences.json", "data/preferences.json.copy", "data/PlayerPrefs.txt", "server/server.db"];
        Assert.Equal((account, Rank), StartAgain(copy =>
        {
            var held = names.Select(name => File.Open(Path.Combine(copy, name), FileMode.Open, FileAccess.Read, FileShare.None)).ToList();
            Task.Delay(300).ContinueWith(_ => held.ForEach(file => file.Dispose()));
        }));
    }

    /// <summary>There is nothing left to restore then, but there is a way on.</summary>
    [Fact]
    public void AServerThatHasLostEverythingLetsThePlayerBeginAnewUnderTheSameId() =>
        Assert.Equal((account, 1), StartAgain(copy => Directory.Delete(Path.Combine(copy, "server"), recursive: true)));

    [Fact]
    public void AnUnreadableRecordOfTheAccountLeadsToANewOne()
    {
        var (found, _) = StartAgain(_ => PreferenceStore.Current.Set("CachingUserData", "?"));
        Assert.True(found > 0 && found != account);
    }

    /// <summary>Harms the files of another copy, and gives the account and the rank that the player then has at the title.</summary>
    private (long Account, int Rank) StartAgain(Action<string> harm)
    {
        var copy = Directory.CreateTempSubdirectory("onyr-damaged-").FullName;
        foreach (var from in Directory.GetFiles(played, "*", SearchOption.AllDirectories))
        {
            var to = Path.Combine(copy, Path.GetRelativePath(played, from));
            Directory.CreateDirectory(Path.GetDirectoryName(to)!);
            File.Copy(from, to);
        }
        using var game = new HomeGame(() => harm(copy), words: null, folder: copy);
        // Each file has its own words for what is wrong with it.
        game.World.Allow("");
        game.Do("until text クリックではじめる");
        var found = UserContext.UserId;
        return (found, game.Server.With(store => store.Find<UserPlayerStatus>(found)!).rank);
    }

    /// <summary>Packages are all alike, and so are archives of sounds and films.</summary>
    private static string KindOf(string file) => file.Contains("AssetBundle") ? "package"
        : file.EndsWith(".cpk") && !file.Contains("list") ? "archive" : file;

    private static byte[] Cut(byte[] file) => file[..(file.Length / 2)];

    /// <summary>Also where an archive keeps its head and its directory.</summary>
    private static byte[] Wipe(byte[] file)
    {
        foreach (var (from, to) in new[] { (0.3, 0.31), (0.85, 0.9) })
            Array.Clear(file, (int)(file.Length * from), (int)Math.Ceiling(file.Length * (to - from)));
        return file;
    }
}
