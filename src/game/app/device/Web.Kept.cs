namespace ONYR.Libraries.Web;

public partial class PlatformWebViewClient
{
    public IReadOnlyList<WebViewHeader> HeaderList => headerList;
    public void Reload() => Tell(view => view.Load());
    public void BackButtonEnable(bool isEnabled) => Tell(view => view.HasBackKey = isEnabled);

    // A desktop has no bars to hide: this concerns phones alone.
    public void ImmersiveMode(bool isImmersive) => DeviceServices.Current.CallStatic(nameof(WebView), nameof(ImmersiveMode), isImmersive);
}
