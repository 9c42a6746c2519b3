namespace ONYR.UI.Scenes.Myroom;

/// <summary>A small square picture of a skill, an enemy, a currency or an item.</summary>
public abstract partial class PictureIcon : ComponentBase
{
    public const int ICON_DEFAULT_SIZE = ThumbnailIcon.TEMPLATE_SIZE;
    private static readonly Colour Grey = new(0.5f, 0.5f, 0.5f);
    private Colour iconColor = Colour.White;
    private bool isLoading;
    private string? shownName;

    [Authored] private TextureLoader IconTexture { get; set; } = null!;

    /// <summary>Stands in while there is no picture.</summary>
    [Authored] private Sprite? EmptyIconSprite { get; set; }

    /// <summary>The icon was hidden since it was last set up, so that its old picture must not flash up.</summary>
    public bool IsReturnActive { get; set; }

    /// <summary>Whether a picture that is asked for while the icon is hidden comes when it is shown, as all do at present.</summary>
    public bool IsEnableRetryTask { get; set; } = true;

    /// <summary>Nobody sets it at present.</summary>
    public Action<TextureWidget>? OnCompleteLoad { get; set; }

    public bool IsEnable { get => iconColor == Colour.White; set => SetColor(value ? Colour.White : Grey); }
    public void SetSize(int iconSize) =>
        (IconTexture.DrawSize, IconTexture.Width, IconTexture.Height) = (new(iconSize), iconSize, iconSize);

    public void SetDepth(int depth)
    {
        IconTexture.Depth = depth;
        if (IconTexture.Texture is TextureWidget picture) picture.Depth = depth;
    }

    public void SetColor(Colour color)
    {
        iconColor = color;
        if (IconTexture.Texture is TextureWidget picture) picture.Colour = color;
    }

    public virtual void Release()
    {
        isLoading = false;
        WantedPicture.Release(IconTexture);
    }

    protected override void Destroyed() => Release();

    /// <summary>Starts at once; the task ends when the picture has come, has failed, or is not on show.</summary>
    protected Task Show(string? textureName, int iconSize, int depth)
    {
        if (!IsEnableRetryTask && !SceneObject.ActiveInHierarchy) textureName = null;
        SetSize(iconSize);
        SetDepth(depth);
        if (EmptyIconSprite.Exists())
            (EmptyIconSprite.Depth, EmptyIconSprite.Transform.LocalScale) = (depth, new((float)iconSize / ICON_DEFAULT_SIZE));
        isLoading = textureName is not null;
        if (textureName is null || (IsReturnActive && textureName != shownName)) WantedPicture.Release(IconTexture);
        (IsReturnActive, shownName) = (false, textureName);
        ShowStandIn();
        if (textureName is not null) WantedPicture.Show(IconTexture, textureName, Shown);
        return new(WaitForPicture());
    }

    private IEnumerator WaitForPicture()
    {
        while (isLoading && SceneObject.ActiveInHierarchy) yield return null;
    }

    private void Shown()
    {
        isLoading = false;
        SetColor(iconColor);
        ShowStandIn();
        if (IconTexture.Texture is TextureWidget picture) OnCompleteLoad?.Invoke(picture);
    }

    private void ShowStandIn() => EmptyIconSprite.SetShown(!IconTexture.IsUsed);
}
