namespace ONYR.Tools;

/// <summary>A scene for those who build the game: it takes the packages of the last content build as they are, without a server.</summary>
public abstract class ContentViewer : ComponentBase
{
    protected override void Created()
    {
        // Without a server there are no sounds, and the game would report each one as missing.
        Debug.IsEnabled = false;
        AssetBundleSetting.IsAssetBundleDirectAccess = true;
        AssetBundleManager.Instance.Setup("", "");
    }

    protected override void Started() => StartRoutine(Open());

    protected override void Destroyed() => (AssetBundleSetting.IsAssetBundleDirectAccess, Debug.IsEnabled) = (false, true);

    /// <summary>Everything is there.</summary>
    protected virtual void Opened() { }

    private IEnumerator Open()
    {
        yield return ServerContext.Instance.SetupDatabase();
        Opened();
    }
}
