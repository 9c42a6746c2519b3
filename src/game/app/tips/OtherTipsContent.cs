/*
 * Shows a tip that is only a picture: the parameter's masterId gives the texture name, and the
 * title and text go unused here.
 */
namespace ONYR.UI.Utility.Load;

/// <summary>A card with a picture that says it all.</summary>
public sealed class OtherTipsContent : MasterTipsContent
{
    [Authored] private TextureLoader TextureLoader { get; set; } = null!;

    public override void Setup(TipsContentParameter parameter) => StartRoutine(SetupAsync(parameter));

    protected override void Show(TipsContentParameter parameter) =>
        TextureLoader.Show(ImageResourceSetting.Tips.GetOtherTipsTextureName(parameter.masterId));
}
