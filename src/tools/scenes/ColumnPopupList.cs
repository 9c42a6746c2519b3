namespace ONYR.Tools;

/// <summary>A pop-up list for more items than the screen is high: it opens in columns, in the middle of its panel's width.</summary>
public sealed class ColumnPopupList : PopupList
{
    [Authored] public int Rows { get; set; } = 24;

    /// <summary>The columns get narrower than the field where they would not fit into this.</summary>
    [Authored] public float MostWidth { get; set; } = 840;

    public override void Show()
    {
        base.Show();
        if (!DropDown.Exists() || Items.Count <= Rows) return;
        var (columns, fieldWidth) = ((Items.Count + Rows - 1) / Rows, (float)Background!.Width);
        var width = Math.Min(fieldWidth, MostWidth / columns);
        Background.SetSize(new(columns * width, Rows * ItemHeight + 2 * Padding));
        DropDown.Transform.LocalPosition = DropDown.Transform.LocalPosition with { X = -columns * width / 2 - Transform.LocalPosition.X };
        foreach (var (i, label) in Labels.Index())
        {
            var item = label.SceneObject.Parent!;
            item.Transform.LocalPosition = new(i / Rows * width, -Padding - i % Rows * ItemHeight, 0);
            var area = item.GetComponent<TouchArea>()!;
            (area.Size, area.Centre) = (new(width, ItemHeight), new(width / 2, -ItemHeight / 2));
            item.Find(Highlight)!.GetComponent<Sprite>()!.Width = (int)(width - Padding);
            label.Transform.LocalPosition = new(Padding + 4, -ItemHeight / 2, 0);
            (label.Fit, label.Width, label.Height) = (LabelFit.Shrink, (int)(width - Padding - 4), (int)ItemHeight);
        }
    }
}
