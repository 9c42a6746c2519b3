/*
 * Sits beside a TextureLoader and keeps one wish, a name with its callback, which the next Show
 * overwrites. Show starts the load if the object is active; otherwise OnEnabled does so later.
 * Release stops the load, forgets the wish and lets go of the picture.
 */
namespace ONYR.UI.Scenes.Myroom;

/// <summary>
/// Brings a loader the picture that was asked for last. While it is hidden the wish waits; a load that finds nothing ends too.
/// </summary>
internal sealed class WantedPicture : ComponentBase
{
    private string? name;
    private Action? ended;
    private Routine? loading;

    public static void Show(TextureLoader loader, string name, Action? ended = null)
    {
        if (loader.GetComponent<WantedPicture>() is not WantedPicture wish) wish = loader.SceneObject.AddComponent<WantedPicture>();
        (wish.name, wish.ended) = (name, ended);
        if (loader.SceneObject.ActiveInHierarchy) wish.OnEnabled();
    }

    public static void Release(TextureLoader? loader)
    {
        if (!loader.Exists()) return;
        if (loader.GetComponent<WantedPicture>() is WantedPicture wish)
        {
            wish.loading?.Stop();
            (wish.name, wish.ended) = (null, null);
        }
        loader.Release();
    }

    protected override void OnEnabled()
    {
        // An earlier load left running would clear the new name and call the new callback too
        // soon, as both are read from the fields.
        loading?.Stop();
        if (name is not null) loading = StartRoutine(Load(name));
    }

    private IEnumerator Load(string wanted)
    {
        var loader = GetComponent<TextureLoader>()!;
        var isShown = loader.TextureName == wanted && loader.IsUsed && loader.Texture!.Texture.Exists();
        if (!isShown) yield return loader.LoadAsync(wanted);
        // Cleared before the callback, which may ask for another picture; it also keeps the next
        // enabling from loading again.
        name = null;
        ended?.Invoke();
    }
}
