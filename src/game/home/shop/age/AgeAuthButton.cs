namespace ONYR.UI.Scenes.Myroom.Shop;

/// <summary>A button for an age band. The chosen one can't be pressed again.</summary>
public sealed class AgeAuthButton : ComponentBase
{
    [Authored] private Button AgeButton { get; set; } = null!;
    [Authored] private Sprite ButtonTextSprite { get; set; } = null!;
    [Authored] public CoinShopConst.SelectAgeButtonType ButtonType { get; set; }

    public Action<CoinShopConst.SelectAgeButtonType>? OnClickAction { get; set; }

    [Callable] public void OnClickButton() => OnClickAction?.Invoke(ButtonType);

    public void SetButtonSelectStatus(bool isSelect)
    {
        AgeButton.Enabled = !isSelect;
        var name = ButtonTextSprite.SpriteName;
        ButtonTextSprite.SpriteName = isSelect ? name.Replace("_off_", "_on_") : name.Replace("_on_", "_off_");
    }
}
