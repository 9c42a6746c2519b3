/*
 * Covers the reading of asset packages from the folder that is shipped with the program. The test
 * writes one good and one damaged package to disk, and a small subclass of LoaderBase runs the
 * loading coroutines to their end and turns their answers into one string to compare. The answer
 * comes through a callback that sets the field told, so a call must finish before the next one
 * starts.
 */
using System.Collections;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Text;
using ONYR.Assets;
using ONYR.Engine;
using ONYR.Testing;
using Xunit;

namespace ONYR.Tests;

public sealed class ShippedPackageTests
{
    private sealed class Loader : LoaderBase
    {
        private string told = "";

        private static string TextOf(EngineObject? asset) => asset.Exists() ? ((TextAsset)asset).Text : "none";

        /// <summary>
        /// The pairs are sorted, as a dictionary promises no order. Null, which stands for a failed
        /// load, becomes "none".
        /// </summary>
        private void Tell(Dictionary<string, EngineObject>? all) =>
            told = all is null ? "none" : string.Join(' ', all.Select(pair => $"{pair.Key}={TextOf(pair.Value)}").Order());

        public string Load(HeadlessWorld world, string package, params string[] names)
        {
            // This text stays if the callback is never called, which tells a missing answer from
            // an answer of null. The number of names then picks the way to load: none asks for the
            // whole package, one for a single asset, and more for a list.
            told = "no answer";
            IEnumerator load = names.Length == 0 ? LoadAllABAssetsFromStreamingAssets(package, Tell)
                : names.Length == 1 ? LoadABAssetFromStreamingAssets(package, names[0], asset => told = TextOf(asset))
                : LoadABAssetFromStreamingAssets(package, names, Tell);
            world.Run(load);
            return told;
        }
    }

    [Fact]
    public void PackagesThatCameWithTheProgramAreReadWithoutAServer()
    {
        using var world = new HeadlessWorld();
        Folders.Current.Shipped = Folders.Current.Data;
        var folder = Directory.CreateDirectory(Path.Combine(Folders.Current.Shipped, "AssetBundle", "StandAlone", "default")).FullName;
        File.WriteAllBytes(Path.Combine(folder, "words"), PackageFile.Write("words", [], [Text("a"), Text("b")]));
        File.WriteAllText(Path.Combine(folder, "damaged"), "no package");
        var loader = world.Make<Loader>();

        // The entry is called "a", so names are found whatever their case.
        Assert.Equal("text of a", loader.Load(world, "words", "A"));
        Assert.Equal("none", loader.Load(world, "words", "c"));
        Assert.Equal("a=text of a b=text of b", loader.Load(world, "words"));
        // A name that isn't in the package is left out of the answer, and those that are found
        // still arrive.
        Assert.Equal("b=text of b", loader.Load(world, "words", "b", "c"));
        world.Expect("StreamingAssetsからのロードに失敗");
        Assert.Equal("none", loader.Load(world, "damaged", "a"));
        Assert.Equal("none", loader.Load(world, "missing"));
        // Packages have to be closed after use and the loader has to be free again, also after the
        // loads that failed.
        Assert.Equal((0, false), (Package.AllOpen.Count(package => package.Name == "words"), loader.IsLoading));

        static PackageEntry Text(string name) => new("text", name, Encoding.UTF8.GetBytes("text of " + name));
    }
}
