namespace ONYR.UI.Scenes.Myroom.Sort;

/// <summary>A button of a group in which one is chosen. Its caption is a sprite.</summary>
public abstract class SortChoiceButton : ComponentBase
{
    [Authored] protected Button SortButton { get; private set; } = null!;
    [Authored] private Sprite ButtonTextSprite { get; set; } = null!;

    protected void Show(string name, bool isChosen, bool isGrey = false)
    {
        SortButton.NormalSprite = isChosen && !isGrey ? "btnbase1_m_gn" : "btnbase1_m_wh";
        ButtonTextSprite.SetSpriteName(isGrey ? $"btntxt_{name}_g" : $"btntxt_{(isChosen ? "on" : "off")}_{name}");
    }
}
