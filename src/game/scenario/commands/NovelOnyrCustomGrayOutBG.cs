namespace ONYR.UI.Scenes.Novel;

/// <summary>"GrayOutBG": turns the background to grey, or back.</summary>
public sealed class NovelOnyrCustomGrayOutBG(StoryRow row) : MonotoneCommand(row, NovelOnyrShaderMonotone.MonotoneType.GRAY)
{
    protected override NovelOnyrShaderMonotone Effect => NovelOnyrObjectManager.Instance.MonotoneBG;
}
