/*
 * Asks the server for the odds of a gacha and builds the window's panels from the answer. Setup
 * sends the request, and CreateProvideInformation is its callback: it clears ItemRoot and then
 * makes the panels under it one after another. The methods that add panels neither clear nor lay
 * out anything themselves, so they rely on that order around them.
 */
using static ONYR.Data.WebAPI.Gacha.Response.GetGachaOddsListResponseData;
using static ONYR.UI.Scenes.Myroom.Gacha.Const.GachaConst;

namespace ONYR.UI.Scenes.Myroom.Gacha;

/// <summary>Lists the odds by rarity, then those of all units and all weapons, then the small print.</summary>
public sealed class GachaProvideInformationWindowController : ComponentBase
{
    [Authored] private ScrollView ScrollView { get; set; } = null!;
    [Authored] private Table ItemRoot { get; set; } = null!;

    public void Setup(GachaProvideInformationWindowParameter? parameter)
    {
        if (parameter is null) return;
        var request = new GetGachaOddsListRequestData { gacha_id = parameter.GachaId };
        // The type decides which extra id goes into the request; for any other type the gacha id
        // goes alone.
        if (parameter.ProvisionPercentageType == ProvisionPercentageType.BONUS_TICKET) request.gacha_ticket_id = parameter.GachaTicketId;
        if (parameter.ProvisionPercentageType == ProvisionPercentageType.SPECIAL_FRAME)
            request.gacha_special_frame_id = parameter.SpecialFarmeId;
        StartRoutine(GachaApiClient.GetGachaOddsList(request, answer => CreateProvideInformation(answer, parameter)));
    }

    public void CreateProvideInformation(GetGachaOddsListResponseData response, GachaProvideInformationWindowParameter parameter)
    {
        // Clearing here lets a second answer replace the first list instead of adding to it.
        Release();
        CreateRarityInformation(response.rarity_odds_list);
        if (!parameter.IsRarityOnly) CreateDetailInformation(response.odds_list);
        CreateCautionPanel(parameter.CautionMessageId);
        // The layout needs all panels in place, and the scroll position is reset only once the
        // list has its final size.
        ItemRoot.LayOut();
        ScrollView.ResetPosition();
    }

    public void CreateRarityInformation(RarityOddsData[] odds) => AddPanel().SetupRarityInformation(odds);

    /// <summary>Rarities come in the order in which the server first names them.</summary>
    public void CreateDetailInformation(OddsData[] odds)
    {
        foreach (var (rarity, list) in ByRarity(odds, each => GachaParts.UnitOf(each.unit_id)?.rarity_id))
            AddPanel().SetupUnitInformation(rarity, list);
        foreach (var (rarity, list) in ByRarity(odds, each => GachaParts.WeaponOf(each.weapon_id)?.rarity_id))
            AddPanel().SetupWeaponInformation(rarity, list);
    }

    /// <summary>
    /// Entries whose lookup gives null share the null key, and the where clause drops that group
    /// along with rarities that have no master row. An entry without a unit thus falls out of the
    /// unit pass. Rarities 5, 4, 5 give two groups, 5 with two entries and then 4 with one.
    /// </summary>
    private static IEnumerable<(string, List<OddsData>)> ByRarity(OddsData[] odds, Func<OddsData, int?> rarityOf) =>
        from same in odds.GroupBy(rarityOf)
        where same.Key is { } id && MasterData.Rarity.GetSpecifiedMaster(id) is not null
        select (string.Format(PROVIDE_INFORMATION_RARITY_TEXT_FORMAT, same.Key), same.ToList());

    public void CreateCautionPanel(int cautionMessageId)
    {
        // An id without a master row leaves the caution panel out.
        if (MasterData.GachaCautionMessage.GetSpecifiedMaster(cautionMessageId) is { } row)
            Add<GachaPageItemCautionPanel>(GACHA_PROVIDE_CAUTION_PANEL_NAME).Setup(row.odds_caution_message);
    }

    private GachaProvideInformationPanel AddPanel() => Add<GachaProvideInformationPanel>(GACHA_PROVIDE_INFORMATION_PANEL_NAME);
    private T Add<T>(string name) where T : Component => GachaParts.Make<T>(GACHA_PROVIDE_INFORMATION_PATH + name, ItemRoot.SceneObject);

    [Callable] public void OnClickCloseButton() => NavigationHelper.CloseWindow<GachaProvideInformationWindow>();

    public void Release() => ItemRoot.SceneObject.DestroyChildren();
}
