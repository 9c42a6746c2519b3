/*
 * Puts a story's message on screen by copying state into labels and switching authored objects on
 * and off. OnInit has to run first: it fills the table of looks and notes the authored text height
 * and colour, both of which OnSwitchMessageWindow needs to leave narration again. OnTextChanged
 * then carries over the visible words and the talker, while AfterFrame works out the next mark
 * anew from the manager's state, so no call has to switch it.
 */
namespace ONYR.Engine;

/// <summary>The paper on which a story speaks, in one of four looks, with the talker's name.</summary>
public sealed class NovelUiMessageWindow : Component, INovelMessageWindow
{
    private const float NarrationTop = 56;

    private static readonly Colour NARRATION_TEXT_COLOR = Colour.White;
    private static readonly Colour NAME_TEXT_BACKGROUND_DEFAULT_COLOR = new(39 / 255f, 26 / 255f, 15 / 255f);

    private Dictionary<MessageWindowType, SceneObject> messageWindowDic = [];
    private NovelMessageWindowManager? manager;
    private Colour defaultTextColor = Colour.White;
    private float defaultTop;
    private bool isCurrent;

    [Authored] public Label Text { get; set; } = null!;
    [Authored] public Label NameText { get; set; } = null!;
    [Authored] public Widget NameTextBackGroundImage { get; set; } = null!;
    [Authored] public SceneObject NameBoxImg { get; set; } = null!;
    [Authored] public SceneObject MessageWindowNormal { get; set; } = null!;
    [Authored] public SceneObject MessageWindowAccent { get; set; } = null!;
    [Authored] public SceneObject MessageWindowNarration { get; set; } = null!;
    [Authored] public SceneObject MessageWindowOtherTalker { get; set; } = null!;

    /// <summary>Its height is the upper edge of the text's area.</summary>
    [Authored] public SceneObject MessageTextsRectTransform { get; set; } = null!;

    /// <summary>Shown when a tap goes on.</summary>
    [Authored] public SceneObject? NextMark { get; set; }

    public MessageWindowType CurrentMessageWindowType { get; private set; } = MessageWindowType.NORMAL;

    public void OnInit(NovelMessageWindowManager manager)
    {
        messageWindowDic = new()
        {
            [MessageWindowType.NORMAL] = MessageWindowNormal,
            [MessageWindowType.ACCENT] = MessageWindowAccent,
            [MessageWindowType.NARRATION] = MessageWindowNarration,
            [MessageWindowType.OTHER_TALKER] = MessageWindowOtherTalker,
        };
        // Height and colour are noted before a switch can change them, since narration overwrites
        // both.
        this.manager = manager;
        (defaultTop, defaultTextColor) = (MessageTextsRectTransform.Transform.LocalPosition.Y, Text.Colour);
        Text.IsTyped = true;
        OnReset();
    }

    public void OnReset()
    {
        Text.Text = NameText.Text = "";
        NameTextBackGroundImage.SceneObject.SetActive(false);
    }

    public void OnChangeCurrent(bool isCurrent) => this.isCurrent = isCurrent;

    public void OnChangeActive(bool isActive) => SceneObject.SetActive(isActive);

    /// <summary>
    /// LengthOfView must lie between 0 and the text's length, or the slice throws: "Hello" with a
    /// length of 2 shows "He".
    /// </summary>
    public void OnTextChanged(NovelMessageWindow window)
    {
        (Text.Text, NameText.Text) = (window.Text[..window.LengthOfView], window.Talker);
        NameTextBackGroundImage.SceneObject.SetActive(window.Talker.Length > 0);
        NameTextBackGroundImage.Colour =
            Palette.TryRead(window.TalkerNameBackgroundColor, out var colour) ? colour : NAME_TEXT_BACKGROUND_DEFAULT_COLOR;
    }

    public void OnSwitchMessageWindow(MessageWindowType type)
    {
        // NORMAL counts as current from the start, so it is not switched on here at first; the
        // authored objects must begin in that look.
        if (type == CurrentMessageWindowType) return;
        var isNarration = type == MessageWindowType.NARRATION;
        Text.Colour = isNarration ? NARRATION_TEXT_COLOR : defaultTextColor;
        NameBoxImg.SetActive(!isNarration);
        var area = MessageTextsRectTransform.Transform;
        area.LocalPosition = area.LocalPosition with { Y = isNarration ? NarrationTop : defaultTop };
        messageWindowDic[CurrentMessageWindowType].SetActive(false);
        // The index is also the assignment, so the old look has to be hidden in the line before,
        // while the property still names it.
        messageWindowDic[CurrentMessageWindowType = type].SetActive(true);
    }

    protected internal override void AfterFrame()
    {
        // Before OnInit the manager is null, the pattern fails and the mark stays hidden.
        if (NextMark.Exists()) NextMark.SetActive(isCurrent && manager is { IsSpeaking: true, IsWriting: false });
    }
}
