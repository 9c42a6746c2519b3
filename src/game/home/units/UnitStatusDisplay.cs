/*
 * Fills a panel with a unit's master data: texts, icons, rarity stars, skills and the large
 * picture. Setup does it all in one pass from the given row, and hands the unit id on to the skill
 * displays, which fill themselves. Release gives up the textures of the unit and its skills, and
 * also runs when the component is destroyed.
 */
namespace ONYR.UI.Scenes.Myroom;

/// <summary>All there is to know about a unit. It fills what its template has room for.</summary>
public sealed class UnitStatusDisplay : ComponentBase
{
    [Authored] private Label? UnitNameLabel { get; set; }
    [Authored] private Label? TypeLabel { get; set; }
    /// <summary>
    /// Joined to the weapon type's display name with no space between. The Japanese default means
    /// "type", and the template can replace it.
    /// </summary>
    [Authored] private string TypeSuffixText { get; set; } = "タイプ";
    [Authored] private Label? MoveSpeedLabel { get; set; }
    [Authored] private Label? VoiceActorNameLabel { get; set; }
    [Authored] private Label? UnitExplanationLabel { get; set; }
    [Authored] private Sprite? WeaponTypeIconSprite { get; set; }
    [Authored] private Sprite? BattleTypeIconSprite { get; set; }

    /// <summary>One star, repeated for each step of rarity.</summary>
    [Authored] private Sprite? RarityIcon { get; set; }
    [Authored] private TextureLoader? UnitLargeTexture { get; set; }
    [Authored] private List<SkillStatusDisplay> SkillDisplayList { get; set; } = [];

    /// <summary>The unit as its table has it, whether the player owns it or not.</summary>
    public void Setup(MasterUnitData? masterUnit)
    {
        // Without a unit the panel only warns and keeps whatever it showed before.
        if (masterUnit is null)
        {
            Debug.LogWarning("マスター武将データを指定してください。");
            return;
        }
        UnitNameLabel.Show(ResourceSetting.Text.GetUnitFullNameText(masterUnit.unit_id));
        TypeLabel.Show(MasterData.WeaponType.Get(masterUnit.weapon_type_id).display_name + TypeSuffixText);
        MoveSpeedLabel.Show(ResourceSetting.Text.GetMoveSpeedText(masterUnit.move_speed));
        VoiceActorNameLabel.Show("CV." + masterUnit.character_voice);
        UnitExplanationLabel.Show(masterUnit.explanation);
        WeaponTypeIconSprite.Show(ImageResourceSetting.Unit.GetUnitWeaponTypeIconSpriteName(masterUnit.weapon_type_id));
        BattleTypeIconSprite.Show(ImageResourceSetting.Unit.GetUnitBattleTypeIconSpriteName(masterUnit.battle_type_id));
        RarityIcon.ShowRarity(masterUnit.rarity_id);
        SkillDisplayList.Show(masterUnit.unit_id);
        // The picture depends on the facial expression as well as the unit; this panel asks for
        // the normal one.
        UnitLargeTexture.Show(ImageResourceSetting.Unit.GetUnitLargeTextureName(masterUnit.unit_id, (int)FacialExpressionType.NORMAL));
    }

    public void Release()
    {
        // Can run twice, once from the owner and once from Destroyed, and a template may lack the
        // picture, hence the check.
        if (UnitLargeTexture.Exists()) UnitLargeTexture.Release();
        foreach (var skill in SkillDisplayList) skill.Release();
    }

    protected override void Destroyed() => Release();
}
