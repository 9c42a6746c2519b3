namespace ONYR.Server.Controllers;

/// <summary>Keeps what players answered to the wish for a review.</summary>
public sealed class ReviewController : Controller
{
    public SendReviewResultResponseData SendReviewResult(SendReviewResultRequestData request)
    {
        Store.Save(request, Player.Id);
        return new();
    }
}
