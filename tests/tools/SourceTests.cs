using System.IO;
using System.Text.RegularExpressions;
using ONYR.Testing;
using Xunit;

namespace ONYR.Tests;

/// <summary>What the pages promise to those who look for something in the source.</summary>
public sealed partial class SourceTests
{
    /// <summary>The words of each living source file and of the content, without those of comments.</summary>
    private static readonly Dictionary<string, HashSet<string>> words = new[] { "src", "content" }
        .SelectMany(folder => Directory.EnumerateFiles(Repository.Path(folder), "*.*", SearchOption.AllDirectories))
        .Where(file => file.EndsWith(".cs") && !file.EndsWith("Kept.cs") && !file.Contains("/obj/") || file.EndsWith(".yaml"))
        .ToDictionary(file => file, file => WordsOf(Comment().Replace(File.ReadAllText(file), "")));

    /// <summary>The types of a file, which begin in the first column, or in the fifth within a namespace.</summary>
    [GeneratedRegex(@"^(?:    )?(?:[a-z]+ )*(?:class|struct|interface|enum|record|delegate [\w<>\[\]?., ]+?) (?!class|struct)(\w+)",
        RegexOptions.Multiline)]
    private static partial Regex Type();

    [Fact]
    public void AFileIsCalledLikeItsTypeOrHoldsAFamilyWithAPluralName()
    {
        var misnamed =
            from file in Directory.EnumerateFiles(Repository.Path("src"), "*.cs", SearchOption.AllDirectories)
            where !file.Contains("/obj/") && !file.Contains("/bin/")
            let name = Path.GetFileName(file).Split('.')[0]
            let types = Type().Matches(File.ReadAllText(file)).Select(type => type.Groups[1].Value).ToList()
            where types.Count > 0 && !name.EndsWith('s') && !file.EndsWith("Kept.cs") && !types.Contains(name)
            select $"{file} has {string.Join(", ", types)}";
        Assert.True(!misnamed.Any(), string.Join('\n', misnamed));
    }

    /// <summary>
    /// Operations that a peer, a tool or a later menu may ask for, though nobody does now, stand in files called Kept.cs or X.Kept.cs.
    /// </summary>
    [Fact]
    public void WhatNobodyCallsStandsApartFromWhatLives()
    {
        var code = new CallGraph();
        foreach (var program in (string[])["Game", "Server", "Desktop", "Content", "Tools"])
            code.Read(Path.Combine(AppContext.BaseDirectory, $"Onyr.{program}.dll"));
        // What the compiler adds to a record has no file, and calls all its properties.
        bool Lives(string member) => code.Files.TryGetValue(member, out var file) && !file.EndsWith("Kept.cs");
        var callers = code.Calls.Where(call => call.Caller != call.Called).ToLookup(call => call.Called, call => call.Caller);
        var misplaced =
            from member in code.Files
            where member.Value.Contains("/src/game/") && !member.Value.Contains("/obj/")
            where !member.Key.Contains("ctor(") && !member.Key.EndsWith("(*)")
            let isCalled = callers[member.Key].Any(Lives)
            where Lives(member.Key) ? !isCalled && !code.Reached.Contains(member.Key) : isCalled
            let advice = isCalled ? "is called now: move it from" : "is called by no program, and belongs into a Kept.cs instead of"
            select $"{member.Key} {advice} {member.Value}";
        Assert.True(!misplaced.Any(), string.Join('\n', misplaced));
    }

    /// <summary>The same for whole files: no living file and no content names one of their types.</summary>
    [Fact]
    public void AFileWhoseTypesNobodyNamesSaysSo()
    {
        // The game finds these by their base class.
        string[] found = ["Happenings.cs", "StageAssets.cs"];
        var users = words.SelectMany(file => file.Value.Select(word => (Word: word, file.Key))).ToLookup(use => use.Word, use => use.Key);
        var resting =
            from file in words.Keys
            where file.Contains("/src/game/") && !found.Contains(Path.GetFileName(file))
            let all = Type().Matches(File.ReadAllText(file)).ToList()
            // Indented types are nested ones, unless there are no others.
            let types = all.Exists(type => type.Value[0] != ' ') ? all.FindAll(type => type.Value[0] != ' ') : all
            // The members of static classes are checked one by one.
            where types.Count > 0 && !types.Exists(type => type.Value.Contains("static "))
            where types.TrueForAll(type => users[type.Groups[1].Value].All(user => user == file))
            select $"{file} is used by nobody, and is called {Path.GetFileNameWithoutExtension(file)}.Kept.cs";
        Assert.True(!resting.Any(), string.Join('\n', resting));
    }

    /// <summary>No player comes to what only the developers' scenes have, and its reader should know.</summary>
    [Fact]
    public void WhatOnlyTheDevelopersSeeSaysSo()
    {
        bool IsTheirs(string file) => file.Contains("/content/tools/") || file.Contains("/src/tools/");
        var theirs = words.Where(file => file.Key.Contains("/content/tools/")).SelectMany(file => file.Value).ToHashSet();
        var silent =
            from file in words.Keys
            where file.Contains("/src/game/")
            let text = File.ReadAllText(file)
            where !text.Contains("only a gallery") && !text.Contains("developers") && !text.Contains("debug")
            from type in Type().Matches(text)
            let name = type.Groups[1].Value
            where theirs.Contains(name) && words.All(other => other.Key == file || IsTheirs(other.Key) || !other.Value.Contains(name))
            select $"{file}: only the developers see {name}";
        Assert.True(!silent.Any(), string.Join('\n', silent));
    }

