namespace ONYR.Server.Controllers;

/// <summary>The current list of asset packages.</summary>
public sealed class AssetController : Controller
{
    [Open]
    public VersionApiResponseData Version(VersionApiRequestData _) => new() { ListVersion = Service.AssetListVersion };
}
