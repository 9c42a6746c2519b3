/*
 * Makes a coin button under one of three roots for each setting given; a null setting gets none,
 * and two null ones leave the panel empty.
 */
namespace ONYR.UI.Scenes.Myroom.Gacha;

/// <summary>The single draw and the ten-draw side by side, or one of them in the middle.</summary>
public sealed class GachaPageItemCoinPanel : ComponentBase
{
    [Authored] private SceneObject LeftButtonRoot { get; set; } = null!;
    [Authored] private SceneObject CenterButtonRoot { get; set; } = null!;
    [Authored] private SceneObject RightButtonRoot { get; set; } = null!;

    public void Setup(MasterGachaSettingData? play1, MasterGachaSettingData? play10, int play1UseCount, int play10UseCount,
        PagerDragScrollView? pagerDragView, GachaPurchaseWorkParameter work)
    {
        // Each line looks at the other setting to choose its root: play1 goes to the centre when
        // alone, but to the left when play10 is there.
        if (play1 is not null) Add(play1, play1UseCount, play10 is null ? CenterButtonRoot : LeftButtonRoot);
        if (play10 is not null) Add(play10, play10UseCount, play1 is null ? CenterButtonRoot : RightButtonRoot);

        void Add(MasterGachaSettingData setting, int useCount, SceneObject root) =>
            GachaParts.MakeItem<GachaPageItemCoinButton>(GachaConst.GACHA_PAGE_ITEM_COIN_BUTTON_NAME, root)
                .Setup(setting, useCount, pagerDragView, work);
    }
}
