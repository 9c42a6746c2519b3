namespace ONYR.UI.Scenes.Myroom.Present;

/// <summary>A page of the present box, and the two ways to take presents: one, or the whole page.</summary>
public sealed class PresentScrollView() : ServerPagedList(PresentConst.PRESENT_ITEM_NAME)
{
    private SceneObject? dialogParent;
    private bool wantsFilter, isReceiving;

    /// <summary>All presents of the box, or those that the filter lets through.</summary>
    public int ReceivePresentNum => Total;

    /// <summary>Whether the page on show holds only presents that run out.</summary>
    public bool IsFilter { get; private set; }

    public Action? OnSetPage { get; set; }
    public Action<UserPresentReceiveData[]>? OnUpdateClientData { get; set; }

    /// <summary>Gets true when a receipt begins and the screen may take no input, false at its end.</summary>
    public Action<bool>? OnSetActiveScreenInputBlock { get; set; }

    private static Player Player => UserData.Player;

    /// <summary>Fetches the first page and shows it.</summary>
    /// <param name="parent">Where the list's dialogs are made.</param>
    public Task SetupAsync(SceneObject parent, bool isFilter)
    {
        (dialogParent, wantsFilter) = (parent, isFilter);
        return new Task(ShowPage(PresentScreenController.FIRST_PAGE_NUMBER)).OnEnd(() => wantsFilter = IsFilter);
    }

    public void OnClickAllReceiveButton(int amount) => StartRoutine(Alone(AskForPage(amount)));

    public void OnClickReceivePresentButton(int userPresentId)
    {
        if (Player.GetPresentData(userPresentId) is { } present) StartRoutine(Alone(Receive(present)));
    }

    public override void Release()
    {
        base.Release();
        (Player.PresentDataList, IsFilter) = (null, false);
    }

    protected override ApiCall Fetch(int page) =>
        PresentApiClient.GetPresentList(new() { page_number = page, receive_limit_filter_flag = wantsFilter }, answer =>
        {
            IsFilter = wantsFilter;
            Total = IsFilter ? answer.limited_present_number : answer.total_present_count;
            Player.PresentDataList = [.. answer.present_list ?? []];
        });

    protected override void OnSetPageData(int page)
    {
        var presents = Player.PresentDataList!.ToArray();
        OnSetPage?.Invoke();
        List.Show<PresentItem>(presents.Length, (row, index) =>
        {
            row.OnClickPresentReceive = OnClickReceivePresentButton;
            row.Setup(presents[index]);
        });
    }

    /// <summary>Keeps the screen shut from the first call of a receipt to its last.</summary>
    private IEnumerator Alone(IEnumerator receipt)
    {
        if (isReceiving) yield break;
        Shut(true);
        try { yield return receipt; }
        finally { Shut(false); }

        void Shut(bool isShut)
        {
            isReceiving = isShut;
            OnSetActiveScreenInputBlock?.Invoke(isShut);
        }
    }

    private IEnumerator Receive(GetPresentListResponseData.UserPresentData present)
    {
        var call = PresentApiClient.ReceivePresent(new() { user_present_id = present.user_present_id });
        using (CommonUI.BlockInput()) yield return call;
        if (!call.Succeeded) yield break;
        if (call.Response.amount_over_flag)
        {
            yield return Dialogs.TellAsync(PresentConst.OVER_RECEIVE_TEXT, parent: dialogParent);
            yield break;
        }
        var received = call.Response.receive_present_list ?? [];
        Player.RemovePresentData(present.user_present_id);
        OnUpdateClientData?.Invoke(received);
        // What came of money and its like is told as the player's new total, so the amount is the present's.
        if (received.Length > 0 && IsOpenPresentGetWindow(received[0])) yield return ShowGoods(received[0], present.amount);
        else yield return Dialogs.TellAsync(received.Length + PresentConst.RECEIVE_TEXT, parent: dialogParent);
        yield return ResetPagerAsync(1);
    }

    private IEnumerator AskForPage(int amount)
    {
        var agreed = false;
        yield return Dialogs.AskAsync(
            amount + PresentConst.RECEIVE_CHECK_TEXT, CommonWindowButtonSetting.Kind.OK, () => agreed = true, dialogParent);
        if (agreed) yield return ReceivePage();
    }

    private IEnumerator ReceivePage()
    {
        var call = PresentApiClient.ReceivePresentLumpsum(new() { page_number = Page, receive_limit_filter_flag = IsFilter });
        using (CommonUI.BlockInput()) yield return call;
        if (!call.Succeeded) yield break;
        var count = call.Response.receive_present_number;
        OnUpdateClientData?.Invoke(call.Response.receive_present_list ?? []);
        yield return Dialogs.TellAsync(call.Response.amount_over_flag
            ? PresentConst.OVER_RECEIVE_ALL_TEXT : count + PresentConst.RECEIVE_TEXT, parent: dialogParent);
        yield return ResetPagerAsync(count);
    }

    /// <summary>Asks for the same page again, or for the one before when this one has been emptied.</summary>
    private IEnumerator ResetPagerAsync(int receiveNum)
    {
        Total -= receiveNum;
        return ShowPage(Math.Min(Page, LastPage));
    }

    private static bool IsOpenPresentGetWindow(UserPresentReceiveData goods) =>
        MasterData.GetGoodsTypeDefine(goods.goods_type_id)?.Kind is not (null or GoodsTypeKind.UNIT or GoodsTypeKind.WEAPON);

    private static IEnumerator ShowGoods(UserPresentReceiveData goods, int amount)
    {
        yield return NavigationHelper.GoToWindowAsync<PresentGetWindow>(new PresentGetWindowParameter
        {
            goodsTypeId = goods.goods_type_id,
            goodsId = goods.goods_id,
            receiveNum = amount,
            disableBackKey = false,
        });
        yield return NavigationHelper.WaitCloseWindow<PresentGetWindow>();
    }
}
