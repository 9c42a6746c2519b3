using static ONYR.UI.Common.Window.DisplayGuidePopUpDefine;

namespace ONYR.UI.Common.Window;

/// <summary>
/// A page of a guide pop-up. Its pictures load while the stage is set up; one that has not come yet is left out until the next opening.
/// </summary>
public sealed class GuideWindowController : ComponentBase
{
    private readonly Dictionary<string, Texture> textureDataDict = [];
    private GuidePopUpFormat format = new();

    /// <summary>The layouts in the order of their types.</summary>
    [Authored] private GuidePopUpInfo[] ViewFormatItems { get; set; } = [];

    public void Setup(GuidePopUpFormat format)
    {
        SetupGuide();
        GetViewItem((int)format.formatType).SetShown(true);
        SetupFormat(format);
    }

    /// <summary>Hides all layouts.</summary>
    public void SetupGuide() => Array.ForEach(ViewFormatItems, view => view.IsActive = false);

    public void SetupFormat(GuidePopUpFormat format)
    {
        this.format = format;
        if (format.formatType == GuidePopUpFormatType.FULL_TYPE) SetupFullFormat();
        else if (format.formatType == GuidePopUpFormatType.ONE_IMAGE_TYPE) SetupOneImageFormat();
    }

    public void SetupFullFormat()
    {
        LoadTexture(format.charTalk.charIconName);
        SetupOneImageFormat();
    }

    public void SetupOneImageFormat() => LoadTexture(TUTORIAL_IMAGE_NAME + format.imageName);

    /// <summary>The layout of a type of page; none for a type that has none.</summary>
    public GuidePopUpInfo? GetViewItem(int index) => ViewFormatItems.ElementAtOrDefault(index);

    public Texture? GetTexture(string textureName) => textureDataDict.GetValueOrDefault(textureName);

    /// <summary>The page is hidden meanwhile, and so can't wait for it.</summary>
    public void LoadTexture(string textureName)
    {
        if (textureDataDict.ContainsKey(textureName)) return;
        Loader.StartRoutine(AssetLoader.Instance.LoadAsync<Texture>(textureName, texture =>
        {
            if (!texture.Exists()) Debug.LogWarning("Textureのロードに失敗しました。");
            else if (this.Exists()) textureDataDict[textureName] = texture;
            else texture.Destroy();
        }));
    }

    private static Component Loader => StageManager.Validation() ? StageManager.Instance : CommonUI.Instance;

    public void UpdateDisplay()
    {
        if (GetViewItem((int)format.formatType) is not GuidePopUpInfo view) return;
        Show(view.TopImage, TUTORIAL_IMAGE_NAME + format.imageName);
        if (view.CharImage.Exists()) Show(view.CharImage, format.charTalk.charIconName);
        view.CharMessage.Write(format.charTalk.talkText);
    }

    private void Show(TextureWidget widget, string textureName)
    {
        widget.Texture = GetTexture(textureName);
        widget.SceneObject.SetActive(widget.Texture.Exists());
    }

    /// <summary>Ends the last page's voice. Gives the name of this page's, or the last one again when this page has none.</summary>
    public string PlayVoice(string playedVoiceName)
    {
        if (playedVoiceName.Length > 0) OnyrSound.Instance.StopVoice(playedVoiceName);
        if (format.charTalk.charVoiceName.Length == 0) return playedVoiceName;
        OnyrSound.Instance.PlayVoice(format.charTalk.charVoiceName);
        return format.charTalk.charVoiceName;
    }

    protected override void Destroyed() => Destroy(textureDataDict.Values);
}
