/*
 * Prepares a headless world with sounds, the System templates, the object pool, two loaders of
 * shared templates and the filled master tables. The caller owns the world that Open returns and
 * has to dispose it.
 */
using ONYR.Assets;
using ONYR.Common.Utility;
using ONYR.Data.DataCache;
using ONYR.Data.Master.Base;
using ONYR.Engine;
using ONYR.Libraries.AssetBundles;
using ONYR.Testing;

namespace ONYR.Tests;

/// <summary>The common UI, which makes its own windows, with all content that players get and without a server.</summary>
internal static class CommonWindows
{
    public static HeadlessWorld Open()
    {
        var world = new HeadlessWorld().WithSounds();
        AssetBundleSetting.IsAssetBundleDirectAccess = true;
        AssetBundleManager.Instance.Setup("", "");
        foreach (var template in new[] { "System/CommonUI", "System/Navigator" }) BuiltIn.Load<SceneObject>(template)!.Instantiate();
        world.Make<ObjectPool>();
        foreach (var group in new[] { "Pager", "Icon" })
        {
            // The loader is filled in on a detached object first, so the copy that Instantiate
            // makes has its group name and path from the start.
            var loader = SceneObject.Detached(group).AddComponent<ObjectLoader>();
            (loader.GroupName, loader.GroupRootPath) = (group, group);
            loader.SceneObject.Instantiate();
        }
        world.Run(world.Make<ServerContext>().SetupDatabase());
        return world;
    }
}
