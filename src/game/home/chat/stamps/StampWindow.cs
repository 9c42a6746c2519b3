/*
 * Opens and closes the palette with a slide, and holds the back key while it is open. OpenWindow
 * builds the list through TabCtrl the first time and refreshes just the history after that.
 * CloseWindow slides the palette out, and PutBack then hides it and brings the open button back.
 */
namespace ONYR.UI.Scenes.Myroom.Chat;

/// <summary>The palette of stamps, which slides up over the chat.</summary>
public sealed partial class StampWindow : ComponentBase
{
    private readonly BackKeyInterrupt backKey;
    private StampType stampType = StampType.CHAT;
    private Action<int>? onSelectStamp;
    private Routine? sliding;
    private bool isSetUp;

    public StampWindow() => backKey = new(this, OnBackKey);

    [Authored] private StampTabController TabCtrl { get; set; } = null!;
    /// <summary>All that is there only while the palette is open or on its way.</summary>
    [Authored] private SceneObject Palette { get; set; } = null!;
    [Authored] private TweenPosition Slide { get; set; } = null!;
    [Authored] private SceneObject OpenButton { get; set; } = null!;

    public StampWindowStatus WindowStatus { get; private set; } = StampWindowStatus.CLOSE;

    /// <summary>
    /// Stores the values for the first opening; once the list is built, new ones wait until Release
    /// has cleared isSetUp.
    /// </summary>
    public void Setup(StampType type, Action<int>? onSelect) => (stampType, onSelectStamp) = (type, onSelect);

    [Callable]
    public void OpenWindow()
    {
        if (WindowStatus == StampWindowStatus.OPEN) return;
        WindowStatus = StampWindowStatus.OPEN;
        backKey.Add();
        OpenButton.SetActive(false);
        Palette.SetActive(true);
        if (isSetUp) TabCtrl.UpdateStampList();
        else TabCtrl.Setup(stampType, onSelectStamp);
        isSetUp = true;
        // CloseWindow turned the buttons off. This has to follow the lines above, as it reaches
        // just the buttons that exist by now.
        SetStampInputEnable(true);
        Move(isIn: true);
    }

    [Callable]
    public void CloseWindow()
    {
        if (WindowStatus == StampWindowStatus.CLOSE) return;
        WindowStatus = StampWindowStatus.CLOSE;
        backKey.Remove();
        SetStampInputEnable(false);
        Move(isIn: false);
    }

    public void SetStampInputEnable(bool isEnable) => TabCtrl.SetStampInputEnable(isEnable);

    protected override void OnDisabled() => PutBack();

    private void Move(bool isIn)
    {
        // Opening or closing may cut into a slide that still runs, whose last step could otherwise
        // put back a palette just opened.
        StopRoutine(sliding);
        sliding = StartRoutine(Steps());

        IEnumerator Steps()
        {
            using var block = CommonUI.BlockInput();
            Slide.Play(isIn);
            while (Slide.IsActiveAndEnabled) yield return null;
            // The palette has to stay active until it has slid out.
            if (!isIn) PutBack();
        }
    }

    private void PutBack()
    {
        WindowStatus = StampWindowStatus.CLOSE;
        backKey.Remove();
        // Finish ends the reversed slide at once, so a palette disabled while open or halfway
        // starts from its closed place next time.
        Slide.PlayReverse();
        Slide.Finish();
        Palette.SetActive(false);
        OpenButton.SetActive(true);
    }

    /// <summary>A dialog that has come up over the palette takes the key itself.</summary>
    private bool OnBackKey()
    {
        if (BackKeyInterrupt.IsAnyWindowOpen) return true;
        CloseWindow();
        return false;
    }
}
