namespace ONYR.UI.Scenes.Myroom.Gacha;

/// <summary>Draws ten times, for coins that were bought.</summary>
public sealed class GachaPageItemPayCoin10ConsecutiveButton : GachaPageItemCoinButtonBase
{
    protected override void SetupButtonStatus(bool isButtonActive) =>
        ShowButton(isButtonActive, GachaConst.COIN_GACHA_PAY_COIN_10_CONSECUTIVE_BUTTON_ACTIVE_SPRITE_NAME);
}
