namespace ONYR.UI.Scenes.Myroom.Gacha.Const;

public static partial class GachaConst
{
    public const float PAGE_PANEL_ANIMATION_DEFAULT_DELAY = 0, PAGE_PANEL_ANIMATION_EASE_START = 0, PAGE_PANEL_ANIMATION_EASE_END = 1;
}
