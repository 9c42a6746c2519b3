/*
 * Shows a weapon's values before and after a limit break. The resulting level is worked out once
 * and feeds the text, the changed values and the level marks, so the three agree.
 */
namespace ONYR.UI.Scenes.Myroom.Weapon.LimitBreak;

/// <summary>A weapon's values with further limit breaks, whose marks blink.</summary>
public sealed class WeaponLimitBreakPreviewDisplay : WeaponPreviewDisplay
{
    [Authored] private LimitBreakLevelDisplay LimitBreakDisplay { get; set; } = null!;

    public void Setup(UserWeaponData? userWeaponData, int addLimitBreakLevel)
    {
        // With no weapon nothing is updated, and the display keeps what it showed before.
        if (userWeaponData is not null) SetLimitBreakParameter(userWeaponData, addLimitBreakLevel);
    }

    public void SetLimitBreakParameter(UserWeaponData userWeaponData, int addLimitBreakLevel)
    {
        var level = EnhancementRules.LimitBreakLevelWith(userWeaponData, addLimitBreakLevel);
        ShowBefore(userWeaponData, $"{userWeaponData.limit_break_level}");
        // The new level is set on the object that ShowAfter hands to the callback, not on the
        // player's weapon.
        ShowAfter($"{level}", copy => copy.limit_break_level = level);
        LimitBreakDisplay.Setup(userWeaponData.limit_break_level, level);
    }
}
