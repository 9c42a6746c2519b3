namespace ONYR.UI.Scenes.Myroom.Sort;

/// <summary>A button for one bit of a filter, whose sprite tells whether the bit is set.</summary>
public abstract class FilterButton<TFlag> : ComponentBase where TFlag : struct, Enum
{
    [Authored] public TFlag Flag { get; set; }
    [Authored] public Button? Button { get; set; }
    [Authored] private Sprite? ButtonSprite { get; set; }

    public Action<TFlag>? OnClickButton { get; set; }

    protected void Show(TFlag chosen, string name)
    {
        if (Button.Exists()) ButtonSprite.Show(Button.NormalSprite = (chosen.HasFlag(Flag) ? "btn_on_" : "btn_off_") + name);
    }
}
