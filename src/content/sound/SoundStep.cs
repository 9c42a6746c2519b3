using System.Security.Cryptography;
using System.Text;
using ONYR.Content.Build;
using static ONYR.Libraries.CustomSound.OnyrSoundArchive;

namespace ONYR.Content.Sound;

/// <summary>
/// Sounds and films: an archive for each recipe, in a folder named after its version, and the lists that tell clients what there is.
/// The first list ships with the program, with what is heard before anything could be fetched.
/// </summary>
internal sealed class SoundStep : IBuildStep
{
    private const string Shipped = "system";

    /// <summary>The folders of recipes, and the names by which the game asks for the files of their lists.</summary>
    private static readonly (string List, string PropertyFile, string DownloadFile)[] lists =
    [
        (Shipped, CPK_PROPERTY_SYSTEM_FILE_NAME, ""),
        ("startup", CPK_PROPERTY_STARTUP_FILE_NAME, STARTUP_CPK_DOWNLOAD_LIST_NAME),
        ("movie", "", MOVIE_CPK_DOWNLOAD_LIST_NAME),
        ("before_tutorial", CPK_PROPERTY_BEFORE_TUTORIAL_FILE_NAME, BEFORE_TUTORIAL_CPK_DOWNLOAD_LIST_FILE_NAME),
        ("after_tutorial", CPK_PROPERTY_AFTER_TUTORIAL_FILE_NAME, AFTER_TUTORIAL_CPK_DOWNLOAD_LIST_FILE_NAME),
    ];

    public static IEnumerable<string> Lists => lists.Select(list => list.List);

    private sealed record Entry(PlannedArchive Archive, string Version, PlannedFile File);

    public void AddTo(ContentPlan plan)
    {
        var players = PlayersStamp.Take();
        var entries = new Archives(plan).All(Lists).Select(archive => Add(plan, archive, players)).ToList();
        foreach (var (list, propertyFile, downloadFile) in lists)
        {
            var own = entries.Where(entry => entry.Archive.List == list).ToList();
            var properties = string.Concat(own.Select(entry => entry.Archive.Property(list == Shipped) + "\n"));
            var sum = new Fingerprint().Add(properties).Add(plan.Version);
            var name = $"cpklist_{list}.cpk";
            if (list == Shipped)
                plan.AddShipped($"Cpk/{name}", sum, _ => PlannedArchive.Zip((propertyFile, Encoding.UTF8.GetBytes(properties))));
            else
                plan.AddFile($"Cpk/{plan.Version}/{name}", sum, made => PlannedArchive.Zip(
                    new[] { (propertyFile, Encoding.UTF8.GetBytes(properties)),
                        (downloadFile, Encoding.UTF8.GetBytes(Downloads(own, made))) }.Where(file => file.Item1.Length > 0)));
        }
        // Which list is the newest one; the game server tells it to clients, who fetch the marker once.
        foreach (var marker in new[] { "version", "cpk_download_list_version_" + plan.Version })
            plan.AddFile($"Cpk/{marker}", new Fingerprint().Add(plan.Version), _ => Encoding.ASCII.GetBytes(plan.Version));
    }

    private static Entry Add(ContentPlan plan, PlannedArchive archive, string players)
    {
        var sum = new Fingerprint().Add(players).Add(archive.Recipe.ToString());
        var version = Short(sum);
        return new(archive, version, archive.List == Shipped
            ? plan.AddShipped($"Cpk/{archive.FileName}", sum, _ => archive.Make())
            : plan.AddFile($"Cpk/{version}/{archive.FileName}", sum, _ => archive.Make()));
    }

    private static string Downloads(IEnumerable<Entry> entries, MadeFiles made) => string.Concat(entries.Select(entry =>
    {
        var content = entry.File.Get(made);
        return $"{entry.Archive.FileName},{entry.Version},{content.Length},{Convert.ToHexStringLower(MD5.HashData(content))}\n";
    }));

    private static string Short(Fingerprint sum) => sum.ToString()[..8];
}
