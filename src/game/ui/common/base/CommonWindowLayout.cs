namespace ONYR.UI.Common.Base;

/// <summary>Makes the frame of the common dialog as high as what it holds, and stacks that up.</summary>
public sealed class CommonWindowLayout : ComponentBase
{
    /// <summary>Texts that are higher are printed smaller.</summary>
    private const int MostContentHeight = 620;

    [Authored] public Sprite Paper { get; set; } = null!;

    /// <summary>Its children are the rows, from top to bottom; their widgets say how high they are.</summary>
    [Authored] public SceneObject Rows { get; set; } = null!;
    [Authored] public UIWidget ContentRow { get; set; } = null!;
    [Authored] public Label ContentLabel { get; set; } = null!;
    [Authored] public int LeastContentHeight { get; set; } = 80;

    /// <summary>The height of a frame that does not follow its content.</summary>
    [Authored] public int DefaultHeight { get; set; } = 420;

    /// <summary>Hangs below the frame.</summary>
    [Authored] public SceneObject OutFrame { get; set; } = null!;

    public void LayOut(bool isResize)
    {
        (ContentLabel.Fit, ContentLabel.Height) = (LabelFit.Height, 0);
        if (ContentLabel.Height > MostContentHeight) (ContentLabel.Fit, ContentLabel.Height) = (LabelFit.Shrink, MostContentHeight);
        ContentRow.Height = Math.Max(LeastContentHeight, ContentLabel.Height);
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
        OutFrame.Transform.SetLocalY(top);
        var place = ContentLabel.Pivot.Factor() - new Vector2(0.5f);
        ContentLabel.Transform.SetLocalXY(place.X * ContentLabel.Width, place.Y * ContentLabel.Height);
        foreach (var grid in GetComponentsInChildren<Arranger>(includeInactive: true)) grid.LayOut();
    }
}
