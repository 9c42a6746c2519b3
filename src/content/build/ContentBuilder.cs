using System.Diagnostics;
using System.IO;
using System.Text;
using ONYR.Engine;

namespace ONYR.Content.Build;

/// <summary>
/// Turns authored content into what ships with the program and what a content server hands out. Only what changed is made.
/// </summary>
public sealed class ContentBuilder(string source, string output, params IBuildStep[] steps)
{
    private readonly string stamp = Path.Combine(output, "stamp");

    /// <summary>The folder that keeps made parts between builds.</summary>
    public string Cache { get; init; } = MadeFiles.SharedFolder;

    /// <summary>Hears how many files are written, and of how many. Called on any thread.</summary>
    public Action<int, int>? Progress { get; init; }

    /// <summary>What was done, in a line for people; none when nothing had changed.</summary>
    public string? Report { get; private set; }

    /// <summary>
    /// Makes everything, or returns what does not fit in the sources and leaves the lists of the last build as they were.
    /// </summary>
    public ContentProblems Build()
    {
        var unreadable = new ContentProblems();
        var recipe = SumRecipe(unreadable);
        if (unreadable.Count > 0) return unreadable;
        var state = new Fingerprint().Add(recipe).Add(Art.Lettering.Fonts).ToString();
        if (File.Exists(stamp))
        {
            if (Encoding.ASCII.GetString(File.ReadAllBytes(stamp)) == state) return [];
            // Until the end the folder holds some of the old and some of the new.
            File.Delete(stamp);
        }
        var watch = Stopwatch.StartNew();
        var made = new MadeFiles(Cache);
        var plan = new ContentPlan(source, made) { Version = recipe[..8] };
        try
        {
            // Boxes in the place of letters would stay in the cache.
            if (Font.Problem is { } missing) throw new InvalidOperationException(missing);
            foreach (var step in steps.Length > 0 ? steps : AllSteps())
            {
                step.AddTo(plan);
                if (step is MasterStep && plan.Problems.Count > 0) return plan.Problems;
            }
            if (plan.Problems.Count == 0) WriteAll(plan, made);
        }
        catch (Exception e) when (SourceException.ProblemsOf(e, source) is { } problems)
        {
            plan.Problems.AddRange(problems);
        }
        if (plan.Problems.Count > 0) return plan.Problems;
        made.DropOld();
        MadeFiles.Write(stamp, Encoding.ASCII.GetBytes(state));
        Report = $"Content: {plan.Packages.Count} packages, {made.MadeCount} parts made anew in {watch.Elapsed.TotalSeconds:0.0} s.\n";
        return [];
    }

    /// <summary>First the tables, since other steps take them for sound. By name, so that each build makes the same files.</summary>
    private static IEnumerable<IBuildStep> AllSteps() => typeof(IBuildStep).Assembly.GetTypes()
        .Where(type => type.IsClass && type.IsAssignableTo(typeof(IBuildStep)))
        .Select(type => (IBuildStep)Activator.CreateInstance(type)!)
        .OrderBy(step => step is not MasterStep).ThenBy(step => step.ComesLast).ThenBy(step => step.GetType().Name, StringComparer.Ordinal);

    private void WriteAll(ContentPlan plan, MadeFiles made)
    {
        var served = Path.Combine(output, "served");
        var shipped = Path.Combine(output, "Assets");
        var server = new PackageServer(served);
        var work = new List<Func<string>> { () => Write(Path.Combine(shipped, BuiltIn.FileName), plan.BuiltIn.Make(made)) };
        work.AddRange(plan.Packages.Select(package => (Func<string>)(() => server.Add(package, package.Make(made)))));
        work.AddRange(plan.Files.Select(file =>
            (Func<string>)(() => Write(Path.Combine(file.IsShipped ? shipped : served, file.Path), file.Get(made)))));
        var done = 0;
        var wanted = SideBySide.Work(work, write =>
        {
            var path = write();
            Progress?.Invoke(System.Threading.Interlocked.Increment(ref done), work.Count);
            return path;
        });
        if (plan.Problems.Count > 0) return;
        var kept = wanted.Concat(server.WriteLists(plan.Version)).Select(Path.GetFullPath).ToHashSet();
        foreach (var folder in new[] { served, shipped })
            foreach (var file in Directory.GetFiles(folder, "*", SearchOption.AllDirectories))
                if (!kept.Contains(Path.GetFullPath(file))) File.Delete(file);
    }

    private static string Write(string path, byte[] content)
    {
        MadeFiles.Write(path, content);
        return path;
    }

    /// <summary>
    /// Changes with every source file and with the code that reads it. Other systems, fonts and processors make other files of the same
    /// sources, but players go by this sum. The developers' tools are no source: they write into their folder.
    /// </summary>
    private string SumRecipe(ContentProblems problems)
    {
        var sum = new Fingerprint().Add(MakingCode.All);
        foreach (var file in SourceText.Files(source))
        {
            var name = Path.GetRelativePath(source, file).Replace('\\', '/');
            if (name.StartsWith("tools/")) continue;
            var text = SourceText.Read(file);
            sum.Add(name).Add(text);
            // This sign stands for what isn't UTF-8. Only files that are no text at all hold zeros.
            if (text.IndexOf('\uFFFD') is >= 0 and var at && !text.Contains('\0'))
                problems.Add(new(file, 1 + text.AsSpan(0, at).Count('\n'), "", "It has to be saved as UTF-8"));
        }
        return sum.ToString();
    }
}
