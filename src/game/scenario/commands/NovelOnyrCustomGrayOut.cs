namespace ONYR.UI.Scenes.Novel;

/// <summary>"GrayOut": turns the whole picture to grey, or back.</summary>
public sealed class NovelOnyrCustomGrayOut(StoryRow row) : MonotoneCommand(row, NovelOnyrShaderMonotone.MonotoneType.GRAY)
{
    protected override NovelOnyrShaderMonotone Effect => NovelOnyrObjectManager.Instance.Monotone;
}
