namespace ONYR.UI.Scenes.Novel;

/// <summary>"Sepia": turns the whole picture to brown, or back.</summary>
public sealed class NovelOnyrCustomSepia(StoryRow row) : MonotoneCommand(row, NovelOnyrShaderMonotone.MonotoneType.SEPIA)
{
    protected override NovelOnyrShaderMonotone Effect => NovelOnyrObjectManager.Instance.Monotone;
}
