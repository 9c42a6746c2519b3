/*
 * Stands for one sort direction, looks chosen when the owner names that direction, and reports
 * clicks through OnClickButton.
 */
namespace ONYR.UI.Scenes.Myroom.Sort;

public sealed class ArrangementKindButton : SortChoiceButton
{
    private bool isButtonSelect;

    [Authored] private ArrangementKind ArrangementKind { get; set; } = ArrangementKind.DESCENDING_ORDER;

    public Action<ArrangementKind>? OnClickButton { get; set; }

    public void UpdateArrangementKindButton(ArrangementKind kind)
    {
        isButtonSelect = kind == ArrangementKind;
        // The direction already in force makes no click sound. The sound component must be
        // present, or this throws.
        GetComponent<UIPlaySoundCue>()!.Enabled = !isButtonSelect;
        // Passing the present state changes nothing but the sprites.
        SetButtonEnable(SortButton.Enabled);
    }

    public void SetButtonEnable(bool isEnable)
    {
        SortButton.Enabled = isEnable;
        Show($"{ArrangementKind}".ToLowerInvariant(), isButtonSelect, isGrey: !isEnable);
    }

    [Callable] public void OnClickArrangementKindButton() => OnClickButton?.Invoke(ArrangementKind);
}
