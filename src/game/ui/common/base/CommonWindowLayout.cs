namespace ONYR.UI.Common.Base;

/// <summary>Makes the frame of the common dialog as high as what it holds, and stacks that up.</summary>
public sealed class CommonWindowLayout : ComponentBase
{
    private const int LeastContentHeight = 80;

    /// <summary>Texts that are higher are printed smaller.</summary>
    private const int MostContentHeight = 620;

    /// <summary>The height of a frame that does not follow its content.</summary>
    private const int DefaultHeight = 420;

    /// <summary>The width of the text, and how much a text with short lines may be enlarged to fill it.</summary>
    private const int ContentWidth = 496;
    private const float MostZoom = 1.3f;

    [Authored] public Sprite Paper { get; set; } = null!;

    /// <summary>Its children are the rows, from top to bottom; their widgets say how high they are.</summary>
    [Authored] public SceneObject Rows { get; set; } = null!;
    [Authored] public UIWidget ContentRow { get; set; } = null!;
    [Authored] public Label ContentLabel { get; set; } = null!;

    public void LayOut(bool isResize)
    {
        ContentLabel.Fit = LabelFit.Free;
        // The longest line keeps eight units to spare, or rounding could break it.
        var zoom = Math.Clamp(Math.Min((ContentWidth - 8f) / Math.Max(1, ContentLabel.Width),
            (float)MostContentHeight / Math.Max(1, ContentLabel.Height)), 1, MostZoom);
        ContentLabel.Transform.LocalScale = new(zoom, zoom, 1);
        (ContentLabel.Fit, ContentLabel.Width, ContentLabel.Height) = (LabelFit.Height, (int)(ContentWidth / zoom), 0);
        if (ContentLabel.Height > MostContentHeight) (ContentLabel.Fit, ContentLabel.Height) = (LabelFit.Shrink, MostContentHeight);
        ContentRow.Height = Math.Max(LeastContentHeight, (int)(ContentLabel.Height * zoom));
        var rows = Rows.Children.Where(row => row.ActiveSelf).Select(row => row.GetComponent<UIWidget>()!).ToList();
        var free = DefaultHeight - rows.Sum(row => row.Height);
        if (!isResize && free > 0) ContentRow.Height += free;

        Paper.Height = rows.Sum(row => row.Height);
        var top = Paper.Height / 2f;
        foreach (var row in rows)
        {
            row.Transform.SetLocalY(top - row.Height / 2f);
            top -= row.Height;
        }
        var place = (ContentLabel.Pivot.Factor() - new Vector2(0.5f)) * zoom;
        ContentLabel.Transform.SetLocalXY(place.X * ContentLabel.Width, place.Y * ContentLabel.Height);
        foreach (var grid in GetComponentsInChildren<Arranger>(includeInactive: true)) grid.LayOut();
    }
}
