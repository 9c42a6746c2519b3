using System.IO;
using Job = System.Threading.Tasks.Task;

namespace ONYR.Engine;

/// <summary>What comes with the program itself, by path such as "Common/Button". All users of one asset share it.</summary>
public static class BuiltIn
{
    public const string FileName = "builtin.package";

    private sealed class Source
    {
        private readonly string path = Path.Combine(Folders.Current.Shipped, FileName);
        private readonly System.Threading.Tasks.Task<PackageFile?> reading;
        private Package? package;
        private bool isTold;

        public Source() => reading = Job.Run(() => PackageFile.Open(path));

        public Package? Package => package ??= Package.Of(reading.GetAwaiter().GetResult());

        public Package? Wanted()
        {
            if (Package is null && !isTold) Log.Error($"The game's own content is missing or damaged: {path}");
            isTold = true;
            return Package;
        }
    }

    /// <summary>Reads the built-in package on another thread and looks for the assets' readers, before anything needs them.</summary>
    public static void Prepare()
    {
        World.State<Source>();
        Job.Run(AssetReader.Prepare);
    }

    internal static Package? Package => World.State<Source>().Package;

    /// <summary>
    /// Null when there is no such asset. Make copies of a template with <see cref="Copying.Instantiate(SceneObject, SceneObject?)"/>.
    /// </summary>
    public static T? Load<T>(string path) where T : class => World.State<Source>().Wanted()?.Refer(typeof(T), path) as T;

    /// <summary>
    /// The path of the asset of this name in the folder, or else in a folder below it; the plain path when there is none.
    /// </summary>
    public static string Locate(string folder, string name)
    {
        var (start, end) = (folder.Length == 0 ? "" : folder + "/", "/" + name);
        return Package?.AssetNames.Where(path =>
            path.StartsWith(start, StringComparison.OrdinalIgnoreCase) && $"/{path}".EndsWith(end, StringComparison.OrdinalIgnoreCase))
            .MinBy(path => path.Length) ?? start + name;
    }

    /// <summary>Loads with the slow half of the work on another thread.</summary>
    public static AssetLoad<T> LoadAsync<T>(string path) where T : class =>
        World.State<Source>().Wanted()?.ReferAsync<T>(path) ?? AssetLoad<T>.Nothing;

    /// <summary>Frees the assets that are no longer referenced.</summary>
    public static void UnloadUnused(bool mayWait = false) => SystemMemory.Collect(mayWait);
}
