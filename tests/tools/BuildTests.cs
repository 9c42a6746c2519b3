using System.Diagnostics;
using System.IO;
using System.Text;
using ONYR.Testing;
using Xunit;

namespace ONYR.Tests;

/// <summary>What changes at any time and in any way is in the next build, here of a few small files.</summary>
public sealed class BuildTests : IDisposable
{
    private static readonly DateTime longAgo = new(2020, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    private readonly string folder = Directory.CreateTempSubdirectory("onyr-build-").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Theory]
    [InlineData("echo new >src/game/Unit.cs")]
    [InlineData("echo new >src/game/Unit.cs; touch -d 2020-01-01 src/game/Unit.cs")]
    [InlineData("rm src/game/Unit.cs")]
    [InlineData("mv content/old.yaml content/unit.yaml")]
    [InlineData("echo new >Directory.Packages.props")]
    public void WhatChangesWhileTheGameIsBuiltBelongsToTheNextBuild(string change)
    {
        foreach (var file in (string[])["src/game/Unit.cs", "content/unit.yaml", "content/old.yaml", "Directory.Packages.props", "A.targets"])
            Write(file, "old");
        Write("tests/needs.sh", File.ReadAllText(Repository.Path("tests/needs.sh")));
        // Only the last of the compiler's calls is heard, and only the first build is disturbed.
        var build = $$"""
            . tests/needs.sh
            need_dotnet() { :; }
            need_font() { :; }
            need_opengl() { :; }
            dotnet() {
                [ "$1" = msbuild ] || return 0
                echo built >>builds
                [ -f changed ] || { touch changed; {{change}}; }
            }
            publish_game >/dev/null
            """;
        foreach (var builds in (int[])[1, 2, 2])
        {
            Run("bash", "-euo", "pipefail", "-c", build);
            Assert.Equal(builds, File.ReadAllLines(Path.Combine(folder, "builds")).Length);
        }
    }

    [Fact]
    public void TheCompilerTakesASourceThatIsOlderThanItsLastResult()
    {
        Write("Directory.Build.targets", File.ReadAllText(Repository.Path("Directory.Build.targets")));
        Write("Small.csproj", """
            <Project Sdk="Microsoft.NET.Sdk">
              <PropertyGroup>
                <TargetFramework>net10.0</TargetFramework>
              </PropertyGroup>
            </Project>
            """);
        foreach (var name in (string[])["First", "Second"])
        {
            File.SetLastWriteTimeUtc(Write("Unit.cs", $"class {name};"), longAgo);
            Run("dotnet", "build", "-v", "quiet", "-nologo", "-nodeReuse:false");
            var built = File.ReadAllBytes(Path.Combine(folder, "bin/Debug/net10.0/Small.dll"));
            Assert.True(built.AsSpan().IndexOf(Encoding.ASCII.GetBytes(name)) > 0, name);
        }
    }

    private string Write(string name, string text)
    {
        var file = Path.Combine(folder, name);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
        return file;
    }

    private void Run(string program, params string[] arguments)
    {
        using var process = Process.Start(new ProcessStartInfo(program, arguments) { WorkingDirectory = folder, RedirectStandardOutput = true })!;
        var said = process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        Assert.True(process.ExitCode == 0, said);
    }
}
