namespace ONYR.UI.Scenes.Myroom.Shop;

/// <summary>A button for an age band. The chosen one can't be pressed again. At present only a gallery shows it.</summary>
public sealed partial class AgeAuthButton : ComponentBase
{
    [Authored] private Button AgeButton { get; set; } = null!;
    [Authored] private Sprite ButtonTextSprite { get; set; } = null!;
    [Authored] public CoinShopConst.SelectAgeButtonType ButtonType { get; set; }

    public Action<CoinShopConst.SelectAgeButtonType>? OnClickAction { get; set; }

    [Callable] public void OnClickButton() => OnClickAction?.Invoke(ButtonType);
}
