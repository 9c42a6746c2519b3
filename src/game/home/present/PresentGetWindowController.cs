/*
 * Fills the received goods' window when it opens and lets the picture go when it closes. The OK
 * button only goes back; the window's closing then calls Release.
 */
namespace ONYR.UI.Scenes.Myroom.Present;

/// <summary>The name and the picture of received goods.</summary>
public sealed class PresentGetWindowController : ComponentBase
{
    [Authored] private Label PresentNameLabel { get; set; } = null!;
    [Authored] private TextureLoader TexLoader { get; set; } = null!;

    public void Setup(PresentGetWindowParameter? parameter)
    {
        // Without a parameter the label and the picture stay as they were.
        if (parameter is null) return;
        PresentNameLabel.Text = ResourceSetting.Text.GetGoodsNameAndAmount(parameter.goodsTypeId, parameter.goodsId, parameter.receiveNum);
        WantedPicture.Show(TexLoader, ImageResourceSetting.Goods.GetGoodsDetailImageName(parameter.goodsTypeId, parameter.goodsId));
    }

    public void Release() => WantedPicture.Release(TexLoader);

    [Callable] public void OnClickOkButton() => NavigationHelper.GoBackWindow();
}
