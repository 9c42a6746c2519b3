namespace ONYR.UI.Title;

/// <summary>Has the title's picture in its place while the screen is on show.</summary>
public sealed partial class TitleProductionController : ComponentBase
{
    private const string ProductionName = "title_production";

    private TitleProduction? production;

    [Authored] public SceneObject ProductionRoot { get; set; } = null!;

    /// <summary>Keeps what was read ahead until the title has it.</summary>
    [PerWorld] private static partial TitleProduction? Ahead { get; set; }

    /// <summary>Unpacks the title's pictures while players look at something else, unless some are still to be downloaded.</summary>
    public static IEnumerator ReadAhead()
    {
        if (ContentsDownloader.Instance.StartupDownloadContentsTotalCount == 0)
            yield return AssetLoader.Instance.LoadAsync<TitleProduction>(ProductionName, loaded => Ahead = loaded);
    }

    public IEnumerator SetupAsync() => AssetLoader.Instance.LoadAsync<TitleProduction>(ProductionName, loaded =>
    {
        Ahead = null;
        if (!loaded.Exists()) return;
        production = loaded;
        loaded.SceneObject.SetParent(ProductionRoot, keepWorld: false);
        loaded.Transform.LocalScale = Vector3.One;
    }, isInstantiate: true);

    public void PlayProduction()
    {
        if (production.Exists()) production.StartProduction();
    }

    [Callable]
    public void OnClickStartbutton()
    {
        if (production.Exists()) production.PlayStartButtonProduction();
    }

    public void Release()
    {
        if (production.Exists()) production.SceneObject.Destroy();
        production = null;
    }
}
