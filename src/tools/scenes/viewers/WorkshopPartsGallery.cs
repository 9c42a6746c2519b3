namespace ONYR.Tools;

/// <summary>Joins the parts of the workshop that none of its screens needs at present, so that they can be seen at work.</summary>
public sealed class WorkshopPartsGallery : ContentViewer
{
    private const int FullGauge = 1200, Gain = 500;

    [Authored] private WeaponInheritanceAbilitySlotControler Picker { get; set; } = null!;
    [Authored] private AlertObjectController Alert { get; set; } = null!;
    [Authored] private ExperienceGaugeCtrl Gauge { get; set; } = null!;

    protected override void Opened()
    {
        var slots = new WeaponAbilitySlotData();
        slots.SetAbilityData(
            UserWeaponData.CreateTemporaryWithAbility(MasterData.Weapon.Values.MaxBy(row => row.rarity_id)!.weapon_id, 1, 0, 1));
        Picker.SetAbilitySrotData(slots);
        Picker.SetDisplayType(WeaponInheritanceAbilitySlotControler.DisplayType.ALL);
        Picker.selectUpdateAction = Alert.AlertInactive;
        Alert.WeaponLimitBreakNeedTicket(3);
        Gauge.SetupExperienceGauge(FullGauge);
        Gauge.SetExperience(0, isInterpolate: false);
        Gauge.ReachedNextLevelExperience = () =>
        {
            Gauge.SetExperience(0, isInterpolate: false);
            Alert.AlertBuildupUnit();
        };
    }

    [Callable] private void AddExperience() => Gauge.SetExperience((int)Gauge.NowExperience + Gain, isInterpolate: true);
}
