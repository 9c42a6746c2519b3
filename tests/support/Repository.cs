/*
 * Finds the repository by climbing from the folder of the running tests until one holds the
 * solution file, and throws when it passes the top of the drive.
 */
using System;
using System.IO;

namespace ONYR.Testing;

/// <summary>The source folder that the tests were built from.</summary>
public static class Repository
{
    public static string Root { get; } = Find(AppContext.BaseDirectory);

    public static string Path(string relative) => System.IO.Path.Combine(Root, relative);

    private static string Find(string folder) =>
        File.Exists(System.IO.Path.Combine(folder, "Onyr.slnx")) ? folder : Find(
            Directory.GetParent(folder)?.FullName ?? throw new DirectoryNotFoundException("The tests don't run inside their repository."));
}
