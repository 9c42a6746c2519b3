/*
 * Shows one droppable good with frame, name and picture, and opens the detail window that suits
 * its kind. Setup stores the type, the id and the stage; OpenDetail reads them back, whether it
 * comes from a click or a hold. At home, with a stage id other than 0, the detail window also gets
 * a callback that opens the stage's pop-up again.
 */
namespace ONYR.UI.Scenes.Myroom.BigBattleMenu;

/// <summary>One thing that can drop. Clicked or held, it opens its window, which takes the place of the stage's pop-up.</summary>
public sealed class BigBattleStageInfoDropItem : ComponentBase
{
    private int stageId;

    [Authored] private TextureLoader ItemTexture { get; set; } = null!;
    [Authored] private Label NameLabel { get; set; } = null!;
    [Authored] private RarityFrame RarityFrame { get; set; } = null!;
    [Authored] private OnyrHoldButton HoldButton { get; set; } = null!;
    [Authored] private OnyrPanelDepth DetailDepth { get; set; } = OnyrPanelDepth.FrontWindow;
    [Authored] private int DetailDepthOffset { get; set; }

    public int GoodsTypeId { get; private set; }
    public int GoodsId { get; private set; }

    /// <param name="stageId">The stage whose pop-up comes back after the window; 0 for none.</param>
    public void Setup(MasterDropItemData dropItemData, int stageId)
    {
        (GoodsTypeId, GoodsId, this.stageId) = (dropItemData.goods_type_id, dropItemData.goods_id, stageId);
        // The hold runs the same method as the click, so both pass the same check for a running
        // transition.
        HoldButton.OnHoldPress = OpenDetail;
        RarityFrame.Show(GoodsDetail.RarityOf(GoodsTypeId, GoodsId), (int)ItemTexture.DrawSize.X, depth: 1);
        NameLabel.Text = ResourceSetting.Text.GetGoodsName(GoodsTypeId, GoodsId);
        ItemTexture.Show(ImageResourceSetting.Goods.GetGoodsThumbName(GoodsTypeId, GoodsId));
    }

    public void Release() => WantedPicture.Release(ItemTexture);

    [Callable]
    public void OpenDetail()
    {
        // A press during a window change is dropped, so one press after another cannot open two
        // detail windows.
        if (NavigationHelper.IsExistTransitionObject() || NavigationHelper.IsTransition()) return;
        // The scene is compared now, at the press, and not when the detail window closes. Null
        // means that nothing comes back.
        var closed = ComeBackTo(stageId);
        // A goods type without a definition gives null here and ends in the default case, as an
        // ordinary item does.
        switch (MasterData.GetGoodsTypeDefine(GoodsTypeId)?.Kind)
        {
            case GoodsTypeKind.UNIT:
                var unit = UnitDetailWindowOption.CreateNotAcquiredUnitPreset(closed);
                unit.depthOffset = DetailDepthOffset;
                Open<UnitDetailWindow>(new UnitDetailWindowParameter { masterUnit = MasterData.Unit[GoodsId], option = unit });
                break;
            case GoodsTypeKind.WEAPON:
                var weapon = WeaponDetailWindowOption.CreateNotAcquiredWeaponPreset(closed);
                weapon.depthOffset = DetailDepthOffset;
                Open<WeaponDetailWindow>(new WeaponDetailWindowParameter { masterWeapon = MasterData.Weapon[GoodsId], option = weapon });
                break;
            default:
                // This window takes its callback and depth straight from the parameter, while
                // units and weapons take them through an option. DetailDepth counts only here; the
                // offset counts for all three.
                Open<ItemDetailWindow>(new ItemDetailWindowParameter
                {
                    goodsId = GoodsId,
                    goodsTypeId = GoodsTypeId,
                    onCloseWindowAction = closed,
                    windowPanelDepth = (int)DetailDepth,
                    windowPanelDepthOffset = DetailDepthOffset,
                });
                break;
        }
    }

    /// <summary>
    /// The list destroys its lines without calling Release on them, so the picture is let go here.
    /// </summary>
    protected override void Destroyed() => Release();

    private static void Open<T>(WindowParameter parameter) where T : NavigationWindow
    {
        // Set in this one place, so the back key works alike for all three windows.
        parameter.disableBackKey = false;
        NavigationHelper.ChangeWindow<T>(toParameter: parameter);
    }

    /// <summary>Only at home: a waiting room closes its windows when it sets out, and none may come back then.</summary>
    private static Action? ComeBackTo(int stageId) => stageId == 0 || !NavigationHelper.CompareScene(SceneType.MYROOM_SCENE) ? null
        : () => NavigationHelper.GoToWindowWithWaitTransition<BigBattleStageInfoPopupWindow>(
            new BigBattleStageInfoPopupWindowParameter { stageId = stageId });
}
