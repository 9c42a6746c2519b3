/*
 * Sets up the present box and keeps its surroundings in step with the list. PresentScrollView
 * fetches the pages and calls back twice over: OnSetPage whenever a page is shown, and
 * OnUpdateClientData when goods have been received, which go on to PresentGoodsUpdator. The screen
 * calls SetupAsync on entry, then UpdateClientGoods and Release on leaving.
 */
using ONYR.UI.Scenes.Myroom.Home;

namespace ONYR.UI.Scenes.Myroom.Present;

/// <summary>What surrounds the list of presents: their number, the filter, and the buttons for a whole page and for the history.</summary>
public sealed class PresentScreenController : ComponentBase
{
    public const string PLUS_TEXT = "+";
    public const int STORAGE_MAX_NUM = 99, FIRST_PAGE_NUMBER = 1;

    [Authored] public PresentScrollView ScrollController { get; private set; } = null!;
    [Authored] private Label StorageNumLabel { get; set; } = null!;
    [Authored] private SceneObject EmptyPresentObj { get; set; } = null!;

    /// <summary>Shown only while there are presents.</summary>
    [Authored] private List<SceneObject> ActiveObjList { get; set; } = [];

    /// <summary>Checked, only presents that run out are listed.</summary>
    [Authored] private UICheckBox CheckBox { get; set; } = null!;

    /// <summary>
    /// Made at first use and then kept, because it remembers the changed lists from a receipt until
    /// the screen is left.
    /// </summary>
    private PresentGoodsUpdator GoodsUpdator => field.Exists() ? field : field = AddComponent<PresentGoodsUpdator>();

    public Task SetupAsync()
    {
        // Release leaves null here, but the list reads it even when the first call fails, so it
        // must be an empty list by then.
        UserData.Player.PresentDataList = [];
        (ScrollController.OnSetPage, ScrollController.OnUpdateClientData) = (OnSetPage, OnUpdateClientData);
        OnSetPage();
        return new(ExecuteGetPresentListAPI(isFilter: false));
    }

    public void Release() => ScrollController.Release();

    public Task UpdateClientGoods() => GoodsUpdator.UpdateClientDataAPI();

    public void OnSetPage()
    {
        var count = ScrollController.ReceivePresentNum;
        EmptyPresentObj.SetActive(count < 1);
        foreach (var part in ActiveObjList) part.SetActive(count > 0);
        // 99 presents show as "99", 100 as "99+".
        StorageNumLabel.Text = count <= STORAGE_MAX_NUM ? $"{count}" : STORAGE_MAX_NUM + PLUS_TEXT;
    }

    public void OnUpdateClientData(UserPresentReceiveData[] receives) => GoodsUpdator.UpdateClientData(receives);

    [Callable] public void OnClickCheckBox() => StartRoutine(ExecuteGetPresentListAPI(CheckBox.CheckStatus));

    [Callable]
    public void OnClickAllReceiveButton()
    {
        // The question names only what this page holds: with 23 presents, 10 on page 1 and 3 on
        // page 3. An empty or missing page asks nothing.
        if (UserData.Player.PresentDataList is { Count: > 0 } page)
            ScrollController.OnClickAllReceiveButton(Math.Min(page.Count, PresentConst.ITEM_OBJECT_MAX_NUM));
    }

    [Callable]
    public void OnClickHistoryButton() =>
        NavigationHelper.GoToWindow<PresentHistoryWindow>(new PresentHistoryWindowParameter { disableBackKey = false });

    [Callable]
    public void OnClickReturnButton() =>
        NavigationHelper.GoToScreen<HomeTopScreen>(new HomeTopScreenParameter { isEnableFade = true });

    /// <summary>Without an answer the box shows the filter of the list that stays.</summary>
    private IEnumerator ExecuteGetPresentListAPI(bool isFilter)
    {
        yield return ScrollController.SetupAsync(SceneObject, isFilter);
        // Set without a notification, so that this isn't taken for a click and fetches again. If
        // ticking the box gets no answer, IsFilter is still false and the tick goes away.
        CheckBox.SetCheckStatus(ScrollController.IsFilter, isNotify: false);
    }
}
