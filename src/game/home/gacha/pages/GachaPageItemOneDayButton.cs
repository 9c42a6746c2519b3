namespace ONYR.UI.Scenes.Myroom.Gacha;

/// <summary>Draws once a day, for coins that were bought.</summary>
public sealed class GachaPageItemOneDayButton : GachaPageItemCoinButtonBase
{
    protected override void SetupButtonStatus(bool isButtonActive) =>
        ShowButton(isButtonActive, GachaConst.COIN_GACHA_ONE_DAY_BUTTON_ACTIVE_SPRITE_NAME);
}
