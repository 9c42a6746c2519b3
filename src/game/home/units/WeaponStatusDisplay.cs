/*
 * Fills a panel with a weapon's master data: name, explanation, stars, icon, picture and its
 * mysteries. Setup reads the weapon's own row and lets ShowMysteries follow the ids into two
 * further tables. The template decides which of two pictures is loaded, and Release gives that
 * picture up, at the latest when the component is destroyed.
 */
namespace ONYR.UI.Scenes.Myroom;

/// <summary>All there is to know about a weapon. It fills what its template has room for.</summary>
public sealed class WeaponStatusDisplay : ComponentBase
{
    public enum TextureSize { NORMAL = 0, LARGE = 1 }

    [Authored] private Label? WeaponNameLabel { get; set; }
    [Authored] private Label? WeaponExplanationLabel { get; set; }
    [Authored] private TextureLoader? WeaponTexture { get; set; }
    /// <summary>
    /// A template that leaves this out gets NORMAL, the zero value, and with it the detail texture.
    /// </summary>
    [Authored] private TextureSize WeaponTextureSize { get; set; }

    /// <summary>One star, repeated for each step of rarity.</summary>
    [Authored] private Sprite? RarityIcon { get; set; }
    [Authored] private Sprite? AttributeAndWeaponTypeIconSprite { get; set; }

    // What the weapon does when its gauge is full.
    [Authored] private Sprite? MysteriesTypeSprite { get; set; }
    [Authored] private Label? MysteriesNameLabel { get; set; }
    [Authored] private Label? MysteriesExplanationLabel { get; set; }
    [Authored] private Label? ChargeSpeedLabel { get; set; }
    [Authored] private Label? EffectRangeText { get; set; }

    /// <summary>The weapon as its table has it, whether the player owns it or not.</summary>
    public void Setup(MasterWeaponData? masterWeapon)
    {
        // Without a weapon nothing is cleared: the panel warns and keeps its earlier content.
        if (masterWeapon is null)
        {
            Debug.LogWarning("マスター武器データがNULLです");
            return;
        }
        WeaponNameLabel.Show(masterWeapon.name);
        WeaponExplanationLabel.Show(masterWeapon.explanation);
        RarityIcon.ShowRarity(masterWeapon.rarity_id);
        AttributeAndWeaponTypeIconSprite.Show(ImageResourceSetting.Weapon.GetAttributeAndWeaponTypeIconSpriteName(masterWeapon.attribute_id, masterWeapon.weapon_type_id));
        ShowMysteries(MasterData.MysteriesParameter.Get(masterWeapon.mysteries_parameter_id));
        WeaponTexture.Show(WeaponTextureSize == TextureSize.LARGE
            ? ImageResourceSetting.Weapon.GetWeaponLargeTextureName(masterWeapon.weapon_id)
            : ImageResourceSetting.Weapon.GetWeaponDetailTextureName(masterWeapon.weapon_id));
    }

    /// <summary>
    /// Two rows are needed. The parameter row has the motion points and the id of the mysteries
    /// row, which has the name, explanation, range and magic flag.
    /// </summary>
    private void ShowMysteries(MasterMysteriesParameterData parameter)
    {
        var mysteries = MasterData.Mysteries.Get(parameter.mysteries_id);
        MysteriesTypeSprite.Show(ImageResourceSetting.Weapon.GetMysteriesTypeSpriteName(mysteries.magic_flag));
        MysteriesNameLabel.Show(mysteries.name);
        MysteriesExplanationLabel.Show(mysteries.explanation1);
        // The charge speed isn't stored as such: motion_point is turned into a gauge rank, whose
        // grade picks the text. With no matching rank the grade counts as 0.
        ChargeSpeedLabel.Show(ResourceSetting.Text.GetMysteriesChargeSpeedText(MasterData.GetMysteriesGaugeRank(parameter.motion_point)?.grade ?? 0));
        EffectRangeText.Show(ResourceSetting.Text.GetMysteriesEffectRangeText(mysteries.effect_range));
    }

    public void Release()
    {
        // Harmless to repeat for a template without a picture, as the check then skips it.
        if (WeaponTexture.Exists()) WeaponTexture.Release();
    }

    protected override void Destroyed() => Release();
}
