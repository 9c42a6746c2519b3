namespace ONYR.Engine;

/// <summary>A check box, toggled by a tap. Below a <see cref="RadioGroup"/> only one is on.</summary>
public class CheckBox : Component
{
    private bool isChecked;

    /// <summary>Setting it raises <see cref="Changed"/>; see <see cref="SetSilently"/>.</summary>
    [Authored]
    public bool IsChecked
    {
        get => isChecked;
        set
        {
            if (isChecked == value) return;
            SetSilently(value);
            if (!IsCreated) return;
            if (GetComponentInParent<RadioGroup>() is { } group) group.Follow(this);
            Changed.Raise(value);
        }
    }

    /// <summary>There while it is on.</summary>
    [Authored] public SceneObject[] Marks { get; set; } = [];

    /// <summary>Sprites for the widget on its object, and colours for the labels there.</summary>
    [Authored] public string? OnSprite { get; set; }
    [Authored] public string? OffSprite { get; set; }
    [Authored] public Colour? OnCaption { get; set; }
    [Authored] public Colour? OffCaption { get; set; }
    [Authored("onChange")] public Signal<bool> Changed { get; set; } = new();

    public void SetSilently(bool to)
    {
        isChecked = to;
        if (IsCreated) Refresh();
    }

    public override void OnClick()
    {
        if (!isChecked || GetComponentInParent<RadioGroup>() is null) IsChecked = !isChecked;
    }

    protected internal override void Created() => Refresh();

    private void Refresh()
    {
        foreach (var mark in Marks) mark.SetActive(isChecked);
        if ((isChecked ? OnSprite : OffSprite) is { } sprite && GetComponent<Sprite>() is { } face) face.SpriteName = sprite;
        if ((isChecked ? OnCaption : OffCaption) is { } colour && GetComponent<Label>() is { } caption) caption.Colour = colour;
    }
}
