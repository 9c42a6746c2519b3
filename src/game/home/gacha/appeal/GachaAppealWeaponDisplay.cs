/*
 * Fills the panel of one weapon and gives its picture, special move and beast to the parts that
 * show them. Setup writes the texts at once and returns a task for the pictures, which the caller
 * has to run. The picture's widget comes from a template copied in here, and its scale tween is
 * passed on to the animation controller. Release undoes this, and the copy is destroyed with it.
 */
namespace ONYR.UI.Scenes.Myroom.Gacha;

/// <summary>One featured weapon before the beast that lives in it, with its name and special move.</summary>
public sealed class GachaAppealWeaponDisplay : ComponentBase
{
    private MasterWeaponData masterWeapon = null!;
    private SceneObject? effectObject;

    [Authored] public GachaAppealWeaponAnimationController AnimationCtrl { get; set; } = null!;
    [Authored] private TextureLoader WeaponTextureLoader { get; set; } = null!;
    [Authored] private Sprite RarityIconSprite { get; set; } = null!;
    [Authored] private Sprite WeaponTypeIconSprite { get; set; } = null!;
    [Authored] private Label WeaponNameLabel { get; set; } = null!;
    [Authored] private Label ExplanationLabel { get; set; } = null!;
    [Authored] private PagerButtonDragScrollView PagerButtonDragView { get; set; } = null!;
    [Authored] private TouchArea DetailButtonCollider { get; set; } = null!;
    [Authored] private GachaDrennMask DrennTextureMask { get; set; } = null!;
    [Authored] private SceneObject WeaponEffectParent { get; set; } = null!;

    /// <summary>
    /// Both ids, the weapon's and its special move's, have to be in the master data. The view type
    /// only decides which half of the beast's mask is used.
    /// </summary>
    public Task Setup(int weaponId, PagerDragScrollView dragView, SceneObject? effectResource, GachaConst.AppealWeaponViewType viewType)
    {
        (PagerButtonDragView.PagerDragView, masterWeapon) = (dragView, MasterData.Weapon[weaponId]);
        WeaponNameLabel.Text = masterWeapon.name;
        RarityIconSprite.ShowRarity(masterWeapon.rarity_id);
        WeaponTypeIconSprite.SetSpriteName(GachaParts.TypeIconOf(masterWeapon));
        // The special move is two steps away: the weapon names a parameter row, and that row names
        // the move whose explanation is shown.
        var move = MasterData.MysteriesParameter[masterWeapon.mysteries_parameter_id].mysteries_id;
        ExplanationLabel.Text = MasterData.Mysteries[move].explanation1;
        if (effectResource.Exists())
        {
            effectObject = Util.Instantiate(effectResource, WeaponEffectParent);
            // The loader is pointed at the copy's widget before the load below begins, so that the
            // picture lands in it.
            WeaponTextureLoader.TargetTexture = effectObject.GetComponentInChildren<TextureWidget>()!;
            // May be null when the template has no scale tween. The entrance checks for that.
            AnimationCtrl.ImageScale = WeaponTextureLoader.TargetTexture.GetComponent<TweenScale>();
        }

        // The beast follows once the weapon's picture is loaded. A weapon whose drenn_type_id
        // finds no entry ends there, with null as the next task.
        return new Task(WeaponTextureLoader.LoadAsync(ImageResourceSetting.Weapon.GetWeaponDetailTextureName(weaponId))).ContinueWithTask(
            () => MasterData.DrennType.GetSpecifiedMaster(masterWeapon.drenn_type_id) is { } beast
                ? DrennTextureMask.Setup(beast.enemy_id, viewType)
                : null);
    }

    public void EnableDetailButton(bool enable) => DetailButtonCollider.Enabled = enable;

    [Callable]
    public void OnClickDetailButton() => StartRoutine(Dialogs.OpenAsync<WeaponDetailWindow>(
        new WeaponDetailWindowParameter { masterWeapon = masterWeapon, option = WeaponDetailWindowOption.CreateGachaAppealPreset() }));

    public void Release()
    {
        // The picture is let go before the copied object that holds its widget is destroyed.
        WeaponTextureLoader.Release();
        effectObject.Destroy();
        // Also forgets the beast's id. The mask skips an id it already holds, so without this the
        // same beast wouldn't be loaded again.
        DrennTextureMask.Release();
    }
}
