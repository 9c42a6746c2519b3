using System.IO;
using System.Linq;
using System.Text.RegularExpressions;
using Engine.Extensions;
using ONYR.Assets;
using ONYR.Common;
using ONYR.Engine;
using ONYR.Testing;
using ONYR.UI.Common.Window;
using Xunit;

namespace ONYR.Tests;

/// <summary>
/// Makes every template, scene and record that ships or is served, as the game does: each reference, binding and name must fit.
/// </summary>
public sealed class ContentCheckTests
{
    private static readonly System.Reflection.Assembly game = typeof(CommonManager).Assembly;

    /// <summary>Content names classes of the game, which are only found once something has loaded them.</summary>
    public ContentCheckTests() => Assert.NotNull(game);

    [Fact]
    public void EverythingThatPeopleWroteFits()
    {
        // What does not fit is in the log, with file, line and field, and fails the test at its end.
        using var world = new HeadlessWorld();
        var packages = Directory.GetFiles(Path.Combine(Folders.Current.Shipped, "..", "served", "AssetBundle", "StandAlone", "default"))
            .Order().Select(file => Package.Open(file)).ToList();
        Assert.DoesNotContain(null, packages);
        var builtIn = Package.Open(Path.Combine(Folders.Current.Shipped, BuiltIn.FileName));
        Assert.NotNull(builtIn);
        Assert.NotEqual(0, packages.Append(builtIn).Sum(package => package!.TryAll()));
    }

    /// <summary>From a greater edge to a smaller one the language promises nothing, though most cards draw what is meant.</summary>
    [Fact]
    public void NoShaderHasItsLimitsTheWrongWayRound()
    {
        var limits = new Regex(@"(?:smoothstep\(|clamp\(.*?,)\s*(-?[\d.]+)\s*,\s*(-?[\d.]+)\s*[,)]");
        var shaders = SourceText.Files(Repository.Path("content"), "*.glsl")
            .Concat(Directory.GetFiles(Repository.Path("src/engine/drawing"), "*.cs", SearchOption.AllDirectories));
        var found = shaders.SelectMany(file => limits.Matches(File.ReadAllText(file))).ToList();
        Assert.NotEmpty(found);
        Assert.All(found, limit => Assert.True(float.Parse(limit.Groups[1].Value) < float.Parse(limit.Groups[2].Value), limit.Value));
    }

    /// <summary>The navigator finds a template by the name of its class.</summary>
    [Fact]
    public void EveryScreenAndWindowHasATemplate()
    {
        using var world = new HeadlessWorld();
        var standing = SourceText.Files(Repository.Path("content"), "*.yaml")
            .Select(File.ReadAllText).ToList();
        var views = game.GetTypes().Where(type =>
            !type.IsAbstract && (type.IsSubclassOf(typeof(NavigationScreen)) || type.IsSubclassOf(typeof(NavigationWindow))));
        var lost = views.Where(type => BuiltIn.Load<SceneObject>(BuiltIn.Locate("", type.Name)) is not SceneObject template
            || !template.GetComponents<Component>().Any(type.IsInstanceOfType))
            // Some stand in their scene from the beginning, and some are only bases of others.
            .Where(type => !standing.Exists(text => text.Contains($" {type.Name}:"))
                && !game.GetTypes().Any(other => other.BaseType == type));
        Assert.Empty(lost.Select(type => type.Name));
    }

    [Fact]
    public void AWrongSpriteIsBlamedOnTheFileThatNamedIt()
    {
        using var world = new HeadlessWorld();
        var problems = new ContentProblems();
        var kit = new SourceFolder(Repository.Path("content/builtin"));
        var mine = YamlFile.Read("use: Common/Window\nset: { Sprite.sprite: no_such }", "Mine.yaml", problems)!;
        var tree = new TemplateExpander(name => kit.Read(name, problems), problems).Expand(mine);
        new TemplateBuilder((_, name) => BuiltIn.Load<Atlas>(name), problems).Build(tree);
        Assert.Equal(("Mine.yaml", 2), problems.Select(problem => (problem.File, problem.Line)).Single());
    }

    [Fact]
    public void SharedTemplatesAreFoundByTheirGroup()
    {
        using var world = new HeadlessWorld();
        BuiltIn.Load<SceneObject>(CommonManager.BASE_SYSTEM_RESOURCE_PATH)!.Instantiate();
        var parent = new SceneObject("Parent");
        var dot = ObjectFactory.Pager.CreatePageAnnounceItem(parent)!;
        dot.SetIconColor(true);
        Assert.Equal("dot_on", dot.GetComponent<Sprite>()!.SpriteName);
        BuiltIn.Load<SceneObject>("System/CommonUI")!.Instantiate();
        Assert.NotNull(ObjectFactory.Window.Create<BackgroundWindow>(parent));
    }
}
