/*
 * Fills two weapon boxes from the choices in the window parameter when the window becomes active,
 * and destroys their icons when it becomes inactive. Each box creates its icon on demand and then
 * goes through the static SetupWeapon, whose result says whether there was a weapon to show. Those
 * two results, together with the cost, settle the grey-out and the state of the decision button.
 * The click handlers only lead on to other windows of the same screen.
 */
namespace ONYR.UI.Scenes.Myroom.Weapon;

/// <summary>The two boxes of an inheritance, for the weapon and for its material, with the cost.</summary>
public sealed partial class WeaponInheritanceTopWindow : WeaponWindowBase<WeaponInheritanceScreen, WeaponInheritanceParameter>
{
    private const int SmallIconSize = 90;

    /// <summary>One box: a weapon's picture and its abilities.</summary>
    public sealed partial class WeaponDisplay
    {
        /// <summary>
        /// Null until the first setup and again after Release; whether it exists is what decides if
        /// a new one is created.
        /// </summary>
        private WeaponIcon? icon;

        [Authored] private SceneObject IconRoot { get; set; } = null!;
        [Authored] private int IconDepth { get; set; }
        [Authored] private SelectWeaponAbilityDisplay AbilityDisplay { get; set; } = null!;
        [Authored] private SceneObject? GrayOutObject { get; set; }

        public bool IsCreateDisplay => icon.Exists();

        public void CreateDisplay()
        {
            // A second setup without a Release reuses the icon, so they don't pile up under
            // IconRoot.
            if (!IsCreateDisplay) icon = ObjectFactory.Icon.Create<WeaponIcon>(IconRoot);
        }

        /// <summary>True when there is a weapon to show.</summary>
        public bool TrySetupDisplay(UserWeaponData? weapon)
        {
            CreateDisplay();
            return SetupWeapon(weapon, icon!, AbilityDisplay, ThumbnailIcon.TEMPLATE_SIZE, IconDepth);
        }

        public void SetActiveGrayOutObject(bool isActive) => GrayOutObject.SetShown(isActive);

        public void Release()
        {
            // The icon may never have been created, so it is checked first; the field is cleared
            // either way and the next setup starts afresh.
            if (icon.Exists()) icon.SceneObject.Destroy();
            icon = null;
        }
    }

    [Authored] private WeaponDisplay BaseWeaponDisplay { get; set; } = new();
    [Authored] private WeaponDisplay MaterialWeaponDisplay { get; set; } = new();
    [Authored] private MoneyDisplay CostDisplay { get; set; } = null!;

    /// <summary>True when there is a weapon to show. Its icon is a small one unless a size is given, as it always is at present.</summary>
    public static bool SetupWeapon(UserWeaponData? weapon, WeaponIcon icon, SelectWeaponAbilityDisplay abilities,
        int iconSize = SmallIconSize, int iconDepth = 0)
    {
        // Without a weapon the icon is only hidden and keeps its earlier content, while the
        // abilities are still handed the null.
        icon.IsActive = weapon is not null;
        if (weapon is not null) icon.Setup(weapon, Player, iconSize, iconDepth);
        abilities.SetWeapon(weapon);
        return weapon is not null;
    }

    [Callable] public void OnClickBaseWeaponIcon() => GoForward(WeaponInheritanceScreen.BASE_SELECT);

    [Callable] public void OnClickMaterialWeaponIcon() => GoForward(WeaponInheritanceScreen.MATERIAL_SELECT);

    public override void OnClickDecisionButton() => GoForward(WeaponInheritanceScreen.SLOT_ABILITY_SELECT);

    protected override Task? OnWeaponWindowActive()
    {
        var choices = windowParameter.ClientData;
        var hasBase = BaseWeaponDisplay.TrySetupDisplay(choices.BaseUserWeaponData);
        var hasMaterial = MaterialWeaponDisplay.TrySetupDisplay(choices.MaterialWeaponData);
        // Grey only while both boxes are empty: as soon as a base is chosen, the empty material
        // box loses its tint.
        MaterialWeaponDisplay.SetActiveGrayOutObject(!hasBase && !hasMaterial);
        CostDisplay.Show(choices.Cost);
        // Two chosen weapons aren't enough, the player must also be able to pay.
        weaponBottomButton!.SetDecisionButtonState(hasBase && hasMaterial && Enhancement.CanPay(choices.Cost));
        return null;
    }

    protected override Task? OnWeaponWindowInactive()
    {
        BaseWeaponDisplay.Release();
        MaterialWeaponDisplay.Release();
        return null;
    }
}
