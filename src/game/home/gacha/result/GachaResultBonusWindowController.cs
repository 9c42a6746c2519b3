/*
 * Setup looks up the gacha through its setting for the title, and makes one
 * GachaResultBonusListItem for each bonus. Release undoes the list, so that the next opening
 * starts with an empty grid.
 */
using static ONYR.UI.Scenes.Myroom.Gacha.Const.GachaConst;

namespace ONYR.UI.Scenes.Myroom.Gacha;

/// <summary>Names the gacha, and lists its bonus goods.</summary>
public sealed class GachaResultBonusWindowController : ComponentBase
{
    [Authored] private Label TitleMessageLabel { get; set; } = null!;
    [Authored] private ScrollView ScrollView { get; set; } = null!;
    [Authored] private Grid ItemGrid { get; set; } = null!;

    public void Setup(GachaResultBonusWindowParameter? parameter)
    {
        if (parameter is null) return;
        var gacha = MasterData.Gacha[MasterData.GachaSetting[parameter.GachaSettingId].gacha_id];
        TitleMessageLabel.Text = string.Format(GACHA_RESULT_BONUS_TITLE_TEXT_FORMAT, gacha.name);
        SetupScrollView(parameter.bonusDataArray);
    }

    public void SetupScrollView(ExecuteGachaResponseData.ReceiveBonusData[] bonusDataArray)
    {
        foreach (var bonus in bonusDataArray)
            GachaParts.Make<GachaResultBonusListItem>(GACHA_RESULT_PATH + GACHA_RESULT_BONUS_LIST_ITEM_NAME, ItemGrid.SceneObject)
                .Setup(bonus);
        // The grid comes first, as the start of the scrolling depends on where the items lie.
        ItemGrid.LayOut();
        ScrollView.ResetPosition();
    }

    [Callable] public void OnClickOkButton() => NavigationHelper.CloseWindow<GachaResultBonusWindow>();

    public void Release()
    {
        // The items give back their pictures before they are destroyed, since afterwards they
        // can't be found here.
        ItemGrid.GetComponentsInChildren<GachaResultBonusListItem>().ForEach(item => item.Release());
        ItemGrid.SceneObject.DestroyChildren();
    }
}
