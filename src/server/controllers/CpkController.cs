namespace ONYR.Server.Controllers;

/// <summary>The current list of sound archives.</summary>
public sealed class CpkController : Controller
{
    public CpkVersionApiResponseData Version(CpkVersionApiRequestData _) => new() { ListVersion = Service.CpkListVersion };
}
