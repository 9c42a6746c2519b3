/*
 * Picks the title from the setting's execute type, where anything but PLAY_1 gets the ten-draw
 * title, and leaves the button's sprite and enabled state to ShowButton of the base class.
 */
using static ONYR.UI.Scenes.Myroom.Gacha.Const.GachaConst;

namespace ONYR.UI.Scenes.Myroom.Gacha;

/// <summary>Draws once or ten times, for any coins.</summary>
public sealed class GachaPageItemCoinButton : GachaPageItemCoinButtonBase
{
    [Authored] private Sprite TitleSprite { get; set; } = null!;

    protected override void SetupButtonStatus(bool isButtonActive)
    {
        TitleSprite.SetSpriteName(MasterSettingData.Is(ExecuteType.PLAY_1) ? GACHA_PLAY_1_SPRITE_NAME : GACHA_PLAY_10_SPRITE_NAME);
        TitleSprite.Enabled = true;
        ShowButton(isButtonActive, COIN_GACHA_BUTTON_ACTIVE_SPRITE_NAME);
    }
}
