/*
 * Fills a weapon's panel from one of two sources: a record that a player owns, or master data
 * alone. The id overload looks the record up and hands it to the record overload. The master
 * overload builds a temporary record, so that both sources can share ShowForgingAndAbilities. Both
 * also end up in SetupCommonData, which writes what depends on the master row only: name, kind,
 * picture and mysteries. Release drops the two textures loaded here along with whatever the base
 * class holds.
 */
namespace ONYR.UI.Scenes.Myroom;

/// <summary>
/// Setup casts a master row's ability_type to this, so the numbers must match the data.
/// </summary>
public enum WeaponAbilityType { FIXED = 1, NORMAL_RANDOM = 2, EVENT_RANDOM = 3 }

/// <summary>Everything that a panel can tell of a weapon; a template has only those labels and pictures that it shows.</summary>
public sealed partial class WeaponStatusDisplay : StatusDisplay<UserWeaponData, WeaponIconExtension>
{
    /// <summary>
    /// NORMAL is 0, so a template that sets no size gets the detail texture.
    /// </summary>
    public enum TextureSize { NORMAL = 0, LARGE = 1 }

    [Authored] private Label? WeaponNameLabel { get; set; }
    [Authored] private Label? WeaponExplanationLabel { get; set; }
    [Authored] private TextureLoader? WeaponTexture { get; set; }
    [Authored] private TextureSize WeaponTextureSize { get; set; }
    [Authored] private LevelDisplayData ForgingLevelDisplayData { get; set; } = new();
    [Authored] private StatusLabel BaseStatusLabel { get; set; } = new();
    [Authored] private StatusLabel ForgingStatusLabel { get; set; } = new();

    /// <summary>Shown for a weapon that has been forged.</summary>
    [Authored] private SceneObject? ForgedObj { get; set; }
    [Authored] private Sprite? WeaponTypeIconSprite { get; set; }
    [Authored] private Sprite? AttributeIconSprite { get; set; }
    [Authored] private Sprite? AttributeAndWeaponTypeIconSprite { get; set; }

    // What the weapon does when its gauge is full.
    [Authored] private Sprite? MysteriesTypeSprite { get; set; }
    [Authored] private Label? MysteriesNameLabel { get; set; }
    [Authored] private Label? MysteriesExplanationLabel { get; set; }
    [Authored] private Label? ChargeSpeedLabel { get; set; }
    [Authored] private Sprite? MysteriesIncreaseRankSprite { get; set; }
    [Authored] private TextureLoader? MysteriesRangeTexture { get; set; }
    [Authored] private Label? EffectRangeText { get; set; }

    private static Belongings<UserWeaponData> Kind => Belongings<UserWeaponData>.Kind;

    public void Setup(int userWeaponId, Player? ownerPlayer)
    {
        // The record comes from the owner, so without one nothing can be looked up, and the panel
        // keeps what it showed.
        if (ownerPlayer is null) Debug.LogError("武器の所持プレイヤーがNULLです。");
        else Setup(ownerPlayer.GetWeaponData(userWeaponId), ownerPlayer);
    }

    public override void Setup(UserWeaponData? record, Player? ownerPlayer)
    {
        if (record is null)
        {
            // Returns before anything is written or cleared, so earlier contents stay on the
            // panel.
            Debug.LogWarning("ユーザー武器データがNULLです。");
            return;
        }
        // ShowOwned runs first, as an argument, and its view supplies the base and forging
        // statuses. The abilities of an owned weapon are settled, hence isRandom is false.
        ShowForgingAndAbilities(record, (ClientWeaponData)ShowOwned(record, ownerPlayer), isRandom: false);
        SetupCommonData(MasterData.Weapon[record.weapon_id]);
    }

    /// <summary>
    /// For a weapon known only by its master row. Name, picture and mysteries appear in any case,
    /// the numbers only where ShowsValues is set.
    /// </summary>
    public void Setup(MasterWeaponData? masterWeapon)
    {
        if (masterWeapon is null)
        {
            Debug.LogWarning("マスター武器データがNULLです");
            return;
        }
        if (TakeIcon() is WeaponIconExtension icon) icon.Setup(masterWeapon, IconSettingData.iconSize, IconSettingData.iconDepth);
        SetupCommonData(masterWeapon);
        // Leaves the level, status, forging and ability widgets untouched.
        if (!ShowsValues) return;
        // Either end of the scale: the highest level that the rarity allows, or 1.
        var level = IsLevelMaxStatus ? MasterData.Rarity[masterWeapon.rarity_id].weapon_max_level : 1;
        // Forging level 0 keeps ForgedObj hidden further on.
        var standIn = UserWeaponData.CreateTemporaryWithAbility(masterWeapon.weapon_id, level, forgingLevel: 0, limitBreakLevel: 1);
        var view = (ClientWeaponData)Kind.ViewOf(standIn, null);
        ShowValues(view);
        // Types 2 and 3 count as random. Type 1, or a number outside the enum, shows the abilities
        // of the temporary record as they are.
        ShowForgingAndAbilities(standIn, view,
            (WeaponAbilityType)masterWeapon.ability_type is WeaponAbilityType.NORMAL_RANDOM or WeaponAbilityType.EVENT_RANDOM);
    }

