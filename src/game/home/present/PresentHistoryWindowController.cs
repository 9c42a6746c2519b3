/*
 * Supplies the paged list with the history's call and rows; the base class turns pages and calls
 * Fetch before OnSetPageData.
 */
namespace ONYR.UI.Scenes.Myroom.Present;

/// <summary>A page of the presents that were taken.</summary>
public sealed class PresentHistoryWindowController() : ServerPagedList(PresentConst.PRESENT_HISTORY_ITEM_NAME)
{
    private GetPresentListHistoryResponseData.UserPresentHistoryData[] presentHistoryArray = [];

    public IEnumerator SetupAsync()
    {
        // The page is filled even when the call fails, so old entries left here would show again.
        presentHistoryArray = [];
        return ShowPage(PagerController.MIN_PAGE_NUM);
    }

    protected override ApiCall Fetch(int page) => PresentApiClient.GetPresentListHistory(new() { page_number = page },
        answer => (Total, presentHistoryArray) = (answer.total_history_count, answer.receive_present_list ?? []));

    protected override void OnSetPageData(int page)
    {
        // Keeps length and rows on one array, even if a later answer replaces the field.
        var entries = presentHistoryArray;
        List.Show<PresentHistoryItem>(entries.Length, (row, index) => row.Setup(entries[index]));
    }
}
