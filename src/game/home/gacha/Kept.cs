/*
 * Holds constants that the gacha code shares through one partial class: alphas run from 0 to 1,
 * and the featured item's index starts at -1, before a list's first entry.
 */
namespace ONYR.UI.Scenes.Myroom.Gacha.Const;

public static partial class GachaConst
{
    public const string NOTIFICATION_REQUEST_ASYNC_FLG = "false";
    public const int NOTIFICATION_REQUEST_PAGE_NUMBER = 1, APPEAL_ITEM_INITIAL_INDEX = -1;
    public const float PAGE_PANEL_SLIDEIN_DELAY = 0.5f, PAGE_PANEL_ALPHA_IN = 1, PAGE_PANEL_ALPHA_OUT = 0;
    public const float APPEAL_UNIT_UPPER_IMAGE_ALPHA_IN = 1, GACHA_APPEAL_UNIT_UPPER_DELAY = 0.15f;
    public const float PAGE_PANEL_ANIMATION_DEFAULT_DELAY = 0, PAGE_PANEL_ANIMATION_EASE_START = 0, PAGE_PANEL_ANIMATION_EASE_END = 1;
}