    public void SetLevelLabelTextColor(Colour color)
    {
        // A template without this label is passed over.
        if (LevelDisplayData.LevelAndMaxLevelLabel is Label label) label.Colour = color;
    }

    /// <summary>Only the signs for its type and attribute.</summary>
    public void ShowKind(MasterWeaponData weapon)
    {
        WeaponTypeIconSprite.Show(ImageResourceSetting.Weapon.GetWeaponTypeIconSpriteName(weapon.weapon_type_id));
        AttributeIconSprite.Show(ImageResourceSetting.Weapon.GetAttributeIconName(weapon.attribute_id));
        AttributeAndWeaponTypeIconSprite.Show(ImageResourceSetting.Weapon.GetAttributeAndWeaponTypeIconSpriteName(weapon.attribute_id,
            weapon.weapon_type_id));
    }

    public override void Release()
    {
        // The base class doesn't know of the two textures below, so they have to be released here.
        base.Release();
        WantedPicture.Release(WeaponTexture);
        WantedPicture.Release(MysteriesRangeTexture);
    }

    private void SetupCommonData(MasterWeaponData weapon)
    {
        WeaponNameLabel.Write(weapon.name);
        WeaponExplanationLabel.Write(weapon.explanation);
        RarityIcon.ShowRarity(weapon.rarity_id);
        ShowKind(weapon);
        // Anything but LARGE falls back to the detail texture.
        WeaponTexture.Show(WeaponTextureSize == TextureSize.LARGE
            ? ImageResourceSetting.Weapon.GetWeaponLargeTextureName(weapon.weapon_id)
            : ImageResourceSetting.Weapon.GetWeaponDetailTextureName(weapon.weapon_id));
        ShowMysteries(MasterData.MysteriesParameter.Get(weapon.mysteries_parameter_id));
        RestartAnimation();
    }

    /// <param name="isRandom">Nobody has the weapon yet, and its abilities will be drawn.</param>
    private void ShowForgingAndAbilities(UserWeaponData record, ClientWeaponData view, bool isRandom)
    {
        // Level 0 hides the sign, and 1 or more shows it.
        ForgedObj.SetShown(record.forging_level > 0);
        ForgingLevelDisplayData.SetLevel(record.forging_level, 0);
        BaseStatusLabel.SetStatus(view.BaseStatus);
        ForgingStatusLabel.SetStatus(view.ForgingStatus);
        AbilityDisplayData.FillSlots(MainAbilityDisplayList, Kind.AbilitiesOf(record, view, isMain: true));
        // The one sub slot is wrapped in a list, so that FillSlots can serve it like the main
        // ones.
        AbilityDisplayData.FillSlots([SubAbilityDisplay], Kind.AbilitiesOf(record, view, isMain: false));
        // Has to follow the filling, so that these states are the last ones set. Each main slot
        // and the sub slot is switched on and marked random, whatever it was filled with.
        if (isRandom)
            foreach (var line in MainAbilityDisplayList.Append(SubAbilityDisplay))
            {
                line.SetDisplayState(true);
                line.SetDisplayRandomAbility(true);
            }
    }

    private void ShowMysteries(MasterMysteriesParameterData parameter)
    {
        // The grade comes from the rank found for motion_point. Where there is none it is 0, and
        // both the charge speed text and the rank sprite are then chosen for 0.
        var (mysteries, grade) =
            (MasterData.Mysteries.Get(parameter.mysteries_id), MasterData.GetMysteriesGaugeRank(parameter.motion_point)?.grade ?? 0);
        MysteriesTypeSprite.Show(ImageResourceSetting.Weapon.GetMysteriesTypeSpriteName(mysteries.magic_flag));
        MysteriesNameLabel.Write(mysteries.name);
        MysteriesExplanationLabel.Write(mysteries.explanation1);
        ChargeSpeedLabel.Write(ResourceSetting.Text.GetMysteriesChargeSpeedText(grade));
        MysteriesIncreaseRankSprite.Show(ImageResourceSetting.Weapon.GetMysteriesIncreaseGradeSpriteName(grade));
        MysteriesRangeTexture.Show(ImageResourceSetting.Weapon.GetMysterieseffectTypeGraphTextureName(mysteries.effect_type));
        EffectRangeText.Write(ResourceSetting.Text.GetMysteriesEffectRangeText(mysteries.effect_range));
    }
}
