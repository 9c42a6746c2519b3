/*
 * Builds a small package cache and a published game in a temporary folder, then runs
 * Licences.Write over them to see which licence text ends up beside the game. A case gives the
 * package's metadata and perhaps one more file for it; the outcome is either a text in the
 * licences file or a problem that points at the nuspec. The inputs must be on disk before
 * Licences.Write runs, and Dispose removes the folder with all that was written.
 */
using System;
using System.IO;
using ONYR.Content.Licences;
using ONYR.Engine;
using Xunit;

namespace ONYR.Tests;

/// <summary>Who passes the finished game on also passes on what its libraries ask for.</summary>
public sealed class LicencesTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("onyr-licences-").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Theory]
    [InlineData("<license type='expression'>MIT</license><copyright>Copyright Ann</copyright>", "", "Copyright Ann\n\nPermission is")]
    [InlineData("<license type='expression'>Apache-2.0</license><authors>Ann</authors>", "", "Copyright (c) Ann\n\n")]
    [InlineData("<license type='file'>terms.md</license>", "terms.md", "text of terms.md")]
    [InlineData("<license type='expression'>MIT</license>", "LICENSE.TXT", "text of LICENSE.TXT")]
    [InlineData("<license type='expression'>MIT</license>", "notices/THIRDPARTYNOTICES.txt", "text of notices/THIRDPARTYNOTICES.txt")]
    [InlineData("<license type='expression'>SOME-OTHER</license>", "", null)]
    [InlineData("<licenseUrl>https://example.com</licenseUrl>", "README.md", null)]
    public void EachPackageBringsItsLicenceOrIsRefused(string about, string file, string? expected)
    {
        Write("packages/box/1.0/box.nuspec", $"<package xmlns='http://example.com/nuspec'><metadata>{about}</metadata></package>");
        if (file.Length > 0) Write("packages/box/1.0/" + file, "text of " + file);
        // The first folder doesn't exist, so the package turns up only if the search goes on to
        // the second.
        Write("assets.json", $$"""{ "packageFolders": { "{{folder}}/elsewhere": {}, "{{folder}}/packages": {} } }""");
        // The project entry has no path and must raise no problem. The package's path is in small
        // letters like its folder, while its name is not.
        Write("game/Game.deps.json", """
            { "libraries": { "Game/1.0": { "type": "project" }, "Box/1.0": { "type": "package", "path": "box/1.0" } } }
            """);
        var problems = Licences.Write(Path.Combine(folder, "assets.json"), Path.Combine(folder, "game"));
        // Null in a case means refusal: exactly one problem, and it names the nuspec.
        if (expected is null) Assert.EndsWith("box.nuspec", Assert.Single(problems).File);
        else Assert.Contains(expected, SourceText.Read(Path.Combine(folder, "game", Licences.FileName)));
    }

    private void Write(string name, string text)
    {
        var file = Path.Combine(folder, name);
        // Names such as notices/THIRDPARTYNOTICES.txt need their folders first, because
        // WriteAllText makes none.
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
    }
}
