/*
 * Shows one entry of the guide. Setup picks the layout by whether the entry has text, stores the
 * page number and the voice, and returns the task that loads the pictures; the guide window calls
 * PlayVoice later, once the page has been centred.
 */
namespace ONYR.UI.Common.Window;

/// <summary>A page of the guide: somebody who speaks beside a picture, or a picture alone.</summary>
public sealed class TutorialGuidePageItem : ComponentBase
{
    /// <summary>
    /// 0 stands for nothing to speak, which is also how a line that was spoken is marked.
    /// </summary>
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

    /// <summary>The task loads the pictures.</summary>
    public Task Setup(MasterTutorialGuideData guide, int pageNumber)
    {
        (PageNumber, voiceId) = (pageNumber, guide.voice_id);
        var hasText = HasText(guide);
        GuideTextLabel.Text = guide.guide_text;
        TextureOnly.SetActive(!hasText);
        CharacterGuide.SetActive(hasText);
        return LoadTextureTask(guide);
    }

    private static bool HasText(MasterTutorialGuideData guide) => !string.IsNullOrEmpty(guide.guide_text);

    public Task LoadTextureTask(MasterTutorialGuideData guide)
    {
        var hasText = HasText(guide);
        // The loader has to belong to the layout that Setup shows, so both decide by HasText.
        var picture = new Task((hasText ? CharacterGuideLoader : TextureOnlyGuideLoader)
            .LoadAsync(ImageResourceSetting.Tutorial.GetGuideTextureName(guide.guide_image_id)));
        // With text the task ends when the guide picture and the character are both loaded;
        // without text no character is loaded.
        return hasText ? CommonUI.Instance.WhenAllTask(picture,
            new Task(CharacterLoader.LoadAsync(ImageResourceSetting.Tutorial.GetGuideCharacterTextureName(guide.facial_id)))) : picture;
    }

    /// <summary>Speaks, but only once.</summary>
    public void PlayVoice(float volume)
    {
        if (voiceId != 0) OnyrSound.Instance.PlayVoice(SoundResourceSetting.VOICE.OutGame.GetTutorialGuideVoiceName(voiceId), volume);
        voiceId = 0;
    }
}
