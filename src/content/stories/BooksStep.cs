/*
 * Turns the story scripts into packages, one book each, and ships a text that lists their paths.
 * The settings file gives the cast against which ScriptReader checks the scripts; without it,
 * neither books nor list are made.
 */
using System.IO;
using System.Text;
using ONYR.Content.Art;
using ONYR.Content.Build;
using ONYR.Engine;

namespace ONYR.Content.Stories;

/// <summary>Makes a book of each script in <c>stories/</c>, and the list of them from which developers choose.</summary>
public sealed class BooksStep : IBuildStep
{
    private const string Settings = "onyr_novel_engine_scenarios";

    /// <summary>A script whose last line is "Like NAME" tells the story of that one.</summary>
    public static string[] LinesOf(string script)
    {
        var lines = SourceText.ReadLines(script);
        // The other script's lines replace all of this one's, and it may point on in turn. "Like
        // anna" at the end of b.story reads anna.story beside it.
        return lines[^1].Split(' ') is ["Like", var other]
            ? LinesOf(Path.Combine(Path.GetDirectoryName(script)!, other + ".story")) : lines;
    }

    public void AddTo(ContentPlan plan)
    {
        var file = plan.Folder("packages", Settings, Settings + ".yaml");
        if (!File.Exists(file) || YamlFile.Read(SourceText.Read(file), file, plan.Problems) is not { } settings) return;
        var cast = new Cast(settings, MasterRow.Table(plan.Folder("master"), "unit"));
        var list = new StringBuilder();
        foreach (var script in SourceText.Files(plan.Folder("stories"), "*.story"))
        {
            var name = $"onyr_scenario_{Path.GetFileNameWithoutExtension(script)}_book";
            // The reader gets this script's path even when the lines come from another, so faults
            // are told under this name.
            var book = new ScriptReader(script, cast, plan.Problems).Read(LinesOf(script));
            plan.Package(name).Add("record", name, NodeBinary.Write(book));
            if (name.Contains("tutorial")) plan.Package(name).DownloadPoint = PackagePlan.BeforeTutorial;
            list.Append("stories/").Append(name).Append('\n');
        }
        plan.AddShipped("AppDebug/AssetPathList", new Fingerprint().Add(list.ToString()), _ => Encoding.UTF8.GetBytes(list.ToString()));
    }
}
