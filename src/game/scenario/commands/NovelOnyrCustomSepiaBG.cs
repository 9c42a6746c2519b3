namespace ONYR.UI.Scenes.Novel;

/// <summary>"SepiaBG": turns the background to brown, or back.</summary>
public sealed class NovelOnyrCustomSepiaBG(StoryRow row) : MonotoneCommand(row, NovelOnyrShaderMonotone.MonotoneType.SEPIA)
{
    protected override NovelOnyrShaderMonotone Effect => NovelOnyrObjectManager.Instance.MonotoneBG;
}
