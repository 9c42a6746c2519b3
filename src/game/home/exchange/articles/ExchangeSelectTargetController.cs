namespace ONYR.UI.Scenes.Myroom.Exchange;

/// <summary>The list of a shop's articles. It carries an exchange out, and shows what that has changed.</summary>
public sealed class ExchangeSelectTargetController : ComponentBase
{
    private ClientExchangeGoodsData[] clientExchangeGoodsArray = [];

    [Authored] private RowList List { get; set; } = null!;

    /// <summary>Money and souls count among the shop's materials.</summary>
    [Authored] private bool IsMoneyMaterial { get; set; }

    /// <summary>What the shop takes, each once.</summary>
    public List<ClientExchangeGoodsData.ItemData> MaterialGoodsList { get; private set; } = [];
    public Action? OnUpdateItemsCallBack { get; set; }

    public Task SetGoodsDataListAsync(UserExchangeGoodsSettingData[]? dataList)
    {
        clientExchangeGoodsArray = [.. (dataList ?? []).Select(article => new ClientExchangeGoodsData(article))];
        MaterialGoodsList = [.. clientExchangeGoodsArray.SelectMany(article => article.MaterialItemDataArray)
            .Where(part => IsMoneyMaterial || part.goodsType is not (GoodsTypeKind.MONEY or GoodsTypeKind.SOUL))
            .DistinctBy(part => (part.goodsType, part.goodsId))];
        return CreateItemList(List.RowsFor(clientExchangeGoodsArray.Length), List.RowParent)
            .OnEnd(() => List.Show<ExchangeSelectTargetItem>(clientExchangeGoodsArray.Length, OnInitializeItem));
    }

    /// <summary>Ends when the new rows can be filled.</summary>
    public Task CreateItemList(int createNum, SceneObject parent) => WhenAllTask(Enumerable.Range(0, createNum).Select(_ =>
    {
        var row = Instantiate<ExchangeSelectTargetItem>(ExchangeConst.Template(ExchangeConst.EXCHANGE_SELECT_TARGET_ITEM_NAME), parent);
        row.OnExecuteExchange = OnExecuteExchange;
        return new Task(row.SetupAsync());
    }));

    public void OnInitializeItem(ExchangeSelectTargetItem row, int index) =>
        row.SetData(clientExchangeGoodsArray[index], isIconLoading: true);

    public void OnExecuteExchange(int needSoul, int needMoney, ClientExchangeGoodsData clientExchangeGoodsData,
        ExchangeCheckPopupInfoData popupInfoData)
    {
        // Only an article that gives something has a picture.
        if (popupInfoData.TextureName.Length > 0) StartRoutine(Exchange(needSoul, needMoney, clientExchangeGoodsData, popupInfoData));
    }

    public void OnUpdateItems(int goodsSettingId, ExecuteExchangeGoodsResponseData responseData)
    {
        OnUpdateItemsCallBack?.Invoke();
        Array.Find(clientExchangeGoodsArray, article =>
            article.ExchangeGoodsSettingId == goodsSettingId)?.UpdateEnableExchangeAmount(responseData);
        foreach (var article in clientExchangeGoodsArray)
            article.CalculateMaterialItemDataList(ClientExchangeGoodsData.DEFAULT_EXCHANGE_NUM);
        List.ResetPosition();
    }

    public void Release()
    {
        List.Release();
        (clientExchangeGoodsArray, MaterialGoodsList) = ([], []);
    }

    /// <summary>
    /// Once the server has answered, the player has paid: the completion shows, whatever becomes of the call for the items.
    /// </summary>
    private IEnumerator Exchange(int needSoul, int needMoney, ClientExchangeGoodsData article, ExchangeCheckPopupInfoData popup)
    {
        using var block = CommonUI.BlockInput();
        var id = article.ExchangeGoodsSettingId;
        var call = ExchangeApiClient.ExecuteExchangeGoods(new() { exchange_goods_setting_id = id, amount = popup.GetNum });
        yield return call;
        if (!call.Succeeded) yield break;
        UserData.Player.Status!.money -= needMoney;
        UserData.Player.Status.soul -= needSoul;
        // Only what was paid has changed: the goods lie in the present box.
        yield return Roster.Refresh(GoodsTypeKind.MATERIAL_ITEM);
        yield return NavigationHelper.ChangeWindowAsync<ExchangeCompleteWindow>(null, new ExchangeCompleteWindowParameter
        {
            exchangeGoodsId = id,
            amount = call.Response.enable_exchange_amount,
            getNum = popup.GetNum,
            goodsName = popup.GoodsName,
            insideGoodsName = popup.InsideGoodsName,
            textureName = popup.TextureName,
            onExchangedCallback = () => OnUpdateItems(id, call.Response),
        });
    }
}
