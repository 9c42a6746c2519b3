/*
 * Joins workshop parts to sample data: a slot picker, an alert and a growth display. Opened
 * connects them, so that a new pick hides the alert and growth that ends at the highest level
 * shows it; AddExperience then plays the growth.
 */
namespace ONYR.Tools;

/// <summary>Joins the parts of the workshop that none of its screens needs at present, so that they can be seen at work.</summary>
public sealed class WorkshopPartsGallery : ContentViewer
{
    private const int MaxLevel = 3, ExperiencePerLevel = 400, Gain = 700;

    [Authored] private WeaponInheritanceAbilitySlotControler Picker { get; set; } = null!;
    [Authored] private AlertObjectController Alert { get; set; } = null!;
    [Authored] private WeaponBuildupProductionController Growth { get; set; } = null!;

    protected override void Opened()
    {
        var slots = new WeaponAbilitySlotData();
        slots.SetAbilityData(
            UserWeaponData.CreateTemporaryWithAbility(MasterData.Weapon.Values.MaxBy(row => row.rarity_id)!.weapon_id,
                level: 1, forgingLevel: 0, limitBreakLevel: 1));
        Picker.SetAbilitySrotData(slots);
        Picker.SetDisplayType(WeaponInheritanceAbilitySlotControler.DisplayType.ALL);
        Picker.selectUpdateAction = Alert.AlertInactive;
        Alert.WeaponLimitBreakNeedTicket(3);
        // Gives 400 for level 1, 800 for level 2, and 0 from level 3 on, where no further level
        // follows.
        Growth.Setup(1, level => level < MaxLevel ? level * ExperiencePerLevel : 0);
        Growth.OnFinish = () =>
        {
            if (Growth.IsMaxLevel) Alert.AlertBuildupUnit();
        };
    }

    [Callable] private void AddExperience() => Growth.Play(Gain);
}
