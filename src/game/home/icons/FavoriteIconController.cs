namespace ONYR.UI.Scenes.Myroom;

/// <summary>The lock that keeps a unit or weapon from being given away. Whoever shows it tells the server.</summary>
public sealed class FavoriteIconController : ComponentBase
{
    private Action<bool>? onClickIconButton;

    [Authored] private Sprite FavoriteIconSprite { get; set; } = null!;
    [Authored] private Button FavoriteButton { get; set; } = null!;
    [Authored] private string LockIconSpriteName { get; set; } = "";
    [Authored] private string UnlockIconSpriteName { get; set; } = "";
    [Authored] private string LockButtonSpriteName { get; set; } = "";
    [Authored] private string UnlockButtonSpriteName { get; set; } = "";

    public bool IsFavorite { get; private set; }

    /// <summary>Only owners can lock; with others the button is hidden and all stays as it was.</summary>
    public void Setup(bool isFavorite, Action<bool>? onClickIconButton, bool isOwnerPlayer, bool isShow)
    {
        FavoriteButton.SceneObject.SetActive(isOwnerPlayer && isShow);
        if (!isOwnerPlayer) return;
        this.onClickIconButton = onClickIconButton;
        Show(isFavorite);
    }

    [Callable]
    public void OnClickButton()
    {
        Show(!IsFavorite);
        OnyrSound.Instance.PlaySE(IsFavorite ? OutGameSEKind.LOCKUP : OutGameSEKind.UNLOCK);
        onClickIconButton?.Invoke(IsFavorite);
    }

    public void Release() => onClickIconButton = null;

    protected override void Destroyed() => Release();

    private void Show(bool isFavorite)
    {
        IsFavorite = isFavorite;
        FavoriteIconSprite.SpriteName = isFavorite ? LockIconSpriteName : UnlockIconSpriteName;
        FavoriteButton.NormalSprite = isFavorite ? LockButtonSpriteName : UnlockButtonSpriteName;
    }
}