    /// <summary>Living code may look for a component that nothing has, and its reader should know that it looks in vain.</summary>
    [Fact]
    public void AComponentThatNothingHasSaysSo()
    {
        var had = words.Where(file => file.Key.Contains("/content/")).SelectMany(file => file.Value).ToHashSet();
        foreach (var file in words.Keys.Where(file => file.EndsWith(".cs")))
            had.UnionWith(Made().Matches(File.ReadAllText(file)).Select(made => made.Groups[1].Value));
        var all = new[] { typeof(Engine.Component), typeof(ComponentBase) }.SelectMany(one => one.Assembly.GetTypes()).ToList();
        var missing = all.Where(type => type.IsSubclassOf(typeof(Engine.Component)) && type is { IsAbstract: false, IsNested: false })
            .Where(type => !had.Contains(type.Name) && !all.Exists(other => other.BaseType == type))
            // A singleton makes itself.
            .Where(type => !type.BaseType!.GenericTypeArguments.Contains(type))
            .Select(type => type.Name).ToHashSet();
        var silent =
            from file in words.Keys
            let text = File.ReadAllText(file)
            where !text.Contains("No template has one at present")
            from type in Type().Matches(text)
            where missing.Contains(type.Groups[1].Value)
            select $"{file}: no template has {type.Groups[1].Value}, and no code makes one";
        Assert.True(!silent.Any(), string.Join('\n', silent));
    }

    [Fact]
    public void SomebodyShowsEachPicture()
    {
        var known = words.Values.SelectMany(file => file).ToHashSet();
        var unseen = Directory.EnumerateFiles(Repository.Path("content/pictures"), "*.svg", SearchOption.AllDirectories)
            .Where(file => !known.Contains(Path.GetFileNameWithoutExtension(file))).ToList();
        Assert.True(unseen.Count == 0, string.Join('\n', unseen));
    }

    [Fact]
    public void NoCommentIsATaskOrFormerCode()
    {
        var left =
            from file in words.Keys.Where(file => file.EndsWith(".cs"))
            from comment in Leftover().Matches(File.ReadAllText(file))
            select $"{file}: {comment.Value.Trim()}";
        Assert.True(!left.Any(), string.Join('\n', left));
    }

    /// <summary>Names in code, files and words on buttons exist somewhere, and links lead to a file and its heading.</summary>
    [Fact]
    public void ThePagesSpeakOfWhatExists()
    {
        string[] folders = ["src", "tests", "content", "docs", ".ci"];
        var files = folders.SelectMany(folder => Directory.EnumerateFiles(Repository.Path(folder), "*", SearchOption.AllDirectories))
            .Concat(Directory.EnumerateFiles(Repository.Root)).Where(file => !file.Contains("/obj/") && !file.Contains("/bin/")).ToList();
        var pages = files.FindAll(file => file.EndsWith(".md"));
        var sources = files.Except(pages).Where(file => !file.EndsWith(".jpg"));
        var all = string.Join('\n', [.. files, .. sources.Select(File.ReadAllText)]);
        var known = WordsOf(all);
        var missing =
            from page in pages
            let text = File.ReadAllText(page)
            let names = Code().Matches(text).SelectMany(code => Word().Matches(code.Value)).Concat(Japanese().Matches(text))
            from name in names.Select(name => name.Value).Distinct()
            where !known.Contains(name) && !all.Contains(name)
            select $"{page}: there is no {name}";
        var dead =
            from page in pages
            from link in Link().Matches(File.ReadAllText(page))
            let target = link.Groups[1].Length > 0 ? Path.Combine(Path.GetDirectoryName(page)!, link.Groups[1].Value) : page
            let heading = link.Groups[2].Value.Replace('-', ' ')
            where !Path.Exists(target) || heading.Length > 0
                && !File.ReadAllText(target).Contains("# " + heading, StringComparison.OrdinalIgnoreCase)
            select $"{page}: {link.Value} leads nowhere";
        var wrong = missing.Concat(dead).ToList();
        Assert.True(wrong.Count == 0, string.Join('\n', wrong));
    }

    private static HashSet<string> WordsOf(string text) => Word().Matches(text).Select(word => word.Value).ToHashSet();

    [GeneratedRegex(@"[A-Za-z_]\w*")]
    private static partial Regex Word();

    [GeneratedRegex(@"//.*\b(?:TODO|FIXME|HACK)\b.*|^\s*//[^/].*[;{}]\s*$", RegexOptions.Multiline)]
    private static partial Regex Leftover();

    /// <summary>What a call makes, as <c>AddComponent&lt;T&gt;()</c> does, and not one that only looks for it.</summary>
    [GeneratedRegex(@"\b(?!Get|Find)\w+<(?:[\w:]+\.)*(\w+)>\(")]
    private static partial Regex Made();

    [GeneratedRegex("//.*")]
    private static partial Regex Comment();

    [GeneratedRegex("```.*?```|`[^`]+`", RegexOptions.Singleline)]
    private static partial Regex Code();

    [GeneratedRegex(@"[\u3040-\u30FF\u4E00-\u9FFF]{2,}")]
    private static partial Regex Japanese();

    [GeneratedRegex(@"\]\((?!http)([^)#]*)#?([^)]*)\)")]
    private static partial Regex Link();
}
