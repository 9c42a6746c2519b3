namespace ONYR.UI.Common.Window;

/// <summary>A page of the guide: somebody who speaks beside a picture, or a picture alone. The pictures load when it is shown.</summary>
public sealed class TutorialGuidePageItem : ComponentBase
{
    private int voiceId;

    [Authored] private TextureLoader CharacterLoader { get; set; } = null!;
    [Authored] private TextureLoader CharacterGuideLoader { get; set; } = null!;
    [Authored] private TextureLoader TextureOnlyGuideLoader { get; set; } = null!;
    [Authored] private Label GuideTextLabel { get; set; } = null!;

    /// <summary>The two layouts.</summary>
    [Authored] private SceneObject TextureOnly { get; set; } = null!;
    [Authored] private SceneObject CharacterGuide { get; set; } = null!;

    /// <summary>From 1.</summary>
    public int PageNumber { get; private set; }

    public void Setup(MasterTutorialGuideData guide, int pageNumber)
    {
        (PageNumber, voiceId) = (pageNumber, guide.voice_id);
        var hasText = !string.IsNullOrEmpty(guide.guide_text);
        GuideTextLabel.Text = guide.guide_text;
        CharacterLoader.TextureName = ImageResourceSetting.Tutorial.GetGuideCharacterTextureName(guide.facial_id);
        CharacterGuideLoader.TextureName = TextureOnlyGuideLoader.TextureName = ImageResourceSetting.Tutorial.GetGuideTextureName(guide.guide_image_id);
        TextureOnly.SetActive(!hasText);
        CharacterGuide.SetActive(hasText);
    }

    /// <summary>Speaks, but only once.</summary>
    public void PlayVoice(float volume)
    {
        if (voiceId != 0) OnyrSound.Instance.PlayVoice(SoundResourceSetting.VOICE.OutGame.GetTutorialGuideVoiceName(voiceId), volume);
        voiceId = 0;
    }
}
