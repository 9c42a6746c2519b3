namespace ONYR.Tools;

/// <summary>A scene for those who build the game: it takes the packages of the last content build as they are, without a server.</summary>
public abstract class ContentViewer : ComponentBase
{
    protected override void Created()
    {
        AssetBundleSetting.IsAssetBundleDirectAccess = true;
        AssetBundleManager.Instance.Setup("", "");
    }

    protected override void Started() => StartRoutine(Open());

    protected override void Destroyed() => AssetBundleSetting.IsAssetBundleDirectAccess = false;

    /// <summary>Everything is there.</summary>
    protected abstract void Opened();

    private IEnumerator Open()
    {
        yield return ServerContext.Instance.SetupDatabase();
        Opened();
    }
}
