namespace ONYR.UI.Scenes.Matching;

/// <summary>One entry of a drop-down list, which shows whether it is chosen and may be barred.</summary>
public sealed class DropDownItem : ComponentBase
{
    [Authored] private Sprite CheckBox { get; set; } = null!;
    [Authored] private string CheckSpriteName { get; set; } = "";
    [Authored] private string UncheckSpriteName { get; set; } = "";

    /// <summary>The list puts the entry's text below it.</summary>
    [Authored] private SceneObject ValueObjectParent { get; set; } = null!;
    [Authored] private Colour EnableColor { get; set; } = Colour.White;
    [Authored] private Colour DisableColor { get; set; } = new(0.5f, 0.5f, 0.5f);

    /// <summary>Nobody reads it at present.</summary>
    public bool IsEnableSelect { get; private set; } = true;

    public void SetCheckStatus(bool isCheck) => CheckBox.SpriteName = isCheck ? CheckSpriteName : UncheckSpriteName;

    public void SetEnableSelect(bool isEnable)
    {
        IsEnableSelect = isEnable;
        if (ValueObjectParent.GetComponentInChildren<Label>() is Label label) label.Colour = isEnable ? EnableColor : DisableColor;
        if (GetComponentInParent<TouchArea>() is TouchArea area) area.Enabled = isEnable;
    }
}
