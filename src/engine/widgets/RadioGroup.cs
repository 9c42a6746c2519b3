namespace ONYR.Engine;

/// <summary>Lets only one of the check boxes below it be on: choices, tabs.</summary>
public sealed class RadioGroup : Component
{
    /// <summary>Raised with the number of the box that is on now, or -1.</summary>
    [Authored("onChange")] public Signal<int> Changed { get; set; } = new();

    public List<CheckBox> Boxes => [.. SceneObject.GetComponentsInChildren<CheckBox>(includeInactive: true)
        .Where(box => box.GetComponentInParent<RadioGroup>() == this)];

    /// <summary>The index of the checked box, or -1. Setting it raises no event.</summary>
    public int Selected
    {
        get => Boxes.FindIndex(box => box.IsChecked);
        set
        {
            var boxes = Boxes;
            for (var i = 0; i < boxes.Count; i++) if (boxes[i].IsChecked != (i == value)) boxes[i].SetSilently(i == value);
        }
    }

    internal void Follow(CheckBox changed)
    {
        if (changed.IsChecked)
            foreach (var box in Boxes) if (box != changed) box.IsChecked = false;
        if (changed.IsChecked || Selected < 0) Changed.Raise(Selected);
    }
}
