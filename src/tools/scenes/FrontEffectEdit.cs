namespace ONYR.UI.Scenes.Tools.FrontEffectEdit;

/// <summary>Points the game at the servers that were chosen on the page of settings.</summary>
public sealed class FrontEffectEdit : Component
{
    protected override void Created()
    {
        ServerContext.ApiServerUrl = BootStrapDebugMenu.GetApiServerUrl();
        var assets = AssetBundleSetting.AssetServerURL = BootStrapDebugMenu.GetAssetServerUrl();
        OnyrSoundArchive.SetServerUrl(assets);
        OnyrSoundArchive.SetDownloadListServerUrl(assets);
        AssetBundleSetting.IsAssetBundleDirectAccess = BootStrapDebugMenu.IsAssetBundleDirectAccess();
    }
}
