/*
 * Lists the stages of the area in UserData.SelectMasterBigBattleAreaData, sorted by sort_order, in
 * a pool of recycled banners. CreateList needs that area to be set, its stages to be in
 * UserData.BigBattleStageDict and BigBattleAreaType to match; ReleaseList destroys the banners and
 * puts the type back to NORMAL. A tap passes the stage's id to OnSelectStageAction.
 */
using static ONYR.Data.Const.BigBattleMenuConst;

namespace ONYR.UI.Scenes.Myroom.BigBattleMenu;

/// <summary>The stages of the chosen area, one banner each.</summary>
public sealed class BigBattleMenuStageSelectScrollView : ComponentBase
{
    private readonly List<BigBattleMenuStageSelectItem> itemList = [];

    [Authored] private ScrollView ScrollView { get; set; } = null!;
    [Authored] private RecyclingList WrapContent { get; set; } = null!;
    [Authored] private SceneObject StageSelectItemBase { get; set; } = null!;
    [Authored] public Tween PositionAnimation { get; private set; } = null!;

    public Action<int>? OnSelectStageAction { get; set; }
    public int BigBattleAreaType { get; set; } = (int)AreaType.NORMAL;

    public void CreateList()
    {
        var stages = UserData.BigBattleStageDict[UserData.SelectMasterBigBattleAreaData!.big_battle_area_id]
            .OrderBy(stage => MasterData.BigBattleStage[stage.big_battle_stage_id].sort_order).ToArray();
        while (itemList.Count < Math.Min(stages.Length, STAGE_SELECT_CREATE_ITEM_COUNT))
        {
            var item = Util.Instantiate<BigBattleMenuStageSelectItem>(StageSelectItemBase, WrapContent.SceneObject);
            // The id is read at the tap, so a recycled banner reports the stage it shows now.
            item.OnClickAction = row => OnSelectStageAction?.Invoke(row.StageId);
            item.screenParam = new BigBattleMenuTopScreenParameter
            {
                screenInitState = ScreenState.STAGE_SELECT,
                isEnableFade = true,
                isEnableTips = false,
            };
            itemList.Add(item);
        }
        // The handler is replaced on each call because it holds this call's sorted array. Places
        // run 0, -1, -2, so -place gives 0, 1, 2.
        WrapContent.Fill = (row, _, place) => row.GetComponent<BigBattleMenuStageSelectItem>()!.Setup(stages[-place], BigBattleAreaType);
        WrapContent.SetVerticalIndex(stages.Length);
        WrapContent.SortByMovement();
        ScrollView.ResetPosition();
    }

    public void ReleaseList()
    {
        foreach (var item in itemList) item.SceneObject.DestroyNow();
        itemList.Clear();
        BigBattleAreaType = (int)AreaType.NORMAL;
    }

    public IEnumerator PlayOpenAnimationAsync(bool isOpen)
    {
        PositionAnimation.Play(isOpen);
        while (PositionAnimation.IsActiveAndEnabled) yield return null;
    }
}
