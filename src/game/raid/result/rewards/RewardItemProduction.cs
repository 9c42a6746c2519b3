/*
 * Takes one reward from treasure box to icon. Setup prepares the pictures and shows the first
 * stage, and Play runs Open, which steps through the white box and the white icon to the real one
 * and then calls back. Every change of stage goes through Show, so that one stage replaces
 * another.
 */
namespace ONYR.UI.Scenes.BigBattleResult;

/// <summary>One reward: a box of its rarity that flashes, and leaves the reward's icon behind.</summary>
public sealed class RewardItemProduction : ComponentBase
{
    private bool isActiveTreasureBox;
    private Action? onFinishProduct;
    /// <summary>
    /// Stays null for an item without a box, since Play starts no routine for it.
    /// </summary>
    private Routine? playTask;

    [Authored] private Sprite TreasureBoxSprite { get; set; } = null!;
    [Authored] private SceneObject WhiteTreasureBoxSprite { get; set; } = null!;
    [Authored] private SceneObject WhiteItemIconSprite { get; set; } = null!;
    [Authored] private ProductionParticle EffectParticle { get; set; } = null!;
    [Authored] private Label AmountLabel { get; set; } = null!;
    [Authored] private SceneObject IconRoot { get; set; } = null!;
    [Authored] private int IconSize { get; set; } = 128;
    [Authored] private int IconDepth { get; set; }
    [Authored] private float IconSwitchSeconds { get; set; }

    public void Setup(int itemId, int amount, int goodsTypeId, bool isActiveTreasureBox, Action? onFinishProduct)
    {
        (this.isActiveTreasureBox, this.onFinishProduct) = (isActiveTreasureBox, onFinishProduct);
        ObjectFactory.Icon.Create<GoodsIcon>(IconRoot)!.Setup(
            goodsTypeId, itemId, IconSize, IconDepth, OnyrPanelDepth.OverlayScreen, isEnableInteract: true, null);
        AmountLabel.Text = $"× {amount}";
        TreasureBoxSprite.SetSpriteName(
            ImageResourceSetting.Battle.BattleResult.GetTresureBoxTextureName(GoodsDetail.RarityOf(goodsTypeId, itemId)));
        if (isActiveTreasureBox) EffectParticle.Setup(ResourceSetting.Animation.Ingame.GetBigBattleResultBoxParticleName(), null);
        Show(isActiveTreasureBox ? TreasureBoxSprite.SceneObject : IconRoot);
    }

    public void Play()
    {
        // An item without a box already shows its icon, but must still call back, or the list's
        // count would fall short.
        if (isActiveTreasureBox) playTask = StartRoutine(Open());
        else onFinishProduct?.Invoke();
    }

    public void Skip()
    {
        // The routine has to stop first, or it would go on and put a white stage back in place of
        // the icon.
        playTask?.Stop();
        EffectParticle.Skip();
        Show(IconRoot);
    }

    private IEnumerator Open()
    {
        Show(WhiteTreasureBoxSprite);
        EffectParticle.Play();
        // The same pause is used twice, so with 0.2 seconds the icon appears 0.4 seconds after the
        // start.
        yield return Wait.Seconds(IconSwitchSeconds);
        Show(WhiteItemIconSprite);
        yield return Wait.Seconds(IconSwitchSeconds);
        Show(IconRoot);
        onFinishProduct?.Invoke();
    }

    /// <summary>The icon is hidden by its size, so that its picture loads meanwhile.</summary>
    private void Show(SceneObject shown)
    {
        // Passing IconRoot matches none of these three, so all of them go off and only the icon
        // and its amount remain.
        foreach (var stage in (SceneObject[])[TreasureBoxSprite.SceneObject, WhiteTreasureBoxSprite, WhiteItemIconSprite])
            stage.SetActive(stage == shown);
        IconRoot.Transform.LocalScale = new(shown == IconRoot ? 1 : 0.001f);
        AmountLabel.SceneObject.SetActive(shown == IconRoot);
    }
}
