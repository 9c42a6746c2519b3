/*
 * Shows one sheet of stamps on buttons that are made as needed and used again for later sheets.
 */
namespace ONYR.UI.Scenes.Myroom.Chat;

/// <summary>One page of the palette, with up to nine stamps.</summary>
public sealed partial class StampPageItem : ComponentBase
{
    private readonly List<StampTextureButton> buttons = [];

    [Authored] private Grid Grid { get; set; } = null!;
    [Authored] private StampTextureButton ButtonTemplate { get; set; } = null!;

    public bool IsLoading => buttons.Exists(button => button.IsActive && button.IsLoading);

    public void Setup(IReadOnlyList<MasterStampData> stamps, Action<int>? onSelectStamp)
    {
        while (buttons.Count < stamps.Count)
        {
            buttons.Add(Util.Instantiate(ButtonTemplate, Grid.SceneObject));
            // Given just once, when the button is made; a later Setup with another handler does
            // not reach buttons that exist.
            buttons[^1].OnSelectStamp = onSelectStamp;
        }
        for (var i = 0; i < buttons.Count; i++)
        {
            // With nine buttons and four stamps, the last five are hidden, and IsLoading passes
            // over them.
            buttons[i].IsActive = i < stamps.Count;
            if (i < stamps.Count) buttons[i].Setup(stamps[i]);
        }
        Grid.LayOut();
    }

    public void SetStampInputEnable(bool isEnable)
    {
        foreach (var button in buttons) button.SetStampInputEnable(isEnable);
    }
}
