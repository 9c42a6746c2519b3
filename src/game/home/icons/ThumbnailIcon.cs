namespace ONYR.UI.Scenes.Myroom;

/// <summary>
/// The bare picture of one thing of the roster, with a mark in its place until it has come. Lists set the same icon up again for each
/// of their entries.
/// </summary>
public abstract partial class ThumbnailIcon : ComponentBase
{
    /// <summary>The size that icon templates are drawn for.</summary>
    public const int TEMPLATE_SIZE = 128;

    /// <summary>Hides the picture of before while the next one is on its way, without switching its loader off.</summary>
    private static readonly Vector3 DISABLE_SCALE = new(0.01f);

    private Colour iconColor = Colour.White;
    private int iconDepth, iconSize;

    [Authored("iconTexture")] private TextureLoader Loader { get; set; } = null!;
    [Authored] private Sprite? LoadingIconSprite { get; set; }

    public bool IsDisplayLoadingIcon { get; set; } = true;

    /// <summary>The icon was hidden since it was last set up, so that its old picture must not flash up.</summary>
    public bool IsReturnActive { get; set; }
    public bool IsLoading => Loader.IsLoading;
    public TextureWidget? IconTexture => Loader.Texture;

    protected int MasterId { get; private set; }

    /// <summary>Shared by all icons of the kind.</summary>
    private protected abstract PooledPictures Pictures { get; }

    protected abstract void Shown();

    /// <summary>The number 0 stands for nothing.</summary>
    protected void Show(int masterId, string textureName, int size, int depth)
    {
        if (IsReturnActive && Loader.IsUsed && masterId != MasterId) Loader.Release();
        (IsReturnActive, MasterId) = (false, masterId);
        ShowIndicator(size, depth);
        Loader.IsActive = masterId != 0;
        if (masterId == 0) return;
        SetSize(size);
        SetDepthValue(depth);
        Pictures.Show(textureName, Loader, _ =>
        {
            SetColor(iconColor);
            SetDepthValue(iconDepth);
            SetSize(iconSize);
            Loader.Transform.LocalScale = Vector3.One;
            Shown();
        });
    }

    private void ShowIndicator(int size, int depth)
    {
        if (!LoadingIconSprite.Exists()) return;
        Loader.LoadingDisplayObj = IsDisplayLoadingIcon ? LoadingIconSprite.SceneObject : null;
        LoadingIconSprite.SceneObject.SetActive(false);
        if (!IsDisplayLoadingIcon) return;
        LoadingIconSprite.Transform.LocalScale = new((float)size / TEMPLATE_SIZE);
        LoadingIconSprite.Depth = depth + 1;
        Loader.Transform.LocalScale = DISABLE_SCALE;
    }

    public virtual void Release()
    {
        Pictures.Release(Loader);
        MasterId = 0;
    }

    public void SetSize(int iconSize) => (this.iconSize, Loader.Width, Loader.Height) = (iconSize, iconSize, iconSize);

    public void SetDepthValue(int depth)
    {
        iconDepth = depth;
        SetDepth(depth);
    }

    /// <summary>Until the icon is set up again.</summary>
    public void SetDepth(int depth)
    {
        Loader.Depth = depth;
        if (Loader.Texture is TextureWidget picture) picture.Depth = depth;
    }

    public void SetColor(Colour color)
    {
        iconColor = color;
        if (Loader.Texture is TextureWidget picture) picture.Colour = color;
    }

    protected override void OnEnabled() => IsReturnActive = true;

    protected override void Destroyed() => Release();
}
