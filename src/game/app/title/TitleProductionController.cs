/*
 * Loads the title's picture, places it under ProductionRoot and passes the start and the button
 * press on to it. SetupAsync has to finish before the other calls have an effect; until then, and
 * after Release, they do nothing.
 */
namespace ONYR.UI.Title;

/// <summary>Has the title's picture in its place while the screen is on show.</summary>
public sealed class TitleProductionController : ComponentBase
{
    public const string ProductionName = "title_production";

    private TitleProduction? production;

    [Authored] public SceneObject ProductionRoot { get; set; } = null!;

    public IEnumerator SetupAsync() => AssetLoader.Instance.LoadAsync<TitleProduction>(ProductionName, loaded =>
    {
        // A failed load leaves production null, and the title works on without a picture.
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
