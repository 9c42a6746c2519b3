namespace ONYR.Common.Utility;

/// <summary>The wish of one texture loader for one picture of a list.</summary>
public sealed class TextureLoadRequestParameter
{
    public string loadTextureName = "";
    public bool isEnable = true;
    public TextureLoader? destinationTextureLoader;

    /// <summary>Gets none when the picture can't be had.</summary>
    public Action<string, Texture?>? onLoadComplete;

    /// <summary>Somebody still waits for the picture.</summary>
    public bool IsLive => isEnable && destinationTextureLoader.Exists();

    public void Cancel() => (isEnable, destinationTextureLoader) = (false, null);

    internal void ShowWaiting()
    {
        if (IsLive && destinationTextureLoader!.LoadingDisplayObj is SceneObject indicator) indicator.SetActive(true);
    }
}
