using System;
using System.Collections.Generic;
using System.Diagnostics;
using System.IO;
using System.Linq;
using ONYR.Engine;

namespace ONYR.Content.Build;

/// <summary>Turns authored content into what ships with the program and what a content server hands out. Only what changed is made.</summary>
public sealed class ContentBuilder(string source, string output)
{
    private readonly string stamp = Path.Combine(output, "stamp");

    /// <summary>False when something in the sources does not fit; the problems are told on the console.</summary>
    public bool Build()
    {
        var state = SourceState();
        if (File.Exists(stamp) && File.ReadAllText(stamp) == state) return true;
        var watch = Stopwatch.StartNew();
        var plan = new ContentPlan(source);
        foreach (var step in Steps()) step.AddTo(plan);
        var made = new MadeFiles(Path.Combine(output, "made"));
        if (plan.Problems.Count == 0) WriteAll(plan, made);
        if (plan.Problems.Count > 0)
        {
            Console.WriteLine(string.Join('\n', plan.Problems.Distinct()));
            return false;
        }
        made.DropOthers();
        MadeFiles.Write(stamp, System.Text.Encoding.ASCII.GetBytes(state));
        Console.WriteLine($"Content: {plan.Packages.Count} packages, {made.MadeCount} parts made anew in {watch.Elapsed.TotalSeconds:0.0} s.");
        return true;
    }

    private static IEnumerable<IBuildStep> Steps() => typeof(IBuildStep).Assembly.GetTypes()
        .Where(type => type.IsClass && type.IsAssignableTo(typeof(IBuildStep))).OrderBy(type => type.Name, StringComparer.Ordinal)
        .Select(type => (IBuildStep)Activator.CreateInstance(type)!);

    private void WriteAll(ContentPlan plan, MadeFiles made)
    {
        var files = new List<(string Path, Func<byte[]> Make)> { (Path.Combine(output, "Assets", BuiltIn.FileName), () => plan.BuiltIn.Make(made)) };
        foreach (var package in plan.Packages) files.Add((Path.Combine(output, "packages", package.Name), () => package.Make(made)));
        foreach (var file in plan.Files) files.Add((Path.Combine(output, "files", file.Path), () => made.Get(file.Fingerprint, file.Make)));
        files.AsParallel().ForAll(file => MadeFiles.Write(file.Path, file.Make()));
        var wanted = files.Select(file => Path.GetFullPath(file.Path)).ToHashSet();
        foreach (var folder in new[] { "packages", "Assets", "files" }.Select(name => Path.Combine(output, name)).Where(Directory.Exists))
            foreach (var file in Directory.GetFiles(folder, "*", SearchOption.AllDirectories))
                if (!wanted.Contains(Path.GetFullPath(file))) File.Delete(file);
    }

    /// <summary>Changes with every source file and with the code that reads it.</summary>
    private string SourceState()
    {
        var sum = new Fingerprint();
        foreach (var assembly in AppDomain.CurrentDomain.GetAssemblies().Append(typeof(ONYR.Config.LayerName).Assembly).Distinct())
            if (assembly.GetName().Name!.StartsWith("Onyr", StringComparison.Ordinal)) sum.Add(assembly.ManifestModule.ModuleVersionId.ToByteArray());
        foreach (var file in new DirectoryInfo(source).GetFiles("*", SearchOption.AllDirectories).OrderBy(file => file.FullName, StringComparer.Ordinal))
            sum.Add(Path.GetRelativePath(source, file.FullName)).Add(BitConverter.GetBytes(file.Length)).Add(BitConverter.GetBytes(file.LastWriteTimeUtc.Ticks));
        return sum.ToString();
    }
}
