using ONYR.UI.Scenes.Novel;

namespace ONYR.Tools;

/// <summary>A story's stage with what no screen needs at present: buttons that begin chapters, written episode numbers, skipping.</summary>
public sealed class StoryPartsGallery : ContentViewer
{
    [Authored] private NovelSceneController Story { get; set; } = null!;
    [Authored] private NovelOnyrEpisodeConversionTable Episodes { get; set; } = null!;
    [Authored] private Label[] ChapterLabels { get; set; } = [];

    protected override void Opened()
    {
        for (var i = 0; i < ChapterLabels.Length; i++) ChapterLabels[i].Text = Episodes.GetConvertionText(i + 1);
        Story.UiLoader.LoadAll();
        StartRoutine(WhenAllTask(
            Story.ScenarioLoader.LoadAsync(NovelSceneController.SCENARIO_ASSET_NAME),
            Story.ShaderLoader.LoadShaderAsync(),
            Story.FadeLoader.LoadFadeDataAsync()));
    }

    /// <summary>Through what has been read already.</summary>
    [Callable] private void SwitchSkipping() => Story.Engine.IsSkipping ^= true;

    /// <summary>Through everything.</summary>
    [Callable] private void SwitchUnread() => Story.Engine.IsSkipping = Story.Engine.SkipsUnread ^= true;
}
