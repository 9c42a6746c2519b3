/*
 * Checks that a build never misses a change, even one made while it runs or one that file times
 * hide. Most cases run the real shell script on a few small files, with the compiler replaced by a
 * function that counts its calls and makes the change in the middle. The last test runs the real
 * compiler instead. Every case has its own temporary folder, because xUnit makes a new object for
 * each, and Dispose removes it.
 */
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

    public BuildTests()
    {
        string[] files =
            ["src/game/Unit.cs", "src/game/obj/Unit.dll", "content/unit.yaml", "content/old.yaml", "Some.props", "Some.targets"];
        foreach (var file in files) Write(file, "// old");
        Write("tests/needs.sh", File.ReadAllText(Repository.Path("tests/needs.sh")));
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Theory]
    [InlineData("echo new >src/game/Unit.cs")]
    [InlineData("echo new >src/game/Unit.cs; touch -d 2020-01-01 src/game/Unit.cs")]
    [InlineData("rm src/game/Unit.cs")]
    [InlineData("mv content/old.yaml content/unit.yaml")]
    [InlineData("echo new >Some.props")]
    [InlineData("sources=$(OSTYPE=other sum_sources)")]
    public void WhatChangesWhileTheGameIsBuiltBelongsToTheNextBuild(string change)
    {
        // The counts add up: the first call builds while the change happens, the second must build
        // again because of it, and the third finds nothing new and stays at 2.
        Assert.Equal([1, 2, 2], [Publish(change), Publish(), Publish()]);
    }

    /// <summary>A clock that ran ahead, a build that was killed, a window that was closed meanwhile.</summary>
    [Theory]
    [InlineData("touch -d 2099-01-01 src/game/obj/Unit.dll")]
    [InlineData("touch -d 2020-01-01 artifacts/building; kill -9 $$")]
    [InlineData("touch -d 2020-01-01 artifacts/building; kill -HUP $$")]
    public void WhatCannotBeTrustedIsCompiledAgain(string change)
    {
        Publish();
        // Stands for an earlier result. It must outlast the disturbed build and be gone after the
        // next one, which shows that the script dropped it instead of building on it.
        var built = Write("src/game/obj/Unit.dll", "built");
        Write("src/game/Unit.cs", "new");
        Publish(change);
        Assert.True(File.Exists(built));
        Write("src/game/Unit.cs", "newer");
        Publish();
        Assert.False(File.Exists(built));
    }

    /// <summary>Builds by the real script, but without a compiler, while something changes. Counts the builds so far.</summary>
    private int Publish(string meanwhile = ":")
    {
        // The functions are defined after the script is read, so they replace its own. Only a call
        // of dotnet with msbuild adds a line and runs the change; other calls just succeed. The
        // export hands the function on to any bash that the script starts, and a build that fails
        // is no failure here. With two dollar signs before the text, single braces stay as they
        // are for the shell.
        Run("bash", "-c", $$"""
            . tests/needs.sh
            need_tools() { mkdir -p artifacts/game; }
            dotnet() { [ "$1" != msbuild ] || { echo built >>builds; {{meanwhile}}; }; }
            export -f dotnet
            publish_game >/dev/null || true
            """);
        // The file is only ever added to, so this counts all builds in this folder, not just the
        // latest.
        return File.ReadAllLines(Path.Combine(folder, "builds")).Length;
    }

    /// <summary>
    /// That the computer's settings name several package sources, as for a company's own, is no reason to stop, nor are its variables.
    /// </summary>
    [Fact]
    public void TheCompilerTakesASourceThatIsOlderThanItsLastResult()
    {
        foreach (var name in (string[])["Directory.Build.props", "Directory.Build.targets", "Directory.Packages.props"])
            Write(name, File.ReadAllText(Repository.Path(name)));
        // NuGet warns of several sources when versions are managed centrally, and the project
        // below turns warnings into errors, so the copied settings have to prevent that.
        Write("nuget.config", """
            <configuration>
              <packageSources>
                <add key="first" value="http://localhost/first.json" allowInsecureConnections="true" />
                <add key="second" value="http://localhost/second.json" allowInsecureConnections="true" />
              </packageSources>
            </configuration>
            """);
        // The one project that needs none of the others.
        Write("Onyr.Analyzers.csproj", """
            <Project Sdk="Microsoft.NET.Sdk">
              <PropertyGroup>
                <TargetFramework>net10.0</TargetFramework>
                <TreatWarningsAsErrors>true</TreatWarningsAsErrors>
                <NuGetAudit>false</NuGetAudit>
              </PropertyGroup>
              <ItemGroup>
                <PackageReference Include="System.IO.Hashing" />
              </ItemGroup>
            </Project>
            """);
        foreach (var name in (string[])["First", "Second"])
        {
            // In the second round the source is dated years before the result of the first, so a
            // comparison of times alone would skip it and leave First in the program.
            File.SetLastWriteTimeUtc(Write("Unit.cs", $"class {name};"), longAgo);
            Run("dotnet", "build", "-v", "quiet", "-nologo", "-nodeReuse:false");
            var built = File.ReadAllBytes(Path.Combine(folder, "bin/Debug/net10.0/Onyr.Analyzers.dll"));
            // Type names stand in the program as plain bytes. A missing one gives -1, and 0 is
            // impossible because the file's header comes first.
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
        // MSBuild reads environment variables as properties, regardless of case. These two would
        // set a bad version and another output folder if the build let them through.
        var start = new ProcessStartInfo(program, arguments) { WorkingDirectory = folder, RedirectStandardOutput = true };
        (start.Environment["VERSION"], start.Environment["OUTDIR"]) = ("v2.0", "elsewhere");
        using var process = Process.Start(start)!;
        // Read to the end before waiting: a program that fills the pipe would otherwise wait for a
        // reader while this waits for its exit.
        var said = process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        Assert.True(process.ExitCode == 0, said);
    }
}
