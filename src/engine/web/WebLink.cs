namespace ONYR.Engine;

/// <summary>A part of a page that can be touched: as a whole, or where its text has links.</summary>
internal sealed class WebLink : Component
{
    private WebView view = null!;
    private string? link;

    public void Point(WebView view, string? link) => (this.view, this.link) = (view, link);

    public override void OnClick()
    {
        var target = link ?? (Press.Current?.Hit is { } hit ? GetComponentInChildren<Label>()?.LinkAt(hit.WorldPoint) : null);
        if (!string.IsNullOrEmpty(target)) view.Follow(target);
    }
}
