using ONYR.Testing;
using ONYR.Tools;
using Xunit;

namespace ONYR.Tests;

/// <summary>No build packs the tools' content, so it is tried here as it is written.</summary>
public sealed class ToolContentTests
{
    [Fact]
    public void EverythingThatPeopleWroteFits()
    {
        using var world = new HeadlessWorld();
        DeveloperRun.Prepare(DeveloperRun.ProjectContent);
        var folder = new SourceFolder(Repository.Path("content/tools"), new(Repository.Path("content/builtin")));
        Assert.NotEmpty(folder.Names);
        // What does not fit is in the log, and fails the test at its end.
        foreach (var name in folder.Names)
        {
            switch (folder.Find(name)?.Kind)
            {
                case "scene": Assert.NotEmpty(BuiltIn.Load<SceneAsset>(name)!.Make()); break;
                case "template": Assert.NotNull(BuiltIn.Load<SceneObject>(name)); break;
                case "record": Assert.NotNull(BuiltIn.Load<Asset>(name)); break;
            }
        }
    }
}
