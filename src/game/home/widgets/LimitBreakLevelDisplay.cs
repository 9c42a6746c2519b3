/*
 * Sets each icon's sprite by comparing its index with the level reached. The overload with a next
 * level first lights the icons that way, then puts their tweens to rest and starts a blink on
 * those in between.
 */
namespace ONYR.UI.Scenes.Myroom;

/// <summary>A row of marks, lit as often as the limit was broken. Those about to be gained blink.</summary>
public sealed partial class LimitBreakLevelDisplay : ComponentBase
{
    [Authored] private List<Sprite> LimitBreakLevelIconList { get; set; } = [];

    public void Setup(int nowLimitBreakLevel)
    {
        for (var i = 0; i < LimitBreakLevelIconList.Count; i++) LimitBreakLevelIconList[i].SetSpriteName(NameOf(i < nowLimitBreakLevel));
    }

    public void Setup(int nowLimitBreakLevel, int nextLimitBreakLevel)
    {
        Setup(nowLimitBreakLevel);
        for (var i = 0; i < LimitBreakLevelIconList.Count; i++)
        {
            var icon = LimitBreakLevelIconList[i];
            var tween = icon.GetComponent<TweenAlpha>()!;
            (tween.Enabled, tween.Style, tween.Factor) = (false, TweenStyle.Once, 1);
            tween.Sample(1);
            icon.Colour = Colour.White;
            // With 2 now and 4 next, icons 0 and 1 stay lit, 2 and 3 blink, and the rest stay
            // unlit.
            if (i < nowLimitBreakLevel || i >= nextLimitBreakLevel) continue;
            icon.SetSpriteName(ImageResourceSetting.Other.GetNextLimitBreakLevelIconName());
            (tween.Style, tween.Factor) = (TweenStyle.PingPong, 0);
            tween.PlayForward();
        }
    }

    private static string NameOf(bool isLit) => ImageResourceSetting.Other.GetLimitBreakLevelIconName(isLit);
}
