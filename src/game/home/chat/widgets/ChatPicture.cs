namespace ONYR.UI.Scenes.Myroom.Chat;

/// <summary>A small picture that many rows of the chat show. It is loaded once for all of them.</summary>
public abstract class ChatPicture : ComponentBase
{
    private sealed class Pictures : PooledPictures;

    private string? shownName;

    [Authored] private TextureLoader IconTexture { get; set; } = null!;

    /// <summary>Nobody asks for it at present.</summary>
    public Action<TextureWidget>? OnLoadComplete { get; set; }

    public void Release()
    {
        if (shownName is not null) World.State<Pictures>().Release(IconTexture);
        shownName = null;
    }

    protected void Show(string textureName)
    {
        if (textureName == shownName) return;
        shownName = textureName;
        // A row that is used again must not show its old picture meanwhile.
        IconTexture.Release();
        World.State<Pictures>().Show(textureName, IconTexture, _ =>
        {
            if (IconTexture.Texture is TextureWidget picture) OnLoadComplete?.Invoke(picture);
        });
    }

    protected override void Destroyed() => Release();
}
