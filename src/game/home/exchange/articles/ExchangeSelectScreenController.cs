/*
 * Runs a shop's screen in a fixed order: it requests the articles, has the list built from them,
 * and only then sets up the banner, whose icons come from the MaterialGoodsList that the list has
 * worked out. The abilities from the same answer stay in a field for the ability window.
 */
namespace ONYR.UI.Scenes.Myroom.Exchange;

/// <summary>Fetches a shop's articles, and shares them out to its list and its banner.</summary>
public sealed class ExchangeSelectScreenController : ComponentBase
{
    private UserExchangeGoodsSettingData[]? goodsSettingArray;
    private UserExchangeRandomWeaponAbilityListData[]? randomAbilityArray;
    private MyroomScreenParameter? backScreenParameter;

    [Authored] private ExchangeSelectBanner Banner { get; set; } = null!;
    [Authored] private ExchangeSelectTargetController SelectTargetCtrl { get; set; } = null!;
    [Authored] private SceneObject AbilityButtonObj { get; set; } = null!;

    public Task SetupAsync(ExchangeSelectScreenParameter parameter)
    {
        backScreenParameter = parameter.backScreenParameter;
        // The list calls this after an exchange, so the banner's amounts follow what was paid.
        SelectTargetCtrl.OnUpdateItemsCallBack = Banner.UpdateItemAmount;
        // The lambdas read goodsSettingArray and MaterialGoodsList only when their turn comes;
        // read now, they would not yet hold this shop's data.
        return RequestExchangeGoodsList(parameter.exchangeData.exchange_id)
            .ContinueWithTask(() => SelectTargetCtrl.SetGoodsDataListAsync(goodsSettingArray))
            .ContinueWith(() => Banner.SetupAsync(parameter.exchangeData, SelectTargetCtrl.MaterialGoodsList));
    }

    public Task RequestExchangeGoodsList(int exchangeId)
    {
        (goodsSettingArray, randomAbilityArray) = (null, null);
        // The button shows only if the answer brought abilities; the fields are cleared beforehand
        // so that none remain from an earlier request.
        return new Task(ExchangeApiClient.GetExchangeGoodsList(new() { exchange_id = exchangeId },
            answer => (goodsSettingArray, randomAbilityArray) = (answer.exchange_goods_list, answer.random_weapon_ability_list)))
            .OnEnd(() => AbilityButtonObj.SetActive(randomAbilityArray is not null));
    }

    public void Release()
    {
        Banner.Release();
        SelectTargetCtrl.Release();
    }

    [Callable] public void OnClickBackButton() => NavigationHelper.GoToScreen<ExchangeTopScreen>(backScreenParameter);

    [Callable]
    public void OnClickAbilityListButton() => NavigationHelper.GoToWindow<ExchangeAbilityListWindow>(
        new ExchangeAbilityListWindowParameter { abilityArray = randomAbilityArray, disableBackKey = false });
}
